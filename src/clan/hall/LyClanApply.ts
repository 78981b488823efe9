/*
 * Shows who has applied to the clan and lets the rules for joining be set. Answers to applicants
 * are sent at once, and the list is drawn again afterwards. The rules behave differently: changes
 * stay in the controls and are sent only on leaving, if they differ from what was found on
 * opening. Both ways of closing therefore have to pass through `#leave`.
 */
import type { ClanApply } from '#generated/messages';
import { nToFStr } from '../../foundation/helpers';
import { update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { isTicked, keepTick } from '../../shared/ui/choices';
import { showHead } from '../../shared/ui/heads';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { CLAN_ROLE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { ownClan, ownRole } from '../clans';
import type ui from './LyClanApply.ui';

/**
 * Taken from the layout, so the row's parts are checked against it when compiling.
 */
type Row = GComponent<PartsOf<typeof ui>['group_clanApply']['parts']['list_clanApply']['cell']['parts']>;

/** Only every third phase can be asked for. */
const phases = () => LocaleData.getPlayerPhase().filter((_, index) => index % 3 === 0);

/** Who wants to join, and who may. */
export class LyClanApply extends ViewLayer<typeof ui> {
  /**
   * One waiting application is enough to light the point. A missing list counts as empty.
   */
  static isViewRedPoint(): boolean {
    const model = GameServerData.getInstance();
    return model.isActivationSys(SYSYTEM_ID.clan) && model.isClanHas() && (ownClan().clanApply ?? []).length > 0;
  }

  /**
   * The applicants in the order shown. Rows look themselves up here by index, so `redraw` replaces
   * this before it sets the number of rows.
   */
  #applicants: readonly ClanApply[] = [];
  /** Who may join, as the clan had it when this was opened. */
  readonly #before = { needApply: ownClan().clanInfo?.needApply ?? 0, mixPlayerPhase: ownClan().clanInfo?.mixPlayerPhase ?? 0 };

  onViewCreate(): void {
    const { btn_close, group_clanApply } = this.parts;
    const { btn_close1, btn_sort, btn_clanApproveMemberNo, list_clanApply } = group_clanApply.parts;
    playCommonGroupAni(group_clanApply);
    // Closing directly would lose changed rules, so the cover and the button both call `#leave`.
    btn_close.onClick(() => this.#leave());
    btn_close1.onClick(() => this.#leave());
    // The choice of order is kept beyond this window and has to be restored before the first
    // `redraw`, which reads it from the button.
    btn_sort.selected = isTicked(FIELD_SV.CLAN_APPLY_SORT);
    btn_sort.onClick(() => {
      keepTick(FIELD_SV.CLAN_APPLY_SORT, btn_sort.selected);
      this.redraw();
    });
    btn_clanApproveMemberNo.onClick(() => this.#answer({}));
    list_clanApply.virtual = true;
    list_clanApply.itemRenderer = (index, row) => {
      // The lookup may find nothing if a row is drawn for an index that the current list no longer
      // has; the row is then left alone.
      const applicant = this.#applicants[index];
      if (applicant) this.#show(row, applicant);
    };
    this.#setUpRules();
    this.redraw();
  }

  #setUpRules(): void {
    const { btn_needApply, btn_mixPlayerPhase, cbox_mixPlayerPhase } = this.parts.group_clanApply.parts;
    const { needApply, mixPlayerPhase } = this.#before;
    // The button means the opposite of the field: it is selected when `needApply` is 0. `#leave`
    // turns it back the same way.
    btn_needApply.selected = needApply === 0;
    btn_mixPlayerPhase.selected = mixPlayerPhase > 0;
    // Names and ids are filled from the same phases in the same order, so an index means the same
    // in both. They must be there before the selected index is looked up.
    cbox_mixPlayerPhase.items = phases().map(({ phaseName }) => phaseName);
    cbox_mixPlayerPhase.values = phases().map(({ id }) => id);
    // A phase that is not on offer, such as 0 when no id is '0', gives -1 from `indexOf`. It is
    // raised to 0, the first phase.
    cbox_mixPlayerPhase.selectedIndex = Math.max(0, cbox_mixPlayerPhase.values.indexOf(String(mixPlayerPhase)));
    // The first phase is everybody's.
    btn_mixPlayerPhase.onClick(() => {
      // Switching the limit off puts the box back to the first phase, because `#leave` reads only
      // the box and not this button. Switching it on leaves the choice as it was.
      if (!btn_mixPlayerPhase.selected) cbox_mixPlayerPhase.selectedIndex = 0;
    });
  }

  override redraw(): void {
    const { btn_sort, list_clanApply, img_null } = this.parts.group_clanApply.parts;
    const { clanApply = [] } = ownClan();
    // Power is turned into a number for sorting; compared as text, '900' would come before '1000'
    // in a falling order.
    const power = ({ playerInfo }: ClanApply) => Number(playerInfo.combatPower);
    // Sorting makes a copy, so the clan's own list keeps its order and comes back when the tick is
    // taken off.
    this.#applicants = btn_sort.selected ? clanApply.toSorted((one, other) => power(other) - power(one)) : clanApply;
    list_clanApply.numItems = clanApply.length;
    img_null.visible = !clanApply.length;
  }

  #show({ parts }: Row, { playerInfo }: ClanApply): void {
    // Missing fields get defaults so that a row never keeps the text of the applicant it showed
    // before.
    const { guid = '', name = '', combatPower = '0', uid = '' } = playerInfo;
    showHead(parts.group_head, playerInfo);
    parts.label_name.text = name;
    parts.label_combatPower.text = nToFStr(combatPower);
    parts.label_uid.text = uid;
    parts.btn_item.setClick(() => onShowPlayerInfo(guid));
    // Each click carries the id of the applicant just drawn, so it has to be set again whenever
    // the row is reused. A `pass` of 1 lets him in, 0 turns him away.
    parts.btn_clanApproveMember.setClick(() => this.#answer({ playerId: guid, pass: 1 }));
    parts.btn_clanApproveMemberNo.setClick(() => this.#answer({ playerId: guid, pass: 0 }));
  }

  /** Without a name everybody is sent away. */
  #answer(args: { readonly playerId?: string; readonly pass?: number }): void {
    // The courtyard is told as well, since it shows the number of members. The other callback
    // redraws only this window.
    const shown = () => {
      this.redraw();
      update('LyClan', {});
    };
    this.ask('clanApproveMember', args, shown, () => this.redraw());
  }

  #leave(): void {
    const { btn_needApply, cbox_mixPlayerPhase } = this.parts.group_clanApply.parts;
    // The limit's own button is not sent; the box alone carries the phase. A selected
    // `btn_needApply` becomes 0, an unselected one 1.
    const rules = { needApply: btn_needApply.selected ? 0 : 1, mixPlayerPhase: Number(cbox_mixPlayerPhase.value) };
    const isChanged = rules.needApply !== this.#before.needApply || rules.mixPlayerPhase !== this.#before.mixPlayerPhase;
    // Nothing is sent when both rules are as before or when the player is a plain member; the
    // window then just closes.
    if (isChanged && ownRole() > CLAN_ROLE.member) {
      // Both callbacks close the window, so it does not stay open when the rules could not be
      // saved.
      this.ask(
        'clanEditInfo',
        rules,
        () => this.close(),
        () => this.close(),
      );
    } else this.close();
  }
}
