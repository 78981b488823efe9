/** Draws components as SVG, from the data that the client gets and the recipes of the pictures: no browser, no atlas. */
import type { Picture } from '../../art/recipe';
import type { ChildData, ComponentData, Gear, GearValue, Keep } from '../../src/kit/data';
import type { Sample } from '../../src/kit/draft';
import { GRichTextField } from '../../src/kit/GRichTextField';
import { GTextField } from '../../src/kit/GTextField';
import { FONT_NAME } from '../../src/vocabulary/constants/resources';
import './fonts';
import { stretch } from './stretch';

export interface Source {
  readonly picture: (url: string) => Picture | undefined;
  readonly component: (url: string) => ComponentData | undefined;
  readonly samples: (child: ChildData) => readonly Sample[] | undefined;
}

const escaped = (text: string): string => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
const hex = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;

class Drawer {
  readonly #source: Source;
  readonly #pictures = new Map<string, { readonly id: string; readonly body: string }>();
  #clips = 0;

  constructor(source: Source) {
    this.#source = source;
  }

  page(data: ComponentData, ground: string): string {
    const { width, height } = data;
    const body = this.#component(data, width, height, {}, false);
    const defs = [...this.#pictures.values()].map(({ id, body: picture }) => `<g id="${id}">${picture}</g>`).join('');
    return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs><rect width="${width}" height="${height}" fill="${ground}"/>${body}</svg>`;
  }

  /** A component at a size of its own: its children follow as they do in the client. */
  #component(data: ComponentData, width: number, height: number, sample: Sample, selected: boolean): string {
    const pages = new Map((data.controllers ?? []).map(({ name, selected: page }) => [name, name === 'button' && selected ? 1 : page]));
    const hidden = new Set<string>();
    const shown = (child: ChildData): boolean =>
      child.visible !== false &&
      !(child.group && hidden.has(child.group)) &&
      (child.gears ?? []).every(gear => gear.property !== 'visible' || gear.pages[pages.get(gear.controller) ?? 0] !== false);
    for (const child of data.children) if (child.kind === 'group' && !shown(child)) hidden.add(child.name);
    const drawn = data.children
      .filter(child => child.kind !== 'group' && shown(child))
      .map(child => {
        const value = (property: Gear['property']): GearValue | undefined => {
          const gear = child.gears?.find(one => one.property === property && one.pages[pages.get(one.controller) ?? 0] !== undefined);
          return gear?.pages[pages.get(gear.controller) ?? 0];
        };
        const page = child.kind === 'component' ? this.#source.component(child.url)?.button?.page : undefined;
        const chosen = page && pages.get(page.controller) === page.index;
        return this.#child(
          { ...followed(child, data, width, height), ...(chosen ? { selected: true } : {}) },
          sample,
          value,
          this.#source.samples(child),
        );
      })
      .join('');
    if (!data.clip && !data.scroll) return drawn;
    const id = `clip${++this.#clips}`;
    return `<clipPath id="${id}"><rect width="${width}" height="${height}"/></clipPath><g clip-path="url(#${id})">${drawn}</g>`;
  }

  #child(
    child: ChildData,
    sample: Sample,
    gear: (property: Gear['property']) => GearValue | undefined,
    samples: readonly Sample[] | undefined,
  ): string {
    const place = gear('place');
    const [x, y] = typeof place === 'object' ? [place[0] ?? child.x, place[1] ?? child.y] : [child.x, child.y];
    const look = gear('look');
    const alpha = typeof look === 'object' ? (look[0] ?? 1) : (child.alpha ?? 1);
    const [scaleX, scaleY] = child.scale ?? [1, 1];
    const [pivotX, pivotY] = [(child.pivot?.[0] ?? 0) * child.width, (child.pivot?.[1] ?? 0) * child.height];
    const [left, top] = child.anchor ? [x, y] : [x + pivotX, y + pivotY];
    const gray = child.grayed || (typeof look === 'object' && look[2] === 1);
    const move = `translate(${left} ${top}) rotate(${child.rotation ?? 0}) scale(${scaleX} ${scaleY}) translate(${-pivotX} ${-pivotY})`;
    return `<g transform="${move}"${alpha < 1 ? ` opacity="${alpha}"` : ''}${gray ? ' filter="grayscale(1)"' : ''}>${this.#content(child, sample, gear, samples)}</g>`;
  }

  #content(
    child: ChildData,
    sample: Sample,
    gear: (property: Gear['property']) => GearValue | undefined,
    samples: readonly Sample[] | undefined,
  ): string {
    const { width, height } = child;
    const own = sample[child.name];
    const inner = {
      ...Object.fromEntries(
        Object.entries(sample).flatMap(([key, value]) =>
          key.startsWith(`${child.name}.`) ? [[key.slice(child.name.length + 1), value]] : [],
        ),
      ),
    };
    switch (child.kind) {
      case 'image':
        return this.#picture(own ?? String(gear('icon') ?? child.url), width, height);
      case 'loader': {
        const picture = this.#source.picture(own ?? child.url ?? '');
        if (!picture) return '';
        const ratios = [width / picture.width, height / picture.height] as const;
        const { fit } = child;
        const scale =
          fit === 'none' ? 1 : fit === 'cover' ? Math.max(...ratios) : Math.min(...ratios, fit === 'shrink' ? 1 : Number.POSITIVE_INFINITY);
        const size = fit === 'stretch' ? ([width, height] as const) : ([picture.width * scale, picture.height * scale] as const);
        return `<g transform="translate(${(width - size[0]) / 2} ${(height - size[1]) / 2})">${this.#picture(own ?? child.url ?? '', ...size)}</g>`;
      }
      case 'skeleton': {
        const picture = this.#source.picture(own ?? child.skeleton ?? '');
        if (!picture) return '';
        const scale = Math.min(width / picture.width, height / picture.height);
        return `<g transform="translate(${(width - picture.width * scale) / 2} ${height - picture.height * scale})">${this.#picture(own ?? child.skeleton ?? '', picture.width * scale, picture.height * scale)}</g>`;
      }
      case 'text':
      case 'rich': {
        const color = gear('color');
        return words({ ...child, text: own ?? String(gear('text') ?? child.text), ...(typeof color === 'number' ? { color } : {}) });
      }
      case 'input':
        return words((own ?? child.text) ? { ...child, text: own ?? child.text } : { ...child, text: child.prompt ?? '', color: 0x9b8d76 });
      case 'shape':
        return `<rect width="${width}" height="${height}" rx="${child.radius ?? 0}" fill="${hex(child.color)}" fill-opacity="${child.opacity ?? 1}"/>`;
      case 'component': {
        const data = this.#source.component(child.url);
        if (!data) return '';
        const filled: Sample = {
          ...(child.title ? { title: child.title } : {}),
          ...(child.icon ? { icon: child.icon, loader_icon: child.icon } : {}),
          ...samples?.[0],
          ...inner,
        };
        const face =
          own === undefined ? filled : { ...filled, ...(this.#source.picture(own) ? { loader_icon: own, icon: own } : { title: own }) };
        const bar = data.progress ?? data.slider;
        const shown = bar
          ? {
              ...data,
              children: data.children.map(one => (one.name === 'bar' ? { ...one, width: (one.width * bar.value) / (bar.max || 1) } : one)),
            }
          : data;
        return this.#component(shown, width, height, face, child.selected ?? false);
      }
      case 'list':
        return this.#list(child, inner, samples);
      default:
        return '';
    }
  }

  #list(list: Extract<ChildData, { kind: 'list' }>, sample: Sample, samples: readonly Sample[] | undefined): string {
    const row = this.#source.component(list.row);
    if (!row) return '';
    const [top, right, bottom, left] = list.margin ?? [0, 0, 0, 0];
    const { columns = 1, lineGap = 0, columnGap = 0, arrangement } = list;
    const room = list.width - left - right;
    const perLine =
      arrangement === 'column'
        ? 1
        : arrangement === 'columns'
          ? columns
          : arrangement === 'row'
            ? Number.POSITIVE_INFINITY
            : Math.max(1, Math.floor((room + columnGap) / (row.width + columnGap)));
    const width = list.stretchRows && arrangement !== 'row' ? (room - (columns - 1) * columnGap) / columns : row.width;
    const height = list.stretchRows && arrangement === 'row' ? list.height - top - bottom : row.height;
    const used = Math.min(perLine, list.sample ?? 0);
    const shift = list.align?.[0] === 'center' ? Math.max(0, (room - used * width - (used - 1) * columnGap) / 2) : 0;
    const rows = Array.from({ length: list.sample ?? 0 }, (_, index) => {
      const x = left + shift + (index % perLine) * (width + columnGap);
      const y = top + Math.floor(index / perLine) * (height + lineGap);
      return `<g transform="translate(${x} ${y})">${this.#component(row, width, height, { ...sample, ...samples?.[index % samples.length] }, row.kind === 'button' && index === 0)}</g>`;
    }).join('');
    const id = `clip${++this.#clips}`;
    return `<clipPath id="${id}"><rect width="${list.width}" height="${list.height}"/></clipPath><g clip-path="url(#${id})">${rows}</g>`;
  }

  #picture(url: string, width: number, height: number): string {
    const picture = this.#source.picture(url);
    if (!picture || width < 1 || height < 1) return '';
    if (picture.slice?.some(side => side > 0) && (width !== picture.width || height !== picture.height)) {
      const size = [Math.round(width), Math.round(height)] as const;
      const id = this.#define(
        `${url} ${size}`,
        () => `<image width="${size[0]}" height="${size[1]}" xlink:href="${stretch(picture, ...size)}"/>`,
      );
      return `<use xlink:href="#${id}"/>`;
    }
    const id = this.#define(url, name =>
      picture.svg
        .replace(/\bid="/g, `id="${name}-`)
        .replace(/url\(#/g, `url(#${name}-`)
        .replace(/href="#/g, `href="#${name}-`),
    );
    return `<g transform="scale(${width / picture.width} ${height / picture.height})"><use xlink:href="#${id}"/></g>`;
  }

  #define(key: string, make: (id: string) => string): string {
    const known = this.#pictures.get(key);
    if (known) return known.id;
    const id = `p${this.#pictures.size}`;
    this.#pictures.set(key, { id, body: make(id) });
    return id;
  }
}

