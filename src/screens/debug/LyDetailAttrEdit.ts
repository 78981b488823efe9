/*
 * Lets a tester type two sides, stores them and asks the server to fight the battle out. One set
 * of fields serves both sides: #isAttacker picks the side, #show writes it into the fields, and
 * #read takes the fields back and saves. Turning, copying the player, fighting and closing all
 * call #read first, or text typed since the last read would be lost. The answer goes to the
 * playback of LyBattleMain, along with any looks to try on.
 */
import { showMsgTip } from '../../foundation/flow';
import { LocaleUser } from '../../foundation/LocaleUser';
import { statics } from '../../foundation/views';
import type { GList } from '../../kit/GList';
import { series } from '../../kit/series';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { BATTLE_TYPE, ENTITIATTR } from '../../vocabulary/constants/battle';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyDetailAttrEdit.ui';
import { loadTestBattle, saveTestBattle, troubleIn } from './testBattle';

/** The attributes that can be typed, as their four lists show them. */
const attributes: readonly (readonly number[])[] = [
  [ENTITIATTR.HEALTH, ENTITIATTR.ATTACK, ENTITIATTR.DEFENSE, ENTITIATTR.SPEED],
  [
    ENTITIATTR.CHANCE_CRITICAL,
    ENTITIATTR.CHANCE_VERTIGO,
    ENTITIATTR.CHANCE_COMBO,
    ENTITIATTR.CHANCE_MISS,
    ENTITIATTR.CHANCE_COUNTER,
    ENTITIATTR.CHANGE_VAMPIRE,
    ENTITIATTR.CHANGE_MAGIC_COMBO,
  ],
  [
    ENTITIATTR.RESISTANCE_CRITICAL,
    ENTITIATTR.RESISTANCE_VERTIGO,
    ENTITIATTR.RESISTANCE_COMBO,
    ENTITIATTR.RESISTANCE_MISS,
    ENTITIATTR.RESISTANCE_COUNTER,
    ENTITIATTR.RESISTANCE_VAMPIRE,
  ],
  [
    ENTITIATTR.IGNORE_BATTLE_ATTR,
    ENTITIATTR.IGNORE_BATTLE_RESISTANCE,
    ENTITIATTR.FINAL_ADD_DAMADE,
    ENTITIATTR.FINAL_REDUCE_DAMADE,
    ENTITIATTR.ENHANCE_CIRTIAL,
    ENTITIATTR.ENHANCE_HEALING,
    ENTITIATTR.ENHANCE_SPIRIT_PET,
    ENTITIATTR.ENHANCE_MAGIC,
    ENTITIATTR.WEAKNESS_CIRTIAL,
    ENTITIATTR.WEAKNESS_HEALING,
    ENTITIATTR.WEAKNESS_SPIRIT_PET,
    ENTITIATTR.WEAKNESS_MAGIC,
  ],
];

/** Two sides as a tester types them, and the battle that the server makes of it. */
export class LyDetailAttrEdit extends ViewLayer<typeof ui> {
  readonly #battle = loadTestBattle();
  /** Whose values are shown. */
  #isAttacker = false;

  onViewCreate(): void {
    const { btn_close, btn_tongbu, btn_ok, btn_ziji, btn_diren, group_main } = this.parts;
    const { btn_sidecheck, btn_check } = group_main.parts;
    // May be missing; the box then starts ticked, and a tap on it is stored nowhere.
    const playback = statics('LyBattleMain');
    btn_sidecheck.selected = playback?.isTestLeftSide ?? true;
    btn_sidecheck.onClick(() => {
      if (playback) playback.isTestLeftSide = btn_sidecheck.selected;
    });
    // Anything but '0' ticks the box, so it is on until somebody switches it off.
    btn_check.selected = LocaleUser.getGlobal(FIELD_SV.DEBUG_TESTBATTLE_USESELF) !== '0';
    btn_check.onClick(() => LocaleUser.saveGlobal(FIELD_SV.DEBUG_TESTBATTLE_USESELF, btn_check.selected ? '1' : '0'));
    btn_ziji.onClick(() => this.#turnTo(true));
    btn_diren.onClick(() => this.#turnTo(false));
    btn_tongbu.onClick(() => this.#copyPlayer());
    btn_ok.onClick(() => this.#fight());
    btn_close.onClick(() => {
      this.#read();
      this.close();
    });
    // The place of a group in attributes is also the place of its list; a group without a list is
    // passed over. The renderer asks for #side when it draws, so turning to the other side needs
    // no new renderer.
    attributes.forEach((codes, place) => {
      const list = this.#lists[place];
      if (!list) return;
      list.itemRenderer = (index, { parts: { label_txt, edit_txt } }) => {
        const code = codes[index] ?? 0;
        label_txt.text = StrVal.ENTITI_NAMES[code] ?? '';
        // A value lies one place below its code: code 3 is read from attr[2], and #read writes it
        // back there.
        edit_txt.text = this.#side.attr[code - 1] ?? '';
      };
    });
    this.#show();
  }

  get #lists() {
    return series(this.parts.group_main, 'list_attr');
  }
  get #side() {
    return this.#isAttacker ? this.#battle.attackEntity : this.#battle.defenceEntity;
  }

  #turnTo(isAttacker: boolean): void {
    // Has to come before the flip, because #read writes to the current side. After it, the
    // attacker's fields would overwrite the defender's values.
    this.#read();
    this.#isAttacker = isAttacker;
    this.#show();
  }

  #show(): void {
    const { btn_ziji, btn_diren, red_ziji, red_diren, group_main } = this.parts;
    const { group_monster, group_type, group_check } = group_main.parts;
    const { label_eliteids, label_petid, label_divineid, label_monsterid, label_type } = group_main.parts;
    btn_ziji.selected = red_ziji.visible = group_check.visible = this.#isAttacker;
    btn_diren.selected = red_diren.visible = group_monster.visible = group_type.visible = !this.#isAttacker;
    attributes.forEach((codes, place) => {
      const list: GList | undefined = this.#lists[place];
      // The length is the same each time; setting it is relied on to draw the rows again with the
      // values of the current side.
      if (list) list.numItems = codes.length;
    });
    label_eliteids.text = this.#side.elites;
    label_petid.text = this.#side.pets;
    label_divineid.text = this.#side.divines;
    label_monsterid.text = this.#battle.monsterID || '';
    label_type.text = this.#battle.battleType;
  }

