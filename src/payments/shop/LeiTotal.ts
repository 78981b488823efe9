/*
 * Lists the rewards for spent vouchers, with progress, prizes and a button to earn or claim. The
 * constructor sets the row renderer before the first redraw, which sorts the tiers and sets the
 * list length; the list then asks for rows by index. Amounts are kept in hundredths and divided by
 * 100 for display. A claim covers the whole track and then announces treasures that were not owned
 * before.
 */
import type { Activities111Perpetual, GoldFingerList } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { open, openAnotherAbove, statics } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { listItems, setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { inClaimOrder } from '../../shared/ui/tasks';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import { PayExquisitePage } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import type { LyPayExquisite } from './LyPayExquisite';
import type { leiTotal } from './leiTotal.ui';
import { initHead, placePanel, type ShopPage } from './pages';
import { spendingTrack, tierState } from './spending';

type Tier = Activities111Perpetual;
type Row = GComponent<PartsOf<typeof leiTotal>['list_leitotal']['cell']['parts']>;

const texts = StrVal.LYPAYALLENTRY;
/** Pages of the controller that says what stands there. */
const stages = { treasure: 0, thing: 1 } as const;
/** How the server is asked for all tiers of the track of spent vouchers. */
const track = { id: 2, type: 1 } as const;

const model = () => GameServerData.getInstance();

/**
 * Looking the class up by name avoids an import cycle, since LyPayExquisite.ts imports this
 * module. Without the class or a record for the amount, the tier counts as ahead.
 */
const stateOfTier = ({ money }: Tier): number => statics('LyPayExquisite')?.getLeiTatalRecord(money)?.start ?? tierState.ahead;

/** Rewards for spent vouchers, which are never forgotten. */
export class LeiTotal implements ShopPage {
  readonly panel;
  readonly #shop: LyPayExquisite;
  #tiers: readonly Tier[] = [];

  constructor(shop: LyPayExquisite) {
    this.#shop = shop;
    this.panel = placePanel<typeof leiTotal>(shop, 'group_page_leitotal');
    const { list_leitotal } = this.panel.parts;
    initHead(this.panel, shop);
    list_leitotal.virtual = true;
    list_leitotal.itemRenderer = (index, row) => {
      const tier = this.#tiers[index];
      if (tier) this.#show(row, tier);
    };
    this.redraw();
  }

  redraw(): void {
    const { label_time, list_leitotal } = this.panel.parts;
    const { money: spent = 0 } = spendingTrack();
    // The order's running state gets the number of ahead, so the two are not told apart here.
    this.#tiers = inClaimOrder(LocaleData.getLeiTotalItems(), stateOfTier, { ...tierState, running: tierState.ahead });
    label_time.text = stringFormat(texts.STR111, [spent / 100]);
    setFguiGlistDelayNumItems(list_leitotal, this.#tiers.length);
  }

  #show({ parts }: Row, tier: Tier): void {
    const { c1, label_name, bar_progress, btn_goto, btn_take } = parts;
    const { money: spent = 0 } = spendingTrack();
    // With money 50000 and 26000 spent the gap is 24000: the name asks for 240 more and the bar
    // stands at 260 of 500. At a gap of zero or less the name gives the target, 500.
    const gap = Number(tier.money) - spent;
    const target = Number(tier.money) / 100;
    const state = stateOfTier(tier);
    label_name.text = gap > 0 ? stringFormat(texts.STR109, [gap / 100]) : stringFormat(texts.STR110, [target]);
    bar_progress.max = target;
    bar_progress.value = spent / 100;
    showPrizes(parts, tier);
    PointRedData.getInstance().updateManualPoint(btn_take, state === tierState.claimable);
    // The state number serves as the page index, so tierState has to follow the order of the c1
    // pages: far, ready, taken.
    c1.selectedIndex = state;
    btn_goto.setClick(() => this.#shop.turnTo(PayExquisitePage.RECHARGE));
    btn_take.setClick(() => this.#claim());
  }

  #claim(): void {
    // Copied before the request, because after the reply old and new treasures can no longer be
    // told apart.
    const owned = new Set(
      model()
        .getGoldFingerInfo()
        .ids.map(({ id }) => id),
    );
    this.#shop.ask('totalCharge', track, ({ bonusesResultArr }) => {
      showItemReward({ bonuseString: model().bonusesResultsToString(bonusesResultArr) });
      // Ids missing from the copy came with this claim: 3, when 1 and 2 were owned before. This
      // relies on the model holding the new ids by now.
      for (const { id } of model().getGoldFingerInfo().ids) {
        const goldItem = owned.has(id) ? undefined : LocaleData.getGoldFingerItem(id);
        if (goldItem) openAnotherAbove('LyGoldFingerSucc', { goldItem });
      }
    });
  }
}

/** A supreme treasure stands on a stage; else the first of the things lies in the vault. */
const showPrizes = (parts: Row['parts'], { bonuseID, fingerID }: Tier): void => {
  const { c2, group_item, list_item, loader_spine_main, loader_name, graph_click } = parts;
  const prizes = getBonuseItemsByBonusesId(bonuseID);
  const treasure = LocaleData.getGoldFingerItem(fingerID);
  c2.selectedIndex = treasure ? stages.treasure : stages.thing;
  listItems(list_item, prizes);
  setUIGroupItem(prizes[0], group_item);
  // A virtual list reuses its rows, so a plain tier has to release the figure an earlier tier may
  // have left.
  if (treasure) showTreasure(loader_spine_main, treasure);
  else loader_spine_main.freeSpine();
  loader_name.url = treasure ? `ui://LyGoldFinger/${treasure.iconName}_2` : '';
  graph_click.setClick(treasure && (() => open('LyGoldFingerLevel', { goldItem: treasure })));
};

const showTreasure = (loader: Row['parts']['loader_spine_main'], { spineName }: GoldFingerList): void => {
  // A row that already holds this figure keeps it, so a redraw does not load it again.
  if (loader.content?.data.name !== spineName) new SpinePlayer().loadSpine(null, loader, spineName);
};
