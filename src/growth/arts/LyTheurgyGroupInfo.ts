/*
 * Compares an art as it stands now with the same art at the highest phase and level. The table row
 * must be kept first, because both halves read it. The upper half is redrawn from the player's
 * record, while the lower half depends on the row alone and is filled once.
 */
import type { TheurgyTheurgy } from '#generated/tables';
import { open } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { artPhaseText, artSkill } from '../../shared/ui/arts';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { gainsAt, showAbout, topLevel, topPhase } from './arts';
import type ui from './LyTheurgyGroupInfo.ui';

/** A member of a catalog: as the player has it, or would begin with it, and as it will be one day. */
export class LyTheurgyGroupInfo extends ViewLayer<typeof ui> {
  #row!: TheurgyTheurgy;

  onViewCreate({ protoId }: { readonly protoId: TheurgyTheurgy }): void {
    this.#row = protoId;
    bringUp(this, this.parts.main);
    this.#showTop();
    this.redraw();
  }

  override redraw(): void {
    const { main } = this.parts;
    const { id, type } = this.#row;
    const owned = GameServerData.getInstance().getTheurgyByProto(id);
    // An art the player lacks is described as a new one, at level 1 and phase 1.
    const art = owned ?? { cfgId: id, type, level: 1, phase: 1 };
    showAbout(main, art);
    main.parts.group_item.parts.group_type.visible = false;
    main.parts.label_skillDes.parts.label_skillDes.text = artSkill(id, art.phase)?.desc ?? '';
    main.parts.btn_up.visible = owned !== null;
    // Without an owned art there is nothing to open, so the handler is cleared along with hiding
    // the button.
    main.parts.btn_up.setClick(owned ? () => open('LyTheurgyInfo', { theurgyInst: owned }) : undefined);
  }

  #showTop(): void {
    const { parts } = this.parts.main;
    const { id, type } = this.#row;
    const phase = topPhase();
    parts.label_des2.text = artPhaseText(type, phase);
    parts.label_skillDes2.text = artSkill(id, phase)?.desc ?? '';
    [parts.label_gj2.text, parts.label_sm2.text, parts.label_fy2.text] = gainsAt(topLevel());
  }
}
