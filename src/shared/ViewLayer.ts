import { FguiGTween } from '../foundation/FguiGTween';
import { tumoMd } from '../foundation/platform/extras';
import { type Failed, request } from '../foundation/request';
import { close, whenSeen } from '../foundation/views';
import { GComponent } from '../kit/GComponent';
import type { Layout, Live, PartsOf } from '../kit/parts';
import { UIPackage } from '../kit/UIPackage';
import { GameServerData } from '../state/GameServerData';
import type { Pushed, PushName, Reply, RequestName, Sent } from '../state/model/group';
import { PointRedData } from '../state/PointRedData';
import { GAME_POINT } from '../vocabulary/enums';
import { type ViewName, viewPlaces } from '../vocabulary/views';
import { CustomGameBehaviour } from './GameBehaviour';
import { GameServer } from './GameServer';

/** How long a view has to stay open for each point. */
const stays = [
  [5_000, GAME_POINT.PAGE_STAR5S],
  [30_000, GAME_POINT.PAGE_STAR30S],
  [300_000, GAME_POINT.PAGE_STAR5M],
  [600_000, GAME_POINT.PAGE_STAR10M],
  [1_200_000, GAME_POINT.PAGE_STAR20M],
  [1_800_000, GAME_POINT.PAGE_STAR30M],
] as const;

interface Listener {
  readonly pushName: string;
  readonly callback: unknown;
  readonly stop: () => void;
}

/**
 * Every screen, pop-up and frame. A view says which layout it shows (`extends ViewLayer<typeof ui>`), declares
 * `onViewCreate` with what it is opened with, and finds its parts in `this.parts`.
 * Its timers, tweens, listeners and parts end with it.
 */
export class ViewLayer<L extends Layout = Layout> extends GComponent<PartsOf<L>> {
  /** Counts down, so that an id can't be taken for the target of an event. */
  static uuid = 0;

  /** The package and component that it shows. `onConstructor` may choose another one. */
  viewResI = { resName: '', pkgName: '', comName: '' };

  readonly #uuid = --ViewLayer.uuid;
  #viewName: ViewName = 'BmGameBack';
  #target = 0;
  #panel: GComponent<PartsOf<L>> | undefined;
  #behaviour: CustomGameBehaviour | null = null;
  #listeners: Listener[] = [];
  #tweens: { kill(): void }[] = [];

