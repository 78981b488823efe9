import { gainsOfLooks } from '../../src/tables/looks';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { watchEscorts } from '../features/agency/escorts';
import { watchOutings } from '../features/buddies/outings';
import { watchSoloStamina } from '../features/clanSolo/solo';
import { watchClansOf } from '../features/clans/life';
import { watchIsle } from '../features/isle/life';
import { watchTokens } from '../features/ladder/purse';
import { watchLimitedGifts } from '../features/limitedGifts/limitedGifts';
import { watchMarket } from '../features/market/market';
import { watchRemains } from '../features/remains/remains';
import { listGains } from '../features/retainers/retainers';
import { refreshPower } from './attributes';
import { readBlacklist, readChat } from './chat';
import { noteVisit, sumCompanions, watchStamina } from './companions';
import { watchDay, watchWorld } from './day';
import { ownPortraits, ownSuits } from './looks';
import { watchPond } from './pond';
import { openFirstTasks } from './tasks';
import { treasureAttrs } from './treasures/treasures';

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** As the client reads times in texts: its own local time. */
const toText = (seconds: number): string => {
  const date = new Date(seconds * 1000);
  const day = [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`;
};

/** Brings into the present whatever of a player runs by the clock, and has it go on. To be called also when the clock was turned. */
export const watchPlayer = (server: Server, player: Player): void => {
  watchPond(server, player);
  watchStamina(server, player);
  watchDay(server, player);
  watchMarket(server, player);
  watchTokens(server, player);
  watchOutings(server, player);
  watchLimitedGifts(server, player);
  watchEscorts(server, player);
  watchClansOf(server, player);
  watchIsle(server, player);
  watchSoloStamina(server, player);
  watchRemains(server, player);
};

/** Brings a role up to date before its player sees it: what ran out, and what a new day resets. */
export const refreshRole = (player: Player, server: Server): void => {
  const { info } = player;
  info.openTime = toText(server.world.openedAt);
  if (!info.mainTaskId) openFirstTasks(server, player);
  ownSuits(server, player);
  ownPortraits(server, player);
  watchWorld(server);
  watchPlayer(server, player);
  noteVisit(server, player);
  sumCompanions(server, player);
  info.personalizationAttr = gainsOfLooks(section => server.tables.rows(section), info.personalization).map(String);
  info.magicWeaponModuleInfo.magicWeaponAttrs = treasureAttrs(server.tables, info);
  listGains(server.tables, player);
  refreshPower(server, player);
  readChat(server, player);
  readBlacklist(server, player);
};
