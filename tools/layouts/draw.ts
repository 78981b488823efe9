/** Draws components as the client shows them: its own kit builds them, and its nodes are written down as SVG. No browser, no atlas. */
import type { Picture } from '../../art/recipe';
import { HeadlessScreen } from '../../src/engine/HeadlessScreen';
import { createHeadlessHost } from '../../src/engine/headless';
import { type Content, type Frame, Node, type Rect } from '../../src/engine/node';
import { openStage } from '../../src/engine/stage';
import type { Controller } from '../../src/kit/Controller';
import type { ChildData, ComponentData, PackageData } from '../../src/kit/data';
import type { Sample } from '../../src/kit/draft';
import { GButton } from '../../src/kit/GButton';
import { GComponent } from '../../src/kit/GComponent';
import { GList } from '../../src/kit/GList';
import { GLoader } from '../../src/kit/GLoader';
import { GLoader3D } from '../../src/kit/GLoader3D';
import type { GObject } from '../../src/kit/GObject';
import { GTextField } from '../../src/kit/GTextField';
import { itemOf, splitUrl } from '../../src/kit/registry';
import { UIPackage } from '../../src/kit/UIPackage';
import { FONT_NAME } from '../../src/vocabulary/constants/resources';
import './fonts';
import { inView } from './inView';
import { stretch } from './stretch';

/**
 * Both lookups may answer undefined: an unknown picture is then left out of the drawing, and a
 * child without samples keeps what it was built with.
 */
export interface Source {
  readonly picture: (url: string) => Picture | undefined;
  readonly samples: (child: ChildData) => readonly Sample[] | undefined;
}

// The stage is opened once, while the module loads, so it stands before load or drawPage can be
// called.
openStage(createHeadlessHost(), new HeadlessScreen());

const recipes = 'recipes';
const addressOf = (name: string): string => (name.startsWith('ui://') ? name : `ui://${recipes}/${name.replace(/^art:/, '')}`);

