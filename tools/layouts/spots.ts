/**
 * A layout as a tree of spots: everything that has a place, with its name found and its styles merged.
 * A spot that is a component stands for itself in the layout around it; its inside is worked out on its own.
 */
import type { BoxStyle, Draft, DraftedLayout, Element, Place } from '../../src/kit/draft';

export interface Spot {
  /** Empty when the code never asks for it. */
  readonly name: string;
  readonly draft: Draft;
  readonly style: BoxStyle;
  /** What a box holds, in drawing order. */
  readonly content: readonly Spot[];
  /** Has a coordinate space of its own: a named box, a button, a bar. */
  readonly component: boolean;
  /** The name that shows and hides all of its children together. */
  readonly group: string;
  readonly controllers: ReadonlyMap<string, readonly string[]>;
  readonly transitions: ReadonlyMap<string, Extract<Draft, { type: 'transition' }>>;
}

export const isLayout = (cell: unknown): cell is DraftedLayout =>
  typeof cell === 'object' && cell !== null && 'package' in cell && 'root' in cell;

const isElement = (content: unknown): content is Element =>
  typeof content === 'object' && content !== null && 'draft' in content && 'kind' in content;

const none = new Map<string, never>();

/** Says of an anonymous box that something happens to it as a whole, which only a group can do. */
const moves = ({ on, change, hidden, alpha, gray, through }: Place): boolean =>
  Boolean(on ?? change ?? alpha) || Boolean(hidden || gray || through);

const behind = (picture: string): Spot => ({
  name: '',
  draft: { type: 'image', picture, style: { at: 'fill' } },
  style: { at: 'fill' },
  content: [],
  component: false,
  group: '',
  controllers: none,
  transitions: none,
});

/** Whether a group has its name from here, so that no code can ask for it. */
export const isUnasked = (group: string): boolean => group === '' || group.startsWith('group ');

let count = 0;
const roots = new WeakMap<Element, Spot>();

/** The root of a component. It is asked for again and again, by every layout that uses it. */
export const rootOf = (element: Element): Spot => {
  const spot = roots.get(element) ?? spotOf(element, 'root');
  roots.set(element, spot);
  return spot;
};

/** `core` is the element inside a dressing that the name means. */
export const spotOf = (
  element: Element,
  name = '',
  outer: Place = {},
  core?: { readonly element: Element; readonly name: string },
): Spot => {
  const { draft } = element;
  if (core && element === core.element) return spotOf(element, core.name, outer);
  if (draft.type === 'dressed') return spotOf(draft.box, '', outer, { element: draft.core, name });
  if (draft.type === 'group') {
    const box = spotOf(draft.box, '', { ...draft.style, ...outer });
    return { ...box, group: draft.name };
  }
  if (draft.type === 'button' || draft.type === 'progress' || draft.type === 'slider' || draft.type === 'combo') {
    const face = spotOf(draft.box, '', { ...draft.style, ...outer });
    return { ...face, name, draft, component: true, group: '' };
  }
  if (draft.type !== 'box') {
    const style: Place = 'style' in draft ? draft.style : {};
    return { ...behind(''), name, draft, style: { ...style, ...outer } };
  }
  const style: BoxStyle = { ...draft.style, ...outer };
  const controllers = new Map<string, readonly string[]>();
  const transitions = new Map<string, Extract<Draft, { type: 'transition' }>>();
  // What scrolls leaves its ground where it is: the component around it shows that.
  const content: Spot[] = style.back && !style.scroll ? [behind(style.back)] : [];
  const add = (child: Element, childName: string): void => {
    if (child.draft.type === 'controller') controllers.set(childName, child.draft.pages);
    else if (child.draft.type === 'transition') transitions.set(childName, child.draft);
    else {
      const spot = spotOf(child, childName, {}, core);
      content.push(spot);
      if (spot.component) return;
      // Boxes without a name leave what turns and moves to the component around them.
      for (const [key, pages] of spot.controllers) controllers.set(key, pages);
      for (const [key, moves] of spot.transitions) transitions.set(key, moves);
    }
  };
  for (const part of draft.content) {
    if (isElement(part)) add(part, '');
    else for (const [key, child] of Object.entries(part)) if (isElement(child)) add(child, key);
  }
  const component = name !== '';
  const group = !component && moves(style) ? `group ${++count}` : '';
  return { name, draft, style, content, component, group, controllers, transitions };
};
