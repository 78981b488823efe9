/*
 * Two node components pass the engine's calls on, one to a view, the other to a pair of
 * replaceable callbacks. Each keeps its target in a nullable private field, so a call that comes
 * before a target is set does nothing.
 */
import type { NodeComponent } from '../engine/node';
import type { ViewLayer } from './ViewLayer';

/** Hands the engine's calls on to a view that asked for them. */
export class CustomGameBehaviour implements NodeComponent {
  #viewLayer: ViewLayer | null = null;

  /**
   * Earlier calls are not replayed: a view set after `onLoad` has run hears only of what follows.
   */
  setViewLayer(view: ViewLayer): void {
    this.#viewLayer = view;
  }

  onLoad(): void {
    this.#viewLayer?.onBehaviourOnLoad();
  }
  start(): void {
    this.#viewLayer?.onBehaviourStart();
  }
  update(dt: number): void {
    this.#viewLayer?.onBehaviourUpdate(dt);
  }
  lateUpdate(dt: number): void {
    this.#viewLayer?.onBehaviourLateUpdate(dt);
  }
  onEnable(): void {
    this.#viewLayer?.onBehaviourOnEnable();
  }
  onDisable(): void {
    this.#viewLayer?.onBehaviourOnDisable();
  }
  onDestroy(): void {
    this.#viewLayer?.onBehaviourOnDestroy();
  }
}

/** Runs a callback each frame, on any node. */
export class AttachGameBehaviour implements NodeComponent {
  #updateFunc: ((dt: number) => void) | null = null;
  #lateUpdateFunc: ((dt: number) => void) | null = null;

  /**
   * Null takes the callback away again, and the component then idles on its node.
   */
  setUpdateFunc(callback: ((dt: number) => void) | null): void {
    this.#updateFunc = callback;
  }
  setLateUpdateFunc(callback: ((dt: number) => void) | null): void {
    this.#lateUpdateFunc = callback;
  }
  update(dt: number): void {
    this.#updateFunc?.(dt);
  }
  lateUpdate(dt: number): void {
    this.#lateUpdateFunc?.(dt);
  }
}
