import { Events } from '../../kit/events';
import { GComponent } from '../../kit/GComponent';
import { GLoader } from '../../kit/GLoader';
import type { GObject } from '../../kit/GObject';
import type { PointNode } from './node';

const NAME = 'img_red_point';
const SIZE = 28;
/** How far it stands out over the corner. */
const OVER = 8;

/** Dots of objects that have no children. */
const beside = new WeakMap<GObject, GObject>();

const findDot = (object: GObject): GObject | undefined => (object instanceof GComponent ? object.getChild(NAME) : beside.get(object));

const makeDot = (object: GObject): void => {
  const dot = new GLoader();
  dot.name = NAME;
  dot.url = 'ui://CCommon/dot';
  dot.touchable = false;
  dot.setSize(SIZE, SIZE);
  dot.setPosition(object.width - SIZE + OVER, -OVER);
  if (object instanceof GComponent) {
    dot.keep = ['end', 'start'];
    object.addChild(dot);
  } else {
    dot.setPosition(object.x + dot.x, object.y + dot.y);
    beside.set(object, dot);
    object.parent?.addChild(dot);
  }
};

/** Shows or hides the dot at an object's upper right corner. Where the layout has none, it is made when it is first red. */
export const showDot = (object: GObject, isRed: boolean): void => {
  if (object.isDisposed) return;
  const dot = findDot(object);
  if (dot && !dot.isDisposed) dot.visible = isRed;
  else if (isRed) makeDot(object);
};

/** Has an object's dot follow a node until the object is disposed, or goes back to the pool of its list. */
export const attachDot = (object: GObject, node: PointNode): void => {
  const letGo = () => node.release(object);
  object.on(Events.DISPOSE_BEFORE, letGo);
  object.on(Events.RETURNPOOL_BEFORE, letGo);
  node.follow({
    gObject: object,
    show: isRed => showDot(object, isRed),
    release() {
      showDot(object, false);
      object.off(Events.DISPOSE_BEFORE, letGo);
      object.off(Events.RETURNPOOL_BEFORE, letGo);
    },
  });
};
