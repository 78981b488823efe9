/*
 * Sells looks and shows the chosen one on a stage. The goods come from a table, and the look of a
 * piece is found through its item. A row and the stage share one choice: #choose paints the figure
 * and the frames of the rows present, and #showRow sets the frame of rows drawn later. Buying
 * repaints the purse and the list, so the price gives way to the mark for bought goods.
 */
import type { PalaceGoods } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { open, statics } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { SpineRoldMountPlayer } from '../../shared/SpineRoldMountPlayer';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl, setUIGroupItem } from '../../shared/ui/cells';
import { updateTabButtonColor } from '../../shared/ui/colours';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { setButtonIcon } from '../../shared/ui/prices';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { goodOf, showBonusesResult } from '../../state/rewards';
import { single } from '../../tables/find';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPalaceShop.ui';
import { model, texts } from './palaces';

/**
 * Derived from the layout of the list, so a part renamed there shows up here as a type error.
 */
type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_item']['cell']['parts']>;

const words = StrVal.LYCHARACTER;
/** Who fights in the preview of a look. */
const preview = { defender: '1010', attacker: '14001' } as const;
/**
 * Only written on the label; whether something is bought is asked of the model.
 */
const limit = 1;
/** What the goods are paid with: holders get it for their greetings. */
const currency = () => LocaleData.getPalaceRoot().grantItemId;
/**
 * May find nothing: then the row has no name, and choosing or playing does nothing.
 */
const lookOf = ({ itemId }: PalaceGoods) => LocaleData.getCharActivityItemByGoodsId(itemId);

/** Looks for those who have lived in a palace. */
export class LyPalaceShop extends ViewLayer<typeof ui> {
  #chosen: PalaceGoods | undefined;
  /**
   * Made with the first choice and kept; later looks are loaded into the same player.
   */
  #figure: SpineRoldMountPlayer | undefined;

  onViewCreate(): void {
    const { btn_close, loader_icon, label_desc, btn_add, group_main } = this.parts;
    const { btn_acyivity, btn_play, list_item } = group_main.parts;
    btn_acyivity.selected = true;
    updateTabButtonColor(btn_acyivity);
    loader_icon.url = getItemIconUrl(currency());
    label_desc.text = stringFormat(texts.STR8, [single(LocaleData.getItemProto(currency()))?.name]);
    btn_add.onClick(() => open('LyGuideGetItem', { bonuseItem: goodOf(currency(), 1) }));
    btn_close.onClick(() => this.close());
    btn_play.onClick(() => this.#play());
    list_item.virtual = true;
    list_item.itemRenderer = (index, row) => {
      const goods = LocaleData.getPalaceGoodItems()[index];
      if (goods) this.#showRow(row, goods);
    };
    this.redraw();
    // The first piece is chosen at the start. With an empty table this is undefined and the stage
    // stays empty.
    this.#choose(LocaleData.getPalaceGoodItems()[0]);
  }
  /**
   * Coming back to the front refreshes only the purse, as the amount may have changed meanwhile.
   */
  override onViewShowFront(): void {
    this.#showPurse();
  }

  override redraw(): void {
    this.#showPurse();
    setFguiGlistDelayNumItems(this.parts.group_main.parts.list_item, LocaleData.getPalaceGoodItems().length);
  }
  #showPurse(): void {
    this.parts.label_count.text = owned(currency());
  }

  #showRow(row: Row, goods: PalaceGoods): void {
    const { parts } = row;
    const look = lookOf(goods);
    const isBought = model().getPalaceShopIsBuy(goods.id);
    parts.label_name.text = look ? LocaleData.getModelShowInfo(look.modelId).name : '';
    setUIGroupItem(goodOf(goods.itemId, 0), parts.group_item);
    // The cell only shows the item here and takes no taps itself.
    parts.group_item.touchable = false;
    parts.label_limit.text = stringFormat(texts.STR11, [limit]);
    parts.img_text.visible = isBought;
    parts.btn_buy.visible = !isBought;
    setButtonIcon(parts.btn_buy, currency(), goods.count);
    // Rows are used again for other goods, so both taps of a row are set anew each time, for the
    // goods it shows now.
    parts.btn_buy.setClick(() =>
      this.ask('palaceBuyGoods', { goodsId: Number(goods.id) }, ({ itemInserts }) => {
        showBonusesResult({ inserts: itemInserts });
        this.redraw();
      }),
    );
    // Lets #choose find out which goods a row shows at that moment.
    row.data = goods;
    parts.btn_frame.visible = goods === this.#chosen;
    parts.btn_select.setClick(() => this.#choose(goods));
  }

  /** Puts a look on the stage. */
  #choose(goods: PalaceGoods | undefined): void {
    const look = goods && lookOf(goods);
    // Compared by identity: choosing the same piece again does not load the figure a second time.
    if (!look || goods === this.#chosen) return;
    this.#chosen = goods;
    const { list_item, label_name, label_attr1, label_attr2, group_spine_ram } = this.parts.group_main.parts;
    // Only the rows that exist now; the frame of the one chosen before goes off in the same pass.
    for (const row of list_item.rows) row.parts.btn_frame.visible = row.data === goods;
    const shown = LocaleData.getModelShowInfo(look.modelId);
    const attribute = single(LocaleData.getCharacterAttrById(look.attrId))?.name;
    label_name.text = shown.name;
    // An expire of '0' gets a fixed text; any other value, such as '7', is put into the pattern.
    label_attr1.text = `${look.desc},${look.expire === '0' ? words.STR2 : stringFormat(words.STR3, [look.expire])}`;
    // The value can be a list with commas, of which the first entry is shown: '120,5' gives 120.
    label_attr2.text = stringFormat(words.STR4, [attribute, look.attrValue.split(',')[0]]);
    this.#figure ??= new SpineRoldMountPlayer(group_spine_ram);
    this.#figure.loadSpineRole(shown);
  }

  /** The look in a battle that goes on until it is left. */
  #play(): void {
    const look = this.#chosen && lookOf(this.#chosen);
    const battle = statics('LyBattleMain');
    // Without a chosen look, or without the battle view's class, the tap is dropped.
    if (!look || !battle) return;
    const { spine, skin, normalSkill } = LocaleData.getModelShowInfo(look.modelId);
    // The round is made of two fixed fighters and takes only the skill from the look. Its spine
    // and skin are handed over separately when the battle is shown.
    const report = battle.createrBattleResultOneRound(preview.defender, normalSkill, preview.attacker);
    battle.showVirtualBattle(report, BATTLE_TYPE.PLAYVIRTUAL_SKIN, { spine, skin }, true);
  }
}
