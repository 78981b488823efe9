/** Every picture that has a name of its own, from interface pieces to portraits. */
import { Resvg } from '@resvg/resvg-js';
import { outlined } from './brush';
import { fish } from './creatures/fish';
import { effects } from './effects';
import { momentPictures } from './effects/moments';
import { pictures } from './events';
import { boat, lantern, raft } from './figures/boats';
import { portrait } from './figures/portrait';
import { growthPictures } from './growth';
import { hubPictures } from './hub';
import { icon } from './icons';
import { doings } from './icons/doings';
import { places } from './icons/places';
import { groups, item } from './items';
import type { Rig } from './kit/rig';
import { still } from './kit/still';
import type { FlyingName, ItemGroup } from './kit/types';
import { drawnFigure, figureNames, skinsOf } from './looks';
import { pieces, slice } from './pieces';
import { cardBack, cardFace, softLight } from './pieces/cards';
import { serverPlate } from './pieces/servers';
import { stageNode } from './pieces/stages';
import type { Picture } from './recipe';
import { pointAt } from './rigs';
import { grounds, landmarks, scenes } from './scenes';
import { lakeBirds, lakeLotus, lakePavilion, lakeSky, lakeWater } from './scenes/lakeLayers';
import { logo } from './scenes/logo';
import { signs } from './signs';
import { bubbleSlice } from './signs/bubbles';
import { flying, flyingPicture } from './signs/flying';
import { yardPictures } from './yard';

/** Reads the size off an SVG text. */
export const drawn = (svg: string, slices?: readonly [number, number]): Picture => {
  // The width must follow a space and the height must come straight after it, both as plain
  // decimals within the opening tag. A size such as "100%" or "20px" does not match and leads to
  // the error below.
  const size = /<svg[^>]*? width="([\d.]+)" height="([\d.]+)"/.exec(svg);
  if (!size) throw new Error(`A picture without a size: ${svg.slice(0, 80)}`);
  const picture = { svg: outlined(svg), width: Number(size[1]), height: Number(size[2]) };
  // The pair is repeated for the opposite sides, so [20, 20] becomes [20, 20, 20, 20]. Without a
  // pair the picture has no `slice` key.
  return slices ? { ...picture, slice: [slices[0], slices[1], slices[0], slices[1]] } : picture;
};

/**
 * Makers by name. Filling this map draws no recipe: a maker runs when `picture` first asks for its
 * name.
 */
const recipes = new Map<string, () => Picture>();
/**
 * The first maker under a name stays and a later `add` is ignored, so the order of the loops below
 * decides between equal names. A direct `recipes.set` replaces what is there.
 */
const add = (name: string, make: () => string, slices?: readonly [number, number]): void => {
  if (!recipes.has(name)) recipes.set(name, () => drawn(make(), slices));
};

for (const [name, svg] of Object.entries(pieces)) add(name, () => svg, slice[name]);
for (const [name, make] of Object.entries(signs)) add(name, make, name.startsWith('bubble_') ? bubbleSlice : undefined);
for (const group of Object.keys(groups) as ItemGroup[]) {
  for (const thing of Object.keys(groups[group].things)) {
    // Grades count from 1 up to the number of levels: two levels give names ending in _1 and _2.
    // `let` gives each closure a grade of its own, which matters because the closures run long
    // after the loop.
    for (let grade = 1; grade <= groups[group].levels.length; grade++) add(`${group}_${thing}_${grade}`, () => item(group, thing, grade));
  }
}
// A name found in both tables is registered once, and `icon` alone decides which drawing it gets.
for (const name of [...Object.keys(places), ...Object.keys(doings)]) add(`icon_${name}`, () => icon(name));
for (const [name, svg] of Object.entries(fish)) add(`fish_${name}`, () => svg);

for (const [name, make] of Object.entries(grounds)) {
  add(name, () => make(name));
  // The list of stages shows the part with the landmark.
  recipes.set(`${name}_s`, () => ({ ...drawn(make(name)), width: 690, height: 300, part: [0, landmarks[name] ?? 0, 750, 326] }));
}
for (const [name, make] of Object.entries(scenes)) add(`scene_${name}`, () => make(name));
for (const [name, make] of Object.entries(pictures)) add(name, make, name === 'frame_reward_no5' ? [20, 20] : undefined);
add('lake_sky', lakeSky);
add('lake_birds', lakeBirds);
add('lake_pavilion', lakePavilion);
add('lake_water', lakeWater);
add('lake_lotus', lakeLotus);
add('logo', logo);
// Among these three tables the later one wins an equal name, because of the spread. A name
// registered further up still beats them all, because of `add`.
for (const [name, make] of Object.entries({ ...hubPictures, ...momentPictures, ...yardPictures })) add(name, make);
// These makers return finished pictures, not SVG texts, so they go in directly, past `drawn`, and
// replace an earlier maker of the same name.
for (const [name, make] of Object.entries(growthPictures)) recipes.set(name, make);

