import { splitTimeString } from '../../foundation/helpers';
import type { GLoader3D } from '../../kit/GLoader3D';
import type { GSlider } from '../../kit/GSlider';
import type { PartsOf } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { haulier, wayLeft } from '../../tables/agency';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { type Goods, showGoods } from './agency';
import type ui from './LyHaven.ui';

export type Track = GSlider<PartsOf<typeof ui>['main']['parts']['item1']['parts']>;

/** Who walks already goes on. */
const walk = (loader: GLoader3D, name: string): void => {
  if (loader.content?.data.name === name) return;
  new SpinePlayer().loadSpine(walker => walker.playAnimation(SPINE_ANI_NAME.move, true), loader, name);
};

/** A track with the goods on it and those who draw at them; without goods nothing of it is seen. */
export const showTrack = (track: Track, goods: Goods | undefined, tapped: () => void): void => {
  const { parts } = track.parts.grip;
  track.fixed = true;
  track.visible = goods !== undefined;
  if (!goods) {
    parts.spine_down.freeSpine();
    parts.spine_up.freeSpine();
    return;
  }
  const { data, resourceXml } = goods;
  track.max = Number(resourceXml.route);
  track.value = data.route;
  showGoods(parts.group_item, data.itemId, true);
  parts.group_up.visible = data.attacker.mouseAmount > 0;
  parts.group_down.visible = data.defender.mouseAmount > 0;
  if (parts.group_up.visible) walk(parts.spine_up, 'ui_chefu_xiaoji_bei');
  if (parts.group_down.visible) walk(parts.spine_down, 'ui_chefu_xiaoji');
  parts.group_timeDown.visible = data.winner === haulier.owner;
  parts.group_timeUp.visible = data.winner === haulier.attacker;
  parts.img_only.visible = data.isSpecialResource === 1;
  track.parts.grip.setClick(tapped);
};

/** Where the tutorial sends a guard: to goods that none draws home yet, if there are any. */
export const trackToSendTo = (tracks: readonly Track[]): Track | undefined => {
  const laden = tracks.filter(({ visible }) => visible);
  return laden.find(({ parts }) => !parts.grip.parts.group_down.visible) ?? laden[0];
};

/** Moves the goods on, in the record itself: other screens read there how far they are. */
export const moveGoods = (track: Track, { data, resourceXml }: Goods, seconds: number): void => {
  const speed = Number(data.velocity);
  if (speed === 0) return;
  if (data.winner === haulier.attacker) data.route += seconds * speed;
  else if (data.winner === haulier.owner) data.route -= seconds * speed;
  const left = data.winner === haulier.nobody ? 0 : wayLeft(data.winner, data.route, Number(resourceXml.route)) / speed;
  const { label_uptiem, label_downtiem } = track.parts.grip.parts;
  const label = data.winner === haulier.owner ? label_uptiem : label_downtiem;
  track.value = data.route;
  label.visible = true;
  label.text = splitTimeString(Math.ceil(left));
  if (left <= 0) data.velocity = '0';
};
