/*
 * Shows the blocked players and lets them be released one at a time or all together. The list is
 * not copied: the count and the rows are read from GameServerData whenever they are drawn, and the
 * answer to a request leads to redraw(), which counts again.
 */
import type { PlayerCard } from '#generated/messages';
import { confirm } from '../../foundation/flow';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LySettingBlacklist.ui';

/**
 * Derived from the cell in the layout, so a part renamed there shows up here as a type error.
 */
type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_blacklistitem']['cell']['parts']>;

const texts = StrVal.LYSETTING;

const blocked = (): readonly PlayerCard[] => GameServerData.getInstance().getPlayerFullInfo().blacklist;

/** Whose messages the player does not want to read. */
export class LySettingBlacklist extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { list_blacklistitem, btn_blockPlayerAll } = group_main.parts;
    bringUp(this, group_main);
    // This request names no counterId and therefore counts for the whole list, which is why the
    // player is asked first.
    btn_blockPlayerAll.onClick(() => confirm(texts.STR43, () => this.ask('blockPlayer', { flag: 0 }, () => this.redraw())));
    // Has to be set before redraw() gives the list its number of items. The person is looked up at
    // drawing time, and an index past the end of the list is passed over.
    list_blacklistitem.itemRenderer = (index, row) => {
      const person = blocked()[index];
      if (person) this.#showPerson(row, person);
    };
    this.redraw();
  }

  override redraw(): void {
    const { list_blacklistitem, img_null, label_blockPlayerNum, btn_blockPlayerAll } = this.parts.group_main.parts;
    const count = blocked().length;
    list_blacklistitem.numItems = count;
    img_null.visible = !count;
    label_blockPlayerNum.text = stringFormat(texts.STR37, [count, LocaleData.getPlayerRoot().blacklistLimit]);
    btn_blockPlayerAll.enabled = count > 0;
  }

  #showPerson({ parts }: Row, { guid, name, phase, character, appearance, avatar, combatPower }: PlayerCard): void {
    const { group_head, label_name, label_level, label_combatPower, btn_blockPlayer } = parts;
    const { icon } = LocaleData.getCharShowResInfo(character ?? 0, phase ?? 0, appearance, avatar);
    group_head.parts.loader_icon.url = `ui://CCommon/${icon}`;
    label_name.text = name ?? '';
    label_level.text = LocaleData.getPlayerPhaseById(phase)?.phaseName ?? '';
    label_combatPower.text = nToFStr(combatPower ?? 0);
    // Without a name the request would empty the whole list.
    btn_blockPlayer.enabled = Boolean(guid);
    // Set with each drawing, because the same row may come to show another person once the list
    // has changed.
    btn_blockPlayer.setClick(() => this.ask('blockPlayer', { flag: 0, counterId: guid }, () => this.redraw()));
  }
}
