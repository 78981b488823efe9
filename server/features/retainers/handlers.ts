/*
 * Answers the requests about retainers: drinking tea to recruit, opening earned chests, calling
 * one for debris, raising levels, setting up teams and sets; it also serves fresh cups each day.
 * Where something is paid, the price is taken before the gain is given. The handlers that change
 * levels, teams or sets call refreshPower, which has to come after the change. The three ways to
 * recruit share one path and differ in cups and payment.
 */
import type { Elitemonster } from '#generated/messages';
import { canSetRise, retainerSet, teaAdverts } from '../../../src/tables/retainers';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { type Context, handlers, refuse } from '../../core/handlers';
import type { Tables } from '../../core/tables';
import type { Player } from '../../core/world';
import { spendDailyAdvert } from '../../player/adverts';
import { refreshPower } from '../../player/attributes';
import { give, take } from '../../player/bag';
import { newDay } from '../../player/hooks';
import { drawGains, giveGains } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { listGains, serveTea } from './retainers';

const cupsAtOnce = 5;
const nobody = '0';

const findRetainer = ({ info }: Player, wanted: number): Elitemonster =>
  info.elitemonsterInfo.elitemonster.find(({ id }) => id === wanted) ?? refuse('elite_monster_absent');

/** Guests come to so many cups and leave their cards. */
const recruit = ({ server, player }: Context, cups: number, pay: () => void) => {
  needSystem(player, SYSYTEM_ID.elite);
  const { base, elitemonsterInfo } = player.info;
  // Checked before paying, so a refused request costs neither tea nor an advert. With 3 cups left,
  // five at once are refused as a whole.
  if (elitemonsterInfo.eliteMonsterRecruitLimit < cups) refuse('elite_monster_daily_recruit_max');
  pay();
  elitemonsterInfo.eliteMonsterRecruitLimit -= cups;
  const cards = Array.from({ length: cups }, () => serveTea(server, player));
  const itemInserts = cards.flatMap(({ protoId, count }) => give(server, player, protoId, count));
  // One deed with the number of cups, which the retainers' trial turns into points.
  noteDeed(server, player, MainTaskType.gremlinCall, cups);
  return {
    debris: cards.map(({ protoId, count }) => ({ debrisProtoId: protoId, debrisCount: count })),
    itemInserts,
    eliteMonsterRecruitLimit: elitemonsterInfo.eliteMonsterRecruitLimit,
    elityMonsterDrawCardRewardCount: base.elityMonsterDrawCardRewardCount,
    elityMonsterDrawCardReward: base.elityMonsterDrawCardReward,
  };
};

const recruitForTea = (context: Context, cups: number) => {
  const { player, tables } = context;
  const tea = Number(tables.settings('EliteMonster').recruit_cost_item);
  // Paying happens inside recruit, after its checks, so what was removed is carried out through
  // this variable for the reply.
  let itemRemoves: ReturnType<typeof take> = [];
  const reply = recruit(context, cups, () => {
    itemRemoves = take(player, tea, cups);
  });
  return { ...reply, itemRemoves };
};

/** Three ids, "0" for an empty place. Each retainer stands in one, and only in places that the player's level has opened. */
const readTeam = (tables: Tables, player: Player, text: string): string => {
  const { unlockPosition2, unlockPosition3 } = tables.settings('EliteMonster');
  // The first place asks for level 0 and so is open to everybody.
  const levels = [0, Number(unlockPosition2), Number(unlockPosition3)];
  const given = text.split(';');
  // Ids can be written in many ways, some of them endless: the retainer's own is kept.
  const idOf = (id = nobody) => (Number(id) === 0 ? nobody : String(findRetainer(player, Number(id)).id));
  // Goes by the three places, not by what was sent: "12;0" becomes 12, 0, 0, and a fourth id is
  // not looked at.
  const team = levels.map((_, place) => idOf(given[place]));
  // Empty places are left out of the search for repeats, or "12;0;0" would count as using one
  // retainer twice.
  const chosen = team.filter(id => id !== nobody);
  if (new Set(chosen).size < chosen.length) refuse('elite_monster_not_repeat_deploy');
  if (team.some((id, place) => id !== nobody && player.info.base.level < (levels[place] ?? 0))) refuse('elite_position_not_unlock');
  return team.join(';');
};

