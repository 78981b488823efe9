/*
 * Turns the server's reply on entering into the live player and looks after what lasts for the
 * whole session: the listeners for pushes, the server clock and the report to the host platform.
 * `on_entergame` has `buildPlayer` make the record and its shelves, puts both in place together,
 * and only then sets the clock, the user of the local settings and the red dots. A second entry
 * counts as a reconnect: the player is replaced, while the listeners stay. The other methods read
 * `entered` or `fullInfo` at the time of the call, so they follow the replacement.
 */
import type { PlayerFullInfo } from '#generated/messages';
import { guard, report } from '../../engine/report';
import { above } from '../../foundation/above';
import { showMsgTip } from '../../foundation/flow';
import { getUnixTimeMilliseconds, ONEDAY_MILLISECONDS } from '../../foundation/helpers/time';
import { LocaleUser } from '../../foundation/LocaleUser';
import { doSdkOnShareGame, doSdkSubmit } from '../../foundation/platform/extras';
import { loginParams } from '../../foundation/platform/serverList';
import { getClientTime, getServerTime, setServerTime } from '../../foundation/serverClock';
import { statics } from '../../foundation/views';
import { PErrCode } from '../../vocabulary/PErrCode';
import { PointRedData } from '../PointRedData';
import { readDynamicActivity } from './activities';
import { complete } from './common';
import type { Group, Pushed, PushName } from './group';
import type { Shelves } from './instances';
import type { PlayerInfo } from './records';
import { Shelf } from './shelf';

/**
 * The parameter is `never` so that listeners for every kind of body fit into one map. Which body
 * belongs to which name is checked in `registerRequest`, and the call goes through
 * `Reflect.apply`, since no value could be passed directly.
 */
type Listener = (body: never) => void;

/** Without these nobody can play. */
const required = [
  'base',
  'petModuleInfo',
  'elitemonsterInfo',
  'theurgyInfo',
  'equipRefineInfo',
  'veinInfo',
  'goldFinger',
  'companionData',
  'activation',
] as const satisfies readonly (keyof PlayerFullInfo)[];

/** What the server may leave out when it is empty. */
const lists = (): Partial<PlayerFullInfo> => ({
  forgeEquips: [],
  battleEquips: [],
  equipRefines: [],
  blacklist: [],
  ad: [],
  breakTask: [],
  xianyuanTask: [],
  factionTask: [],
  inviteTask: [],
  personalization: [],
  personalizationAttr: [],
  playerEntityAttr: [],
  module: [],
  xyGift: [],
  rebateGift: [],
  xyflTakes: [],
  palaceBuyGoods: [],
  clan: {},
  chatHistory: {},
  funds: {},
});

/** These are asked for after entering. Until they come, whoever is back has what he had, and open screens have something to show. */
const sharedEvents = ({ clanSoloPlayer, conquestPlayer, grabCityPlayer, palaceHallData }: PlayerInfo) => ({
  clanSoloPlayer,
  conquestPlayer,
  grabCityPlayer,
  palaceHallData,
});

/**
 * The methods run with the whole model as `this`. That is where `fillProtoItem`, `sortMail`,
 * `getActivityState` and others used here come from.
 */
