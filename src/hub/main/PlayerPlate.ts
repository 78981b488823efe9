import { AudioManager } from '../../foundation/AudioManager';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { ResourceManager } from '../../foundation/ResourceManager';
import { loadSpineEffAndShow, playOnce } from '../../shared/ui/effects';
import { LocaleData } from '../../state/LocaleData';
import { ENTITIATTR } from '../../vocabulary/constants/battle';
import { AUDIO_SOURCE, UI_EFF } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import { expOf } from '../stage/breakthrough';
import type { Fishing } from './Fishing';
import { type Hub, model, player } from './hub';

const texts = StrVal.LYMAINPAGE;
const shownAttrs = [ENTITIATTR.FINAL_HP, ENTITIATTR.FINAL_ATTACK, ENTITIATTR.FINAL_DEFENSE, ENTITIATTR.FINAL_SPEED];
const liftingLight = 'ui_zhujiemian_jueseshengji';
/** For who has not chosen a frame. */
const plainFrame = 1;

/** Who the player is: name, level, power, what they own, and how strong that makes them. */
export class PlayerPlate {
  /** The level shown last; none before the first display. */
  oldLevel = -1;
  readonly #hub: Hub;
  readonly #rod: Pick<Fishing, 'rest' | 'wake'>;
  #exp = 0;

  constructor(hub: Hub, rod: Pick<Fishing, 'rest' | 'wake'>) {
    this.#hub = hub;
    this.#rod = rod;
    hub.parts.list_basicAttr.itemRenderer = (index, line) => {
      const attr = shownAttrs[index] ?? ENTITIATTR.FINAL_HP;
      line.parts.title.text = stringFormat(texts.STR6, [StrVal.ENTITI_NAMES[attr], nToFStr(model().getEntityPlayerAttr(attr) ?? 0)]);
    };
  }

  onPlayerShow(): void {
    const { base } = player();
    const { label_name, label_combatPower, btn_evolution, group_headtop } = this.#hub.parts;
    label_name.text = base.name;
    btn_evolution.title = stringFormat(texts.STR12, [base.evolutionLevel]);
    const { icon } = LocaleData.getCharShowResInfoSelf();
    const { group_icon, loader_frame } = group_headtop.parts.group_head.parts;
    group_icon.parts.loader_icon.url = icon && `ui://CCommon/${icon}`;
    loader_frame.url = `ui://CCommon/head_${base.avatarBorder || plainFrame}`;
    label_combatPower.text = nToFStr(base.combatPower);
    // Who has become stronger has other attributes too.
    this.loadAttr();
  }

  onPlayerAttrChanged(): void {
    const { level, chance, stone, money } = player().base;
    const { label_level, label_chance, label_stone, label_money, btn_operate } = this.#hub.parts;
    this.#showExp();
    if (level !== this.oldLevel && this.oldLevel !== -1) this.#celebrateLevel(level);
    this.oldLevel = level;
    label_level.text = stringFormat(texts.STR3, [level, LocaleData.getPlayerGrowByLevel(level)?.name]);
    label_chance.text = chance;
    label_stone.text = stone;
    label_money.text = money;
    btn_operate.parts.label_physical.text = model().getItemCountByProtoId(LocaleData.getEvolutionRoot().staminaItemId);
  }

  loadAttr(): void {
    this.#hub.parts.list_basicAttr.numItems = shownAttrs.length;
  }

  #showExp(): void {
    const { exp, level } = player().base;
    const { bar_exp, loader_spine_exp } = this.#hub.parts;
    if (this.oldLevel !== -1 && exp !== this.#exp) loadSpineEffAndShow(loader_spine_exp, UI_EFF.loader_spine_exp, false);
    this.#exp = exp;
    const needed = expOf(level);
    bar_exp.max = needed || 1;
    // Where nothing more can be reached the bar is full.
    bar_exp.value = needed ? exp : 1;
  }

  /** Nobody fishes while the light rises; the level that is written over it stays a little longer. */
  #celebrateLevel(level: number): void {
    const { loader_spine_upLevel, loader_spine_levelUp, group_risen, ani_risen } = this.#hub.parts;
    this.#rod.rest();
    group_risen.parts.label_risen.text = stringFormat(texts.STR9, [level]);
    ani_risen.play();
    AudioManager.playEFT(AUDIO_SOURCE.EFF_PLAYER_LEVEL);
    // Ready before the first light ends, or the figure stands in the dark between the two.
    ResourceManager.prepareSpines(liftingLight);
    playOnce(loader_spine_upLevel, 'jm_zjm_shengji_1', undefined, () =>
      playOnce(loader_spine_levelUp, liftingLight, undefined, () => this.#rod.wake()),
    );
  }
}
