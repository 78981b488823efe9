/*
 * Runs the attack on one city, blow by blow. A click asks the server, whose reply holds the city
 * as it is after the blow; the view stores it at once but lets the picture catch up in steps:
 * #attack plays the swing, #hit lowers the bars, #end shows the gains and redraws. Until #end the
 * attack button stays disabled, which also tells a reconnect not to redraw in the middle of a
 * blow. The defender on screen is remembered apart from the city, and comparing the two shows
 * whether he has fallen.
 */
import type { SiegeClan, SiegeMember } from '#generated/messages';
import { ease } from '../../engine/ease';
import { after, nToFStr, splitTimeString, stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import type { GObject } from '../../kit/GObject';
import type { SpineRoldMountPlayer } from '../../shared/SpineRoldMountPlayer';
import { getItemIconUrl, listItems } from '../../shared/ui/cells';
import { leadToChat, showNewestLine } from '../../shared/ui/chat';
import { flagUrl } from '../../shared/ui/clans';
import { playOnce } from '../../shared/ui/effects';
import { showFigure } from '../../shared/ui/figures';
import { flyNumber } from '../../shared/ui/flyingNumber';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Reply } from '../../state/model/group';
import { type BonuseItem, getBonuseItemsByBonusesId, goodOf, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { SPINE_ANI_NAME, SPINE_ENV_NAME } from '../../vocabulary/constants/resources';
import { gainsOf, ofLevel, ownDefender, percentLeft, texts } from '../siege/event';
import { askGroup, homeOf } from './cities';
import type ui from './LyGrabCityBattle.ui';

const tally = bonusType.grabCityTiger;
/**
 * From this much stamina on, the countdown to the next point is hidden.
 */
const fullStamina = 5;
/** Seconds in which a bar falls. */
const fall = 0.4;

/** How near one comes to whom one strikes. */
const lunge = { x: 150, y: -70 } as const;

/**
 * Figures take their pet from petProtoId, while a member carries it as summonPet.
 */
const lookOf = (member: SiegeMember) => ({ ...member, petProtoId: member.summonPet });

/** Before the walls of another clan: its members defend the city one after the other. */
export class LyGrabCityBattle extends ViewLayer<typeof ui> {
  /**
   * The newest state known, replaced as a whole by each reply or reconnect. During a blow it is
   * ahead of what the screen shows.
   */
  #city!: SiegeClan;
  /** Whom one stands against, counted from 1. */
  #present = 0;
  /**
   * Stays undefined when the player has no defender of his own; a blow then lands without a swing.
   */
  #attacker: SpineRoldMountPlayer | undefined;
  #defender: SpineRoldMountPlayer | undefined;

  onViewCreate(city: SiegeClan): void {
    const { btn_close, btn_add, btn_attack, loader_hf, list_rewardItem, Group_Chat } = this.parts;
    // Must come before the drawing calls below, which all read the city.
    this.#city = city;
    btn_close.onClick(() => this.close());
    btn_add.onClick(() => open('LyGuideGetItem', { bonuseItem: goodOf(tally, 1), buyCall: () => {} }));
    btn_attack.onClick(() => this.ask('siegeBattle', { battleClanId: this.#city.guid }, reply => this.#attack(reply)));
    loader_hf.url = getItemIconUrl(tally);
    listItems(list_rewardItem, getBonuseItemsByBonusesId(ofLevel(LocaleData.getGrabCityRoot()?.killBonusesId)));
    leadToChat(Group_Chat);
    // Stamina has come back.
    this.registerRequest(() => this.#showStamina(), 'siegeClanStateChage');
    this.#showCity();
    this.#showSelf();
    this.#refresh();
    this.#countDown();
    this.setInterval(() => this.#countDown(), 1000);
  }

  override onViewUpdate({ isChatRoomMsg }: { readonly isChatRoomMsg?: boolean } = {}): void {
    if (isChatRoomMsg) showNewestLine(this.parts.Group_Chat);
  }

  /** Others have gone on attacking meanwhile. */
  override onViewReconnect(): boolean {
    askGroup(this, this.#city, cities => {
      // A city missing from the answer keeps its last known state. If a blow is still playing,
      // only the state is taken over here and #end draws it.
      this.#city = cities.find(({ guid }) => guid === this.#city.guid) ?? this.#city;
      if (this.parts.btn_attack.enabled) this.#refresh();
    });
    return true;
  }

  override onViewDestroy(): void {
    // The map and the battle log are brought up to date when this view goes.
    update('LyGrabCityZone', { refreshList: true });
    update('LyGrabCityBattleLog', {});
  }

  get #isFallen(): boolean {
    // Defenders count from 1, so a present of 0 means that nobody is left, even if the city has
    // HP.
    return this.#city.HP === 0 || this.#city.present === 0;
  }

  #showCity(): void {
    const { name, level, flag } = this.#city;
    this.parts.icon_flag.url = flagUrl(flag);
    this.parts.label_atkName.text = stringFormat(texts.STR161, [name, level]);
    this.parts.label_atkSever.text = homeOf(this.#city);
  }

  #showSelf(): void {
    const { group_selfSpine_ram, loader_selfSpine_pet, group_selfPhase, label_selfName, label_combatPower } = this.parts;
    const self = ownDefender();
    if (!self) return;
    this.#attacker = showFigure({ group_spine_ram: group_selfSpine_ram, loader_spine_pet: loader_selfSpine_pet }, lookOf(self));
    setTitleIconByTitleId(group_selfPhase, self.phase, self.titleId);
    label_selfName.text = self.name;
    label_combatPower.text = nToFStr(self.combatPower);
  }

  #refresh(): void {
    const { group_atkBtn, group_atkSpine, label_cityLose, pro_atkHp } = this.parts;
    // The stamina display lies inside group_atkBtn and is hidden with it, so a fallen city needs
    // neither of the two calls below.
    group_atkBtn.visible = group_atkSpine.visible = !this.#isFallen;
    label_cityLose.visible = this.#isFallen;
    pro_atkHp.value = this.#isFallen ? 0 : percentLeft(this.#city);
    if (this.#isFallen) return;
    this.#showDefender();
    this.#showStamina();
  }

  #showDefender(): void {
    const { group_atkspine_ram, loader_atkSpine_pet, group_phase, label_atkPeopleName, pro_atkselfHp } = this.parts;
    const { present, playerInfo } = this.#city;
    const member = playerInfo[present - 1];
    // Kept for the next blow, in which #hit looks up the defender who was struck by this number.
    this.#present = present;
    if (!member) return;
    this.#defender = showFigure({ group_spine_ram: group_atkspine_ram, loader_spine_pet: loader_atkSpine_pet }, lookOf(member));
    this.#defender.getRolePlayer()?.playAnimation(SPINE_ANI_NAME.stand, true);
    setTitleIconByTitleId(group_phase, member.phase, member.titleId);
    label_atkPeopleName.text = member.name;
    // The bar is at 0 after a defender has fallen. Filling it first lets the next one's bar fall
    // from full: with 300 of 500 HP it goes from 100 to 60 instead of rising from 0.
    if (pro_atkselfHp.value === 0) pro_atkselfHp.value = 100;
    // Whoever is drawn here still stands, so at least a sliver of 1 remains.
    pro_atkselfHp.tweenValue(Math.max(1, percentLeft(member)), fall);
  }

  /** Without stamina each attack costs a tally. */
  #showStamina(): void {
    const { label_power, group_hf, label_fh, group_fullPower } = this.parts;
    const stamina = ownDefender()?.stamina ?? 0;
    // With 3 stamina the text and the countdown show; with 0 the tallies and the countdown; with 5
    // the text alone.
    label_power.visible = stamina > 0;
    group_hf.visible = stamina === 0;
    group_fullPower.visible = stamina < fullStamina;
    label_power.text = stringFormat(texts.STR165, [stamina]);
    label_fh.text = GameServerData.getInstance().getValueTypeCount(tally);
  }

  #countDown(): void {
    if (this.#isFallen) return;
    // Both are moments in seconds. Once the moment has passed, or when none is known, the text is
    // blank.
    const left = (ownDefender()?.staminaRecover ?? 0) - GameServerData.getInstance().getServerTime();
    this.parts.label_timeref.text = left > 0 ? stringFormat(texts.STR164, [splitTimeString(left)]) : '';
  }

  /** The blow falls at its moment in the attack, or at its end. */
  #attack(reply: Reply<'siegeBattle'>): void {
    const { harm, battleClanState, activityItem, bonusesResult } = reply;
    const gains = gainsOf(activityItem, bonusesResult);
    // #present is left as it was on purpose: it still names the defender who is being struck.
    this.#city = battleClanState;
    this.parts.btn_attack.enabled = false;
    this.#showStamina();
    // Only the first call counts, so a swing that reported its hit does not strike again when it
    // ends.
    const hit = after(1, () => this.#hit(harm, gains));
    playOnce(this.parts.loader_xuli, 'zd_gcld_xuli_1');
    this.#lunge();
    const role = this.#attacker?.getRolePlayer();
    // With no figure there is no animation to wait for, and without this the button would stay
    // disabled.
    if (!role) hit();
    role?.playAnimation(
      SPINE_ANI_NAME.attack,
      false,
      0,
      (_, event) => {
        if (event === SPINE_ENV_NAME.attack_hit) hit();
      },
      () => {
        role.playAnimation(SPINE_ANI_NAME.stand, true);
        // Catches a swing that ended without reporting a hit.
        hit();
      },
    );
  }

  /** Towards the defender and back. */
  #lunge(): void {
    const { group_selfSpine_ram, loader_xuli } = this.parts;
    for (const part of [group_selfSpine_ram, loader_xuli]) {
      // Starting from the resting place rather than the current one brings both parts back
      // exactly, even if an earlier lunge was cut short.
      const { restX: x, restY: y } = part;
      // There in 0.3 seconds, a pause of 0.3, back in 0.25: 0.85 in all.
      this.viewTween<GObject>(part)
        .to(0.3, { x: x + lunge.x, y: y + lunge.y }, { easing: ease.QuadIn })
        .delay(0.3)
        .to(0.25, { x, y }, { easing: ease.QuadOut })
        .start();
    }
  }

  #hit(harm: number, gains: readonly BonuseItem[]): void {
    const { loader_attlck, pro_atkselfHp, pro_atkHp, group_atkSpine } = this.parts;
    // If defender 2 is on screen and the reply says 3, number 2 has fallen; if it still says 2, he
    // was only hurt.
    const hasFallen = this.#city.present !== this.#present;
    const member = this.#city.playerInfo[this.#present - 1];
    const { x, y, width, height } = group_atkSpine;
    // Looked up by the old number, so the bar that drops belongs to the one struck and not to his
    // successor.
    pro_atkselfHp.tweenValue(hasFallen || !member ? 0 : percentLeft(member), fall);
    pro_atkHp.tweenValue(this.#isFallen ? 0 : percentLeft(this.#city), fall);
    flyNumber(this.getUiPanel(), nToFStr(harm), 'damage', undefined, { x: x + width / 2, y: y + height / 2 });
    playOnce(loader_attlck, 'zd_gcld_shouji_1', 'animation');
    const end = () => this.#end(harm, hasFallen, gains);
    const role = this.#defender?.getRolePlayer();
    // #end waits for the death or hurt animation, so that the next defender does not appear before
    // this one is down.
    if (role) role.playAnimation(hasFallen ? SPINE_ANI_NAME.death : SPINE_ANI_NAME.hurt, false, 0, null, end);
    else end();
  }

  #end(harm: number, hasFallen: boolean, bonuseItems: readonly BonuseItem[]): void {
    this.parts.btn_attack.enabled = true;
    // A fall with gains opens the dialog that also tells the harm done; gains without a fall are
    // shown plainly, and no gains open nothing.
    if (bonuseItems.length && hasFallen) open('LyItemRewardCity', { tip: stringFormat(texts.STR166, [nToFStr(harm)]), bonuseItems });
    else if (bonuseItems.length) showItemReward({ bonuseItems });
    // Comes last, because it replaces #present and the defender's figure with the next in line.
    this.#refresh();
  }
}
