/*
 * Finds the rows of timed and shared events: activities, the isle, clans, conquest and the palace.
 * Many finders come straight from the `Reader`; the others search for the band that holds a rank,
 * price, day or amount of stamina. Sections taken with `list` are those handed to `sortOnce`,
 * which reorders the shared rows, so other readers of such a section see the new order too. Some
 * finders answer with the whole list when no single row fits, and their callers must tell a row
 * from a list.
 */
import type { Sections, Settings } from '#generated/tables';
import { spanOf } from '../bands';
import { byId, find, type Key, scan, sortOnce } from '../find';
import { isWithin } from '../ranges';
import type { Columns, Reader, SectionName } from '../reader';

/** The columns of an activity's own element, by its id. */
type Activities = { [Owner in keyof Settings as Owner extends `Activities.${infer Id}` ? Id : never]: Settings[Owner] };

type Gift = Sections['Activities.114.gift'];
type Band = Sections['Conquest.ranking'];

/** Events of the isle that are a merchant's visit. */
const MERCHANT = '2';

/** How many reward sets a run of clan fights can have. */
const MOST_RANKS = 11;

export const events = ({ list, all, first, every, firstOrAll, root, activity }: Reader) => {
  /** These finders compare numbers: "007" finds the row "7". */
  const byNumber = <S extends SectionName>(section: S, column: keyof Sections[S]) => {
    // `Number` turns an empty or null key into 0, so such a key would find a row numbered 0. An
    // undefined key becomes NaN, which equals nothing.
    const rows = all(section);
    return (key: Key) => rows().find(row => Number(row[column]) === Number(key));
  };

  const turntableTotal = list('Activities.114.total');
  const turntableGifts = list('Activities.114.gift');
  const contests = every('Activities.201.acquisition', 'owner');
  const workers = all('Activities.201.worker');
  const payRanks = list('Activities.205.bonuse');
  const donations = first('Activities.707.preCost', 'count');
  const siegeScores = all('Activities.707.combat');
  const isleConfig = all('ActivityDomainMonster.config');
  const isleMonsters = all('ActivityDomainMonster.monster');
  const isleEvents = all('ActivityDomainMonster.specialEvents');
  const soloGifts = firstOrAll('ClanSolo.gift', 'id');
  const soloRanks = all('ClanSolo.rank');
  const dialogues = all('Clan.dialogue');
  const conquestBands = all('Conquest.ranking');
  const streaks = all('Conquest.continuityNotice');
  const totals = all('Conquest.cumulativeNotice');
  const clanRanks = all('Conquest.gRanking');
  const playerRanks = all('Conquest.pRanking');
  const palaces = list('Palace.palace');

  // A literal id that the settings know gives the exact columns of that activity. Any other key
  // falls to the second signature, with columns of no particular shape. Both may give undefined,
  // because an activity can be absent from the tables.
  function getActivityXml<Id extends keyof Activities>(activityId: Id): Activities[Id] | undefined;
  function getActivityXml(activityId: Key): Columns | undefined;
  function getActivityXml(activityId: Key) {
    return activity(activityId);
  }

  return {
    getActivityXml,
    getTowerItem: first('Activities.109.tier', 'id'),
    getTowerBuffItem: first('Activities.109.buff', 'id'),
    getTowerBuffItems: all('Activities.109.buff'),
    getTowerTrenchItems: all('Activities.109.trench'),
    getSevenDaysItems: every('Activities.110.bonuse', 'topID'),
    getActivityTurntable: first('Activities.114.turntable', 'id'),
    getActivityTurntableTotal: () => sortOnce(turntableTotal(), byId),
    /** The whole list without an id, or with one that it lacks. */
    getActivityTurntableGift: (id?: Key): Gift | readonly Gift[] => {
      // Sorted before the search so that the list given as a fallback is in the order of ids.
      const gifts = sortOnce(turntableGifts(), byId);
      return find(gifts, 'id', id) ?? gifts;
    },
    getHavenItem: first('Activities.201.resource', 'id'),
    /** The band in which the guards work, after the stamina they have used. */
    getHavenWorker: (stamina: Key, extra: Key = 0) => {
      // `end` is the upper limit of the current band, counted from the start of the first; `extra`
      // moves all limits up. Bands of 10 and 5 with 2 extra end at 12 and 17: stamina 11 falls in
      // the first, and 12 in the second because the limit itself is excluded.
      let end = Number(extra);
      for (const band of workers()) {
        end += Number(band.stamina);
        if (Number(stamina) < end) return band;
      }
      // Stamina past the last limit stays in the last band. Without bands the result is undefined.
      return workers().at(-1);
    },
    getHavenTrain: first('Activities.201.train', 'trainLevel'),
    getHavenHire: first('Activities.201.hire', 'number'),
    getHavenAcquisition: (owner: Key, attacker: Key) => scan(contests(owner), 'attacker', attacker),
    getTowerByCurTier: first('Activities.204.tower', 'id'),
    getTowerServerAwardById: first('Activities.204.serverAward', 'id'),
    getTowerServerAwardByTowerId: first('Activities.204.serverAward', 'towerId'),
    // The bands are sorted by id first, since `spanOf` is given the rows as an ordered list.
    getActivityPayRank: (rank: Key) => spanOf(sortOnce(payRanks(), byId), Number(rank)),
    getGrabCityRoot: () => getActivityXml('707'),
    getGrabCityPrepare: first('Activities.707.prepare', 'level'),
    // A count without a row costs 0.
    getGrabCityPreCost: (count: Key) => Number(donations(count)?.cost ?? 0),
    // Both ends of a band belong to it, and the battlefield is compared as text. The score stays a
    // text, "0" when no band fits, so convert it before adding.
    getGrabCityCombatScore: (battlefield: Key, rank: Key) =>
      siegeScores().find(
        band => band.battlefield === String(battlefield) && Number(band.minRank) <= Number(rank) && Number(rank) <= Number(band.maxRank),
      )?.score ?? '0',

    getBrumeIsleRoot: root('ActivityDomainMonster'),
    // Only the first row counts; an empty section gives undefined.
    getBrumeIsleConfig: () => isleConfig()[0],
    getBrumeIsleSpecialEvent: byNumber('ActivityDomainMonster.specialEvents', 'id'),
    getBrumeIsleMonster: byNumber('ActivityDomainMonster.monster', 'id'),
    getBrumeIsleText: byNumber('ActivityDomainMonster.text', 'id'),
    getBrumeIsleZone: byNumber('ActivityDomainMonster.groupProbability', 'group'),
    getBrumeIsleTask: every('ActivityDomainMonster.task', 'type'),
    getBrumeIslePayGift: first('ActivityDomainMonster.payGift', 'index'),
    /** Whom and what one can meet in a zone on a day: monsters first, then events other than the merchant. */
    getBrumeIsleNote: (day: Key, group: Key) => {
      // Day 0, or a day that is no number, is treated as day 1, so bands such as "1;30" are
      // already open then. `group` is compared as text, unlike in the finders made by `byNumber`.
      const isOpen = (row: { readonly group: string; readonly openDays: string }) =>
        row.group === String(group) && isWithin(row.openDays, Number(day) || 1);
      return [...isleMonsters().filter(isOpen), ...isleEvents().filter(event => isOpen(event) && event.type !== MERCHANT)];
    },

    getClanRoot: root('Clan'),
    getClanByLevel: first('Clan.clan', 'level'),
    getClanFlag: all('Clan.flag'),
    getClanFlagById: first('Clan.flag', 'id'),
    getClanShop: all('Clan.goods'),
    getClanShopByType: every('Clan.goods', 'type'),
    getClanRechargeByType: every('Clan.recharge', 'event'),
    getClanMonsterById: firstOrAll('Clan.monster', 'id'),
    getClanPhaseById: firstOrAll('Clan.phase', 'id'),
    getClanActiveById: firstOrAll('Clan.active', 'id'),
    getClanMerchantById: firstOrAll('Clan.merchant', 'id'),
    /** What the merchant says to a price: above the lower end of the band, up to the upper one. */
    getClanDialogueByPrice: (price: Key) =>
      dialogues().find(({ priceInterval }) => {
        // With "100,200" a price of 100 is outside and 200 inside, so adjoining bands do not both
        // claim the price they share. Missing ends count as 0, and a band without an upper end
        // therefore fits no price above 0.
        const [above = 0, upTo = 0] = priceInterval.split(',').map(Number);
        return above < Number(price) && Number(price) <= upTo;
      }),

    getClanSoloRoot: root('ClanSolo'),
    getClanSoloShop: all('ClanSolo.goods'),
    getClanSoloTaskByType: every('ClanSolo.task', 'type'),
    // Wrapped so that the id may be left out; the answer is then whatever `firstOrAll` gives for
    // an undefined key.
    getClanSoloGift: (id?: Key) => soloGifts(id),
    getClanSoloPassport: all('ClanSolo.passport'),
    getClanSoloBuff: firstOrAll('ClanSolo.buff', 'id'),
    getClanSoloRanking: all('ClanSolo.ranking'),
    getClanSoloWin: all('ClanSolo.win'),
    /** The reward sets in force when the server had that many days at the start of the event. */
    getClanSoloRankOfDay: (serverDay: number) =>
      soloRanks()
        .filter(set => Number(set.serverDay) <= serverDay)
        .slice(0, MOST_RANKS),

    getConquestRoot: root('Conquest'),
    /** The rewards of clans, or of players. */
    getConquestRankRewardItems: (faction?: boolean) => (faction ? clanRanks() : playerRanks()),
    getConquestTaskItems: all('Conquest.task'),
    getConquestTaskById: first('Conquest.task', 'id'),
    getConquestSceneById: first('Conquest.scene', 'id'),
    getConquestMonsterById: first('Conquest.monster', 'id'),
    // Takes the first row whose threshold is at least the streak, so rows must rise: with
    // thresholds 3 and 5 a streak of 4 gives the row of 5. A streak above the last threshold gives
    // undefined. The finder for totals below works the same way.
    getConquestContinuityNoticeByNum: (streak: Key) => streaks().find(({ continuity }) => Number(continuity) >= Number(streak)),
    getConquestCumulativeNoticeByNum: (total: Key) => totals().find(({ cumulative }) => Number(cumulative) >= Number(total)),
    /** The whole list without a rank. */
    getConquestRankingByRange: (rank?: Key): Band | readonly Band[] | undefined =>
      Number(rank) ? conquestBands().find(({ range }) => isWithin(range, Number(rank))) : conquestBands(),

    getPalaceRoot: root('Palace'),
    /** The highest seat first. */
    getPalaceItems: () => sortOnce(palaces(), (a, b) => byId(b, a)),
    getPalaceItem: first('Palace.palace', 'id'),
    getPalaceGrantItems: all('Palace.grant'),
    getPalaceGrantItem: first('Palace.grant', 'id'),
    getPalaceBuffItems: all('Palace.buff'),
    getPalaceBuffItem: first('Palace.buff', 'id'),
    getPalaceGoodItems: all('Palace.goods'),
    getDuelRoot: root('Duel'),
  };
};
