/*
 * Moves what replies and pushes bring or take into and out of the bag, and writes rewards as text.
 * `putAway` picks the records out of a reply by their schema type and hands them on, so that
 * replies and pushes meet in `insertItems` and `removeItems`. Those two change the stacks one by
 * one, remember which kinds were touched, and refresh what hangs on them once at the end of the
 * list. Removal finds its method by `INST_TYPE`, so instances must have been filled in before they
 * are inserted.
 */
import type { BonusesResult, CostResult, ItemInsert, ItemRemove } from '#generated/messages';
import { update } from '../../foundation/views';
import type { Field } from '../../sproto';
import { bonusesEventSourceType, bonusType, INST_TYPE, itemProtoId, itemtype } from '../../vocabulary/constants/items';
import type { GameServerData } from '../GameServerData';
import { refreshDots, tellHub } from './effects';
import type { Group } from './group';

/** What is refreshed when one of these items came or went; texts are the `subType` of the list's last item. */
type Consequence = readonly [of: readonly (number | string)[], does: () => void];

const showStamina = () => tellHub({ isPlayerAttrChanged: true });
const looks: readonly Consequence[] = [
  [[itemtype.mount], () => refreshDots('LyMountSkin')],
  [[itemtype.character], () => refreshDots('LyCharacter')],
];

/**
 * The refreshes run in the order of this list, not in that of the items.
 */
const whenGained: readonly Consequence[] = [
  [[itemProtoId.gouqi], showStamina],
  [
    [itemProtoId.jianghuling],
    () => {
      refreshDots('LyChallengeDuelMatch');
      update('LyCrossQunYin', {});
    },
  ],
  [
    [itemProtoId.shanhu, itemProtoId.yunxingsha],
    () => {
      refreshDots('LyMountLevelUp');
      update('LyMount', { itemCount: true });
    },
  ],
  ...looks,
  [[itemProtoId.jifalingmai, itemProtoId.lingmaiwuxing], () => refreshDots('LyVein')],
  [[itemProtoId.shentongchouka], () => refreshDots('LyTheurgyDrawTenbtn')],
  [[itemProtoId.jinggaichouka], () => refreshDots('LyEliteDraw')],
  [[itemProtoId.chaolu], () => refreshDots('LyPetLevel')],
  [[itemProtoId.qunyin], () => refreshDots('LyCrossQunYin')],
  [[itemProtoId.goldpump], () => refreshDots('LyGoldFingerPump')],
  [[itemProtoId.goldupgrade], () => refreshDots('LyGoldFingerUpgrade')],
  [[itemProtoId.equipRefineBreak], () => refreshDots('LyEquipRefineBreak')],
  [[itemProtoId.equipRefineLevel], () => refreshDots('LyEquipRefineLevelUp')],
];

/** Screens that spend the other items refresh their dots themselves. */
const whenSpent: readonly Consequence[] = [
  [[itemProtoId.gouqi], showStamina],
  [[itemProtoId.jianghuling], () => refreshDots('LyChallengeDuelMatch')],
  [[itemProtoId.chaolu], () => refreshDots('LyPetLevel')],
  [[itemProtoId.qunyin], () => refreshDots('LyCrossQunYin')],
  [[itemProtoId.goldpump], () => refreshDots('LyGoldFingerPump')],
  [[itemProtoId.goldupgrade], () => refreshDots('LyGoldFingerUpgrade')],
  [[itemProtoId.shanhu, itemProtoId.yunxingsha], () => refreshDots('LyMountLevelUp')],
  ...looks,
];

const follow = (consequences: readonly Consequence[], touched: ReadonlySet<number | string | undefined>): void => {
  // Each entry runs at most once, even when several of its keys were touched. The keys are
  // compared strictly: numbers match a `protoId`, texts a `subType`. An undefined in the set
  // matches no key.
  for (const [of, does] of consequences) if (of.some(key => touched.has(key))) does();
};

