import { above } from '../foundation/above';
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

/** Its parts need each other, so nobody asks for them before all are loaded. */
const groups = () => ({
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
});
type Groups = ReturnType<typeof groups>;

/** What the game server has told of the player, from entering the game to the next restart. */
export interface GameServerData extends SessionState, Groups {
  /** The player; absent until the game has been entered. */
  readonly fullInfo: PlayerInfo;
  shelves: Shelves;
}

const create = (): GameServerData => ({
  ...groups(),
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

above.getExceptionUserInfo = () => GameServerData.getInstance().getExceptionUserInfo();
