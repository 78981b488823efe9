// The hand behind every picture: one palette, two corner shapes, a few helpers. All pictures are SVG texts.
export const P = {
  ink: '#2c241c',
  inkSoft: '#6b5a45',
  paper: '#f7f0e0',
  paperDeep: '#eadfc6',
  line: '#b79a68',
  gold: '#d8a845',
  goldDeep: '#a8741f',
  jade: '#3c8d78',
  jadeDeep: '#235e50',
  vermilion: '#c9472f',
  vermilionDeep: '#8f2b1b',
  night: '#1f3d3a',
  nightDeep: '#142a29',
  mist: '#cfdcd2',
};

/** Frame colours by quality, 0 (empty) to 15. */
export const quality: readonly string[] = [
  '#8a8474',
  '#8d9080',
  '#6ea23f',
  '#3b7fc2',
  '#8a4fb5',
  '#d9822b',
  '#c23a2e',
  '#c9a11c',
  '#2aa3cc',
  '#12a58e',
  '#4a5be8',
  '#7c44f0',
  '#d4581a',
  '#ee3f3f',
  '#d9b92a',
  '#f07ab8',
];

export const svg = (width: number, height: number, body: string, defs = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs>${body}</svg>`;

/** A gradient from one colour to another, downwards unless told otherwise. */
export const grad = (id: string, from: string, to: string, x2 = 0, y2 = 1) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${x2}" y2="${y2}"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/** A plate with notched corners, as on an old document box: papers and pop-ups. */
export const notched = (x: number, y: number, w: number, h: number, n: number) =>
  `M${x + n},${y}H${x + w - n}V${y + n}H${x + w}V${y + h - n}H${x + w - n}V${y + h}H${x + n}V${y + h - n}H${x}V${y + n}H${x + n}Z`;

/** A plate with cut corners, as a carved seal: buttons, rows, item frames. */
export const cut = (x: number, y: number, w: number, h: number, n: number) =>
  `M${x + n},${y}H${x + w - n}L${x + w},${y + n}V${y + h - n}L${x + w - n},${y + h}H${x + n}L${x},${y + h - n}V${y + n}Z`;
