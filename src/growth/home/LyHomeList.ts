/*
 * Shows the places from CHALLENGE_ITEMS as a list of doors and opens the chosen one in its own
 * view. Creation sets the row renderer before the first redraw, and redraw only sets the number of
 * rows for the list to draw. The guide table lets tutorial steps find the same rows by id and not
 * by position.
 */
import { type GuideLine, type GuideLines, rowWith } from '../../foundation/guide';
import { open } from '../../foundation/views';
import { showDoor } from '../../shared/ui/doors';
import { ViewLayer } from '../../shared/ViewLayer';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { HOME_TYPES } from '../../vocabulary/enums';
import type ui from './LyHomeList.ui';
import { CHALLENGE_ITEMS } from './places';

type Place = (typeof CHALLENGE_ITEMS)[number];
type Line = GuideLine<typeof ui>;

/**
 * The finder looks when it is called, and yields undefined while the list has no row with that id.
 */
const doorTo =
  (id: HOME_TYPES): Line['find'] =>
  ({ list_item }) =>
    rowWith(list_item, 'id', id)?.parts.btn_challenge;
const toCompanions: Line = { find: doorTo(HOME_TYPES.COMPANION), opens: 'LyCompanion' };
const toAgency: Line = { find: doorTo(HOME_TYPES.HAVEN), opens: 'LyHaven' };

/** The places where the player is at home, behind one button of the hub. */
export class LyHomeList extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.COMPANION]: toCompanions,
    [GUIDE_TYPE.COMPANION_EXPLORE]: toCompanions,
    [GUIDE_TYPE.PALACE]: { find: doorTo(HOME_TYPES.PALACE), opens: 'LyPalaceMain' },
    [GUIDE_TYPE.HAVEN_GET]: toAgency,
    [GUIDE_TYPE.HAVEN_FINDOTHER]: toAgency,
    [GUIDE_TYPE.HAVEN_GETMOUSE]: toAgency,
  };

  onViewCreate(): void {
    const { btn_back, list_item } = this.parts;
    btn_back.onClick(() => this.close());
    list_item.itemRenderer = (index, row) => {
      const place = CHALLENGE_ITEMS[index];
      if (place) showDoor(row, place, () => this.#enter(place));
    };
    this.redraw();
  }

  override redraw(): void {
    this.parts.list_item.numItems = CHALLENGE_ITEMS.length;
  }

  #enter({ id, view }: Place): void {
    // Kept as a function because the palace hands it to the palaceGetInfo request as a callback;
    // the other places run it at once.
    const leave = () => {
      open(view);
      this.giveWayTo(view);
    };
    // The ranking shows who lives in the palaces right now.
    if (id === HOME_TYPES.PALACE) this.ask('palaceGetInfo', {}, leave);
    else leave();
  }
}
