import { type GuideLine, type GuideLines, rowWith } from '../foundation/guide';
import { getEnoughColor } from '../foundation/ui/colours';
import { onShowActivationTisp } from '../foundation/ui/notices';
import { ViewLayer } from '../foundation/ViewLayer';
import { open, statics } from '../foundation/views';
import type { GComponent } from '../kit/GComponent';
import type { PartsOf } from '../kit/parts';
import { GameServerData } from '../state/GameServerData';
import { PointRedData } from '../state/PointRedData';
import { GUIDE_TYPE } from '../vocabulary/constants/systems';
import { CHALLENGE_TYPES } from '../vocabulary/enums';
import type ui from './LyChallengeList.ui';
import { doors } from './modes';

type Row = GComponent<PartsOf<typeof ui>['list_item']['cell']['parts']>;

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
    list_item.itemRenderer = (index, row) => this.#showDoor(index, row);
    list_item.numItems = doors.length;
  }

  #showDoor(index: number, row: Row): void {
    const door = doors[index];
    if (!door) return;
    row.data = door;
    const { label_title, label_desc, btn_challenge } = row.parts;
    label_title.text = door.name;
    btn_challenge.icon = `ui://LyMainPage/${door.backimg}`;
    btn_challenge.grayed = !GameServerData.getInstance().isActivationSys(door.system);
    if (btn_challenge.grayed) {
      btn_challenge.setClick(() => onShowActivationTisp(door.system));
      return;
    }
    PointRedData.getInstance().registerPoint(row, door.dot);
    const status = door.status();
    label_desc.text = status?.text ?? '';
    label_desc.color = getEnoughColor(status?.isGood ?? true);
    btn_challenge.setClick(() => {
      open(door.view, { outItem: door });
      // Behind a door that is not built yet there is only a tip.
      if (statics(door.view)) this.close();
    });
  }
}
