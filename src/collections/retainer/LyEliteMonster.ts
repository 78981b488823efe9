/*
 * Runs the academy screen: the three stands of the team, the sums of what the retainers bring, and
 * the list of them all. Opening wires stands and lists first and then calls #show, which reads
 * roster and player into entries and #gains and redraws the sums and stands. The renderers and
 * clicks read those fields when they run, so a later redraw needs no new wiring. Tapping a
 * retainer opens LyEliteInfo with the whole list, and an open but empty stand leads to the choice
 * of members.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { getBigNumToUnit, stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { series } from '../../kit/series';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { setPaleColor } from '../../shared/ui/colours';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { ENTITIATTR } from '../../vocabulary/constants/battle';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyEliteMonster.ui';
import { type Entry, entryOf, isReady, levelText, lineUp, model, nobody, player, roster, showFace } from './retainers';
import { Stand } from './Stand';
import { TeamPanels } from './TeamPanels';

const texts = StrVal.LYELITEMONSTER;

/** What the list of sums stands for: the four main values, then all others. */
const main = [ENTITIATTR.FINAL_HP, ENTITIATTR.FINAL_ATTACK, ENTITIATTR.FINAL_DEFENSE, ENTITIATTR.FINAL_SPEED];
/** Long names of attributes are written smaller. */
const sizeOf = (name: string): number => (name.length > 4 ? 22 : 24);
/**
 * In the order of main, matched by index: the second value, attack, gets the second colour.
 */
const mainColours = [0x6f9968, 0xcc5454, 0x497998, 0xcf8a98];
/**
 * The sums come as a bare list of numbers, matched by position alone. These 23 follow the four of
 * main, so moving an entry would put a name beside another attribute's number.
 */
const further = [
  ...[ENTITIATTR.CHANCE_VERTIGO, ENTITIATTR.CHANCE_CRITICAL, ENTITIATTR.CHANCE_COMBO],
  ...[ENTITIATTR.CHANCE_MISS, ENTITIATTR.CHANCE_COUNTER, ENTITIATTR.CHANGE_VAMPIRE],
  ...[ENTITIATTR.RESISTANCE_VERTIGO, ENTITIATTR.RESISTANCE_CRITICAL, ENTITIATTR.RESISTANCE_COMBO],
  ...[ENTITIATTR.RESISTANCE_MISS, ENTITIATTR.RESISTANCE_COUNTER, ENTITIATTR.RESISTANCE_VAMPIRE],
  ...[ENTITIATTR.FINAL_ADD_DAMADE, ENTITIATTR.FINAL_REDUCE_DAMADE, ENTITIATTR.ENHANCE_CIRTIAL],
  ...[ENTITIATTR.ENHANCE_HEALING, ENTITIATTR.WEAKNESS_HEALING, ENTITIATTR.ENHANCE_SPIRIT_PET, ENTITIATTR.WEAKNESS_SPIRIT_PET],
  ...[ENTITIATTR.ENHANCE_MAGIC, ENTITIATTR.IGNORE_BATTLE_ATTR, ENTITIATTR.IGNORE_BATTLE_RESISTANCE, ENTITIATTR.WEAKNESS_MAGIC],
];

