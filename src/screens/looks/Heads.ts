/*
 * Fills the head page of the looks screen: portraits in titled sections, frames, and chat bubbles,
 * each with a tab and a list. loadAvatar switches the page and hands over to a loader, which reads
 * the table rows into #portraits or #ornaments, sets the item counts and selects what is worn. The
 * renderers and click handlers look entries up by index in those arrays, so an array has to be
 * replaced before its list is filled. Every choice ends in loadAvatarInfo, which sets the preview,
 * texts and buttons; its buttons send requests whose callbacks load the lists again.
 */
import type { CharacterAvatar, CharacterAvatarBorder, CharacterChatBubble } from '#generated/tables';
import type { GComponent } from '../../kit/GComponent';
import type { Live } from '../../kit/parts';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl, setNeedItemGroup } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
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
  player,
  showCount,
  showMarks,
  texts,
} from './looks';

type Portrait = PersonalizationEntry<CharacterAvatar>;
type Ornament = PersonalizationEntry<CharacterAvatarBorder | CharacterChatBubble>;
type Parts = Pages['group_head']['parts'];
type Section = GComponent<Parts['list_headIcon1']['cell']['parts']>;
/**
 * Typed after the frames list, but the bubbles list is built from the same cell, so one renderer
 * serves both.
 */
type Cell = GComponent<Parts['list_headIcon2']['cell']['parts']>;

/** How the table calls each kind of portrait, and what kind of look it is. */
const sections = [
  { title: texts.STR11, kind: '1', type: Personalization.HEAD_SUIT },
  { title: texts.STR9, kind: '2', type: Personalization.HEAD_ACTIVITY },
  { title: texts.STR22, kind: '3', type: Personalization.HEAD_ELITEMONSTER },
  { title: texts.STR23, kind: '4', type: Personalization.HEAD_PET },
] as const;

/**
 * Page numbers are positions in the tab and list arrays below. Bubbles are page 2, which has no
 * constant: whatever is neither 0 nor 1 is handled as bubbles.
 */
const portraitsPage = 0;
const framesPage = 1;

const pictureOf = (name: string | undefined): string => (name ? `ui://CCommon/${name}` : '');

/** Whom a portrait shows. */
const onHead = (portrait: CharacterAvatar): string => pictureOf(LocaleData.getPortraitModel(portrait, player().base.character)?.avatar2);
/** Who has chosen no portrait shows the face of his figure. */
const ownHead = (): string => pictureOf(LocaleData.getCharShowResInfoSelf().icon);

/**
 * Without an avatar of his own, the player gets the mark on the portrait whose picture equals that
 * of his figure, so here pictures are compared instead of the worn state.
 */
const isMarked = (portrait: Portrait): boolean => (player().base.avatar ? isWorn(portrait) : onHead(portrait.data) === ownHead());

/** The portrait, the frame around it, and what stands behind the player's words. */
export class Heads {
  readonly #view: LyCharacter;
  readonly #parts: Live<Parts>;
  /**
   * Remembered so that a reload without an argument stays on the tab that is open.
   */
  #page = portraitsPage;
  /**
   * One inner list for each entry of sections, in the same order. A portrait is addressed by the
   * pair of section and place.
   */
  #portraits: readonly (readonly Portrait[])[] = [];
  /**
   * Shared by the frames and the bubbles; it holds whichever of the two was loaded last.
   */
  #ornaments: readonly Ornament[] = [];