/** Tails and robes reach far beyond a portrait, and resvg cannot draw what lies wholly outside: so it is cut from a larger sheet. */
const bust = (rig: Rig, round: boolean): Picture => {
  // The sheet leaves 204 on each side of the 102 wide portrait: 204 + 102 + 204 = 510. Its view
  // starts at -204, so the portrait's own origin lies at 204, 204 on the sheet, just where `part`
  // begins. These numbers must change together.
  const sheet = '<svg xmlns="http://www.w3.org/2000/svg" width="510" height="510" viewBox="-204 -204 510 510">';
  return { svg: portrait(rig, round).replace(/<svg[^>]*>/, sheet), width: 102, height: 102, part: [204, 204, 102, 102] };
};
type Part = readonly [left: number, top: number, width: number, height: number];
/** People are as large as their heads are high, whatever they hold. */
const aroundPerson = (rig: Rig): Part => {
  // Heights are negative above the ground, hence the minus sign. A `top` point at -150 gives a
  // frame of 201; very small people get at least 130, and a rig without that point gets 240.
  const tall = rig.points.top ? Math.max(130, -1.34 * pointAt(rig, 'top')[1]) : 240;
  // The frame is centred on the origin with the ground at 93% of its height. With 201 it runs from
  // about -187 to 14, which leaves a strip below the feet.
  return [-tall / 2, -tall * 0.93, tall, tall];
};
/** Beasts are shown from the snout to the tail, and stand on the same ground. */
const aroundBeast = (rig: Rig): Part => {
  // Half the side of the sheet on which a beast is measured. The rig's origin sits at 600, 600
  // there, so 600 is taken off again below.
  const far = 600;
  const drawing = new Resvg(still(rig, [-far, -far, 2 * far, 2 * far])).getBBox();
  // With nothing to measure there is no box, and the frame for people serves instead.
  if (!drawing) return aroundPerson(rig);
  const side = 1.08 * Math.max(drawing.width, drawing.height);
  // The longer side plus 8% makes the square; the drawing is centred across it and its lowest edge
  // lies at 95% of the height. A box at 500, 400 of 200 x 220 gives a side of 237.6, left -118.8
  // and top about -205.7.
  return [drawing.x - far + (drawing.width - side) / 2, drawing.y - far + drawing.height - 0.95 * side, side, side];
};
/** The whole figure, for lists. */
const whole = (rig: Rig): string => {
  // A part called `hips` marks a person. The builders in creatures/bodies.ts name no such part
  // themselves, so their rigs are measured as beasts.
  const part = rig.parts.some(({ name }) => name === 'hips') ? aroundPerson(rig) : aroundBeast(rig);
  return still(rig, part).replace(/width="[\d.]+" height="[\d.]+"/, 'width="128" height="128"');
};
// Each skin of a figure gives three pictures. `rig` is a function so that no figure is drawn while
// the names are being registered.
for (const name of figureNames) {
  for (const skin of skinsOf(name)) {
    const rig = () => drawnFigure(name, skin);
    recipes.set(`head_${name}_${skin}`, () => bust(rig(), false));
    recipes.set(`round_${name}_${skin}`, () => bust(rig(), true));
    add(`thumb_${name}_${skin}`, () => whole(rig()));
  }
}

for (let grade = 0; grade < 16; grade++) add(`card_${grade}`, () => cardFace(grade));
add('card_back', () => cardBack());
add('card_light', () => softLight());
for (const kind of ['done', 'here', 'open', 'locked', 'boss'] as const) add(`stage_${kind}`, () => stageNode(kind));
for (const state of ['smooth', 'busy', 'full', 'fresh', 'closed', 'dark'] as const) add(`server_${state}`, () => serverPlate(state));
for (const name of Object.keys(flying) as FlyingName[]) add(`fly_${name}`, () => flyingPicture(name));
add('raft', () => still(raft()));
add('boat', () => still(boat()));
add('lantern', () => still(lantern()));
/** The bird that brings the mail. */
add('mail_bird', () => still(effects.mail_bird as Rig));
/** The tutorial's hand, its fingertip in the middle. */
add('hand', () => still(effects.hand as Rig, [-170, -170, 340, 340], 'stand', 0.42));

/** What is shown together: a page of the backpack needs no companions. */
const shelves: readonly (readonly [RegExp, string])[] = [
  // The present for a new role, and the face and border that it begins with.
  [/^(goods_(berries_1|seeds_3|ticket_4)|icon_coins|Props-yubi|quality_[345]|head_1|(head|round|thumb)_js_hero_1_1)$/, 'newcomer'],
  // His first catches.
  [/^(quality|(equipment|weapons)_\w+)_[12]$/, 'catches'],
  [/^(equipment|weapons)_/, 'equipment'],
  [/^(goods|chests|gifts)_/, 'goods'],
  [/^(books|scrolls|fragments|seals)_/, 'arts'],
  [/^(treasures|gems|finger)_/, 'treasures'],
  [/^thoughts_/, 'thoughts'],
  [/^(head|round|thumb)_(js)_/, 'heroes'],
  [/^(head|round|thumb)_(ren)_/, 'people'],
  [/^(head|round|thumb)_(cw|zq)_/, 'companions'],
  [/^(head|round|thumb)_yg_/, 'monsters'],
  [/^(system|icon|title|border|bubble|word)_/, 'signs'],
  [/^(skill|buff|passive|fly)_/, 'fight'],
];

/**
 * Finished pictures by name, so that each is drawn once. Callers share the same object and must
 * not change it.
 */
const made = new Map<string, Picture>();
export const picture = (name: string): Picture | undefined => {
  const known = made.get(name);
  if (known) return known;
  const recipe = recipes.get(name)?.();
  // An unknown name gives undefined and is not remembered. An error in a maker reaches the caller,
  // and nothing is stored for that name.
  if (!recipe) return undefined;
  // The first matching shelf wins, so the narrow patterns must stand before the broad ones: a name
  // like equipment_x_1 goes to `catches`, while equipment_x_3 falls through to `equipment`. A name
  // that matches no pattern gets no shelf.
  const shelf = shelves.find(([names]) => names.test(name))?.[1];
  const result = shelf ? { ...recipe, shelf } : recipe;
  made.set(name, result);
  return result;
};
/**
 * The names are copied once, here, so this must stay below the last registration. A recipe added
 * later could be drawn but would not be listed.
 */
export const pictureNames: readonly string[] = [...recipes.keys()];
