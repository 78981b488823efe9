import type { ChildData } from './data';
import type { GComponent } from './GComponent';
import type { GObject } from './GObject';

/**
 * How components come to their children without knowing their classes, which in turn are components.
 * `UIPackage` knows all classes and fills this in.
 */
export const makers = {
  child(data: ChildData): GObject {
    throw new Error(`Nobody makes the child ${data.name} yet: import UIPackage first.`);
  },
  fromUrl(url: string): GComponent {
    throw new Error(`Nobody makes ${url} yet: import UIPackage first.`);
  },
};
