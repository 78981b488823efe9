/*
 * Runs the stable view, where the player leafs through mount kinds, rides or unlocks one, and
 * feeds the mount. Level and stage belong to the one mount from mountNow and not to a kind, so
 * feeding acts the same whichever kind is looked at. The ring reports the chosen kind to #look,
 * which stores it and draws figure, stage and level. costNow is the shared source for the cost
 * line, the red points and the feeding request. After a successful request the view is redrawn
 * from the state.
 */
import type { MountMounttype } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { confirm } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { series } from '../../kit/series';
import { SpineRoldMountPlayer } from '../../shared/SpineRoldMountPlayer';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { offerItem, owned, showCost } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { isTicked, rememberTick } from '../../shared/ui/choices';
import { playOnce } from '../../shared/ui/effects';
import { resistances, strengthAt } from '../../shared/ui/mounts';
import { setButtonIcon } from '../../shared/ui/prices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE, UI_EFF } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyMount.ui';
import { MountRing } from './MountRing';
import { isUnlocked, levelText, mountNow, stageOf } from './mounts';

const texts = StrVal.LYMOUNT;

/** What the next level, or the next stage, takes. */
const costNow = () => {
  const mount = mountNow();
  const stage = stageOf(mount);
  // A missing stage gives NaN here, and a comparison with NaN is false, so the mount then counts
  // as not full.
  const isFull = mount.level >= Number(stage?.mount_level_max);
  const itemId = (isFull ? stage?.stage_item_id : stage?.level_item_id) ?? '';
  const left = Number(stage?.level_sum) - mount.item;
  // A full mount needs the whole stage price. Otherwise the quick tick asks for all that the level
  // still lacks, and no tick for one item: with a level_sum of 100 and 40 in mount.item, that is
  // 60 or 1.
  const needed = isFull ? Number(stage?.stage_sum) : isTicked(FIELD_SV.MOUNT_QUICK) ? left : 1;
  return { isFull, itemId, needed, held: owned(itemId) };
};

