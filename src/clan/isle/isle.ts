import type { ActivityDomainMonster, ActivityOpenState, BonusesResult, IdCount } from '#generated/messages';
import { open } from '../../foundation/views';
import type { GButton } from '../../kit/GButton';
import type { GLoader3D } from '../../kit/GLoader3D';
import { type Model, SpinePlayer } from '../../shared/SpinePlayer';
import type { ViewLayer } from '../../shared/ViewLayer';
import { getRebateBonuseItems } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItem, getBonuseItemsByString, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LyBRUMEISLE;
const model = () => GameServerData.getInstance();

/** Phases of the week. */
export const openStates = { preparing: 0, open: 1, ended: 2 } as const;
export const openState = (): ActivityOpenState | undefined => model().getActivityOpenState(ACTIVITY_ID.BRUMEISLE);

/** How things stand for the player. Each push replaces it. */
export const isleNow = (): ActivityDomainMonster | undefined =>
  model().getActivityState(ACTIVITY_ID.BRUMEISLE)?.data?.activityDomainMonster;

export const settings = () => {
  const row = LocaleData.getBrumeIsleConfig();
  if (!row) throw new Error('the isle has no settings');
  return row;
};
export const zoneName = (zone: number | string): string => LocaleData.getBrumeIsleZone(zone)?.name ?? '';

export const valueItem = (type: string, count: number | string): BonuseItem => getBonuseItem(type, undefined, undefined, count);

interface Won {
  readonly pRankNum?: number | undefined;
  readonly gRankNum?: number | undefined;
  readonly propertyItem?: IdCount | undefined;
  readonly bonusesResult?: BonusesResult | undefined;
}
/** Everything that a reply has brought, to be shown. */
export const itemsOf = ({ pRankNum, gRankNum, propertyItem, bonusesResult }: Won): BonuseItem[] => [
  ...(pRankNum ? [valueItem(bonusType.brumeIsleScore, pRankNum)] : []),
  ...(gRankNum ? [valueItem(bonusType.brumeIsleClanScore, gRankNum)] : []),
  ...(propertyItem ? [valueItem(String(propertyItem.id), propertyItem.count)] : []),
  ...(bonusesResult ? getBonuseItemsByString(model().bonusesResultsToString([bonusesResult])) : []),
];

/** The rules of the isle. */
export const explain = (): void => open('LyGuideDetail', { title: texts.STR0, detail: settings().detail });

type Doors = Readonly<Record<'btn_rank' | 'btn_reward' | 'btn_gift' | 'btn_note' | 'btn_chests', GButton>>;
/** The ways to the isle's other screens, which stand on three of them. */
export const leadOn = (view: Pick<ViewLayer, 'ask'>, { btn_rank, btn_reward, btn_gift, btn_note, btn_chests }: Doors): void => {
  btn_rank.onClick(() => view.ask('getDomainPRank', { from: 1, to: 200 }, reply => open('LyBrumeIsleRank', reply)));
  btn_reward.onClick(() => open('LyBrumeIsleAward'));
  btn_gift.onClick(() => open('LyBrumeIsleGift'));
  btn_note.onClick(() => open('LyBrumeNote'));
  btn_chests.onClick(() => open('LyBrumeIsleFire'));
  PointRedData.getInstance().registerPoint(btn_chests, PointRedType.LyBrumeIsFire);
};

/** A monster of the isle: its row there, who it is, and how it looks. */
export const monsterOf = (id: number) => {
  const row = LocaleData.getBrumeIsleMonster(id);
  const proto = LocaleData.getMonsterProto(row?.monsterId);
  return { row, proto, model: LocaleData.getModelShowInfo(proto?.modelId ?? '') };
};

/** So large may somebody in a card be, where people are drawn 335 high; small ones grow by this much at most. */
const room = { width: 300, height: 268, growth: 1.6 } as const;
/** In a card, as large as the card has room for. */
export const showFigure = (loader: GLoader3D, model: Model): void => {
  const fit = ({ spineSke }: SpinePlayer) => {
    if (!spineSke) return;
    const [, , width, height] = spineSke.data.bounds;
    spineSke.node.scaleX = spineSke.node.scaleY = Math.min(room.width / width, room.height / height, room.growth);
  };
  new SpinePlayer().loadSpineByModelId(fit, loader, model);
};

/** Shows what was paid for as it comes, with what comes back of the price. */
export const showDeliveries = (view: Pick<ViewLayer, 'registerRequest'>): void =>
  view.registerRequest(
    ({ bonusesResult }) =>
      showItemReward({ bonuseString: model().bonusesResultsToString([bonusesResult]), rebateBonuseItems: getRebateBonuseItems() }),
    'onDomainGiftBonuses',
  );
