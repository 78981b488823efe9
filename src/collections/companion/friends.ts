/*
 * Draws the page of companions: a cell for everybody, friend or not, and the sums of what the
 * friends bring. The wiring is done once and hands back a function; each call of it takes a new
 * list of entries, sets the number of cells and writes the sums. The renderer and the click both
 * read the same entries, so an index always means the same companion to both.
 */
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { StrVal } from '../../vocabulary/StrVal';
import { attrName, canDuel, type Entry, everybody, idOf, isAmount, isFriend, isReady, keepsakeOf, mainLine, player } from './companions';
import type ui from './LyCompanion.ui';

/**
 * Both types are derived from the layout, so a part renamed there shows up here as an error of
 * types.
 */
type Page = GComponent<PartsOf<typeof ui>['main']['parts']>;
type Cell = GComponent<PartsOf<typeof ui>['main']['parts']['list_companion']['cell']['parts']>;

const texts = StrVal.LYCOMPANION;
/** On pictures. */
const bright = 1;
/** The sums of these are told first: health, attack and defence, each in percent. */
const mainSums = [20, 21, 22];

/** Everybody who is a friend or may become one, and what the friends bring together. Returns what draws it anew. */
export const wireFriends = (page: Page): (() => void) => {
  const { list_companion } = page.parts;
  // Replaced as a whole at each drawing. It must be set before numItems, since the cells are
  // filled from it.
  let entries: readonly Entry[] = [];
  list_companion.itemRenderer = (index, cell) => {
    const entry = entries[index];
    if (entry) showEntry(cell, entry);
  };
  list_companion.onClickItem(index => {
    const entry = entries[index];
    if (entry) open('LyCompanionInfo', { companionId: idOf(entry) });
  });
  return () => {
    entries = everybody();
    list_companion.numItems = entries.length;
    showSums(page);
  };
};

/**
 * Fills one cell. What all entries share comes first; then the controller c1 picks one of five
 * pages: 'friend', 'ready' or 'waiting', and 'tokenReady' or 'token' for those who miss a thing.
 */
const showEntry = (cell: Cell, entry: Entry): void => {
  const { c1, label_name, label_attr, label_liking, img_qualityBg, img_icon } = cell.parts;
  const row = LocaleData.getCompanionById(idOf(entry));
  if (!row) return;
  label_name.text = row.name;
  img_qualityBg.url = `ui://LyCompanion/companion_bg${row.quality}`;
  img_icon.url = `ui://CCommon/${LocaleData.getModelItem(row.modelId)?.thumbnail}`;
  // The dot means that something can be done now: a duel with a friend, or winning somebody whose
  // counter is full.
  PointRedData.getInstance().updateManualPoint(cell, isFriend(entry) ? canDuel(entry) : isReady(entry));
  if (isFriend(entry)) {
    c1.selectedPage = 'friend';
    label_liking.text = entry.level;
    label_attr.text = mainLine(row, entry.phase);
    return;
  }
  const keepsake = keepsakeOf(entry);
  // No value here, only the name of the attribute, because without friendship there is no phase to
  // read one for.
  label_attr.text = stringFormat(texts.STR30, [attrName(row.mainAttr)]);
  if (keepsake === undefined) {
    c1.selectedPage = isReady(entry) ? 'ready' : 'waiting';
    return;
  }
  const { label_number, img_itemIcon } = cell.parts;
  c1.selectedPage = isReady(entry) ? 'tokenReady' : 'token';
  label_number.text = stringFormat(texts.STR12, [entry.nowValue, entry.targetValue]);
  label_number.color = getEnoughColor(isReady(entry), bright);
  img_itemIcon.url = getItemIconUrl(keepsake);
};

const showSums = ({ parts: { label_attr0, label_attr1, label_attr2, list_moreAttr } }: Page): void => {
  const { companionAttrs } = player().companionData;
  const attributes = LocaleData.getCompanionAttrById('');
  // One sum for each row of the table, in its order; places the record does not fill count as '0'.
  const sums = attributes.map((_, place) => companionAttrs[place] ?? '0');
  [label_attr0, label_attr1, label_attr2].forEach((label, place) => {
    label.text = stringFormat(texts.STR3, [attributes[place]?.name, sums[mainSums[place] ?? 0]]);
  });
  list_moreAttr.itemRenderer = (index, { parts: { title } }) => {
    // Attributes count from 1 and the list from 0. Indexes 0 to 3 are thus the amounts 1 to 4, and
    // index 4 is the first percentage.
    title.text = stringFormat(isAmount(index + 1) ? texts.STR9 : texts.STR3, [attributes[index]?.name, sums[index]]);
  };
  // Leaves out the last three, which the labels above already tell. With 23 attributes the list
  // has 20 items, for the places 0 to 19, and 20 to 22 are those in mainSums.
  list_moreAttr.numItems = sums.length - mainSums.length;
};
