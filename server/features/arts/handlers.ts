/*
 * Answers requests to gain, wear, raise, reset and seal arts, to merge seals and to raise catalog
 * entries. Handlers that touch an art or the catalog refuse first, then change the player's record
 * in place and call refreshPower after it, so that power follows the new state; merging seals does
 * without it. A seal set into an art stays in its stack, and the art holds just its id. So stackOf
 * has to run after art.seal has changed if its stack goes into the reply.
 */
import type { Item, Theurgy } from '#generated/messages';
import { costOfLevels } from '../../../src/tables/arts';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../../core/handlers';
import type { Tables } from '../../core/tables';
import type { Player } from '../../core/world';
import { countFree, newArt } from '../../player/arts';
import { refreshPower } from '../../player/attributes';
import { countOf, give, take } from '../../player/bag';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { amountOf, changeValue } from '../../player/values';

const artOf = ({ info }: Player, cfgId: number): Theurgy | undefined => info.theurgyInfo.theurgies.find(art => art.cfgId === cfgId);
const needArt = (player: Player, cfgId: number): Theurgy => artOf(player, cfgId) ?? refuse('theurgy_not_own');

/**
 * The sum for climbing from one level to another: from 1 to 3 it is 600 money and 155 items. A
 * level-up charges it, and a reset pays it back from level 1.
 */
const costOf = (tables: Tables, from: number, to: number) => costOfLevels(tables.rows('Theurgy.theurgyLevel'), from, to);

/** The stack that a seal of the player lies in, as arts have left it. */
const stackOf = ({ info }: Player, sealId: number): Item => {
  const seal = info.theurgyInfo.theurgySeal.find(({ protoId }) => protoId === sealId) ?? refuse('theurgy_seal_not_found');
  // Called for its effect on the stack: placeCount fits the seal lists of the arts as they are at
  // this moment.
  countFree(info, seal);
  return seal;
};

/** Puts a seal into a place of an art, or 0 for none, and tells which one was there. */
const setSeal = (art: Theurgy, slot: number, sealId: number): number => {
  // The list may be shorter than two, and missing places read as 0. Setting 40101 into slot 2 of
  // an empty list gives [0, 40101]; clearing it again leaves two zeros, findLastIndex gives -1 and
  // the slice is empty.
  const [first = 0, second = 0] = art.seal;
  // Any slot but 1 counts as the second, so callers check the slot beforehand.
  const before = slot === 1 ? first : second;
  const seals = slot === 1 ? [sealId, second] : [first, sealId];
  // No empty place stands at the end.
  art.seal = seals.slice(0, seals.findLastIndex(Boolean) + 1);
  return before;
};

