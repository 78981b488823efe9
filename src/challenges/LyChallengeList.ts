/*
 * Fills the list of challenges from `doors` and opens the view behind the door that is touched.
 * The guide draws on the same `doors`: its lines find a row by the door's id and name the view
 * which that door opens, so both follow a change there.
 */
import { type GuideLine, type GuideLines, rowWith } from '../foundation/guide';
import { open, statics } from '../foundation/views';
import { showDoor } from '../shared/ui/doors';
import { ViewLayer } from '../shared/ViewLayer';
import { GUIDE_TYPE } from '../vocabulary/constants/systems';
import { CHALLENGE_TYPES } from '../vocabulary/enums';
import type ui from './LyChallengeList.ui';
import { doors } from './modes';

/**
 * The row is looked up when `find` is called, because these lines are built with the class, before
 * there is a list. Without a door of this id the line simply has no `opens`.
 */
const through = (id: CHALLENGE_TYPES): GuideLine<typeof ui> => {
  const opens = doors.find(door => door.id === id)?.view;
  return { find: ({ list_item }) => rowWith(list_item, 'id', id)?.parts.btn_challenge, ...(opens ? { opens } : {}) };
};

/** All ways to measure oneself, each behind a door. */
export class LyChallengeList extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.DUEL_CHALLENGE]: through(CHALLENGE_TYPES.DUEL),
    [GUIDE_TYPE.KING_MONSTER]: through(CHALLENGE_TYPES.KING_MONSTER),
    [GUIDE_TYPE.INVASION]: through(CHALLENGE_TYPES.INVASION),
    [GUIDE_TYPE.MONSTER_TOWER]: through(CHALLENGE_TYPES.MONSTER_TOWER),
    [GUIDE_TYPE.QUNYIN]: through(CHALLENGE_TYPES.CROSS_QUNYIN),
    [GUIDE_TYPE.REMAINS]: through(CHALLENGE_TYPES.REMAINS),
  };

  onViewCreate(): void {
    const { btn_back, list_item } = this.parts;
    btn_back.onClick(() => this.close());
    list_item.itemRenderer = (index, row) => {
      const door = doors[index];
      if (door) showDoor(row, door, () => this.#enter(door));
    };
    // Comes after the renderer, since setting the count makes the list draw its rows.
    list_item.numItems = doors.length;
  }

  /**
   * The door travels along as `outItem`, from which the opened view can take its name.
   */
  #enter(door: (typeof doors)[number]): void {
    open(door.view, { outItem: door });
    // Behind a door that is not built yet there is only a tip.
    if (statics(door.view)) this.giveWayTo(door.view);
  }
}
