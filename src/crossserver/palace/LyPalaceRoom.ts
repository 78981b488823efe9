/*
 * Shows one palace and lets the visitor page through its holders, like the palace and open its
 * roll. The list of holders is taken from the model at each redraw, and one index says who is on
 * stage. Arrows and redraws both go through #select, which alone moves the index and paints the
 * holder. A palace without holders shows the empty notice in place of the stage and has no like
 * button.
 */
import type { PalaceInfo, Reply } from '#generated/messages';
import type { PalacePalace } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { homeName } from '../../foundation/platform';
import { fetch } from '../../foundation/request';
import { open } from '../../foundation/views';
import { leadToChat, showNewestLine } from '../../shared/ui/chat';
import { showSpine } from '../../shared/ui/effects';
import { showFigure } from '../../shared/ui/figures';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { setGroupTitle } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import type ui from './LyPalaceRoom.ui';
import { model, showLike, texts, thank, tryLike } from './palaces';

/** One palace, with those who have moved in during the last days. */
export class LyPalaceRoom extends ViewLayer<typeof ui> {
  #palace!: PalacePalace;
  /**
   * Replaced as a whole at each redraw; #index points into this list and has no meaning without
   * it.
   */
  #holders: readonly PalaceInfo[] = [];
  #index = 0;

  onViewCreate({ palaceItem }: { readonly palaceItem: PalacePalace }): void {
    this.#palace = palaceItem;
    const { btn_close, btn_yinghaolu, btn_dianzan, group_chat, group_main, loader_title } = this.parts;
    const { btn_arrowbigL, btn_arrowbigR, graph_player } = group_main.parts;
    btn_close.parts.loader_name.url = `ui://LyPalace/word_${palaceItem.id}`;
    btn_close.onClick(() => this.close());
    btn_yinghaolu.onClick(() => this.#openRoll());
    btn_dianzan.onClick(() => tryLike(() => this.#like(), palaceItem.id));
    btn_arrowbigL.onClick(() => this.#select(this.#index - 1));
    btn_arrowbigR.onClick(() => this.#select(this.#index + 1));
    // Reads the index at the time of the tap, so it follows the arrows.
    graph_player.onClick(() => onShowPlayerInfo(this.#holders[this.#index]?.playerId ?? ''));
    leadToChat(group_chat, { activityId: null });
    // A change of one's own likes touches only the button; the holders stay as they are.
    this.registerRequest(() => showLike(btn_dianzan, palaceItem.id), 'onPalaceMyInfoChange');
    // One plate belongs to the stage, the other to the empty palace. Both are set once, and redraw
    // decides which is seen.
    for (const plate of [group_main.parts.loader_title, loader_title]) setGroupTitle(plate, undefined, palaceItem.titleId);
    this.redraw();
  }
  override onViewUpdate({ isChatRoomMsg, isRenewed }: { readonly isChatRoomMsg?: boolean; readonly isRenewed?: boolean } = {}): void {
    if (isChatRoomMsg) showNewestLine(this.parts.group_chat);
    if (isRenewed) this.redraw();
  }

  /** Whoever is looked at stays in sight, unless he has moved out. */
  override redraw(): void {
    const { btn_dianzan, group_main, img_empty, loader_title } = this.parts;
    // Has to be read before the list is replaced, while the index still fits the old one.
    const { playerId } = this.#holders[this.#index] ?? {};
    this.#holders = model().getPalaceInfos(this.#palace.id);
    showLike(btn_dianzan, this.#palace.id);
    btn_dianzan.visible = group_main.visible = this.#holders.length > 0;
    img_empty.visible = loader_title.visible = !group_main.visible;
    // With A, B, C and C on stage, the leaving of A gives B, C and index 1. If C himself has left,
    // findIndex gives -1 and the first holder is shown. The same happens on the first call, when
    // nobody was on stage yet.
    this.#select(
      Math.max(
        0,
        this.#holders.findIndex(holder => holder.playerId === playerId),
      ),
    );
  }

  #select(index: number): void {
    const holder = this.#holders[index];
    // An index outside the list changes nothing, so the arrows may pass index - 1 and index + 1
    // unchecked.
    if (!holder) return;
    this.#index = index;
    const { parts } = this.parts.group_main;
    const { name = '', level, phase, serverId, summonPetProtoId, elitemonster = [] } = holder.playerInfo;
    parts.btn_arrowbigL.visible = index > 0;
    parts.btn_arrowbigR.visible = index < this.#holders.length - 1;
    parts.label_level.text = stringFormat(texts.STR4, [level]);
    parts.label_name.text = name;
    parts.label_server.text = homeName(serverId);
    parts.loader_phase.url = `ui://CCommon/phase${phase}`;
    const { group_spine_ram, loader_spine_pet1 } = parts;
    showFigure({ group_spine_ram, loader_spine_pet: loader_spine_pet1 }, { ...holder.playerInfo, petProtoId: summonPetProtoId });
    const guards = [parts.loader_spine_elite1, parts.loader_spine_elite2, parts.loader_spine_elite3];
    // All three are emptied first, since the next holder may have fewer guards and the old ones
    // would stay.
    for (const guard of guards) guard.freeSpine();
    // Somebody alone stands at the right.
    const places = elitemonster.length === 1 ? guards.slice(1) : guards;
    // Two retainers take the first two places, left and right. A single one takes the second
    // place, at the right, because the first is cut off. Beyond three there is no place, and an
    // unknown one leaves his place empty.
    for (const [place, guard] of places.entries()) {
      const retainer = elitemonster[place] && LocaleData.getEliteMonsterProto(elitemonster[place].protoId);
      if (!retainer) continue;
      const { spine, skin } = LocaleData.getModelShowInfo(retainer.modelId);
      showSpine(guard, spine, { skin, animation: SPINE_ANI_NAME.stand });
    }
  }

  #openRoll(): void {
    // The id is text in the table, but this request wants a number. The roll gets the holders as
    // they are when the answer comes.
    this.ask('palaceGetHistoryInfo', { palaceId: Number(this.#palace.id) }, ({ palaceHistoryInfo }) =>
      open('LyPalaceRank', { recordInfos: palaceHistoryInfo, palaceInfos: this.#holders }),
    );
  }

  #like(): void {
    const { id } = this.#palace;
    // The button is repainted before the thanks, so it already shows the new state when they
    // close.
    const liked = ({ stone }: Reply<'palaceLike'>) => {
      showLike(this.parts.btn_dianzan, id);
      thank(id, stone);
    };
    // Nobody tells who has moved out.
    this.ask('palaceLike', { likeType: 2, param: id }, liked, () => fetch('palaceGetInfo', {}));
  }
}
