/**
 * The types that a layout gives its view. A layout is data; the view imports only its type:
 * `this.parts.btn_close` is a GButton because the layout says `btn_close: close()`.
 */
import type { Controller } from './Controller';
import type { GButton } from './GButton';
import type { GComboBox } from './GComboBox';
import type { GComponent } from './GComponent';
import type { GGraph } from './GGraph';
import type { GGroup } from './GGroup';
import type { GImage } from './GImage';
import type { GList } from './GList';
import type { GLoader } from './GLoader';
import type { GLoader3D } from './GLoader3D';
import type { GProgressBar } from './GProgressBar';
import type { GRichTextField } from './GRichTextField';
import type { GSlider } from './GSlider';
import type { GTextField } from './GTextField';
import type { GTextInput } from './GTextInput';
import type { Transition } from './Transition';

export type Part =
  | { readonly kind: 'image' | 'loader' | 'skeleton' | 'text' | 'rich' | 'input' | 'group' | 'shape' | 'controller' | 'transition' }
  | { readonly kind: 'box' | 'button' | 'progress' | 'slider' | 'combo'; readonly parts: Parts }
  | { readonly kind: 'list'; readonly cell: Layout };

/** Undefined is allowed, so that shared helpers can take cells with optional children. */
export interface Parts {
  readonly [name: string]: Part | undefined;
}

export interface Layout<P extends Parts = Parts> {
  readonly package: string;
  readonly name: string;
  readonly parts: P;
}

interface Plain {
  image: GImage;
  loader: GLoader;
  skeleton: GLoader3D;
  text: GTextField;
  rich: GRichTextField;
  input: GTextInput;
  group: GGroup;
  shape: GGraph;
  controller: Controller;
  transition: Transition;
}

export type LivePart<K> = K extends { readonly kind: 'list'; readonly cell: Layout<infer P> }
  ? GList<P>
  : K extends { readonly kind: 'box'; readonly parts: infer P extends Parts }
    ? GComponent<P>
    : K extends { readonly kind: 'button'; readonly parts: infer P extends Parts }
      ? GButton<P>
      : K extends { readonly kind: 'progress'; readonly parts: infer P extends Parts }
        ? GProgressBar<P>
        : K extends { readonly kind: 'slider'; readonly parts: infer P extends Parts }
          ? GSlider<P>
          : K extends { readonly kind: 'combo'; readonly parts: infer P extends Parts }
            ? GComboBox<P>
            : K extends { readonly kind: infer N extends keyof Plain }
              ? Plain[N]
              : never;

export type Live<P extends Parts> = { readonly [K in keyof P]: LivePart<NonNullable<P[K]>> | (P[K] & undefined) };

/** The parts of a layout, from its type: `PartsOf<typeof ui>`. */
export type PartsOf<L> = L extends Layout<infer P> ? P : never;
