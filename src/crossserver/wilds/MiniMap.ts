/*
 * Draws the small map: a marker for each fighter or monster that has entered, and one for the
 * player himself. Reports of entering and leaving add, move or remove markers by key, while
 * `follow` scrolls the pane to the player's place. Markers stand in field coordinates, so the
 * constructor first gives the pane the size of the field.
 */
import type { ConquestFighter, ConquestMonster } from '#generated/messages';
import type { GComponent } from '../../kit/GComponent';
import type { Point } from '../../kit/GObject';
import type { PartsOf } from '../../kit/parts';
import { UIPackage } from '../../kit/UIPackage';
import { LocaleData } from '../../state/LocaleData';
import { change, fieldSize, isFriend, quality } from './battle';
import type { marker } from './cells.ui';
import type ui from './LyConquestSeekMain.ui';

type Marker = GComponent<PartsOf<typeof marker>>;

/** Somebody on a map, standing on his place. */
export const makeMarker = (icon: string, scale: number): Marker => {
  const point = UIPackage.createObject<typeof marker>('LyConquestSeek', 'group_point');
  point.parts.icon.url = icon && `ui://LyConquestSeek/${icon}`;
  // With the pivot as anchor, setPosition sets the marker's middle, and scaling does not shift it
  // off its place.
  point.setPivot(0.5, 0.5, true);
  point.setScale(scale);
  point.touchable = false;
  return point;
};

const monsterLooks: Readonly<Record<string, readonly [icon: string, scale: number]>> = {
  [quality.common]: ['frame_yuanbigguai', 10],
  [quality.elite]: ['frame_xiaoguai2', 5],
  [quality.boss]: ['frame_shouling2', 5],
};

/** What lies around the player, in a corner of the screen. */
export class MiniMap {
  readonly #pane: GComponent;
  readonly #center: GComponent;
  /**
   * Players are kept by id and monsters by monsterForkId in this one map, so the two kinds of key
   * must not coincide.
   */
  readonly #points = new Map<string | number, Marker>();
  #own: Marker | undefined;

  constructor({ parts }: GComponent<PartsOf<typeof ui>['group_miniMap']['parts']>) {
    const { group_bg, group_selfPoint } = parts;
    const { width, height } = fieldSize();
    // Only what is shown gives the pane its size.
    group_bg.parts.group_bg.setSize(width, height);
    group_bg.scroll.touchable = false;
    this.#pane = group_bg;
    this.#center = group_selfPoint;
    group_selfPoint.parts.icon.url = 'ui://LyConquestSeek/frame_ziji';
    group_selfPoint.visible = false;
  }

  hearOfPlayer(kind: number, player: ConquestFighter): void {
    // The colour is chosen when the marker is made; a later report moves it but does not repaint
    // it.
    this.#hear(kind, player.id, player, () => makeMarker(isFriend(player.id) ? 'frame_yuanbigblue' : 'frame_yuanbigred', 10));
  }
  hearOfMonster(kind: number, monster: ConquestMonster): void {
    // A monster with no row or another quality gets scale 0: it is tracked, yet nothing of it can
    // be seen.
    const [icon, scale] = monsterLooks[LocaleData.getConquestMonsterById(monster.id)?.quality ?? ''] ?? ['', 0];
    this.#hear(kind, monster.monsterForkId, monster, () => makeMarker(icon, scale));
  }

  /** Keeps the player in the middle. Near the edge of the field the map stands still, and he moves on it. */
  follow({ x, y }: Point): void {
    const { scroll } = this.#pane;
    const field = fieldSize();
    const left = x - scroll.viewWidth / 2;
    const top = y - scroll.viewHeight / 2;
    // A marker at the edge makes the content wider than the field is.
    const within = { x: clamp(left, field.width - scroll.viewWidth), y: clamp(top, field.height - scroll.viewHeight) };
    scroll.to(within.x, within.y);
    // Take a field 2000 wide and a view of 200. At x = 1000 the wish is 900, within 0 to 1800, and
    // the fixed marker in the middle shows. At x = 50 the wish is -50, clamped to 0; the two
    // differ, so the marker on the pane takes over.
    const isAtEdge = within.x !== left || within.y !== top;
    this.#own ??= this.#pane.addChild(makeMarker('frame_ziji', 5));
    this.#own.setPosition(x, y);
    this.#own.visible = isAtEdge;
    this.#center.visible = !isAtEdge;
  }

  /**
   * The own marker is not among the points and stays.
   */
  clear(): void {
    for (const point of this.#points.values()) point.dispose();
    this.#points.clear();
  }

  #hear(kind: number, key: string | number, { x, y }: Point, make: () => Marker): void {
    const known = this.#points.get(key);
    if (kind === change.leaving) {
      known?.dispose();
      this.#points.delete(key);
    } else if (kind === change.entering) {
      // A second report of entering uses the marker already there instead of adding another. Kinds
      // other than entering and leaving change nothing.
      const point = known ?? this.#pane.addChild(make());
      this.#points.set(key, point);
      point.setPosition(x, y);
    }
  }
}

/**
 * When the view is larger than the field, `most` is negative and the result is 0.
 */
const clamp = (value: number, most: number): number => Math.max(0, Math.min(value, most));
