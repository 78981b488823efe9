// A small package to try the kit with, on a stage that nobody looks at.
import { HeadlessScreen } from '../engine/HeadlessScreen';
import { createHeadlessHost } from '../engine/headless';
import { setReporter } from '../engine/report';
import { openStage } from '../engine/stage';
import type { ChildData, ComponentData, PackageData, TextData } from './data';
import { GRoot } from './GRoot';
import { UIPackage } from './UIPackage';

/**
 * Name and frame of a child, to be spread into one literal with what its kind needs, as `press`
 * does with `words`.
 */
export const at = (name: string, x: number, y: number, width: number, height: number) => ({ name, x, y, width, height }) as const;

/**
 * `more` is spread last and so wins over the defaults, the kind included; tests reckon with 200 by
 * 100 where they give no size.
 */
export const part = (children: readonly ChildData[] = [], more: Partial<ComponentData> = {}): ComponentData => ({
  width: 200,
  height: 100,
  kind: 'component',
  children,
  ...more,
});

export const words = (text = '', more: Partial<TextData> = {}) =>
  ({ kind: 'text', text, size: 20, color: 0, autoSize: 'none', ...more }) as const;

export const press = (more: Partial<ComponentData> = {}): ComponentData =>
  part([{ ...at('title', 0, 0, 200, 30), ...words() }], { kind: 'button', button: { mode: 'common' }, ...more });

export const pack = (components: PackageData['components'], more: Partial<PackageData> = {}): UIPackage =>
  UIPackage.addPackage({ name: 'Test', atlases: [], images: {}, fonts: {}, sounds: {}, components, ...more });

/** A fresh stage; what nobody caught lands in `errors`. */
export const stage = (): { readonly screen: HeadlessScreen; readonly root: GRoot; readonly errors: string[] } => {
  // The root of the test before goes first, before its stage is replaced; `GRoot.inst` is read
  // anew once the new stage is open.
  GRoot.inst.dispose();
  const screen = new HeadlessScreen();
  openStage(createHeadlessHost(), screen);
  const errors: string[] = [];
  setReporter(error => errors.push(error instanceof Error ? error.message : String(error)));
  return { screen, root: GRoot.inst, errors };
};
