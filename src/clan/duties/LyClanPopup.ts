/*
 * Serves three small lists from one view, chosen by the number passed on opening. Creation shows
 * the matching group, hides the other two and fills just the one list that is needed. Each list
 * method reads its data once, sets a renderer over it and sets the length last, which makes the
 * rows appear.
 */
import { onNumberToChinese, pastTimeToString, stringFormat, TimeToStr } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { listItems, setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, getBonuseItemsByBonusesId } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { ownClan, texts } from '../clans';
import type ui from './LyClanPopup.ui';

/**
 * Callers pass these as plain numbers: the merchant view opens the popup with 2 and the battle
 * reward view with 3, so the values must stay in step with them.
 */
const kinds = { formation: 1, bargainers: 2, bosses: 3 } as const;

/** Small lists about the clan: who stands in the formation, who has not bargained, what the bosses bring. */
export class LyClanPopup extends ViewLayer<typeof ui> {
  onViewCreate({ tispType }: { readonly tispType: number }): void {
    const { group_clanPopup } = this.parts;
    const { group_popup1, group_popup2, group_popup3 } = group_clanPopup.parts;
    bringUp(this, group_clanPopup);
    group_popup1.visible = tispType === kinds.formation;
    group_popup2.visible = tispType === kinds.bargainers;
    group_popup3.visible = tispType === kinds.bosses;
    if (tispType === kinds.formation) this.#listFormation();
    else if (tispType === kinds.bargainers) this.#listBargainers();
    else this.#listBosses();
  }

  #listFormation(): void {
    const { list_dailyDuelBuff } = this.parts.group_clanPopup.parts;
    const members = ownClan().clanMember ?? [];
    list_dailyDuelBuff.itemRenderer = (index, { parts }) => {
      const { playerInfo, dailyDuelBuffTime = 0 } = members[index] ?? {};
      parts.label_name.text = playerInfo?.name ?? '';
      // A time of zero stands for a member who has not taken a place; the label then says so and
      // the time is hidden.
      parts.label_isDailyDuelBuff.text = dailyDuelBuffTime ? texts.STR62 : texts.STR63;
      parts.label_dailyDuelBuffTime.visible = dailyDuelBuffTime > 0;
      // Keeps the last eight characters, the length of a clock time such as 08:12:40, and drops
      // what stands before them.
      parts.label_dailyDuelBuffTime.text = TimeToStr(dailyDuelBuffTime).slice(-8);
    };
    list_dailyDuelBuff.numItems = members.length;
  }

  #listBargainers(): void {
    const { label_merchant } = this.parts.group_clanPopup.parts;
    // Zero is the same value as status.none in LyClanMerchant.
    const waiting = (ownClan().clanMember ?? []).filter(({ merchantStatus }) => merchantStatus === 0);
    // Despite its name, label_merchant is a list and takes a renderer and a length.
    label_merchant.itemRenderer = (index, { parts }) => {
      const { name = '', lastOfflineTime = 0 } = waiting[index]?.playerInfo ?? {};
      parts.label_name.text = name;
      parts.label_time.text = waiting[index]?.isOnline ? texts.STR131 : pastTimeToString(lastOfflineTime);
    };
    label_merchant.numItems = waiting.length;
  }

  #listBosses(): void {
    const { list_monster } = this.parts.group_clanPopup.parts;
    const bosses = LocaleData.getRows('Clan.monster');
    // The chest is the same for all bosses, so it is built once and drawn into each row.
    const chest = getBonuseItem(bonusType.item, undefined, LocaleData.getClanRoot().boxItemId, 1);
    list_monster.itemRenderer = (index, { parts }) => {
      const { monsterId, duelBonusesId = '' } = bosses[index] ?? {};
      const gifts = getBonuseItemsByBonusesId(duelBonusesId);
      parts.label_name.text = LocaleData.getMonsterProto(monsterId)?.monster_name ?? '';
      // Rows count from 0 and levels from 1, so the first boss is passed as 1 in Chinese numerals.
      parts.label_name1.text = stringFormat(texts.STR22, [onNumberToChinese(index + 1)]);
      listItems(parts.list_duelBonuses, gifts);
      setUIGroupItem(chest, parts.group_defeatReward);
    };
    list_monster.numItems = bosses.length;
  }
}
