/*
 * Lists the bonuses that refining phases unlock and lets the player activate them. redraw reads
 * phase and addId afresh, sets the renderer, fills the list and then sums the active bonuses into
 * two totals. A successful activation leads back to redraw, so buttons and totals change together.
 */
import type { EquipRefineAdd } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyEquipRefineBrokenLens.ui';

/** Less damage taken; everything else is more damage dealt. */
const isShield = ({ attr }: EquipRefineAdd): boolean => attr === '1';

/** The bonuses that phases of refining open. They are activated one after the other. */
export class LyEquipRefineBrokenLens extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    bringUp(this, this.parts.main);
    this.redraw();
  }

  override redraw(): void {
    const { list_all, label_js, label_as } = this.parts.main.parts;
    const { phase, addId } = GameServerData.getInstance().getPlayerFullInfo().equipRefineInfo;
    const bonuses = LocaleData.getRows('EquipRefine.add');
    list_all.itemRenderer = (index, { parts: { loader_icon, label_desc, label_tj, btn_act, img_a } }) => {
      const bonus = bonuses[index];
      if (!bonus) return;
      const [kind, icon] = isShield(bonus) ? ['最终减伤', 'frame_zuizhongjianshang'] : ['最终增伤', 'frame_zuizhongzengshang'];
      label_desc.text = stringFormat(StrVal.LYEQUIPREFINE.STR6, [kind, bonus.value]);
      loader_icon.url = `ui://LyMainPage/${icon}`;
      label_tj.text = stringFormat(StrVal.LYEQUIPREFINE.STR7, [bonus.phase]);
      // Treats the first addId rows as active: with addId 2 these are index 0 and 1. That agrees
      // with the totals below, which compare ids, as long as the ids run from 1 in table order.
      const isActive = index < addId;
      img_a.visible = isActive;
      btn_act.visible = !isActive;
      btn_act.enabled = phase >= Number(bonus.phase);
      // The request names no bonus, so the row that was tapped is not passed on.
      btn_act.setClick(() => this.ask('equipRefineActivateAdd', {}, () => this.redraw()));
    };
    setFguiGlistDelayNumItems(list_all, bonuses.length);
    const active = bonuses.filter(({ id }) => Number(id) <= addId);
    label_js.text = `+${sum(active.filter(isShield))}%`;
    label_as.text = `+${sum(active.filter(bonus => !isShield(bonus)))}%`;
  }
}

/**
 * Table values are converted before adding, since joined text would give 23 for 2 and 3. No
 * bonuses give 0.
 */
const sum = (bonuses: readonly EquipRefineAdd[]): number => bonuses.reduce((total, { value }) => total + Number(value), 0);
