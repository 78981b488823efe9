/*
 * Presents the leading clan and player of the last event and lets the viewer like them. Creation
 * fills the clan, the player and the button from wilds(); the button is drawn again after a like
 * is answered and whenever the view is updated. The server's record of the like, not a flag kept
 * here, decides how the button looks.
 */
import { serverName } from '../../foundation/platform';
import { SpineRoldMountPlayer } from '../../shared/SpineRoldMountPlayer';
import { bringUp } from '../../shared/ui/animations';
import { flagUrl } from '../../shared/ui/clans';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import type ui from './LyConquestSeekWiner.ui';
import { isRunning, texts, wilds } from './wilds';

/** Who has won the last event. Everybody may like them once. */
export class LyConquestSeekWiner extends ViewLayer<typeof ui> {
  /**
   * Needs a clan that won: without event data, or with a server id of 0, there is no point.
   */
  static isViewRedPoint(): boolean {
    const { lastTopClan, myInfo } = wilds() ?? {};
    return isRunning() && Boolean(lastTopClan?.serverId) && !myInfo?.isLiking;
  }

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_dianzan } = group_main.parts;
    bringUp(this, group_main);
    btn_dianzan.onClick(() =>
      this.ask('conquestLiking', {}, ({ stone }) => {
        // Reads wilds() again, so the like has to be recorded there before this answer is handled.
        this.#showLike();
        showItemReward({ bonuseItems: [getBonuseItem(bonusType.stone, undefined, undefined, stone)] });
      }),
    );
    this.#showClan();
    this.#showPlayer();
    this.#showLike();
  }

  /** The like may have counted, only the answer was lost. */
  override onViewUpdate(_news?: object): void {
    this.#showLike();
  }

  #showLike(): void {
    const { btn_dianzan } = this.parts.group_main.parts;
    const isLiked = Boolean(wilds()?.myInfo.isLiking);
    btn_dianzan.title = isLiked ? texts.STR102 : texts.STR101;
    // Once the like counts, the button stays visible but takes no second one.
    btn_dianzan.enabled = !isLiked;
    PointRedData.getInstance().updateManualPoint(btn_dianzan, LyConquestSeekWiner.isViewRedPoint());
  }

  #showClan(): void {
    const { c1, group_faction } = this.parts.group_main.parts;
    const clan = wilds()?.lastTopClan;
    // The page 'none' hides the clan's whole group, which the layout binds to 'won'. The texts
    // below are still set, with an empty name as the fallback.
    c1.selectedPage = clan?.serverId ? 'won' : 'none';
    group_faction.parts.label_name.text = clan?.name ?? '';
    group_faction.parts.label_server.text = serverName(clan?.serverId);
    group_faction.parts.loader_flag.url = clan?.flag ? flagUrl(clan.flag) : '';
  }

  #showPlayer(): void {
    const { parts } = this.parts.group_main.parts.group_player;
    const player = wilds()?.lastTopPlayer;
    parts.label_name.text = player?.name ?? '';
    parts.label_server.text = serverName(player?.serverId);
    // Name and server are written before this check, so they are also emptied when nobody won;
    // title and figure are loaded for a real player only.
    if (!player?.serverId) return;
    const { character = 0, phase = 1, appearance, title } = player;
    setTitleIconByTitleId(parts.loader_phase, phase, title);
    new SpineRoldMountPlayer(parts.group_spine_ram).loadSpineRole(LocaleData.getCharShowResInfo(character, phase, appearance));
  }
}
