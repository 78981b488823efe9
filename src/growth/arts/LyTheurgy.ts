/*
 * Shows the arts a player owns: what is worn of each type in a slot, the idle ones on a shelf that
 * follows the selected tab. Opening wires the buttons and the list renderer, asks the server to
 * complete arts whose fragments suffice, then draws. `redraw` sorts the idle arts into one shelf
 * per slot and sets the slots; the renderer, the tab handler and the empty picture read those same
 * shelves. Taps on a slot or a cell open `LyTheurgyInfo` with that art.
 */
import { AudioManager } from '../../foundation/AudioManager';
import type { GuideLines } from '../../foundation/guide';
import { after } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { Events } from '../../kit/events';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { showArt, showArtSlot } from '../../shared/ui/arts';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Theurgy } from '../../state/model/records';
import { PointRedData } from '../../state/PointRedData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { levelText, theRedPoint, theurgyInfo, typeSealNumber } from './arts';
import type ui from './LyTheurgy.ui';

const texts = StrVal.LYTHEURGY;
const backdrop = 'jm_miji_zhuye';

/**
 * An art without a table row gives NaN here. A NaN difference is falsy, so the sort in `redraw`
 * then falls through to the order by `cfgId`.
 */
const qualityOf = ({ cfgId }: Theurgy): number => Number(LocaleData.getTheurgyById(cfgId)?.quality);

/** The study: an art of each type is worn, the others lie on their shelves. */
export class LyTheurgy extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.THEURG_CALL]: { find: ({ main }) => main.parts.btn_draw, opens: 'LyTheurgyDraw' },
  };

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;

  static readonly theRedPoint = theRedPoint;
  static readonly typeSealNumber = typeSealNumber;
  /**
   * A locked system answers false before the arts are looked at. Status 1 alone counts here, while
   * the slots take any status but 0.
   */
  static isNoUpSeal(): boolean {
    return (
      GameServerData.getInstance().isActivationSys(SYSYTEM_ID.theurgy) &&
      theurgyInfo().theurgies.some(art => art.status === 1 && theRedPoint(art))
    );
  }

  /** What is not worn, by type. */
  #shelves: readonly (readonly Theurgy[])[] = [];

  onViewCreate(): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    const { btn_back, main } = this.parts;
    btn_back.onClick(() => this.close());
    if (!LyTheurgy.isSkipPlayAni) playCommonGroupAni(main);
    // Cleared as soon as it has been read, so a skip set from outside holds for one opening.
    LyTheurgy.isSkipPlayAni = false;
    new SpinePlayer().loadSpine(study => study.playAnimation(backdrop, true), main.parts.loader_3d_effect, backdrop);
    this.#hang();
    // The renderer has to be in place before `redraw` gives the list its number of items.
    this.#buildShelf();
    // The answers come later than the first drawing, which is why `#unlock` brings a `redraw` of
    // its own.
    this.#unlock();
    this.redraw();
  }

  override onViewDestroy(): void {
    update('LyMainPage', { upShowUi: true });
  }

  #hang(): void {
    const { btn_close, btn_what, btn_draw, btn_group } = this.parts.main.parts;
    btn_close.onClick(() => this.close());
    btn_what.onClick(() => open('LyGuideDetail', { title: texts.STR34, detail: LocaleData.getTheurgyRoot().gameplayGuide }));
    btn_draw.onClick(() => open('LyTheurgyDraw'));
    btn_group.onClick(() => open('LyTheurgyGroup'));
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_draw, PointRedType.LyTheurgyDrawBtn);
    dots.registerPoint(btn_group, PointRedType.LyTheurgyGroup);
  }

  #buildShelf(): void {
    const { main } = this.parts;
    const { con_type, list_theurgy } = main.parts;
    series(main, 'btn_').forEach((tab, index) => {
      tab.title = StrVal.LYTHEURGYNMAE[index] ?? '';
    });
    // Another tab needs no new sorting: the shelves stay as they are and another one is shown.
    con_type.on(Events.STATUS_CHANGED, () => this.#showShelf());
    list_theurgy.itemRenderer = (index, cell) => {
      // The shelf is looked up at rendering time, so one renderer serves every tab. A cell without
      // an art or a table row is left untouched.
      const art = this.#shelf[index];
      const row = art && LocaleData.getTheurgyById(art.cfgId);
      if (!row) return;
      showArt(cell, row, levelText(art.level));
      cell.parts.img_new.visible = art.new === true;
      cell.setClick(() => open('LyTheurgyInfo', { theurgyInst: art }));
    };
  }

  /** Enough fragments become the art itself. */
  #unlock(): void {
    const { theurgies, theurgyFrag } = theurgyInfo();
    // Without a row for phase 1 this is NaN, no count reaches it, and nothing is asked for.
    const needed = Number(LocaleData.getTheurgPhase(1)?.fragAmount);
    // Fragments of an art already owned are passed over, however many there are; `protoId` and
    // `cfgId` name the same art.
    const ripe = theurgyFrag.filter(({ protoId, count }) => count >= needed && !theurgies.some(({ cfgId }) => cfgId === protoId));
    if (!ripe.length) return;
    // Handed over for both outcomes, so a refused request also counts as answered. Three ripe arts
    // thus lead to one redraw, not three.
    const answered = after(ripe.length, () => this.redraw());
    for (const { protoId } of ripe) this.ask('theurgyBreakthrough', { theurgyId: protoId }, answered, answered);
  }

  /**
   * Before the first `redraw`, or with no tab selected, this is an empty shelf rather than
   * undefined.
   */
  get #shelf(): readonly Theurgy[] {
    return this.#shelves[this.parts.main.parts.con_type.selectedIndex] ?? [];
  }

  override redraw(): void {
    const { theurgies } = theurgyInfo();
    // Best quality first, then the lower `cfgId`: arts 7 (quality 3), 9 (quality 4) and 5 (quality
    // 3) lie as 9, 5, 7.
    const idle = theurgies
      .filter(({ status }) => status === 0)
      .toSorted((one, other) => qualityOf(other) - qualityOf(one) || one.cfgId - other.cfgId);
    const slots = series(this.parts.main, 'loader_use');
    // Types count from 1 and places from 0, so type 3 lies on shelf 2. The tabs have to keep the
    // same order as the slots.
    this.#shelves = slots.map((_slot, place) => idle.filter(({ type }) => type === place + 1));
    slots.forEach((slot, place) => {
      // Should two arts of a type be marked as worn, the later one in the list takes the slot.
      const worn = theurgies.findLast(({ status, type }) => status !== 0 && type === place + 1);
      showArtSlot(slot, place, worn);
      slot.setClick(worn && (() => open('LyTheurgyInfo', { theurgyInst: worn })));
      // An empty slot is set to false explicitly, which puts out the dot of an art that was taken
      // off.
      PointRedData.getInstance().updateManualPoint(slot, worn !== undefined && theRedPoint(worn));
    });
    // Comes last, since it counts the shelves filled above.
    this.#showShelf();
  }

  #showShelf(): void {
    const { list_theurgy, img_no } = this.parts.main.parts;
    list_theurgy.numItems = this.#shelf.length;
    img_no.visible = this.#shelf.length === 0;
  }
}
