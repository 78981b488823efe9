/*
 * Shows the lasting card by itself, with the player's chance and stone above it. Creation sets the
 * icons and prepares the card once, then redraw fills in whatever can change. The card itself is
 * handled by two static methods of LyPayExquisite, so changes made there reach this view too.
 */
import { nToFStr } from '../../foundation/helpers';
import { statics } from '../../foundation/views';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { getItemIconUrl } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { bonusType } from '../../vocabulary/constants/items';
import type ui from './LyPayExquisiteLifeCard.ui';

/** The card for good, where something can only be bought with it. */
export class LyPayExquisiteLifeCard extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { btn_back, group_cards, group_value_chance, group_value_stone } = this.parts;
    const { group_life } = group_cards.parts;
    playCommonGroupAni(group_cards);
    btn_back.onClick(() => this.close());
    group_value_chance.parts.loader_icon.url = getItemIconUrl(bonusType.chance);
    group_value_stone.parts.loader_icon.url = getItemIconUrl(bonusType.stone);
    // Where statics gives nothing, the call is skipped and the card stays as the layout made it.
    statics('LyPayExquisite')?.initLifeCard(group_life);
    group_life.parts.graph_front.visible = false;
    this.redraw();
  }
  override redraw(): void {
    const { group_cards, group_value_chance, group_value_stone } = this.parts;
    const { chance, stone } = GameServerData.getInstance().getPlayerFullInfo().base;
    statics('LyPayExquisite')?.refreshLifeCard(group_cards.parts.group_life);
    group_value_chance.parts.label_count.text = chance;
    group_value_stone.parts.label_count.text = nToFStr(stone);
  }
}
