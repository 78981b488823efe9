/*
 * Lets the player pick one retainer of the chest's quality and opens the chest with that choice.
 * The chosen id is the shared state: #show sets it along with the details above, the list marks it
 * with a tick, and the button sends it. The first guest is chosen at the start, after the renderer
 * is wired.
 */
import { stringFormat } from '../../foundation/helpers';
import { update } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { bringUp } from '../../shared/ui/animations';
import { getProtoAttr } from '../../shared/ui/retainers';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { type Chest, openChest } from './chests';
import type ui from './LyEliteGiftChoose.ui';
import { type Entry, entryOf, gainText, levelRow, levelText, showFace } from './retainers';

const texts = StrVal.LYELITEMONSTER;
/** Everybody shows what he can do after some levels. */
const shownLevel = 5;

/** Whoever of a quality the player likes best comes to tea. */
export class LyEliteGiftChoose extends ViewLayer<typeof ui> {
  #chosen = '';
  readonly #figure = new SpinePlayer();

  onViewCreate(chest: Chest): void {
    const { group_main } = this.parts;
    const { btn_up, list_allEditMo } = group_main.parts;
    const guests = LocaleData.getRows('EliteMonster.elitemonster').filter(({ quality }) => quality === chest.quality);
    bringUp(this, group_main);
    btn_up.onClick(() =>
      openChest(this, chest, this.#chosen, () => {
        update('LyEliteDraw', { refreshUI: true });
        update('LyEliteDrawGift');
        this.close();
      }),
    );
    list_allEditMo.virtual = true;
    list_allEditMo.itemRenderer = (index, cell) => {
      const proto = guests[index];
      if (!proto) return;
      showFace(cell, entryOf(proto), false);
      // Follows showFace so that these two groups end up hidden whatever it did with them.
      cell.parts.group_grade.visible = cell.parts.group_suip.visible = false;
      cell.parts.label_name.text = proto.name;
      cell.parts.img_gou.visible = proto.id === this.#chosen;
    };
    const choose = (index: number) => {
      // #show stores the new id before the list is drawn again; the other way round, the tick
      // would stay on the previous guest.
      this.#show(guests[index]);
      list_allEditMo.numItems = guests.length;
    };
    list_allEditMo.onClickItem(choose);
    choose(0);
  }

  #show(proto: Entry['proto'] | undefined): void {
    // An index without a guest changes nothing, and the earlier choice stands.
    if (!proto) return;
    const { label_name, label_grade, label_skill, label_skilDes, Loader_qua, list_arrts, loader3d_spine } = this.parts.group_main.parts;
    const row = levelRow(proto.id, shownLevel);
    const skill = LocaleData.getSkillProto(row?.skill_id);
    // Without a level row there is nothing to read, and the empty object stands in for it.
    const gains = getProtoAttr(row ?? {});
    this.#chosen = proto.id;
    label_name.text = proto.name;
    label_grade.text = levelText(shownLevel);
    this.#figure.loadSpineByModelId(null, loader3d_spine, proto.modelId);
    Loader_qua.url = `ui://LyEliteMonster/frame_skill${proto.quality}`;
    label_skill.text = stringFormat(texts.STR33, [skill?.name, row?.skill_level]);
    label_skilDes.text = skill?.desc ?? '';
    // Set anew for each guest, because the renderer holds on to the gains of the one it was made
    // for.
    list_arrts.itemRenderer = (index, { parts: { title } }) => {
      const gain = gains[index];
      title.text = gain ? gainText(gain) : '';
    };
    list_arrts.numItems = gains.length;
  }
}