  /** Keeps what has been typed. */
  #read(): void {
    const { label_eliteids, label_petid, label_divineid, label_monsterid, label_type } = this.parts.group_main.parts;
    const side = this.#side;
    attributes.forEach((codes, place) => {
      this.#lists[place]?.rows.forEach(({ parts: { edit_txt } }, index) => {
        side.attr[(codes[index] ?? 0) - 1] = edit_txt.text;
      });
    });
    side.elites = label_eliteids.text;
    side.pets = label_petid.text;
    side.divines = label_divineid.text;
    // An empty field is kept as undefined, where Number('') would give 0. The battle type below
    // has no such case, so there an empty field becomes 0.
    this.#battle.monsterID = label_monsterid.text ? Number(label_monsterid.text) : undefined;
    this.#battle.battleType = Number(label_type.text);
    saveTestBattle(this.#battle);
  }

  /** The side that is shown becomes as strong as the player. */
  #copyPlayer(): void {
    // Keeps the typed ids, since #show fills the fields from the battle again. Then place 0 gets
    // the player's value for code 1, place 1 that for code 2, and a missing value becomes '0'.
    this.#read();
    this.#side.attr = this.#side.attr.map((_, place) => String(GameServerData.getInstance().getEntityPlayerAttr(place + 1) ?? 0));
    saveTestBattle(this.#battle);
    this.#show();
  }

  #fight(): void {
    this.#read();
    // With the box ticked the attacker is left out of the request. troubleIn is given exactly what
    // would be sent.
    const { attackEntity, ...others } = this.#battle;
    const isOwn = this.parts.group_main.parts.btn_check.selected;
    const battle = isOwn ? others : { ...others, attackEntity };
    const trouble = troubleIn(battle);
    if (trouble) {
      showMsgTip(trouble);
      return;
    }
    // #tried runs when the answer arrives, so it reads the fields as they are then; without a
    // playback it is not called.
    this.ask('testbattle', battle, ({ battleResult }) =>
      statics('LyBattleMain')?.showVirtualBattle(battleResult, BATTLE_TYPE.TESTGM, this.#tried()),
    );
  }

  /** Looks and effects to try on in the playback, if any were typed. */
  #tried() {
    const { label_show_buffid, label_show_spine, label_show_mount, ...parts } = this.parts.group_main.parts;
    // Spine and skin share one field: 'hero,2' gives skin '2', and 'hero' alone gives skin '1'.
    const [spine, skin = '1'] = label_show_spine.text.split(',');
    // The first of the six fields decides: while it is empty, the other five are left out.
    const type = parts.label_showval1.text;
    // An empty text spreads into nothing, so a blank field adds no key.
    const tried = {
      ...(label_show_buffid.text && { buffId: label_show_buffid.text }),
      ...(spine && { spine, skin }),
      ...(label_show_mount.text && { mount: label_show_mount.text }),
      ...(type && {
        type,
        attack_ani: parts.label_showval2.text,
        attack_with: parts.label_showval3.text,
        bullet_file: parts.label_showval4.text,
        fall_file: parts.label_showval5.text,
        hit_file: parts.label_showval6.text,
      }),
    };
    return Object.keys(tried).length ? tried : undefined;
  }
}
