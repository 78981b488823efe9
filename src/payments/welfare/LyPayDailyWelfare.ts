/*
 * Shows the gift of the day and fetches it when the button is tapped. The gifts on view come from
 * the table of activities, while those shown after taking come from the server's answer. The view
 * closes after that answer, or when the connection is restored.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setButtonIcon } from '../../shared/ui/prices';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { BUTTON_ICON } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPayDailyWelfare.ui';

const texts = StrVal.LYPAY_ACTIVITYS;

/** What the carp brings once a day. */
export class LyPayDailyWelfare extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { label_desc, list_item, btn_pay } = group_main.parts;
    const gifts = getBonuseItemsByBonusesId(LocaleData.getActivityXml(ACTIVITY_ID.DAILYWELFARE)?.bonuses ?? '');
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    label_desc.visible = false;
    // The renderer stands before the count, so that rows find it when they are made.
    list_item.itemRenderer = (index, cell) => setUIGroupItem(gifts[index], cell);
    list_item.numItems = gifts.length;
    setButtonIcon(btn_pay, BUTTON_ICON.reward_ad, texts.STR1);
    btn_pay.onClick(() => this.#take());
  }

  /** It may have been taken, only the answer was lost. The carp in the lake tells. */
  override onViewReconnect(): boolean {
    this.close();
    return true;
  }

  /**
   * Closing waits inside the answer: until it arrives the view stays open, and the rewards are
   * shown before it goes.
   */
  #take(): void {
    this.ask('takeWelfare', {}, ({ bonusesResult }) => {
      showBonusesResult(bonusesResult);
      this.close();
    });
  }
}
