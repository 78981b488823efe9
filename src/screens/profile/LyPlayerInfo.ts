/*
 * Shows the profile of a player from one `PlayerInformation` that is handed in when the view
 * opens. `onViewCreate` passes it to a row of methods, each of which fills its own part of the
 * screen. The `#hang…` methods for mount, gems, retainers and pet also prepare a button that opens
 * a sheet with details; these go through `#explain`, which builds the sheets on demand and shows
 * them one at a time on a shared curtain. Look-ups in the locale tables turn the ids of the server
 * into names and pictures.
 */
import type { PlayerInformation } from '#generated/messages';
import { confirm, showMsgTip } from '../../foundation/flow';
import { escapeMarkup, nToFStr, stringFormat } from '../../foundation/helpers';
import { getIPAddress, homeName } from '../../foundation/platform';
import { open } from '../../foundation/views';
import type { GButton } from '../../kit/GButton';
import type { GComponent } from '../../kit/GComponent';
import type { Layout, PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { UIPackage } from '../../kit/UIPackage';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { SpineRoldMountPlayer } from '../../shared/SpineRoldMountPlayer';
import { bringUp, playCommonGroupAni } from '../../shared/ui/animations';
import { showArtSlot } from '../../shared/ui/arts';
import { setUIGroupEquip, showEquipInfo } from '../../shared/ui/cells';
import { petPortrait } from '../../shared/ui/pets';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { ENTITIATTR } from '../../vocabulary/constants/battle';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { LyDetailAttrType } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPlayerInfo.ui';
import { showGems, showMount, showPet, showRetainers } from './panels';
import type { elitePopup, gemPopup, mountPopup, petPopup } from './panels.ui';

const texts = StrVal.LYPLAYERINFO;
/**
 * Formats shared with the main page, used here for attribute lines and for the captions of the
 * buttons.
 */
const hub = StrVal.LYMAINPAGE;
/**
 * Ids of attributes shown as plain numbers; those in `chances` get a percent sign. The order here
 * is the order on the screen.
 */
const amounts = [ENTITIATTR.FINAL_HP, ENTITIATTR.FINAL_ATTACK, ENTITIATTR.FINAL_DEFENSE, ENTITIATTR.FINAL_SPEED];
const chances = [
  ...[ENTITIATTR.CHANCE_VERTIGO, ENTITIATTR.CHANCE_CRITICAL, ENTITIATTR.CHANCE_COMBO],
  ...[ENTITIATTR.CHANCE_MISS, ENTITIATTR.CHANCE_COUNTER, ENTITIATTR.CHANGE_VAMPIRE],
];
/** Where somebody stands whom no pet follows. */
const alone = 485;

const picture = (name: string | undefined): string => `ui://CCommon/${name}`;

/** Somebody as the server describes him when he is looked at. It does not change while it is open. */
export class LyPlayerInfo extends ViewLayer<typeof ui> {
  /**
   * Holds the sheets built so far, so that opening one can hide the others.
   */
  readonly #sheets: GComponent[] = [];

  onViewCreate(player: PlayerInformation): void {
    const { group_playerInfo, curtain } = this.parts;
    bringUp(this, group_playerInfo);
    // Only the curtain is hidden. The sheets stay its children and are used again at the next tap.
    curtain.parts.btn_away.onClick(() => {
      curtain.visible = false;
    });
    this.#showIdentity(player);
    this.#showFigures(player);
    this.#showClan(player);
    this.#showEquipment(player);
    this.#showAttributes(player);
    this.#hangMount(player);
    this.#hangGems(player);
    this.#hangRetainers(player);
    this.#hangPet(player);
    this.#showArts(player);
    this.#hangBlock(player);
  }

  #showIdentity({ simpleBase }: PlayerInformation): void {
    const { parts } = this.parts.group_playerInfo;
    const { name, level, phase, title, combatPower, serverid, ip, character, appearance, avatar } = simpleBase;
    parts.group_head.parts.group_icon.parts.loader_icon.url = picture(
      LocaleData.getCharShowResInfo(character, phase, appearance, avatar).icon,
    );
    parts.label_name.text = name;
    parts.label_level.text = stringFormat(texts.STR4, [level]);
    setTitleIconByTitleId(parts.loader_phase, phase, title);
    parts.label_combatPower.text = nToFStr(combatPower);
    parts.label_serverid.text = homeName(serverid);
    // The label is emptied first, because the place arrives later through a callback, or not at
    // all when there is no `ip`.
    parts.label_ip.text = '';
    if (ip)
      getIPAddress(place => {
        // The view may have been closed before the answer comes, and its label must not be written
        // then.
        if (place && !this.isDisposed) parts.label_ip.text = stringFormat(texts.STR9, [place]);
      }, ip);
  }

  #showFigures({ simpleBase, petInfo }: PlayerInformation): void {
    const { group_spine_ram, loader_spine_pet } = this.parts.group_playerInfo.parts;
    const { character, phase, appearance, avatar, mountType, mountSkin } = simpleBase;
    new SpineRoldMountPlayer(group_spine_ram)
      .loadSpineRole(LocaleData.getCharShowResInfo(character, phase, appearance, avatar))
      .loadSpineMount(LocaleData.getMountShowResInfo(mountType, mountSkin));
    // A missing pet and a `protoId` of 0 both count as no pet.
    const skin = petInfo?.protoId ? GameServerData.getInstance().getPetSkinByPet(petInfo) : undefined;
    // Without a skin to draw, the figure and its mount move to `alone`; otherwise they keep the
    // position from the layout.
    if (skin) new SpinePlayer().loadSpineByModelId(null, loader_spine_pet, skin);
    else group_spine_ram.x = alone;
  }

  #showClan({ clanInfo }: PlayerInformation): void {
    const { group_clan } = this.parts.group_playerInfo.parts;
    // A clan that is missing or has `number` 0 hides the whole group, and nothing in it is
    // written.
    group_clan.visible = Boolean(clanInfo?.number);
    if (!clanInfo?.number) return;
    const { img_flag, label_clanName, label_clanNum, label_clanLevel } = group_clan.parts;
    const { flag, name, number, level } = clanInfo;
    img_flag.url = picture(LocaleData.getClanFlagById(flag)?.icon);
    label_clanName.text = name;
    // The first figure comes from the clan itself, the second from the table row for the clan's
    // level.
    label_clanNum.text = stringFormat(texts.STR3, [number, LocaleData.getClanByLevel(level)?.number]);
    label_clanLevel.text = stringFormat(texts.STR4, [level]);
  }

  #showEquipment({ battleEquips, equipRefines }: PlayerInformation): void {
    const { list_equip, list_equip1 } = this.parts.group_playerInfo.parts;
    // Both lists run over these same rows, so one index means the same slot in the names and in
    // the equipment.
    const slots = LocaleData.getRows('Equip.slot');
    list_equip1.itemRenderer = (index, cell) => {
      cell.parts.title.text = slots[index]?.name ?? '';
    };
    list_equip.itemRenderer = (index, cell) => {
      // Ids in the table are strings while `slot` is a number, hence the conversion.
      const equip = battleEquips.find(({ slot }) => slot === Number(slots[index]?.id));
      const { group_equip } = cell.parts;
      // An empty slot hides its cell but not its name, which is in the other list.
      cell.visible = equip !== undefined;
      if (equip) setUIGroupEquip(equip, group_equip, () => showEquipInfo(group_equip, equip, equipRefines));
    };
    for (const list of [list_equip1, list_equip]) list.numItems = slots.length;
  }

  #showAttributes({ simpleBase: { playerEntityAttr } }: PlayerInformation): void {
    const { list_basicAttr, list_basicAttr2, btn_arrows } = this.parts.group_playerInfo.parts;
    // Ids count from 1 in the names but the values start at 0: id 5 takes `ENTITI_NAMES[5]` and
    // `playerEntityAttr[4]`. A missing value is shown as 0.
    const lineOf = (id = 0): string => stringFormat(hub.STR6, [StrVal.ENTITI_NAMES[id], nToFStr(playerEntityAttr[id - 1] ?? 0)]);
    list_basicAttr.itemRenderer = (index, { parts }) => {
      parts.title.text = lineOf(amounts[index]);
    };
    list_basicAttr2.itemRenderer = (index, { parts }) => {
      // The sign is added behind the finished line, so the value is expected to be in percent
      // already.
      parts.title.text = `${lineOf(chances[index])}%`;
    };
    list_basicAttr.numItems = amounts.length;
    list_basicAttr2.numItems = chances.length;
    // Hands over the whole array, not only the attributes listed here.
    btn_arrows.onClick(() => open('LyDetailAttr', { type: LyDetailAttrType.MAINPAGE, attr: playerEntityAttr }));
  }

  #hangMount({ mount, simpleBase }: PlayerInformation): void {
    const { btn_mount } = this.parts.group_playerInfo.parts;
    const own = mount?.tid ? LocaleData.getMountShowResInfo(mount.tid, mount.cid) : undefined;
    // The caption is set before the early return, so a button without a mount still says what it
    // stands for.
    nameAfter(btn_mount, SYSYTEM_ID.mount);
    // The thumbnail decides: without one the button cannot be tapped and gets no picture, level or
    // sheet.
    btn_mount.touchable = Boolean(own?.thumbnail);
    if (!mount || !own?.thumbnail) return;
    const { thumbnail } = own;
    btn_mount.icon = picture(thumbnail);
    btn_mount.title = stringFormat(hub.STR10, [mount.stage, mount.level]);
    // The name belongs to the mount that `#showFigures` draws, given by `mountType` and
    // `mountSkin`, whereas the thumbnail belongs to `mount` with its `tid` and `cid`.
    const name = LocaleData.getMountShowResInfo(simpleBase.mountType, simpleBase.mountSkin)?.name ?? '';
    this.#explain<typeof mountPopup>(btn_mount, 'proup_mount', sheet => showMount(sheet, mount, name, picture(thumbnail)));
  }

  #hangGems({ veinInfo }: PlayerInformation): void {
    const { btn_gem } = this.parts.group_playerInfo.parts;
    nameAfter(btn_gem, SYSYTEM_ID.gem);
    // Takes both a level above 0 and at least one gem in use; a level of 3 with no gems leaves the
    // button dead.
    btn_gem.touchable = Boolean(veinInfo?.veinLevel && veinInfo.battleGems.length);
    if (!veinInfo || !btn_gem.touchable) return;
    btn_gem.icon = picture('z_miji_Soul');
    btn_gem.title = stringFormat(hub.STR9, [veinInfo.veinLevel]);
    this.#explain<typeof gemPopup>(btn_gem, 'proup_gem', sheet => showGems(sheet, veinInfo));
  }

  #hangRetainers({ elitemonster }: PlayerInformation): void {
    const { btn_elite } = this.parts.group_playerInfo.parts;
    // The first retainer stands on the button for all of them, and the sheet gets the full list.
    // An empty list makes `first` undefined.
    const [first] = elitemonster;
    nameAfter(btn_elite, SYSYTEM_ID.elite);
    btn_elite.touchable = first !== undefined;
    if (!first) return;
    const proto = LocaleData.getEliteMonsterProto(first.protoId);
    btn_elite.icon = picture(LocaleData.getModelItem(proto?.modelId)?.avatar);
    // The quality is part of the picture's name, so quality 4 takes 'item_back4'.
    btn_elite.parts.loader_bg.url = picture(`item_back${proto?.quality}`);
    btn_elite.title = stringFormat(hub.STR9, [first.level]);
    this.#explain<typeof elitePopup>(btn_elite, 'proup_elite', sheet => showRetainers(sheet, elitemonster));
  }

  #hangPet({ petInfo }: PlayerInformation): void {
    const { btn_pet, btn_treasure } = this.parts.group_playerInfo.parts;
    btn_treasure.parts.label_name.text = hub.STR21;
    // This button gets a caption only and does not react to taps, with or without a pet.
    btn_treasure.touchable = false;
    nameAfter(btn_pet, SYSYTEM_ID.pet);
    btn_pet.touchable = Boolean(petInfo?.protoId);
    if (!petInfo?.protoId) return;
    btn_pet.icon = petPortrait(petInfo.protoId);
    btn_pet.title = stringFormat(hub.STR9, [petInfo.level]);
    this.#explain<typeof petPopup>(btn_pet, 'proup_pet', sheet => showPet(sheet, petInfo));
  }

  /** A tap on the button opens a sheet in the middle of the screen, which is written once. */
  #explain<L extends Layout>(button: GButton, component: string, write: (sheet: GComponent<PartsOf<L>>) => void): void {
    const { curtain } = this.parts;
    // Kept by the click handler between taps, one for each button; it stays undefined until the
    // first tap, so unopened sheets cost nothing.
    let sheet: GComponent<PartsOf<L>> | undefined;
    button.onClick(() => {
      if (!sheet) {
        sheet = curtain.addChild(UIPackage.createObject<L>('LyPlayerInfo', component));
        sheet.name = component;
        // Centres the sheet: on a curtain 750 wide, a sheet of 600 starts at (750 - 600) / 2 = 75.
        sheet.setPosition((curtain.width - sheet.width) / 2, (curtain.height - sheet.height) / 2);
        this.#sheets.push(sheet);
        write(sheet);
      }
      // The sheets lie on the same curtain, so the one opened before has to be hidden or both
      // would show.
      for (const other of this.#sheets) other.visible = other === sheet;
      curtain.visible = true;
      playCommonGroupAni(sheet);
    });
  }

  #showArts({ battleTheurgy }: PlayerInformation): void {
    const { group_theurgy, label_noTheurgy } = this.parts.group_playerInfo.parts;
    group_theurgy.visible = battleTheurgy.length > 0;
    label_noTheurgy.visible = battleTheurgy.length === 0;
    series(group_theurgy, 'loader_use').forEach((slot, place) => {
      // Places count from 0 and types from 1, so the first slot looks for type 1. Entries with
      // status 0 are skipped, and if several fit, the last in the list wins.
      const theurgyInst = battleTheurgy.findLast(({ type, status }) => status !== 0 && type === place + 1);
      showArtSlot(slot, place, theurgyInst);
      // A slot without an art passes undefined in place of a handler, so there is nothing to open.
      slot.setClick(theurgyInst && (() => open('LyTheurgyInfoPlayer', { theurgyInst })));
    });
  }

  #hangBlock({ simpleBase: { guid, name } }: PlayerInformation): void {
    const { btn_blockPlayer } = this.parts.group_playerInfo.parts;
    const model = GameServerData.getInstance();
    // Players looking at their own profile do not get the button.
    btn_blockPlayer.visible = guid !== model.getPlayerFullInfo().base.guid;
    btn_blockPlayer.onClick(() => {
      // Asked at the tap and not when the view opens, so a block made in the meantime counts. The
      // name is escaped because the player chose it and it goes into a formatted question.
      if (model.isPlayerBlacklist(guid)) showMsgTip(texts.STR110);
      else confirm(stringFormat(texts.STR8, [escapeMarkup(name)]), () => this.ask('blockPlayer', { flag: 1, counterId: guid }));
    });
  }
}

/**
 * Takes the caption from the activation table by the id of the system; without a row the label is
 * left empty.
 */
const nameAfter = (button: GComponent<{ readonly label_name: { readonly kind: 'text' } }>, system: number): void => {
  button.parts.label_name.text = LocaleData.getActivation(system)?.name ?? '';
};
