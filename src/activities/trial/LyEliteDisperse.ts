/*
 * Lets the player pick retainers against one opponent, shows the score they may bring, and sends
 * them off. Each redraw builds the entries anew from the table and the player's records, while the
 * choice is kept apart as a list of ids. The team is worked out from both whenever it is needed,
 * so a choice outlives a new sorting. A click on a row changes the choice and draws the team and
 * the rows again. The reply to the attack opens LyEliteAttackReward and closes this view.
 */
import type { IdState } from '#generated/messages';
import type { EliteMonsterElitemonster } from '#generated/tables';
import { showMsgBox, showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl, setUIGroupItem } from '../../shared/ui/cells';
import { showSpine } from '../../shared/ui/effects';
import { showImgTip } from '../../shared/ui/notices';
import { setButtonIcon } from '../../shared/ui/prices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { EliteMonster } from '../../state/model/records';
import { getBonuseItemsByString } from '../../state/rewards';
import { type ScoreRange, scoreRange, teamRange } from '../../tables/trials';
import { bonusType } from '../../vocabulary/constants/items';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import type { TrialMonster } from '../../vocabulary/dynamicActivities';
import { StrVal } from '../../vocabulary/StrVal';
import { tellEnd } from '../festive';
import type ui from './LyEliteDisperse.ui';
import { isBeaten, offerIn, own, type Trial, texts, ticketLine } from './trial';

/**
 * The opponent's row and the trial are kept while the view is open; the player's own state is
 * looked up again by id each time.
 */
interface Params {
  readonly monsterState: IdState;
  readonly monsterXml: TrialMonster;
  readonly dynamicParam: Trial;
}

/**
 * A snapshot of one row of the list, with the score range already worked out against the present
 * opponent. It goes stale when the records change, so #muster replaces it rather than altering it.
 */
interface Entry extends ScoreRange {
  readonly proto: EliteMonsterElitemonster;
  readonly own: EliteMonster | null;
  /**
   * 1 as long as the retainer is not owned, so that a score range can still be shown.
   */
  readonly level: number;
  /** Has not been up the mountain today. */
  readonly canUp: boolean;
  readonly icon: string;
}
/**
 * Derived from the layout, so renaming a part there shows up here as a type error.
 */
type Row = GComponent<PartsOf<typeof ui>['list_Elite']['cell']['parts']>;

const model = () => GameServerData.getInstance();
const square = (name: string): string => `ui://CCommon/${name}`;

/** Who is sent against an opponent. */
export class LyEliteDisperse extends ViewLayer<typeof ui> {
  /**
   * Both are set at the very start of onViewCreate, before anything that reads them can run.
   */
  #trial!: Trial;
  #foe!: TrialMonster;
  #entries: readonly Entry[] = [];
  /** By the ids of their rows, in the order in which they were chosen. */
  #chosen: readonly string[] = [];

