import type { GObject } from '../kit/GObject';
import { payOtherType } from '../vocabulary/constants/payments';
import { PointRedType } from '../vocabulary/PointRedType';
import { attachDot, showDot } from './red/dot';
import { activityBranches, branches, tree } from './red/layout';
import { PointNode } from './red/node';

/** What the tree has to know of an activity that the server has made. */
interface Activity {
  readonly id: number;
  readonly clasz: number;
}

const FUNDS = [payOtherType.fundxiuwei, payOtherType.fundstage, payOtherType.fundxianshu, payOtherType.fundtower];

/** Where red dots show: the leaves of a tree ask the screens, and buttons follow its nodes. */
export class PointRedData {
  static #instance: PointRedData | undefined;
  readonly pointTree = new PointNode(PointRedType.LyTree, tree);
  isInit = false;

  static getInstance(): PointRedData {
    PointRedData.#instance ??= new PointRedData();
    return PointRedData.#instance;
  }

  static destroyInstance(): void {
    PointRedData.#instance?.clear();
    PointRedData.#instance = undefined;
  }

  /**
   * Completes the tree when the player has entered the game, with the activities that the server has made.
   * After a reconnect it finds those that came and went meanwhile.
   */
  initPointTree(running: ReadonlyMap<string, Activity>): void {
    const { LyPayAllEntry, LyPayFunds, LyPayExquisiteFundAll, LyPayExquisiteFunds } = PointRedType;
    if (!this.isInit) {
      for (const code of FUNDS) this.createBranchIn(LyPayAllEntry, 1, LyPayFunds, code, code);
      for (const code of FUNDS) this.createBranchIn(LyPayExquisiteFundAll, 1, LyPayExquisiteFunds, code, code);
    }
    this.isInit = true;
    const activities = [...running.values()].sort((a, b) => a.id - b.id);
    const isRunning = ({ type, upid }: PointNode) =>
      activities.some(({ id, clasz }) => id === upid && activityBranches.get(clasz) === type);
    const activityTypes = new Set(activityBranches.values());
    for (const node of [...this.pointTree.childs])
      if (activityTypes.has(node.type) && !isRunning(node)) this.removeBranch(node.type, node.upid);
    for (const activity of activities) this.createDynaActivityBranch(activity);
    this.updatePointChild();
  }

  /** Asks all leaves below a node anew; without a type, every leaf. Whoever changes what they read calls this. */
  updatePointChild(type: PointRedType = PointRedType.LyTree, upid: number | string = 1): void {
    this.pointTree.update(this.pointTree.find(type, Number(upid) || 1));
  }

  /** Has an object's dot follow a node, in place of the one that followed it before. */
  registerPoint(gObject: GObject, type: PointRedType, upid: number | string = 1): void {
    const node = this.pointTree.find(type, Number(upid) || 1);
    if (node && !gObject.isDisposed) attachDot(gObject, node);
  }

  /** A screen has come forward: dots that another one had taken from its buttons show there again. */
  comeForward(screen: GObject): void {
    this.pointTree.comeForward(screen);
  }

  /** Switches a dot that belongs to no node. */
  updateManualPoint(gObject: GObject, show: boolean): void {
    showDot(gObject, show);
  }

  createDynaActivityBranch({ id, clasz }: Activity): void {
    const type = activityBranches.get(clasz);
    if (type) this.createBranchIn(PointRedType.LyTree, 1, type, id, String(id));
  }

  removeDynaActivityBranch({ id, clasz }: Activity): void {
    const type = activityBranches.get(clasz);
    if (type) this.removeBranch(type, id);
  }

  /** A branch that is there already stays, with the buttons that follow it, and is asked anew. */
  createBranchIn(
    parentType: PointRedType,
    parentUpid: number | string,
    type: PointRedType,
    upid: number | string = 1,
    params?: string,
  ): void {
    const parent = this.pointTree.find(parentType, Number(parentUpid) || 1);
    const below = branches.get(type);
    if (!parent || !below) return;
    const id = Number(upid) || 1;
    if (!this.pointTree.find(type, id)) parent.childs.push(new PointNode(type, below, id, params));
    this.updatePointChild(type, id);
  }

  removeBranch(type: PointRedType, upid: number | string = 1): void {
    this.pointTree.remove(type, Number(upid) || 1);
    this.pointTree.update(undefined);
  }

  clear(): void {
    this.isInit = false;
    this.pointTree.releaseAll();
    this.pointTree.childs.length = 0;
  }
}
