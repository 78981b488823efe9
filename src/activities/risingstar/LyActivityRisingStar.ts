/*
 * Shows a race in which players are ranked by the stage they have reached, with the prizes on a
 * second tab. Opening draws what is known locally, puts up an empty ranking and then asks the
 * server; the reply passes through the same #showRanks and replaces it. The first three go to the
 * podium and the rest to the list. A timer renews the remaining time each second, and the page
 * closes itself when the server reports that this activity has ended.
 */
import type { PlayerCard, Reply } from '#generated/messages';
import type { Activities202Bonuse } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { splitTimeString, stringFormat, TimeToDateStr } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { Events } from '../../kit/events';
import { bringUp } from '../../shared/ui/animations';
import { showRanked } from '../../shared/ui/board';
import { listItems } from '../../shared/ui/cells';
import { showHead } from '../../shared/ui/heads';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { showChampion } from '../../shared/ui/podium';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyActivityRisingStar.ui';

const texts = StrVal.LYACTIVITYRISINGSTAR;
/**
 * Where the list takes over from the podium. It must agree with the number of group_player parts
 * in #showRanks, or somebody is left out or shown twice.
 */
const onPodium = 3;
const over = 2;

const model = () => GameServerData.getInstance();
/** How far somebody has come along the road. Who has not won a stage yet stands before the first. */
const progress = (stage: number): string => {
  // Stage 0 is raised to 1 before the lookup, so a newcomer gets the chapter and number of the
  // first stage. A stage missing from the table leaves both undefined.
  const { chapter_id, stage_id } = LocaleData.getStageItem(Math.max(1, stage)) ?? {};
  return stringFormat(texts.STR8, [chapter_id, stage_id]);
};

/** The race of a new server along the road of stages. */
export class LyActivityRisingStar extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_detail, label_title, page } = group_main.parts;
    const { name = '', detail } = LocaleData.getActivityXml(ACTIVITY_ID.RISINGSTAR) ?? {};
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    btn_detail.onClick(() => open('LyGuideDetail', { title: name, detail }));
    label_title.text = texts.STR1;
    // The title follows the tab. Pages of this controller are named after their buttons, so the
    // comparison depends on the key btn_award in the layout.
    page.on(Events.STATUS_CHANGED, () => {
      label_title.text = page.selectedPage === 'btn_award' ? texts.STR2 : texts.STR1;
    });
    // The message comes for other activities too, so the id is compared before the state.
    this.registerRequest(({ activityGlobalState }) => {
      if (activityGlobalState.activityId === Number(ACTIVITY_ID.RISINGSTAR) && activityGlobalState.state === over) this.close();
    }, 'activityGlobalStateChanged');
    // The first tick comes after a full second; until then the time stands as #showHeads wrote it.
    this.setInterval(() => this.#showTime(), 1000);
    this.#showHeads();
    this.#showAwards();
    // Rank 0 means not ranked. This clears the page until the answer to redraw arrives.
    this.#showRanks([], { rankOf: 0, score: 0 });
    this.redraw();
  }

  override redraw(): void {
    this.ask('risingStar', {}, ({ ranks = [], selfRank }) => this.#showRanks(ranks, selfRank));
  }

  /**
   * Read again at each use, so a change of times shows at the next tick. With no state both are 0,
   * and the time left is then 0 as well.
   */
  get #times() {
    return model().getActivityState(ACTIVITY_ID.RISINGSTAR)?.data?.risingStar ?? { startTime: 0, endTime: 0 };
  }
  #showTime(): void {
    // Held at 0 once the end has passed: an end of 1000 at server time 1040 would otherwise give
    // -40.
    const left = Math.max(0, this.#times.endTime - model().getServerTime());
    this.parts.group_main.parts.label_time.text = stringFormat(texts.STR7, [splitTimeString(left)]);
  }

  #showHeads(): void {
    const { label_date, label_selfName, group_selfHead } = this.parts.group_main.parts;
    const { base } = model().getPlayerFullInfo();
    const { startTime, endTime } = this.#times;
    // Each time is split at its dashes and loses the first piece, and the pieces of start and end
    // are joined into one flat list for the text.
    label_date.text = stringFormat(
      texts.STR6,
      [startTime, endTime].flatMap(time => TimeToDateStr(time).split('-').slice(1)),
    );
    label_selfName.text = base.name;
    showHead(group_selfHead, base);
    this.#showTime();
  }

  /**
   * Expects the ranks in order, the leader first, since position alone decides who gets which
   * place. Five ranks fill the podium and leave two rows for the list; three or fewer leave none,
   * and the empty picture appears. One's own progress is written only with a rank above 0.
   */
  #showRanks(ranks: readonly PlayerCard[], { rankOf, score }: Reply<'risingStar'>['selfRank']): void {
    const { label_selfrank, label_selfdamage, list_rank, img_empty_mask, group_player0, group_player1, group_player2 } =
      this.parts.group_main.parts;
    label_selfrank.text = rankOf > 0 ? rankOf : texts.STR11;
    label_selfdamage.text = rankOf > 0 ? progress(score) : '';
    for (const [index, place] of [group_player0, group_player1, group_player2].entries()) {
      const champion = ranks[index];
      showChampion(place, champion);
      if (!champion) continue;
      place.parts.label_duelScore.text = progress(champion.score ?? 0);
      place.parts.btn_graph.setClick(() => onShowPlayerInfo(champion.guid ?? ''));
    }
    // A new array for each answer, which the renderer below closes over. The renderer is therefore
    // replaced before numItems is set, so the rows are drawn from the new ranks.
    const others = ranks.slice(onPodium);
    img_empty_mask.visible = !others.length;
    list_rank.virtual = true;
    list_rank.itemRenderer = (index, row) => {
      const other = others[index];
      if (other) showRanked(row, other, progress(other.score ?? 0));
    };
    list_rank.numItems = others.length;
  }

  #showAwards(): void {
    const { list_award } = this.parts.group_main.parts;
    // Sorted as numbers, because as text 10 would come before 2, and into a copy, so the shared
    // table keeps its order.
    const bands: readonly Activities202Bonuse[] = LocaleData.getRows('Activities.202.bonuse').toSorted(
      (one, other) => Number(one.id) - Number(other.id),
    );
    list_award.itemRenderer = (index, { parts }) => {
      const { id = '', min, max, bonuseID = '' } = bands[index] ?? {};
      const medals = [parts.group_top1, parts.group_top2, parts.group_top3];
      // The ids of the first three bands double as places: id 2 shows the second medal and hides
      // the others. Later bands show words instead, "4~10" for min 4 and max 10, or the open-ended
      // text with min alone when there is no max. Every medal is set either way, since a cell may
      // have served another band.
      for (const [place, medal] of medals.entries()) medal.visible = Number(id) === place + 1;
      if (Number(id) <= medals.length) parts.label_top.text = '';
      else parts.label_top.text = max ? `${min}~${max}` : stringFormat(texts.STR9, [min]);
      listItems(parts.list_rankItem, getBonuseItemsByBonusesId(bonuseID));
    };
    list_award.numItems = bands.length;
  }
}
