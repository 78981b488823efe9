/*
 * Fills the page with the opponents, the tickets in hand, the score and the price of exchanging
 * the opponents for others. The constructor wires the buttons and the clock but draws nothing:
 * refresh does that, called by whoever holds the pages and again after an exchange. The player's
 * record and the offer are read afresh each time, so the only things kept are the view, the page
 * and the trial.
 */
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { getItemIconUrl, setNeedItemGroup } from '../../shared/ui/cells';
import { showSpine } from '../../shared/ui/effects';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { bonusType } from '../../vocabulary/constants/items';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import type ui from './LyEliteAttack.ui';
import { isBeaten, offerIn, own, type Trial, texts, ticketLine } from './trial';

type Page = PartsOf<typeof ui>['page4']['parts'];

const jade = () => GameServerData.getInstance().getPlayerFullInfo().base.stone;

/** So even the widest of them stay within their frames. */
const figureScale = 0.8;

/** The three who trouble the mountain now, and the tickets to go against them. */
export class Foes {
  readonly #view: ViewLayer;
  readonly #page: GComponent<Page>;
  readonly #trial: Trial;

  /** `earn` shows where tickets come from. */
  constructor(view: ViewLayer, page: GComponent<Page>, trial: Trial, earn: () => void) {
    this.#view = view;
    this.#page = page;
    this.#trial = trial;
    const { loader_icon, btn_add, btn_refresh } = page.parts;
    loader_icon.url = getItemIconUrl(bonusType.elitescore);
    btn_add.onClick(earn);
    btn_refresh.onClick(() => this.#exchange());
    // The clock renews just the line about the next ticket; opponents and numbers wait for
    // refresh.
    view.setInterval(() => this.showTime(), 1000);
    view.registerRequest(() => this.showTime(), 'activityGlobalStateChanged');
  }

  showTime(): void {
    this.#page.parts.label_time.text = ticketLine(this.#trial);
  }

  refresh(): void {
    const { label_number, label_score, group_need } = this.#page.parts;
    // Without a record the numbers are zero and the list is empty, which hides the places below.
    const { attackCount = 0, score = 0, monstersState = [] } = own(this.#trial.id) ?? {};
    const { monsterGroups, attackMonstersRefreshCost } = offerIn(this.#trial);
    label_number.text = attackCount;
    label_score.text = stringFormat(texts.STR31, [score]);
    setNeedItemGroup(group_need, getItemIconUrl(bonusType.stone), jade(), attackMonstersRefreshCost);
    this.showTime();
    // Joins each opponent's state with its description and drops a state whose id the offer does
    // not know. The highest quality comes first: qualities 1, 3 and 2 end up as 3, 2, 1, so the
    // strongest takes the first place.
    const foes = monstersState
      .flatMap(state => monsterGroups.filter(({ id }) => id === state.id).map(foe => ({ foe, state })))
      .sort((one, other) => other.foe.quality - one.foe.quality);
    for (const [index, place] of series(this.#page, 'group').entries()) {
      const { foe, state } = foes[index] ?? {};
      place.visible = foe !== undefined;
      if (!foe || !state) continue;
      const { loader_EliteQua, loader_break, loader3D_monster, label_name, btn_attack, group_die } = place.parts;
      loader_EliteQua.url = `ui://LyEliteMonster/frame_${foe.quality}`;
      loader_break.url = `ui://LyEliteMonster/pic_pedestal${foe.quality}`;
      // An opponent who is already standing here is not loaded again when the page is refreshed.
      if (loader3D_monster.content?.data.name !== foe.icon)
        showSpine(loader3D_monster, foe.icon, { animation: SPINE_ANI_NAME.stand }, () => loader3D_monster.setScale(figureScale));
      label_name.text = foe.name;
      group_die.visible = isBeaten(state);
      btn_attack.visible = !group_die.visible;
      // Set at each refresh, because the place may hold another opponent or a newer state by then.
      btn_attack.setClick(() => open('LyEliteDisperse', { monsterState: state, monsterXml: foe, dynamicParam: this.#trial }));
    }
  }

  /** Others come, for jade. */
  #exchange(): void {
    // Having exactly the price is enough: with a price of 50, 50 jade asks the server and 49 does
    // nothing.
    if (jade() < offerIn(this.#trial).attackMonstersRefreshCost) return;
    this.#view.ask('gremlinExperienceMonstersRefresh', { activityId: this.#trial.id }, () => this.refresh());
  }
}
