import type { ActivationSys } from '#generated/tables';
import { FguiGTween } from '../../foundation/FguiGTween';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers/text';
import { doSdkShareGame } from '../../foundation/platform/extras';
import { getSendParamsEx, postSdkPointData } from '../../foundation/platform/services';
import { request } from '../../foundation/request';
import { open, openAbove, opened } from '../../foundation/views';
import { GRoot } from '../../kit/GRoot';
import { UIPackage } from '../../kit/UIPackage';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { TUMO_TRACKID } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';

/** Floats a word that is a picture up the screen. */
export const showImgTip = (packageName: string, componentName: string): void => {
  const root = GRoot.inst;
  const word = root.addChild(UIPackage.createObject(packageName, componentName));
  word.setPosition((root.width - word.width) / 2, (root.height - word.height) / 2 + 150);
  FguiGTween.new(word)
    .to(0.5, { y: root.height / 4 - 50 })
    .delay(0.5)
    .call(() => word.dispose())
    .start();
};

/** What a locked system still wants. The speed of fights can also be bought. */
export const conditionOf = ({ id, level, day, taskNum }: ActivationSys): string => {
  const text = StrVal.LYMAINPAGE;
  const model = GameServerData.getInstance();
  const isSpeed = Number(id) === SYSYTEM_ID.BATTLE_SPEED;
  if (taskNum !== '0') {
    const left = Number(taskNum) - model.getPlayerFullInfo().finishCount;
    return stringFormat(isSpeed ? text.STR101 : text.STR16, [left]);
  }
  if (day !== '0') return stringFormat(isSpeed ? text.STR102 : text.STR17, [level, model.getServerCreateDay(), day]);
  return stringFormat(isSpeed ? text.STR103 : text.STR22, [level]);
};

/** Says why a system cannot be used yet. */
export const onShowActivationTisp = (sysId: string | number): void => {
  const lock = LocaleData.getActivation(sysId);
  showMsgTip(lock ? conditionOf(lock) : StrVal.LYMAINPAGE.STR104);
};

/** Shows another player. */
export const onShowPlayerInfo = (guid: string): void =>
  request('queryPlayerInfo', { guid }, ({ playerInformation }) => open('LyPlayerInfo', playerInformation));

/** Shows the announcement, or says that there is none. */
export const showAnnouncement = (notice: string | undefined): void => {
  if (!notice) {
    showMsgTip(StrVal.LYLOGIN.STR9);
    return;
  }
  postSdkPointData(TUMO_TRACKID.LUNCH_NOTICE_VIEW);
  // Among the screens it stands where the login is: in the game the hub would hide it.
  const show = opened('LyMainPage') ? openAbove : open;
  show('LyLoginNotice', { notice });
};

interface Share {
  readonly title: string;
  readonly imageUrl?: string;
  /** An invitation: what whoever follows it brings along. */
  readonly query?: Readonly<Record<string, string>>;
}

/** Shares the game, and tells the server, which rewards it. Invitations are rewarded when somebody comes. */
export const playerShareGame = (callback: (() => void) | null, { query, ...content }: Share): void =>
  doSdkShareGame(
    errmsg => {
      if (errmsg !== undefined) showMsgTip(errmsg);
      else if (!query) request('playerShare', {}, () => callback?.());
    },
    query ? { ...content, query: getSendParamsEx(query) } : content,
  );
