import { guard, report } from '../../engine/report';
import { statics } from '../../foundation/views';
import { PErrCode } from '../../vocabulary/PErrCode';
import { readDynamicActivity } from './activities';
import { refreshDots } from './effects';
import type { Group, Pushed, PushName, Reply } from './group';
import { GameServer, LocaleUser, now, PlatformAPI, PointRedData, UtilsTool, UtilsUI } from './outside';
import type { PlayerInfo } from './records';
import { Shelf } from './shelf';

type Info = Reply<'entergame'>['info'];
type Listener = (body: never) => void;

const DAY = 86_400_000;

/** Without these nobody can play; a list that is missing is an empty one. */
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
] as const satisfies readonly (keyof Info)[];

/** After a reconnect the tree gets the branches of what came meanwhile and loses those of what went. */
const alignDots = (before: PlayerInfo, after: PlayerInfo): void => {
  const tree = PointRedData.getInstance();
  const differs = (a: PlayerInfo, b: PlayerInfo) =>
    [...a.dynamicActivityParams].filter(([id, activity]) => b.dynamicActivityParams.get(id)?.clasz !== activity.clasz);
  for (const [, activity] of differs(before, after)) tree.removeDynaActivityBranch(activity);
  for (const [, activity] of differs(after, before)) tree.createDynaActivityBranch(activity);
  refreshDots('LyTree');
};

