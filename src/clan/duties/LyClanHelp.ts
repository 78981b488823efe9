/*
 * Shows the reward tiers of the clan's recharge event, with everyone who has paid listed below
 * them. The number of payers is the shared measure: redraw reads it once and hands it to each row,
 * which compares it with its own tier. Claiming asks the server, shows the gains and redraws.
 */
import type { ClanRecharge } from '#generated/tables';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { StrVal } from '../../vocabulary/StrVal';
import { ownClan, texts } from '../clans';
import type ui from './LyClanHelp.ui';

type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_help']['cell']['parts']>;

/** Whoever pays while this goes on helps everybody to a reward. */
export class LyClanHelp extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    const { list_help } = main.parts;
    bringUp(this, main);
    list_help.virtual = true;
    this.redraw();
  }

  override redraw(): void {
    const { list_help, label_people, label_nobody } = this.parts.main.parts;
    const { clanInfo, clanRecharge = [] } = ownClan();
    const tiers = LocaleData.getClanRechargeByType(clanInfo?.rechargeEventId);
    // The renderer is replaced on each redraw because it holds the tiers and payers read just
    // above; an old one would go on drawing the earlier data.
    list_help.itemRenderer = (index, row) => {
      const tier = tiers[index];
      if (tier) this.#show(row, tier, clanRecharge.length);
    };
    list_help.numItems = tiers.length;
    label_people.text = clanRecharge.map(({ name }) => name).join();
    label_nobody.visible = clanRecharge.length === 0;
  }

  #show({ parts }: Row, { desc, number, bonusesId }: ClanRecharge, paid: number): void {
    const gifts = getBonuseItemsByBonusesId(bonusesId);
    const isReached = paid >= Number(number);
    const isClaimed = (ownClan().myselfInfo?.claimRechargeCount ?? 0) > Number(number);
    parts.label_dec.text = desc;
    parts.bar_number.max = Number(number);
    // The bar is capped at its tier: 6 payers against a tier of 4 show as 4 of 4, while 3 show as
    // 3 of 4.
    parts.bar_number.value = Math.min(paid, Number(number));
    listItems(parts.list_bonuses, gifts);
    parts.label_state.visible = isClaimed;
    parts.btn_clanClaimRecharge.visible = !isClaimed;
    // Page 0 is the look for a reached tier and page 1 for one still open, in step with the title
    // below.
    parts.btn_clanClaimRecharge.parts.state.selectedIndex = isReached ? 0 : 1;
    parts.btn_clanClaimRecharge.title = isReached ? texts.STR145 : StrVal.LYSTAGEREWARD.STR3;
    parts.btn_clanClaimRecharge.setClick(() =>
      this.ask('clanClaimRecharge', {}, ({ claimReward }) => {
        showBonusesResult(claimReward);
        this.redraw();
      }),
    );
  }
}
