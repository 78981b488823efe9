/*
 * Runs the screen where a clan fights its shared boss: it draws the boss with its health and
 * remaining chests, and below that the formation and the player's own chances to fight. Both
 * halves are drawn from ownClan() and the locale tables each time, so redraw() needs no arguments
 * and can be called whenever that state has changed. A player first takes a place in the
 * formation, and only then does the button to fight appear. Both actions go through ask(), and the
 * screen is drawn again once the reply is there.
 */
import { behindClouds } from '../../foundation/clouds';
import { showMsgTip } from '../../foundation/flow';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { open, openAnew } from '../../foundation/views';
import { playCommonGroupAniBook } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { PointRedType } from '../../vocabulary/PointRedType';
import { ownClan, texts } from '../clans';
import { hasSettled, isMember } from './duties';
import type ui from './LyClanBattle.ui';

/** The boss that stands there now; after the last of the chain that one stays. */
const bossNow = () => {
  const bosses = LocaleData.getRows('Clan.monster');
  // Row ids are converted before comparing, as duelMonsterId is matched as a number. An id without
  // a row falls back to the last row, and so does a clan without clanInfo; an empty table gives
  // undefined, which callers must check.
  const row = bosses.find(({ id }) => Number(id) === ownClan().clanInfo?.duelMonsterId) ?? bosses.at(-1);
  return row && { ...row, monster: LocaleData.getMonsterProto(row.monsterId) };
};

/** The forbidden ground: all members wear down the same boss, stronger by everybody who has taken his place in the formation. */
export class LyClanBattle extends ViewLayer<typeof ui> {
  /**
   * Static, so it can be asked without an open screen. It holds while the player has no place in
   * the formation yet, even with no fights left, and afterwards as long as a fight is left.
   */
  static isViewRedPointDuel(): boolean {
    const { dailyDuelBuffTime, dailyDuelAvailableCount = 0 } = ownClan().myselfInfo ?? {};
    return isMember() && hasSettled() && (!dailyDuelBuffTime || dailyDuelAvailableCount > 0);
  }

  /**
   * The modelId drawn last. A redraw after a fight compares with it, so the figure is loaded again
   * only when another model has come.
   */
  #model = '';

