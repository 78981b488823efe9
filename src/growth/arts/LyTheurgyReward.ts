import { AudioManager } from '../../foundation/AudioManager';
import { update } from '../../foundation/views';
import { playCommonGroupAni, playCommonResultAni } from '../../shared/ui/animations';
import { showRibbon } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { countsOf, type Drawn, rewardType, shine, showCard } from './drawn';
import type ui from './LyTheurgyReward.ui';

interface Params {
  /** One of the static `type`s. */
  readonly type: number;
  readonly args: Drawn;
  /** How many fragments an exchange has brought. */
  readonly count?: number | string;
}

/** More than a row of cards stand smaller. */
const rowLength = 3;
const small = 0.64;
/** So many arts at once are worth another ten. */
const leastForMore = 11;

/** Cards with the arts of a draw, or with the fragments that a supreme treasure was given for. */
export class LyTheurgyReward extends ViewLayer<typeof ui> {
  static readonly type = rewardType;

  onViewCreate({ type, args, count = '' }: Params): void {
    const { btn_back, main } = this.parts;
    const { back_win, loader_spine, group_outani, group_show } = main.parts;
    const isDraw = type === rewardType.draw;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_GETITEM);
    playCommonGroupAni(main);
    group_outani.visible = false;
    playCommonResultAni(back_win, () => {
      group_outani.visible = true;
    });
    showRibbon(loader_spine, back_win.parts.title_win, 'got');
    group_show.visible = !isDraw || args.deriveTheurgyId.length >= leastForMore;
    this.#show(args, isDraw ? countsOf(args) : args.deriveTheurgyId.map(() => String(count)));
    btn_back.onClick(() => this.close());
    main.parts.btn_draw.onClick(() => this.ask('theurgyDerive', { count: 10 }, reply => this.#show(reply, countsOf(reply))));
  }

  #show({ deriveTheurgyId }: Drawn, counts: readonly string[]): void {
    const { group_outani } = this.parts.main.parts;
    const { list_item } = group_outani.parts;
    const scale = deriveTheurgyId.length > rowLength ? small : 1;
    list_item.setScale(scale);
    list_item.setSize(group_outani.width / scale, group_outani.height / scale);
    list_item.itemRenderer = (index, { parts }) => {
      const artId = deriveTheurgyId[index] ?? 0;
      showCard(parts.main, artId, counts[index] ?? '');
      shine(parts.loader_light, artId);
    };
    list_item.numItems = deriveTheurgyId.length;
    update('LyTheurgyDraw');
  }
}
