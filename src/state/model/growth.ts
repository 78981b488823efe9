/*
 * Keeps the player's arts with their seals, the gold finger, the treasures and the mount in step
 * with the server. Handlers write a reply or push into `fullInfo` or onto the shelves, and many
 * then ask for red dots to be refreshed. Seals, treasures and pets as sent lack their table row,
 * so they pass through a `fillProto` method before they reach a shelf, while arts go into their
 * list as they come. The methods call each other through `this`, which is the whole model and not
 * just one group.
 */
import type { Mount } from '#generated/messages';
import { update } from '../../foundation/views';
import { complete, put } from './common';
import { refreshDots, tellHub } from './effects';
import type { Group, Reply } from './group';
import type { MagicWeapon, MagicWeaponFrag, PlayerInfo, Seal, Theurgy, TheurgyFrag } from './records';

/**
 * The seal as the server sends it, still without `proto` and `INST_TYPE`; `putSeal` and
 * `replaceSeal` fill it in before storing.
 */
type SentSeal = Reply<'theurgyDetachSeal'>['theurgySeal'];
type SentWeapon = Reply<'upgradeMagicWeapon'>['magicWeapon'];

export const theurgy = {
  getTheurgyByProto(cfgId: number | string): Theurgy | null {
    // The comparison is strict, so a text id is turned into a number first: '12' finds the art
    // with `cfgId` 12. An art that is not owned gives null, not undefined.
    return this.fullInfo.theurgyInfo.theurgies.find(art => art.cfgId === Number(cfgId)) ?? null;
  },
  getTheurgyFragNumber(protoId: number | string): number {
    return this.shelves.artFrags.ofProto(protoId)[0]?.count ?? 0;
  },
  getTheurgyFragInstsByQuality(quality: number | string): TheurgyFrag[] {
    // The quality in the table row is text, so 3 is compared as '3'. A fragment without a row
    // never matches.
    return this.shelves.artFrags.list.filter(({ proto }) => proto?.quality === String(quality));
  },
  /** Arts that were just won carry a badge until they are looked at. */
  addTheurgies(won: readonly Theurgy[] | undefined): void {
    // The flag is written onto the reply's own objects, and those same objects go into the list.
    // Owned arts are not looked for, so each call appends.
    for (const art of won ?? []) this.fullInfo.theurgyInfo.theurgies.push(Object.assign(art, { new: true }));
  },
  /** Every record of the art becomes the new one; false when it is not owned. */
  replaceTheurgy(art: Theurgy): boolean {
    const { theurgies } = this.fullInfo.theurgyInfo;
    const owned = theurgies.some(({ cfgId }) => cfgId === art.cfgId);
    // This makes a new array, so a reference taken to the old one does not see the change. With
    // arts 3 and 5 held, a new record of 5 takes the old one's place and the answer is true; a
    // record of 7 changes nothing and the answer is false.
    this.fullInfo.theurgyInfo.theurgies = theurgies.map(held => (held.cfgId === art.cfgId ? art : held));
    return owned;
  },
  /** A seal that is set into an art keeps its record: a returned one replaces it. */
  putSeal(sent: SentSeal | undefined): void {
    if (!sent) return;
    const seal: Seal = this.fillProtoTheurgySeal(sent);
    // When `replace` finds no record to exchange, the seal is inserted as a new one.
    if (!this.shelves.seals.replace(seal)) this.insertTheurgySeal(seal);
  },
  // Unlike `putSeal` it never inserts. A missing seal is ignored, so handlers can pass on an
  // optional part of a reply unchecked.
  replaceSeal(sent: SentSeal | undefined): void {
    if (sent) this.shelves.seals.replace(this.fillProtoTheurgySeal(sent));
  },

  on_theurgyDerive(reply) {
    const { base, theurgyInfo } = this.fullInfo;
    this.addTheurgies(reply.newTheurgies);
    theurgyInfo.guaranteedCount = reply.guaranteedCount;
    update('LyTheurgy', null);
    refreshDots('TheurgyRed', 'LyTheurgyDrawTenbtn');
    base.theurgyDeriveSpecialCount = reply.theurgyDeriveSpecialCount;
    base.theurgyDeriveSpecialBonusesList = reply.theurgyDeriveSpecialBonusesList;
  },
  // This reply brings only the guaranteed count along; the two special draw fields in `base` stay
  // as they are.
  on_theurgyDeriveForAd({ newTheurgies, guaranteedCount }) {
    this.addTheurgies(newTheurgies);
    this.fullInfo.theurgyInfo.guaranteedCount = guaranteedCount;
    update('LyTheurgy', null);
    refreshDots('LyTheurgy');
  },
  // The art in the reply is the one taken out, while the one put in is known only from the sent
  // `theurgyId`. It is looked up after the replacement, so the status lands on a record that is in
  // the current list.
  on_theurgyAttach({ theurgy: detached }, { theurgyId }) {
    if (detached) this.replaceTheurgy(detached);
    const deployed = this.getTheurgyByProto(theurgyId);
    if (deployed) deployed.status = 1;
    refreshDots('TheurgyRed');
  },
  on_theurgyLevelUp({ theurgy: art }) {
    this.replaceTheurgy(art);
    refreshDots('TheurgyRed');
  },
  on_theurgyBreakthrough({ theurgy: art }) {
    // An art not owned so far is appended here, without the `new` flag that `addTheurgies` sets.
    if (!this.replaceTheurgy(art)) this.fullInfo.theurgyInfo.theurgies.push(art);
    refreshDots('LyTheurgyGroup');
  },
  on_theurgyReset({ theurgy: art, detachTheurgySeals }) {
    this.replaceTheurgy(art);
    // Seals that come back may have no record on the shelf, hence `putSeal` and not `replaceSeal`.
    for (const seal of detachTheurgySeals ?? []) this.putSeal(seal);
    refreshDots('TheurgyRed');
  },
  on_theurgyAttachSeal({ theurgy: art, attachTheurgySeal, detachTheurgySeal }) {
    this.replaceTheurgy(art);
    this.replaceSeal(attachTheurgySeal);
    // Present only if the new seal pushed another one out; otherwise `replaceSeal` does nothing.
    this.replaceSeal(detachTheurgySeal);
    refreshDots('TheurgyRed');
  },
  on_theurgyDetachSeal({ theurgy: art, theurgySeal }) {
    this.replaceTheurgy(art);
    this.replaceSeal(theurgySeal);
    refreshDots('TheurgyRed');
  },
  on_theurgyCatalogLevelUp({ theurgyCatalog: entry }) {
    put(this.fullInfo.theurgyInfo.theurgyCatalog, entry, ({ id }) => id === entry.id);
    refreshDots('LyTheurgyGroup');
  },
  on_replaceTheurgyFrag(reply) {
    this.addTheurgies(reply.newTheurgies);
    refreshDots('TheurgyRed');
  },
} satisfies Group;

