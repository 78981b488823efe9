/*
 * Lists the systems that carry a bonus and lets the player claim it once a system is open. The
 * table supplies the stops, while the model tells how far each has come; stateOf joins the two,
 * and the rows, the sorting and the red point all rely on it. The order is settled once when the
 * view is created, and later redraws only refresh the rows in place. Claiming asks the server,
 * redraws, then shows what was won.
 */
import type { ActivationSys } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { conditionOf } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import type ui from './LyDemonPath.ui';

/**
 * The type of a row is derived from the layout, so a part renamed there shows up as a type error
 * here.
 */
type Stop = GComponent<PartsOf<typeof ui>['main']['parts']['list_all']['cell']['parts']>;

const locked = 0;
const claimable = 1;
const taken = 2;
/**
 * Sorting goes by position in this array, not by the state's number: claimable (1) comes first,
 * locked (0) second and taken (2) last. Equal states are ordered by numeric id.
 */
const order = [claimable, locked, taken];

const model = () => GameServerData.getInstance();
/** The systems that bring something when they open. */
const stops = (): ActivationSys[] => LocaleData.getActivationAll().filter(({ bonuseId }) => bonuseId !== '');
/**
 * A system the model has no entry for counts as locked.
 */
const stateOf = ({ id }: ActivationSys): number => model().getActivationSys(id)?.take ?? locked;

/** What opens on the way, what waits there, and how far it still is. */
export class LyDemonPath extends ViewLayer<typeof ui> {
  static inViewRedPoint(): boolean {
    return stops().some(stop => stateOf(stop) === claimable);
  }

  onViewCreate(): void {
    const { btn_backMask, main } = this.parts;
    const { label_title, btn_close, list_all } = main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    playCommonGroupAni(main);
    btn_backMask.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    label_title.text = LocaleData.getActivation(SYSYTEM_ID.demonPath)?.name ?? '';
    // What is taken stays where it is until the book is opened again.
    const places = stops().sort((a, b) => order.indexOf(stateOf(a)) - order.indexOf(stateOf(b)) || Number(a.id) - Number(b.id));
    list_all.itemRenderer = (index, row) => {
      const stop = places[index];
      if (stop) this.#showStop(row, stop);
    };
    setFguiGlistDelayNumItems(list_all, places.length);
  }

  override redraw(): void {
    const { list_all } = this.parts.main.parts;
    // Setting the count has the rows filled again. It matches the sorted places, because both come
    // from the same filtered table.
    list_all.numItems = stops().length;
  }

  #showStop({ parts }: Stop, stop: ActivationSys): void {
    const { loader_icon, label_name, label_des, gourp_item, btn_get, get, group_suo, label_task } = parts;
    const state = stateOf(stop);
    loader_icon.url = `ui://CCommon/${stop.icon}`;
    label_name.text = stop.name;
    label_des.text = stop.info;
    // The row has room for one item, so only the first of the bonus is shown.
    setUIGroupItem(getBonuseItemsByBonusesId(stop.bonuseId)[0], gourp_item);
    btn_get.visible = state === claimable;
    btn_get.setClick(() => this.#take(stop));
    PointRedData.getInstance().updateManualPoint(btn_get, state === claimable);
    get.visible = state === taken;
    group_suo.visible = state === locked;
    label_task.text = conditionOf(stop);
  }

  #take({ id }: ActivationSys): void {
    this.ask('takeGuideBonuses', { id }, ({ bonusesResult }) => {
      // The rows read their state from the model and not from this answer, so the model has to be
      // up to date by now for the button to give way to the seal.
      this.redraw();
      showBonusesResult(bonusesResult);
    });
  }
}
