/*
 * Supplies the fullest state a view can be tested with. One export rewrites the server's calendar
 * table so that the festivals overlap; the other describes a role and prepares it on the server,
 * from its clan and letters down to pending gems and isle offers. Both are plain data until a test
 * starts a game with them.
 */
import { isleOf } from '../../server/features/isle/isle';
import { towerOf } from '../../server/features/rapids/rapids';
import { clans, join } from '../../server/player/clans';
import { sendLetter } from '../../server/player/mails';
import { neighbours } from '../../server/player/neighbours';
import { tablesWith } from '../../server/testing';
import { parseAddress, rowsAt, type TableDocument } from '../../src/tables/document';
import { fail, type Known, piece } from './known';
import { wild } from './openings';

/** Every festival at once, from the first day on. */
export const allFestivals = (): Readonly<Record<string, TableDocument>> => {
  const document = tablesWith({})('Server');
  // The spread comes first, so that day and days replace what the row had while its other columns
  // stay.
  const rows = rowsAt(document, parseAddress('Server.calendar')).map(row => ({ ...row, day: '1', days: '99' }));
  return { Server: { _root: [{ ...document._root[0], _calendar: [{ _item: rows }] }] } };
};

/** Has everything that a view can show, and lives among people whose names look like markup. */
export const rich: Known = {
  level: 100,
  allSystems: true,
  dressed: true,
  values: { stone: 100_000, money: 900_000 },
  items: { 11001: 2, 15002: 1, 20001: 1, 20018: 1, 20039: 1, 120001: 50, 123006: 1, 130001: 3 },
  prepare(role, server) {
    const { info } = role;
    // 10 * 86,400 = 864,000 seconds: the world opened ten days earlier than it otherwise would
    // have.
    server.world.openedAt -= 10 * 86_400;
    for (const neighbour of neighbours(server)) neighbour.info.base.name = wild;
    for (const { clan } of clans(server)) Object.assign(clan.info, { name: wild, notice: wild, declaration: wild });
    // Joins the first clan, which already bears the wild name by now; without a clan it fails here
    // rather than in some later view.
    join(server, (clans(server)[0] ?? fail('there is no clan')).clan, role);
    sendLetter(server, role, 'welcome');
    server.noteNeed(role, 'strength');
    info.firstPay = undefined;
    Object.assign(info.base, { name: wild, curStageLevel: 99 });
    info.forgeEquips = [piece()];
    info.veinInfo.pendingGems = [{ gid: 1, slot: 'qian', quality: 1, level: 1, setId: 0, attrs: '5,4,3,2,1,0,0,0,0,0,0,0,0,0,0,0' }];
    info.theurgyInfo.theurgies = [{ cfgId: 30021, type: 1, level: 20, phase: 2, status: 1, frag: 0, seal: [] }];
    info.companionData.companions = [{ companionId: 3, level: 3, liking: 0, phase: 1, duelPhase: 0, skinId: 0 }];
    Object.assign(towerOf(role), { buffList: [5, 6, 12], buffNum: 1 });
    // The offer is dated from the server's clock and runs for two hours, 7200 seconds, after the
    // role is prepared.
    isleOf(server, role).specialBusines = [{ time: server.now() + 7200, giftArr: [{ id: 1001, buycnt: 0, background: '7025' }] }];
  },
};
