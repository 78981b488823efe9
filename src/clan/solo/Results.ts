/*
 * Fills the results stage with two requests, one after the other: the first brings the best clans
 * and the id of the best player, the second what is shown of that player. A greeting is a third
 * request, whose reply opens `LyPalaceLike`; the reward and the new state of the button wait for
 * the callback handed to that view.
 */
import type { PlayerInformation } from '#generated/messages';
import { random, stringFormat } from '../../foundation/helpers';
import { serverName } from '../../foundation/platform';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { showFigure } from '../../shared/ui/figures';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { flagUrl } from '../clans';
import type ui from './LyClanSolo.ui';
import { daysSinceStart, myself, texts } from './solo';

/** The seat in the palace that the best player has won; "0" for none. */
const palaceSeat = (): string => LocaleData.getClanSoloRank(daysSinceStart())[0]?.palaceId1 ?? '0';

/** The three best clans, and the best player of all, whom everybody may greet once. */
export class Results {
  /**
   * Narrowed to `ask`, the one thing needed of the view here.
   */
  readonly #view: Pick<ViewLayer, 'ask'>;
  readonly #stage: GComponent<PartsOf<typeof ui>['group_state5']['parts']>;

  constructor(view: Pick<ViewLayer, 'ask'>, stage: GComponent<PartsOf<typeof ui>['group_state5']['parts']>) {
    this.#view = view;
    this.#stage = stage;
  }

  /**
   * Hides the groups and disables the button before asking, so that nothing from an earlier call
   * stands there while the reply is under way.
   */
  show(): void {
    const { group_clanTop1, group_clanTop2, group_clanTop3, group_playerTop, btn_like } = this.#stage.parts;
    const places = [group_clanTop1, group_clanTop2, group_clanTop3];
    for (const object of [...places, group_playerTop]) object.visible = false;
    btn_like.parts.group_prop.visible = false;
    btn_like.enabled = false;
    this.#view.ask('getClanSoloFinishInfo', {}, ({ top1PlayerId, top3ClanInfo }) => {
      for (const [place, group] of places.entries()) {
        // Fewer than three clans leave gaps: with two in the reply, place 2 gives undefined, and
        // the third group stays hidden with its texts and flag emptied.
        const clan = top3ClanInfo[place];
        group.visible = clan !== undefined;
        group.parts.label_clanName.text = clan?.name ?? '';
        group.parts.label_clanServer.text = serverName(clan?.serverId);
        group.parts.img_clanFlag.url = clan ? flagUrl(clan.flag) : '';
      }
      // Without a best player the button stays disabled and the player's group hidden, as set
      // above.
      if (!top1PlayerId) return;
      this.#allowLike();
      btn_like.setClick(() => this.#like(top1PlayerId));
      group_playerTop.setClick(() => onShowPlayerInfo(top1PlayerId));
      this.#view.ask('queryPlayerInfo', { guid: top1PlayerId }, ({ playerInformation }) => this.#showBest(playerInformation));
    });
  }

  #showBest({ simpleBase }: PlayerInformation): void {
    const { group_playerTop } = this.#stage.parts;
    const { label_level, label_name, label_server, loader_title, loader_phase } = group_playerTop.parts;
    const { level, name, serverid, phase, character, appearance, mountType, mountSkin, summonPetProtoId } = simpleBase;
    group_playerTop.visible = true;
    label_level.text = stringFormat(texts.STR15, [level]);
    label_name.text = name;
    label_server.text = serverName(serverid);
    // This title comes from the palace seat, not from the player's data; where no seat is found,
    // undefined is passed on.
    setTitleIconByTitleId(loader_title, undefined, LocaleData.getPalaceItem(palaceSeat())?.titleId);
    setTitleIconByTitleId(loader_phase, phase);
    showFigure(group_playerTop.parts, { character, phase, appearance, mountType, mountSkin, petProtoId: summonPetProtoId });
  }

  #allowLike(): void {
    this.#stage.parts.btn_like.enabled = !myself()?.isLiking;
  }

  #like(playerId: string): void {
    this.#view.ask('clanSoloLike', {}, ({ stone }) => {
      // Handed on, not run here: the reward appears and the button is set anew when the opened
      // view calls it. `stone` is kept from this reply.
      const doneCall = () => {
        showItemReward({ bonuseItems: [getBonuseItem(bonusType.stone, undefined, undefined, stone)] });
        this.#allowLike();
      };
      const blessings = LocaleData.getPalaceGrantItems();
      const seat = palaceSeat();
      const greeting = { playerId, grantId: blessings[random(0, blessings.length - 1)]?.id, stone, doneCall };
      // A seat of "0" means none, so `palaceIds` is then left out altogether instead of naming a
      // seat "0".
      open('LyPalaceLike', { ...greeting, ...(seat === '0' ? {} : { palaceIds: [seat] }) });
    });
  }
}