export const session = {
  /** Builds the player from the reply, aside: if that fails, the reply turns into a failure and the old state stands. */
  on_entergame(reply) {
    const { info, time } = reply;
    const missing = info ? required.filter(name => !info[name]) : ['info'];
    if (missing.length) {
      reply.errorcode = PErrCode.data_error;
      report(new Error(`the game cannot be entered, the player record lacks ${missing.join(', ')}`));
      return;
    }
    const before = this.entered;
    const { petModuleInfo, elitemonsterInfo, theurgyInfo, magicWeaponModuleInfo } = info;
    const shelves = {
      items: new Shelf((info.items ?? []).map(this.fillProtoItem)),
      pets: new Shelf((petModuleInfo.pet ?? []).map(this.fillProtoPet)),
      retainers: new Shelf((elitemonsterInfo.elitemonster ?? []).map(this.fillProtoElitemonster)),
      retainerFrags: new Shelf((elitemonsterInfo.elitemonsterDebris ?? []).map(this.fillProtoElitemonsterDebris)),
      artFrags: new Shelf((theurgyInfo.theurgyFrag ?? []).map(this.fillProtoTheurgyFrag)),
      seals: new Shelf((theurgyInfo.theurgySeal ?? []).map(this.fillProtoTheurgySeal)),
      treasures: new Shelf((magicWeaponModuleInfo?.magicWeapon ?? []).map(this.fillProtoMagicWeapon)),
      treasureFrags: new Shelf((magicWeaponModuleInfo?.magicWeaponDebris ?? []).map(this.fillProtoMagicWeaponFrag)),
    };
    const player: PlayerInfo = {
      ...info,
      items: shelves.items.list,
      petModuleInfo: { ...petModuleInfo, pet: shelves.pets.list },
      elitemonsterInfo: {
        ...elitemonsterInfo,
        elitemonster: shelves.retainers.list,
        elitemonsterDebris: shelves.retainerFrags.list,
      },
      theurgyInfo: { ...theurgyInfo, theurgyFrag: shelves.artFrags.list, theurgySeal: shelves.seals.list },
      magicWeaponModuleInfo: {
        ...magicWeaponModuleInfo,
        magicWeapon: shelves.treasures.list,
        magicWeaponDebris: shelves.treasureFrags.list,
      },
      mails: (info.mails ?? []).sort(this.sortMail),
      activityStates: this.getArrayToMap(info.activityStates, 'activityId'),
      activityGlobalStates: this.getArrayToMap(info.activityGlobalStates, 'activityId'),
      activityOpenStates: this.getArrayToMap(info.activityOpenStates, 'id'),
      dynamicActivityParams: this.getArrayToMap(
        (info.dynamicActivityParams ?? []).map(readDynamicActivity).filter(activity => activity !== undefined),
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

    this.entered = player;
    this.shelves = shelves;
    this.serverTime = time;
    this.clientTime = this.getClientTime();
    this.lastCombatPower = String(player.base.combatPower);
    LocaleUser.setUserId(String(player.base.guid));
    if (before) guard(alignDots, before, player);
    guard(() => this.submitSdkInfo('ENTER_SERVER'));
    guard(() => PlatformAPI.doSdkOnShareGame(null, statics('LyFriendInvite')?.getWXQuery?.()));
  },
  on_createcharcter(reply) {
    this.on_entergame(reply);
  },
  env_replaceuser() {
    GameServer.getInstance().kickClose();
  },
  on_settime({ time }) {
    this.serverTime = time;
    this.clientTime = this.getClientTime();
  },
  on_setopenday({ openDay }) {
    this.fullInfo.openDay = openDay;
  },

  /** The live record. A reconnect replaces it, so screens ask anew whenever they draw. */
  getPlayerFullInfo(): PlayerInfo {
    return this.fullInfo;
  },

  /** Has the listener called for every push of that name, after the model; false when it is registered already. */
  registerRequest<N extends PushName>(callback: (body: Pushed<N>) => void, name: N): boolean {
    const listeners = this.regRequests.get(name) ?? [];
    if (listeners.includes(callback)) return false;
    this.regRequests.set(name, [...listeners, callback]);
    return true;
  },
  unregisterRequest<N extends PushName>(callback: (body: Pushed<N>) => void, name: N): void {
    const listeners = this.regRequests.get(name)?.filter(listener => listener !== callback) ?? [];
    if (listeners.length) this.regRequests.set(name, listeners);
    else this.regRequests.delete(name);
  },
  /** What one listener throws is reported, and the next one hears the push all the same. */
  onInvokeRequest(name: string, body: unknown): void {
    for (const listener of this.regRequests.get(name) ?? []) guard(() => Reflect.apply(listener, undefined, [body]));
  },

  /** Seconds by the clock of this device. */
  getClientTime: (): number => Math.floor(now() / 1000),
  getServerTime(): number {
    return this.getClientTime() - this.clientTime + this.serverTime;
  },
  getServerCreateMilliseconds(): number {
    return UtilsTool.getUnixTimeMilliseconds(this.fullInfo.openTime || '2024-01-01 00:00:00');
  },
  /** 1 on the day on which the server opened. */
  getServerCreateDay(): number {
    if (this.fullInfo.openDay) return this.fullInfo.openDay;
    return Math.ceil((this.getServerTime() * 1000 - new Date(this.getServerCreateMilliseconds()).setHours(0, 0, 0, 0)) / DAY);
  },

  getExceptionUserInfo() {
    return {
      serverId: GameServer.getLoginParams()?.serverItem.serverId ?? 0,
      guid: this.entered?.base.guid ?? '',
      name: this.entered?.base.name ?? '',
    };
  },
  /** Tells the host how the role stands. */
  submitSdkInfo(envType: 'ENTER_SERVER' | 'LEVEL_UP' | 'CREATE_ROLE'): void {
    const { base } = this.fullInfo;
    const server = GameServer.getLoginParams()?.serverItem;
    const role = {
      envType,
      serverId: server?.serverId,
      serverName: server?.name,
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
    PlatformAPI.doSdkSubmit(({ errmsg }) => {
      if (errmsg) UtilsUI.showMsgTip(errmsg);
    }, role);
  },

  /** By the text of the key field; of two alike, the later one counts. */
  getArrayToMap<T>(list: readonly T[] | undefined, key: keyof T): Map<string, T> {
    return new Map((list ?? []).map(entry => [String(entry[key]), entry]));
  },
} satisfies Group;

export interface SessionState {
  /** The player, once the game has been entered. */
  entered: PlayerInfo | undefined;
  serverTime: number;
  clientTime: number;
  /** As last shown to the player. */
  lastCombatPower: string;
  readonly regRequests: Map<string, readonly Listener[]>;
}
