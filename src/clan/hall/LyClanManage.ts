/*
 * Shows the clan's details and gives each role the buttons it may use. `onViewCreate` sets the
 * figures and buttons once and then calls `redraw`, which is left with what can be edited: name,
 * contact, declaration, notice and flag. Changes themselves are made in `LyClanFlag` and
 * `LyClanRevise`, which the buttons open. All of it reads from `ownClan()`.
 */
import { showMsgTip } from '../../foundation/flow';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { doSdkCopyToClipboard, isSaleOffBranch01 } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { CLAN_ROLE } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { flagUrl, ownClan, ownRole, placesAt, texts } from '../clans';
import type ui from './LyClanManage.ui';

/** Everything that a clan tells of itself; its officers change it here. */
export class LyClanManage extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    bringUp(this, main);
    this.#showFigures();
    this.#setButtons();
    this.redraw();
  }

  #showFigures(): void {
    const { label_number, label_combatPower, label_guid } = this.parts.main.parts;
    // Runs before any check for clan info, so each figure but the level has a fallback for a
    // player without a clan.
    const { number = 0, level, combatPower = '0', shortId = '' } = ownClan().clanInfo ?? {};
    label_number.text = stringFormat(texts.STR5, [number, placesAt(level)]);
    label_combatPower.text = nToFStr(combatPower);
    label_guid.text = shortId;
  }

  #setButtons(): void {
    const { img_flag, btn_clanFlag, btn_name, btn_vx, btn_copyGuid, btn_copyVx, group_vx } = this.parts.main.parts;
    const { label_notice, label_declaration, btn_notice, btn_declaration } = this.parts.main.parts;
    img_flag.onClick(() => open('LyClanFlag'));
    // An exact match, so a deputy gets neither button. Renaming below is open from deputy upwards.
    // Roles are read once, when the view is created.
    btn_clanFlag.visible = btn_vx.visible = ownRole() === CLAN_ROLE.leader;
    btn_clanFlag.onClick(() => open('LyClanFlag'));
    btn_name.visible = ownRole() >= CLAN_ROLE.deputy;
    btn_name.onClick(() => open('LyClanRevise', { reviseType: 1 }));
    btn_vx.onClick(() => open('LyClanRevise', { reviseType: 2 }));
    // The clan is looked up at the click, so the copy holds the value of that moment.
    btn_copyGuid.onClick(() => copy(ownClan().clanInfo?.shortId));
    btn_copyVx.onClick(() => copy(ownClan().clanInfo?.contact));
    // What follows is for that one branch: the contact row goes, and notice and declaration can be
    // read but not typed in.
    if (!isSaleOffBranch01()) return;
    group_vx.visible = btn_notice.visible = btn_declaration.visible = false;
    for (const field of [label_notice, label_declaration]) field.touchable = false;
  }

  override redraw(): void {
    const { label_name, label_contact, label_declaration, label_notice, img_flag } = this.parts.main.parts;
    const { clanInfo } = ownClan();
    if (!clanInfo) return;
    const { name, level, contact, declaration, notice, flag } = clanInfo;
    // Name and level share one label, as in 江南渔社 (12级), so a new level needs a redraw as much as a
    // new name does.
    label_name.text = stringFormat(texts.STR21, [name, level]);
    label_contact.text = contact;
    label_declaration.text = declaration;
    label_notice.text = notice;
    img_flag.url = flagUrl(flag);
  }
}

/**
 * Declared below the class, which works because it is called only from clicks, long after the
 * module has run.
 */
const copy = (text: string | undefined): void => {
  // Undefined or empty text is dropped without a message. When the callback brings no `errmsg`,
  // the tip shows the settings text STR32 instead.
  if (text) doSdkCopyToClipboard(errmsg => showMsgTip(errmsg ?? StrVal.LYSETTING.STR32), text);
};