/** The academy: whoever came for tea, what they all bring, and the three who fight. */
export class LyEliteMonster extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.ELITE_CALL]: { find: ({ group_main }) => group_main.parts.btn_darwCard },
  };

  /** A guide that leads in here does not wait for the screen to open. */
  static isSkipPlayAni = false;

  /**
   * The system has to be active before the table is looked at, and the search stops at the first
   * retainer who is ready. Being static, it works without an open view.
   */
  static isViewRedPointFull(): boolean {
    return (
      model().isActivationSys(SYSYTEM_ID.elite) && LocaleData.getRows('EliteMonster.elitemonster').some(proto => isReady(entryOf(proto)))
    );
  }

  /**
   * Replaced as a whole by #show; handlers read it through this so that they meet the current
   * list.
   */
  entries: readonly Entry[] = [];
  places = 1;
  #stands: readonly Stand[] = [];
  #gains: readonly number[] = [];

  onViewCreate(): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, btn_darwCard, btn_resonance, btn_changeTeam, btn_editTeam, btn_what } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    // The flag counts for one opening: it is cleared here, so the next one plays the animation
    // again.
    if (LyEliteMonster.isSkipPlayAni) LyEliteMonster.isSkipPlayAni = false;
    else playCommonGroupAni(group_main);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    PointRedData.getInstance().registerPoint(btn_darwCard, PointRedType.LyEliteMonsterDraw);
    PointRedData.getInstance().registerPoint(btn_resonance, PointRedType.LyEliteMonsterGroup);
    btn_darwCard.onClick(() => open('LyEliteDraw'));
    btn_resonance.onClick(() => open('LyEliteGroup'));
    btn_what.onClick(() => open('LyGuideDetail', { title: texts.STR40, detail: LocaleData.getEliteMonsterRoot().detail }));
    const teams = new TeamPanels(this, this);
    btn_changeTeam.onClick(() => teams.showTeams());
    btn_editTeam.onClick(() => teams.showMembers());
    this.#wireStands(teams);
    this.#wireLists();
    // Comes after both wirings, because it walks through #stands and sets numItems on lists that
    // need their renderers. The long list gets its number separately.
    this.#show();
    setFguiGlistDelayNumItems(group_main.parts.list_allEditMo, this.entries.length);
  }

  override onViewDestroy(): void {
    update('LyMainPage', { upShowUi: true });
  }

  override redraw(): void {
    this.#show();
    this.parts.group_main.parts.list_allEditMo.numItems = this.entries.length;
  }

  /** The player's level opens the second and the third place. */
  #wireStands(teams: TeamPanels): void {
    const { group_main } = this.parts;
    const { unlockPosition2, unlockPosition3 } = LocaleData.getEliteMonsterRoot();
    // The index is the place and the value the level it needs, kept as text until isOpen compares
    // numbers. If the places needed 1, 20 and 40, a player of level 25 would have two open.
    const needed = ['1', unlockPosition2, unlockPosition3];
    const isOpen = (place: number) => player().base.level >= Number(needed[place]);
    this.places = needed.filter((_, place) => isOpen(place)).length;
    const figures = series(group_main, 'loader_on');
    const dust = series(group_main, 'loader_spine');
    const grounds = series(group_main, 'btn_stand');
    this.#stands = series(group_main, 'loader_img').flatMap((sign, place) => {
      const [figure, effect] = [figures[place], dust[place]];
      // Place 0 keeps the picture the layout gave it; the other two show a plus or a lock.
      if (place) sign.url = `ui://LyEliteMonster/btn_${isOpen(place) ? 'add' : 'lock'}`;
      // A locked place is answered first, with the level it needs, then a member is opened, and an
      // empty place offers the choice.
      grounds[place]?.onClick(() => {
        const info = this.#memberAt(place);
        if (!isOpen(place)) showMsgTip(stringFormat(texts.STR44, [needed[place]]));
        else if (info) open('LyEliteInfo', { info, allData: this.entries });
        else teams.showMembers();
      });
      // A stand is found again by its index in #show, so each place must have its sign, figure and
      // effect.
      return figure && effect ? [new Stand(sign, figure, effect)] : [];
    });
  }

  #wireLists(): void {
    const { list_mainArr, list_errArr, list_allEditMo } = this.parts.group_main.parts;
    // A virtual list reuses its cells while scrolling, so the renderer must set every changing
    // part each time, the hidden ones too, or a cell would keep the look of the one before.
    list_allEditMo.virtual = true;
    list_allEditMo.itemRenderer = (index, cell) => {
      const entry = this.entries[index];
      if (!entry) return;
      const { group_grade, label_grade, pro_suip, label_suip, img_up } = cell.parts;
      showFace(cell, entry);
      group_grade.visible = entry.own !== null;
      label_grade.text = levelText(entry.own?.level ?? 0);
      pro_suip.max = entry.needNumber;
      pro_suip.value = entry.ownDebr;
      label_suip.text = `${entry.ownDebr}/${entry.needNumber}`;
      img_up.visible = entry.inTeam;
      PointRedData.getInstance().updateManualPoint(cell, isReady(entry));
    };
    list_allEditMo.onClickItem(index => {
      const info = this.entries[index];
      if (info) open('LyEliteInfo', { info, allData: this.entries });
    });
    list_mainArr.itemRenderer = (index, { parts: { title } }) => {
      title.text = `${StrVal.ENTITI_NAMES[main[index] ?? 0]}+${getBigNumToUnit(this.#gains[index] ?? 0)}%`;
      setPaleColor(title, mainColours[index] ?? 0);
    };
    list_errArr.itemRenderer = (index, { parts: { title } }) => {
      const name = StrVal.ENTITI_NAMES[further[index] ?? 0] ?? '';
      title.fontSize = sizeOf(name);
      // Skips the sums of main: the first further attribute, index 0, reads #gains[4].
      title.text = `${name} +${getBigNumToUnit(this.#gains[main.length + index] ?? 0)}%`;
    };
  }

  /**
   * Ids are compared as text. A place missing from the line-up counts as empty, and a retainer not
   * owned becomes 'undefined', which matches no real id.
   */
  #memberAt(place: number): Entry | undefined {
    const id = lineUp()[place] ?? nobody;
    return id === nobody ? undefined : this.entries.find(({ own }) => String(own?.id) === id);
  }

  #show(): void {
    this.entries = roster();
    // Set before numItems below, since the renderers read the sums from here.
    this.#gains = player().elitemonsterInfo.activityEliteMonsterAttrs.map(Number);
    const { label_number, list_mainArr, list_errArr } = this.parts.group_main.parts;
    const owned = this.entries.filter(({ own }) => own !== null);
    label_number.text = stringFormat(texts.STR31, [owned.length, this.entries.length]);
    list_mainArr.numItems = main.length;
    list_errArr.numItems = further.length;
    // An empty place passes undefined, so a stand is told of departures as well as arrivals.
    for (const [place, stand] of this.#stands.entries()) stand.show(this.#memberAt(place)?.proto.modelId);
  }
}
