import type { PlayerInformation } from '#generated/messages';
import { lockWait, showMsgBox, showMsgTip, unlockWait } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { homeName } from '../../foundation/platform';
import { GameServer } from '../../shared/GameServer';
import { showSpine } from '../../shared/ui/effects';
import { showFigure } from '../../shared/ui/figures';
import { setGroupTitle } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { PErrCode } from '../../vocabulary/PErrCode';
import type ui from './LyPalaceLike.ui';
import { model, showJade, texts } from './palaces';

interface Greeting {
  readonly playerId: string;
  readonly grantId: number | string | undefined;
  /** What a like has earned. Without it, and with palaces, the holder greets everybody, and closing answers him. */
  readonly stone?: number | undefined;
  /** Whose titles are shown; without them the one that the holder wears. */
  readonly palaceIds?: readonly (number | string)[] | undefined;
  readonly doneCall?: (() => void) | undefined;
}

/** Somebody of the palaces says thanks for a like, or greets the whole server. */
export class LyPalaceLike extends ViewLayer<typeof ui> {
  /** Greetings are answered without being shown, for this login. */
  static isIgnoreGrant = false;

  /** Answers one greeting. Whatever comes of it, the hub does not show it again before the server says so. */
  static sendPalaceLike(done: (() => void) | undefined, playerId: string, skipGrant?: true): void {
    const answered = () => {
      unlockWait();
      model().setPalaceLikeExpire(playerId);
    };
    lockWait();
    GameServer.getInstance().send(
      'palaceLike',
      { likeType: 3, param: playerId, ...(skipGrant && { skipGrant }) },
      ({ stone }) => {
        answered();
        if (!skipGrant) showJade(stone);
        done?.();
      },
      errorcode => {
        answered();
        if (!skipGrant || errorcode !== PErrCode.palace_grant_expire) showMsgTip(errorcode);
        done?.();
      },
    );
  }

  /** Answers every greeting at once, for nothing. */
  static sendPalaceLikeSkipAll(done?: () => void): void {
    const grants = model().getGrantInfo(true) ?? [];
    let left = grants.length;
    if (!left) done?.();
    const answered = () => {
      left--;
      if (!left) done?.();
    };
    for (const { playerId } of grants) LyPalaceLike.sendPalaceLike(answered, playerId, true);
  }

  onViewCreate({ playerId, grantId, stone, palaceIds, doneCall }: Greeting): void {
    const { btn_back, btn_check, label_greeting, label_stone, loader_icon } = this.parts;
    const isGrant = palaceIds !== undefined && stone === undefined;
    label_greeting.text = grantId === undefined ? '' : (LocaleData.getPalaceGrantItem(grantId)?.text ?? '');
    label_stone.text = stringFormat('+{0}', [stone]);
    label_stone.visible = loader_icon.visible = stone !== undefined;
    btn_check.visible = isGrant;
    btn_check.onClick(() => btn_check.selected && this.#skipAll(doneCall));
    const leave = () => this.#leave(doneCall);
    // The tap that closed what was here before is not meant for it.
    this.setTimeout(() => btn_back.onClick(() => (isGrant ? LyPalaceLike.sendPalaceLike(leave, playerId) : leave())), 1);
    this.#showTitles(palaceIds ?? []);
    this.ask('queryPlayerInfo', { guid: playerId }, ({ playerInformation }) => this.#show(playerInformation, !palaceIds?.length));
  }

  #leave(doneCall: (() => void) | undefined): void {
    if (this.isDisposed) return;
    doneCall?.();
    this.close();
  }

  #skipAll(doneCall: (() => void) | undefined): void {
    const { btn_check } = this.parts;
    showMsgBox({
      style: LyMsgBox.STYLE_TWO,
      contentText: texts.STR15,
      callCancel: () => {
        btn_check.selected = false;
      },
      callConfirm: () =>
        LyPalaceLike.sendPalaceLikeSkipAll(() => {
          LyPalaceLike.isIgnoreGrant = true;
          this.#leave(doneCall);
        }),
    });
  }

  #show({ simpleBase, petInfo }: PlayerInformation, isTitleWorn: boolean): void {
    const { loader_spine, label_name, label_server, loader_phase, loader_title, group_spine_ram, loader_spine_pet1 } = this.parts;
    const { name, serverid, phase, title } = simpleBase;
    showSpine(loader_spine, 'cj_quanping_saqian');
    label_name.text = name;
    label_server.text = homeName(serverid);
    loader_phase.url = `ui://CCommon/phase${phase}`;
    showFigure({ group_spine_ram, loader_spine_pet: loader_spine_pet1 }, { ...simpleBase, petProtoId: petInfo?.protoId });
    if (isTitleWorn) setGroupTitle(loader_title, undefined, title);
  }

  /** One after the other, up to the last. */
  #showTitles([first, next, ...rest]: readonly (number | string)[]): void {
    const { loader_title, loader_title_new, title } = this.parts;
    const titleOf = (palaceId: number | string) => LocaleData.getPalaceItem(palaceId)?.titleId;
    if (first !== undefined) setGroupTitle(loader_title, undefined, titleOf(first));
    if (next === undefined) return;
    setGroupTitle(loader_title_new, undefined, titleOf(next));
    title.play(() => rest.length && this.#showTitles([next, ...rest]));
  }
}
