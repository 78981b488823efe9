import type { HavenAgency, HavenSlot } from '#generated/messages';
import type { Activities201Resource } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { setUIGroupItem } from '../../shared/ui/cells';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, goodOf } from '../../state/rewards';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';

/** Stands for the own agency where another one's owner is named. */
export const ownHouse = '0';

/** Goods that lie in an agency, with their row. */
export interface Goods {
  readonly data: HavenSlot;
  readonly resourceXml: Activities201Resource;
}

/** The player's own agency, as soon as there is one. */
export const agency = () => GameServerData.getInstance().getActivityState(ACTIVITY_ID.HAVEN)?.data?.activityHaven;
export const rules = () => LocaleData.getActivityXml('201');
export const player = () => GameServerData.getInstance().getPlayerFullInfo().base;

/** A piece of goods, with its level where others show how many there are. */
export const itemOf = ({ itemId, level }: Activities201Resource): BonuseItem =>
  goodOf(itemId, stringFormat(StrVal.LYELITEMONSTER.STR22, [level]));
export const showGoods = (cell: Parameters<typeof setUIGroupItem>[1], id: number, isWithoutGlow = false): void => {
  const row = id ? LocaleData.getHavenItem(id) : undefined;
  setUIGroupItem(row && itemOf(row), cell, undefined, isWithoutGlow);
};

/** Idle guards, and all of them. */
export const showGuards = ({
  label_free,
  label_all,
}: {
  readonly label_free: { text: string };
  readonly label_all: { text: string };
}): void => {
  const { restMouse = 0, totalMouse = 0 } = agency() ?? {};
  label_free.text = stringFormat(StrVal.LYHAVEN.STR8, [restMouse]);
  label_all.text = stringFormat(StrVal.LYHAVEN.STR9, [totalMouse]);
};

/** The agencies nearby, and those of equal standing. */
export const findOthers = (view: ViewLayer, found?: () => void): void => {
  const { randomPlayers = '', specialPlayers = '' } = agency() ?? {};
  const targetPlayerIdArr = `${randomPlayers};${specialPlayers}`.split(';').filter(Boolean);
  view.ask('getHavenResourceByPlayerId', { targetPlayerIdArr }, ({ getHavenResourceArr }) => {
    open('LyHavenFind', { data: getHavenResourceArr });
    found?.();
  });
};

/** Goes to somebody's agency. */
export const visit = (view: ViewLayer, playerId: string, left?: () => void): void =>
  view.ask('getHavenResourceByPlayerId', { targetPlayerIdArr: [playerId] }, ({ getHavenResourceArr: [otherHaven] }) => {
    if (otherHaven) goTo(otherHaven);
    left?.();
  });
export const goTo = (otherHaven: HavenAgency): void => update('LyHaven', { otherHaven });
