// The interface in pieces: everything a screen is laid out from. pieces.md says which one to use when.

import { buttons } from './buttons';
import { cells } from './cells';
import { currencies } from './currencies';
import { heads } from './heads';
import { inputs } from './inputs';
import { panels } from './panels';
import { ranks } from './ranks';
import { scenery } from './scenery';

const sheets = [panels, buttons, inputs, cells, ranks, heads, scenery, currencies];
/** Every piece by name, an SVG text. Endings: _on chosen, _off not chosen, _dim not to be had. */
export const pieces: Readonly<Record<string, string>> = Object.assign({}, ...sheets.map(({ pieces }) => pieces));
/** What keeps its size when a piece is stretched: [left and right, top and bottom]. 0 at top and bottom: scale the piece to its height first. */
export const slice: Readonly<Record<string, readonly [number, number]>> = Object.assign({}, ...sheets.map(({ slice }) => slice));
