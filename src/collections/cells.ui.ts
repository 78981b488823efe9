/** What pets, retainers and companions have in common: their figures, and how they are met. */
import type { Content, LoaderStyle, TextStyle } from '../kit/draft';
import { type Box, column, cover, frame, type Held, haloed, loader, type Plain, picture, rays, scene, text, title } from '../kit/pieces';

/** A place with its ground higher up, so that whoever stands above a panel stands on it. */
export const ground = (place: string) => scene(place, { margin: [-290, 0, 0, 0] });

/** The plate of a name, in the colour of a quality. */
export const plateOf = (style: LoaderStyle = {}) =>
  loader({ width: 270, height: 60, fit: 'stretch', sample: 'ui://CCommon/frame_name3', ...style });
export const nameOn = (sample: string, style: TextStyle = {}) =>
  text('', { ...haloed, size: 36, brush: true, markup: true, spacing: 2, align: 'center', width: 250, height: 60, sample, ...style });

/** Somebody steps into the light. The feet stand at 452 from the top, the plate with the name is at 478. */
export const light = () =>
  frame(
    { at: 'top', width: 750, height: 560, through: true },
    rays({ at: 'top', y: -130, through: true }),
    picture('glow', { at: 'top', y: -20, size: 560, alpha: 0.8 }),
    picture('stage', { at: 'top', y: 410 }),
  );

type Revealed<A extends readonly Content[]> = Box<Held<[{ readonly img_sheet: Plain<'image'> }, ...A]>>;
export function revealed<const A extends readonly Content[]>(...content: A): Revealed<A>;
/** Under the light, a sheet with what is to be told. Where that is of any length, the code fits `img_sheet` to it. */
export function revealed(...content: readonly Content[]): Box {
  return column(
    { at: 'top', y: 584, width: 690, pad: [32, 40, 38, 40], gap: 16 },
    { img_sheet: picture('paper', { at: 'fill' }) },
    ...content,
  );
}

type Board<A extends readonly Content[]> = Box<Held<[{ readonly btn_back: ReturnType<typeof cover>; readonly group_sheet: Box }, ...A]>>;
const boardWith = (height: number, head: readonly Content[], content: readonly Content[]): Box => {
  const sheet = { at: 'center', width: 706, height } as const;
  return frame(
    { at: 'fill' },
    picture('veil', { at: 'fill', margin: [-90, 0] }),
    { btn_back: cover(), group_sheet: frame({ ...sheet, back: 'paper', opaque: true }, ...head) },
    column({ ...sheet, pad: [56, 30, 36, 30], gap: 20, align: 'center' }, ...content),
  );
};

export function board<const A extends readonly Content[]>(height: number, ...content: A): Board<A>;
/** A sheet over a darker screen, for panels whose children belong to the panel itself. */
export function board(height: number, ...content: readonly Content[]): Box {
  return boardWith(height, [], content);
}

export function inner<const A extends readonly Content[]>(height: number, heading: string, ...content: A): Board<A>;
/**
 * A pop-up inside a screen, which the code shows and hides: `group_editTeam: inner(720, '编辑阵容', …)`.
 * The heading goes with the sheet where the code fits that to its content.
 */
export function inner(height: number, heading: string, ...content: readonly Content[]): Box {
  return frame({ at: 'fill', hidden: true }, boardWith(height, [title(heading)], content));
}
