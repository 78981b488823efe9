import type { BattleElite } from '#generated/messages';
import { ease } from '../../engine/ease';
import { GTween } from '../../engine/tween';
import { AudioManager } from '../../foundation/AudioManager';
import { nToFStr } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { GLoader3D } from '../../kit/GLoader3D';
import type { Point } from '../../kit/GObject';
import { setUIEliteItem } from '../../shared/ui/cells';
import { showSpine } from '../../shared/ui/effects';
import { GameServerData } from '../../state/GameServerData';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { AUDIO_SOURCE, SPINE_ANI_NAME, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { BodyPointType } from '../../vocabulary/enums';
import { BattleBuffs } from './BattleBuffs';
import type { BattleField } from './BattleField';
import { BattleFigure, type FigureObject, type Looks, type MainParts, type Slot } from './BattleFigure';

export type HeadObject = GComponent<MainParts['group_main']['parts']['group_start']['parts']['group_head6']['parts']>;
type Id = number | string;

/** Who takes part, as the report names it. */
export interface Participant {
  readonly entityID: number;
  readonly petProtoID?: number;
  readonly eliteProtoID?: number;
  readonly pos?: number;
  readonly eliteInfo?: BattleElite;
  readonly name?: string;
  /** Only main figures have health and anger. */
  readonly values?: { readonly hp: Id; readonly maxHP: Id; readonly anger: Id; readonly maxAnger: Id };
}

const isSame = (one: Id | undefined, other: Id | undefined): boolean => Number(one ?? 0) === Number(other ?? 0);
/** Space between a head and its bars, and between the bars and what flies up. */
const overHead = 16;
const aboveHead = 150;
/** How far to the side of its feet a fighter's bars may be. */
const barSway = 12;

/** One participant of a battle: a player or monster, a pet, or a retainer, who is only a head at the foot of the screen. */
export class BattleObject extends BattleFigure {
  readonly participant: Participant;
  readonly buffs = new BattleBuffs(this);
  readonly #head: HeadObject | undefined;
  #currHP = 0;
  #currMaxHP = 0;
  #currAnger = 0;
  #isPlayDied = false;
  #isSourcePos = true;

  constructor(
    field: BattleField,
    participant: Participant,
    place: {
      readonly slot: Slot;
      readonly figure?: FigureObject | undefined;
      readonly head?: HeadObject | undefined;
      readonly looks: Looks;
    },
  ) {
    super(field, place.slot, place.figure, place.looks);
    this.participant = participant;
    this.#head = place.head;
    const ui = place.figure?.parts.group_topui;
    if (!ui) return;
    const { bar_anger, img_anger_back, list_bufficon } = ui.parts;
    list_bufficon.itemRenderer = (index, cell) => {
      cell.parts.loader_icon.url = `ui://CCommon/${this.buffs.icons[index] ?? ''}`;
    };
    bar_anger.visible = img_anger_back.visible = knowsTheurgy();
    ui.visible = false;
  }

  /** Builds its look. The skeletons are there by now. */
  loadRes(): void {
    const { displayObj } = this;
    if (!displayObj) {
      this.#showHead();
      return;
    }
    this.addSpineRole();
    this.setFlipX(this.isLeftSide());
    const top = this.bonePos(BodyPointType.top);
    // Long necks reach far forward: there the bars of two who fight would cover each other.
    const aside = Math.max(-barSway, Math.min(barSway, top.x));
    displayObj.parts.group_topui.setPosition(displayObj.width / 2 + aside, displayObj.height + top.y - overHead);
    const { values } = this.participant;
    if (!values) return;
    this.setUIVisible(true);
    this.#showName(this.participant.name);
    this.setCurrHP(values.hp, values.maxHP);
    this.setCurrAnger(values.anger);
  }

  isEntity(): boolean {
    return this.participant.values !== undefined;
  }
  isElite(): boolean {
    return this.displayObj === undefined;
  }
  /** Its health goes to the bar of the whole hunt. */
  isEntityInvasionBoss(): boolean {
    return this.isEntity() && !this.isLeftSide() && this.field.type === BATTLE_TYPE.INVASION;
  }
  isMatchThis(entityID: Id, petProtoID?: Id, eliteProtoID?: Id, pos?: Id): boolean {
    const own = this.participant;
    if (!isSame(own.entityID, entityID) || !isSame(own.petProtoID, petProtoID) || !isSame(own.eliteProtoID, eliteProtoID)) return false;
    return this.isEntity() || isSame(own.pos, pos);
  }

  isSourcePosition(): boolean {
    return this.#isSourcePos;
  }
  setIsSourcePosition(isHome: boolean): void {
    this.#isSourcePos = isHome;
  }
  getSourcePosition(): Point {
    const { x, y } = this.displayInfo;
    return { x, y };
  }

  getShowDamagePosition(): Point {
    const { displayObj } = this;
    if (!displayObj) return this.getHeadPosition();
    const { group_topui } = displayObj.parts;
    return {
      x: displayObj.x + group_topui.x - displayObj.width / 2,
      y: displayObj.y + group_topui.y - displayObj.height - aboveHead,
    };
  }
  getDisplayGroupHead(): HeadObject | undefined {
    return this.#head;
  }
  /** The middle of a retainer's head. */
  getHeadPosition(): Point {
    const head = this.#head;
    return head ? { x: head.x + head.width / 2, y: head.y } : this.displayInfo;
  }

  getCurrHP(): number {
    return this.#currHP;
  }
  /** Whatever is left out stays as it is. */
  setCurrHP(final?: Id, max?: Id): void {
    if (final !== undefined) {
      const hp = Number(final);
      if (hp > this.#currHP && this.#currMaxHP > 0 && !this.isEntityInvasionBoss()) AudioManager.playEFT(AUDIO_SOURCE.EFT_BATTLE_HEALTH);
      this.#currHP = hp;
    }
    if (max !== undefined) this.#currMaxHP = Number(max);
    if (this.isEntityInvasionBoss()) this.field.invasion?.showHealth(this.#currHP, this.#currMaxHP);
    if (this.isEntity()) this.#drawHealth();
  }

  getCurrAnger(): number {
    return this.#currAnger;
  }
  setCurrAnger(final?: Id): void {
    const { values } = this.participant;
    const ui = this.displayObj?.parts.group_topui.parts;
    if (final !== undefined) this.#currAnger = Number(final);
    if (!values || !ui) return;
    const max = Number(values.maxAnger);
    const isFull = this.#currAnger >= max;
    ui.bar_anger.value = max > 0 ? (this.#currAnger / max) * 100 : 0;
    if (isFull && knowsTheurgy() && !ui.loader_spine_anger.content) showSpine(ui.loader_spine_anger, UI_EFF_NAME.spine_battleanger);
    ui.loader_spine_anger.visible = isFull;
  }

  /** Never for the boss of a hunt, whose health is shown elsewhere. */
  setUIVisible(isVisible: boolean): void {
    if (this.displayObj) this.displayObj.parts.group_topui.visible = isVisible && !this.isEntityInvasionBoss();
  }

  /** Reels under a blow, then stands again; `done` also follows when something else cuts it short. */
  hurt(done?: () => void): void {
    this.playAnimation(SPINE_ANI_NAME.hurt, false, {
      completeCall: () => {
        this.stand();
        done?.();
      },
      isBreakCallComplete: done !== undefined,
    });
  }

  /** Falls if it has no health left and has not fallen yet; answers in every case. */
  tryPlayDiedAnimation(then?: () => void): void {
    if (!this.isEntity() || this.#isPlayDied || this.#currHP > 0 || !this.displayObj) {
      then?.();
      return;
    }
    this.#isPlayDied = true;
    this.setUIVisible(false);
    this.playAnimation(SPINE_ANI_NAME.death, false, { completeCall: () => then?.(), isBreakCallComplete: true });
  }

  /** Whoever has fallen stands up again, with its bars. */
  rise(): void {
    this.#isPlayDied = false;
    this.setUIVisible(true);
    this.stand();
  }

  /** As fresh as at the start: a preview begins anew. */
  reborn(): void {
    const { values } = this.participant;
    if (!values) return;
    this.setCurrHP(this.#currMaxHP, this.#currMaxHP);
    this.setCurrAnger(values.maxAnger);
    this.rise();
  }

  /** Another monster steps into its place. One that has health is not dead, however the one before ended. */
  replace(look: BattleFigure['looks']['role'], name: string | undefined, hp?: Id, maxHP?: Id, anger?: Id): void {
    this.addSpineRole(look);
    this.#showName(name);
    this.setCurrHP(hp, maxHP);
    this.setCurrAnger(anger);
    if (this.#isPlayDied && this.#currHP > 0) this.rise();
  }

  /** An effect on its body, at the speed of the battle. One that plays once goes by itself. */
  playEffect(spine: string, point: string, isLasting: boolean): GLoader3D | undefined {
    const loader = this.attachEffect(spine, point);
    const skeleton = loader?.content;
    if (!loader || !skeleton) return undefined;
    skeleton.setAnimation(0, skeleton.animations[0]?.name ?? '', isLasting);
    if (!isLasting) skeleton.setCompleteListener(() => this.field.removeEffect(loader));
    return loader;
  }

  protected override takesTestLook(): boolean {
    return this.isEntity();
  }

  #showName(name = ''): void {
    if (this.isEntityInvasionBoss()) this.field.invasion?.showName(name);
    else if (this.displayObj) this.displayObj.parts.group_topui.parts.label_name.text = name;
  }

  #drawHealth(): void {
    const { bar_blood } = this.displayObj?.parts.group_topui.parts ?? {};
    if (!bar_blood) return;
    const { bar, lost } = bar_blood.parts;
    bar_blood.value = this.#currMaxHP > 0 ? (this.#currHP / this.#currMaxHP) * 100 : 0;
    bar_blood.text = nToFStr(Math.max(0, this.#currHP));
    GTween.kill(lost);
    if (lost.width < bar.width) lost.width = bar.width;
    else this.field.run(this.field.getGTween(lost).delay(0.2).to(0.3, { width: bar.width }, { easing: ease.QuadOut }));
  }

  #showHead(): void {
    const head = this.#head;
    if (!head) return;
    head.visible = true;
    setUIEliteItem(this.participant.eliteProtoID, head, null, this.participant.eliteInfo);
    head.parts.loader_back.url = '';
    head.parts.loader_icon.url = `ui://CCommon/${this.looks.role.icon}`;
  }
}

const knowsTheurgy = (): boolean => GameServerData.getInstance().isActivationSys(SYSYTEM_ID.theurgy);
