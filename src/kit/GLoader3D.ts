import { GObject } from './GObject';

/** Shows a skeleton. */
export class GLoader3D extends GObject {
  color = 0xffffff;
}
