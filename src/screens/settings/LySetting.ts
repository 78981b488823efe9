/*
 * Fills the settings screen and gives its buttons their work. Creation writes the facts that stay
 * as they are, sets the switches and registers the clicks once; after that, updates repeat just
 * the player's card and the look of the blessing button. What is shown comes from GameServerData
 * and LocaleData, while the two sound switches and the mark for the login form are kept through
 * LocaleUser. Both ways out of the session end in restartGame().
 */
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import {
  doSdkCopyToClipboard,
  doSdkOpenKeFu,
  getIPAddress,
  getLinkAgreement,
  getLinkPolicy,
  getProtocolVersion,
  onAnnouncement,
} from '../../foundation/platform';
import { openLink } from '../../foundation/RichTextBehaviour';
import { open, statics } from '../../foundation/views';
import type { GButton } from '../../kit/GButton';
import { GameServer } from '../../shared/GameServer';
import { bringUp } from '../../shared/ui/animations';
import { showAnnouncement } from '../../shared/ui/notices';
import { restartGame } from '../../shared/ui/restart';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { LyDetailAttrType } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LySetting.ui';
import { DIALOG } from './LySettingMsgBox';

const texts = StrVal.LYSETTING;
const filingNumber = 'KOBRAN';
/** Whoever holds a title of the palaces may bless everybody once a day. */
const mayBless = 1;

/**
 * Asked anew at each use and not kept in a field, so that initialize() shows the present name,
 * level and clan after an update.
 */
const player = () => GameServerData.getInstance().getPlayerFullInfo();

