/*
 * Lists the player's attributes for the run in two tables, plain amounts and percentages, under
 * the bonus of the draught in use. It reads the data once, on creation, and does not follow later
 * changes.
 */
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { soloAttributes } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyClanSoloAttr.ui';
import { myself, texts } from './solo';

const { amounts, chances } = soloAttributes;

/** What the player can do in this run, and what it comes from. */
export class LyClanSoloAttr extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    const { parts } = main;
    bringUp(this, main);
    const { buffId = 0, fightAttrs = [] } = myself() ?? {};
    // The table's ids are strings, hence the conversion; without a match the bonus reads 0.
    const draught = LocaleData.getClanSoloBuff('').find(({ id }) => id === String(buffId));
    parts.label_str74.text = stringFormat(texts.STR74, [draught?.value ?? 0]);
    parts.list_attr2.itemRenderer = (index, { parts: { label_txt } }) => {
      label_txt.text = `${nameOf(amounts[index])} ${fightAttrs[index] ?? 0}`;
    };
    parts.list_attr2.numItems = amounts.length;
    parts.list_attr3.itemRenderer = (index, { parts: { label_txt } }) => {
      // fightAttrs holds the amounts first and the chances after them: with four amounts, the
      // first chance is at index 4.
      label_txt.text = `${nameOf(chances[index])} ${fightAttrs[amounts.length + index] ?? 0}%`;
    };
    parts.list_attr3.numItems = chances.length;
  }
}

const nameOf = (attribute: number | undefined): string => StrVal.ENTITI_NAMES[attribute ?? 0] ?? '';
