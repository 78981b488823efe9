/*
 * Shows the whole field and teleports the player to a place he taps. A tap is turned into field
 * coordinates and kept in #chosen, which the teleport button later sends. The markers follow
 * wilds().scene: #show runs on opening and on each onConquestSceneChange and brings them in line
 * with the list, while a timer renews the titles of the bosses every second. The view closes when
 * the teleport is granted or the battle is over.
 */
import type { ConquestFighter, ConquestMonster } from '#generated/messages';
import { parseTimeToString } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { Point } from '../../kit/GObject';
import { UIPackage } from '../../kit/UIPackage';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { ConquestState } from '../../vocabulary/enums';
import { featureOf, fieldSize, hasPlace, isFriend, model, now, quality } from './battle';
import type { selection } from './cells.ui';
import type ui from './LyConquestSeekMap.ui';
import { makeMarker } from './MiniMap';
import { wilds } from './wilds';

/**
 * Undoes the scale of 0.4 that the layout gives the map: 2.5 * 0.4 = 1, so markers and pin appear
 * in their natural size. The two numbers must change together.
 */
const size = 2.5;
/**
 * Monsters of a quality not listed here get no marker.
 */
const monsterIcons: Readonly<Record<string, string>> = { [quality.elite]: 'frame_xiaoguai', [quality.boss]: 'frame_shouling' };

type Marker = ReturnType<typeof makeMarker>;

/** The whole field, with its strong monsters and all players. Whoever chooses a place there stands on it at once. */
export class LyConquestSeekMap extends ViewLayer<typeof ui> {
  /**
   * Monsters by monsterForkId and players by id share this map, so that one pass can clear away
   * both.
   */
  readonly #markers = new Map<string | number, Marker>();
  #selection!: GComponent;
  /**
   * In field coordinates and kept within the field by #choose, which onViewCreate calls before the
   * button can read it.
   */
  #chosen: Point = { x: 0, y: 0 };

  onViewCreate(point?: Point): void {
    const { group_map, btn_close, btn_conquestTP } = this.parts;
    const { group_bg, group_scene } = group_map.parts;
    const { width, height } = fieldSize();
    // Divided by the scale, so that the shrunken map fills the view: at 0.4 a view 750 wide needs
    // 1875.
    group_map.setSize(this.width / group_map.scaleX, this.height / group_map.scaleY);
    for (const layer of [group_bg, group_scene]) layer.setSize(width, height);
    this.#selection = group_scene.addChild(UIPackage.createObject<typeof selection>('LyConquestSeek', 'group_select'));
    // The anchor is the middle of the lower edge, so the foot of the pin marks the chosen place.
    this.#selection.setPivot(0.5, 1, true);
    this.#selection.setScale(size);
    // Otherwise a tap on the pin would not reach the map under it.
    this.#selection.touchable = false;
    // A point whose x is missing or 0 gives way to the player's own place, and without that the
    // middle of the field is taken.
    const start = point?.x ? point : (wilds()?.myself ?? { x: width / 2, y: height / 2 });
    this.#choose(start);
    group_map.scroll.to(start.x - group_map.width / 2, start.y - group_map.height / 2);
    group_map.onClick(({ x, y }) => {
      // The local point is already free of the scale but counts from the corner of the visible
      // part, so the scroll is added. With a scale of 0.4, a tap 200 from the left edge is 500
      // locally; scrolled by 1000, it means 1500 on the field.
      const tapped = group_map.globalToLocal(x, y);
      this.#choose({ x: tapped.x + group_map.scroll.x, y: tapped.y + group_map.scroll.y });
    });
    btn_close.onClick(() => this.close());
    btn_conquestTP.onClick(() => {
      const { x, y } = this.#chosen;
      this.ask('conquestTP', { x: Math.round(x), y: Math.round(y) }, () => this.close());
    });
    this.#show();
    this.setInterval(() => this.#nameBosses(), 1000);
    this.registerRequest(() => this.#show(), 'onConquestSceneChange');
    this.registerRequest(({ phase }) => {
      if (phase === ConquestState.OVER) this.close();
    }, 'onConquestPhaseChange');
  }

  #choose(place: Point): void {
    const { width, height } = fieldSize();
    // A tap or a start beyond the field is drawn back to its edge, so on a field 4000 wide an x of
    // 4100 becomes 4000.
    this.#chosen = { x: Math.max(0, Math.min(place.x, width)), y: Math.max(0, Math.min(place.y, height)) };
    this.#selection.setPosition(this.#chosen.x, this.#chosen.y);
  }

  /** Who is listed keeps his marker, and it moves; whoever is not loses it. */
  #show(): void {
    // The default values stand in for a missing list only; a list that is null is caught by the
    // fallbacks in the loops below.
    const { monsters = [], players = [] } = wilds()?.scene ?? {};
    const listed = new Set<string | number>();
    const put = (key: string | number, place: Point, icon: string) => {
      listed.add(key);
      // The icon counts only when a marker is made. One that is already there is merely moved.
      const marker = this.#markers.get(key) ?? this.#mark(makeMarker(icon, size));
      this.#markers.set(key, marker);
      marker.setPosition(place.x, place.y);
    };
    for (const monster of monsters ?? []) {
      const icon = monsterIcons[kindOf(monster)?.quality ?? ''];
      if (icon) put(monster.monsterForkId, monster, icon);
    }
    for (const player of players ?? []) if (isShown(player)) put(player.id, player, isFriend(player.id) ? 'frame_duiyou2' : 'frame_diren2');
    // Taking the current entry out of a Map during the loop is allowed and skips none of the
    // others.
    for (const [key, marker] of this.#markers) {
      if (listed.has(key)) continue;
      marker.dispose();
      this.#markers.delete(key);
    }
    this.#nameBosses();
  }

  /** Below the pin of the choice. */
  #mark(marker: Marker): Marker {
    return this.parts.group_map.parts.group_scene.addChildAt(marker, 0);
  }

  /** The boss counts down to its entry. */
  #nameBosses(): void {
    for (const monster of wilds()?.scene?.monsters ?? []) {
      const kind = kindOf(monster);
      const title = this.#markers.get(monster.monsterForkId)?.parts.title;
      // A boss without a marker has no title to write on, and elites go without one.
      if (!title || kind?.quality !== quality.boss) continue;
      const wait = monster.showTime - now();
      title.text = wait > 0 ? parseTimeToString(wait) : kind.name;
    }
  }
}

const kindOf = ({ id }: ConquestMonster) => LocaleData.getConquestMonsterById(id);
const isOwn = ({ id }: ConquestFighter): boolean => id === model().getPlayerFullInfo().base.guid;
/**
 * Oneself is left out, as are players without a place and those for whom featureOf knows nothing.
 */
const isShown = (player: ConquestFighter): boolean => hasPlace(player) && !isOwn(player) && featureOf(player.id) !== undefined;
