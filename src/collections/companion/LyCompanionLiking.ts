/*
 * Fills two lists for one companion: its phases with their gains, and below them the levels of
 * liking grouped by phase. Both run over the rows of Companion.likingPhase, so an index means the
 * same phase in either. The entry is read when the view is created, and a stranger counts as phase
 * 0 and level 0, which leaves everything unreached.
 */
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { attrName, type Entry, idOf, isAmount, isFriend, mainLine, sideLine } from './companions';
import type ui from './LyCompanionLiking.ui';

const texts = StrVal.LYCOMPANION;

/** What a friendship brings, phase by phase and level by level. */
export class LyCompanionLiking extends ViewLayer<typeof ui> {
  onViewCreate({ companionInfo }: { readonly companionInfo: Entry }): void {
    const { main } = this.parts;
    bringUp(this, main);
    this.#showPhases(companionInfo);
    this.#showLevels(companionInfo);
  }

  #showPhases(entry: Entry): void {
    const { list_liking } = this.parts.main.parts;
    const row = LocaleData.getCompanionById(idOf(entry));
    const phases = LocaleData.getRows('Companion.likingPhase');
    const reached = isFriend(entry) ? entry.phase : 0;
    list_liking.virtual = true;
    list_liking.itemRenderer = (index, { parts }) => {
      const phase = index + 1;
      // If a row is missing, its phase becomes NaN; the comparison is then false and the phase
      // counts as not reached.
      const isReached = reached >= Number(phases[index]?.phase);
      parts.label_name.text = phases[index]?.name ?? '';
      parts.label_mainAttr.text = row ? mainLine(row, phase) : '';
      parts.label_sideAttr.text = row ? sideLine(row, phase) : '';
      parts.label_level.text = phase;
      parts.label_open.visible = isReached;
      parts.group_item.visible = isReached;
      parts.group_unItem.visible = !isReached;
      // The last phase has no ribbon, as nothing follows it. Before that, the coloured one lies
      // over the plain bed once the phase is reached.
      parts.img_tiao.visible = isReached && phase < phases.length;
      parts.img_unTiao.visible = phase < phases.length;
    };
    list_liking.numItems = phases.length;
    list_liking.scrollToItem(reached - 1, false, true);
  }

  #showLevels(entry: Entry): void {
    const { list_arrAttr } = this.parts.main.parts;
    const phases = LocaleData.getRows('Companion.likingPhase');
    const liking = isFriend(entry) ? entry.level : 0;
    list_arrAttr.virtual = true;
    list_arrAttr.itemRenderer = (index, { parts: { label_title, list_attr } }) => {
      // A block starts one above the previous phase's likingLevel. If phase 1 ends at 20 and phase
      // 2 at 40, the second block asks for 21 and 40; the first block has no predecessor and
      // starts at 0 + 1.
      const levels = LocaleData.getCompanionArrLikingLevelByLevel(
        Number(phases[index - 1]?.likingLevel ?? 0) + 1,
        phases[index]?.likingLevel,
      );
      label_title.text = phases[index]?.name ?? '';
      list_attr.itemRenderer = (place, cell) => {
        const { level = '', attr = '', value = '' } = levels[place] ?? {};
        cell.parts.label_level.text = stringFormat(texts.STR32, [level]);
        cell.parts.label_name.text = attrName(attr);
        cell.parts.label_attr.text = stringFormat(isAmount(attr) ? texts.STR33 : texts.STR34, [value]);
        // Levels above the friend's own are shown disabled.
        cell.enabled = Number(level) <= liking;
      };
      list_attr.numItems = levels.length;
    };
    list_arrAttr.numItems = phases.length;
    // Phases count from 1 and indexes from 0, so a friend in phase 2 is taken to index 2, the
    // block being worked on.
    list_arrAttr.scrollToItem(isFriend(entry) ? entry.phase : 0, false, true);
  }
}