/** The stable: the mount is fed and grows, whichever of its kinds is ridden. */
export class LyMount extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.MOUNT_LEVELUP]: { find: ({ group_main }) => group_main.parts.btn_uplevel },
  };

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;

  static isViewRedPointLevelUp(): boolean {
    const model = GameServerData.getInstance();
    if (!model.isActivationSys(SYSYTEM_ID.mount) || !model.isMountOpend()) return false;
    const { isFull, needed, held } = costNow();
    // One item is enough for the point while levels remain, even with the quick tick on; a full
    // mount needs the whole stage price.
    return held >= (isFull ? needed : 1);
  }

  #figure!: SpineRoldMountPlayer;
  #ring!: MountRing;
  /** The kind that is looked at. */
  #kind: MountMounttype | undefined;

  onViewCreate(): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    const { group_main } = this.parts;
    if (!LyMount.isSkipPlayAni) playCommonGroupAni(group_main);
    // The skip holds for one opening only: it is cleared right after it was read, so the next
    // opening plays the animation again.
    LyMount.isSkipPlayAni = false;
    const { group_spine_ram, list_mount, btn_arrow_l, btn_arrow_r } = group_main.parts;
    // The figure must exist before the ring, whose callback #look loads the mount into it.
    this.#figure = new SpineRoldMountPlayer(group_spine_ram).loadSpineRole(LocaleData.getCharShowResInfoSelf());
    this.#hang();
    this.#ring = new MountRing(list_mount, kind => this.#look(kind));
    btn_arrow_l.onClick(() => this.#ring.step(-1));
    btn_arrow_r.onClick(() => this.#ring.step(1));
  }

  #hang(): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, btn_detail, btn_tips, btn_clothes, btn_check, btn_uplevel, btn_upstage, btn_active, btn_used } = group_main.parts;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_detail.onClick(() => open('LyGuideDetail', { title: texts.STR1, detail: LocaleData.getMountRoot().detail }));
    btn_tips.onClick(() => open('LyMountAttr', { mount: mountNow() }));
    btn_clothes.onClick(() => open('LyMountSkin'));
    PointRedData.getInstance().registerPoint(btn_clothes, PointRedType.LyMountSkin);
    rememberTick(btn_check, FIELD_SV.MOUNT_QUICK);
    // The tick changes what costNow returns as needed, so the cost has to be drawn again.
    btn_check.onClick(() => this.#showLevel());
    btn_uplevel.onClick(() => this.#feed());
    // The same view as behind btn_tips, but with a callback, which gives it the button that raises
    // the stage.
    btn_upstage.onClick(() => open('LyMountAttr', { mount: mountNow(), callback: () => this.#grow(0) }));
    btn_active.onClick(() => this.#unlock());
    btn_used.onClick(() => this.#ride());
  }

  override redraw(): void {
    this.#ring.redraw();
    if (this.#kind) this.#look(this.#kind);
  }

  /** The look that is worn covers all kinds. */
  #look(kind: MountMounttype): void {
    this.#kind = kind;
    this.parts.group_main.parts.label_name.text = kind.name;
    this.#figure.loadSpineMount(LocaleData.getMountShowResInfo(kind.id, mountNow().cid));
    this.#showStage(kind);
    this.#showLevel();
  }

  #showStage(kind: MountMounttype): void {
    const mount = mountNow();
    const stage = stageOf(mount);
    const { parts } = this.parts.group_main;
    // The table id is turned into a number, because the strict comparison with tid would fail on a
    // string.
    const isRidden = Number(kind.id) === mount.tid;
    const isOwned = isUnlocked(mount, kind);
    const own = StrVal.ENTITI_NAMES[Number(kind.resis)];
    parts.label_singer.text = own ? stringFormat(texts.STR3, [own, stage?.al_resis]) : texts.STR4;
    parts.label_used.text = isRidden ? texts.STR2 : '';
    // An owned kind shows either btn_used or, when it is ridden, just the text of label_used; a
    // locked one shows btn_active with its price.
    parts.btn_used.visible = isOwned && !isRidden;
    parts.btn_active.visible = !isOwned;
    setButtonIcon(parts.btn_active, bonusType.stone, kind.count);
    series(this.parts.group_main, 'label_attr').forEach((label, index) => {
      label.text = stringFormat(texts.STR3, [resistances[index], stage?.resis]);
    });
  }

  #showLevel(): void {
    const mount = mountNow();
    const stage = stageOf(mount);
    if (!stage) return;
    const { parts } = this.parts.group_main;
    const [values, coming] = [strengthAt(stage, mount.level), strengthAt(stage, mount.level + 1)];
    const rows = [
      [parts.label_base1, parts.label_base1n],
      [parts.label_base2, parts.label_base2n],
      [parts.label_base3, parts.label_base3n],
    ] as const;
    for (const [index, [now, next]] of rows.entries()) {
      now.text = `${StrVal.EQUIPATTR_NAMES[index]}${values[index]}`;
      next.text = `${coming[index]}`;
    }
    parts.label_stagelevel.text = levelText(mount);
    // At level 24 of 30 this tells 6.
    parts.label_desc.text = stringFormat(texts.STR14, [Number(stage.mount_level_max) - mount.level]);
    this.#showCost(Number(stage.level_sum));
  }

  #showCost(levelSum: number): void {
    const { bar_progress, loader_icon, label_need, group_level, btn_uplevel, btn_upstage } = this.parts.group_main.parts;
    const { isFull, itemId, needed, held } = costNow();
    bar_progress.max = levelSum;
    // At the top level the bar is drawn full, whatever mount.item holds.
    bar_progress.value = isFull ? levelSum : mountNow().item;
    showCost(loader_icon, label_need, itemId, needed);
    group_level.visible = !isFull;
    btn_upstage.visible = isFull;
    const dots = PointRedData.getInstance();
    // A single item lights the feeding button, while the stage button waits for the full price.
    dots.updateManualPoint(btn_uplevel, held > 0);
    dots.updateManualPoint(btn_upstage, held >= needed);
  }

  #feed(): void {
    const { needed, held } = costNow();
    // Feeds what is held, up to what is needed: 60 needed and 25 held gives 25. With nothing held
    // it still sends 1 and not 0, because 0 would ask for the next stage.
    this.#grow(Math.max(1, Math.min(needed, held)));
  }

  /** Feeds so many items; 0 raises the stage. */
  #grow(count: number): void {
    // Read before the request, so the last callback judges by the amounts from before it when it
    // decides whether to offer the item.
    const { itemId, needed, held } = costNow();
    this.ask(
      'mountUpgrades',
      { count },
      () => {
        playOnce(this.parts.group_main.parts.loader_spine_exp, LocaleData.getModelShowInfo(UI_EFF.loader_spine_exp).spine);
        this.#changed();
      },
      () => {
        if (count === 0 || held < needed) offerItem(itemId, () => this.#showLevel());
      },
    );
  }

  #unlock(): void {
    // Held in a constant, so the confirmed request concerns the kind that was asked about, even if
    // #kind has changed since.
    const kind = this.#kind;
    if (!kind) return;
    confirm(stringFormat(texts.STR15, [kind.count, getItemIconUrl(bonusType.stone)]), () =>
      this.ask('mountUnlock', { tid: kind.id }, () => this.redraw()),
    );
  }

  #ride(): void {
    if (this.#kind) this.ask('mountCat', { tid: this.#kind.id }, () => this.#changed());
  }

  /** The hub shows it too. */
  #changed(): void {
    this.redraw();
    update('LyMainPage', { upShowUi: true });
  }
}
