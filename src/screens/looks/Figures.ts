/*
 * Runs the page where the player browses figures, puts one on, and unlocks or raises appearances.
 * Two tabs share one list and one set of detail parts: #areSuits says which kind is loaded, and
 * #figures holds the entries that the renderer and the clicks look up by index. Data flows from
 * #load into #figures, then to the list, then to the details of the chosen entry. After a
 * successful change #changed runs the same path again, so states and levels are read afresh.
 */
import type { CharacterActivity, CharacterSuit } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import type { Live } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl, setNeedItemGroup } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { Personalization } from '../../vocabulary/constants/items';
import type { LyCharacter, Pages } from './LyCharacter';
import {
  attrName,
  canUnlockNext,
  chooseTab,
  descOf,
  editPersonalization,
  isWorn,
  loadArrData,
  openBonuses,
  type PersonalizationEntry,
  player,
  showMarks,
  texts,
} from './looks';

type Suit = PersonalizationEntry<CharacterSuit>;
type Appearance = PersonalizationEntry<CharacterActivity>;

/**
 * Narrows the union by its type field, which lets the callers reach fields that only one kind has,
 * such as levelUpItemId or phase.
 */
const isAppearance = (figure: Suit | Appearance): figure is Appearance => figure.type === Personalization.MODEL_ACTIVITY;
/** Whether an item is there to unlock it with. */
const canUnlock = (figure: Suit | Appearance): boolean =>
  isAppearance(figure) && figure.state === 0 && owned(figure.data.levelUpItemId) > 0;

const loadAppearances = (): readonly Appearance[] => loadArrData(LocaleData.getCharacterActivity(), Personalization.MODEL_ACTIVITY);
/**
 * Suits are looked up for the player's current character, so the list depends on who that is at
 * the time of loading.
 */
const loadSuits = (): readonly Suit[] => loadArrData(LocaleData.getCharacterSuitArr(player().base.character), Personalization.MODEL_SUIT);

/** How the player looks from head to foot. */
export class Figures {
  readonly #view: LyCharacter;
  readonly #parts: Live<Pages['group_model']['parts']>;
  readonly #spine = new SpinePlayer();
  #figures: readonly (Suit | Appearance)[] = [];
  #areSuits = false;