  constructor(view: LyCharacter) {
    this.#view = view;
    this.#parts = view.parts.group_character.parts.group_head.parts;
    const { btn_head, btn_headK, btn_bubble, btn_attr, list_headIcon1, list_headIcon2, list_headIcon3 } = this.#parts;
    btn_attr.onClick(openBonuses);
    for (const [page, tab] of [btn_head, btn_headK, btn_bubble].entries()) tab.onClick(() => this.loadAvatar(page));
    list_headIcon1.itemRenderer = (index, section) => this.#showSection(section, index);
    for (const list of [list_headIcon2, list_headIcon3]) {
      list.itemRenderer = (index, cell) => this.#showOrnament(cell, this.#ornaments[index]);
      list.onClickItem(index => this.loadAvatarInfo(this.#ornaments[index]));
    }
    // Stays last, because loading fills a list and that needs the renderers set above.
    this.loadAvatar();
  }

  /** Shows one of the lists, with what is worn of it. */
  loadAvatar(page = this.#page): void {
    const { btn_head, btn_headK, btn_bubble, list_headIcon1, list_headIcon2, list_headIcon3 } = this.#parts;
    this.#page = page;
    chooseTab([btn_head, btn_headK, btn_bubble], page);
    for (const [index, list] of [list_headIcon1, list_headIcon2, list_headIcon3].entries()) list.visible = index === page;
    if (page === portraitsPage) this.#loadPortraits();
    else this.#loadOrnaments();
  }

  #loadPortraits(): void {
    const { list_headIcon1, label_num } = this.#parts;
    const rows = LocaleData.getCharacterAvatar();
    this.#portraits = sections.map(({ kind, type }) =>
      loadArrData(
        rows.filter(row => row.type === kind),
        type,
      ),
    );
    showCount(label_num, this.#portraits.flat());
    list_headIcon1.numItems = sections.length;
    // When nothing is marked both indexes come out as -1: every section is then deselected, no
    // cell is found to scroll to, and the details stay as they were.
    const section = this.#portraits.findIndex(portraits => portraits.some(isMarked));
    const place = this.#portraits[section]?.findIndex(isMarked) ?? -1;
    this.#choosePortrait(section, place);
    this.#bringIntoView(section, place);
  }

  #bringIntoView(section: number, place: number): void {
    const { list_headIcon1 } = this.#parts;
    const { scroll } = list_headIcon1;
    const row = list_headIcon1.getRow(section);
    const cell = row?.parts.list_head.getRow(place);
    if (!row || !cell) return;
    // The cell lies in a list inside a row, so three offsets add up to its place in the outer
    // list. With 300, 40 and 150 the top is 490; a cell 138 high ends at 628, so a view of 500
    // scrolled to 0 moves to 490. A cell that is wholly in view causes no scrolling.
    const top = row.y + row.parts.list_head.y + cell.y;
    if (top < scroll.y || top + cell.height > scroll.y + scroll.viewHeight) scroll.to(0, top);
  }

  #showSection(section: Section, index: number): void {
    const { parts } = section;
    const portraits = this.#portraits[index] ?? [];
    parts.title.text = sections[index]?.title ?? '';
    // Set anew whenever the section is rendered, so that the closure holds the portraits and index
    // of this section.
    parts.list_head.itemRenderer = (place, cell) => {
      const portrait = portraits[place];
      if (!portrait) return;
      cell.parts.icon.url = onHead(portrait.data);
      showMarks(cell, portrait, isMarked(portrait));
      cell.setClick(() => this.#choosePortrait(index, place));
    };
    parts.list_head.numItems = portraits.length;
    // The inner list does not scroll, so it must grow to its content, and only after its item
    // count is set. The section takes its height from the result: a list at 40 that is 302 high
    // gives 342.
    parts.list_head.resizeToFit();
    section.height = parts.list_head.y + parts.list_head.height;
  }

  /** One of all sections is chosen. */
  #choosePortrait(section: number, place: number): void {
    // Each section has a selection of its own, so choosing in one must clear the others with -1.
    for (const [index, { parts }] of this.#parts.list_headIcon1.rows.entries()) {
      parts.list_head.selectedIndex = index === section ? place : -1;
    }
    this.loadAvatarInfo(this.#portraits[section]?.[place]);
  }