  /** The parts of its layout. */
  override get parts(): Live<PartsOf<L>> {
    if (!this.#panel) throw new Error(`${this.#viewName} has no parts before onViewCreate`);
    return this.#panel.parts;
  }

  getUiPanel(): GComponent<PartsOf<L>> {
    if (!this.#panel) throw new Error(`${this.#viewName} has no panel before onViewCreate`);
    return this.#panel;
  }

  /** Builds the component named by `viewResI`, as large as the view. Throws when there is none. */
  makeUiPanel(): void {
    const panel = UIPackage.createObject<L>(this.viewResI.pkgName, this.viewResI.comName);
    panel.setSize(this.width, this.height);
    this.clip = this.getIsSafeMask();
    this.#panel = this.addChild(panel);
  }

  /** Its id, always below 0; `close` and `update` take it in place of the name. */
  getViewUuid(): number {
    return this.#uuid;
  }
  /** The name that it was opened by. */
  getViewCtor(): ViewName {
    return this.#viewName;
  }
  setViewCtor(name: ViewName): void {
    this.#viewName = name;
  }
  getViewTarg(): number {
    return this.#target;
  }
  setViewTarg(target: number): void {
    this.#target = target;
  }

  /** Whether it hides the views below it. */
  getIsViewMask(): boolean {
    return viewPlaces.get(this.#viewName)?.mask ?? true;
  }
  /** Whether it is cut at the safe area, so that nothing of it shows beside a notch. */
  getIsSafeMask(): boolean {
    return true;
  }

  /** Before its parts exist. */
  onConstructor(_params?: unknown): void {}
  /** Each time it is opened, also when it was open already. */
  onViewShow(_params?: unknown, _flag?: boolean): void {
    if (!GameServer.isGameEnter()) return;
    for (const [ms, point] of stays) this.setTimeout(() => tumoMd(point), ms);
  }
  /** Red dots that another screen had taken from its buttons show there again. */
  showDots(): void {
    PointRedData.getInstance().comeForward(this);
  }
  /** It has come to the top of its layer. */
  onViewShowFront(): void {}
  /** Another one has opened right above it. */
  onViewShowBack(): void {}
  /** Something has changed that it shows. */
  onViewUpdate(_news?: unknown): void {
    this.redraw();
  }
  /** It has been closed, and everything of it is gone. */
  onViewDestroy(): void {}
  onViewDispose(): void {}
  /**
   * Shows anew whatever may have changed. Beside the screen itself, the game calls it when much has changed that nobody tells of
   * one by one: the connection is back, or a new day has begun.
   */
  redraw(): void {}
  /** The connection is back. For those who have to ask the server before they draw. */
  onViewReconnect(): boolean {
    this.redraw();
    return false;
  }

  /** Reached after `setViewBehaviour(true)`. */
  onBehaviourOnLoad(): void {}
  onBehaviourStart(): void {}
  onBehaviourUpdate(_dt: number): void {}
  onBehaviourLateUpdate(_dt: number): void {}
  onBehaviourOnEnable(): void {}
  onBehaviourOnDisable(): void {}
  onBehaviourOnDestroy(): void {}

  /** Asks for a call each frame, or ends it. */
  setViewBehaviour(on: boolean): void {
    if (on && !this.#behaviour) {
      this.#behaviour = this.node.addComponent(new CustomGameBehaviour());
      this.#behaviour.setViewLayer(this);
    } else if (!on && this.#behaviour) {
      this.node.removeComponent(this.#behaviour);
      this.#behaviour = null;
    }
  }

  /** Steps on any object, which end with this view. */
  viewTween<T extends object>(target: T): FguiGTween<T> {
    const tween = FguiGTween.new(target);
    this.#tweens.push(tween);
    return tween;
  }

  /**
   * Asks the game server something that the player waits for: input is locked until the answer, a refusal shows its tip.
   * `done` hears only of success, and only while this view is open; `failed` of everything else, after the tip.
   */
  ask<N extends RequestName>(name: N, args: Sent<N>, done?: (reply: Reply<N>) => void, failed?: Failed): void {
    request(
      name,
      args,
      reply => {
        if (!this.isDisposed) done?.(reply);
      },
      errorcode => {
        if (!this.isDisposed) failed?.(errorcode);
      },
    );
  }

  /** Hears a push of the server, after the player model, for as long as it is open. */
  registerRequest<N extends PushName>(callback: (push: Pushed<N>) => void, pushName: N): void {
    const model = GameServerData.getInstance();
    if (!model.registerRequest(callback, pushName)) return;
    this.#listeners.push({ pushName, callback, stop: () => model.unregisterRequest(callback, pushName) });
  }
  /** Hears whenever the player's record of an activity has changed, by its `ACTIVITY_ID`. */
  watchActivity(id: string, changed: () => void): void {
    this.registerRequest(({ activityState }) => {
      if (activityState.activityId === Number(id)) changed();
    }, 'activityStateChanged');
  }
  unregisterRequest<N extends PushName>(callback: (push: Pushed<N>) => void, pushName: N): void {
    const listener = this.#listeners.find(other => other.callback === callback && other.pushName === pushName);
    this.#listeners = this.#listeners.filter(other => other !== listener);
    listener?.stop();
  }
  unregisterRequestAll(): void {
    for (const listener of this.#listeners.splice(0)) listener.stop();
  }

  /** Closes this very view. */
  close(): void {
    close(this.#uuid);
  }

  /** Closes this view for one that was opened just now, as soon as that is seen. */
  giveWayTo(name: ViewName): void {
    whenSeen(name, () => this.close());
  }

  /** Also when it could not be built, so that nothing of it stays behind. */
  override dispose(): void {
    super.dispose();
    for (const tween of this.#tweens.splice(0)) tween.kill();
    this.unregisterRequestAll();
  }
}