  constructor(view: LyCharacter) {
    this.#view = view;
    this.#parts = view.parts.group_character.parts.group_model.parts;
    const { btn_modelActivity, btn_modelSuit, btn_attr, list_activity } = this.#parts;
    btn_attr.onClick(openBonuses);
    btn_modelActivity.onClick(() => this.loadModel(false));
    btn_modelSuit.onClick(() => this.loadModel(true));
    list_activity.itemRenderer = (index, cell) => {
      const figure = this.#figures[index];
      if (!figure) return;
      cell.parts.icon.url = `ui://CCommon/${LocaleData.getModelItem(figure.data.modelId)?.avatar}`;
      showMarks(cell, figure, this.#isMarked(figure));
      // A suit gets no point here, because canUnlock first asks for an appearance, then for state
      // 0 and at least one of its item in the bag.
      PointRedData.getInstance().updateManualPoint(cell, canUnlock(figure));
    };
    list_activity.onClickItem(index => this.loadActivityInfo(this.#figures[index]));
    // Comes last, when the renderer and the click handlers are in place. #areSuits is still false,
    // so the page opens on the appearances.
    this.loadModel();
  }

  /** Shows a list from its beginning, or from what is worn of it. */
  loadModel(areSuits = this.#areSuits): void {
    const { btn_modelActivity, btn_modelSuit } = this.#parts;
    this.#areSuits = areSuits;
    chooseTab([btn_modelActivity, btn_modelSuit], areSuits ? 1 : 0);
    this.#load();
    // findIndex gives -1 when nothing in this list is marked, and Math.max turns that into 0, the
    // first entry.
    this.loadModelData(
      Math.max(
        0,
        this.#figures.findIndex(figure => this.#isMarked(figure)),
      ),
    );
  }

  /**
   * Expects #figures to be loaded already, since both the count and the details are taken from it.
   */
  loadModelData(chosen: number): void {
    const { list_activity } = this.#parts;
    setFguiGlistDelayNumItems(list_activity, this.#figures.length);
    list_activity.selectedIndex = chosen;
    this.loadActivityInfo(this.#figures[chosen]);
  }

  #load(): void {
    this.#figures = this.#areSuits ? loadSuits() : loadAppearances();
  }

  /** Who has chosen nothing wears the suit of his phase. */
  #isMarked(figure: Suit | Appearance): boolean {
    if (player().base.appearance) return isWorn(figure);
    // No appearance is set, so there is nothing to compare by id. The figure whose avatar equals
    // the square icon the player is currently shown with gets the mark instead.
    return LocaleData.getModelItem(figure.data.modelId)?.avatar === LocaleData.getCharShowResInfoSelf().icon_square;
  }

  loadActivityInfo(figure: Suit | Appearance | undefined): void {
    // An empty list, or an index of -1, leads here with undefined; the details then stay as they
    // were.
    if (!figure) return;
    const { label_name, label_syz, btn_alter } = this.#parts;
    const { modelId } = figure.data;
    const { loader_spine } = this.#view.parts.group_character.parts;
    label_name.text = LocaleData.getModelItem(modelId)?.name ?? '';
    this.#spine.loadSpineByModelId(null, loader_spine, modelId);
    label_syz.visible = this.#isMarked(figure);
    // Only an owned figure can be put on. The test is isWorn and not #isMarked, so a mark that
    // comes from the avatar alone does not disable the button.
    btn_alter.enabled = figure.state === 1 && !isWorn(figure);
    btn_alter.setClick(() => editPersonalization(this.#view, figure, () => this.#changed(figure)));
    if (isAppearance(figure)) this.#showAppearance(figure);
    else this.#showSuit(figure);
    this.#showDots();
  }

  #showSuit({ data: { phase } }: Suit): void {
    const { label_attr1, label_attr2, group_needItem, btn_upLevel } = this.#parts;
    label_attr1.text = stringFormat(texts.STR5, [LocaleData.getPlayerPhaseById(phase)?.name ?? phase]);
    label_attr2.text = texts.STR6;
    // Suits are neither bought nor raised here. Both parts are shared with #showAppearance, which
    // has to make them visible again.
    group_needItem.visible = false;
    btn_upLevel.visible = false;
  }

  /** Before it is owned, the first level stands there as what it would bring. */
  #showAppearance(figure: Appearance): void {
    const { label_attr1, label_attr2, group_needItem, btn_upLevel } = this.#parts;
    const { attrId, attrValue, levelUpItemId } = figure.data;
    const gains = attrValue.split(',');
    // Levels count from 1, places from 0, and level 0 is treated like 1. With attrValue
    // "10,20,30", values 0 and 1 both show 10 with 20 as the next, while value 3 shows 30 and has
    // no next, so STR30 takes its place.
    const place = Math.max(1, figure.value) - 1;
    const next = gains[place + 1];
    label_attr1.text = descOf(figure.data);
    label_attr2.text = stringFormat(texts.STR29, [attrName(attrId), gains[place], next ? stringFormat(texts.STR31, [next]) : texts.STR30]);
    group_needItem.visible = true;
    setNeedItemGroup(group_needItem, getItemIconUrl(levelUpItemId), owned(levelUpItemId), 1);
    btn_upLevel.visible = true;
    btn_upLevel.title = figure.state === 1 ? texts.STR13 : texts.STR25;
    // The same request serves for unlocking and for raising; only the title tells them apart.
    btn_upLevel.setClick(() => this.#raise(figure));
    PointRedData.getInstance().updateManualPoint(btn_upLevel, canUnlock(figure));
  }

  #showDots(): void {
    const { btn_xx } = this.#view.parts.group_character.parts;
    for (const tab of [btn_xx, this.#parts.btn_modelActivity]) {
      // Both tabs get the same answer, which concerns the appearances as a whole and not the
      // figure in view.
      PointRedData.getInstance().updateManualPoint(tab, canUnlockNext());
    }
  }

  #raise(figure: Appearance): void {
    this.#view.ask('levelUpAppearance', { appearance: Number(figure.data.id) }, () => this.#changed(figure));
  }

  /** The same one stays in view, wherever it stands now. */
  #changed({ data: { id } }: Suit | Appearance): void {
    // Reloading comes first, because the index must be found in the new list: the order may have
    // changed, and the old entry still carries its former state and value.
    this.#load();
    this.loadModelData(this.#figures.findIndex(({ data }) => data.id === id));
    this.#view.redrawHeads();
  }
}
