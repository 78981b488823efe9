/*
 * Spends learning items to raise the learn level, and shows beforehand how the odds of each
 * quality would change. Slider and buttons all go through #choose, which holds the number within
 * its lower bound and redraws cost and odds. #use checks stock and top level before it asks the
 * server, and the answer leads to redraw, which starts over with what is left. Closing the view
 * refreshes LyVein.
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { update } from '../../foundation/views';
import { Events } from '../../kit/events';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl, setNeedItemGroup, setUIGroupItem } from '../../shared/ui/cells';
import { getQualityColor } from '../../shared/ui/colours';
import { playOnce } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem } from '../../state/rewards';
import { oddsAt } from '../../tables/veins';
import { bonusType } from '../../vocabulary/constants/items';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { veinInfo } from './gems';
import type ui from './LyVeinSatori.ui';

type Chance = GComponent<PartsOf<typeof ui>['main']['parts']['list_gl']['cell']['parts']>;

const texts = StrVal.LYVEIN;
/**
 * Looked up at each call, so the tables are not needed while the module loads.
 */
const learnItem = (): string => LocaleData.getVeinRoot().learnItemId;
const topLevel = (): number => Number(LocaleData.getVeinLearn(-1)?.levelUpper);

/** The odds of all qualities in percent, cut to two decimals. */
const percentsAt = (level: number): number[] => oddsAt(LocaleData.getRows('Vein.learn'), level).map(odds => Math.floor(odds / 1e5) / 100);

/** Learning makes better gems more likely, by a little with each item. */
export class LyVeinSatori extends ViewLayer<typeof ui> {
  /**
   * Despite its name it answers yes or no: whether the system is active and at least one item is
   * held.
   */
  static learnNumber(): boolean {
    return GameServerData.getInstance().isActivationSys(SYSYTEM_ID.gem) && owned(learnItem()) > 0;
  }

  /**
   * Written only by #choose and never below 1, even when no item is held.
   */
  #useNumber = 1;

  onViewCreate(): void {
    const { main } = this.parts;
    const { pro_number, btn_jian, btn_add, btn_use, list_gl } = main.parts;
    bringUp(this, main);
    this.#showItem();
    pro_number.on(Events.STATUS_CHANGED, () => this.#choose(pro_number.value));
    btn_jian.onClick(() => this.#choose(this.#useNumber - 1));
    btn_add.onClick(() => this.#choose(this.#useNumber + 1));
    btn_use.onClick(() => this.#use());
    PointRedData.getInstance().registerPoint(btn_use, PointRedType.LyVeinSatori);
    // The renderer has to be in place before redraw, which sets the number of rows through
    // #choose.
    list_gl.itemRenderer = (index, row) => this.#showChance(index, row);
    this.redraw();
  }
  override onViewDestroy(): void {
    update('LyVein', { isRefresVein: true });
  }

  #showItem(): void {
    const { loader_item, label_itemName, label_itemDes } = this.parts.main.parts;
    const item = getBonuseItem(bonusType.item, undefined, learnItem(), 0);
    setUIGroupItem(item, loader_item);
    label_itemName.text = item.name;
    label_itemDes.text = item.desc;
  }

  /** At first all items are chosen. */
  override redraw(): void {
    const held = owned(learnItem());
    const { pro_number, label_nowLearn } = this.parts.main.parts;
    label_nowLearn.text = `${veinInfo().learnLevel}`;
    // With nothing held the slider still spans up to 1 but is disabled. #choose(0) then settles on
    // 1, so the cost shows one item needed against none held.
    pro_number.max = Math.max(1, held);
    pro_number.enabled = held > 0;
    this.#choose(held);
  }

  #choose(count: number): void {
    const held = owned(learnItem());
    const { pro_number, btn_add, btn_jian, group_needItem, label_useNumber, list_gl } = this.parts.main.parts;
    this.#useNumber = Math.max(1, count);
    pro_number.value = this.#useNumber;
    btn_jian.enabled = held > 0;
    // With 10 held, plus goes off at 10. Minus needs no such limit, because going below 1 ends at
    // 1 again.
    btn_add.enabled = this.#useNumber < held;
    setNeedItemGroup(group_needItem, getItemIconUrl(learnItem()), held, this.#useNumber);
    label_useNumber.text = stringFormat(texts.STR14, [this.#useNumber]);
    // The number of rows stays the same; setting it again is what redraws the odds for the new
    // choice.
    list_gl.numItems = LocaleData.getVeinQua().length;
  }

  #showChance(index: number, { parts }: Chance): void {
    const { learnLevel } = veinInfo();
    // Both values are cut before they are compared, so a change too small to see shows no arrow:
    // raw odds of 30,010,000 and 30,090,000 both become 3%.
    const now = percentsAt(learnLevel)[index] ?? 0;
    const next = percentsAt(learnLevel + this.#useNumber)[index] ?? 0;
    parts.loader_bg.url = `ui://CCommon/frame_gailvdi${index + 1}`;
    parts.label_name.text = LocaleData.getVeinQua()[index]?.name ?? '';
    parts.label_now.text = `${now}%`;
    parts.label_now.strokeColor = getQualityColor(index + 1);
    parts.next.text = `${next}%`;
    parts.group_arrow.visible = parts.next.visible = next !== now;
    parts.img_up.visible = next > now;
    parts.img_down.visible = next < now;
  }

  #use(): void {
    // Comes first because the chosen number is 1 even with an empty bag; the player is then
    // offered the item instead of a request being sent.
    if (this.#useNumber > owned(learnItem())) {
      offerItem(learnItem());
      return;
    }
    // The whole number is refused, not shortened: with a top level of 300, 5 items at level 295
    // pass and 6 do not.
    if (veinInfo().learnLevel + this.#useNumber > topLevel()) {
      showMsgTip(texts.STR35);
      return;
    }
    this.ask('veinLearn', { count: this.#useNumber }, () => {
      playOnce(this.parts.main.parts.loader_spine, 'jm_xiuxing_shengji', 'xiazhen');
      this.redraw();
    });
  }
}
