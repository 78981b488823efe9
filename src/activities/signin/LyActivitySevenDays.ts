/*
 * Shows the seven gifts, marks those already received and signs the player in for the next. The
 * view keeps no copy of the record: recordNow reads it from the game state at each drawing, and
 * its id selects the rows that name the gifts. After the first drawing, redraw runs again when the
 * watched activity changes and when a signing has been answered.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyActivitySevenDays.ui';

const texts = StrVal.LYACTIVITYSEVENDAYS;

/**
 * Gives undefined as soon as one link is missing, so callers have to cope with having no record.
 */
const recordNow = () => GameServerData.getInstance().getActivityState(ACTIVITY_ID.SEVENDAYS)?.data?.activitySevenDays?.[0];

/** A present for each of the first seven days on which one comes back. */
export class LyActivitySevenDays extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    const record = recordNow();
    // Without a record there is no red point; with one, any signStart other than 1 means today's
    // gift is still waiting.
    return record !== undefined && record.signStart !== 1;
  }

  onViewCreate(): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, btn_sevenDays } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_sevenDays.onClick(() => this.#sign());
    // At midnight one can sign in again.
    this.watchActivity(ACTIVITY_ID.SEVENDAYS, () => this.redraw());
    this.redraw();
  }

  override redraw(): void {
    const { group_day1, group_day2, group_day3, group_day4, group_day5, group_day6, group_day7, btn_sevenDays, group_ok } =
      this.parts.group_main.parts;
    const record = recordNow();
    const isSigned = record?.signStart === 1;
    const rows = LocaleData.getSevenDaysItems(record?.id);
    btn_sevenDays.visible = !isSigned;
    group_ok.visible = isSigned;
    for (const [index, day] of [group_day1, group_day2, group_day3, group_day4, group_day5, group_day6, group_day7].entries()) {
      const gifts = getBonuseItemsByBonusesId(rows[index]?.bonuseID ?? '');
      day.parts.label_title.text = stringFormat(texts.STR4, [index + 1]);
      // index starts at 0 while signNum counts days, so a signNum of 3 marks indexes 0, 1 and 2,
      // which are days one to three.
      day.parts.group_isGet.visible = index < (record?.signNum ?? 0);
      // Set before numItems, so that whatever the new count draws already takes this day's gifts.
      day.parts.list_bonuses.itemRenderer = (place, cell) => setUIGroupItem(gifts[place], cell.parts.GroupItem);
      day.parts.list_bonuses.numItems = gifts.length;
    }
  }

  #sign(): void {
    this.ask('sevenDays', { tid: recordNow()?.id ?? 0 }, ({ bonusesResultArr }) => {
      showBonusesResult(bonusesResultArr);
      this.redraw();
    });
  }
}
