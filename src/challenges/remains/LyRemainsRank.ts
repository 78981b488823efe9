import type { PlayerCard, Reply } from '#generated/messages';
import { playCommonGroupAni } from '../../foundation/ui/animations';
import { showBoard } from '../../foundation/ui/board';
import { ViewLayer } from '../../foundation/ViewLayer';
import type ui from './LyRemainsRank.ui';
import { explorer, ownRemains, stageText, texts } from './remains';

/** Who has come furthest into the ruins. */
export class LyRemainsRank extends ViewLayer<typeof ui> {
  onViewCreate({ selfOf, rankList }: Pick<Reply<'remainsRank'>, 'selfOf' | 'rankList'>): void {
    const { btn_close, group_main } = this.parts;
    const { parts } = group_main;
    playCommonGroupAni(group_main);
    btn_close.onClick(() => this.close());
    parts.btn_close1.onClick(() => this.close());
    parts.label_title.text = texts.STR6;
    parts.label_desc.text = texts.STR16;
    parts.label_selfdamage.text = stageText(ownRemains().curTier, texts.STR2, texts.STR17);
    const progress = ({ score }: PlayerCard) => stageText(score);
    showBoard(parts, selfOf, rankList.map(explorer), { champion: progress, other: progress });
  }
}
