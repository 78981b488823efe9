/*
 * Shows a sheet of attributes as a title with headed lists beneath it. `sheetOf` turns the source
 * given at opening into a `Sheet`, whose sections fill the lists by position; the lines then take
 * name, value and wording from that same sheet. Heads and lists are stacked after the filling,
 * because `loadListData` is what settles the height of a list.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import type { GList } from '../../kit/GList';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { bringUp } from '../../shared/ui/animations';
import { stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyDetailAttr.ui';
import { type Sheet, type Source, sheetOf } from './sheets';

type Lines = PartsOf<typeof ui>['group_main']['parts']['list_attr1']['cell']['parts'];

const texts = StrVal.LYDETAILATTR;

/** So many lines are seen of a section; a longer one scrolls, and so much of its next lines looks out. */
const seen = 6;
const peek = 18;

/** All combat attributes of somebody, or what something adds to them. */
export class LyDetailAttr extends ViewLayer<typeof ui> {
  onViewCreate(source: Source): void {
    const { group_main } = this.parts;
    const { label_xxsx } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    const sheet = sheetOf(source);
    label_xxsx.text = sheet.title;
    const lists = series(group_main, 'list_attr');
    for (const [index, list] of lists.entries()) this.loadListData(list, sheet.sections[index] ?? [], sheet);
    const heads = series(group_main, 'group_head');
    // Puts each head directly before the list of the same index: head 1, list 1, head 2, list 2. A
    // head without a list gets an empty row instead of an undefined one.
    const rows = heads.flatMap((head, index) => [[head], lists.slice(index, index + 1)]);
    stack(group_main, heads[0]?.y ?? 0, rows, { gap: 10, bottom: 36 });
    bringUp(this, group_main);
  }

  /** One section. */
  loadListData(list: GList<Lines>, ids: readonly number[], { isAddVal, vals, nameOf, isAmount }: Sheet): void {
    const [amount, share] = isAddVal ? [texts.STR203, texts.STR204] : [texts.STR201, texts.STR202];
    list.itemRenderer = (index, { parts: { label_txt } }) => {
      // Ids start at 1 and `vals` at 0, so id 1 reads `vals[0]`; a missing value counts as 0.
      const id = ids[index] ?? 0;
      const value = vals[id - 1] ?? 0;
      label_txt.text = stringFormat(isAmount(id) ? amount : share, [nameOf(id), nToFStr(value)]);
    };
    list.numItems = ids.length;
    list.resizeToFit(seen);
    if (ids.length > seen) list.height += peek;
  }
}
