import { type GuideLine, type GuideLines, rowWith } from '../../foundation/guide';
import { getEnoughColor } from '../../foundation/ui/colours';
import { onShowActivationTisp } from '../../foundation/ui/notices';
import { ViewLayer } from '../../foundation/ViewLayer';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { HOME_TYPES } from '../../vocabulary/enums';
import { agency } from '../haven/agency';
import type ui from './LyHomeList.ui';
import { CHALLENGE_ITEMS } from './places';

type Place = (typeof CHALLENGE_ITEMS)[number];
type Row = GComponent<PartsOf<typeof ui>['list_item']['cell']['parts']>;
type Line = GuideLine<typeof ui>;

/** On pictures. */
const bright = 1;

const doorTo =
  (id: HOME_TYPES): Line['find'] =>
  ({ list_item }) =>
    rowWith(list_item, 'id', id)?.parts.btn_challenge;
const toCompanions: Line = { find: doorTo(HOME_TYPES.COMPANION), opens: 'LyCompanion' };
const toAgency: Line = { find: doorTo(HOME_TYPES.HAVEN), opens: 'LyHaven' };
/** There is nothing to show while no goods are on the road. */
const toGoods: Line = {
  find: home => (agency()?.resource.some(({ itemId }) => itemId) ? toAgency.find(home) : undefined),
  opens: 'LyHaven',
};

/** The places where the player is at home, behind one button of the hub. */
export class LyHomeList extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.COMPANION]: toCompanions,
    [GUIDE_TYPE.COMPANION_EXPLORE]: toCompanions,
    [GUIDE_TYPE.PALACE]: { find: doorTo(HOME_TYPES.PALACE), opens: 'LyPalaceMain' },
    [GUIDE_TYPE.HAVEN_GET]: toGoods,
    [GUIDE_TYPE.HAVEN_FINDOTHER]: toGoods,
    [GUIDE_TYPE.HAVEN_GETMOUSE]: toAgency,
  };

  onViewCreate(): void {
    const { btn_back, list_item, img_back } = this.parts;
    btn_back.onClick(() => this.close());
    list_item.itemRenderer = (index, row) => {
      const place = CHALLENGE_ITEMS[index];
      if (place) this.#show(row, place);
    };
    this.redraw();
    const edge = img_back.height - list_item.height;
    list_item.resizeToFit();
    img_back.height = list_item.height + edge;
  }

  override redraw(): void {
    this.parts.list_item.numItems = CHALLENGE_ITEMS.length;
  }

  #show(row: Row, place: Place): void {
    const { label_title, label_desc, btn_challenge } = row.parts;
    const { system, name, backimg, dot } = place;
    const isOpen = system === undefined || GameServerData.getInstance().isActivationSys(system);
    const status = isOpen ? place.status?.() : undefined;
    row.data = place;
    row.grayed = !isOpen;
    label_title.text = name;
    label_desc.text = status?.text ?? '';
    label_desc.color = getEnoughColor(status?.isGood ?? false, bright);
    btn_challenge.icon = `ui://LyMainPage/${backimg}`;
    btn_challenge.setClick(() => (isOpen ? this.#enter(place) : onShowActivationTisp(system)));
    if (isOpen) PointRedData.getInstance().registerPoint(row, dot);
  }

  #enter({ id, view }: Place): void {
    const leave = () => {
      open(view);
      this.close();
    };
    // The ranking shows who lives in the palaces right now.
    if (id === HOME_TYPES.PALACE) this.ask('palaceGetInfo', {}, leave);
    else leave();
  }
}
