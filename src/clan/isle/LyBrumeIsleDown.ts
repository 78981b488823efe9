/*
 * Tells the player of an attack: who struck, the damage, and how many tokens were held before and
 * after. All of it comes from the pushed message handed over on opening, and nothing is asked of
 * the server. Whether the player was also driven out is remembered until the view goes, which then
 * opens the map.
 */
import type { Pushes } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { serverName } from '../../foundation/platform';
import { openAnew, opened } from '../../foundation/views';
import { escapeMarkup } from '../../kit/markup';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { bonusType } from '../../vocabulary/constants/items';
import { texts, valueItem, zoneName } from './isle';
import type ui from './LyBrumeIsleDown.ui';

type Attack = Pushes['onDomainBattleEvent']['domianBattleInfo'];

/** Another player has driven this one out of the heart of the isle. */
export class LyBrumeIsleDown extends ViewLayer<typeof ui> {
  /**
   * The message itself is not kept, so `onViewDestroy` depends on this flag.
   */
  #hasLeft = false;

  onViewCreate(attack: Attack): void {
    const { btn_back, main } = this.parts;
    const { label_desc, list_item, label_befer, label_now, label_back } = main.parts;
    const { isLeaveMaxZone, attackServerId, attackName, costDamage } = attack;
    const { defenceAddgRankNum, defenceOldTempgRankNum, defenceTempgRankNum } = attack;
    // The count on the icon is what is left after the attack, the same number as in `label_now`,
    // not what was lost.
    const token = valueItem(bonusType.brumeIsleClanScore, defenceTempgRankNum);
    // A player's name may hold square brackets; escaped, they cannot be read as markup in the
    // description.
    const attacker = escapeMarkup(`${serverName(attackServerId)}${attackName}`);
    this.#hasLeft = isLeaveMaxZone === 1;
    playCommonGroupAni(main);
    // The sign of the change is dropped, since the sentence speaks of a loss: -3 is shown as 3.
    label_desc.text = stringFormat(texts.STR25, [attacker, zoneName(3), nToFStr(costDamage), Math.abs(defenceAddgRankNum), token.name]);
    list_item.itemRenderer = (_index, { parts }) => setUIGroupItem(token, parts.group_item);
    list_item.numItems = 1;
    label_befer.text = `${defenceOldTempgRankNum}`;
    label_now.text = `${defenceTempgRankNum}`;
    label_back.text = stringFormat(texts.STR26, [zoneName(2)]);
    btn_back.onClick(() => this.close());
  }

  /** The map shows the way back, in place of a choice that is open and no longer there. */
  override onViewDestroy(): void {
    if (this.#hasLeft && opened('LyBrumeIsleLand')) openAnew('LyBrumeIsleChoose', { back: true });
  }
}
