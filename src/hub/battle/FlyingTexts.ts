import { ease } from '../../engine/ease';
import { GLoader } from '../../kit/GLoader';
import type { GObject, Point } from '../../kit/GObject';
import { GTextField } from '../../kit/GTextField';
import type { BattleField } from './BattleField';
import type { BattleObject } from './BattleObject';

/** Kinds of flying texts. Those below 100 are words: the package has a picture of each. */
export const DamageTextType = {
  TBaoJi: 1,
  TFanJi: 2,
  TLianJi: 3,
  TShanBi: 4,
  TXiXue: 5,
  TXieTong: 6,
  Damage: 101,
  Cure: 102,
  Skill: 103,
} as const;
export type DamageTextType = (typeof DamageTextType)[keyof typeof DamageTextType];

/** So far from the edges of the screen even a word at its largest is seen whole. */
const margin = 150;

interface Waiting {
  readonly battleObject: BattleObject;
  readonly type: DamageTextType;
  /** An amount, or the name of a skill's picture. */
  readonly num: string | number;
  readonly isCrit: boolean;
}

const fonts = {
  crit: { font: 'ui://CCommon/font_bmp_crit', fontSize: 64, letterSpacing: -20 },
  damage: { font: 'ui://CCommon/font_bmp_damage', fontSize: 48, letterSpacing: -10 },
  cure: { font: 'ui://CCommon/font_bmp_cure', fontSize: 48, letterSpacing: -10 },
} as const;
/** How large a number stands over a head. Its letters are pictures, which no font size makes larger. */
const sizes = { crit: 1.7, damage: 1.5, cure: 1.25 } as const;
/** How far numbers over one head stand apart, and the word over a critical one. */
const lineHeight = 84;
const wordHeight = 104;

const number = (text: string, look: keyof typeof fonts): GTextField => {
  const field = new GTextField();
  Object.assign(field, fonts[look], { autoSize: 'both', text });
  return field;
};
const picture = (name: string | number): GLoader => {
  const loader = new GLoader();
  loader.fit = 'none';
  loader.setSize(320, 120);
  loader.url = `ui://LyBattleMain/${name}`;
  return loader;
};

/** Numbers and words that fly up over the fighters. Those of one place come one after the other. */
export class FlyingTexts {
  readonly #field: BattleField;
  readonly #damageTextWaits = new Map<number, Waiting[]>();
  /** What stands over a head now, by its slot. */
  readonly #standing = new Map<number, readonly GObject[]>();

  constructor(field: BattleField) {
    this.#field = field;
  }

  showDamageText(battleObject: BattleObject, type: DamageTextType, num: string | number = '', isCrit = false): void {
    const { slot } = battleObject.displayInfo;
    const waits = this.#damageTextWaits.get(slot) ?? [];
    this.#damageTextWaits.set(slot, waits);
    waits.push({ battleObject, type, num, isCrit });
    if (waits.length === 1) this.#doShowDamageTextOne(waits);
  }

  #doShowDamageTextOne(waits: Waiting[]): void {
    const next = waits[0];
    if (!next) return;
    const { battleObject, type, num, isCrit } = next;
    const { x, y } = battleObject.getShowDamagePosition();
    const { width } = this.#field.parts.group_start;
    const place = { x: Math.max(margin, Math.min(width - margin, x)), y };
    const following = () => {
      waits.shift();
      this.#doShowDamageTextOne(waits);
    };
    if (type === DamageTextType.Damage || type === DamageTextType.Cure) {
      const look = type === DamageTextType.Cure ? 'cure' : isCrit ? 'crit' : 'damage';
      this.#makeRoom(battleObject.displayInfo.slot);
      const texts = [this.#leap(number(look === 'cure' ? `+${num}` : `${-Number(num)}`, look), place, sizes[look], following)];
      if (isCrit) texts.push(this.#leap(picture(`battle_text${DamageTextType.TBaoJi}`), { x: place.x, y: place.y - wordHeight }, 1));
      this.#standing.set(battleObject.displayInfo.slot, texts);
      return;
    }
    const text = this.#add(picture(type === DamageTextType.Skill ? num : `battle_text${type}`), place);
    const tween = this.#field.getGTween(text);
    const { QuadIn: easeIn, QuadOut: easeOut } = ease;
    if (type === DamageTextType.Skill) {
      const outside = place.x + (battleObject.isLeftSide() ? -200 : 200);
      text.setPosition(outside, place.y - 100);
      text.setScale(0.5);
      text.alpha = 0.5;
      tween.to(0.3, { x: place.x, alpha: 1, scaleX: 1, scaleY: 1 }, { easing: easeOut });
      tween.call(following).delay(0.2).to(0.2, { x: outside, alpha: 0.5 }, { easing: easeIn });
    } else {
      tween.by(0.15, { scaleX: 1, scaleY: 1 }, { easing: easeOut }).by(0.15, { scaleX: -1, scaleY: -1 }, { easing: easeOut });
      tween.call(following).delay(0.2).by(0.2, { y: -120 }, { easing: easeIn });
    }
    this.#field.run(tween.call(() => text.dispose()));
  }

  #add<T extends GObject>(text: T, { x, y }: Point): T {
    text.touchable = false;
    this.#field.parts.group_start.addChild(text);
    text.setPivot(0.5, 0.5, true);
    text.setPosition(x, y);
    return text;
  }

  /** Leaps out of the wound, stands over the head for a moment, and goes up. */
  #leap(text: GObject, place: Point, size: number, landed: () => void = () => {}): GObject {
    this.#add(text, { x: place.x, y: place.y + 110 });
    text.setScale(size / 2);
    const { QuadIn: easeIn, QuadOut: easeOut } = ease;
    const tween = this.#field.getGTween(text);
    tween.to(0.12, { y: place.y, scaleX: 1.4 * size, scaleY: 1.4 * size }, { easing: easeOut });
    tween.to(0.1, { scaleX: size, scaleY: size }, { easing: easeIn }).delay(0.08).call(landed);
    tween.delay(0.4).by(0.2, { y: -90, alpha: -1 }, { easing: easeIn });
    this.#field.run(tween.call(() => text.dispose()));
    return text;
  }

  /** Whatever still stands there moves up. */
  #makeRoom(slot: number): void {
    for (const text of this.#standing.get(slot) ?? [])
      if (!text.isDisposed) this.#field.run(this.#field.getGTween(text).by(0.08, { y: -lineHeight }));
  }
}
