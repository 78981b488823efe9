/*
 * Fills the window that invites the player to the event: the first prize, the time of the battle
 * and a running countdown. Everything is set up once on creation, after which a tick each second
 * rewrites both time texts. Entering opens the main view and closes this one, while the check box
 * stores a date under the player's own settings.
 */
import { TimeToDateStr } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { open } from '../../foundation/views';
import { listItems } from '../../shared/ui/cells';
import { stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { ConquestState } from '../../vocabulary/enums';
import type ui from './LyConquestSeekStart.ui';
import { battleTime, ofToday, phaseLine, texts } from './wilds';

/**
 * Keyed by phase; a phase other than these three has no entry here.
 */
const countdowns = { [ConquestState.READY]: texts.STR11, [ConquestState.LOCK]: texts.STR12, [ConquestState.BATTLE]: texts.STR13 };

/** The hub calls the player to the eight wilds. */
export class LyConquestSeekStart extends ViewLayer<typeof ui> {
  /** The hub has yet to see whether it shall call. */
  static isWaitForOpen = false;

  onViewCreate({ isForce = false }: { readonly isForce?: boolean } = {}): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, btn_enter, btn_check } = group_main.parts;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_enter.onClick(() => {
      open('LyConquestSeek');
      this.close();
    });
    // A forced call offers no check box. Without arguments isForce is false, and the box shows.
    btn_check.visible = !isForce;
    stack(group_main, btn_enter.y, [[btn_enter], [btn_check]], { gap: 20, bottom: 34 });
    btn_check.onClick(() => {
      // Ticking stores the day by the server's clock, not the device's; taking the tick away
      // overwrites it with '0'.
      LocaleUser.saveUser(FIELD_SV.CONQUESTSEEK, btn_check.selected ? TimeToDateStr(GameServerData.getInstance().getServerTime()) : '0');
    });
    this.#showPrize();
    this.setInterval(() => this.#tick(), 1000);
    // The interval first fires after a full second, so the texts are filled once by hand.
    this.#tick();
  }

  /** What the first of all players wins. */
  #showPrize(): void {
    const { list_award } = this.parts.group_main.parts;
    // Table cells are strings, hence the comparison with '1'. Without such a row both fields fall
    // back to empty strings instead of failing.
    const { openDays = '', bonusesID = '' } = LocaleData.getRows('Conquest.pRanking').find(({ max }) => max === '1') ?? {};
    const prizes = getBonuseItemsByBonusesId(ofToday(openDays, bonusesID));
    listItems(list_award, prizes);
  }

  /** The next event may follow while the call is still open. */
  #tick(): void {
    const { label_battle, label_cd } = this.parts.group_main.parts;
    label_battle.text = battleTime(texts.STR10);
    label_cd.text = phaseLine(countdowns);
  }
}