/** Who one is to the others, what one hears, and every way out of the game and around it. */
export class LySetting extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    this.#showFacts();
    this.#buildSwitches();
    this.#buildBlessing();
    this.#buildWays();
    this.#buildExits();
    this.initialize();
  }

  /** The player has another name, or another look. */
  override onViewUpdate(): void {
    this.initialize();
  }
  /**
   * Goes further than onViewUpdate(), since the right to bless can change as well as the card. The
   * facts, switches and clicks are left out, because they were set up once in onViewCreate().
   */
  override redraw(): void {
    this.initialize();
    this.#showBlessing();
  }

  /** The card that the others see. */
  initialize(): void {
    const { base, clan } = player();
    const { group_view, label_faction } = this.parts.group_main.parts;
    const { label_name, label_level, img_icon, img_avatarBorder } = group_view.parts;
    label_name.text = base.name;
    // A level without a growth entry passes undefined as the second value in place of throwing.
    label_level.text = stringFormat(StrVal.LYMAINPAGE.STR3, [base.level, LocaleData.getPlayerGrowByLevel(base.level)?.name]);
    img_icon.url = `ui://CCommon/${LocaleData.getCharShowResInfoSelf().icon}`;
    // The border is found by its number: an avatarBorder of 3 gives the picture head_3 of the
    // CCommon package.
    img_avatarBorder.url = `ui://CCommon/head_${base.avatarBorder}`;
    // A player without a clan has no clanInfo, and STR44 stands in for the name. An empty name
    // would be kept, because ?? replaces only null and undefined.
    label_faction.text = stringFormat(texts.STR26, [clan.clanInfo?.name ?? texts.STR44]);
  }

  #showFacts(): void {
    const { label_uid, btn_copy, label_server, label_ip, label_beian, label_versions } = this.parts.group_main.parts;
    const { uid, ip } = player().base;
    label_uid.text = stringFormat(texts.STR2, [uid]);
    // The callback serves both outcomes: an error message is shown as it comes, and without one
    // STR32 is shown.
    btn_copy.onClick(() => doSdkCopyToClipboard(errmsg => showMsgTip(errmsg ?? texts.STR32), uid));
    label_server.text = stringFormat(texts.STR25, [GameServer.getLoginParams()?.serverItem.name]);
    label_beian.text = stringFormat(texts.STR40, [filingNumber]);
    label_versions.text = stringFormat(texts.STR19, [getProtocolVersion()]);
    // The answer may come after the screen has been closed, so the label is touched only while the
    // screen still lives. Without a place the label is left as it was.
    getIPAddress(place => {
      if (place && !this.isDisposed) label_ip.text = stringFormat(texts.STR41, [place]);
    }, ip);
  }

  #buildSwitches(): void {
    const { btn_music, btn_soundEffect, btn_grant } = this.parts.group_main.parts;
    keep(btn_music, FIELD_SV.AUDIO_BGM_ENABLED, isOn => AudioManager.setBGMEnabled(isOn));
    keep(btn_soundEffect, FIELD_SV.AUDIO_EFT_ENABLED, isOn => AudioManager.setEFTEnabled(isOn));
    const greetings = statics('LyPalaceLike');
    // The switch shows the opposite of the stored flag: on means that greetings are not ignored.
    // The flag belongs to the statics of LyPalaceLike, and unlike the sound switches it is not
    // written through LocaleUser here. If those statics are not there, the switch shows on and a
    // click stores nothing.
    btn_grant.selected = !greetings?.isIgnoreGrant;
    btn_grant.onClick(() => {
      if (greetings) greetings.isIgnoreGrant = !btn_grant.selected;
    });
  }

  #buildBlessing(): void {
    const { btn_cuiweicifu } = this.parts.group_main.parts;
    PointRedData.getInstance().registerPoint(btn_cuiweicifu, PointRedType.LyPalaceGrant);
    btn_cuiweicifu.onClick(() => {
      // The state is read at the click, since it may have changed after the button was drawn. With
      // 1 the blessing opens; another value that is not zero, say 2, gives the message STR45, and
      // zero or no state gives STR42.
      const state = GameServerData.getInstance().getSelfPalaceState();
      if (state === mayBless) open('LyPalaceGrant', { doneCall: () => this.#showBlessing() });
      else showMsgTip(state ? texts.STR45 : texts.STR42);
    });
    this.#showBlessing();
  }
  /**
   * Greys the button without disabling it, so that a click can still tell the player why there is
   * no blessing. It also runs as doneCall of LyPalaceGrant, by which time this screen may be gone,
   * hence the check for disposal.
   */
  #showBlessing(): void {
    if (!this.isDisposed)
      this.parts.group_main.parts.btn_cuiweicifu.grayed = GameServerData.getInstance().getSelfPalaceState() !== mayBless;
  }

  #buildWays(): void {
    const { group_view, label_attr, btn_character, btn_notice, btn_kefu, btn_code, btn_blacklist, btn_warn } = this.parts.group_main.parts;
    const { img_avatarBorder, btn_rename } = group_view.parts;
    label_attr.onClick(() => open('LyDetailAttr', { type: LyDetailAttrType.MAINPAGE }));
    btn_rename.onClick(() => open('LySettingMsgBox', { type: DIALOG.rename }));
    for (const part of [btn_character, img_avatarBorder]) part.onClick(() => open('LyCharacter'));
    btn_notice.onClick(() => onAnnouncement(showAnnouncement));
    btn_kefu.onClick(() =>
      doSdkOpenKeFu(errmsg => {
        // No message means that there is nothing to report, so the player hears only of failures.
        if (errmsg !== undefined) showMsgTip(errmsg);
      }),
    );
    btn_code.onClick(() => open('LySettingMsgBox', { type: DIALOG.code }));
    btn_blacklist.onClick(() => open('LySettingBlacklist'));
    btn_warn.onClick(() => open('LySettingWarn'));
  }

  #buildExits(): void {
    const { btn_agreement, btn_policy, btn_server, btn_sign } = this.parts.group_main.parts;
    btn_agreement.onClick(() => openLink(getLinkAgreement()));
    btn_policy.onClick(() => openLink(getLinkPolicy()));
    btn_server.onClick(() => restartGame());
    btn_sign.onClick(() => {
      // The form waits for the player in place of logging in by itself.
      LocaleUser.saveGlobal(FIELD_SV.LOGIN_CH_ACC, '1');
      // The mark has to be written before this call, as the restart ends the present session. It
      // is all that sets this button apart from btn_server, which restarts without it.
      restartGame();
    });
  }
}

/** A switch that this device remembers. */
const keep = (button: GButton, key: string, apply: (isOn: boolean) => void): void => {
  // Only '1' counts as on. Setting the button does not call apply, so opening the screen leaves
  // the sound as it is.
  button.selected = LocaleUser.getGlobal(key) === '1';
  button.onClick(() => {
    // The handler relies on the button having switched already: selected is the new state, which
    // is stored first and then put into effect.
    LocaleUser.saveGlobal(key, button.selected ? '1' : '0');
    apply(button.selected);
  });
};
