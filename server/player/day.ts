import type { Pushes, PushName } from '#generated/messages';
import { GOLDFINGER_TYPE } from '../../src/vocabulary/constants/items';
import { Appointments, midnightOf } from '../core/clock';
import type { Server } from '../core/server';
import { type Player, shelf } from '../core/world';
import { restGuards } from '../features/agency/escorts';
import { renewSoloShop, turnClanSolo } from '../features/clanSolo/solo';
import { payDuels } from '../features/duel/duels';
import { renewFirstPay, watchFirstPay } from '../features/firstPay/firstPay';
import { payDefenders, restDefenders } from '../features/invasion/invasion';
import { payLadder } from '../features/ladder/ladder';
import { renewLadder } from '../features/ladder/purse';
import { renewPass, watchPass } from '../features/pass/pass';
import { restTower } from '../features/rapids/rapids';
import { watchRemains } from '../features/remains/remains';
import { watchTrial } from '../features/retainerTrial/tickets';
import { renewDayGifts } from '../features/sevenGifts/days';
import { turnSiege } from '../features/siege/course';
import { renewPacks } from '../features/siege/packs';
import { renewSignIn } from '../features/signIn/signIn';
import { turnBowl } from '../features/treasureBowl/bowl';
import { restDemons } from '../features/trial/trial';
import { renewWelfare } from '../features/welfare/welfare';
import { turnWilds } from '../features/wilds/course';
import { nextChange } from './calendar';
import { renewCards } from './cards';
import { renewPlayer } from './clans';
import { noteVisit } from './companions';
import { openActivities } from './dynamicActivities';
import { measureFestivals, renewActivities } from './festivals/taking';
import { tellGoldFinger } from './goldFinger';
import { dropOldLooks } from './looks';
import { dropOldMails } from './mails';
import { renewGuest, turnPalaces } from './palaces';
import { unlockSystems } from './systems';
import { beginClanTasks } from './tasks';

const second = 1000;
const freePetRefreshes = 3;
const treasureDraws = { magicWeaponFreeRecruit: 1, magicWeaponADSCount: 2 } as const;
/** Abilities of supreme treasures that the player uses himself, so many times a day. */
const usedByHand = [GOLDFINGER_TYPE.PETREPLACE, GOLDFINGER_TYPE.ELITEREPLACE, GOLDFINGER_TYPE.EQUIP, GOLDFINGER_TYPE.SKILLATTR];

/** What each new day brings back, and the pushes that tell of it. A feature with daily counters adds its own. */
const renew = (server: Server, player: Player): void => {
  const { info } = player;
  const { base, petModuleInfo, elitemonsterInfo, goldFinger } = info;
  const tell = <N extends PushName>(name: N, body: Pushes[N]) => server.tell(base.guid, name, body);

  base.renameNum = Number(server.tables.settings('Player').changeNameCardLimit);
  base.qunyinRefreshCount = 0;
  for (const key of ['renameNum', 'qunyinRefreshCount'] as const) tell('playerAttrChanged', { key, value: String(base[key]) });

  petModuleInfo.petADSCount = freePetRefreshes;
  tell('petADSCountChange', { petADSCount: freePetRefreshes });
  elitemonsterInfo.eliteMonsterRecruitLimit = Number(server.tables.settings('EliteMonster').dailyRecruitLimit);
  tell('onEliteMonsterRecruitReset', { eliteMonsterRecruitLimit: elitemonsterInfo.eliteMonsterRecruitLimit });
  Object.assign(info.magicWeaponModuleInfo, treasureDraws);
  tell('onMagicWeaponRecruitReset', treasureDraws);
  for (const type of usedByHand) if (goldFinger.param[Number(type) - 1]) goldFinger.param[Number(type) - 1] = 0;
  tellGoldFinger(server, player);

  restGuards(server, player);

  Object.assign(info, { ad: [], dailyGift: [], opGift: [] });
  tell('adRefresh', { ad: [] });
  tell('dailyGiftReset', {});
  tell('opGiftReset', {});
  renewSignIn(server, player);
  renewCards(server, player);
  renewPlayer(server, player);
  renewSoloShop(server, player);
  beginClanTasks(server, player);
  payDuels(server);
  payLadder(server);
  renewLadder(server, player);
  restDemons(server, player);
  renewGuest(server, player);
  restTower(server, player);
  payDefenders(server);
  restDefenders(server, player);
  watchRemains(server, player);
  renewActivities(server, player);
  renewWelfare(server, player);
  turnBowl(server, player);
  renewPass(server, player);
  renewFirstPay(server, player);
  renewDayGifts(server, player);
  renewPacks(server, player);
};

/** The midnight that began the player's last day, in milliseconds. */
const notes = shelf('day', () => ({ begunAt: 0 }));
const midnights = new Appointments();

/** Brings a player into the present day, now and at every midnight from then on. To be called whenever the clock was turned. */
export const watchDay = (server: Server, player: Player): void => {
  // The server's days are counted from their first second on.
  const before = server.now() - 1;
  const midnight = second * midnightOf(before);
  const tomorrow = second * midnightOf(before, 1);
  const own = notes(player);
  openActivities(server, player);
  watchTrial(server, player);
  if (own.begunAt < midnight) renew(server, player);
  else measureFestivals(server, player);
  // A clock that was set back gives no day twice, and one that was far ahead costs a single day.
  own.begunAt = Math.min(Math.max(own.begunAt, midnight), tomorrow);
  if (server.isOnline(player.info.base.guid)) noteVisit(server, player);
  unlockSystems(server, player);
  watchPass(server, player);
  watchFirstPay(server, player);
  dropOldMails(server, player);
  dropOldLooks(server, player);
  midnights.make(server.clock, player, () => watchDay(server, player), tomorrow - second * before);
};

const changes = new Appointments();

/** Brings what all players share into the present, now and whenever something opens or ends. To be called before their own days. */
export const watchWorld = (server: Server): void => {
  turnClanSolo(server);
  turnPalaces(server);
  turnWilds(server);
  turnSiege(server);
  changes.make(server.clock, server.world, () => watchWorld(server), (nextChange(server) - server.now()) * second);
};
