/*
 * Runs two panels of one screen: one picks which team fights, the other picks who belongs to the
 * team that fights now. The constructor attaches every handler once, and showTeams and showMembers
 * then refill a panel from the player's record or the owner's entries each time it opens. Taps in
 * the member list change only a local choice of ids; nothing reaches the server until the sure
 * button sends it. After a successful answer the owner redraws, so its own view follows the new
 * team.
 */
import { showMsgTip } from '../../foundation/flow';
import { series } from '../../kit/series';
import { stack } from '../../shared/ui/places';
import type { ViewLayer } from '../../shared/ViewLayer';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyEliteMonster.ui';
import { type Entry, entryOf, levelText, membersOf, model, nobody, player, showFace, sorted, teamText } from './retainers';

const texts = StrVal.LYELITEMONSTER;

/** More retainers than these are reached by scrolling. */
const mostSeen = 20;
/** A place where nobody stands. */
const faint = 0.3;

/**
 * What the screen lends to the panels; entries and places are read again at each use, so getters
 * may stand behind them.
 */
interface Owner {
  /** Everybody, as the roster shows them. */
  readonly entries: readonly Entry[];
  /** So many places are open to the player. */
  readonly places: number;
  /** Another team fights now. */
  redraw(): void;
}

/** Which of the three teams fights, and who belongs to it. */
export class TeamPanels {
  readonly #screen: ViewLayer<typeof ui>;
  readonly #owner: Owner;
  /** In the order in which they were chosen. */
  #chosen: string[] = [];
  /**
   * The rows of the member list: renderer and click handler both look them up by index, so the
   * list's count must match this array.
   */
  #owned: readonly Entry[] = [];

  constructor(screen: ViewLayer<typeof ui>, owner: Owner) {
    this.#screen = screen;
    this.#owner = owner;
    const { group_mainTeam, group_editTeam } = screen.parts;
    // Closing only hides a panel. An unsent choice needs no undoing, because showMembers builds
    // the choice anew.
    for (const panel of [group_mainTeam, group_editTeam])
      panel.parts.btn_back.onClick(() => {
        panel.visible = false;
      });
    series(group_mainTeam, 'label_xuhao').forEach((row, index) => {
      row.parts.label_xuhao.text = index + 1;
      row.parts.btn_up.onClick(() => this.#fightWith(index + 1));
    });
    const { list_choose, btn_sure } = group_editTeam.parts;
    list_choose.virtual = true;
    list_choose.itemRenderer = (index, cell) => {
      // The list is virtual and reuses its cells, so everything that differs between rows has to
      // be written on each call.
      const entry = this.#owned[index];
      if (!entry) return;
      showFace(cell, entry);
      cell.parts.label_grade.text = levelText(entry.own?.level ?? 0);
      cell.parts.label_name.text = entry.proto.name;
      cell.parts.group_suip.visible = false;
      cell.parts.img_gou.visible = this.#chosen.includes(String(entry.own?.id));
    };
    list_choose.onClickItem(index => this.#turn(String(this.#owned[index]?.own?.id)));
    btn_sure.onClick(() => this.#send());
  }

  showTeams(): void {
    const { group_mainTeam } = this.#screen.parts;
    const { eliteMonsterTeam, eliteMonsterBattleTeamId } = player().base;
    group_mainTeam.visible = true;
    series(group_mainTeam, 'label_xuhao').forEach((row, index) => {
      // Team ids count from 1 and the array from 0: id 2 is the team at index 1.
      const isNow = eliteMonsterBattleTeamId === index + 1;
      row.parts.group_now.visible = isNow;
      row.parts.btn_up.visible = !isNow;
      // A team without a record still gives three places, each "0", so all three cells are drawn.
      const members = membersOf(eliteMonsterTeam[index]?.eliteMonsterId);
      series(row, 'loader_icon').forEach((cell, place) => {
        const proto = model().getEliteMonsterById(members[place] ?? nobody)?.proto;
        // Both branches reset what the other has written, since the same cells are drawn again
        // after a switch of teams.
        cell.alpha = proto ? 1 : faint;
        if (proto) showFace(cell, entryOf(proto));
        else {
          cell.parts.laoder_qua.url = 'ui://CCommon/item_back1';
          cell.parts.laoder_icon.url = '';
        }
      });
    });
  }

  showMembers(): void {
    const { group_editTeam } = this.#screen.parts;
    const { entries } = this.#owner;
    this.#chosen = entries.filter(({ inTeam }) => inTeam).map(({ own }) => String(own?.id));
    // The order is settled once on opening, members first, so rows don't jump under the finger
    // while ticks change.
    this.#owned = sorted(
      entries.filter(({ own }) => own !== null),
      ({ inTeam }) => [inTeam],
    );
    group_editTeam.visible = true;
    const { group_sheet, img_well, img_no, list_choose, btn_sure } = group_editTeam.parts;
    list_choose.numItems = this.#owned.length;
    list_choose.resizeToFit(mostSeen);
    img_no.visible = this.#owned.length === 0;
    // The well frames whichever is seen, with its margin above and below: a list 500 high gets a
    // well of 508.
    const [inside, edge] = img_no.visible ? [img_no, 36] : [list_choose, 4];
    img_well.height = inside.height + 2 * edge;
    stack(group_sheet, 56, [[img_well, inside], [btn_sure]], { gap: 20, bottom: 36 });
  }

  #fightWith(teamId: number): void {
    this.#screen.ask('setelitemonsterbattleteamid', { teamId }, () => {
      this.#owner.redraw();
      this.showTeams();
    });
  }

  #turn(id: string): void {
    // A second tap takes somebody out, and those chosen later move up: without "5", the choice 5,
    // 8, 9 is sent as "8;9;0;".
    if (this.#chosen.includes(id)) this.#chosen = this.#chosen.filter(other => other !== id);
    else if (this.#chosen.length < this.#owner.places) this.#chosen.push(id);
    else showMsgTip(texts.STR43);
    // The count is the same as before; setting it again has the ticks redrawn.
    this.#screen.parts.group_editTeam.parts.list_choose.numItems = this.#owned.length;
  }

  #send(): void {
    const { eliteMonsterBattleTeamId: teamId } = player().base;
    // The edit goes to the team that fights now, and the panel stays open until the answer comes,
    // so a refused request keeps the choice.
    this.#screen.ask('editteamcomposition', { teamId, eliteMonsterIdStr: teamText(this.#chosen) }, () => {
      this.#owner.redraw();
      this.#screen.parts.group_editTeam.visible = false;
    });
  }
}
