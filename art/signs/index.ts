/*
 * Gathers the drawings of the neighbouring modules into one table from name to drawing function.
 * Importing it fills the table: the tables of looks are walked one after another, and their
 * entries are stored under a prefix plus their key, together with an id. Nothing is painted until
 * a stored function is called. Several tables share a prefix, so their keys must differ, or the
 * later entry replaces the earlier one.
 */
import { badge, badges } from './badges';
import { bead, beads } from './beads';
import { borders } from './borders';
import { bubbles } from './bubbles';
import { flags } from './flags';
import { lettering } from './letters';
import { merit, merits } from './merits';
import { moods } from './moods';
import { banner, plate, relics } from './relics';
import { state, states, talent, talents } from './states';
import { paint } from './strokes';
import { systems } from './systems';
import { things } from './things';
import { cards, moves, ribbon, titles } from './titles';

/** Every sign by name: a function that gives the SVG text. */
export const signs: Record<string, () => string> = {};
/**
 * The id is the number of signs stored so far, so it has to be read before the new one is added.
 * It is fixed at registration, which means that repeated calls of a sign give the same id, and
 * that moving a table up or down changes the ids after it.
 */
const give = (name: string, make: (id: string) => string) => {
  const id = `g${Object.keys(signs).length}`;
  signs[name] = () => make(id);
};
/**
 * Hands the maker the value, the id, the place in the table and the key; makers that need less
 * leave out the last ones. Object.entries gives keys that are whole numbers first and in rising
 * order, which matters where the place is used.
 */
const all = <T>(table: Readonly<Record<string, T>>, name: string, make: (value: T, id: string, i: number, key: string) => string) => {
  for (const [i, [key, value]] of Object.entries(table).entries()) give(name + key, id => make(value, id, i, key));
};
/**
 * Fixes the size first and returns a maker for a table of drawing functions. Left out, width and
 * height reach paint as undefined.
 */
const drawn = (w?: number, h?: number) => (draw: () => string, id: string) => paint(id, draw, w, h);
all(systems, 'system_', drawn());
all(moods, 'frame_', drawn(120));
all(states, 'buff_', state);
all(talents, 'passive_', talent);
// The first character of the key is turned into a number for the ribbon, so a title's key has to
// begin with a digit.
all(titles, 'title_', (text, id, _i, key) => ribbon(text, Number(key.charAt(0)), id));
all(moves, 'skill_', (text, id) => lettering(text, 'skill', id));
all(cards, 'word_', (text, id) => lettering(text, 'word', id));
all(relics, 'finger_', plate);
// Walks the relics a second time for their banners; the suffix follows the key, which a prefix
// alone cannot give.
for (const [key, relic] of Object.entries(relics)) give(`finger_${key}_2`, id => banner(relic, id));
all(merits, 'frame_', merit);
all(flags, 'icon_', drawn());
all(badges, 'icon_', (look, id, i) => paint(id, () => badge(look, i)));
// The number of the bead completes the name, as in icon_xiuxingzhu1.
all(beads, 'icon_xiuxingzhu', (look, id) => paint(id, () => bead(look)));
all(things, '', drawn());
all(borders, 'border_', drawn(160));
// Stores two signs for a bubble, one's own and the mirrored one for others. The id is not taken
// up, as the bubbles build their whole SVG themselves.
for (const [key, say] of Object.entries(bubbles)) {
  give(`bubble_${key}`, () => say(true));
  give(`bubble_${key}_other`, () => say(false));
}