export const goldFinger = {
  getGoldFingerInfo(): PlayerInfo['goldFinger'] {
    return this.fullInfo.goldFinger;
  },
  getGoldFingerLevelItemCount(level: number | string): number {
    // Levels count from 1 and the list from 0: level '3' reads `param[2]`. Level 0 or one past the
    // end gives 0.
    return this.fullInfo.goldFinger.param[Number(level) - 1] ?? 0;
  },
  getGoldFingerRecord(id: number | string): PlayerInfo['goldFinger']['ids'][number] | undefined {
    return this.fullInfo.goldFinger.ids.find(owned => owned.id === Number(id));
  },

  env_goldFingerChanged({ goldFinger: changed }) {
    // The whole record is exchanged. Empty lists are handed along for `ids` and `param` because
    // the getters above index and search them without a check.
    this.fullInfo.goldFinger = complete(changed, { ids: [], param: [] });
    refreshDots('LyGoldFinger');
    tellHub({ UpGoldFinger: true });
  },
  on_replacePetInst({ pet }, { petId }) {
    // The old pet is known only from the request, the new one only from the reply, so both
    // arguments are needed.
    this.removePetInst(petId);
    this.insertPetInst(this.fillProtoPet(pet));
  },
} satisfies Group;

export const treasures = {
  getMagicWeaponModuleInfo(): PlayerInfo['magicWeaponModuleInfo'] {
    return this.fullInfo.magicWeaponModuleInfo;
  },
  getMagicWeaponInst(protoId: number | string): MagicWeapon | undefined {
    return this.shelves.treasures.ofProto(protoId)[0];
  },
  getMagicWeaponFragInst(protoId: number | string): MagicWeaponFrag | undefined {
    return this.shelves.treasureFrags.ofProto(protoId)[0];
  },
  /** Adds a new treasure, or replaces the one with its id. */
  replaceMagicWeapon(sent: SentWeapon, isNew: boolean): void {
    const weapon = this.fillProtoMagicWeapon(sent);
    // The handler decides, not a look at the shelf: activation passes true, upgrades and task
    // counts pass false.
    if (isNew) this.shelves.treasures.add(weapon);
    else this.shelves.treasures.replace(weapon);
  },

  on_recruitMagicWeapon(reply) {
    const { magicWeaponADSCount, magicWeaponFreeRecruit, magicWeaponSafeCount, magicWeaponTotalCount } = reply;
    // Only these four counters are picked, so nothing else in the reply spills into the module
    // info.
    const counters = { magicWeaponADSCount, magicWeaponFreeRecruit, magicWeaponSafeCount, magicWeaponTotalCount };
    Object.assign(this.fullInfo.magicWeaponModuleInfo, counters);
    refreshDots('LyMagicWeapon');
  },
  on_activationMagicWeapon({ magicWeapon, magicWeaponAttrs }) {
    this.replaceMagicWeapon(magicWeapon, true);
    this.fullInfo.magicWeaponModuleInfo.magicWeaponAttrs = magicWeaponAttrs;
    refreshDots('LyMagicWeapon');
  },
  on_upgradeMagicWeapon({ magicWeapon, magicWeaponAttrs }) {
    this.replaceMagicWeapon(magicWeapon, false);
    this.fullInfo.magicWeaponModuleInfo.magicWeaponAttrs = magicWeaponAttrs;
    refreshDots('LyMagicWeapon');
  },
  on_advanceMagicWeapon(reply) {
    this.on_upgradeMagicWeapon(reply);
  },
  env_magicWeaponEncyclopediaChange({ magicWeaponEncyclopedia, magicWeaponAttrs }) {
    Object.assign(this.fullInfo.magicWeaponModuleInfo, { magicWeaponEncyclopedia, magicWeaponAttrs });
  },
  env_onMagicWeaponRecruitReset({ magicWeaponADSCount, magicWeaponFreeRecruit }) {
    Object.assign(this.fullInfo.magicWeaponModuleInfo, { magicWeaponADSCount, magicWeaponFreeRecruit });
  },
  env_magicWeaponTaskCountChange({ magicWeapon }) {
    for (const weapon of magicWeapon ?? []) this.replaceMagicWeapon(weapon, false);
  },
} satisfies Group;

export const mountAndHaven = {
  isMountOpend(): boolean {
    // A mount record without a `tid`, or with 0, counts as not opened.
    return Boolean(this.fullInfo.mount?.tid);
  },
  /** His mount is also part of how a player is seen. */
  ride(mount: Mount): void {
    this.fullInfo.mount = mount;
    // The same values stand in `base` under other names: a mount with `tid` 2 and `cid` 7 gives
    // `mountType` 2 and `mountSkin` 7. Set the mount through this method, or the two places drift
    // apart.
    Object.assign(this.fullInfo.base, { mountType: mount.tid, mountSkin: mount.cid });
  },
  on_mountOpen({ mount }) {
    this.ride(mount);
    refreshDots('LyMountLevelUp');
  },
  on_mountUnlock({ mount }) {
    this.ride(mount);
  },
  on_mountClothes({ mount }) {
    this.ride(mount);
  },
  on_mountUpgrades({ mount }) {
    this.ride(mount);
    refreshDots('LyMountLevelUp');
  },
  on_mountCat({ mount }) {
    this.ride(mount);
    tellHub({ UpMountSkin: true });
  },
  on_mountCatClothes({ mount }) {
    this.ride(mount);
    tellHub({ UpMountSkin: true });
  },
} satisfies Group;
