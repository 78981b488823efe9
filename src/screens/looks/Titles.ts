/*
 * Fills the title page: three tabs share one list, and the entry chosen in it is shown in detail
 * with a button to wear it. loadTitle replaces #titles, refills the list and passes the selected
 * entry to loadTitleInfo, while the renderer and the click handler read the same array by index.
 */
import type { CharacterTitle } from '#generated/tables';
import type { Live } from '../../kit/parts';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { LocaleData } from '../../state/LocaleData';
import { Personalization } from '../../vocabulary/constants/items';
import type { LyCharacter, Pages } from './LyCharacter';
import {
  bonusOf,
  chooseTab,
  descOf,
  editPersonalization,
  isWorn,
  loadArrData,
  openBonuses,
  type PersonalizationEntry,
  showCount,
  showMarks,
} from './looks';

type Title = PersonalizationEntry<CharacterTitle>;

/** The lists of titles: how their table calls the kind, what kind of look they are, and their cells. */
const kinds = [
  { kind: '1', type: Personalization.TITLE_ACTIVITY, cell: 'ui://LyCharacter/btn_icon2' },
  { kind: '2', type: Personalization.TITLE_SPECIAL, cell: 'ui://LyCharacter/btn_icon2' },
  { kind: '3', type: Personalization.TITLE_MEDAL, cell: 'ui://LyCharacter/btn_icon3' },
] as const;

/** What stands beside the player's name. */
export class Titles {
  readonly #view: LyCharacter;
  readonly #parts: Live<Pages['group_title']['parts']>;
  #titles: readonly Title[] = [];

  constructor(view: LyCharacter) {
    this.#view = view;
    this.#parts = view.parts.group_character.parts.group_title.parts;
    const { btn_attr, list_title } = this.#parts;
    for (const [index, tab] of this.#tabs.entries()) tab.onClick(() => this.loadTitle(index));
    btn_attr.onClick(openBonuses);
    list_title.itemRenderer = (index, row) => {
      const title = this.#titles[index];
      if (!title) return;
      setTitleIconByTitleId(row.parts.group_titleIcon, undefined, title.data.id);
      showMarks(row, title, isWorn(title));
    };
    list_title.onClickItem(index => this.loadTitleInfo(this.#titles[index]));
    this.loadTitle();
  }

  /**
   * The order must match kinds, since a tab's position picks the entry there.
   */
  get #tabs() {
    const { btn_activity, btn_special, btn_medal } = this.#parts;
    return [btn_activity, btn_special, btn_medal];
  }

  /** What is worn is shown at once. An empty list leaves what was looked at before. */
  loadTitle(index = 0): void {
    const { list_title, label_num, img_empty } = this.#parts;
    const { kind, type, cell } = kinds[index] ?? kinds[0];
    this.#titles = loadArrData(LocaleData.getCharacterTitleByType(kind), type);
    chooseTab(this.#tabs, index);
    showCount(label_num, this.#titles);
    // The list is emptied before its cell changes, so that no row built from the old cell remains
    // when the new titles are filled in.
    list_title.numItems = 0;
    list_title.row = cell;
    list_title.numItems = this.#titles.length;
    img_empty.visible = !this.#titles.length;
    // If no title is worn, findIndex gives -1 and the first one is selected instead. In an empty
    // list that index holds nothing, so the details are left alone.
    list_title.selectedIndex = Math.max(0, this.#titles.findIndex(isWorn));
    this.loadTitleInfo(this.#titles[list_title.selectedIndex]);
  }

  loadTitleInfo(title: Title | undefined): void {
    if (!title) return;
    const { label_name, group_titleIcon, label_dec1, label_dec2, label_syz, btn_alter } = this.#parts;
    label_name.text = title.data.name;
    setTitleIconByTitleId(group_titleIcon, undefined, title.data.id);
    label_dec1.text = descOf(title.data);
    label_dec2.text = bonusOf(title.data);
    label_syz.visible = isWorn(title);
    // Offered only for a title with state 1 that is not worn already; the worn one shows its label
    // instead.
    btn_alter.visible = title.state === 1 && !isWorn(title);
    btn_alter.setClick(() => editPersonalization(this.#view, title, () => this.loadTitle()));
  }
}
