import type { StageItems } from '#generated/tables';
import { ease } from '../../engine/ease';
import { FguiGTween } from '../../foundation/FguiGTween';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { SpinePlayer, spineNameOf } from '../../shared/SpinePlayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import type ui from './LyStage.ui';
import { mapHeight, sizeAt, stopOf, stops } from './road';
import { chapterOf } from './stages';

type MapParts = PartsOf<typeof ui>['group_map']['parts'];

/** Screens reach this far above their upper edge. */
const beyond = 90;
const figureSize = 0.9;
/** How far down the open part of the map the figure stands. */
const figureHeight = 0.68;
const secondsPerStop = 0.9;
/** What the land looks like around the places of the chapters; green where nothing is said. */
const seasons: Readonly<Record<string, string>> = {
  bg_river: 'autumn',
  bg_garden: 'spring',
  bg_pass: 'autumn',
  bg_street: 'night',
  bg_temple: 'spring',
  bg_siege: 'autumn',
  bg_festival: 'night',
  bg_temple2: 'autumn',
  bg_bridge2: 'night',
  bg_sand: 'sand',
  bg_snow: 'snow',
  bg_ruin: 'autumn',
  bg_thunder: 'snow',
  bg_lake_moon: 'night',
  bg_sea: 'sand',
  bg_isle_dawn: 'night',
  bg_rapids: 'spring',
};

/** The road through a chapter, with the player's figure on it. */
export class ChapterMap {
  readonly #map: GComponent<MapParts>;
  /** How much of the screen is open above the sheet. */
  readonly #open: () => number;
  readonly #figure = new SpinePlayer();
  #chapter = '';
  #place = 0;
  #goal = 0;

  constructor(map: GComponent<MapParts>, open: () => number) {
    this.#map = map;
    this.#open = open;
    this.#figure.loadSpine(null, map.parts.loader_spine_self, spineNameOf(LocaleData.getCharShowResInfoSelf()));
  }

  get isDisposed(): boolean {
    return this.#map.isDisposed;
  }

  /** Marks how far the chapter is done. The figure waits where it is, unless a new chapter begins. */
  show(stage: StageItems): void {
    const stages = chapterOf(stage);
    this.#map.parts.loader_ground.url = `ui://LyStage/stage_${seasons[stage.scene] ?? 'green'}`;
    const { curStageLevel } = GameServerData.getInstance().getPlayerFullInfo().base;
    const looks = new Map<number, string>();
    for (const [index, { id }] of stages.entries()) {
      const ahead = index === stages.length - 1 ? 'boss' : 'locked';
      looks.set(stopOf(index, stages.length), id === stage.id ? 'here' : Number(id) <= curStageLevel ? 'done' : ahead);
    }
    for (const [index, stop] of series(this.#map, 'stop').entries()) {
      const look = looks.get(index);
      stop.url = look ? `ui://CCommon/stage_${look}` : '';
    }
    this.#goal = stopOf(stages.indexOf(stage), stages.length);
    if (stage.chapter_id !== this.#chapter) this.place = this.#goal;
    this.#chapter = stage.chapter_id;
  }

  /** The figure goes on to where the next opponent waits. */
  walkOn(): void {
    const way = this.#goal - this.#place;
    if (way === 0) return;
    this.#figure.playAnimation(SPINE_ANI_NAME.move, true);
    FguiGTween.new<ChapterMap>(this)
      .to(Math.abs(way) * secondsPerStop, { place: this.#goal }, { easing: ease.SineOut })
      .call(() => this.#figure.playAnimation(SPINE_ANI_NAME.stand, true))
      .start();
  }

  /** Where the figure is: 2.5 is half way from the third stop to the fourth. The map follows it. */
  get place(): number {
    return this.#place;
  }
  set place(place: number) {
    this.#place = place;
    const [x, y] = pointAt(place);
    const [ahead] = pointAt(Math.floor(place) + 1);
    const size = figureSize * sizeAt(y);
    const { loader_spine_self } = this.#map.parts;
    loader_spine_self.setPosition(x, y);
    loader_spine_self.setScale(ahead > x ? -size : size, size);
    const open = this.#open();
    this.#map.y = Math.min(-beyond, Math.max(open - mapHeight, open * figureHeight - y));
  }
}

const stopAt = (number: number): readonly [number, number] => stops[Math.min(number, stops.length - 1)] ?? stops[0];

const pointAt = (place: number): readonly [number, number] => {
  const [fromX, fromY] = stopAt(Math.floor(place));
  const [toX, toY] = stopAt(Math.ceil(place));
  const share = place - Math.floor(place);
  return [fromX + (toX - fromX) * share, fromY + (toY - fromY) * share];
};