export const session = {
  /** The new state is built aside: if that fails, the reply turns into a failure and the old state stands. */
  on_entergame(reply) {
    // Has to be read before the assignment below. It is undefined on the first entry, and that is
    // how a reconnect is told apart.
    const before = this.entered;
    try {
      const { entered, shelves } = this.buildPlayer(reply.info);
      // Both are set in one step because the lists in `entered` are the very arrays of the
      // shelves; a new record with old shelves would drift apart. The carried-over events are
      // spread first, so whatever the new reply brings wins.
      Object.assign(this, { entered: { ...(before && sharedEvents(before)), ...entered }, shelves });
    } catch (error) {
      // The code is written into the reply itself, so that whoever looks at it afterwards takes it
      // for a failed entry. Returning here also leaves the clock and the settings user untouched.
      reply.errorcode = PErrCode.data_error;
      report(new Error('the player that the server sent cannot be used', { cause: error }));
      return;
    }
    const { base } = this.fullInfo;
    setServerTime(reply.time);
    this.lastCombatPower = String(base.combatPower);
    LocaleUser.setUserId(String(base.guid));
    // Activities may have come and gone while the line was down.
    if (before) {
      // Guarded by itself, so that a failure in the dots does not keep the listeners below from
      // hearing about activities that are gone.
      guard(() => PointRedData.getInstance().initPointTree(this.getDynamicActivityParams()));
      // Compares the old ids with the new state. If 102 and 109 were there before and only 102
      // came back, listeners hear the removal of 109 as if the server had pushed it. The map's
      // keys are text, hence the conversion to a number.
      for (const id of before.activityStates.keys())
        if (!this.getActivityState(id)) this.onInvokeRequest('activityStateRemoveChanged', { activityId: Number(id) });
    }
    guard(() => this.submitSdkInfo('ENTER_SERVER'));
    guard(() => doSdkOnShareGame(null, statics('LyFriendInvite')?.getWXQuery()));
  },
  // Makes everything from the reply and returns it without setting it on the model, so it may
  // throw at any point. The shelves come first because the record takes over their lists.
  buildPlayer(info: PlayerFullInfo): { entered: PlayerInfo; shelves: Shelves } {
    const missing = required.filter(name => !info[name]);
    if (missing.length) throw new Error(`it lacks ${missing.join(', ')}`);
    const { petModuleInfo, elitemonsterInfo, theurgyInfo, magicWeaponModuleInfo } = info;
    // Lists that are absent give empty shelves, and so does an absent `magicWeaponModuleInfo`,
    // which is not among the required parts. The fill methods are passed on their own, so `map`
    // calls them without the model as `this` and with the index as second argument.
    const shelves: Shelves = {
      items: new Shelf(info.items?.map(this.fillProtoItem)),
      pets: new Shelf(petModuleInfo.pet?.map(this.fillProtoPet)),
      retainers: new Shelf(elitemonsterInfo.elitemonster?.map(this.fillProtoElitemonster)),
      retainerFrags: new Shelf(elitemonsterInfo.elitemonsterDebris?.map(this.fillProtoElitemonsterDebris)),
      artFrags: new Shelf(theurgyInfo.theurgyFrag?.map(this.fillProtoTheurgyFrag)),
      seals: new Shelf(theurgyInfo.theurgySeal?.map(this.fillProtoTheurgySeal)),
      treasures: new Shelf(magicWeaponModuleInfo?.magicWeapon?.map(this.fillProtoMagicWeapon)),
      treasureFrags: new Shelf(magicWeaponModuleInfo?.magicWeaponDebris?.map(this.fillProtoMagicWeaponFrag)),
    };
    // The order of the keys matters: the completed reply comes first, and the lists of the shelves
    // then replace the raw ones. An instance added to a shelf thereby shows up in the record
    // without copying, as long as nobody puts another array in its place. `lists()` makes new
    // arrays on each call, so what is added to one player's defaults never turns up in the next.
    // Activities that cannot be read come back as undefined and are filtered out before the map is
    // made.
    const entered: PlayerInfo = {
      ...complete(info, lists()),
      items: shelves.items.list,
      petModuleInfo: { ...complete(petModuleInfo, { ownerPetRecord: [] }), pet: shelves.pets.list },
      elitemonsterInfo: {
        ...complete(elitemonsterInfo, { activityEliteMonsterEncyclopedia: [] }),
        elitemonster: shelves.retainers.list,
        elitemonsterDebris: shelves.retainerFrags.list,
      },
      theurgyInfo: {
        ...complete(theurgyInfo, { theurgies: [], theurgyCatalog: [] }),
        theurgyFrag: shelves.artFrags.list,
        theurgySeal: shelves.seals.list,
      },
      magicWeaponModuleInfo: {
        ...magicWeaponModuleInfo,
        magicWeapon: shelves.treasures.list,
        magicWeaponDebris: shelves.treasureFrags.list,
      },
      veinInfo: complete(info.veinInfo, { battleGems: [], pendingGems: [], attrs: [] }),
      goldFinger: complete(info.goldFinger, { ids: [], param: [] }),
      companionData: complete(info.companionData, { companions: [], companionCounter: [], companionSkins: [] }),
      activation: complete(info.activation, { sys: [] }),
      mails: (info.mails ?? []).sort(this.sortMail),
      activityStates: this.getArrayToMap(info.activityStates, 'activityId'),
      activityGlobalStates: this.getArrayToMap(info.activityGlobalStates, 'activityId'),
      activityOpenStates: this.getArrayToMap(info.activityOpenStates, 'id'),
      dynamicActivityParams: this.getArrayToMap(
        info.dynamicActivityParams?.map(readDynamicActivity).filter(activity => activity !== undefined),
        'id',
      ),
      payIds: info.payIds ?? [],
      dailyGift: info.dailyGift ?? [],
      opGift: info.opGift ?? [],
      xianyouGroup: info.xianyouGroup ?? [],
      openGift: info.openGift ?? [],
      duelInfo: info.duelInfo ?? {},
      notice: [],
    };
    return { entered, shelves };
  },
  // This reply carries a whole player too, so it takes the same way, including the turn into a
  // failure.
  on_createcharcter(reply) {
    this.on_entergame(reply);
  },
  env_replaceuser() {
    above.kickClose();
  },
  on_settime({ time }) {
    setServerTime(time);
  },
  // Any day other than 0 takes precedence over the opening date in `getServerCreateDay`; 0 brings
  // the date back into force.
  on_setopenday({ openDay }) {
    this.fullInfo.openDay = openDay;
  },

  /** The live record. A reconnect replaces it, so screens ask anew whenever they draw. */
  getPlayerFullInfo(): PlayerInfo {
    return this.fullInfo;
  },

  /** Has the listener called for every push of that name, after the model; false when it is registered already. */
  registerRequest<N extends PushName>(callback: (body: Pushed<N>) => void, name: N): boolean {
    // Always stores a new array instead of adding to the old one. `onInvokeRequest` may be walking
    // the old one at that moment.
    const listeners = this.regRequests.get(name) ?? [];
    if (listeners.includes(callback)) return false;
    this.regRequests.set(name, [...listeners, callback]);
    return true;
  },
  unregisterRequest<N extends PushName>(callback: (body: Pushed<N>) => void, name: N): void {
    // Removes by identity, so it takes the same function that was registered. A name or listener
    // that is not there changes nothing, and the entry goes with its last listener.
    const listeners = this.regRequests.get(name)?.filter(listener => listener !== callback) ?? [];
    if (listeners.length) this.regRequests.set(name, listeners);
    else this.regRequests.delete(name);
  },
  /** What one listener throws is reported, and the next one hears the push all the same. */
  onInvokeRequest(name: string, body: unknown): void {
    // Walks the array as it was when the push came. A listener that removes itself does not make
    // its neighbour be skipped, and one added during the round is first called at the next push.
    for (const listener of this.regRequests.get(name) ?? []) guard(() => Reflect.apply(listener, undefined, [body]));
  },

  getClientTime,
  getServerTime,
  getServerCreateMilliseconds(): number {
    // A missing or empty opening time counts as the start of 2024.
    return getUnixTimeMilliseconds(this.fullInfo.openTime || '2024-01-01 00:00:00');
  },
  /** 1 on the day on which the server opened. One with a change of summer time is a day all the same. */
  getServerCreateDay(): number {
    if (this.fullInfo.openDay) return this.fullInfo.openDay;
    // Midnight at the start of the opening day, in the zone of the device, so the hour of opening
    // plays no part.
    const opened = new Date(this.getServerCreateMilliseconds()).setHours(0, 0, 0, 0);
    // The end of the current day. Because of the millisecond taken off, midnight sharp still
    // belongs to the day before: opened on the 14th, it is day 1 at 00:00:00 on the 15th and day 2
    // a second later.
    const midnight = new Date(this.getServerTime() * 1000 - 1).setHours(24, 0, 0, 0);
    // Both ends are midnights, so only a clock change makes the quotient uneven. A day of 25 hours
    // gives about 1.04 and one of 23 hours about 0.96, and both round to 1.
    return Math.round((midnight - opened) / ONEDAY_MILLISECONDS);
  },

  // Can be asked before anybody has entered or chosen a server, so it reads `entered` with care
  // and falls back to 0 and empty texts.
  getExceptionUserInfo() {
    return {
      serverId: loginParams?.serverItem.serverId ?? 0,
      guid: this.entered?.base.guid ?? '',
      name: this.entered?.base.name ?? '',
    };
  },
  /** Tells the host how the role stands. */
  submitSdkInfo(envType: 'ENTER_SERVER' | 'LEVEL_UP' | 'CREATE_ROLE'): void {
    const { base } = this.fullInfo;
    const server = loginParams?.serverItem;
    // Several values go out under two names: the guid as `roleId` and `playerId`, `stone` as
    // `currStone` and `coin`. Whoever changes one of a pair has to change the other. The fields of
    // the player are all sent as text.
    const role = {
      envType,
      serverId: server?.serverId ?? 0,
      serverName: server?.name ?? '',
      roleId: String(base.guid),
      playerId: String(base.guid),
      roleSex: String(base.sex),
      roleName: String(base.name),
      playerName: String(base.name),
      roleLevel: String(base.level),
      playerLevel: String(base.level),
      isWelcome: String(base.welcome),
      fightPower: String(base.combatPower),
      currStone: String(base.stone),
      coin: String(base.stone),
      ingot: String(base.chance),
      payment: String(base.totalCharge),
    };
    // The player sees a tip only if the host answers with a message; success stays silent.
    doSdkSubmit(({ errmsg }) => {
      if (errmsg) showMsgTip(errmsg);
    }, role);
  },

  /** By the text of the key field; of two alike, the later one counts. */
  getArrayToMap<T>(list: readonly T[] | undefined, key: keyof T): Map<string, T> {
    // An absent list gives an empty map. A repeated key keeps its first place but takes the last
    // value, so ids 1, 2, 1 are walked as 1, 2 with the third entry under 1.
    return new Map((list ?? []).map(entry => [String(entry[key]), entry]));
  },
} satisfies Group;

/**
 * What this group keeps on the model. `entered` is undefined until the first reply has been built
 * successfully, and a failed one later does not clear it.
 */
export interface SessionState {
  /** The player, once the game has been entered. */
  entered: PlayerInfo | undefined;
  /** As last shown to the player. */
  lastCombatPower: string;
  /**
   * Stands apart from `entered`, which is why registrations outlive a reconnect. The arrays in it
   * are replaced, never changed in place.
   */
  readonly regRequests: Map<string, readonly Listener[]>;
}
