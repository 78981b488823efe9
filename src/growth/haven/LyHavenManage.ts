/*
 * Shows how tired the guards are, what the next hire or lesson costs, and where guards are at
 * work. freshUI is the centre: it draws stamina and cost from the agency record, then asks the
 * server for the works in progress and builds one row for each. Drawing a row also adds its
 * countdown to a shared list, which a one-second interval runs down. The bar has to be measured
 * before the first freshUI, since the stamina value is reckoned from its maximum.
 */
import { confirm, showMsgTip } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { splitTimeString, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { GTextField } from '../../kit/GTextField';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { fitSheet } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type { Reply } from '../../state/model/group';
import { haulier, nextStep } from '../../tables/agency';
import { ACTIVITY_ID, GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { agency, findOthers, player, showGoods, showGuards, visit } from './agency';
import type ui from './LyHavenManage.ui';

const texts = StrVal.LYHAVEN;
/** Of the bar, by how tired the guards are. */
const moods: Readonly<Record<string, number>> = { 1: 0x60ac31, 2: 0xe4c866, 3: 0xb58152, 4: 0x893e3e };
const lost = 0xd63326;
const calm = 0x7f6c51;
/** Between the parts of a row. */
const gap = 10;

type Work = NonNullable<Reply<'getHavencollectingInProgress'>['collectingInProgress']>[number];
type Row = GComponent<PartsOf<typeof ui>['mian']['parts']['list_all']['cell']['parts']>;

/** A row's clock, which runs down by itself. */
interface Countdown {
  readonly label: GTextField;
  seconds: number;
}

/**
 * Worked out anew on each call, because hiring or training changes the record. Without an agency
 * the counts start from zero.
 */
const stepNow = () => nextStep(LocaleData, agency() ?? { totalMouse: 0, trainLevel: 0 });

/** The guards: how tired they are, where they work, and what another one costs. */
export class LyHavenManage extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.HAVEN_GETMOUSE]: { find: ({ mian }) => mian.parts.btn_gy },
  };

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;

  /**
   * Holds labels of the rows now drawn, so it is emptied before a new answer is shown.
   */
  #clocks: Countdown[] = [];

  onViewCreate(): void {
    const { btn_back, mian } = this.parts;
    if (!LyHavenManage.isSkipPlayAni) playCommonGroupAni(mian);
    LyHavenManage.isSkipPlayAni = false;
    const { btn_close, btn_find, btn_gy } = mian.parts;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_find.onClick(() => findOthers(this, () => this.close()));
    btn_gy.onClick(() => this.#hire());
    this.#buildBar();
    this.watchActivity(ACTIVITY_ID.HAVEN, () => this.freshUI());
    this.freshUI();
    this.setInterval(() => this.#tick(), 1000);
  }
  /**
   * Costs a server request too, as freshUI fetches the works again.
   */
  override redraw(): void {
    this.freshUI();
  }

  /** Marks where the guards begin to tire. */
  #buildBar(): void {
    const { mian } = this.parts;
    const { pro_tili } = mian.parts;
    const bands = LocaleData.getRows('Activities.201.worker').map(({ stamina }) => Number(stamina));
    // Extra stamina widens the first band alone and pushes the later marks along the bar.
    bands[0] = (bands[0] ?? 0) + (agency()?.extStaminaAdd ?? 0);
    pro_tili.max = bands.reduce((sum, band) => sum + band, 0);
    let end = 0;
    series(mian, 'img_pos').forEach((mark, index) => {
      end += bands[index] ?? 0;
      // The mark's right edge sits where its band ends. With bands 40, 30 and 30 and 20 extra, the
      // maximum is 120, and on a bar 600 wide the ends lie at 300, 450 and 600.
      mark.x = pro_tili.x + (pro_tili.width * end) / pro_tili.max - mark.width;
    });
  }

  freshUI(): void {
    const own = agency();
    if (!own) return;
    const { parts } = this.parts.mian;
    showGuards(parts);
    // The bar shows what is left: a maximum of 120 with 30 consumed gives 90.
    parts.pro_tili.value = parts.pro_tili.max - own.staminaConsumed;
    const mood = moods[LocaleData.getHavenWorker(own.staminaConsumed, own.extStaminaAdd)?.phase ?? ''];
    // A phase without a colour in moods leaves the bar as it was.
    if (mood !== undefined) parts.pro_tili.parts.bar.color = mood;
    this.#showCost();
    this.ask('getHavencollectingInProgress', {}, ({ collectingInProgress }) => {
      // Cleared when the answer arrives and not when it is asked for, so the old rows keep
      // counting in between.
      this.#clocks = [];
      if (collectingInProgress) this.#showWorks(collectingInProgress);
    });
  }

  /** What another guard costs, or the next lesson. Who knows everything pays nothing. */
  #showCost(): void {
    const { loader_item, label_number, btn_gy } = this.parts.mian.parts;
    const { isHiring, step } = stepNow();
    // With no step left this gives 0/0, which passes as enough, while icon and button title stay
    // as they were.
    const [held, price] = step ? [owned(step.item), Number(step.price)] : [0, 0];
    if (step) {
      loader_item.url = getItemIconUrl(step.item);
      btn_gy.title = isHiring ? texts.STR10 : texts.STR11;
    }
    label_number.text = `${held}/${price}`;
    label_number.color = getEnoughColor(held >= price);
  }

  #hire(): void {
    // Read before the request, since afterwards the next step may be of the other kind and the tip
    // would name the wrong one.
    const done = stepNow().isHiring ? texts.STR32 : texts.STR33;
    this.ask('hireAndTrainMouse', {}, () => {
      showMsgTip(done);
      this.freshUI();
    });
  }

  #showWorks(works: readonly Work[]): void {
    const { list_all, img_no } = this.parts.mian.parts;
    list_all.itemRenderer = (index, row) => {
      const work = works[index];
      if (work) this.#showWork(work, row);
    };
    list_all.numItems = works.length;
    img_no.visible = works.length === 0;
    fitSheet(list_all);
  }

  #showWork(work: Work, { parts }: Row): void {
    const isHome = work.targetPlayerId === player().guid;
    // Without a rival the work counts as won. Otherwise the owner's win is good at home and bad
    // elsewhere: away, a winner other than the owner makes both sides false and hence equal, so it
    // is won.
    const isWon = !work.playerName || (work.winner === haulier.owner) === isHome;
    showGoods(parts.group_item, work.itemId);
    parts.group_other.visible = Boolean(work.playerName);
    parts.winright.visible = isWon;
    parts.winleft.visible = !isWon;
    parts.label_time.text = '';
    // Without a rival the name moves into the place of the hidden group. With a group 56 wide it
    // starts 56 + 10 = 66 further right.
    parts.label_name.x = parts.group_other.x + (work.playerName ? parts.group_other.width + gap : 0);
    parts.label_name.text = work.playerName || texts.STR22;
    parts.label_name.color = isWon ? calm : lost;
    parts.group_other.parts.label_other.text = `${work.targetMouseCount}`;
    parts.label_me.text = `${work.mouseCount}`;
    // Who stands still would never be there.
    const speed = Number(work.velocity);
    // Route 600 at speed 2 gives 300 seconds, and a speed of 0 gives 0 instead of dividing by it.
    // A lost work counts down in the name label and replaces the name there, so this has to follow
    // the lines that set both texts.
    const clock = { label: isWon ? parts.label_time : parts.label_name, seconds: speed > 0 ? work.route / speed : 0 };
    this.#clocks.push(clock);
    showClock(clock);
    parts.btn_go.visible = !isHome;
    parts.btn_go.setClick(() => visit(this, work.targetPlayerId, () => this.close()));
    parts.btn_summon.setClick(() => confirm(texts.STR53, () => this.#recall(work, isHome)));
  }

  #recall({ resourceId: id, mouseCount, targetPlayerId }: Work, isHome: boolean): void {
    // At home the resource id and count are enough; a recall from elsewhere also names the player
    // whose agency it is.
    if (isHome) this.ask('gatheringRecall', { id, mouseCount });
    else this.ask('plunderingRecall', { id, mouseCount, targetPlayerId });
  }

  #tick(): void {
    // Finished clocks are dropped before counting, so one at 1 still shows 0 and leaves the list
    // on the next tick.
    this.#clocks = this.#clocks.filter(({ seconds }) => seconds > 0);
    for (const clock of this.#clocks) {
      clock.seconds--;
      showClock(clock);
    }
  }
}

/**
 * May stand below the class, because the methods that use it run only after the module has been
 * evaluated.
 */
const showClock = ({ label, seconds }: Countdown): void => {
  label.text = stringFormat(texts.STR19, [splitTimeString(seconds)]);
};
