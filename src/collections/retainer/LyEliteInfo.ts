/*
 * Shows one retainer and lets the player call, raise, deploy or withdraw him. Opening settles a
 * list of protos and a place in it and wires the buttons, and then #turn loads the figure and
 * calls redraw, which fills every label from #entry. The entry is not kept but built anew at each
 * read, so a redraw after a request works from a new one. Each request follows the same path: ask
 * the server, redraw in its answer, then show a window or a message. The arrows change nothing but
 * the position and go through #turn as well.
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { offerItem } from '../../shared/ui/bag';
import { getProtoAttr, type RetainerAttr } from '../../shared/ui/retainers';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyEliteInfo.ui';
import { type Entry, entryOf, gainText, isReady, levelRow, levelText, lineUp, nobody, player, showFace, teamText } from './retainers';

type Proto = Entry['proto'];
/** Somebody among all others, whom the arrows lead to, or somebody alone. */
type Params = { readonly info: Pick<Entry, 'proto'>; readonly allData: readonly Pick<Entry, 'proto'>[] } | { readonly protoId: string };

const texts = StrVal.LYELITEMONSTER;
/** The skill gets better every so many levels. */
const stride = 5;
/** Where the button stands that makes somebody stronger: beside that of the team, or alone in the middle. */
const upAt = { owned: 140, unknown: 268 } as const;

/** One retainer: what he brings, and what the next cup of tea would change. */
export class LyEliteInfo extends ViewLayer<typeof ui> {
  /** What a level brings, in percent. */
  static readonly getProtoAttr = getProtoAttr;

  /**
   * Protos are kept rather than entries, because level, fragments and team place can change while
   * the view is open.
   */
  #protos: readonly Proto[] = [];
  #position = 0;
  readonly #figure = new SpinePlayer();

  onViewCreate(params: Params): void {
    // Somebody alone gives a list of one, or an empty one if the id has no proto; the position
    // then stays 0.
    if ('protoId' in params) {
      const proto = LocaleData.getEliteMonsterProto(params.protoId);
      this.#protos = proto ? [proto] : [];
    } else {
      this.#protos = params.allData.map(({ proto }) => proto);
      this.#position = this.#protos.findIndex(({ id }) => id === params.info.proto.id);
    }
    this.#wire();
    this.#wireSkills();
    this.#turn(0);
  }

  override onViewShowFront(): void {
    this.redraw();
  }
  override onViewDestroy(): void {
    update('LyEliteMonster');
  }

