import type { Theurgy } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { adTimesType } from '../../../src/vocabulary/constants/payments';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { type Context, handlers, refuse } from '../../core/handlers';
import { spendDailyAdvert } from '../../player/adverts';
import { newArt } from '../../player/arts';
import { give, take } from '../../player/bag';
import { giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';

type Art = Sections['Theurgy.theurgy'];

const drawCounts = [1, 10];

/** A quality by its odds, then any art of it. The last draw of the count is sure to be of the best. */
const drawArt = ({ player: { info }, tables, chance }: Context): Art => {
  const qualities = tables.rows('Theurgy.quality');
  const best = qualities.at(-1);
  const isDue = ++info.theurgyInfo.guaranteedCount >= Number(tables.settings('Theurgy').guaranteedCount);
  const quality = isDue ? best : chance.weighted(qualities, ({ weight }) => Number(weight));
  if (quality === best) info.theurgyInfo.guaranteedCount = 0;
  return chance.pick(tables.findAll('Theurgy.theurgy', 'quality', quality?.id)) ?? refuse('theurgy_not_match');
};

/** Draws lead from one reward to the next, and no further than to the last. */
const countDraws = ({ player: { info }, tables }: Context, draws: number): void => {
  const { base } = info;
  const milestones = tables.rows('Theurgy.specialGuarantees');
  const before = base.theurgyDeriveSpecialCount;
  base.theurgyDeriveSpecialCount = Math.min(before + draws, Number(milestones.at(-1)?.time));
  const reached = milestones.filter(({ time }) => before < Number(time) && Number(time) <= base.theurgyDeriveSpecialCount);
  const waiting = base.theurgyDeriveSpecialBonusesList;
  base.theurgyDeriveSpecialBonusesList = [...(waiting ? [waiting] : []), ...reached.map(({ bonuses }) => bonuses)].join('-');
};

/** Arts that are new join the player; the others come as fragments, like the second of its kind in one go. */
const drawArts = (context: Context, count: number) => {
  const { server, player, tables } = context;
  const { theurgyInfo } = player.info;
  const drawn = Array.from({ length: count }, () => Number(drawArt(context).id));
  const newTheurgies: Theurgy[] = [];
  const itemInserts = drawn.flatMap(cfgId => {
    if (theurgyInfo.theurgies.some(art => art.cfgId === cfgId))
      return give(server, player, cfgId, Number(tables.settings('Theurgy').deriveFragAmount));
    const art = newArt(tables, cfgId);
    theurgyInfo.theurgies.push(art);
    newTheurgies.push(art);
    return [];
  });
  noteDeed(server, player, 'artDraw', count);
  return { itemInserts, newTheurgies, deriveTheurgyId: drawn, guaranteedCount: theurgyInfo.guaranteedCount };
};

export const artDraws = handlers({
  theurgyDerive(context, { count }) {
    const { player, tables } = context;
    needSystem(player, SYSYTEM_ID.theurgy);
    if (!drawCounts.includes(count)) refuse('param_error');
    const { deriveItemId, deriveItemUseAmount } = tables.settings('Theurgy');
    const itemRemoves = take(player, Number(deriveItemId), count * Number(deriveItemUseAmount));
    const drawn = drawArts(context, count);
    countDraws(context, count);
    const { theurgyDeriveSpecialCount, theurgyDeriveSpecialBonusesList } = player.info.base;
    return { ...drawn, itemRemoves, theurgyDeriveSpecialCount, theurgyDeriveSpecialBonusesList };
  },

  theurgyDeriveForAd(context) {
    const { server, player } = context;
    needSystem(player, SYSYTEM_ID.theurgy);
    spendDailyAdvert(server, player, adTimesType.theurgyDarw);
    return { ...drawArts(context, 1), itemRemoves: [] };
  },

  /** A turn of the wheel: a quality by its odds, then any of the places that hold it. */
  takeTheurgySpecialLottery({ server, player, tables, chance }) {
    needSystem(player, SYSYTEM_ID.theurgy);
    const itemRemoves = take(player, Number(tables.settings('Theurgy').specialItemID), 1);
    const quality = chance.weighted(tables.rows('Theurgy.quality'), ({ specialweight }) => Number(specialweight));
    // A chest is shown one quality above the arts in it.
    const shown = Number(quality?.id) + 1;
    const places = tables
      .rows('Theurgy.specialProbability')
      .filter(({ bonusesId }) => Number(tables.find('Items.item', 'id', bonusesId)?.quality) === shown);
    const place = chance.pick(places) ?? refuse('theurgy_not_special_bonuses');
    return { id: Number(place.id), itemRemoves, bonusesResult: { inserts: give(server, player, Number(place.bonusesId), 1) } };
  },

  /** Everything that draws have earned so far. */
  takeTheurgySpecialBonuses({ server, player, push }) {
    const { base } = player.info;
    const waiting = base.theurgyDeriveSpecialBonusesList;
    if (!waiting) refuse('theurgy_not_special_bonuses');
    base.theurgyDeriveSpecialBonusesList = '';
    push('playerAttrChanged', { key: 'theurgyDeriveSpecialBonusesList', value: '' });
    return { bonusesResult: giveRewards(server, player, waiting) };
  },
});
