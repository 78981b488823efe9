/*
 * Shows the catalogs of arts as a list, where a row has the level reached, its gain, the condition
 * for the next step and the member arts. A redraw fetches the catalogs anew and sets the item
 * count, and the renderer then fills rows from that same array. Levelling up asks the server and
 * redraws in the answer, so the window itself never changes a catalog. The helpers below the class
 * turn a catalog into texts for its row and for the overlay with its levels.
 */
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { artCell } from '../../kit/common/arts.ui';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { showArt, showArtType } from '../../shared/ui/arts';
import { showBondGain, showBondLevels } from '../../shared/ui/bonds';
import { getEnoughColorToHEX } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { levelText, phaseText } from './arts';
import { type Catalog, catalogs, countAt, isReady, phaseFor } from './catalogs';
import type ui from './LyTheurgyGroup.ui';

type Row = GComponent<PartsOf<typeof ui>['list_jiban']['cell']['parts']>;

const texts = StrVal.LYTHEURGY;
const ink = 0x16191c;
const black = 0;
const missing = 0xd52e26;
/** Between the name and the level. */
const gap = 14;

/** Arts that belong together: who has them all gets more of something. */
export class LyTheurgyGroup extends ViewLayer<typeof ui> {
  static isViewRedPointGroup(): boolean {
    // The catalogs are not worked out at all while the system is still closed to the player.
    return GameServerData.getInstance().isActivationSys(SYSYTEM_ID.theurgy) && catalogs().some(isReady);
  }

  #catalogs: readonly Catalog[] = [];

  onViewCreate(): void {
    const { btn_close, btn_closeMask, list_jiban } = this.parts;
    for (const button of [btn_close, btn_closeMask]) button.onClick(() => this.close());
    // A virtual list reuses a few row components for many catalogs, so the renderer has to set
    // whatever differs between rows, click handlers included.
    list_jiban.virtual = true;
    list_jiban.itemRenderer = (index, row) => {
      const catalog = this.#catalogs[index];
      // An index without a catalog leaves the row untouched.
      if (catalog) this.#show(row, catalog);
    };
    this.redraw();
  }

  override onViewShowFront(): void {
    this.redraw();
  }

  override redraw(): void {
    // The array is replaced before the count, because the renderer looks rows up in it by index.
    this.#catalogs = catalogs();
    this.parts.list_jiban.numItems = this.#catalogs.length;
  }

  #show({ parts }: Row, catalog: Catalog): void {
    const { row, level, members, nextPhase, ready } = catalog;
    const isActive = level > 0;
    parts.label_name.text = row.name;
    parts.label_grade.text = isActive ? levelText(level) : `(${ready}/${members.length})`;
    parts.label_grade.color = isActive ? ink : missing;
    // The name has to be set first, since its width decides where the level begins: a name at x 0
    // that is 128 wide puts the level at 142.
    parts.label_grade.x = parts.label_name.x + parts.label_name.width + gap;
    parts.label_des.text = isActive ? stringFormat(texts.STR25, [nextPhase, ...progress(ready, members.length)]) : texts.STR22;
    parts.label_des.color = isActive ? black : missing;
    // Level 0 has no entry in the list of values, so an inactive catalog previews what level 1
    // would give. With values 2,4,6 both level 0 and level 1 show 2%.
    showBondGain(parts.label_arrt, gainOf(catalog, Math.max(1, level)).join(':'), isActive);
    parts.btn_active.visible = !isActive;
    parts.btn_up.visible = isActive;
    for (const button of [parts.btn_active, parts.btn_up]) {
      button.grayed = !isReady(catalog);
      PointRedData.getInstance().updateManualPoint(button, isReady(catalog));
      button.setClick(() => this.ask('theurgyCatalogLevelUp', { theurgyCatalogId: row.id }, () => this.redraw()));
    }
    parts.btn_info.setClick(() => showBondLevels(this.getUiPanel(), row.name, levelsOf(catalog)));
    parts.list_thes.itemRenderer = (index, cell) => showMember(cell, members[index]);
    parts.list_thes.numItems = members.length;
  }
}

const showMember = (cell: GComponent<PartsOf<typeof artCell>>, member: Catalog['members'][number] | undefined): void => {
  // A missing member has no id and finds no row, so its cell stays as it was.
  const row = LocaleData.getTheurgyById(member?.id);
  if (!row) return;
  // A member the player lacks is drawn at phase 1 and greyed below.
  showArt(cell, row, phaseText(member?.art?.phase ?? 1));
  showArtType(cell, row.type, row.quality);
  cell.grayed = !member?.art;
  // Despite its name, protoId carries the whole table row, which the opened window keeps as it is.
  cell.setClick(() => open('LyTheurgyGroupInfo', { protoId: row }));
};

/** What a catalog raises at a level, and by how much. */
const gainOf = ({ row }: Catalog, level: number): readonly [string, string] => [
  LocaleData.getTheurgAttr(row.attr)?.name ?? '',
  `${row.value.split(',')[level - 1]}%`,
];

/** The colour of a count, the count, and how many it takes. */
const progress = (count: number, needed: number) => [getEnoughColorToHEX(count >= needed), count, needed];

/**
 * Makes one entry for each comma-separated value, so the values also decide how many levels there
 * are: 2,4,6 gives levels 1 to 3. A level counts as reached when as many members as the catalog
 * has stand at the phase it asks for. Level 1 uses a text that names no phase.
 */
const levelsOf = (catalog: Catalog) =>
  catalog.row.value.split(',').map((_value, index) => {
    const level = index + 1;
    const phase = phaseFor(level);
    const count = countAt(catalog, phase);
    const reached = progress(count, catalog.members.length);
    return {
      level: levelText(level),
      condition: level === 1 ? stringFormat(texts.STR24, reached) : stringFormat(texts.STR25, [phase, ...reached]),
      gain: gainOf(catalog, level).join(': '),
      isReached: count >= catalog.members.length,
    };
  });