/** Gives the kit what it would have loaded: the components, and a picture of its own for every picture that they name. */
export const load = (components: ReadonlyMap<string, ComponentData>, extra: readonly string[], source: Source): void => {
  const packages = new Map<string, Shelf>();
  type Shelf = { readonly components: Record<string, ComponentData>; readonly pictures: Map<string, Picture> };
  // A shelf is stored at its first mention, so components and pictures may ask for a package in
  // either order and still share one.
  const place = (name: string): Shelf => {
    const known = packages.get(name) ?? { components: {}, pictures: new Map() };
    packages.set(name, known);
    return known;
  };
  // An address that cannot be split goes whole, as the name, into the package with the empty name.
  const split = (url: string): readonly [string, string] => splitUrl(url) ?? ['', url];
  // The extra names cover pictures that no component data mentions, such as those that only
  // samples put in.
  const named = new Set(extra);
  for (const [url, data] of components) {
    const [packageName, name] = split(url);
    // Searching the data as JSON text finds references at every depth without knowing the shape of
    // each kind of child.
    const text = JSON.stringify(data);
    for (const [, found = ''] of text.matchAll(/"((?:art:|ui:\/\/)[^"]+)"/g)) named.add(found);
    // Parsing the changed text makes a copy, so the caller's map keeps its 'art:' names. The kit
    // gets only full addresses.
    place(packageName).components[name] = JSON.parse(text.replace(/"art:/g, `"ui://${recipes}/`));
  }
  for (const name of named) {
    // An address may also point to another component, which is no picture; names that the source
    // does not know are passed over as well.
    const picture = components.has(name) ? undefined : source.picture(name);
    const [packageName, key] = split(addressOf(name));
    if (picture) place(packageName).pictures.set(key, picture);
  }
  for (const [name, { components: own, pictures }] of packages) {
    // Each picture is an atlas of its own that it fills from corner to corner. Its index here must
    // match its place in atlases below; both walk the same Map, so the order agrees.
    const images = [...pictures].map(([key, { width, height, slice }], atlas): [string, PackageData['images'][string]] => [
      key,
      { atlas, area: [0, 0, width, height], size: [width, height], ...(slice ? { slice } : {}) },
    ]);
    const atlases = [...pictures.keys()].map(key => `ui://${name}/${key}`);
    const added = UIPackage.addPackage({ name, atlases, images: Object.fromEntries(images), fonts: {}, sounds: {}, components: own });
    for (const item of added.items) {
      if (!item.image) continue;
      const [width, height] = item.image.size;
      const whole = { x: 0, y: 0, width, height };
      // The asset is set by hand with no pixels behind it, only a size for the kit to lay out
      // with. The file carries the address by which Sheet later asks the source for the drawing.
      item.asset = { texture: { file: `ui://${name}/${item.name}`, width, height, source: null }, area: whole, width, height, trim: whole };
    }
  }
};

// ---- samples

/** Puts a sample into a child: words into texts and buttons, pictures into loaders; `shown` and `hidden` do that to anything. */
const fill = (child: GObject | undefined, value: string): void => {
  // The order of the cases matters: 'shown' and 'hidden' are taken first, so no text can be given
  // these words. A button's value becomes its icon only if an item has that address; otherwise it
  // is the title.
  if (child && (value === 'shown' || value === 'hidden')) child.visible = value === 'shown';
  else if (child instanceof GTextField) child.text = value;
  else if (child instanceof GLoader) child.url = addressOf(value);
  else if (child instanceof GLoader3D) stand(child, value);
  else if (child instanceof GButton && itemOf(addressOf(value))) child.icon = addressOf(value);
  else if (child instanceof GButton) child.title = value;
};

/** A later sample takes the place of the one that the component brings along. */
const standing = new WeakMap<GLoader3D, Node>();
/** A still picture in place of a skeleton, its feet at the middle of the lower edge. */
const stand = (loader: GLoader3D, name: string): void => {
  // Without a picture that has a trim nothing changes, and a picture put there earlier stays.
  const frame = itemOf(addressOf(name))?.asset;
  if (!frame || !('trim' in frame)) return;
  // The smaller ratio keeps the whole picture inside: a 200 by 200 frame in a 300 by 400 loader
  // grows 1.5 times, to 300 by 300.
  const scale = Math.min(loader.width / frame.width, loader.height / frame.height);
  const node = new Node();
  const [width, height] = [frame.width * scale, frame.height * scale];
  // Figures look to the right in lists, to the left as skeletons; and below their feet these pictures keep a little room.
  const isFigure = name.startsWith('thumb_');
  // A mirrored node draws to the left of its x, so x has to be the right edge. In the 300 by 400
  // loader a figure 300 wide gets x = (300 + 300) / 2 = 300, and y = 400 - 279 = 121, which lets
  // 21 units hang below the edge.
  node.scaleX = isFigure ? -1 : 1;
  node.x = (loader.width - node.scaleX * width) / 2;
  node.y = loader.height - height * (isFigure ? 0.93 : 1);
  node.content = { kind: 'picture', frame, width, height };
  // The picture is a bare node that the loader does not replace by itself, so the former one is
  // taken out here or both would be drawn.
  const former = standing.get(loader);
  if (former) loader.node.removeChild(former);
  standing.set(loader, node);
  loader.node.addChild(node);
};

const turnTo = (controller: Controller, page: string): void => {
  // Names go before numbers: a page called '2' is found by its name even if it stands at another
  // index.
  controller.selectedIndex = controller.pages.includes(page) ? controller.pages.indexOf(page) : Number(page);
};

/** A child by name, or a row of a list by number. */
const within = (object: GObject | undefined, name: string): GObject | undefined =>
  object instanceof GComponent ? (object.getChild(name) ?? object.children[Number(name)]) : undefined;

/** Controllers are turned to a page, by name or number. */
const fillAll = (component: GComponent, sample: Sample): void => {
  // The key 'group_head.loader_icon' steps into group_head and fills loader_icon there; a key
  // without a dot stays at the component itself. A path that does not lead to a component is
  // passed over, and a controller goes before a child of the same name.
  for (const [path, value] of Object.entries(sample)) {
    const names = path.split('.');
    const name = names.pop() ?? '';
    const owner = names.reduce<GObject | undefined>(within, component);
    if (!(owner instanceof GComponent)) continue;
    const controller = owner.getController(name);
    if (controller) turnTo(controller, value);
    else fill(owner.getChild(name), value);
  }
};

/** Fills lists with rows, and what is inside everything with its samples. */
const furnish = (
  component: GComponent,
  data: ComponentData | undefined,
  source: Source,
  dataOf: (url: string) => ComponentData | undefined,
): void => {
  data?.children.forEach((child, index) => {
    // Data and built children are paired by index, so both must keep the same order.
    const object = component.children[index];
    const samples = source.samples(child) ?? [];
    if (object instanceof GList && child.kind === 'list') {
      const row = dataOf(child.row);
      // The renderer is set before the count, so it is in place when rows are made. In each row
      // the inner children get their samples first, and the row's own sample may then overwrite
      // them.
      object.itemRenderer = (number, item) => {
        furnish(item, row, source, dataOf);
        // Samples repeat when there are more rows than samples: with three of them, row 4 takes
        // the one at index 1. With none the remainder is NaN, the lookup gives undefined and the
        // row stays as built.
        fillAll(item, samples[number % samples.length] ?? {});
      };
      object.numItems = child.sample ?? 0;
    } else if (object instanceof GLoader3D) {
      stand(object, samples[0]?.skeleton ?? '');
    } else if (object instanceof GComponent && child.kind === 'component') {
      furnish(object, dataOf(child.url), source, dataOf);
      fillAll(object, samples[0] ?? {});
    }
  });
};

// ---- nodes as SVG

const escaped = (text: string): string => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
/**
 * Padding keeps the leading zeros: 0xff becomes #0000ff.
 */
const hex = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;
/**
 * One channel as a part of 1: for 0x804020 and shift 16 it is 128 / 255, written 0.502.
 */
const share = (color: number, shift: number): string => (((color >> shift) & 255) / 255).toFixed(3);

/** Larger than any screen. */
const everywhere: Rect = { x: -2000, y: -2000, width: 5000, height: 5000 };
const outline = ({ x, y, width, height }: Rect): string => `M${x} ${y}h${width}v${height}h${-width}z`;

/**
 * Writes a node tree as one SVG page. Filters, clips and pictures are collected under keys while
 * the tree is walked, so what is used often is written once and referred to by id.
 */
export class Sheet {
  readonly #source: Source;
  readonly #defined = new Map<string, { readonly id: string; readonly body: string }>();

  constructor(source: Source) {
    this.#source = source;
  }

  page(root: Node, width: number, height: number, ground: string): string {
    // The tree is walked before the definitions are read, because the walk is what fills them.
    const body = this.#node(root);
    const defs = [...this.#defined.values()].map(({ body: text }) => text).join('');
    return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs><rect width="${width}" height="${height}" fill="${ground}"/>${body}</svg>`;
  }

  #define(key: string, make: (id: string) => string): string {
    const known = this.#defined.get(key);
    if (known) return known.id;
    const id = `d${this.#defined.size}`;
    // The key takes its place with an empty body before make runs, so the next id already differs
    // should make define something itself.
    this.#defined.set(key, { id, body: '' });
    this.#defined.set(key, { id, body: make(id) });
    return id;
  }

  #node(node: Node): string {
    if (!node.visible || node.alpha <= 0) return '';
    // A node with nothing to draw inside leaves no group, and no filter or clip is defined for it.
    const inside = (node.content ? this.#content(node.content) : '') + node.children.map(child => this.#node(child)).join('');
    if (!inside) return '';
    const { clip, hole, color, gray } = node;
    // SVG applies these from right to left: the pivot goes to the origin, then come scale and
    // rotation, and last the move. So x and y say where the pivot lands.
    const move = `translate(${node.x} ${node.y}) rotate(${node.rotation}) scale(${node.scaleX} ${node.scaleY}) translate(${-node.pivotX} ${-node.pivotY})`;
    const tint = [0, 8, 16].map(shift => share(color, 16 - shift));
    // Gray replaces the tint. The weights give one brightness, and the three factors warm it:
    // white turns into 1, 0.95 and 0.86. Alpha is kept in both cases.
    const rows = gray
      ? `<feColorMatrix values="${[1, 0.95, 0.86].map(left => `${0.3 * left} ${0.59 * left} ${0.11 * left} 0 0`).join(' ')} 0 0 0 1 0"/>`
      : `<feColorMatrix values="${tint[0]} 0 0 0 0 0 ${tint[1]} 0 0 0 0 0 ${tint[2]} 0 0 0 0 0 1 0"/>`;
    // White without gray changes nothing and needs no filter. sRGB is named because SVG filters
    // otherwise reckon in linear light, which would shift the colours.
    const filter =
      gray || color !== 0xffffff
        ? this.#define(`filter ${gray} ${color}`, id => `<filter id="${id}" color-interpolation-filters="sRGB">${rows}</filter>`)
        : '';
    // With the even-odd rule a second outline inside the first cuts a hole. A hole without a clip
    // therefore needs a huge outer rectangle, or the hole itself would be the only part left
    // visible.
    const outlines = [clip ?? (hole ? everywhere : null), hole].flatMap(place => (place ? [outline(place)] : [])).join('');
    const cut = outlines
      ? this.#define(`clip ${outlines}`, id => `<clipPath id="${id}"><path clip-rule="evenodd" d="${outlines}"/></clipPath>`)
      : '';
    const looks = [
      node.alpha < 1 ? `opacity="${node.alpha}"` : '',
      filter ? `filter="url(#${filter})"` : '',
      cut ? `clip-path="url(#${cut})"` : '',
    ];
    return `<g transform="${move}" ${looks.join(' ')}>${inside}</g>`;
  }

  #content(content: Content): string {
    if (content.kind === 'picture') return this.#picture(content.frame, content.width, content.height);
    if (content.kind === 'shape') {
      return `<rect width="${content.width}" height="${content.height}" rx="${content.radius}" fill="${hex(content.color)}" fill-opacity="${content.alpha}"/>`;
    }
    const lines = content.runs.map(run => {
      const brush = run.font === FONT_NAME.ART_BIG;
      // SVG centres a stroke on the edge of the letter, and the fill painted later covers the
      // inner half. Doubling keeps the wanted width outside: 3 becomes 6.
      const edge = run.stroke
        ? ` stroke="${hex(run.strokeColor)}" stroke-width="${run.stroke * 2}" stroke-linejoin="round" paint-order="stroke"`
        : '';
      // The brush font is drawn at weight 400 even where the run is bold.
      const look = `font-family="${brush ? 'Ma Shan Zheng' : 'Noto Sans SC'}" font-weight="${run.bold && !brush ? 700 : 400}" font-size="${run.size}"`;
      return `<text xml:space="preserve" x="${run.x}" y="${run.y}" ${look} letter-spacing="${run.letterSpacing}" fill="${hex(run.color)}"${edge}>${escaped(run.text)}</text>`;
    });
    const pictures = content.pictures.map(
      ({ x, y, width, height, frame }) => `<g transform="translate(${x} ${y})">${this.#picture(frame, width, height)}</g>`,
    );
    return lines.join('') + pictures.join('');
  }

  #picture({ texture }: Frame, width: number, height: number): string {
    const picture = this.#source.picture(texture.file.replace(`ui://${recipes}/`, 'art:'));
    if (!picture || width < 1 || height < 1) return '';
    // Only a picture with a slice, shown at another size than its own, has to be stretched; all
    // others can be scaled as drawings.
    if (picture.slice?.some(side => side > 0) && (width !== picture.width || height !== picture.height)) {
      const size = [Math.round(width), Math.round(height)] as const;
      // The size is part of the key, since each stretched image fits one size only.
      const id = this.#define(
        `${texture.file} ${size}`,
        name => `<image id="${name}" width="${size[0]}" height="${size[1]}" xlink:href="${stretch(picture, ...size)}"/>`,
      );
      return `<use xlink:href="#${id}"/>`;
    }
    // Defined once at its own size and scaled where it is used: a picture 100 wide shown at 250
    // gets a scale of 2.5.
    const id = this.#define(texture.file, name => {
      // resvg loses parts of drawings that reach far beyond a cut, or fails: a whole place becomes pixels first.
      if (picture.height > 1000) {
        return `<image id="${name}" width="${picture.width}" height="${picture.height}" xlink:href="${stretch(picture, picture.width, picture.height)}"/>`;
      }
      // Many drawings share one page and may use the same ids, so each gets its definition's id in
      // front: 'a' in d3 becomes 'd3-a'. The ids and both ways of referring to them must change
      // together.
      const own = picture.svg
        .replace(/\bid="/g, `id="${name}-`)
        .replace(/url\(#/g, `url(#${name}-`)
        .replace(/href="#/g, `href="#${name}-`);
      if (!picture.part) return `<g id="${name}">${own}</g>`;
      // Only a rectangle of the drawing is wanted. For the part 100, 50, 200, 100 and a picture of
      // 400 by 200 it is moved by -100 and -50, then doubled. The cut lies inside the moved group,
      // so it is measured in the drawing's own units.
      const [x, y, partWidth, partHeight] = picture.part;
      const cut = `<clipPath id="${name}-part"><rect x="${x}" y="${y}" width="${partWidth}" height="${partHeight}"/></clipPath>`;
      const move = `scale(${picture.width / partWidth} ${picture.height / partHeight}) translate(${-x} ${-y})`;
      return `${cut}<g id="${name}"><g transform="${move}"><g clip-path="url(#${name}-part)">${own}</g></g></g>`;
    });
    return `<g transform="scale(${width / picture.width} ${height / picture.height})"><use xlink:href="#${id}"/></g>`;
  }
}

export interface View {
  /**
   * Goes into the fill of the background rectangle as it is, so it must be a colour that SVG
   * understands.
   */
  readonly ground: string;
  /** Controller → page, by name or number, wherever there is one of that name. */
  readonly pages: Readonly<Record<string, string>>;
  readonly height: number;
}

/**
 * Goes down through all nested components, so one entry turns every controller of that name,
 * however deep.
 */
const turn = (component: GComponent, pages: View['pages']): void => {
  for (const [name, page] of Object.entries(pages)) {
    const controller = component.getController(name);
    if (controller) turnTo(controller, page);
  }
  for (const child of component.children) if (child instanceof GComponent) turn(child, pages);
};

/** One component on a plain ground, with its samples. */
export const drawPage = (url: string, components: ReadonlyMap<string, ComponentData>, source: Source, view: View): string => {
  const component = UIPackage.createFromUrl(url);
  // The height comes before the samples because stand measures a loader once and does not follow
  // later changes.
  component.height = view.height;
  furnish(component, components.get(url), source, other => components.get(other));
  // Turned after the samples are in, so a page asked for by the view wins over one that a sample
  // chose.
  turn(component, view.pages);
  const { width, height } = component;
  const svg = new Sheet(source).page(inView(component.node, { x: 0, y: 0, width, height }), width, height, view.ground);
  // The sheet reads the live nodes, so the component may go only once the text is complete.
  component.dispose();
  return svg;
};