  onViewCreate(): void {
    const { btn_close, group_clanBattle } = this.parts;
    const { btn_close1, btn_duelDesc, btn_rank, btn_task, btn_reward } = group_clanBattle.parts;
    const { btn_calnPopup1, btn_calnPopup3, btn_clanDuelBuff, btn_clanDuel } = group_clanBattle.parts;
    playCommonGroupAniBook(group_clanBattle);
    btn_close.onClick(() => this.close());
    btn_close1.onClick(() => this.close());
    btn_calnPopup1.onClick(() => open('LyClanPopup', { tispType: 1 }));
    btn_calnPopup3.onClick(() => open('LyClanPopup', { tispType: 3 }));
    btn_duelDesc.onClick(() => open('LyGuideDetail', { title: texts.STR73, detail: LocaleData.getClanRoot().duelDesc }));
    btn_rank.onClick(() => this.#openRank());
    btn_task.onClick(() => open('LyClanBattleTask'));
    btn_reward.onClick(() => open('LyClanBattleReward'));
    btn_clanDuelBuff.onClick(() => this.#takePlace());
    btn_clanDuel.onClick(() => this.#fight());
    PointRedData.getInstance().registerPoint(btn_task, PointRedType.LyClanBattleTask);
    PointRedData.getInstance().registerPoint(btn_reward, PointRedType.LyClanBattleReward);
    this.redraw();
  }

  override redraw(): void {
    this.#showBoss();
    this.#showFormation();
  }

  #showBoss(): void {
    const boss = bossNow();
    const { clanInfo } = ownClan();
    // Without a boss or clanInfo this half stays as it was; the formation is still drawn, with
    // zeros for what is missing.
    if (!boss?.monster || !clanInfo) return;
    const { loader_spine, label_monsterName, bar_blood, label_str20, label_damageReward, list_duelBonuses } =
      this.parts.group_clanBattle.parts;
    const { monster, damageReward, duelBonusesId } = boss;
    const most = Number(monster.hp);
    if (monster.modelId !== this.#model) {
      const { spine, skin } = LocaleData.getModelShowInfo(monster.modelId);
      showSpine(loader_spine, spine, { skin, animation: SPINE_ANI_NAME.stand });
    }
    this.#model = monster.modelId;
    label_monsterName.text = monster.monster_name;
    bar_blood.max = most;
    bar_blood.value = clanInfo.duelMonsterHP;
    label_str20.text = stringFormat(texts.STR20, [damageReward]);
    // The whole health bar is worth 100 / damageReward chests: a reward for each 5 percent makes
    // 20.
    const chests = Math.round(100 / Number(damageReward));
    // Chests already won, from the share of health that is gone. With 1216000 of 1876504 left,
    // about 35.2 percent is gone; divided by 5 and rounded that is 7, so the label gets 13 and 20.
    const won = Math.round((100 * (1 - clanInfo.duelMonsterHP / most)) / Number(damageReward));
    label_damageReward.text = stringFormat(texts.STR5, [chests - won, chests]);
    const gifts = getBonuseItemsByBonusesId(duelBonusesId);
    listItems(list_duelBonuses, gifts);
  }

  #showFormation(): void {
    const { label_duelBuffAttr, label_duelBuffCount, btn_clanDuelBuff, btn_clanDuel, label_dailyDuelCount } =
      this.parts.group_clanBattle.parts;
    const { duelBuffCount = 0 } = ownClan().clanInfo ?? {};
    const { dailyDuelBuffTime = 0, dailyDuelAvailableCount = 0 } = ownClan().myselfInfo ?? {};
    const { buffAttrBonus, maxBuffCount } = LocaleData.getClanRoot();
    label_duelBuffAttr.text = stringFormat(texts.STR8, [duelBuffCount * Number(buffAttrBonus)]);
    label_duelBuffCount.text = stringFormat(texts.STR9, [duelBuffCount, maxBuffCount]);
    label_dailyDuelCount.text = stringFormat(texts.STR10, [dailyDuelAvailableCount]);
    // The two buttons take turns: without a time of taking a place the player can only do that,
    // with one he can only fight. When no fights are left the second stays visible but disabled.
    btn_clanDuelBuff.visible = !dailyDuelBuffTime;
    btn_clanDuel.visible = dailyDuelBuffTime > 0;
    btn_clanDuel.enabled = dailyDuelAvailableCount > 0;
  }

  #takePlace(): void {
    // The reply is not read: #showFormation takes the new numbers from ownClan(), so they must be
    // there when the callback runs. The boss is left as it is.
    this.ask('clanDuelBuff', {}, () => {
      showMsgTip(texts.STR146);
      this.#showFormation();
    });
  }

  #openRank(): void {
    this.ask('getClanDuelDamageRank', {}, ({ myRankOf: rank, members: ranks }) =>
      open('LyClanBattleRank', { rank, ranks, dailyDuelDamage: ownClan().myselfInfo?.dailyDuelDamage ?? 0 }),
    );
  }

  #fight(): void {
    // Taken before asking, because the report must name and measure the boss that was fought, even
    // if the clan's duelMonsterId has moved on by the time of the reply.
    const boss = bossNow();
    if (!boss?.monster) return;
    const { damageReward, monster } = boss;
    this.ask('clanDuel', {}, ({ battleResult, bonusesResult, damage, damageRewardCount }) => {
      // A blow of 93825 against 1876504 health is told as 5 percent; one beyond the full health
      // stays at 100.
      const percent = Math.min(100, Math.round((100 * damage) / Number(monster.hp)));
      // The order is that of the placeholders, and both texts, with and without a reward, are
      // filled from this same list.
      const told = [monster.monster_name, nToFStr(damage), percent, damageRewardCount];
      const typeInfo = {
        type: BATTLE_TYPE.CLAN,
        desc1: stringFormat(damageRewardCount > 0 ? texts.STR30 : texts.STR29, told),
        desc3: stringFormat(texts.STR15, [damageReward]),
      };
      const bonuseString = GameServerData.getInstance().bonusesResultsToString([bonusesResult]);
      openAnew('LyBattleMain', { resultParams: { battleResult, bonuseString, typeInfo } });
      behindClouds(this, () => this.redraw());
    });
  }
}
