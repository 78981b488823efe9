/*
 * Shows one mail with its text, sender and gifts, and offers to take the gifts or delete the mail.
 * The words and gifts are written once from the mail handed in, whereas the buttons depend on a
 * fresh lookup by id in the game state. That lookup runs again after taking, on a redraw and when
 * a mail is removed, and it closes the view if the mail is no longer there. On closing, the list
 * of mails is told to update.
 */
import type { Mail } from '#generated/messages';
import { stringFormat, TimeToDateStr } from '../../foundation/helpers';
import { update } from '../../foundation/views';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { getBonuseItemsByString } from '../../state/rewards';
import { mailState } from '../../vocabulary/constants/mails';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyMailOpen.ui';
import { showReceived } from './received';

const texts = StrVal.LYMAIL;
/** A few words still make a letter. */
const leastText = 200;
/**
 * These two are page numbers of `c1` and follow the order in which the layout declares its pages.
 */
const withGifts = 0;
const withoutGifts = 1;

/** One letter. What came with it has to be taken before it can be thrown away. */
export class LyMailOpen extends ViewLayer<typeof ui> {
  /**
   * Only the id is kept, because the state of the mail can change while the view is open.
   */
  #mailId = 0;

  onViewCreate(mail: Mail): void {
    const { btn_mask, main } = this.parts;
    const { btn_close, btn_get, btn_delect } = main.parts;
    this.#mailId = mail.id;
    playCommonGroupAni(main);
    btn_mask.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_get.onClick(() => this.#take());
    btn_delect.onClick(() => this.ask('deleteMail', { mailId: this.#mailId }, () => this.close()));
    // The push may be about another mail; `#showButtons` closes the view only if this one is gone.
    this.registerRequest(() => this.#showButtons(), 'removeMail');
    // The words come first, since they settle the height of the text box from which `#showGifts`
    // stacks the rows.
    this.#showWords(mail);
    this.#showGifts(mail);
    this.#showButtons();
  }

  /** The line may have dropped while it was emptied or thrown away. */
  override redraw(): void {
    this.#showButtons();
  }
  override onViewDestroy(): void {
    update('LyMail');
  }

  #showWords({ title, content, senderName, createTime }: Mail): void {
    const { label_title, group_text, label_name, label_time } = this.parts.main.parts;
    label_title.text = title;
    group_text.parts.label_content.text = content;
    // The text must be set before its height is read. With the 384 of the layout, content 120 high
    // gives a box of 200, 300 gives 300, and 900 gives 384 with the rest reached by scrolling.
    group_text.height = Math.min(group_text.height, Math.max(leastText, group_text.parts.label_content.height));
    label_name.text = stringFormat(texts.STR7, [senderName]);
    label_time.text = stringFormat(texts.STR8, [TimeToDateStr(createTime)]);
  }

  /** The sheet is as long as what stands on it. */
  #showGifts({ attaches }: Mail): void {
    const { main } = this.parts;
    const { c1, list_prop, group_text, group_sender, group_gifts, btn_get, btn_delect } = main.parts;
    const gifts = getBonuseItemsByString(attaches);
    c1.selectedIndex = gifts.length ? withGifts : withoutGifts;
    list_prop.itemRenderer = (index, cell) => setUIGroupItem(gifts[index], cell);
    list_prop.numItems = gifts.length;
    // Without gifts their row is left out. The two buttons form one row because they share one
    // place.
    const rows = [[group_text], [group_sender], ...(gifts.length ? [[group_gifts]] : []), [btn_get, btn_delect]];
    stack(main, group_text.y, rows, { gap: 20, bottom: 36 });
  }

  /** Closes a letter that is gone. */
  #showButtons(): void {
    const { btn_get, btn_delect } = this.parts.main.parts;
    const mail = GameServerData.getInstance()
      .getMails()
      .find(({ id }) => id === this.#mailId);
    if (!mail) {
      this.close();
      return;
    }
    const isTaken = mail.state === mailState.taken;
    btn_get.visible = !isTaken;
    // A mail without gifts can be deleted at once, one with gifts only after its state has become
    // taken.
    btn_delect.visible = isTaken || !mail.attaches;
  }

  #take(): void {
    this.ask('takeMailBonuses', { mailId: this.#mailId }, ({ bonusesResult }) => {
      showReceived(bonusesResult);
      this.#showButtons();
    });
  }
}
