/*
 * Runs the map of the companions' screen: it spends stamina on outings, shows how much is left and
 * when more comes, and lets the player restore it with an item. An outing is asked of the server
 * first; the reply then decides to which place the figure walks, and the reward opens only when it
 * has arrived. The places of the table and the nodes named group_place are matched by their index,
 * both when the map is drawn and when a goal is looked up. Stamina is read from the player's
 * record each time, so nothing here has to be kept in step with it.
 */
import type { CompanionExplore } from '#generated/tables';
import { ease } from '../../engine/ease';
import { showMsgTip } from '../../foundation/flow';
import { random, splitTimeString, stringFormat } from '../../foundation/helpers';
import { close, open, openAnother } from '../../foundation/views';
import { series } from '../../kit/series';
import { SpineRoldMountPlayer } from '../../shared/SpineRoldMountPlayer';
import { owned } from '../../shared/ui/bag';
import { isTicked, rememberTick } from '../../shared/ui/choices';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type { Reply } from '../../state/model/group';
import { getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { StrVal } from '../../vocabulary/StrVal';
import { model, player } from './companions';
import type ui from './LyCompanion.ui';

const texts = StrVal.LYCOMPANION;

/**
 * The limit depends on the player's level, so it is looked up at each use and not kept.
 */
const mostStamina = (): number => Number(LocaleData.getCompanionStaminaByLevel(player().base.level)?.maxStamina);

/** The map, where the player goes out to find things and to meet friends. */
export class Outings {
  readonly #screen: ViewLayer<typeof ui>;
  readonly #changed: () => void;

  /** `changed` is told when an outing may have changed more than what is seen here. */
  constructor(screen: ViewLayer<typeof ui>, changed: () => void) {
    this.#screen = screen;
    this.#changed = changed;
    const { btn_ten, btn_openTen, btn_addExploreStamina, btn_buy } = screen.parts.main.parts;
    const { tenExplorePlayerLevel } = LocaleData.getCompanionRoot();
    // The tick is stored under the same key that #explore reads, so the choice of ten outings at
    // once outlasts the screen's own state.
    rememberTick(btn_ten, FIELD_SV.COMPANION_EXPLORE);
    // This button is there only to explain the limit. With a limit of 30 it is seen at level 29
    // and gone at level 30.
    btn_openTen.visible = player().base.level < Number(tenExplorePlayerLevel);
    btn_openTen.onClick(() => showMsgTip(stringFormat(texts.STR50, [tenExplorePlayerLevel])));
    btn_addExploreStamina.onClick(() => this.#explore());
    btn_buy.onClick(() => this.#drink());
    this.#drawMap();
    this.#dress();
    // Once a second, because the time left changes without any news from the server. The timer
    // belongs to the screen, not to this class.
    screen.setInterval(() => this.#countDown(), 1000);
  }

  /**
   * Writes the stamina and sets the time at once, so that the label need not wait for the next
   * tick.
   */
  show(): void {
    const { stamina } = player().companionData;
    this.#screen.parts.main.parts.btn_addExploreStamina.title = stringFormat(texts.STR18, [stamina, mostStamina()]);
    this.#countDown();
  }

  #countDown(): void {
    const { stamina, nextStaminaRecoverTime } = player().companionData;
    // Measured against the server's time, since the moment of recovery comes from the server and
    // the device's clock may differ.
    const left = nextStaminaRecoverTime - model().getServerTime();
    this.#screen.parts.main.parts.label_time.text =
      stamina >= mostStamina() ? texts.STR8 : stringFormat(texts.STR7, [splitTimeString(left)]);
  }

  #drawMap(): void {
    const places = LocaleData.getCompanionExplore();
    series(this.#screen.parts.main, 'group_place').forEach((node, index) => {
      const explore = places[index];
      // The map may have more nodes than the table has places; those left over are hidden and get
      // no click.
      node.visible = explore !== undefined;
      if (!explore) return;
      node.parts.label_name.text = explore.placeName;
      node.onClick(() => open('LyCompanionTravel', { explore }));
    });
  }

  #dress(): void {
    const { group_player } = this.#screen.parts.main.parts;
    const { mount } = player();
    new SpineRoldMountPlayer(group_player.parts.group_spine_ram)
      .loadSpineRole(LocaleData.getCharShowResInfoSelf())
      .loadSpineMount(mount && LocaleData.getMountShowResInfo(mount.tid, mount.cid));
    // The figure is dressed early but stays hidden until #travel sends it off.
    group_player.visible = false;
  }

  #explore(): void {
    this.#screen.ask('explore', { ten: isTicked(FIELD_SV.COMPANION_EXPLORE) ? 1 : 0 }, reply => {
      // Told before the walk begins, so that the new stamina need not wait for the figure to
      // arrive.
      this.#changed();
      this.#travel(reply);
    });
  }

  /** The figure goes to where the first friend was met, or the first thing lay. Only there it is told what there was. */
  #travel({ dropReward, encounterCompanion }: Reply<'explore'>): void {
    const { main } = this.#screen.parts;
    const { group_player, btn_addExploreStamina: button } = main.parts;
    const bonuseString = model().bonusesResultsToString([dropReward]);
    const places = LocaleData.getCompanionExplore();
    // Entries are parted by semicolons and their fields by commas, and the second field is the id:
    // '1,205,3;1,206,1' gives '205'. Only the first entry matters for the walk.
    const found = bonuseString.split(';')[0]?.split(',')[1];
    // When no place fits, the figure goes to the first one, so the reward is still shown.
    const target = placeOf(places, found, encounterCompanion[0]?.companionId) ?? places[0];
    const node = series(main, 'group_place')[target ? places.indexOf(target) : 0];
    if (!target || !node) return;
    // Blocked until the figure has arrived; a second walk would move the same figure while the
    // first is still under way.
    button.touchable = false;
    group_player.setPosition(button.x + 150, button.y + 100);
    group_player.visible = true;
    this.#screen
      .viewTween(group_player)
      .to(1, { x: node.x, y: node.y + 100 }, { easing: ease.CubicOut })
      .call(() => {
        group_player.visible = false;
        button.touchable = true;
        openAnother('LyItemRewardExplore', { bonuseString, encounterCompanion, tip: target.tip });
      })
      .start();
  }

  #drink(): void {
    const { staminaRecoverItemId } = LocaleData.getCompanionRoot();
    // One item is counted against one point of stamina. With a limit of 100, a stamina of 97 and 5
    // items owned, the most is 3. Stamina above the limit makes the room negative, which Math.max
    // turns into 0.
    const room = mostStamina() - player().companionData.stamina;
    open('LyCompanionUse', {
      shopBuy: { bonuseItem: getBonuseItem(bonusType.item, undefined, staminaRecoverItemId, 1) },
      maxCount: Math.max(0, Math.min(owned(staminaRecoverItemId), room)),
      doneCall: count => {
        if (count > 0) {
          // The window closes only in the reply, so it stays open while the request is on its way.
          this.#screen.ask('addExploreStamina', { count }, () => {
            this.#changed();
            close('LyCompanionUse');
          });
        } else showMsgTip(texts.STR49);
      },
    });
  }
}

/** Any place where that friend lives; without one, any where that thing lies. */
const placeOf = (
  places: readonly CompanionExplore[],
  thing: string | undefined,
  companionId: number | undefined,
): CompanionExplore | undefined => {
  // A friend who was met outweighs the thing: the item is compared only when there is no
  // companionId. From '205:3,206:1' only the ids before the colons count.
  const fitting = places.filter(({ item, companion }) =>
    companionId === undefined
      ? item.split(',').some(entry => entry.split(':')[0] === thing)
      : companion.split(',').includes(String(companionId)),
  );
  // When nothing fits the list is empty, and any index into it gives undefined, which #travel
  // answers with the first place.
  return fitting[random(0, fitting.length - 1)];
};
