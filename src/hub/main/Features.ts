import { stringFormat } from '../../foundation/helpers';
import { onShowActivationTisp } from '../../foundation/ui/notices';
import { open } from '../../foundation/views';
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

/** What the player raises: each button shows how far they are. A row that the tables lack leaves the button as it was. */
export class Features {
  readonly #hub: Hub;
  readonly #openVein: () => void;

  constructor(hub: Hub, openVein: () => void) {
    this.#hub = hub;
    this.#openVein = openVein;
  }

  /** Words, red dots and doors. What a locked system wants is asked when it is tapped. */
  build(): void {
    const { parts } = this.#hub;
    parts.btn_evolution.parts.label_str11.text = texts.STR11;
    parts.btn_treasure.parts.label_name.text = texts.STR21;
    for (const { button, system } of this.#systems()) {
      const name = LocaleData.getActivation(system)?.name;
      if (name && button !== parts.btn_treasure) button.parts.label_name.text = name;
    }
    this.#follow();

    const { btn_pet, loader_elite, btn_theurgy, btn_mount, btn_gem, btn_treasure } = parts;
    const lockable = (button: Hub['parts'][LockableName], system: number, go: () => void): void =>
      button.setClick(() => (model().isActivationSys(system) ? go() : onShowActivationTisp(system)));
    lockable(btn_pet, SYSYTEM_ID.pet, () => open('LyPet'));
    lockable(loader_elite, SYSYTEM_ID.elite, () => open('LyEliteMonster'));
    lockable(btn_theurgy, SYSYTEM_ID.theurgy, () => open('LyTheurgy'));
    lockable(btn_mount, SYSYTEM_ID.mount, () => this.#openMount());
    lockable(btn_gem, SYSYTEM_ID.gem, this.#openVein);
    lockable(btn_treasure, SYSYTEM_ID.magicWeapon, () => open('LyMagicWeapon'));
    lockable(parts.btn_adventure, SYSYTEM_ID.adventure, () => open('LyStage'));
    lockable(parts.btn_clan, SYSYTEM_ID.clan, () => open(model().isClanHas() ? 'LyClan' : 'LyClanJoin'));

    parts.btn_challenge.onClick(() => open('LyChallengeList'));
    parts.btn_home.onClick(() => open('LyHomeList'));
    parts.btn_stage.onClick(() => open('LyBreakStage'));
    parts.btn_evolution.onClick(() => open('LyEvolution'));
    parts.btn_arrows.onClick(() => open('LyDetailAttr', { type: LyDetailAttrType.MAINPAGE }));
    parts.btn_addchance.onClick(() => open('LyPayExquisite', { page: PayExquisitePage.RECHARGE, type: bonusType.chance }));
    parts.btn_addstone.onClick(() => open('LyPayExquisite', { page: PayExquisitePage.RECHARGE }));
    parts.group_headtop.parts.group_head.parts.btn_frame.onClick(() => open('LySetting'));
    parts.group_chat.onClick(() => open('LyChatRoom', { isNewMsgChannel: true }));
    parts.btn_mail.onClick(() => open('LyMail'));
  }

  /** Each node of the red-dot tree shows on one button. */
  #follow(): void {
    const { parts } = this.#hub;
    const dots = [
      [parts.btn_pet, PointRedType.LyPet],
      [parts.loader_elite, PointRedType.LyEliteMonster],
      [parts.btn_theurgy, PointRedType.LyTheurgy],
      [parts.btn_mount, PointRedType.LyMount],
      [parts.btn_gem, PointRedType.LyVein],
      [parts.btn_challenge, PointRedType.LyChallengeList],
      [parts.btn_adventure, PointRedType.LyStage],
      [parts.btn_clan, PointRedType.LyClan],
      [parts.btn_home, PointRedType.LyHomeList],
      [parts.btn_stage, PointRedType.LyBreakStage],
      [parts.btn_stage.parts.group_break_point, PointRedType.LyBreakStageBreak],
      [parts.btn_evolution, PointRedType.LyEvolution],
      [parts.btn_finger, PointRedType.LyGoldFinger],
      [parts.group_headtop, PointRedType.LySetting],
      [parts.group_headtop.parts.group_palace_point, PointRedType.LyPalaceGrantTips],
    ] as const;
    for (const [object, type] of dots) PointRedData.getInstance().registerPoint(object, type);
  }

  #systems() {
    const { btn_pet, loader_elite, btn_theurgy, btn_mount, btn_gem, btn_treasure } = this.#hub.parts;
    return [
      { button: btn_pet, system: SYSYTEM_ID.pet },
      { button: loader_elite, system: SYSYTEM_ID.elite },
      { button: btn_theurgy, system: SYSYTEM_ID.theurgy },
      { button: btn_mount, system: SYSYTEM_ID.mount },
      { button: btn_gem, system: SYSYTEM_ID.gem },
      { button: btn_treasure, system: SYSYTEM_ID.magicWeapon },
    ];
  }

  /** What is locked shows a lock, or is grey. */
  loadActivation(): void {
    const { btn_adventure, btn_clan } = this.#hub.parts;
    for (const { button, system } of this.#systems()) {
      const isActive = model().isActivationSys(system);
      const { icon, title, img_lock, img_system } = button.parts;
      icon.visible = title.visible = isActive;
      img_lock.visible = img_system.grayed = !isActive;
      img_system.visible = !isActive || !button.icon;
    }
    btn_adventure.grayed = !model().isActivationSys(SYSYTEM_ID.adventure);
    btn_clan.grayed = !model().isActivationSys(SYSYTEM_ID.clan);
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
    loader_elite.icon = loader_elite.parts.loader_bg.url = loader_elite.title = '';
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
    const worn = player().theurgyInfo.theurgies.filter(({ status }) => status === 1);
    const art = worn.sort((a, b) => a.type - b.type)[0];
    const row = art && LocaleData.getTheurgyById(art.cfgId);
    const { btn_theurgy } = this.#hub.parts;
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
    btn_gem.title = battleGems.length ? levelText(veinLevel) : '';
    if (battleGems.length && model().isActivationSys(SYSYTEM_ID.gem)) btn_gem.icon = picture('z_miji_Soul');
  }

  /** The first mount comes by itself. */
  #openMount(): void {
    if (model().isMountOpend()) {
      open('LyMount');
      return;
    }
    this.#hub.ask('mountOpen', {}, () => {
      open('LyMount');
      this.loadShowUi();
    });
  }
}

type LockableName = 'btn_pet' | 'loader_elite' | 'btn_theurgy' | 'btn_mount' | 'btn_gem' | 'btn_treasure' | 'btn_adventure' | 'btn_clan';
