/** The one who sits in thought, the way that the light takes through them, and riders as they sit. */
import { chest } from './effects/chest';
import { pose } from './kit/rig';
import { P, svg } from './kit/style';
import { drawnFigure } from './looks';
import type { Picture } from './recipe';
import { mirrored, pointAt } from './rigs';

/** The head is large, as everybody's is here. */
const grown = (body: string): string => `<g transform="translate(0 -206) scale(1.3) translate(0 206)">${body}</g>`;
/**
 * The half handed in must be drawn in coordinates whose middle line is x = 0. The second copy has
 * its x negated and is painted over the first.
 */
const mirror = (body: string): string => `${body}<g transform="scale(-1 1)">${body}</g>`;

/** 700 x 620: a body of light on a lotus. Its navel is at (350, 372); twelve threads lead to the places around it. */
const meditation = (): string => {
  // The base of a petal lies at the origin and its tip at (0, -length), so the turn swings it
  // around its base. The gradient is measured in the petal's own box before the turn, so its first
  // colour stays at the tip whichever way the petal points.
  const petal = (turn: number, length: number, tone: string): string =>
    `<path transform="rotate(${turn})" d="M0,0C${-length * 0.3},${-length * 0.3} ${-length * 0.24},${-length * 0.8} 0,${-length}C${length * 0.24},${-length * 0.8} ${length * 0.3},${-length * 0.3} 0,0Z" fill="url(#${tone})"/>`;
  // Both rows go from the outermost petals inward, so that the inner ones lie on top. The near row
  // is turned by 180 degrees to point downward: its middle tip comes to 14 + 178 * 0.52 = 106.6,
  // while the far row opens upward behind the body.
  const seat =
    `<g transform="translate(0 62) scale(1 .46)">${[-84, 84, -62, 62, -38, 38, -14, 14].map(turn => petal(turn, 214, 'far')).join('')}</g>` +
    `<ellipse cx="0" cy="14" rx="150" ry="26" fill="#f6d9d2"/>` +
    `<g transform="translate(0 14) scale(1 .52) rotate(180)">${[-88, 88, -66, 66, -44, 44, -22, 22, 0].map(turn => petal(turn, 178, 'near')).join('')}</g>`;
  // This is the hair behind, a string apart from the head because it must be painted before the
  // torso and the face. Both strings go through grown, so they keep fitting each other.
  const hair =
    '<path d="M-42,-262C-46,-300 -24,-316 0,-316C24,-316 46,-300 42,-262C52,-226 46,-196 56,-172C30,-180 -30,-180 -56,-172C-46,-196 -52,-226 -42,-262Z" fill="url(#hair)"/>' +
    '<path d="M-22,-306C-28,-350 28,-350 22,-306Z" fill="url(#hair)"/><path d="M-38,-320L38,-330" stroke="#ffe08a" stroke-width="5" stroke-linecap="round"/>';
  // One shape carries both knees, and only the fold is given for the left side and mirrored.
  const legs =
    '<path d="M-150,-4C-176,-32 -132,-66 -64,-72H64C132,-66 176,-32 150,-4C128,20 52,22 0,12C-52,22 -128,20 -150,-4Z" fill="url(#cloth)"/>' +
    mirror(
      '<path d="M-150,-6C-110,-2 -50,-14 -4,-42" fill="none" stroke="#2b7a68" stroke-opacity=".35" stroke-width="4" stroke-linecap="round"/>',
    );
  // The collar begins at y = -206, the height that grown leaves in place. Moving one without the
  // other would part the neck from the robe.
  const torso =
    '<path d="M-62,-66C-56,-104 -64,-144 -78,-176C-60,-200 -26,-206 0,-206C26,-206 60,-200 78,-176C64,-144 56,-104 62,-66C40,-56 -40,-56 -62,-66Z" fill="url(#cloth)"/>' +
    '<path d="M-22,-206L0,-158L22,-206Z" fill="#fff3df"/><path d="M-24,-206L0,-154L24,-206M0,-154V-62" fill="none" stroke="#2b7a68" stroke-opacity=".45" stroke-width="5" stroke-linejoin="round"/>' +
    '<path d="M-60,-92C-30,-84 30,-84 60,-92L62,-76C30,-68 -30,-68 -62,-76Z" fill="#3c8d78" opacity=".6"/>';
  // Sleeve and hand are given for the left side. They come after the legs in the final drawing, so
  // the hands rest on the knees.
  const arm = mirror(
    '<path d="M-72,-180C-98,-168 -118,-136 -128,-98C-132,-78 -126,-62 -108,-54C-92,-54 -84,-62 -84,-76C-78,-104 -68,-128 -58,-146Z" fill="url(#sleeve)"/><path d="M-112,-58C-118,-44 -106,-36 -94,-38C-84,-40 -82,-50 -88,-58Z" fill="#ffe9d2"/>',
  );
  // The neck reaches down to y = -200, a little below the collar line, and the head is painted
  // after the torso, so no gap shows between them. The front hair follows the face within this
  // string in order to cover the brow.
  const head =
    '<path d="M-11,-224H11V-200C6,-194 -6,-194 -11,-200Z" fill="#f6d8bd"/><path d="M-33,-266C-33,-292 33,-292 33,-266C34,-238 18,-220 0,-220C-18,-220 -34,-238 -33,-266Z" fill="#ffe9d2"/>' +
    '<path d="M-35,-262C-34,-294 34,-294 35,-262C24,-280 8,-284 -4,-284C-18,-282 -28,-276 -35,-262Z" fill="url(#hair)"/>' +
    '<path d="M-21,-254Q-14,-248 -7,-254M7,-254Q14,-248 21,-254" fill="none" stroke="#2b211b" stroke-width="3" stroke-linecap="round"/><path d="M-5,-235Q0,-231 5,-235" fill="none" stroke="#c9705a" stroke-width="2.6" stroke-linecap="round"/><path d="M0,-277L4,-270L0,-263L-4,-270Z" fill="#e2502f"/><circle cx="-22" cy="-243" r="6" fill="#f2a58e" opacity=".5"/><circle cx="22" cy="-243" r="6" fill="#f2a58e" opacity=".5"/>';
  // One way runs down the middle and three go to either side; side changes the sign of x alone.
  // Since each piece opens with its own M, they can be joined into a single path, and its
  // half-clear stroke does not grow denser where ways meet.
  const ways = [
    'M0,-206V-66',
    ...[1, -1].flatMap(side => [
      `M0,-186C${-30 * side},-190 ${-60 * side},-186 ${-76 * side},-166C${-104 * side},-132 ${-112 * side},-96 ${-102 * side},-52`,
      `M0,-66C${-40 * side},-50 ${-92 * side},-44 ${-128 * side},-18`,
      `M0,-128C${-24 * side},-116 ${-42 * side},-96 ${-44 * side},-70`,
    ]),
  ];
  // It is used twice over the same ways: first 16 wide and faint as a glow, then 4 wide and nearly
  // opaque as the bright thread within.
  const light = (width: number, opacity: number, tone: string): string =>
    `<path d="${ways.join('')}" fill="none" stroke="${tone}" stroke-width="${width}" stroke-opacity="${opacity}" stroke-linecap="round"/>`;
  // These are written by hand to match the ways: (-128, -18), for example, is where the way
  // through a leg ends. Whoever moves an end there must move its point here too.
  const points = [
    [0, -186],
    [0, -128],
    [-76, -166],
    [76, -166],
    [-110, -108],
    [110, -108],
    [-102, -52],
    [102, -52],
    [-128, -18],
    [128, -18],
    [-44, -70],
    [44, -70],
  ]
    .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="13" fill="#ffe9a0" opacity=".4"/><circle cx="${x}" cy="${y}" r="5.5" fill="#fffbe8"/>`)
    .join('');
  // Twelve steps of 30 degrees, clockwise from the top, on the same 290 by 270 ellipse as the
  // ring. Around the centre (350, 330), place 0 falls on (350, 60) and place 3 on (640, 330).
  const places = Array.from({ length: 12 }, (_, i) => [290 * Math.sin((i * Math.PI) / 6), -270 * Math.cos((i * Math.PI) / 6)] as const);
  // A thread starts well away from the centre and stops at 0.86 of the way, short of the ring. For
  // place 0 it runs from y = -108 to y = -232.2, while the ring lies at -270.
  const threads = places.map(([x, y]) => `M${x * 0.34},${y * 0.4}Q${x * 0.5},${y * 0.72} ${x * 0.86},${y * 0.86}`).join('');
  return svg(
    700,
    620,
    `<g transform="translate(350 330)"><ellipse rx="290" ry="270" fill="url(#air)"/><ellipse rx="290" ry="270" fill="none" stroke="#ffe6a8" stroke-opacity=".22" stroke-width="14"/><ellipse rx="290" ry="270" fill="none" stroke="#ffe6a8" stroke-opacity=".75" stroke-width="2.5"/><ellipse rx="238" ry="222" fill="none" stroke="#ffe6a8" stroke-opacity=".35" stroke-width="2" stroke-dasharray="3 12" stroke-linecap="round"/><path d="${threads}" fill="none" stroke="#ffe6a8" stroke-opacity=".4" stroke-width="2.5" stroke-linecap="round"/></g>` +
      `<g transform="translate(350 474) scale(.85)"><ellipse cx="0" cy="-150" rx="190" ry="216" fill="url(#halo)"/>${seat}${grown(hair)}${torso}${legs}${arm}${grown(head)}${light(16, 0.22, '#ffd76a')}${light(4, 0.95, '#ffe9a0')}${points}<circle cx="0" cy="-92" r="46" fill="url(#core)"/></g>`,
    `<radialGradient id="air"><stop offset=".2" stop-color="#8ff0cf" stop-opacity=".3"/><stop offset="1" stop-color="${P.night}" stop-opacity=".12"/></radialGradient>` +
      '<radialGradient id="halo"><stop offset=".3" stop-color="#fff3c4" stop-opacity=".75"/><stop offset="1" stop-color="#ffe08a" stop-opacity="0"/></radialGradient>' +
      '<radialGradient id="core"><stop offset=".1" stop-color="#fffdf0"/><stop offset=".4" stop-color="#ffdf7a" stop-opacity=".8"/><stop offset="1" stop-color="#ffd050" stop-opacity="0"/></radialGradient>' +
      '<linearGradient id="cloth" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#f2fff8"/><stop offset="1" stop-color="#9adcc2"/></linearGradient>' +
      '<linearGradient id="sleeve" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#e4fbf0"/><stop offset="1" stop-color="#7fcdb0"/></linearGradient>' +
      '<linearGradient id="hair" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#2c3a44"/><stop offset="1" stop-color="#4b6670"/></linearGradient>' +
      '<linearGradient id="far" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#f6b7b0"/><stop offset="1" stop-color="#c9707a"/></linearGradient>' +
      '<linearGradient id="near" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffe6dc"/><stop offset="1" stop-color="#ec9a9a"/></linearGradient>',
  );
};

/** A figure reaches far beyond its place, and resvg cannot draw what lies wholly outside: so it is cut from a larger sheet. */
const figure = (width: number, height: number, foot: readonly [number, number], body: string): Picture => {
  // The margin on each of the four sides. What a body draws further out than this lies beyond the
  // larger sheet as well.
  const room = 400;
  // A picture of 340 x 400 gets a sheet of 1140 x 1200. A foot at (170, 396) is then drawn at
  // (570, 796), and part cuts the window that starts at (400, 400), which brings the foot back to
  // its place.
  const sheet = [width + 2 * room, height + 2 * room] as const;
  return {
    svg: svg(...sheet, `<g transform="translate(${room + foot[0]} ${room + foot[1]})">${body}</g>`),
    width,
    height,
    part: [room, room, width, height],
  };
};
/**
 * Two drawings in one SVG may use the same gradient names, and then one would be painted with the
 * colours of the other. With the prefix p, id="hair" becomes id="phair" and url(#hair) becomes
 * url(#phair); both must change together.
 */
const scoped = (text: string, id: string): string => text.replace(/\bid="/g, `id="${id}`).replace(/url\(#/g, `url(#${id}`);

/** Somebody on a mount, as large as the game shows them. */
const rider = (mount: string, person: string) => (): Picture => {
  // The origin of the person is laid on the mount's seat point, and the person is painted after
  // the mount. The two get different prefixes, p and m, before they are joined.
  const below = drawnFigure(mount, '1');
  const [x, y] = pointAt(below, 'seat');
  const above = `<g transform="translate(${x} ${y})">${scoped(pose(drawnFigure(person, '1'), 'ride'), 'p')}</g>`;
  return figure(340, 400, [170, 396], scoped(pose(below, 'stand'), 'm') + above);
};
/** One who takes the goods home, and one who comes from the right for them. */
const carter = (): Picture => figure(240, 240, [128, 226], pose(drawnFigure('ren_guard', '1'), 'stand'));
/**
 * The foot stands at 112 because the figure is mirrored: 240 - 128 = 112, the carter's place seen
 * from the other side.
 */
const raider = (): Picture => figure(240, 240, [112, 226], pose(mirrored(drawnFigure('ren_bandit', '1')), 'stand'));
/** The case of the supreme treasures, open. */
const openCase = (): Picture => {
  // The case is taken a hundredth before the end of its opening, when the lid has all but finished
  // moving. Without such an animation the length counts as 1, which gives the moment 0.99.
  const rig = chest('case', ['#143b35', '#2b7a68', '#69c2a5']);
  return figure(320, 320, [160, 316], pose(rig, 'open', (rig.animations.open?.length ?? 1) - 0.01));
};

/**
 * The values are functions, so a picture is drawn only when it is asked for. The calls of rider
 * here merely bind the two names and return such a function.
 */
export const growthPictures: Readonly<Record<string, () => Picture>> = {
  // The size is stated again here and must agree with the one that meditation hands to svg.
  vein_meditation: () => ({ svg: meditation(), width: 700, height: 620 }),
  raider,
  // For layouts alone: how figures look once the code has put them there.
  sample_carter: carter,
  sample_case: openCase,
  sample_rider: rider('zq_tiger', 'js_hero_5'),
  sample_rider2: rider('zq_koi', 'js_hero_5'),
};
