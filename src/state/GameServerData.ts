import { activities } from './model/activities';
import { attributes } from './model/attributes';
import { challenges } from './model/challenges';
import { chat } from './model/chat';
import { brumeIsle, clan, clanSolo } from './model/clan';
import { companions, pets, retainers } from './model/collections';
import { conquest, palace, siege } from './model/crossserver';
import { goldFinger, mountAndHaven, theurgy, treasures } from './model/growth';
import { hub } from './model/hub';
import { instances, type Shelves } from './model/instances';
import { mail } from './model/mail';
import { payments } from './model/payments';
import type { PlayerInfo } from './model/records';
import { rewards } from './model/rewards';
import { type SessionState, session } from './model/session';
import { Shelf } from './model/shelf';
import { systems } from './model/systems';
import { tasks } from './model/tasks';

type Session = typeof session;
type Instances = typeof instances;
type Rewards = typeof rewards;
type Attributes = typeof attributes;
type Payments = typeof payments;
type Activities = typeof activities;
type Systems = typeof systems;
type Tasks = typeof tasks;
type MailBox = typeof mail;
type Chat = typeof chat;
type Hub = typeof hub;
type Arts = typeof theurgy;
type GoldFinger = typeof goldFinger;
type Treasures = typeof treasures;
type MountAndHaven = typeof mountAndHaven;
type Pets = typeof pets;
type Companions = typeof companions;
type Retainers = typeof retainers;
type Clan = typeof clan;
type ClanSolo = typeof clanSolo;
type BrumeIsle = typeof brumeIsle;
type Challenges = typeof challenges;
type Conquest = typeof conquest;
type Siege = typeof siege;
type Palace = typeof palace;

/** What the game server has told of the player, from entering the game to the next restart. */
export interface GameServerData
  extends SessionState,
    Session,
    Instances,
    Rewards,
    Attributes,
    Payments,
    Activities,
    Systems,
    Tasks,
    MailBox,
    Chat,
    Hub,
    Arts,
    GoldFinger,
    Treasures,
    MountAndHaven,
    Pets,
    Companions,
    Retainers,
    Clan,
    ClanSolo,
    BrumeIsle,
    Challenges,
    Conquest,
    Siege,
    Palace {
  /** The player; absent until the game has been entered. */
  readonly fullInfo: PlayerInfo;
  shelves: Shelves;
}

const create = (): GameServerData => ({
  ...session,
  ...instances,
  ...rewards,
  ...attributes,
  ...payments,
  ...activities,
  ...systems,
  ...tasks,
  ...mail,
  ...chat,
  ...hub,
  ...theurgy,
  ...goldFinger,
  ...treasures,
  ...mountAndHaven,
  ...pets,
  ...companions,
  ...retainers,
  ...clan,
  ...clanSolo,
  ...brumeIsle,
  ...challenges,
  ...conquest,
  ...siege,
  ...palace,
  entered: undefined,
  get fullInfo() {
    return this.entered as PlayerInfo;
  },
  shelves: {
    items: new Shelf(),
    pets: new Shelf(),
    retainers: new Shelf(),
    retainerFrags: new Shelf(),
    artFrags: new Shelf(),
    seals: new Shelf(),
    treasures: new Shelf(),
    treasureFrags: new Shelf(),
  },
  serverTime: 0,
  clientTime: 0,
  lastCombatPower: '',
  regRequests: new Map(),
});

let instance: GameServerData | undefined;

export const GameServerData = {
  getInstance(): GameServerData {
    instance ??= create();
    return instance;
  },
  /** The next one starts empty, without listeners. */
  destroyInstance(): void {
    instance = undefined;
  },
};
