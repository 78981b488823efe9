import type { GLoader3D } from '../../kit/GLoader3D';
import { LocaleData } from '../../state/LocaleData';
import { ResourceManager } from '../ResourceManager';

/** Shows an effect of the model table, playing its first animation. */
export const loadSpineEffAndShow = (loader: GLoader3D, effectId: string | number, loop: boolean): void => {};