  #loadOrnaments(chosen?: Ornament): void {
    const { list_headIcon2, list_headIcon3, label_num } = this.#parts;
    const isFrames = this.#page === framesPage;
    const list = isFrames ? list_headIcon2 : list_headIcon3;
    this.#ornaments = isFrames
      ? loadArrData(LocaleData.getCharacterAvatarBorder(), Personalization.HEADK)
      : loadArrData(LocaleData.getCharacterChatBubble(), Personalization.BUBBLE);
    showCount(label_num, this.#ornaments);
    setFguiGlistDelayNumItems(list, this.#ornaments.length);
    // After an unlock the same ornament stays chosen. It is matched by id because the array has
    // just been loaded again. Otherwise the worn one is selected, and if there is none the index
    // is -1 and the details do not change.
    list.selectedIndex = this.#ornaments.findIndex(ornament => (chosen ? ornament.data.id === chosen.data.id : isWorn(ornament)));
    this.loadAvatarInfo(this.#ornaments[list.selectedIndex]);
  }

  #showOrnament(cell: Cell, ornament: Ornament | undefined): void {
    if (!ornament) return;
    cell.parts.icon.url = pictureOf(ornament.data.icon);
    showMarks(cell, ornament, isWorn(ornament));
  }

  /** Without anything chosen, what was looked at before stays. */
  loadAvatarInfo(entry: Portrait | Ornament | undefined): void {
    if (!entry) return;
    const { label_name, label_dec, label_attr, label_syz, btn_alter, btn_unlock, group_needItem } = this.#parts;
    // Stays undefined for a portrait, which therefore shows no bonus and can't be unlocked here.
    const ornament = isOrnament(entry) ? entry : undefined;
    this.#preview(entry);
    label_name.text = entry.data.name;
    label_dec.text = ornament ? descOf(ornament.data) : entry.data.desc;
    label_attr.text = ornament ? bonusOf(ornament.data) : '';
    label_syz.visible = isWorn(entry);
    // Something worn shows only the label, and state 1 without being worn shows this button. State
    // 0 shows the unlock button and its price for ornaments, and neither button for a portrait.
    btn_alter.visible = entry.state === 1 && !isWorn(entry);
    btn_alter.setClick(() => editPersonalization(this.#view, entry, () => this.loadAvatar()));
    btn_unlock.visible = group_needItem.visible = ornament?.state === 0;
    if (!ornament) return;
    const { unlockItemId } = ornament.data;
    setNeedItemGroup(group_needItem, getItemIconUrl(unlockItemId), owned(unlockItemId), 1);
    btn_unlock.setClick(() => this.#unlock(ornament));
  }

  /** A portrait in the player's frame, his portrait in another frame, or a bubble. */
  #preview(entry: Portrait | Ornament): void {
    const { btn_icon, group_bubble, img_bubbleIcon } = this.#parts;
    const isBubble = entry.type === Personalization.BUBBLE;
    group_bubble.visible = isBubble;
    btn_icon.visible = !isBubble;
    if (isBubble && isOrnament(entry)) img_bubbleIcon.url = pictureOf(entry.data.icon);
    btn_icon.icon = isOrnament(entry) ? ownHead() : onHead(entry.data);
    // Frame pictures are named by id, so frame 3 is head_3. A portrait is previewed in the frame
    // the player has now.
    btn_icon.parts.loader_frame.url = pictureOf(`head_${isOrnament(entry) ? entry.data.id : player().base.avatarBorder}`);
  }

  #unlock(ornament: Ornament): void {
    const request = ornament.type === Personalization.HEADK ? 'unlockAvatarBorder' : 'unlockChatBubble';
    this.#view.ask(request, { id: Number(ornament.data.id) }, () => this.#loadOrnaments(ornament));
  }
}

/**
 * Tells the two apart by the look type given to loadArrData, not by the row's own type column. It
 * is defined below the class, which works because the methods run only after the module has
 * loaded.
 */
const isOrnament = (entry: Portrait | Ornament): entry is Ornament =>
  entry.type === Personalization.HEADK || entry.type === Personalization.BUBBLE;