/** A new instance is copied, so that the record of what was won stays as it is while the stack grows. Returns an item. */
const keep = (model: GameServerData, { itemInst: inst }: ItemInsert) => {
  if (!inst) return undefined;
  // The checks are independent, so one insert may bring several kinds. Only an item is returned,
  // and so the arrival of another kind sets off none of the refreshes in `whenGained`.
  if (inst.pet) model.insertPetInst(model.fillProtoPet({ ...inst.pet }));
  if (inst.elitemonster) model.insertElitemonster(model.fillProtoElitemonster({ ...inst.elitemonster }));
  if (inst.elitemonsterdebris) model.insertElitemonsterDebris(model.fillProtoElitemonsterDebris({ ...inst.elitemonsterdebris }));
  if (inst.theurgyFrag) model.insertTheurgyFrag(model.fillProtoTheurgyFrag({ ...inst.theurgyFrag }));
  if (inst.theurgySeal) model.insertTheurgySeal(model.fillProtoTheurgySeal({ ...inst.theurgySeal }));
  if (inst.magicweapondebris) model.insertMagicWeaponFrag(model.fillProtoMagicWeaponFrag({ ...inst.magicweapondebris }));
  if (!inst.item) return undefined;
  // The copy gets its row and `INST_TYPE` first, because later growth and removal decide by them.
  const item = model.fillProtoItem({ ...inst.item });
  model.insertItemInst(item);
  return item;
};

/** An owned stack grows. */
const grow = (model: GameServerData, { itemid, addCount = 0 }: ItemInsert) => {
  // Looks through owned instances by id alone. One that is not found is logged and returned as
  // undefined, which the caller skips. An elite monster has no count, so it stays as it is.
  const inst = model.getGlobalInst(itemid);
  if (!inst) console.error(`itemInsert id not found -> ${itemid}`);
  else if (inst.INST_TYPE !== INST_TYPE.ELITEMONSTER) inst.count += addCount;
  // What arrives is in no art yet.
  if (inst?.INST_TYPE === INST_TYPE.THEURGYSEAL) inst.placeCount = (inst.placeCount ?? 0) + addCount;
  return inst;
};

/** How an owned instance leaves the list of its kind. */
const removals = {
  [INST_TYPE.ITEM]: 'removeItemInst',
  [INST_TYPE.ELITEMONSTER]: 'removeElitemonsterInst',
  [INST_TYPE.ELITMONSTERDEBRIS]: 'removeElitemonsterDebrisInst',
  [INST_TYPE.THEURGYFRAG]: 'removeTheurgyFrag',
  [INST_TYPE.THEURGYSEAL]: 'removeTheurgySeal',
  [INST_TYPE.MAGICWEAPONFRAG]: 'removeMagicWeaponFrag',
} as const;

/**
 * Items and equipment come as inserts and are written apart from the plain amounts. `hasOwn` keeps
 * out names that an object merely inherits.
 */
const isValue = (name: string): name is Exclude<keyof typeof bonusType, 'item' | 'equip'> =>
  name !== 'item' && name !== 'equip' && Object.hasOwn(bonusType, name);
/**
 * The order of these names is the order of the amounts within one record's text.
 */
const values = Object.keys(bonusType).filter(isValue);

/** What came with an insert that brings a new instance. */
const brought = ({ itemInst: inst }: ItemInsert) =>
  inst &&
  (inst.item ??
    inst.equip ??
    inst.elitemonster ??
    inst.elitemonsterdebris ??
    inst.theurgyFrag ??
    inst.theurgySeal ??
    inst.pet ??
    inst.magicweapondebris);

/** Replies that only repeat what a push brings: counted here too, it would lie in the bag twice. */
export const repeating: readonly string[] = ['clanDuel', 'clanMerchantBargain', 'takeXianYuanScoreBonuses'];