export const retainers = handlers({
  recruitsingleelitemonster: context => recruitForTea(context, 1),
  recruitmultipleelitemonsters: context => recruitForTea(context, cupsAtOnce),
  // An advert replaces the tea, not the daily limit: these five cups come off it like the others.
  recruitEliteMonsterForAd: context => recruit(context, cupsAtOnce, () => spendDailyAdvert(context.server, context.player, teaAdverts)),

  /** Opens a chest that was earned by drinking tea. From some the player chooses who comes. */
  openSpecialguarantees({ server, player, tables }, { itemId, eliteMonsterProtoId }) {
    const { elityMonsterDrawCardReward: earned } = player.info.base;
    const chest = tables.find('EliteMonster.specialguarantees', 'id', itemId);
    // If the same chest is waiting twice, this finds the first, and the other stays in the list
    // for later.
    const place = earned.indexOf(itemId);
    if (!chest || place < 0) return refuse('elite_monster_reward_not_exist');
    // The icon column is used as an item id, and that item's data names the rewards.
    let reward = tables.find('Items.item', 'id', chest.icon)?.data ?? '';
    if (chest.type === '1') {
      if (!eliteMonsterProtoId) refuse('elite_monster_reward_not_select_item');
      // With data "501,502" and a row 502 that brings protoId 7, a wish for 7 narrows the reward
      // to "502". A wish that no row brings is refused.
      const brings = (id: string) => tables.find('Bonuses.bonuses', 'bonusesId', id)?.protoId === String(eliteMonsterProtoId);
      reward = reward.split(',').find(brings) ?? refuse('elite_monster_reward_quality_err');
    }
    // Cut out after the choice has been checked, so a wrong wish does not cost the chest.
    earned.splice(place, 1);
    const { inserts } = giveGains(server, player, drawGains(server, reward));
    return { itemInserts: inserts, elityMonsterDrawCardReward: earned };
  },

  activiteEliteMonster({ server, player, tables }, { eliteMonsterProtoId }) {
    const row = tables.find('EliteMonster.elitemonster', 'id', eliteMonsterProtoId) ?? refuse('elite_monster_not_exist');
    // Asked twice: before paying it must find nobody, and after give it must find the newcomer,
    // who is looked up rather than built here.
    const owned = () => player.info.elitemonsterInfo.elitemonster.find(({ protoId }) => protoId === eliteMonsterProtoId);
    if (owned()) refuse('elite_monster_not_repeat_activity');
    const itemRemoves = take(player, Number(row.debris_id), Number(row.debris_count));
    const itemInserts = give(server, player, eliteMonsterProtoId, 1);
    return { elitemonster: owned() ?? refuse('elite_monster_absent'), itemInserts, itemRemoves, attrs: listGains(tables, player) };
  },

  levelUpEliteMonster({ server, player, tables }, { eliteMonsterId }) {
    const retainer = findRetainer(player, eliteMonsterId);
    const levels = tables.findAll('EliteMonster.level', 'elite_monster_id', retainer.protoId);
    const row = levels.find(({ level }) => Number(level) === retainer.level);
    // The row of the present level holds the price for leaving it, and nothing leads on from the
    // last one: with rows 1 to 10, level 10 is refused here.
    if (!row || row === levels.at(-1)) return refuse('elite_monster_has_full_level');
    const kind = tables.find('EliteMonster.elitemonster', 'id', retainer.protoId);
    const itemRemoves = take(player, Number(kind?.debris_id), Number(row.upgrade_cost));
    retainer.level++;
    refreshPower(server, player);
    noteDeed(server, player, MainTaskType.gremlinUpgrade, 1);
    return { itemRemoves, elitemonster: retainer, attrs: listGains(tables, player) };
  },

  editteamcomposition({ server, player, tables }, { teamId, eliteMonsterIdStr }) {
    const { eliteMonsterTeam } = player.info.base;
    // Teams are numbered from 1, so 1 means index 0. A 0 or a number past the end finds nothing
    // and is refused.
    const team = eliteMonsterTeam[teamId - 1] ?? refuse('elite_monster_teamid_num_error');
    // readTeam refuses before anything is assigned, so a bad team leaves the old one standing.
    team.eliteMonsterId = readTeam(tables, player, eliteMonsterIdStr);
    refreshPower(server, player);
    return { eliteMonsterTeam };
  },

  setelitemonsterbattleteamid({ server, player }, { teamId }) {
    const { base } = player.info;
    if (!base.eliteMonsterTeam[teamId - 1]) refuse('elite_monster_teamid_num_error');
    base.eliteMonsterBattleTeamId = teamId;
    refreshPower(server, player);
    return { teamId };
  },

  /** A set begins once everybody is there, and rises as soon as all have reached what its next level asks. */
  activateOrUpgradeEliteMonsterEncyclopedia({ server, player, tables }, { resonanceId }) {
    const { elitemonsterInfo } = player.info;
    const sets = elitemonsterInfo.activityEliteMonsterEncyclopedia;
    const set =
      retainerSet(section => tables.rows(section), elitemonsterInfo, resonanceId) ?? refuse('elite_monster_encyclopedia_not_exist');
    if (!set.next) refuse('elite_monster_encyclopedia_has_full_level');
    if (!canSetRise(set)) refuse('elite_monster_condition_not_met');
    const resonanceLevel = set.level + 1;
    const known = sets.find(other => other.resonanceId === resonanceId);
    // A set without an entry gets its first one here. Later rises change that entry, so no set is
    // listed twice.
    if (known) known.resonanceLevel = resonanceLevel;
    else sets.push({ resonanceId, resonanceLevel });
    refreshPower(server, player);
    return { resonanceId, resonanceLevel, attrs: listGains(tables, player) };
  },
});

/** So many cups of tea are served a day. */
export const renewTea = newDay((server, { info }) => {
  const eliteMonsterRecruitLimit = Number(server.tables.settings('EliteMonster').dailyRecruitLimit);
  // Set, not added: cups left from yesterday are lost.
  info.elitemonsterInfo.eliteMonsterRecruitLimit = eliteMonsterRecruitLimit;
  server.tell(info.base.guid, 'onEliteMonsterRecruitReset', { eliteMonsterRecruitLimit });
});
