/*
 * Runs the main view of the arena: it draws the player's score and the board, and opens the views
 * for rewards, records and opponents. Drawing reads what GameServerData holds, so the view first
 * draws from that, then asks for ranks 1 to 200 and draws again when the reply is there. A change
 * of the duel info also leads back to the same drawing.
 */
import { AudioManager } from '../../foundation/AudioManager';
import type { GuideLines } from '../../foundation/guide';
import { stringFormat } from '../../foundation/helpers';
import { fetch } from '../../foundation/request';
import { open } from '../../foundation/views';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { showBoard } from '../../shared/ui/board';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import type { Mode } from '../modes';
import { scoreOf, texts } from './duels';
import type ui from './LyChallengeDuel.ui';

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
    // The flag is static and counts for one opening: set to true it skips a single animation, and
    // without this reset later openings would skip it too.
    LyChallengeDuel.isSkipPlayAni = false;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    label_title.text = outItem.name;
    btn_detail.onClick(() => open('LyGuideDetail', { title: outItem.name, detail: LocaleData.getDuelRoot().gameplayGuide }));
    btn_reward.onClick(() => open('LyChallengeDuelReward'));
    // The info is fetched before the view opens, because the record view draws from the stored
    // info on creation without asking for it.
    btn_record.onClick(() => this.ask('getDuelInfo', {}, () => open('LyChallengeDuelRecord')));
    btn_duel.onClick(() => this.ask('getDuelInfo', {}, () => open('LyChallengeDuelMatch')));
    PointRedData.getInstance().registerPoint(btn_duel, PointRedType.LyChallengeDuelMatch);
    // The record of fights tells of attacks at home, and what they have cost.
    this.registerRequest(() => this.#draw(), 'onDuelInfoChange');
    this.#draw();
    this.redraw();
  }

  override redraw(): void {
    fetch('getDuelRank', { from: 1, to: 200 }, () => {
      // The reply may come after the view is gone, and its parts must not be drawn on then.
      if (!this.isDisposed) this.#draw();
    });
  }

  #draw(): void {
    const { parts } = this.parts.group_main;
    const { rankOf, duelScore, ranks } = GameServerData.getInstance().getDuelInfo();
    parts.label_selfscore.text = stringFormat(texts.STR2, [duelScore]);
    // Champions get their score worded by STR7, the others the bare number, with 0 for a card that
    // carries none.
    showBoard(parts, rankOf, ranks, {
      champion: rival => scoreOf(rival, texts.STR7),
      other: ({ duelScore = 0 }) => String(duelScore),
    });
  }
}
