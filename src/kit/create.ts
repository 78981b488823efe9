/*
 * Turns layout data into live objects and, on loading, sets `makers.fromUrl` and `makers.child`,
 * so it must be loaded before code that relies on these two. A child of kind `component` goes
 * through its address to `makeComponent`; other kinds are made straight from a table of classes.
 */
import { report } from '../engine/report';
import type { ChildData, ComponentData } from './data';
import { GButton } from './GButton';
import { GComboBox } from './GComboBox';
import { GComponent } from './GComponent';
import { GGraph } from './GGraph';
import { GGroup } from './GGroup';
import { GImage } from './GImage';
import { GList } from './GList';
import { GLoader } from './GLoader';
import { GLoader3D } from './GLoader3D';
import type { GObject } from './GObject';
import { GProgressBar } from './GProgressBar';
import { GRichTextField } from './GRichTextField';
import { GSlider } from './GSlider';
import { GTextField } from './GTextField';
import { GTextInput } from './GTextInput';
import { makers } from './makers';
import type { Parts } from './parts';
import { componentAt } from './registry';

const components = {
  component: GComponent,
  button: GButton,
  progress: GProgressBar,
  slider: GSlider,
  combo: GComboBox,
} as const;

/**
 * There is no `component` here, because such a child is made from the data at its address.
 */
const children = {
  image: GImage,
  loader: GLoader,
  skeleton: GLoader3D,
  text: GTextField,
  rich: GRichTextField,
  input: GTextInput,
  list: GList,
  group: GGroup,
  shape: GGraph,
} as const;

/** Makes a component. The build made its data from the very layout whose parts are P. */
export const makeComponent = <P extends Parts>(data: ComponentData): GComponent<P> => {
  // P is the caller's word alone: nothing compares it with `data.children` at run time.
  const component = new components[data.kind]<P>();
  component.construct(data);
  return component;
};

makers.fromUrl = url => {
  const data = componentAt(url);
  if (!data) throw new Error(`There is no component ${url}.`);
  return makeComponent(data);
};

/** A child whose component is missing costs only itself. */
const embedded = (url: string): GObject => {
  try {
    return makers.fromUrl(url);
  } catch (error) {
    report(error);
    return new GComponent();
  }
};

makers.child = (data: ChildData): GObject => {
  const child = data.kind === 'component' ? embedded(data.url) : new children[data.kind]();
  child.setup(data);
  return child;
};
