/*
 * Shows the outcome of one fight: the score gained, the rank and the items won, all taken from the
 * reply that LyEliteDisperse passes in. Everything is filled in once on creation, and the paper is
 * then stretched to suit the items.
 */
import type { Reply } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { showRibbon } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { getBonuseItemsByString } from '../../state/rewards';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import type ui from './LyEliteAttackReward.ui';
import { texts } from './trial';

/** What those who went up the mountain have brought home. */
export class LyEliteAttackReward extends ViewLayer<typeof ui> {
  onViewCreate({ addScore, rank, bonusesResult }: Pick<Reply<'gremlinExperienceExorcise'>, 'addScore' | 'rank' | 'bonusesResult'>): void {
    const { btn_back, group_main } = this.parts;
    const { loader_spine, title_win, group_outani, back_win, label_tips } = group_main.parts;
    const { label_score, label_rank, list_item } = group_outani.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_GETITEM);
    playCommonGroupAni(group_main);
    showRibbon(loader_spine, title_win, 'got');
    btn_back.onClick(() => this.close());
    label_score.text = stringFormat(texts.STR21, [addScore]);
    // A rank that is zero or empty gives way to the text STR13.
    label_rank.text = rank || texts.STR13;
    const items = getBonuseItemsByString(GameServerData.getInstance().bonusesResultsToString([bonusesResult]));
    list_item.itemRenderer = (index, cell) => setUIGroupItem(items[index], cell);
    list_item.numItems = items.length;
    list_item.resizeToFit(8);
    // Needs the final height of the list, so it has to follow resizeToFit. With the paper at 150,
    // the column at 200 and a list at 260 that is 112 high, this gives 200 + 260 + 112 + 44 - 150
    // = 466, and the tip below goes to 150 + 466 + 24 = 640.
    back_win.height = group_outani.y + list_item.y + list_item.height + 44 - back_win.y;
    label_tips.y = back_win.y + back_win.height + 24;
  }
}
