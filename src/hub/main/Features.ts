/*
 * Wires the hub's buttons to the screens behind them and paints on them what the player owns. The
 * constructor attaches taps, red dots and names; loadShowUi then fills in icons and levels from
 * the player's data and finishes with loadActivation, which applies the locks. Both read the
 * current state anew on each call, so they have to be called again when that state changes.
 */
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GButton } from '../../kit/GButton';
import { onShowActivationTisp } from '../../shared/ui/notices';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { single } from '../../tables/find';
import { bonusType } from '../../vocabulary/constants/items';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { LyDetailAttrType, PayExquisitePage } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { type Hub, model, player } from './hub';

const texts = StrVal.LYMAINPAGE;
const levelText = (level: number): string => stringFormat(texts.STR9, [level]);
const picture = (name: string): string => `ui://CCommon/${name}`;
const modelOf = (id: string | undefined) => LocaleData.getModelItem(id);

/**
 * Either the system or a month card is enough, so the lock on btn_automation follows this and not
 * the system alone.
 */
export const mayFishByItself = (): boolean => model().isActivationSys(SYSYTEM_ID.automation) || model().isHaveMonthCard();

/** A button that opens with its system. */
interface Door {
  readonly system: number;
  /**
   * Left out, no red dot is registered, as for btn_treasure.
   */
  readonly dot?: PointRedType;
  readonly enter: () => void;
}

/** Everything that the hub leads to, and how far the player has raised it. A row that the tables lack leaves its button as it was. */
export class Features {
  readonly #hub: Hub;
  /** These stand on the edge of the panel and show what the player has. */
  readonly #raised;
  /** These are grey while they are locked. */
  readonly #ways;

  constructor(hub: Hub, openVein: () => void) {
    const { btn_pet, loader_elite, btn_theurgy, btn_mount, btn_gem, btn_treasure, btn_adventure, btn_clan } = hub.parts;
    this.#hub = hub;
    const raised = [
      [btn_pet, { system: SYSYTEM_ID.pet, dot: PointRedType.LyPet, enter: () => open('LyPet') }],
      [loader_elite, { system: SYSYTEM_ID.elite, dot: PointRedType.LyEliteMonster, enter: () => open('LyEliteMonster') }],
      [btn_theurgy, { system: SYSYTEM_ID.theurgy, dot: PointRedType.LyTheurgy, enter: () => open('LyTheurgy') }],
      [btn_mount, { system: SYSYTEM_ID.mount, dot: PointRedType.LyMount, enter: () => this.#openMount() }],
      [btn_gem, { system: SYSYTEM_ID.gem, dot: PointRedType.LyVein, enter: openVein }],
      [btn_treasure, { system: SYSYTEM_ID.magicWeapon, enter: () => open('LyMagicWeapon') }],
    ] as const;
    // Clan membership is asked at the tap, so a player who has just joined or left a clan needs no
    // new wiring.
    const ways = [
      [btn_adventure, { system: SYSYTEM_ID.adventure, dot: PointRedType.LyStage, enter: () => open('LyStage') }],
      [btn_clan, { system: SYSYTEM_ID.clan, dot: PointRedType.LyClan, enter: () => open(model().isClanHas() ? 'LyClan' : 'LyClanJoin') }],
    ] as const;
    this.#raised = raised;
    this.#ways = ways;
    for (const [button, door] of [...raised, ...ways]) hang(button, door);
    for (const [button, { system }] of raised) button.parts.label_name.text = LocaleData.getActivation(system)?.name ?? '';
    // Must follow the loop, which has just given this button the name from the activation table.
    btn_treasure.parts.label_name.text = texts.STR21;
    this.#openAlways();
  }

  /** Doors without a lock. */
  #openAlways(): void {
    const { parts } = this.#hub;
    const { group_headtop, btn_stage } = parts;
    const red = PointRedData.getInstance();
    const doors = [
      [parts.btn_challenge, PointRedType.LyChallengeList, () => open('LyChallengeList')],
      [parts.btn_home, PointRedType.LyHomeList, () => open('LyHomeList')],
      [btn_stage, PointRedType.LyBreakStage, () => open('LyBreakStage')],
      [parts.btn_evolution, PointRedType.LyEvolution, () => open('LyEvolution')],
    ] as const;
    for (const [button, dot, enter] of doors) {
      red.registerPoint(button, dot);
      button.onClick(enter);
    }
    red.registerPoint(btn_stage.parts.group_break_point, PointRedType.LyBreakStageBreak);
    red.registerPoint(group_headtop, PointRedType.LySetting);
    red.registerPoint(group_headtop.parts.group_palace_point, PointRedType.LyPalaceGrantTips);
    group_headtop.parts.group_head.parts.btn_frame.onClick(() => open('LySetting'));
    parts.btn_arrows.onClick(() => open('LyDetailAttr', { type: LyDetailAttrType.MAINPAGE }));
    parts.btn_addchance.onClick(() => open('LyPayExquisite', { page: PayExquisitePage.RECHARGE, type: bonusType.chance }));
    parts.btn_addstone.onClick(() => open('LyPayExquisite', { page: PayExquisitePage.RECHARGE }));
    parts.group_chat.onClick(() => open('LyChatRoom', { isNewMsgChannel: true }));
    parts.btn_mail.onClick(() => open('LyMail'));
  }

  /**
   * Reads button.icon, so the icons have to be set before it: loadShowUi calls it last. Locked, a
   * button hides its icon and title and shows img_system in grey with the lock; unlocked,
   * img_system stays, in colour, only while there is no icon to take its place.
   */
  loadActivation(): void {
    for (const [button, { system }] of this.#raised) {
      const isActive = model().isActivationSys(system);
      const { icon, title, img_lock, img_system } = button.parts;
      icon.visible = title.visible = isActive;
      img_lock.visible = img_system.grayed = !isActive;
      img_system.visible = !isActive || !button.icon;
    }
    for (const [button, { system }] of this.#ways) button.grayed = !model().isActivationSys(system);
    this.#hub.parts.btn_automation.parts.img_lock.visible = !mayFishByItself();
  }

  loadShowUi(): void {
    this.#showPet();
    this.#showRetainer();
    this.#showArt();
    this.#showMount();
    this.#showVein();
    const { btn_treasure } = this.#hub.parts;
    btn_treasure.icon = model().isActivationSys(SYSYTEM_ID.magicWeapon) ? picture('icon_zhujiemianfabao') : '';
    btn_treasure.title = '';
    this.loadActivation();
  }

  #showPet(): void {
    const { petModuleInfo, base } = player();
    const pet = petModuleInfo.pet.find(({ id }) => id === base.summonPet);
    // With no summoned pet, or one that is not in the list, the button keeps its last icon and
    // title.
    if (!pet) return;
    const { btn_pet } = this.#hub.parts;
    const shown = modelOf(single(LocaleData.getPetProto(pet.protoId))?.modelId);
    if (shown) btn_pet.icon = picture(shown.thumbnail);
    btn_pet.title = levelText(pet.level);
  }

  /** The first one of the team that fights. */
  #showRetainer(): void {
    const { eliteMonsterTeam, eliteMonsterBattleTeamId } = player().base;
    const { loader_elite } = this.#hub.parts;
    // Cleared first, so a team without a usable member leaves nothing of the former one behind.
    loader_elite.icon = loader_elite.parts.loader_bg.url = loader_elite.title = '';
    // Team ids count from 1, so id 1 reads place 0; id 0 reads place -1, which gives undefined and
    // thus an empty team. From '0;12;7' the 0 is passed over and 12 is shown, if the player has it
    // and the tables know it; otherwise 7 gets its turn.
    const team = eliteMonsterTeam[eliteMonsterBattleTeamId - 1]?.eliteMonsterId.split(';').slice(0, 3) ?? [];
    for (const id of team) {
      const retainer = Number(id) ? model().getEliteMonsterById(id) : undefined;
      const row = retainer && LocaleData.getEliteMonsterProto(retainer.protoId);
      if (!retainer || !row) continue;
      const shown = modelOf(row.modelId);
      if (shown) loader_elite.icon = picture(shown.avatar);
      loader_elite.parts.loader_bg.url = picture(`item_back${row.quality}`);
      loader_elite.title = levelText(retainer.level);
      return;
    }
  }