export const rewards = {
  /** Whatever a reply brings or takes, by the types in the schema. What still waits to be claimed is only told of. */
  putAway(request: string, reply: object, fields: readonly Field[]): void {
    if (repeating.includes(request)) return;
    // Gathers single fields and lists alike, in schema order: a list of two and a single field
    // give three records. A field missing from the reply adds nothing.
    const all = (record: string) =>
      fields
        .filter(({ name, type }) => typeof type === 'object' && type.record === record && name !== 'unclaimedReward')
        .flatMap(({ name }) => Reflect.get(reply, name) ?? []);
    // What was paid leaves the bag before anything comes.
    this.removeItems(all('itemRemove'));
    for (const cost of all('costResult')) this.removeCostResult(cost);
    const inserts = all('itemInsert');
    // Even an empty list would make `insertItems` refresh the back pack, so it is not called
    // without inserts.
    if (inserts.length) this.insertItems(inserts);
    // Each result is inserted as a list of its own, so its refreshes and its last `subType` are
    // its own too.
    this.insertBonusesResults(all('bonusesResult'));
  },

  insertItems(inserts: readonly ItemInsert[] | undefined): void {
    if (!inserts) return;
    const touched = new Set<number | string | undefined>();
    let subType: string | undefined;
    for (const insert of inserts) {
      // Without `create: 1` the insert names a stack that is already owned.
      const inst = insert.create === 1 ? keep(this, insert) : grow(this, insert);
      if (!inst) continue;
      touched.add(inst.protoId);
      // Overwritten by each insert that was found: after a mount and then another item, the
      // mount's refresh does not run. Something that is no item clears it.
      subType = inst.INST_TYPE === INST_TYPE.ITEM ? inst.proto?.subType : undefined;
    }
    // `add` returns the set itself, so the text joins the numbers before the comparison.
    follow(whenGained, touched.add(subType));
    refreshDots('LyBackPack');
  },

  removeItems(removes: readonly ItemRemove[] | undefined): void {
    if (!removes) return;
    const touched = new Set<number | string | undefined>();
    let subType: string | undefined;
    for (const { itemid, count, destory } of removes) {
      const inst = this.getGlobalInst(itemid);
      if (!inst) {
        console.error(`API[removeItems] global inst not found! itemid = ${itemid}`);
        continue;
      }
      // Only items leave a trace here. Unlike in `insertItems`, another kind after an item leaves
      // the `subType` as it was.
      if (inst.INST_TYPE === INST_TYPE.ITEM) {
        touched.add(inst.protoId);
        subType = inst.proto?.subType;
      }
      // The flag decides alone: the instance goes even if `count` is less than what it holds.
      if (destory === 1) this[removals[inst.INST_TYPE]](itemid);
      else if (inst.INST_TYPE !== INST_TYPE.ELITEMONSTER) {
        // A seal of 5 with 3 free that loses 2 is left with 3 and 1 free; with 2 free the second
        // count disappears. For other stacks there is nothing to delete.
        inst.count -= count;
        // Seals that are set into an art count apart; none left free is the same as no such count.
        if (inst.placeCount !== undefined && inst.placeCount > count) inst.placeCount -= count;
        else delete inst.placeCount;
      }
    }
    follow(whenSpent, touched.add(subType));
  },

  insertbonusesResult(result: BonusesResult | undefined): void {
    this.insertItems(result?.inserts);
  },
  insertBonusesResults(results: readonly (BonusesResult | undefined)[] | undefined): void {
    for (const result of results ?? []) this.insertbonusesResult(result);
  },
  removeCostResult(cost: CostResult | undefined): void {
    this.removeItems(cost?.itemRemoves);
  },

  /** The reward text of all records together: "1,120001,10;2,500". Equal things are added up where they first occur. */
  bonusesResultsToString(results: readonly (BonusesResult | undefined)[]): string {
    // A `Map` keeps the place of a key when its value changes, which is why a sum stays where the
    // thing first occurred.
    const counts = new Map<string, number>();
    const add = (what: string, count: number) => counts.set(what, (counts.get(what) ?? 0) + count);
    for (const result of results) {
      if (!result) continue;
      for (const insert of result.inserts ?? []) {
        // What the insert itself brings comes first, since it tells the state at the time of
        // winning. Otherwise the bag must still hold the stack, or the entry is logged and left
        // out. The amount is `addCount`, else the size of a new stack, else 1: a new stack of 7
        // gives 7, a pet 1, and an old stack without `addCount` gives 1 and not all it holds.
        const inst = brought(insert) ?? this.getGlobalInst(insert.itemid);
        if (!inst) console.error(`itemInsert id not found -> ${insert.itemid}`);
        else if ('cid' in inst) add(`${bonusType.equip},${inst.cid}`, insert.addCount || 1);
        else add(`${bonusType.item},${inst.protoId}`, insert.addCount || (insert.itemInst && 'count' in inst && inst.count) || 1);
      }
      // Amounts that are 0 or absent are not written.
      for (const name of values) if (result[name]) add(bonusType[name], result[name]);
    }
    // The key already holds the type and, for things, the id: "1,120001" and 10 become
    // "1,120001,10".
    return [...counts].map(([what, count]) => `${what},${count}`).join(';');
  },

  env_itemInserts({ itemInserts, source }) {
    this.insertItems(itemInserts);
    // Told after the insert, so that the bag is up to date when the items fly.
    if (source === bonusesEventSourceType.goldFinger) tellHub({ flyingItems: itemInserts });
  },
  env_itemRemoves({ itemRemoves }) {
    this.removeItems(itemRemoves);
  },
  on_useitem({ effectResult }) {
    this.insertBonusesResults(effectResult?.bonusesResultArr);
  },
} satisfies Group;