  onViewCreate({ monsterXml, dynamicParam }: Params): void {
    this.#trial = dynamicParam;
    this.#foe = monsterXml;
    const { btn_back, btn_close, btn_goDraw, btn_qusan, group_add, label_name, loader_EliteQua, loader3D_monster, list_Item } = this.parts;
    const { list_Use, list_Elite } = this.parts;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    loader_EliteQua.url = `ui://LyEliteMonster/frame_${monsterXml.quality}`;
    label_name.text = monsterXml.name;
    showSpine(loader3D_monster, monsterXml.icon, { animation: SPINE_ANI_NAME.stand });
    btn_goDraw.onClick(() => open('LyEliteDraw'));
    setButtonIcon(btn_qusan, bonusType.elitescore, `1${texts.STR14}`);
    btn_qusan.onClick(() => this.#attack());
    group_add.parts.loader_icon.url = getItemIconUrl(bonusType.elitescore);
    group_add.parts.btn_add.onClick(() => {
      update('LyEliteAttack', { isSkipTask: true });
      this.close();
    });
    const prizes = getBonuseItemsByString(monsterXml.bonuses);
    list_Item.itemRenderer = (index, cell) => setUIGroupItem(prizes[index], cell);
    list_Item.numItems = prizes.length;
    // The slots only show the team; choosing and removing is done in the list below.
    list_Use.touchable = false;
    // Slots past the end of the team show a plus without a back: with five slots and two chosen,
    // indexes 0 and 1 show heads and 2 to 4 the plus.
    list_Use.itemRenderer = (index, { parts }) => {
      const entry = this.#team[index];
      parts.icon.url = square(entry ? entry.icon : 'icon_add');
      parts.loader_back.url = entry ? square(`item_back${entry.proto.quality}`) : '';
    };
    list_Elite.virtual = true;
    // Rows of a virtual list are reused for other entries, so #show has to set every part it
    // touches, also when the value is false.
    list_Elite.itemRenderer = (index, row) => {
      const entry = this.#entries[index];
      if (entry) this.#show(row, entry);
    };
    this.watchActivity(String(dynamicParam.id), () => this.#showTickets());
    tellEnd(this, dynamicParam.id);
    this.registerRequest(() => this.#showTime(), 'activityGlobalStateChanged');
    // The waiting time runs down between messages too, so it is written anew every second.
    this.setInterval(() => this.#showTime(), 1000);
    this.#showTime();
    this.redraw();
  }
  override getIsViewMask(): boolean {
    return false;
  }
  override onViewShowFront(): void {
    // Somebody may have come to the inn meanwhile.
    this.redraw();
  }
  /** Whoever is beaten, or has made way for another, is not fought again: only the answer was lost. */
  override onViewReconnect(): boolean {
    // True only if the opponent is still in the player's record and its state is not the beaten
    // one. Without a record the result is undefined, and the view closes.
    const isOpen = own(this.#trial.id)?.monstersState.some(foe => foe.id === this.#foe.id && !isBeaten(foe));
    if (isOpen) this.redraw();
    else this.close();
    return true;
  }
  override onViewDestroy(): void {
    update('LyEliteAttack');
  }

  #showTime(): void {
    this.parts.label_time.text = ticketLine(this.#trial);
  }
  #showTickets(): void {
    this.parts.group_add.parts.label_number.text = own(this.#trial.id)?.attackCount ?? 0;
  }

  /**
   * Walks the chosen ids, not the entries, and so keeps the order of choosing whatever the sorting
   * is. An id without an entry drops out.
   */
  get #team(): readonly Entry[] {
    return this.#chosen.flatMap(id => this.#entries.find(({ proto }) => proto.id === id) ?? []);
  }

  #entryOf(proto: EliteMonsterElitemonster): Entry {
    const { qualityGroups } = offerIn(this.#trial);
    const retainer = model().getLyEliteMonsterByProto(proto.id);
    const level = retainer?.level ?? 1;
    // The table's quality is turned into a number, because the strict comparison with the group's
    // quality would otherwise fail. Without a match scoreRange receives undefined.
    const row = qualityGroups.find(({ quality }) => quality === Number(proto.quality));
    // canUp is also true for a retainer who is not owned, so whoever reads it has to look at own
    // first.
    return {
      proto,
      own: retainer,
      level,
      icon: LocaleData.getModelShowInfo(proto.modelId).icon_square,
      canUp: !retainer || !own(this.#trial.id)?.gremlinsLog.includes(retainer.id),
      ...scoreRange(row, level, this.#foe.quality),
    };
  }

  /**
   * #muster has to come first, since the team and the list are both read from the entries it
   * builds.
   */
  override redraw(): void {
    this.#muster();
    this.#showTeam();
    this.#showTickets();
  }

  /** Those who can go come first, then the best. */
  #muster(): void {
    // Owned and ready weighs 3, owned but already sent 2, not owned 1. An owned retainer of low
    // quality thus stands before a locked one of high quality.
    const weight = ({ own: retainer, canUp }: Entry) => (retainer ? 2 : 0) + (canUp ? 1 : 0);
    // Equal weights are ordered by falling quality, then by rising id. The map makes a new array,
    // so the sort leaves the table's own order alone.
    this.#entries = LocaleData.getRows('EliteMonster.elitemonster')
      .map(proto => this.#entryOf(proto))
      .sort(
        (one, other) =>
          weight(other) - weight(one) ||
          Number(other.proto.quality) - Number(one.proto.quality) ||
          Number(one.proto.id) - Number(other.proto.id),
      );
  }

  #showTeam(): void {
    const { list_Use, list_Elite, label_desScore } = this.parts;
    const { minScore, maxScore } = teamRange(this.#team, offerIn(this.#trial).attenuationCoefGroup);
    list_Use.numItems = this.#foe.slotCount;
    // Setting the count again draws the rows anew, which is how the ticks follow a changed choice.
    list_Elite.numItems = this.#entries.length;
    // An empty team shows a plain 0 instead of a range.
    label_desScore.text = stringFormat(texts.STR17, [this.#chosen.length ? `${minScore}~${maxScore}` : 0]);
  }

  #show(row: Row, entry: Entry): void {
    const { laoder_qua, laoder_icon, group_suo, label_grade, pro_suip, label_suip, label_sore, img_gou } = row.parts;
    const { proto, own: retainer, level, canUp, icon, minScore, maxScore } = entry;
    const needed = Number(LocaleData.getEliteMonsterLevel(proto.id, level)?.upgrade_cost);
    laoder_qua.url = square(`item_back${proto.quality}`);
    laoder_icon.url = square(icon);
    // Grey means owned but already sent. Who is not owned gets the lock instead.
    laoder_icon.grayed = retainer !== null && !canUp;
    group_suo.visible = !retainer;
    label_grade.text = stringFormat(StrVal.LYELITEMONSTER.STR22, [level]);
    pro_suip.max = needed;
    pro_suip.value = owned(proto.debris_id);
    label_suip.text = `${owned(proto.debris_id)}/${needed}`;
    label_sore.text = `${minScore}~${maxScore}`;
    img_gou.visible = this.#chosen.includes(proto.id);
    // The click is bound to the entry drawn just now, so it has to be set again whenever the row
    // is reused.
    row.setClick(() => this.#choose(entry));
  }

  /**
   * The order of the tests matters: removing comes before the check for room, so a full team can
   * still be changed. With two slots and a, b chosen, a click on c only gives the tip; a click on
   * a leaves b, and then c makes it b, c.
   */
  #choose({ proto: { id }, own: retainer, canUp }: Entry): void {
    if (!retainer) showImgTip('LyEliteMonster', 'group_liking');
    else if (!canUp) showMsgBox({ style: LyMsgBox.STYLE_ONE, contentText: texts.STR33 });
    else if (this.#chosen.includes(id)) this.#chosen = this.#chosen.filter(other => other !== id);
    else if (this.#chosen.length < this.#foe.slotCount) this.#chosen = [...this.#chosen, id];
    else showMsgTip(texts.STR36);
    this.#showTeam();
  }

  #attack(): void {
    // The choice holds ids of table rows, but the request wants those of the player's retainers,
    // so they are translated here and joined in the order of choosing.
    const gremlinIds = this.#team.flatMap(({ own: retainer }) => retainer?.id ?? []).join(',');
    this.ask('gremlinExperienceExorcise', { activityId: this.#trial.id, id: this.#foe.id, gremlinIds }, reply => {
      open('LyEliteAttackReward', reply);
      this.close();
    });
  }
}
