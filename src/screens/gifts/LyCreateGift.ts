import { isSaleOffBranch01ShowImg } from '../../foundation/platform';
import { ResourceManager } from '../../foundation/ResourceManager';
import { isLineLost } from '../../foundation/request';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { UI_EFF_NAME } from '../../vocabulary/constants/resources';
import type ui from './LyCreateGift.ui';

/** The present for a new role. It stays until it is accepted, or refused by the server. */
export class LyCreateGift extends ViewLayer<typeof ui> {
  /** The server did not hand it out: the hub offers it again after the next login. */
  static isRefused = false;

  onViewCreate(): void {
    const { main } = this.parts;
    const { c1, img_get, list_item, btn_get } = main.parts;
    c1.selectedIndex = isSaleOffBranch01ShowImg() ? 1 : 0;
    img_get.visible = false;
    const gifts = getBonuseItemsByBonusesId(LocaleData.getPlayerRoot().createBonuses);
    list_item.itemRenderer = (index, cell) => {
      cell.parts.label_name.text = gifts[index]?.name ?? '';
      setUIGroupItem(gifts[index], cell);
    };
    setFguiGlistDelayNumItems(list_item, gifts.length);
    btn_get.onClick(() => this.#take());
    playCommonGroupAni(main);
    // What celebrates them comes while the player looks at them.
    ResourceManager.prepareSpines(UI_EFF_NAME.spine_result, UI_EFF_NAME.spine_result2);
  }

  #take(): void {
    this.ask(
      'takeCreateBonuses',
      {},
      ({ bonusesResult }) => {
        showBonusesResult(bonusesResult);
        this.close();
      },
      code => {
        // Who has lost the line is asked again as soon as it is back.
        if (isLineLost(code)) return;
        LyCreateGift.isRefused = true;
        this.close();
      },
    );
  }

  /** The present may have come, although the answer was lost with the line. */
  override onViewReconnect(): boolean {
    if (GameServerData.getInstance().getPlayerFullInfo().isTakeCreateBonuses) this.close();
    return false;
  }
}
