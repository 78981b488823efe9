/*
 * Describes the challenge modes as a list of doors, each with its picture, system, red dot, screen
 * and status line. The statuses are functions, so a call reads tables and game state anew and
 * loading the module reads neither. Most come from two small helpers for counts and tickets, while
 * two doors build theirs from the next stage and give undefined when there is none.
 */
import { stringFormat } from '../foundation/helpers';
import { owned } from '../shared/ui/bag';
import type { Door, DoorStatus } from '../shared/ui/doors';
import { GameServerData } from '../state/GameServerData';
import { LocaleData } from '../state/LocaleData';
import { itemtype } from '../vocabulary/constants/items';
import { ACTIVITY_ID, SYSYTEM_ID } from '../vocabulary/constants/systems';
import { CHALLENGE_TYPES } from '../vocabulary/enums';
import { PointRedType } from '../vocabulary/PointRedType';
import { StrVal } from '../vocabulary/StrVal';
import { getRemainCount, quickLeft } from './counters';
import { stageAfter, towerNow } from './rapids/tower';

/** A way to measure oneself. Its screen opens with it. */
export interface Mode {
  readonly id: CHALLENGE_TYPES;
  readonly name: string;
  /** The picture of its door. */
  readonly backimg: string;
}

interface ModeDoor extends Mode, Door {
  /**
   * A closed set of names, so a mistyped screen fails to compile.
   */
  readonly view:
    | 'LyChallengeDuel'
    | 'LyActivityKingMonster'
    | 'LyActivityInvasion'
    | 'LyActivityMonsterTower'
    | 'LyCrossQunYin'
    | 'LyRemains';
}

/**
 * Good while something is left: 3 is good, 0 is not.
 */
const left = (text: string, count: number): DoorStatus => ({ text: stringFormat(text, [count]), isGood: count > 0 });

/**
 * An item that isn't found falls back to id 0 and an empty name, so a status can still be built.
 */
const tickets = (item: { readonly id: string; readonly name: string } | undefined): DoorStatus => {
  const count = owned(item?.id ?? 0);
  return { text: stringFormat(StrVal.ACTIVITY_KINGMONSTER.STR9, [item?.name ?? '', count]), isGood: count > 0 };
};

/**
 * Undefined as long as the activity has no state, so callers have to chain on.
 */
const stateOf = (activity: string) => GameServerData.getInstance().getActivityState(activity)?.data;

/** In the order of the list. */
export const doors: readonly ModeDoor[] = [
  {
    id: CHALLENGE_TYPES.DUEL,
    name: '江湖擂台',
    backimg: 'frame_doufa',
    system: SYSYTEM_ID.duel,
    dot: PointRedType.LyChallengeDuel,
    view: 'LyChallengeDuel',
    // The tables name the ticket, and it is looked up on each call.
    status: () => tickets(LocaleData.getItemProto(LocaleData.getEvolutionRoot().duelItemId)),
  },
  {
    id: CHALLENGE_TYPES.KING_MONSTER,
    name: '心魔试炼',
    backimg: 'frame_tiaozhanyaowang',
    system: SYSYTEM_ID.king_monster,
    dot: PointRedType.LyActivityKingMonster,
    view: 'LyActivityKingMonster',
    status: () => left(StrVal.ACTIVITY_KINGMONSTER.STR8, quickLeft()),
  },
  {
    id: CHALLENGE_TYPES.INVASION,
    name: '魔教来袭',
    backimg: 'frame_yishouruqin',
    system: SYSYTEM_ID.invasion,
    dot: PointRedType.LyActivityInvasion,
    view: 'LyActivityInvasion',
    status: () => left(StrVal.LYACTIVITY_INVASION.STR14, getRemainCount()),
  },
  {
    id: CHALLENGE_TYPES.MONSTER_TOWER,
    name: '激流塔',
    backimg: 'frame_zhenyaota',
    system: SYSYTEM_ID.monster_tower,
    dot: PointRedType.LyActivityMonsterTower,
    view: 'LyActivityMonsterTower',
    // Names the stage to be fought next, not the one cleared last. Beyond the last stage there is
    // nothing to name and the door gets no status.
    status() {
      const tier = stageAfter(towerNow().curTier);
      return tier && { text: stringFormat(StrVal.LYACTIVITY_MONSTERTOWER.STR1, [tier.tierID, tier.stageID]), isGood: true };
    },
  },
  {
    id: CHALLENGE_TYPES.CROSS_QUNYIN,
    name: '华山论剑',
    backimg: 'frame_qunyingbang',
    system: SYSYTEM_ID.qunyin,
    dot: PointRedType.LyCrossQunYin,
    view: 'LyCrossQunYin',
    // Finds the ticket by its subtype, the same lookup as the ladder's own token, so both count
    // the same item.
    status: () => tickets(LocaleData.getItemProtoBySubType(itemtype.qunyin_challenge)),
  },
  {
    id: CHALLENGE_TYPES.REMAINS,
    name: '神匠遗迹',
    backimg: 'frame_shengjiangyiji',
    system: SYSYTEM_ID.secret_area,
    dot: PointRedType.LyRemains,
    view: 'LyRemains',
    status() {
      // Compared with undefined because 0 is a valid tier: 0 cleared leads to tier 1, whereas a
      // missing state gives no status at all.
      const cleared = stateOf(ACTIVITY_ID.REMAINS)?.activityRemains?.curTier;
      const stage = cleared === undefined ? undefined : LocaleData.getTowerByCurTier(cleared + 1);
      return stage && { text: stringFormat(StrVal.LYREMAINS.STR2, [stage.chapter_id, stage.stage_id]), isGood: true };
    },
  },
];
