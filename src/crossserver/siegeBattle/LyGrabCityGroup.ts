import type { SiegeClan } from '#generated/messages';
import { bringUp } from '../../shared/ui/animations';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { askGroup, type Group, isOwnCity, offerGroups, ownGroup, whenChosen } from './cities';
import { showClanRow } from './clanRow';
import type ui from './LyGrabCityGroup.ui';

/** The clans of any group: what they have dealt, what their places are worth, and who goes on to the next field. */
export class LyGrabCityGroup extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { cbox_group, label_groupName } = group_main.parts;
    bringUp(this, group_main);
    whenChosen(cbox_group, group => this.#load(group));
    label_groupName.text = ownGroup()?.name ?? '';
    this.redraw();
  }

  /** The clans that go on meet in groups of their own. */
  override redraw(): void {
    offerGroups(this.parts.group_main.parts.cbox_group);
    this.#load(ownGroup());
  }

  #load(group: Group | undefined): void {
    askGroup(this, group, (clans, { name, stage }) => this.#show(clans, name, stage));
  }

  /** Whoever only fills up a group counts for who advances, but has no place of its own. */
  #show(clans: readonly SiegeClan[], name: string, stage: number): void {
    const { label_groupName, list_item } = this.parts.group_main.parts;
    const advancing = Math.ceil(clans.length / 2);
    const shown = clans.filter(({ serverId }) => serverId !== 0);
    label_groupName.text = name;
    list_item.itemRenderer = (index, { parts }) => {
      const clan = shown[index];
      if (!clan) return;
      const place = index + 1;
      showClanRow(parts, place, clan, clan.harm);
      parts.img_me.visible = isOwnCity(clan);
      parts.img_up.visible = place <= advancing;
      parts.label_score.text = LocaleData.getGrabCityCombatScore(stage, place);
    };
    setFguiGlistDelayNumItems(list_item, shown.length);
    fitSheet(list_item);
  }
}
