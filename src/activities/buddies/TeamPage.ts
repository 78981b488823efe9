/*
 * Shows the teams with their pets, the pool of points and the present blessing, and sends the
 * requests that belong to them. The constructor binds the clicks once; `refresh` then draws
 * everything from the offer and the player's own state and may be called at any time. Teams in the
 * offer and in the player's state are matched by index, and so are places within a team. The only
 * things kept between refreshes are the animated figures, so that a pet that stays is not built
 * again.
 */
import type { DispatchSlot } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { random, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { Live, PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { getItemIconUrl, setNeedItemGroup } from '../../shared/ui/cells';
import { showPetFigure } from '../../shared/ui/pets';
import type { ViewLayer } from '../../shared/ViewLayer';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, showItemReward } from '../../state/rewards';
import { captainPercent, petRate, teamRate, teamsRate } from '../../tables/outings';
import { bonusType } from '../../vocabulary/constants/items';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import type { DispatchTeamData } from '../../vocabulary/dynamicActivities';
import { StrVal } from '../../vocabulary/StrVal';
import { fillRows } from '../festive';
import type ui from './LyBuddyMass.ui';
import { type Outing, offerIn, own, petOf, qualityOf } from './outing';

type Page = PartsOf<typeof ui>['pageSend']['parts'];
type TeamRow = GComponent<Page['list_allTeam']['cell']['parts']>;
type Slot = Live<Page['list_allTeam']['cell']['parts']>['group_dz'];

const texts = StrVal.LYBUDDYMASS;
/**
 * Qualities whose bonus as captain is shown by `#showGains`.
 */
const [legendary, mythical] = [4, 5];
/** Pets show what they can every now and then, each in its own time. */
const rests = [3000, 15_000] as const;

/** A pet as it stands in its place. */
interface Figure {
  readonly protoId: number;
  readonly player: SpinePlayer;
  readonly timer: number;
}

/** Teams of pets that gather points, the pool that they fill, and the blessing that makes them more. */
export class TeamPage {
  /** Whoever said so buys an hour without being asked, until the game is started again. */
  static isSure = false;

  readonly #view: ViewLayer;
  readonly #page: GComponent<Page>;
  readonly #outing: Outing;
  /**
   * Has an entry only while a pet stands in the slot. `#showSlot` compares against it to see
   * whether the figure must change.
   */
  readonly #figures = new Map<Slot, Figure>();

  constructor(view: ViewLayer, page: GComponent<Page>, outing: Outing) {
    this.#view = view;
    this.#page = page;
    this.#outing = outing;
    const { btn_get, loader_getJf, btn_refresh, btn_ks, btn_point, label_buff, loader_icon, group_gailv } = page.parts;
    const activityId = outing.id;
    loader_icon.url = getItemIconUrl(bonusType.buddyScore);
    // The button and the picture next to it do the same: they take what the pool holds.
    for (const part of [btn_get, loader_getJf])
      part.onClick(() => view.ask('takeAnimalFairylandPoolScore', { activityId }, ({ addScore }) => showPoints(addScore)));
    btn_refresh.onClick(() => view.ask('animalFairylandRefreshBuff', { activityId }));
    // The buff state is read at the click, so the window shows the blessing of that moment and not
    // the one from when the page was made.
    label_buff.onClick(() => open('LyBuddyWish', { dynamicParam: outing, buffState: own(activityId)?.buffState }));
    btn_ks.onClick(() => this.#hurry());
    btn_point.onClick(() => this.#showGains());
    group_gailv.parts.btn_back.onClick(() => {
      group_gailv.visible = false;
    });
    this.#prepareQuestion();
  }

  refresh(): void {
    const { list_allTeam, img_pro, label_pro, label_nowScore, label_allTimeAdd, label_buff, group_Crystalnumber, btn_get } =
      this.#page.parts;
    const { teamsInfo, poolMaxScore, refreshBuffCost, blessingBuffs } = offerIn(this.#outing);
    const { poolScore = 0, score = 0, crystal = 0, buffState } = own(this.#outing.id) ?? {};
    // The index leads to the player's own team and to the background, so it must be the place in
    // `teamsInfo`.
    fillRows(list_allTeam, teamsInfo, (row, team) => this.#showTeam(row, team, teamsInfo.indexOf(team)));
    // On a tall screen the garden shows between them.
    const { rows, height } = list_allTeam;
    // Shares out what the rows leave free, with one gap above, one below and one between each
    // pair. For a height of 1000 and three rows of 200, 400 is left for four gaps of 100, and the
    // rows stand at 100, 400 and 700. The rows must be filled first, as their number and heights
    // count here.
    const room = rows.reduce((left, row) => left - row.height, height) / (rows.length + 1);
    for (const [index, row] of rows.entries()) row.y = room + index * (row.height + room);
    img_pro.max = poolMaxScore;
    img_pro.value = poolScore;
    label_pro.text = `${poolScore}/${poolMaxScore}`;
    label_nowScore.text = score;
    label_allTimeAdd.text = stringFormat(texts.STR17, [Math.ceil(this.#pace)]);
    label_buff.text = blessingBuffs.find(({ id }) => id === buffState?.id)?.name ?? '';
    setNeedItemGroup(group_Crystalnumber, getItemIconUrl(bonusType.buddyCrystal), crystal, refreshBuffCost);
    // The red point appears once the pool is full, not as soon as there is something to take.
    PointRedData.getInstance().updateManualPoint(btn_get, poolScore >= poolMaxScore);
  }

  // ---- the teams

  #slotsOf(team: number): readonly DispatchSlot[] {
    // A team without any state of its own counts as one with no pets.
    return own(this.#outing.id)?.teamsInfo[team]?.slotsInfo ?? [];
  }
  #paceOf(team: number): number {
    return teamRate(offerIn(this.#outing).qualityAddData, this.#slotsOf(team), qualityOf);
  }
  /** What all gather in a minute. */
  get #pace(): number {
    return teamsRate(offerIn(this.#outing).qualityAddData, own(this.#outing.id)?.teamsInfo ?? [], qualityOf);
  }

  #showTeam(row: TeamRow, team: DispatchTeamData, index: number): void {
    const { loader_bg, label_name, label_addTime, group_dz } = row.parts;
    loader_bg.url = `ui://LyEliteMonster/bg_paiqian${index}`;
    label_name.text = team.name;
    label_addTime.text = stringFormat(texts.STR17, [Math.floor(this.#paceOf(index))]);
    // `group_dz` is place 0 and the `group_dy` parts follow, which is the order of `slotsInfo`.
    // Places beyond `slotCount` are hidden.
    for (const [place, slot] of [group_dz, ...series(row, 'group_dy')].entries()) {
      slot.visible = place < team.slotCount;
      this.#showSlot(slot, this.#slotsOf(index)[place]);
      // `type` is 0 for the first place and 1 for the others, and `posId` counts from 1: the third
      // place opens with type 1 and position 3. The teams are read at the click, so the choice
      // starts from the current state.
      slot.setClick(() =>
        open('LyBuddyChoose', {
          type: place ? 1 : 0,
          teamXml: team,
          temaData: own(this.#outing.id)?.teamsInfo ?? [],
          dynamicParam: this.#outing,
          posId: place + 1,
        }),
      );
    }
  }

  /**
   * Updates the labels every time, but the figure only when another pet, or none, stands there. A
   * `petProtoId` of 0 means an empty place.
   */
  #showSlot(slot: Slot, state: DispatchSlot | undefined): void {
    const { img_add, label_time, loader_spine3d } = slot.parts;
    const { petProtoId = 0, petDevourLevel = 0 } = state ?? {};
    const rate = petRate(offerIn(this.#outing).qualityAddData, qualityOf(petProtoId), petDevourLevel);
    img_add.visible = !petProtoId;
    label_time.visible = petProtoId > 0;
    label_time.text = stringFormat(texts.STR17, [rate]);
    const figure = this.#figures.get(slot);
    // The same pet keeps its figure and its timer, so a refresh does not interrupt its animation.
    // An empty place that stays empty also ends here, since a missing figure counts as 0.
    if ((figure?.protoId ?? 0) === petProtoId) return;
    // The timer plays on the old player, so it has to stop before that player is disposed of.
    this.#view.clearInterval(figure?.timer);
    figure?.player.disposePlayer();
    // Without this, an emptied place would still hold the disposed figure, and the same pet coming
    // back would not be drawn.
    this.#figures.delete(slot);
    if (!petProtoId) return;
    const player = new SpinePlayer();
    showPetFigure(loader_spine3d, petOf(petProtoId)?.modelId ?? '', player);
    const rest = () => player.playAnimation(SPINE_ANI_NAME.stand, true);
    // The pause is drawn once for each figure and then stays the same. The attack plays a single
    // time, and `rest` brings the pet back to standing when it ends.
    const timer = this.#view.setInterval(() => player.playAnimation(SPINE_ANI_NAME.attack, false, 0, null, rest), random(...rests));
    this.#figures.set(slot, { protoId: petProtoId, player, timer });
  }

  /** What rare pets add as captains. */
  #showGains(): void {
    const { group_gailv } = this.#page.parts;
    const { qualityAddData } = offerIn(this.#outing);
    group_gailv.parts.label_gailv1.text = `${captainPercent(qualityAddData, legendary)}%`;
    group_gailv.parts.label_gailv2.text = `${captainPercent(qualityAddData, mythical)}%`;
    group_gailv.visible = true;
  }

  // ---- an hour at once

  #prepareQuestion(): void {
    // Binds the question once; `#hurry` fills in its words and shows it when needed.
    const { group_shuax } = this.#page.parts;
    const { btn_close, btn_backMask, btn, btn_gou } = group_shuax.parts;
    const close = () => {
      group_shuax.visible = false;
    };
    btn_close.onClick(close);
    btn_backMask.onClick(close);
    btn.onClick(() => this.#buyHour(close));
    btn_gou.onClick(() => {
      // The tick counts as soon as it is set, even if the question is then closed without buying.
      TeamPage.isSure = btn_gou.selected;
    });
  }

  #hurry(): void {
    const { group_shuax } = this.#page.parts;
    const { refreshBuffCost } = offerIn(this.#outing);
    const { crystal = 0 } = own(this.#outing.id) ?? {};
    // Checked before `isSure`, so too few crystals give a message on either path. Having exactly
    // the cost is enough.
    if (crystal < refreshBuffCost) {
      showMsgTip(texts.STR36);
      return;
    }
    if (TeamPage.isSure) {
      this.#buyHour();
      return;
    }
    const { label_des, group_needItem } = group_shuax.parts;
    // The pace is per minute and is rounded only after the multiplication: 2.5 gives 150 for the
    // hour, where rounding first would give 120.
    label_des.text = stringFormat(texts.STR20, [refreshBuffCost, Math.floor(60 * this.#pace)]);
    setNeedItemGroup(group_needItem, getItemIconUrl(bonusType.buddyCrystal), crystal, refreshBuffCost);
    group_shuax.visible = true;
  }

  /**
   * `done` runs when the answer arrives, so the question stays open until then. Without a question
   * there is nothing to close.
   */
  #buyHour(done?: () => void): void {
    this.#view.ask('takeAnimalFairylandQuickOnHookScore', { activityId: this.#outing.id }, ({ addScore }) => {
      done?.();
      showPoints(addScore);
    });
  }
}

/**
 * Stands below the class that uses it, which works because it is called only from answers, long
 * after the module has loaded.
 */
const showPoints = (points: number): void =>
  showItemReward({ bonuseItems: [getBonuseItem(bonusType.buddyScore, undefined, undefined, points)] });