  /**
   * Undefined when the position points at nobody, which is why redraw and the button for rising
   * both check it first.
   */
  get #entry(): Entry | undefined {
    const proto = this.#protos[this.#position];
    return proto && entryOf(proto);
  }

  #wire(): void {
    const { btn_closeMask, group_main } = this.parts;
    const { btn_close, btn_last, btn_next, btn_up, btn_deploy, btn_down, skillBtn, group_des } = group_main.parts;
    btn_closeMask.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_last.visible = btn_next.visible = this.#protos.length > 1;
    btn_last.onClick(() => this.#turn(-1));
    btn_next.onClick(() => this.#turn(1));
    btn_deploy.onClick(() => this.#deploy());
    btn_down.onClick(() => this.#withdraw());
    // The entry is read at the click, not at the wiring, so it belongs to whomever the arrows have
    // led to since.
    btn_up.onClick(() => this.#entry && this.#rise(this.#entry));
    skillBtn.onClick(() => {
      group_des.visible = !group_des.visible;
    });
  }

  /** The panel with every step of the skill. */
  #wireSkills(): void {
    const { group_main, group_skillInfoitem } = this.parts;
    const { btn_back, btn_close, list_all } = group_skillInfoitem.parts;
    for (const button of [btn_back, btn_close])
      button.onClick(() => {
        group_skillInfoitem.visible = false;
      });
    // The steps are looked up at each click, since the arrows may have changed the retainer after
    // the wiring.
    group_main.parts.btn_info.onClick(() => {
      const protoId = this.#protos[this.#position]?.id ?? '';
      // Whoever comes has the first level.
      const steps = LocaleData.getEliteMonsterAllSkill(protoId).map(({ level }) => levelRow(protoId, Number(level) || 1));
      group_skillInfoitem.visible = true;
      // The renderer closes over the steps of this click, so it has to be replaced before numItems
      // makes the list draw its rows.
      list_all.itemRenderer = (index, { parts: { label_lock, label_skillName, label_des } }) => {
        const { level, skill_level, skill_id } = steps[index] ?? {};
        const skill = LocaleData.getSkillProto(skill_id);
        label_lock.text = skill_level === '1' ? texts.STR41 : stringFormat(texts.STR42, [level]);
        label_skillName.text = stringFormat(texts.STR33, [skill?.name, level]);
        label_des.text = skill?.desc ?? '';
      };
      list_all.numItems = steps.length;
    });
  }

  /** To the one before or after, round and round. */
  #turn(by: number): void {
    const count = this.#protos.length;
    // Adding count keeps the remainder from going negative: among five, back from 0 gives (0 - 1 +
    // 5) % 5 = 4, and forward from 4 gives (4 + 1 + 5) % 5 = 0. With an empty list the remainder
    // is NaN, which finds no proto, so no figure is loaded.
    this.#position = (this.#position + by + count) % count;
    const { loader3d_spine } = this.parts.group_main.parts;
    const proto = this.#protos[this.#position];
    if (proto) this.#figure.loadSpineByModelId(null, loader3d_spine, proto.modelId);
    this.redraw();
  }

  override redraw(): void {
    const entry = this.#entry;
    if (!entry) return;
    const { proto, own, ownDebr, needNumber, inTeam, isAtTop } = entry;
    const { label_name, label_grade, btn_deploy, btn_down, btn_up, btn_eliteM, Loader_qua, list_arrts } = this.parts.group_main.parts;
    label_name.text = proto.name;
    label_grade.text = own ? levelText(own.level) : texts.STR34;
    // Deploying needs an owned retainer outside the team, withdrawing one inside it, so the two
    // buttons, which share one spot, are not shown together.
    btn_deploy.visible = own !== null && !inTeam;
    btn_down.visible = inTeam;
    btn_up.visible = !isAtTop;
    btn_up.title = own ? texts.STR15 : texts.STR14;
    // The button is 214 wide on a screen of 750, so (750 - 214) / 2 = 268 centres it while nobody
    // is owned and no team button stands beside it.
    btn_up.x = own ? upAt.owned : upAt.unknown;
    PointRedData.getInstance().updateManualPoint(btn_up, isReady(entry));
    Loader_qua.url = `ui://LyEliteMonster/frame_skill${proto.quality}`;
    showFace(btn_eliteM, entry);
    // The cell has a label_grade of its own; it stays in face because the name already belongs to
    // the label of the panel.
    const { group_grade, pro_suip, label_suip, ...face } = btn_eliteM.parts;
    group_grade.visible = own !== null;
    face.label_grade.text = levelText(own?.level ?? 0);
    pro_suip.max = needNumber;
    pro_suip.value = ownDebr;
    label_suip.text = `${ownDebr}/${needNumber}`;
    const gains = attributesAt(entry, 0);
    list_arrts.itemRenderer = (index, { parts: { title } }) => {
      const gain = gains[index];
      title.text = gain ? gainText(gain) : '';
    };
    list_arrts.numItems = gains.length;
    this.#showSteps(entry);
    this.#showSkill(entry);
  }

  /** Four levels lie between one step of the skill and the next. */
  #showSteps({ own, isAtTop }: Entry): void {
    const { group_main } = this.parts;
    const { pro_level } = group_main.parts;
    const level = own?.level ?? 0;
    const marks = series(group_main, 'group_nextLevel');
    // At level 8 the last step is 5 * floor(8 / 5) = 5, so the four marks read 6 to 9, the bar
    // stands at 8 % 5 = 3 and mark 9 is grey. At the top it counts back one stride instead: a top
    // level of 30 gives 25, marks 26 to 29 and a full bar, where the usual sum would give 31 to
    // 34.
    const before = isAtTop ? level - stride : stride * Math.floor(level / stride);
    pro_level.max = marks.length;
    pro_level.value = isAtTop ? marks.length : level % stride;
    marks.forEach(({ parts: { n61, n62 } }, index) => {
      n62.text = before + index + 1;
      n61.grayed = before + index + 1 > level;
    });
  }

  #showSkill(entry: Entry): void {
    const { label_skill, label_skilDes, label_next, label_nextGrade } = this.parts.group_main.parts;
    const level = entry.own?.level ?? 0;
    // Somebody not yet owned has level 0 and is shown with the skill of level 1.
    const row = levelRow(entry.proto.id, level || 1);
    const skill = LocaleData.getSkillProto(row?.skill_id);
    label_skill.text = stringFormat(texts.STR33, [skill?.name, row?.skill_level]);
    // The help button follows the end of the skill's name, so the text must be set before the
    // width is read.
    this.parts.group_main.parts.skillBtn.x = label_skill.x + label_skill.width + 8;
    label_skilDes.text = skill?.desc ?? '';
    label_nextGrade.text = entry.isAtTop ? '' : stringFormat(texts.STR38, [level + 1]);
    const gain = nextGain(entry);
    // Without a gain in attributes the line names the skill and the skill level that the next
    // level brings.
    const better = gain ? gainText(gain) : levelText(`${skill?.name}${levelRow(entry.proto.id, level + 1)?.skill_level}`);
    label_next.text = entry.isAtTop ? '' : better;
  }

  #rise(entry: Entry): void {
    const { proto, own, ownDebr, needNumber } = entry;
    // With too few fragments, say 18 of 30, the item is offered and no request goes out.
    if (ownDebr < needNumber) {
      offerItem(proto.debris_id);
      return;
    }
    if (!own) {
      // Taken from the entry before the request, while own is still null, so it compares level 0
      // with level 1 and names what the first level brings.
      const gain = nextGain(entry);
      this.ask('activiteEliteMonster', { eliteMonsterProtoId: proto.id }, () => {
        this.redraw();
        open('LyEliteGet', { inst: entryOf(proto), desArr: gain ? [gain.name, `+${gain.num}%`] : [] });
      });
      return;
    }
    this.ask('levelUpEliteMonster', { eliteMonsterId: own.id }, ({ elitemonster }) => {
      this.redraw();
      // Reaching a multiple of five, such as level 10, opens the window; level 11 gives just the
      // short message.
      if (elitemonster.level % stride === 0) open('LyEliteGet', { inst: entryOf(proto) });
      else showMsgTip(texts.STR20);
    });
  }

  /** Into the first empty place. The server knows which ones are open. */
  #deploy(): void {
    const team = lineUp();
    // A full team yields -1 and ends in a message. Otherwise with() puts the id into a copy,
    // leaving the array from lineUp as it was.
    const place = team.indexOf(nobody);
    if (place < 0) showMsgTip(texts.STR18);
    else this.#sendTeam(team.with(place, this.#ownId), texts.STR21);
  }
  #withdraw(): void {
    // The place is emptied rather than removed, so the others keep theirs.
    const team = lineUp().map(id => (id === this.#ownId ? nobody : id));
    this.#sendTeam(team, texts.STR53);
  }
  get #ownId(): string {
    return String(this.#entry?.own?.id);
  }

  #sendTeam(team: readonly string[], done: string): void {
    const { eliteMonsterBattleTeamId: teamId } = player().base;
    this.ask('editteamcomposition', { teamId, eliteMonsterIdStr: teamText(team) }, () => {
      this.redraw();
      showMsgTip(done);
    });
  }
}

/** What he brings so many levels on from now. */
const attributesAt = ({ proto, own }: Entry, further: number): RetainerAttr[] =>
  getProtoAttr(levelRow(proto.id, (own?.level ?? 0) + further) ?? {});

/** What the next level adds or raises; nothing where it is the skill that gets better. */
const nextGain = (entry: Entry): RetainerAttr | undefined => {
  // More attributes than now means a new one, and that is returned. With equally many, the last
  // whose number grew is returned: from 3 and 2 to 3 and 2.5 it is the second. If none grew the
  // result is undefined, which #showSkill reads as a step of the skill.
  const now = new Map(attributesAt(entry, 0).map(({ id, num }) => [id, num]));
  const next = attributesAt(entry, 1);
  return next.length > now.size ? next.find(({ id }) => !now.has(id)) : next.findLast(({ id, num }) => num > (now.get(id) ?? 0));
};