/** The game's own text field says where its lines stand. */
const words = (text: Extract<ChildData, { kind: 'text' | 'rich' | 'input' }>): string => {
  const field = text.kind === 'rich' ? new GRichTextField() : new GTextField();
  field.setup(text);
  const { content, x, y } = field.node;
  if (content?.kind !== 'text') return '';
  const lines = content.runs.map(run => {
    const brush = run.font === FONT_NAME.ART_BIG;
    const edge = run.stroke
      ? ` stroke="${hex(run.strokeColor)}" stroke-width="${run.stroke * 2}" stroke-linejoin="round" paint-order="stroke"`
      : '';
    const look = `font-family="${brush ? 'Ma Shan Zheng' : 'Noto Sans SC'}" font-weight="${run.bold && !brush ? 700 : 400}" font-size="${run.size}"`;
    return `<text xml:space="preserve" x="${run.x}" y="${run.y}" ${look} letter-spacing="${run.letterSpacing}" fill="${hex(run.color)}"${edge}>${escaped(run.text)}</text>`;
  });
  // A field that follows its text has moved.
  return `<g transform="translate(${x - text.x} ${y - text.y})">${lines.join('')}</g>`;
};

/** A child after its component took another size. */
const followed = (child: ChildData, data: ComponentData, width: number, height: number): ChildData => {
  const [across, down] = child.keep ?? ['start', 'start'];
  const [x, w] = follow(across, child.x, child.width, data.width, width);
  const [y, h] = follow(down, child.y, child.height, data.height, height);
  return { ...child, x, y, width: w, height: h };
};
const follow = (keep: Keep, start: number, length: number, before: number, after: number): readonly [number, number] => {
  const by = after - before;
  if (keep === 'end') return [start + by, length];
  if (keep === 'center') return [start + by / 2, length];
  if (keep === 'both') return [start, length + by];
  if (keep === 'scale') return [(start * after) / before, (length * after) / before];
  return [start, length];
};

export const drawPage = (data: ComponentData, source: Source, ground: string): string => new Drawer(source).page(data, ground);
