/*
 * Fills and plays the reward pop-up. entriesOf joins the sources of the reward into one run of
 * entries, and onViewCreate picks one of two lists by their number, renders it, stacks the blocks
 * and unrolls the band behind them. A voucher rebate also gets a block of its own, which
 * #showRebate reveals half a second later. A tap on btn_back runs doneCall, lets the vouchers fly
 * if there was a rebate, and closes the view.
 */
import { guard } from '../../engine/report';
import { LocaleUser } from '../../foundation/LocaleUser';
import { opened } from '../../foundation/views';
import { GButton } from '../../kit/GButton';
import { GList } from '../../kit/GList';
import { type BonuseItem, getBonuseItemsByString, type ItemRewardParams } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { StrVal } from '../../vocabulary/StrVal';
import { playCommonGroupAni } from '../ui/animations';
import { setUIGroupItem } from '../ui/cells';
import { showDropItems } from '../ui/drops';
import { showRibbon, showSpine } from '../ui/effects';
import { setFguiGlistDelayNumItems } from '../ui/lists';
import { coverUIToRootPos, stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import { celebrate, unrollBehind } from './celebrate';
import type ui from './LyItemReward.ui';

interface Entry {
  readonly item: BonuseItem;
  /** Says where it comes from. */
  readonly mark?: string;
}

/**
 * Three cells of 132 with two gaps come to 464 at most, four with three gaps to at least 618. So
 * 500 breaks the row after three, where the usual 640 takes four.
 */
const threeWide = 500;
/** How often a player is told what vouchers are good for. */
const longestLesson = 20;

/** Shows what the player has received. Each one is a pop-up of its own. */
export class LyItemReward extends ViewLayer<typeof ui> {
  onViewCreate(params: ItemRewardParams): void {
    const { btn_back, group_main } = this.parts;
    const { loader_spine, loader_spine2, title_win, back_win, group_outani, group_rebate, label_next } = group_main.parts;
    celebrate(group_main, loader_spine2);
    showRibbon(loader_spine, title_win, 'got');

    const entries = entriesOf(params);
    const { list_item, list_item10 } = group_outani.parts;
    const isMany = entries.length > 10;
    list_item.visible = !isMany;
    list_item10.visible = isMany;
    // Four fill a row; five and six stand in threes.
    if (entries.length > 4 && entries.length <= 6) list_item.setSize(threeWide, list_item.height);
    // Centred anew because the width may just have changed: (700 - 500) / 2 = 100, against 30 at
    // the usual 640.
    list_item.x = (group_outani.width - list_item.width) / 2;
    const list = isMany ? list_item10 : list_item;
    list.itemRenderer = (index, row) => {
      // An index past the end gives neither item nor mark, which empties the name and the corner.
      const { item, mark } = entries[index] ?? {};
      row.parts.loader_superscript.url = mark ? `ui://CCommon/${mark}` : '';
      row.parts.group_item.parts.label_name.text = item?.name ?? '';
      setUIGroupItem(item, row.parts.group_item);
    };
    setFguiGlistDelayNumItems(list, entries.length);
    // Only the short list shrinks to its rows. With eleven entries or more, list_item10 keeps its
    // own height, and group_outani takes that over below.
    if (!isMany) list.resizeToFit();
    group_outani.height = list.height;

    // If several rebates are of this type, the last one is announced. It still appears in the list
    // as well, like the other rebates.
    const rebate = params.rebateBonuseItems?.findLast(({ type }) => type === bonusType.chance);
    // Its place is kept from the start, although it comes a little later.
    group_rebate.visible = rebate !== undefined;
    stack(group_main, group_outani.y, [[group_outani], [group_rebate], [label_next]], { gap: 40, bottom: 0 });
    group_rebate.visible = false;
    // Reads y and height, so it has to follow stack. The rebate's place is covered too, although
    // the block is still hidden.
    unrollBehind(back_win, group_outani, ...(rebate ? [group_rebate] : []));
    if (rebate) this.setTimeout(() => this.#showRebate(rebate.count), 500);
    btn_back.onClick(() => {
      const { doneCall } = params;
      if (doneCall) guard(doneCall);
      if (rebate) flyToPurse();
      this.close();
    });
  }

  #showRebate(amount: string): void {
    const { group_rebate } = this.parts.group_main.parts;
    const { loader_spine_back, loader_spine_light, img_back, label_chance, label_tips } = group_rebate.parts;
    group_rebate.visible = true;
    playCommonGroupAni(group_rebate);
    // img_back fills the place until showSpine calls back.
    showSpine(loader_spine_back, UI_EFF_NAME.spine_fanli, {}, () => {
      img_back.visible = false;
    });
    showSpine(loader_spine_light, UI_EFF_NAME.spine_fanli_light);
    label_chance.text = amount;
    // Kept as text, and a missing value counts as 0. The hint is written at counts 0 to 19, twenty
    // times in all; from then on label_tips keeps the wording of its layout.
    const lessons = Number(LocaleUser.getUser(FIELD_SV.CHANCE_REBATE) ?? 0);
    if (lessons >= longestLesson) return;
    LocaleUser.saveUser(FIELD_SV.CHANCE_REBATE, String(lessons + 1));
    label_tips.text = StrVal.LYTREEREBATE.STR3;
  }
}

/**
 * The order here is the order on screen: the plain reward without a mark, then companion, palace
 * and rebate. bonuseItems wins over bonuseString whenever it is given, even if it is empty.
 */
const entriesOf = (params: ItemRewardParams): readonly Entry[] => [
  ...(params.bonuseItems ?? getBonuseItemsByString(params.bonuseString)).map(item => ({ item })),
  ...getBonuseItemsByString(params.bonuseStringCompanion).map(item => ({ item, mark: 'frame_shouyouyyy' })),
  ...getBonuseItemsByString(params.bonuseStringPalace).map(item => ({ item, mark: 'frame_tiandao2' })),
  ...(params.rebateBonuseItems ?? []).map(item => ({ item, mark: 'frame_fanli' })),
];

/** The vouchers fly to the first entry of the hub's activities, where they can be spent. */
const flyToPurse = (): void => {
  // Nothing flies if the hub is not open, or if its list or the first row is not of the expected
  // class.
  const list = opened('LyMainPage')?.getUiPanel().getChild('list_activity');
  const entry = list instanceof GList ? list.getRow(0) : undefined;
  if (!(entry instanceof GButton)) return;
  // The middle of the entry, in its own coordinates, is where the five icons end.
  const dropEndPos = coverUIToRootPos(entry, { x: entry.width / 2, y: entry.height / 2 });
  showDropItems({ protoId: bonusType.chance, dropUrl: entry.icon, dropCount: 5, dropEndPos });
};