export const arts = handlers({
  /** Fragments become the art itself, or bring it to its next phase. */
  theurgyBreakthrough({ server, player, tables }, { theurgyId }) {
    needSystem(player, SYSYTEM_ID.theurgy);
    const { theurgies } = player.info.theurgyInfo;
    if (!tables.find('Theurgy.theurgy', 'id', theurgyId)) refuse('theurgy_not_match');
    const owned = artOf(player, theurgyId);
    const phase = owned?.phase ?? 1;
    if (owned && !tables.find('Theurgy.phase', 'phase', phase + 1)) refuse('theurgy_phase_max');
    // The price stands in the row of the present phase, not of the next. An art not owned yet pays
    // by the row of phase 1.
    const needed = Number(tables.find('Theurgy.phase', 'phase', phase)?.fragAmount);
    if (countOf(player, theurgyId) < needed) refuse('theurgy_frag_not_enough');
    const itemRemoves = take(player, theurgyId, needed);
    const art = owned ?? newArt(tables, theurgyId);
    if (owned) owned.phase++;
    else theurgies.push(art);
    // Counted after the take, so frag shows what is left in the bag.
    art.frag = countOf(player, theurgyId);
    refreshPower(server, player);
    if (owned) noteDeed(server, player, 'artPhase', 1);
    return { itemRemoves, theurgy: art };
  },

  /** Wears an art in place of the one of its type. */
  theurgyAttach({ server, player }, { theurgyId }) {
    const art = needArt(player, theurgyId);
    const worn = player.info.theurgyInfo.theurgies.find(({ type, status }) => status === 1 && type === art.type);
    // The worn art may be the very one asked for. Clearing first and setting afterwards leaves it
    // worn; the other order would take it off.
    if (worn) worn.status = 0;
    art.status = 1;
    refreshPower(server, player);
    return worn && worn !== art ? { theurgy: worn } : {};
  },

  /** As many levels as were asked for, or as the phase, money and items allow. */
  theurgyLevelUp({ server, player, tables }, { theurgyId, count }) {
    const art = needArt(player, theurgyId);
    const cap = Number(tables.find('Theurgy.phase', 'phase', art.phase)?.levelCap);
    const item = Number(tables.settings('Theurgy').levelUpItemId);
    if (count < 1) refuse('param_error');
    if (art.level >= tables.rows('Theurgy.theurgyLevel').length) refuse('theurgy_max_level');
    if (art.level >= cap) refuse('theurgy_max_level_by_phase');
    const canPay = (level: number) => {
      const { money, items } = costOf(tables, art.level, level);
      return money <= amountOf(player, 'money') && items <= countOf(player, item);
    };
    // One level up is assumed without a check, as the steps below refuse if even that cannot be
    // paid. From level 1 with 160 items and a count of 10, level 3 costs 155 and passes, level 4
    // costs too much, so it ends at 3.
    let level = art.level + 1;
    while (level < Math.min(art.level + count, cap) && canPay(level + 1)) level++;
    const { money, items } = costOf(tables, art.level, level);
    // Checked before the items are taken, so that a lack of money costs nothing.
    if (money > amountOf(player, 'money')) refuse('money_not_enough');
    const itemRemoves = take(player, item, items);
    changeValue(server, player, 'money', -money);
    // Needs the old level in art.level, so it comes before the assignment.
    noteDeed(server, player, 'artLevel', level - art.level);
    art.level = level;
    refreshPower(server, player);
    return { itemRemoves, theurgy: art };
  },

  /** Jade takes it back to the first level, and everything that went into it comes out again. */
  theurgyReset({ server, player, tables }, { theurgyId }) {
    const art = needArt(player, theurgyId);
    const { resetStoneAmount, levelUpItemId } = tables.settings('Theurgy');
    if (art.level === 1) refuse('theurgy_not_reset');
    changeValue(server, player, 'stone', -Number(resetStoneAmount));
    // Reckoned while art.level still holds the old level, which the lines below overwrite.
    const { money, items } = costOf(tables, 1, art.level);
    changeValue(server, player, 'money', money);
    // The same seal id may sit in both places, and the set lists its stack once. Empty places are
    // 0 and drop out.
    const returned = new Set(art.seal.filter(Boolean));
    art.level = 1;
    art.seal = [];
    refreshPower(server, player);
    return {
      itemInserts: give(server, player, Number(levelUpItemId), items),
      theurgy: art,
      detachTheurgySeals: [...returned].map(id => stackOf(player, id)),
    };
  },

  /** Sets a free seal into an art. One that was there is free again. */
  theurgyAttachSeal({ server, player, tables }, { theurgyId, sealId, slot }) {
    const art = needArt(player, theurgyId);
    const { seal1Level, seal2Level } = tables.settings('Theurgy');
    const places = Number(tables.find('Theurgy.quality', 'id', tables.find('Theurgy.theurgy', 'id', theurgyId)?.quality)?.sealNumber);
    const fitting = tables.find('Theurgy.type', 'id', art.type)?.attr.split(',') ?? [];
    const attribute = tables.find('Theurgy.seal', 'id', sealId)?.sealAttr ?? refuse('theurgy_seal_not_found');
    if (slot < 1 || slot > places) refuse('theurgy_slot_not_found');
    if (art.level < Number(slot === 1 ? seal1Level : seal2Level)) refuse('theurgy_level_not_enough');
    if (!fitting.includes(attribute)) refuse('theurgy_not_match');
    // A seal that sits in an art is not free, not even the one in this very place, so setting the
    // same kind there again needs another copy.
    if (!stackOf(player, sealId).placeCount) refuse('theurgy_seal_amount_not_enough');
    const before = setSeal(art, slot, sealId);
    refreshPower(server, player);
    return {
      itemRemoves: [],
      theurgy: art,
      attachTheurgySeal: stackOf(player, sealId),
      ...(before && { detachTheurgySeal: stackOf(player, before) }),
    };
  },

  theurgyDetachSeal({ server, player }, { theurgyId, slot }) {
    const art = needArt(player, theurgyId);
    if (!art.seal[slot - 1]) refuse('theurgy_slot_no_seal');
    const before = setSeal(art, slot, 0);
    refreshPower(server, player);
    return { itemRemoves: [], theurgy: art, theurgySeal: stackOf(player, before) };
  },

  /** Three free seals of a kind become the next one, and three of these the next, as far as it goes. */
  mergeSealByType({ server, player, tables }, { theurgyType }) {
    const fitting = tables.find('Theurgy.type', 'id', theurgyType)?.attr.split(',') ?? refuse('theurgy_type_not_found');
    const needed = Number(tables.settings('Theurgy').mergeSealAmount);
    // Net change for each seal id, applied to the bag at the end. A seal that is made and used up
    // in equal number nets 0 and is neither taken nor given.
    const changes = new Map<number, number>();
    let merges = 0;
    const change = (id: number, by: number) => changes.set(id, (changes.get(id) ?? 0) + by);
    const rows = tables.rows('Theurgy.seal').filter(({ sealAttr }) => fitting.includes(sealAttr));
    // Lowest level first, so that what one level yields counts for the next. With three needed,
    // nine of 40101 become three of 40102; with one already held that is four, which make one
    // 40103 and leave one over. That is 4 merges.
    for (const { id, nextLevelItemId } of rows.toSorted((one, other) => Number(one.level) - Number(other.level))) {
      const free = countOf(player, Number(id)) + (changes.get(Number(id)) ?? 0);
      const merged = Number(nextLevelItemId) ? Math.floor(free / needed) : 0;
      if (!merged) continue;
      change(Number(id), -needed * merged);
      change(Number(nextLevelItemId), merged);
      merges += merged;
    }
    noteDeed(server, player, 'sealMerge', merges);
    const all = [...changes];
    return {
      itemRemoves: all.flatMap(([id, by]) => (by < 0 ? take(player, id, -by) : [])),
      itemInserts: all.flatMap(([id, by]) => (by > 0 ? give(server, player, id, by) : [])),
    };
  },

  /** Activates what several arts do together, or raises it. */
  theurgyCatalogLevelUp({ server, player, tables }, { theurgyCatalogId }) {
    const { theurgyCatalog } = player.info.theurgyInfo;
    const row = tables.find('Theurgy.catalog', 'id', theurgyCatalogId) ?? refuse('theurgy_catalog_not_found');
    const entry = theurgyCatalog.find(({ id }) => id === theurgyCatalogId);
    const next = tables.find('Theurgy.catalogLevel', 'level', (entry?.level ?? 0) + 1) ?? refuse('theurgy_catalog_max_level');
    const phases = row.theurgy.split(',').map(id => artOf(player, Number(id))?.phase ?? refuse('theurgy_catalog_insufficient'));
    if (phases.some(phase => phase < Number(next.phase))) refuse('theurgy_catalog_insufficient_phase');
    // A new entry starts at level 0 and is stored after the last refusal, so a failed request
    // leaves none behind. The increment then makes it 1.
    const raised = entry ?? { id: theurgyCatalogId, level: 0 };
    if (!entry) theurgyCatalog.push(raised);
    raised.level++;
    refreshPower(server, player);
    return { theurgyCatalog: raised };
  },
});
