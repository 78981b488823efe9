/*
 * Shows damage, healing, skill names and words as short tweens over the fighters, with one queue
 * for each slot. showDamageText appends to the queue and starts it only if it was idle; from then
 * on each text starts its successor as soon as it stands. The text on show stays at the head until
 * that moment, so the length of the queue also tells whether it is running.
 */
import { ease } from '../../engine/ease';
import { GLoader } from '../../kit/GLoader';
import type { GObject } from '../../kit/GObject';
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
  /**
   * Kept instead of a position, because the place is asked for only when the text's turn comes.
   */
  readonly battleObject: BattleObject;
  readonly type: DamageTextType;
  /** An amount, or the name of a skill's picture. */
  readonly num: string | number;
  /**
   * Heeded for Damage only, where it chooses the larger font.
   */
  readonly isCrit: boolean;
}

const fonts = {
  crit: { font: 'ui://CCommon/font_bmp_crit', fontSize: 64, letterSpacing: -20 },
  damage: { font: 'ui://CCommon/font_bmp_damage', fontSize: 48, letterSpacing: -10 },
  cure: { font: 'ui://CCommon/font_bmp_cure', fontSize: 48, letterSpacing: -10 },
} as const;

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

const textOf = ({ type, num, isCrit }: Waiting): GObject => {
  // The amount comes in as a positive loss and is shown with a minus: '350' becomes -350, while
  // '0' stays 0.
  if (type === DamageTextType.Damage) return number(`${-Number(num)}`, isCrit ? 'crit' : 'damage');
  if (type === DamageTextType.Cure) return number(`+${num}`, 'cure');
  // A skill brings the name of its picture along; a word finds it by its number, so TFanJi shows
  // battle_text2.
  return picture(type === DamageTextType.Skill ? num : `battle_text${type}`);
};

/** Numbers and words that fly up over the fighters. Those of one place come one after the other. */
export class FlyingTexts {
  readonly #field: BattleField;
  /**
   * Queues by slot. An emptied one stays in the map and is used again.
   */
  readonly #damageTextWaits = new Map<number, Waiting[]>();

  constructor(field: BattleField) {
    this.#field = field;
  }

  showDamageText(battleObject: BattleObject, type: DamageTextType, num: string | number = '', isCrit = false): void {
    const { slot } = battleObject.displayInfo;
    const waits = this.#damageTextWaits.get(slot) ?? [];
    this.#damageTextWaits.set(slot, waits);
    waits.push({ battleObject, type, num, isCrit });
    // A length of 1 means that nothing was running. With more, the text at the head will call this
    // one up.
    if (waits.length === 1) this.#doShowDamageTextOne(waits);
  }

  #doShowDamageTextOne(waits: Waiting[]): void {
    const next = waits[0];
    if (!next) return;
    const { battleObject, type } = next;
    const place = battleObject.getShowDamagePosition();
    const { group_start } = this.#field.parts;
    // Held within the margins: on a width of 750, an x of 40 becomes 150 and one of 700 becomes
    // 600.
    const x = Math.max(margin, Math.min(group_start.width - margin, place.x));
    const text = group_start.addChild(textOf(next));
    text.touchable = false;
    text.setPivot(0.5, 0.5, true);
    text.setPosition(x, place.y);
    const { QuadIn: easeIn, QuadOut: easeOut } = ease;
    const tween = this.#field.getGTween(text);
    /** Once it stands, the next one begins. */
    const stand = (steps: typeof tween) =>
      steps
        .call(() => {
          // Removed only now, not when it was read, or a text arriving meanwhile would find the
          // queue empty and start beside this one.
          waits.shift();
          this.#doShowDamageTextOne(waits);
        })
        .delay(0.2);
    if (type === DamageTextType.Skill) {
      const outside = x + (battleObject.isLeftSide() ? -200 : 200);
      text.setPosition(outside, place.y - 100);
      text.setScale(0.5);
      text.alpha = 0.5;
      stand(tween.to(0.3, { x, alpha: 1 }, { easing: easeOut })).to(0.2, { x: outside, alpha: 0.5 }, { easing: easeIn });
    } else if (type === DamageTextType.Damage || type === DamageTextType.Cure) {
      text.y += 200;
      text.setScale(2.5);
      text.alpha = 0.5;
      stand(tween.to(0.3, { y: place.y, scaleX: 1, scaleY: 1, alpha: 1 }, { easing: easeOut })).by(0.2, { y: -120 }, { easing: easeIn });
    } else {
      // Grows from 1 to 2 and back to 1, which takes 0.3 seconds like the entrance of the other
      // kinds.
      const pulse = tween.by(0.15, { scaleX: 1, scaleY: 1 }, { easing: easeOut }).by(0.15, { scaleX: -1, scaleY: -1 }, { easing: easeOut });
      stand(pulse).by(0.2, { y: -120 }, { easing: easeIn });
    }
    // Each kind lasts 0.7 seconds in all, while its successor starts after 0.3, so texts of one
    // slot overlap and each has to dispose of itself.
    this.#field.run(tween.call(() => text.dispose()));
  }
}
