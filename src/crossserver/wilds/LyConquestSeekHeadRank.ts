/*
 * Shows what the player's combat rank adds against monsters, above a table of what each band of
 * ranks adds. The own card takes its rank from `wilds()` and looks up the band that holds it; the
 * table lists the rows of `Conquest.ranking`. Both write their numbers through `showGains`.
 */
import { stringFormat } from '../../foundation/helpers';
import type { GTextField } from '../../kit/GTextField';
import { bringUp } from '../../shared/ui/animations';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type ui from './LyConquestSeekHeadRank.ui';
import { texts, wilds } from './wilds';

/**
 * The own card and the rows of the table name these labels alike, so one function fills both.
 */
interface Gains {
  readonly label_monsterAttr1: GTextField;
  readonly label_monsterAttr2: GTextField;
  readonly label_monsterAttr3: GTextField;
}
/** What a band adds against common monsters, elites and the boss. */
const showGains = ({ label_monsterAttr1, label_monsterAttr2, label_monsterAttr3 }: Gains, damagePVE: string): void => {
  // The order is fixed by position: '60;40;4.5' puts 60 in the first label, 40 in the second and
  // 4.5 in the third.
  const gains = damagePVE.split(';');
  for (const [index, label] of [label_monsterAttr1, label_monsterAttr2, label_monsterAttr3].entries()) {
    label.text = stringFormat(texts.STR94, [gains[index]]);
  }
};

/** "第1名", or "2-3名". */
const bandText = (range: string): string => {
  const [first, last] = range.split(';');
  return first === last ? stringFormat(texts.STR65, [first]) : stringFormat(texts.STR93, [first, last]);
};

/** What the place on the day of enrolment is worth against monsters. */
export class LyConquestSeekHeadRank extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    bringUp(this, group_main);
    this.#showOwn();
    this.#showBands();
  }

  #showOwn(): void {
    const { parts } = this.parts.group_main;
    // -1 means no rank and swaps the card for the note. A rank of 0 keeps the card but looks up no
    // band.
    const rank = wilds()?.myInfo.combatRankOf ?? -1;
    const band = rank > 0 ? LocaleData.getConquestRankingByRange(rank) : undefined;
    parts.group_rankInfo.visible = rank !== -1;
    parts.group_noInfo.visible = rank === -1;
    parts.img_icon.url = `ui://CCommon/${LocaleData.getCharShowResInfoSelf().icon}`;
    parts.label_name.text = GameServerData.getInstance().getPlayerFullInfo().base.name;
    parts.label_rank.text = stringFormat(texts.STR92, [rank]);
    if (!band || !('frame' in band)) return;
    parts.img_iconFrame.url = `ui://CCommon/frame_${band.frame}`;
    showGains(parts, band.damagePVE);
  }

  #showBands(): void {
    const { list_rank } = this.parts.group_main.parts;
    const bands = LocaleData.getRows('Conquest.ranking');
    list_rank.virtual = true;
    // A virtual list uses its rows again while it scrolls, so each part is set on each call, if
    // need be to an empty text.
    list_rank.itemRenderer = (index, { parts }) => {
      const { frame = '', damagePVE = '', range = '' } = bands[index] ?? {};
      parts.img_iconFrame.url = `ui://CCommon/frame_${frame}`;
      parts.label_rank.text = bandText(range);
      showGains(parts, damagePVE);
    };
    setFguiGlistDelayNumItems(list_rank, bands.length);
  }
}
