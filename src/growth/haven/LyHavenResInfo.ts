/*
 * Shows one piece of goods with the two sides that draw at it, and sends guards there or calls
 * them back. Whether the goods lie at home decides which side is the player's: the defender at
 * home, the attacker elsewhere, and the getters and requests follow from that. Each redraw runs
 * from #show through #choose to #getTime, so the number of guards, the time and the mark of the
 * winner change together. When the yard changes, the view takes over the fresh record, or closes
 * if the goods are gone.
 */
import { showMsgBox } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { parseTimeToString, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { getQualityColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { contest, haulier, wayLeft } from '../../tables/agency';
import { ACTIVITY_ID, GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { agency, type Goods, itemOf, ownHouse, player, rules, showGoods, showGuards } from './agency';
import type ui from './LyHavenResInfo.ui';

const texts = StrVal.LYHAVEN;

interface Params {
  /**
   * Also supplies the route and the amount, which the slot data alone does not hold.
   */
  readonly data: Goods;
  /** Whose agency the goods lie in. */
  readonly otherGuId: string;
}

/** Some goods, who draws at them, and how many guards to send. */
export class LyHavenResInfo extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.HAVEN_GET]: { find: ({ main }) => main.parts.btn_go },
  };

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;

  /**
   * Replaced on each update of the yard, so handlers read it when clicked instead of keeping the
   * first record.
   */
  #goods!: Goods;
  #otherGuId = ownHouse;
  #count = 1;

  onViewCreate({ data, otherGuId }: Params): void {
    this.#goods = data;
    this.#otherGuId = otherGuId;
    const { btn_back, main } = this.parts;
    if (!LyHavenResInfo.isSkipPlayAni) playCommonGroupAni(main);
    // Reset at once, so that the skip holds for a single opening.
    LyHavenResInfo.isSkipPlayAni = false;
    const { btn_close, btn_go, btn_goBack, btn_manage, btn_add, btn_rud } = main.parts;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_go.onClick(() => this.#send());
    btn_goBack.onClick(() => this.#recall());
    btn_manage.onClick(() => open('LyHavenManage'));
    btn_add.onClick(() => this.#choose(this.#count + 1));
    btn_rud.onClick(() => this.#choose(this.#count - 1));
    this.watchActivity(ACTIVITY_ID.HAVEN, () => showGuards(btn_manage.parts));
    // Has to come before #show, which passes #count on to #choose; guards already there are then
    // the starting number.
    if (this.#isWorking) this.#count = this.#mine.mouseAmount;
    this.#show();
  }

  /** Something has changed in the yard. The goods may be gone. */
  override onViewUpdate(yard: readonly Goods[]): void {
    const { id, itemId } = this.#goods.data;
    // Both must match: if the same id comes back with another item, these goods count as gone and
    // the view closes.
    const goods = yard.find(({ data }) => data.id === id && data.itemId === itemId);
    if (!goods) {
      this.close();
      return;
    }
    this.#goods = goods;
    this.#show();
  }

  get #isHome(): boolean {
    return this.#otherGuId === ownHouse;
  }
  /**
   * Away from home this is the attacker's place, which somebody else may hold.
   */
  get #mine() {
    const { defender, attacker } = this.#goods.data;
    return this.#isHome ? defender : attacker;
  }
  get #theirs() {
    const { defender, attacker } = this.#goods.data;
    return this.#isHome ? attacker : defender;
  }
  /**
   * Compares the player and not just the side, since another attacker may be at these goods.
   */
  get #isWorking(): boolean {
    return this.#mine.playerId === player().guid;
  }

  #show(): void {
    const { parts } = this.parts.main;
    const { data, resourceXml } = this.#goods;
    const item = itemOf(resourceXml);
    showGoods(parts.group_item.parts.group_item, data.itemId);
    parts.group_item.parts.label_name.text = item.name;
    parts.group_item.parts.label_name.strokeColor = getQualityColor(item.proto.quality);
    parts.label_number.text = stringFormat(texts.STR61, [resourceXml.amonut]);
    // Special goods have no rival, so that whole side is hidden.
    parts.group_left.visible = !data.isSpecialResource;
    parts.img_xg1.visible = this.#theirs.mouseAmount > 0;
    // Page 1 is 'back' in the layout, which brings up the recall button beside a narrower btn_go.
    parts.btn.selectedIndex = this.#isWorking ? 1 : 0;
    parts.label_desc1.text = this.#theirs.mouseAmount ? this.#theirs.name : texts.STR36;
    parts.label_desc2.text = !this.#mine.mouseAmount ? texts.STR36 : this.#isHome || this.#isWorking ? texts.STR60 : this.#mine.name;
    showGuards(parts.btn_manage.parts);
    // Applies the limits anew, as the number of guards may have changed, and keeps the player's
    // choice otherwise.
    this.#choose(this.#count);
  }

  /** At least one goes, and no more than there are. */
  #choose(count: number): void {
    const most = Number(rules()?.maxAmount);
    // With 6 guards and a limit of 5, a step from 5 to 6 gives min(6, 6, 5) = 5; a step from 1 to
    // 0 is lifted back to 1.
    this.#count = Math.max(1, Math.min(count, agency()?.totalMouse ?? 1, most));
    const { label_max, label_time } = this.parts.main.parts;
    label_max.text = stringFormat(texts.STR4, [this.#count, most]);
    label_time.text = parseTimeToString(this.#getTime());
  }

  /** How long the goods will take with so many guards, in seconds; marks who will have them. */
  #getTime(): number {
    const own = agency();
    if (!own) return 0;
    // A copy with the number on trial, so that the outcome can be shown before anything is sent
    // and the stored agency stays as it is.
    const mine = { ...own, mouseAmount: this.#count };
    // The defender goes first and the attacker second, hence the swap.
    const { winner, speed } = this.#isHome ? contest(LocaleData, mine, this.#theirs) : contest(LocaleData, this.#theirs, mine);
    const { win1, winMe } = this.parts.main.parts;
    // At home a winning owner gives true === true, elsewhere a winning attacker gives false ===
    // false; both mark the player's side.
    winMe.visible = (winner === haulier.owner) === this.#isHome;
    win1.visible = !winMe.visible;
    const { data, resourceXml } = this.#goods;
    // The way is rounded down and the time up: 100.7 left at speed 3 becomes 100 / 3, shown as 34
    // seconds.
    return Math.ceil(Math.floor(wayLeft(winner, data.route, Number(resourceXml.route))) / speed);
  }

  #send(): void {
    const order = { mouseCount: this.#count, id: this.#goods.data.id };
    const done = () => this.close();
    // Home and foreign goods have requests of their own; only the foreign one must name the
    // agency's owner.
    if (this.#isHome) this.ask('gatheringHavenResources', order, done);
    else this.ask('plunderingHavenResources', { ...order, targetPlayerId: this.#otherGuId }, done);
  }

  /** Goods that nobody else may take are lost with it. */
  #recall(): void {
    // Calls back all guards that are there, whatever number is chosen on the screen.
    const order = { mouseCount: this.#mine.mouseAmount, id: this.#goods.data.id };
    const done = () => this.close();
    const recall = () => {
      if (this.#isHome) this.ask('gatheringRecall', order, done);
      else this.ask('plunderingRecall', { ...order, targetPlayerId: this.#otherGuId }, done);
    };
    if (this.#goods.data.isSpecialResource) showMsgBox({ style: LyMsgBox.STYLE_THREE, contentText: texts.STR56, callConfirm: recall });
    else recall();
  }
}
