/*
 * Compares the resistances of the mount's present stage with those of the next one, and offers to
 * raise the stage if the opener passed a callback. The mount comes in as a parameter and
 * everything is drawn once, on creation. Raising itself is left to the callback, after which the
 * view closes.
 */
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { showCost } from '../../shared/ui/bag';
import { resistances } from '../../shared/ui/mounts';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyMountAttr.ui';
import { levelText, type Mount, nextStageOf, stageOf } from './mounts';

interface Params {
  readonly mount: Mount;
  /** Raises the stage. Without it this only tells. */
  readonly callback?: () => void;
}

const texts = StrVal.LYMOUNT;

/**
 * Has to match the gap of group_main in the layout, because #showCost takes it off together with
 * the hidden group.
 */
const rowGap = 18;

/** What the next stage of the mount brings. */
export class LyMountAttr extends ViewLayer<typeof ui> {
  onViewCreate({ mount, callback }: Params): void {
    bringUp(this, this.parts.group_main);
    this.#showOwn(mount);
    this.#showAll(mount);
    this.#showCost(mount, callback);
  }

  /** What the kind that is ridden adds. */
  #showOwn(mount: Mount): void {
    const { group_name1, label_tipnone, label_name1, label_valc1, label_valn1 } = this.parts.group_main.parts;
    // A mount without a type entry or a named resistance gives undefined here, and the line gives
    // way to label_tipnone.
    const own = StrVal.ENTITI_NAMES[Number(LocaleData.getMountTypeItem(mount.tid)?.resis)];
    group_name1.visible = own !== undefined;
    label_tipnone.visible = own === undefined;
    label_name1.text = own ?? '';
    label_valc1.text = `${stageOf(mount)?.al_resis}%`;
    label_valn1.text = `${nextStageOf(mount)?.al_resis}%`;
  }

  #showAll(mount: Mount): void {
    const { parts } = this.parts.group_main;
    parts.label_stagelevel.text = levelText(mount);
    parts.label_desc.text = stringFormat(texts.STR202, [Number(stageOf(mount)?.mount_level_max) - mount.level]);
    const lines = [
      [parts.label_name1_n, parts.label_valc1_n, parts.label_valn1_n],
      [parts.label_name2_n, parts.label_valc2_n, parts.label_valn2_n],
      [parts.label_name3_n, parts.label_valc3_n, parts.label_valn3_n],
      [parts.label_name4_n, parts.label_valc4_n, parts.label_valn4_n],
      [parts.label_name5_n, parts.label_valc5_n, parts.label_valn5_n],
      [parts.label_name6_n, parts.label_valc6_n, parts.label_valn6_n],
    ] as const;
    for (const [index, [name, now, next]] of lines.entries()) {
      name.text = resistances[index] ?? '';
      // One resis value per stage holds for all six resistances, so only the names differ between
      // the lines.
      now.text = `${stageOf(mount)?.resis}%`;
      next.text = `${nextStageOf(mount)?.resis}%`;
    }
  }

  #showCost(mount: Mount, callback?: () => void): void {
    const { group_main } = this.parts;
    const { label_desc, group_upstage, btn_upstage, loader_icon, label_need } = group_main.parts;
    const stage = stageOf(mount);
    label_desc.visible = !callback;
    group_upstage.visible = callback !== undefined;
    if (!callback || !stage) {
      // Without a callback the hidden group and the gap above it are cut off: with a group height
      // of 84 the panel becomes 102 shorter, and its y grows by 51.
      const spare = group_upstage.height + rowGap;
      group_main.height -= spare;
      group_main.y += spare / 2;
      return;
    }
    showCost(loader_icon, label_need, stage.stage_item_id, Number(stage.stage_sum));
    btn_upstage.onClick(() => {
      callback();
      this.close();
    });
  }
}
