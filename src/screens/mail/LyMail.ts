/*
 * Shows the player's mails as a sorted list and lets them be opened, emptied in bulk or deleted in
 * bulk. `redraw` takes a fresh, sorted copy of the mails from the shared game state. The row
 * renderer and the click handler both find their mail in that copy by row index. The handlers send
 * requests through `ask` and redraw in the callback, so the list follows the game state and is not
 * edited here. Pushes about inserted or removed mails lead to the same redraw.
 */
import type { Mail } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { oneDay, parseTimeToString, stringFormat, TimeToDateStr } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { fitSheet } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { mailState } from '../../vocabulary/constants/mails';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { PErrCode } from '../../vocabulary/PErrCode';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyMail.ui';
import { showReceived } from './received';

type Letter = GComponent<PartsOf<typeof ui>['main']['parts']['list_mails']['cell']['parts']>;

const texts = StrVal.LYMAIL;

const model = () => GameServerData.getInstance();

/** What the bird has brought: new letters first, emptied ones last. */
export class LyMail extends ViewLayer<typeof ui> {
  /**
   * A row index of `list_mails` is an index into this array, so it has to be replaced before
   * `numItems` is set.
   */
  #mails: readonly Mail[] = [];

  onViewCreate(): void {
    const { main } = this.parts;
    const { allget_btn, delet_btn, list_mails } = main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, main);
    allget_btn.onClick(() => this.#takeAll());
    delet_btn.onClick(() => this.ask('quickDeleteMails', {}, () => this.redraw()));
    // Has to be set before the first `redraw`, which fills the list through it.
    list_mails.itemRenderer = (index, letter) => {
      const mail = this.#mails[index];
      if (mail) showLetter(letter, mail);
    };
    list_mails.onClickItem(index => this.#read(this.#mails[index]));
    for (const push of ['insertMail', 'removeMail'] as const) this.registerRequest(() => this.redraw(), push);
    this.redraw();
  }

  override redraw(): void {
    const { list_mails, img_null, label_emailNumber } = this.parts.main.parts;
    // `toSorted` leaves the array of the game state in its own order. States ascend from 0, and
    // mails of equal state keep their order.
    this.#mails = model()
      .getMails()
      .toSorted((a, b) => a.state - b.state);
    list_mails.numItems = this.#mails.length;
    img_null.visible = !this.#mails.length;
    fitSheet(list_mails);
    label_emailNumber.text = stringFormat(texts.STR6, [this.#mails.length]);
  }

  /**
   * The letter opens only in the callback of the request. An index without a mail is ignored.
   */
  #read(mail: Mail | undefined): void {
    if (!mail) return;
    this.ask('readMail', { mailId: mail.id }, () => {
      open('LyMailOpen', mail);
      this.redraw();
    });
  }

  /**
   * When `mailIds` is empty nothing was taken, so the notice about rewards is left out.
   */
  #takeAll(): void {
    this.ask('quickTakeMailBonuses', {}, ({ mailIds, bonusesResult }) => {
      if (mailIds.length) showReceived(bonusesResult);
      // Only a pet for which there is no place stays behind.
      if (this.#mails.some(({ attaches, state }) => attaches && state !== mailState.taken)) showMsgTip(PErrCode.bag_pet_not_enough);
      this.redraw();
    });
  }
}

const showLetter = ({ parts }: Letter, { title, createTime, state, attaches }: Mail): void => {
  const { con_read, title_text, time_text, label_deletime, img_attach, img_none1, img_none2 } = parts;
  // The state serves directly as page number: 0 is new, 1 read and 2 taken, in the order in which
  // the layout declares them.
  con_read.selectedIndex = state;
  title_text.text = title;
  time_text.text = TimeToDateStr(createTime);
  // With a `mailExpiredTime` of 30, a mail created one day ago has 30 - 1 = 29 days left on the
  // server's clock.
  const keptUntil = createTime + oneDay * Number(LocaleData.getCharacterRoot().mailExpiredTime);
  label_deletime.text = stringFormat(texts.STR9, [parseTimeToString(keptUntil - model().getServerTime())]);
  img_attach.visible = attaches !== '';
  img_attach.grayed = state === mailState.taken;
  for (const mark of [img_none1, img_none2]) mark.visible = attaches === '';
};