  #showArt(): void {
    // filter makes a new array, so the sort below leaves the player's own list in its order. Of
    // the arts with status 1 the lowest type wins: from types 3 and 1, the one of type 1 is shown.
    const worn = player().theurgyInfo.theurgies.filter(({ status }) => status === 1);
    const art = worn.sort((a, b) => a.type - b.type)[0];
    const row = art && LocaleData.getTheurgyById(art.cfgId);
    const { btn_theurgy } = this.#hub.parts;
    // An art that the tables lack loses its icon but still shows its level.
    btn_theurgy.icon = row ? picture(`zjm_${row.icon2}`) : '';
    btn_theurgy.title = art ? levelText(art.level) : '';
  }

  #showMount(): void {
    const { mount } = player();
    if (!mount || !model().isMountOpend()) return;
    const { btn_mount } = this.#hub.parts;
    const shown = LocaleData.getMountShowResInfo(mount.tid, mount.cid);
    if (shown?.thumbnail) btn_mount.icon = picture(shown.thumbnail);
    btn_mount.title = stringFormat(texts.STR10, [mount.stage, mount.level]);
  }

  #showVein(): void {
    const { veinLevel, battleGems } = player().veinInfo;
    const { btn_gem } = this.#hub.parts;
    // The level shows only with at least one battle gem; setting the icon also needs the system to
    // be open.
    btn_gem.title = battleGems.length ? levelText(veinLevel) : '';
    if (battleGems.length && model().isActivationSys(SYSYTEM_ID.gem)) btn_gem.icon = picture('z_miji_Soul');
  }

  /** The first mount comes by itself. */
  #openMount(): void {
    if (model().isMountOpend()) {
      open('LyMount');
      return;
    }
    // Without a mount, the tap first asks the server for one; the screen opens only on its reply,
    // and loadShowUi then brings the button up to date.
    this.#hub.ask('mountOpen', {}, () => {
      open('LyMount');
      this.loadShowUi();
    });
  }
}

/** What a locked system still wants is said when it is tapped. */
const hang = (button: GButton, { system, dot, enter }: Door): void => {
  // The lock is checked at each tap, not when the handler is hung, so a system that opens later
  // needs no new wiring.
  button.onClick(() => (model().isActivationSys(system) ? enter() : onShowActivationTisp(system)));
  if (dot) PointRedData.getInstance().registerPoint(button, dot);
};
