/*
 * Keeps a set of objects together without being their parent. Setting x or y hands the difference
 * on to the members; a change reported through `memberMoved` goes the other way, lining the
 * members up if there is an arrangement and then fitting the group's own box around them. Both
 * ways share one flag, so that neither sets off the other while it runs. Visibility and alpha are
 * not copied to the members, which are asked to refresh theirs instead.
 */
import type { ChildData } from './data';
import { GObject } from './GObject';

type Arrangement = Extract<ChildData, { kind: 'group' }>['arrange'];

/** Shows, hides, fades and moves its members, which stay children of the component. */
export class GGroup extends GObject {
  readonly members = new Set<GObject>();
  #arrange: Arrangement;
  /**
   * Set while the group itself moves members, so that what they report meanwhile is ignored.
   */
  #busy = false;

  override get x(): number {
    return super.x;
  }
  override set x(value: number) {
    // The difference has to be taken before the new value is stored, or it would come out as 0.
    const by = value - super.x;
    super.x = value;
    this.#move(by, 0);
  }
  override get y(): number {
    return super.y;
  }
  override set y(value: number) {
    const by = value - super.y;
    super.y = value;
    this.#move(0, by);
  }
  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(value: number) {
    super.alpha = value;
    for (const member of this.members) member.refreshAlpha();
  }

  get alphaInAll(): number {
    return this.alpha * (this.group?.alphaInAll ?? 1);
  }

  /** A member moved, grew, or showed or hid itself: the group covers them all again. */
  memberMoved(): void {
    if (this.#busy || this.isDisposed || this.members.size === 0) return;
    this.#busy = true;
    this.#arrangeMembers();
    let left = Number.POSITIVE_INFINITY;
    let top = Number.POSITIVE_INFINITY;
    let right = Number.NEGATIVE_INFINITY;
    let bottom = Number.NEGATIVE_INFINITY;
    for (const member of this.members) {
      if (this.#arrange?.skipHidden && !member.shown) continue;
      const start = edges(member);
      left = Math.min(left, start.x);
      top = Math.min(top, start.y);
      right = Math.max(right, start.x + member.width);
      bottom = Math.max(bottom, start.y + member.height);
    }
    // If every member was skipped, the bounds are still infinite with left above right, and the
    // box keeps its last place and size.
    if (left <= right) {
      super.x = left;
      super.y = top;
      this.setSize(right - left, bottom - top);
    }
    this.#busy = false;
  }

  override refreshVisible(): void {
    super.refreshVisible();
    for (const member of this.members) member.refreshVisible();
  }
  override refreshAlpha(): void {
    for (const member of this.members) member.refreshAlpha();
  }

  override setup(data: ChildData): void {
    super.setup(data);
    if (data.kind === 'group') this.#arrange = data.arrange;
  }

  override hitTest(): null {
    return null;
  }

  /** The members follow by themselves; the layout lists them before their group. */
  override followParent(right: number, down: number, designedWidth: number, designedHeight: number): void {
    if (this.members.size === 0) {
      super.followParent(right, down, designedWidth, designedHeight);
      return;
    }
    const members = [...this.members];
    // The resting place is the upper left of the members' own, so theirs must be up to date by
    // now.
    this.restX = Math.min(...members.map(member => member.restX));
    this.restY = Math.min(...members.map(member => member.restY));
  }

  #move(right: number, down: number): void {
    if (this.#busy || (right === 0 && down === 0)) return;
    this.#busy = true;
    for (const member of this.members) member.setPosition(member.x + right, member.y + down);
    this.#busy = false;
  }

  #arrangeMembers(): void {
    const arrange = this.#arrange;
    if (!arrange) return;
    const row = arrange.direction === 'row';
    let next = row ? super.x : super.y;
    for (const member of this.members) {
      if (arrange.skipHidden && !member.shown) continue;
      const start = edges(member);
      // In a row at x 10 with gap 5, members 30 and 20 wide begin at 10 and 45. Adding the
      // difference keeps the offset of an anchor.
      if (row) member.x += next - start.x;
      else member.y += next - start.y;
      next += (row ? member.width : member.height) + arrange.gap;
    }
  }
}

/** The upper left corner of a member, wherever its anchor is. */
const edges = (member: GObject): { readonly x: number; readonly y: number } => ({
  x: member.x - (member.pivotAsAnchor ? member.pivotX * member.width : 0),
  y: member.y - (member.pivotAsAnchor ? member.pivotY * member.height : 0),
});
