/** What a mode hands over when it has a battle to show, and the small battles of the previews. */
import type { BattleEntity, BattleResult } from '#generated/messages';
import { GameServerData } from '../../state/GameServerData';
import type { BonuseItem } from '../../state/rewards';
import type { BATTLE_TYPE } from '../../vocabulary/constants/battle';

type Type<N extends keyof typeof BATTLE_TYPE> = (typeof BATTLE_TYPE)[N];

/** Two players that meet: head pictures of the package CCommon, and names. */
interface Heads {
  readonly duelIcon1: string;
  readonly duelIcon2: string;
  readonly duelName1: string;
  readonly duelName2: string;
}

/** What each kind of battle adds to its result. */
type Kind =
  | {
      readonly type: Type<'TESTGM' | 'STAGE' | 'COMPANION' | 'KING_MONSTER' | 'PLAYVIRTUAL' | 'PLAYVIRTUAL_SKIN'>;
    }
  | { readonly type: Type<'INVASION'>; readonly damage: number | string }
  | {
      readonly type: Type<'MONSTER_TOWER'>;
      /** Fights the next floor. */
      readonly towerCDCall?: (() => void) | undefined;
      /** Says which one that is. */
      readonly towerCDText?: string | undefined;
    }
  | (Heads & {
      readonly type: Type<'DUEL'>;
      readonly duelScore1: number;
      readonly duelScore2: number;
      readonly duelScoreAdd1: number;
      readonly duelScoreAdd2: number;
    })
  | (Heads & {
      readonly type: Type<'CROSS_QUNYIN'>;
      /** Points won. */
      readonly qunyinScore: number;
      /** The rank reached and the places gained; without them the number of battles won. */
      readonly qunyinRank?: number | undefined;
      readonly qunyinRankUp?: number | undefined;
      readonly qunyinCount?: number | undefined;
    })
  | { readonly type: Type<'CLAN'>; readonly desc1: string; readonly desc3: string }
  | (Heads & {
      readonly type: Type<'CLANSOLO'>;
      readonly playerScore: number;
      readonly scoreChange: number;
      readonly clansoloHpValue1: number | string;
      readonly clansoloHpMax1: number | string;
      readonly clansoloHpValue2: number | string;
      readonly clansoloHpMax2: number | string;
    })
  | { readonly type: Type<'BRUMELISLE_ATTACK'>; readonly desc1: string; readonly bonunItems: readonly BonuseItem[] };

export type TypeInfo = Kind & {
  /** Called when the result closes. */
  readonly callBack?: (() => void) | undefined;
};

/** The launch record. Who fought, the playback and the result screen share it. */
export interface ResultParams {
  /** Without one the battle counts as won. */
  readonly battleResult?: BattleResult | undefined;
  /** Reward texts: of the fight, of the companions' help, and of what flies to the hub's treasure button. */
  readonly bonuseString?: string | null | undefined;
  readonly bonuseStringCompanion?: string | null | undefined;
  readonly bonuseStringGoldFinger?: string | null | undefined;
  readonly typeInfo?: TypeInfo | undefined;
  /** Set by the playback at its end: gives back the music and closes it. */
  closeBack?: (() => void) | undefined;
  /** Set by the playback of test builds: shows it once more. */
  replayBack?: (() => void) | undefined;
}

/** Looks and effects that the previews and the test editor try on. Ids and names as the tables have them. */
export interface TestResShow {
  readonly spine?: string | undefined;
  readonly skin?: string | undefined;
  readonly mount?: string | undefined;
  readonly type?: string | undefined;
  readonly attack_ani?: string | undefined;
  readonly attack_with?: string | undefined;
  readonly bullet_file?: string | undefined;
  readonly fall_file?: string | undefined;
  readonly hit_file?: string | undefined;
  readonly buffId?: string | undefined;
}

/** What the playback opens with. */
export interface BattleParams {
  readonly resultParams: ResultParams & { readonly battleResult: BattleResult };
  /** The ground, a picture of the package CCommonBG. */
  readonly img_battle?: string | undefined;
  readonly testResShow?: TestResShow | undefined;
  /** Begins anew after the last round, until the player leaves. */
  readonly isPlayLoop?: boolean | undefined;
}

const strength = 1998;

const entity = (entityID: number, protoID: number, look: Pick<BattleEntity, 'character' | 'phase' | 'appearance'>): BattleEntity => ({
  entityID,
  protoID,
  battleHP: `${strength}`,
  battleMaxHP: `${strength}`,
  battleAnger: strength,
  battleMaxAnger: strength,
  petInfoArr: [],
  eliteInfoArr: [],
  ...look,
  mountType: 0,
  mountSkin: 0,
});

const noLook = { character: 0, phase: 0, appearance: 0 };

/** A battle of one blow that fells the defender. Without an attacker the player strikes. */
export const createrBattleResultOneRound = (
  defenderProtoId: number | string,
  skillId: number | string,
  attackerProtoId?: number | string,
): BattleResult => {
  const { character, phase, appearance } = attackerProtoId ? noLook : GameServerData.getInstance().getPlayerFullInfo().base;
  const strike: BattleResult['roundInfoArr'][number]['actionInfoArr'][number] = {
    critital: false,
    targetCounter: false,
    targetMiss: false,
    cooperateAttack: false,
    comboCnt: 0,
    addAnger: 0,
    endAnger: 0,
    targetAddHP: `${strength}`,
    targetEndHP: '0',
    targetEndMaxHP: `${strength}`,
    targetAddAnger: 0,
    targetEndAnger: strength,
    skillData: {
      skillId: Number(skillId),
      triggerInfo: { entityID: 1, petProtoID: 0, eliteProtoID: 0, pos: 0, targetID: 2 },
      beforeAddBuff: [],
      beforeHitBuff: [],
      beforeRemoveBuff: [],
      afterAddBuff: [],
      afterHitBuff: [],
      afterRemoveBuff: [],
      multiple: 0,
    },
    repMonsterArr: [],
  };
  return {
    roundAll: 1,
    isWin: true,
    entityAttack: entity(1, Number(attackerProtoId ?? 0), { character, phase, appearance }),
    entityDefence: entity(2, Number(defenderProtoId), noLook),
    roundInfoArr: [
      {
        actionInfoArr: [strike],
        startAddBuff: [],
        startHitBuff: [],
        startRemoveBuff: [],
        repMonsterArr: [],
        targetEndHP: '',
        targetEndMaxHP: '',
        targetEndAnger: 0,
      },
    ],
    roundInfoStr: '',
  };
};
