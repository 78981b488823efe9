import type { EquipRefineInfo } from '#generated/messages';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';

/** More phases than there will ever be: asks for the top one. */
const topPhase = 10_000;
const slots = 12;

export interface Refining extends EquipRefineInfo {
  /** Everything is refined as far as it goes. */
  readonly isTop: boolean;
  /** All slots are as high as the phase allows: only a breakthrough leads on. */
  readonly isAtCap: boolean;
  /** The level that the phase allows, and the bonus that it gives. */
  readonly cap: string;
  readonly percent: string;
  /** The player level that the breakthrough asks for. */
  readonly playerLevel: number;
  /** What the next step costs, level or breakthrough. */
  readonly itemId: string;
  readonly itemCount: number;
  readonly money: number;
  /** Whether the player has it. */
  readonly hasItems: boolean;
  readonly hasMoney: boolean;
}

/** How far refining has come, and the next step. */
export const refiningNow = (): Refining => {
  const model = GameServerData.getInstance();
  const { equipRefineInfo: info, base } = model.getPlayerFullInfo();
  const root = LocaleData.getEquipRefineRoot();
  const phase = LocaleData.getEquipRefinePhase(info.phase);
  const top = LocaleData.getEquipRefinePhase(topPhase);
  const isAtCap = info.level === Number(phase?.level);
  const cost = isAtCap ? phase : LocaleData.getEquipRefineLevel(info.level);
  const itemId = (isAtCap ? root?.phaseUpItemId : root?.levelUpItemId) ?? '';
  const itemCount = Number(cost?.itemCount);
  const money = Number(cost?.money);
  return {
    ...info,
    isTop: info.phase === Number(top?.phase) && info.level === Number(top?.level),
    isAtCap,
    cap: phase?.level ?? '',
    percent: phase?.percent ?? '',
    playerLevel: Number(phase?.playerLevel),
    itemId,
    itemCount,
    money,
    hasItems: model.getItemCountByProtoId(itemId) >= itemCount,
    hasMoney: base.money >= money,
  };
};

export const isRefiningOpen = (): boolean => GameServerData.getInstance().isActivationSys(SYSYTEM_ID.EquipRefine);

type Place = Pick<EquipRefineInfo, 'level' | 'slot'>;

/** The slots that were raised on the way from one place to another, in their order. Each pass goes through all of them. */
export const raisedSlots = (from: Place, to: Place): number[] => {
  const steps = (to.level - from.level) * slots + to.slot - from.slot;
  return Array.from({ length: Math.max(0, steps) }, (_, step) => (from.slot + step) % slots);
};
