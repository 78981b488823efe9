/*
 * Lists the prizes hidden on the floors and claims them. Each row is worked out from `secrets()`
 * and `ownRemains()` when it is rendered, so after a claim `redraw` only has to set the count
 * again.
 */
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import type ui from './LyRemainsTask.ui';
import { ownRemains, secrets, stageText, texts } from './remains';

/**
 * Taken from the layout, so renaming a part of the row there shows up here as a type error.
 */
type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_task']['cell']['parts']>;

/** What the smith has hidden on his floors, for whoever comes that far. */
export class LyRemainsTask extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { list_task } = group_main.parts;
    bringUp(this, group_main);
    // A virtual list reuses its rows for other entries while scrolling; `#showSecret` therefore
    // sets visibility, state and title in both directions.
    list_task.virtual = true;
    list_task.itemRenderer = (index, row) => this.#showSecret(index, row);
    setFguiGlistDelayNumItems(list_task, secrets().length);
  }

  override redraw(): void {
    this.parts.group_main.parts.list_task.numItems = secrets().length;
  }

  #showSecret(index: number, { parts }: Row): void {
    const secret = secrets()[index];
    if (!secret) return;
    const { curTier, award } = ownRemains();
    const isReached = curTier >= Number(secret.towerId);
    // `award` is a high-water mark, not a list: at 2, the secrets with ids 1 and 2 count as
    // claimed and 3 does not. This works because claims follow the order of the ids.
    const isClaimed = isReached && award >= Number(secret.id);
    parts.label_dec.text = stageText(secret.towerId, texts.STR9);
    parts.group_over.visible = isClaimed;
    parts.btn_get.visible = !isClaimed;
    parts.btn_get.enabled = isReached;
    parts.btn_get.parts.state.selectedIndex = isReached ? 0 : 1;
    parts.btn_get.title = isReached ? texts.STR10 : texts.STR12;
    parts.btn_get.setClick(() => this.#claim());
    const prizes = getBonuseItemsByBonusesId(secret.bonusesId);
    listItems(parts.list_item, prizes);
  }

  /** One touch brings everything that is due. */
  #claim(): void {
    // No id is sent, whichever row was tapped, so the reply may hold several results and every row
    // has to be drawn again.
    this.ask('remainsAward', {}, ({ bonuseResults }) => {
      this.redraw();
      showItemReward({ bonuseString: GameServerData.getInstance().bonusesResultsToString(bonuseResults) });
    });
  }
}
