import type { PlayerCard } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import type { GuideLines } from '../../foundation/guide';
import { stringFormat } from '../../foundation/helpers';
import { fetch } from '../../foundation/request';
import { playCommonGroupAni } from '../../foundation/ui/animations';
import { showHead } from '../../foundation/ui/heads';
import { setFguiGlistDelayNumItems } from '../../foundation/ui/lists';
import { showChampion } from '../../foundation/ui/podium';
import { setTitleIconByTitleId } from '../../foundation/ui/titles';
import { ViewLayer } from '../../foundation/ViewLayer';
import { open } from '../../foundation/views';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type { Mode } from '../modes';
import { aboutDuellist, lookOf, scoreOf, showDuellist, texts } from './duels';
import type ui from './LyChallengeDuel.ui';

const onPodium = 3;

/** The arena: who stands where, and the way to one's next opponent. */
export class LyChallengeDuel extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.DUEL_CHALLENGE]: { find: ({ group_main }) => group_main.parts.btn_duel },
  };

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;

  onViewCreate({ outItem }: { readonly outItem: Pick<Mode, 'name'> }): void {
    const { btn_back, group_main } = this.parts;
    const { label_title, btn_detail, btn_close, btn_reward, btn_record, btn_duel } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_DUEL_OPEN);
    if (!LyChallengeDuel.isSkipPlayAni) playCommonGroupAni(group_main);
    LyChallengeDuel.isSkipPlayAni = false;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    label_title.text = outItem.name;
    btn_detail.onClick(() => open('LyGuideDetail', { title: outItem.name, detail: LocaleData.getDuelRoot().gameplayGuide }));
    btn_reward.onClick(() => open('LyChallengeDuelReward'));
    btn_record.onClick(() => this.ask('getDuelInfo', {}, () => open('LyChallengeDuelRecord')));
    btn_duel.title = texts.STR21;
    btn_duel.onClick(() => this.ask('getDuelInfo', {}, () => open('LyChallengeDuelMatch')));
    PointRedData.getInstance().registerPoint(btn_duel, PointRedType.LyChallengeDuelMatch);
    this.#writeHeads();
    this.#draw();
    this.#load();
  }

  /** A duel has been fought. */
  override onViewUpdate(): void {
    this.#load();
  }
  override onViewReconnect(): boolean {
    this.#load();
    return true;
  }

  #load(): void {
    fetch('getDuelRank', { from: 1, to: 200 }, () => {
      if (!this.isDisposed) this.#draw();
    });
  }

  #writeHeads(): void {
    const { label_rank, label_name, label_damage } = this.parts.group_main.parts;
    label_rank.text = StrVal.LYACTIVITY_INVASION.STR8;
    label_name.text = StrVal.LYACTIVITY_INVASION.STR9;
    label_damage.text = texts.STR8;
  }

  #draw(): void {
    const { group_head, label_selfrank, label_selfscore, group_player0, group_player1, group_player2 } = this.parts.group_main.parts;
    const model = GameServerData.getInstance();
    const { rankOf, duelScore, ranks } = model.getDuelInfo();
    showHead(group_head, model.getPlayerFullInfo().base);
    label_selfrank.text = rankOf > 0 ? stringFormat(texts.STR1, [rankOf]) : texts.STR9;
    label_selfscore.text = stringFormat(texts.STR2, [duelScore]);
    for (const [index, place] of [group_player0, group_player1, group_player2].entries()) {
      const champion = ranks[index];
      showChampion(
        place,
        champion && { ...champion, summonPetProtoId: champion.summonPet },
        champion?.robot ? lookOf(champion) : undefined,
      );
      if (!champion) continue;
      place.parts.label_duelScore.text = scoreOf(champion, texts.STR7);
      place.parts.btn_graph.setClick(aboutDuellist(champion));
    }
    this.#list(ranks.slice(onPodium));
  }

  #list(others: readonly PlayerCard[]): void {
    const { list_rank, img_empty_mask } = this.parts.group_main.parts;
    img_empty_mask.visible = !others.length;
    list_rank.virtual = true;
    list_rank.itemRenderer = (index, { parts }) => {
      const duellist = others[index];
      if (!duellist) return;
      const { rankOf = 0, name = '', phase, title } = duellist;
      showDuellist(parts.group_head, duellist);
      parts.label_rank.text = String(rankOf);
      parts.loader_rank.url = 'ui://CCommon/frame_ranking_0';
      parts.label_name.text = name;
      parts.label_duelScore.text = scoreOf(duellist, '{0}');
      setTitleIconByTitleId(parts.loader_phase, phase || 1, title);
      parts.btn_frame.setClick(aboutDuellist(duellist));
    };
    setFguiGlistDelayNumItems(list_rank, others.length);
  }
}
