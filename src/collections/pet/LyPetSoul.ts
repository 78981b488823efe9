/*
 * Shows the steps of a pet's soul as a ladder, the cost of the next step and how many steps of
 * each kind are reached, and asks for the next step when btn_soul is pressed. Only the pet's id
 * and position are kept; the pet itself is looked up again at each read, so redraw shows its
 * present state. A click on a step or on a count opens LyPetSoulSkill, while a place without a
 * passive makes redraw open LyPetSoulBuff.
 */
import type { PetSoulSculpting } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { bringUp } from '../../shared/ui/animations';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPetSoul.ui';
import { petOf, showFigure } from './pets';
import { attributeLine, brings, gainNames, type SoulGain, soulGains } from './souls';

/**
 * Taken from the layout's own list cell, so a part renamed there fails to compile in showStep
 * instead of going missing at run time.
 */
type Step = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_soul']['cell']['parts']>;

interface Params {
  readonly petId: number;
  /** Its place in the list of pets. */
  readonly petPosition: number;
}

const texts = StrVal.LYPET;

/** The way of a pet's soul to the stars, step by step. */
export class LyPetSoul extends ViewLayer<typeof ui> {
  #petId = 0;
  #petPosition = 0;

  onViewCreate({ petId, petPosition }: Params): void {
    this.#petId = petId;
    this.#petPosition = petPosition;
    const { group_main } = this.parts;
    const { btn_soul, loader_spine } = group_main.parts;
    bringUp(this, group_main);
    btn_soul.onClick(() => this.#condense());
    series(group_main, 'btn_skill').forEach((button, place) => {
      button.onClick(() => this.#explain(soulGains[place] ?? 1));
    });
    const pet = petOf(petId);
    if (pet) showFigure(loader_spine, pet);
    this.redraw();
  }

  get #soulLevel(): number {
    return petOf(this.#petId)?.soulLevel ?? 0;
  }
  /** From the first to the last. */
  get #steps(): readonly PetSoulSculpting[] {
    return LocaleData.getPetSoulSculpting(petOf(this.#petId)?.protoId ?? 0);
  }
  /**
   * The step one above the present level: a pet at 0 gets the step of level 1. It is undefined
   * once no such step exists, which hides the cost and stops #condense before it asks.
   */
  get #next(): PetSoulSculpting | undefined {
    return this.#steps.find(({ level }) => Number(level) === this.#soulLevel + 1);
  }

  override redraw(): void {
    this.parts.group_main.parts.label_name.text = stringFormat(texts.STR41, [this.#soulLevel]);
    this.#showSteps();
    this.#showCost();
    this.#showCounts();
    this.#offerPassive();
  }

  /** The way leads upwards, so the last step comes first. */
  #showSteps(): void {
    const { list_soul } = this.parts.group_main.parts;
    const steps = [...this.#steps].reverse();
    const soulLevel = this.#soulLevel;
    list_soul.itemRenderer = (index, cell) => {
      const step = steps[index];
      if (!step) return;
      const { c1, let_top1, let_top2 } = cell.parts;
      c1.selectedIndex = index % 2;
      let_top1.visible = let_top2.visible = index > 0;
      cell.grayed = Number(step.level) > soulLevel;
      const gain = showStep(cell, step);
      cell.setClick(() => this.#explain(gain));
    };
    list_soul.numItems = steps.length;
    // The index of the reached step in the reversed list, if levels run from 1 without gaps. With
    // 20 steps and level 5 it is 15, and the scroll goes to 14, the step of level 6 that comes
    // next. Level 0 is counted as 1, and at level 20 the index would fall to -1, so it is held at
    // 0.
    const reached = steps.length - Math.max(1, soulLevel);
    list_soul.scrollToItem(Math.max(0, reached - 1), true, true);
  }

  #showCost(): void {
    const { group_item } = this.parts.group_main.parts;
    const { loader_item, label_number } = group_item.parts;
    // Reads the first entry of costID alone, and in it the second and third fields:
    // '1,205,10;1,206,3' would give item '205' and count '10'. Without a next step the count is
    // undefined and the comparison below is false, but the group is hidden then.
    const [, itemId = '', count] = this.#next?.costID.split(';')[0]?.split(',') ?? [];
    group_item.visible = this.#next !== undefined;
    loader_item.url = getItemIconUrl(itemId);
    label_number.text = stringFormat(texts.STR6, [owned(itemId), count]);
    label_number.color = getEnoughColor(owned(itemId) >= Number(count), 1);
  }

  #showCounts(): void {
    series(this.parts.group_main, 'btn_skill').forEach((button, place) => {
      const steps = this.#steps.filter(step => brings(step, soulGains[place] ?? 1));
      const reached = steps.filter(({ level }) => Number(level) <= this.#soulLevel);
      button.parts.label_num.text = stringFormat(texts.STR6, [reached.length, steps.length]);
    });
  }

  #explain(type: SoulGain): void {
    const pet = petOf(this.#petId);
    if (pet) open('LyPetSoulSkill', { pet, type });
  }

  /** A place that is open waits for its passive. */
  #offerPassive(): void {
    const pet = petOf(this.#petId);
    if (pet?.soulSkill.some(({ buffId }) => buffId === 0)) open('LyPetSoulBuff', { pet, petPosition: this.#petPosition });
  }

  #condense(): void {
    this.#offerPassive();
    if (!this.#next) return;
    this.ask('petSoul', { id: this.#petId }, () => {
      // Reads the pet again, so a place that the new step has opened is offered for a passive at
      // once.
      this.redraw();
      update('LyPet', { petPosition: this.#petPosition });
    });
  }
}

/** Shows what a step brings, the first in words of its own. Answers with what is worth explaining: the last. */
const showStep = ({ parts }: Step, step: PetSoulSculpting): SoulGain => {
  const { img_icon, group_attr, group_attr2, group_attr3 } = parts;
  const gains = soulGains.filter(gain => brings(step, gain));
  const lines = gains.map(gain => (gain === 1 ? attributeLine(step) : gainNames[gain]));
  // The last gain in the order of soulGains gives both the icon and the answer. A step with gains
  // 1 and 3 shows its attribute line, then gainNames[3], hides the third tag, takes the icon
  // btn_soul3 and answers 3. A step with no gain falls back to 1.
  const last = gains.at(-1) ?? 1;
  group_attr.parts.label_attr1.text = lines[0] ?? '';
  group_attr2.parts.label_attr2.text = lines[1] ?? '';
  group_attr3.parts.label_attr3.text = lines[2] ?? '';
  [group_attr, group_attr2, group_attr3].forEach((group, place) => {
    group.visible = place < lines.length;
  });
  img_icon.url = `ui://LyPet/btn_soul${last}`;
  return last;
};
