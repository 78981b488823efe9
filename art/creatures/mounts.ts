/*
 * Builds the mount rigs by name when the module loads. The four-legged ones go through beast and
 * the two birds through bird, the koi and dragon come from the floating module, and the cloud
 * lists its own parts here. longHead gives the donkey, ox, horse and deer their head and neck. The
 * seat is mostly passed as over: rug is drawn in body coordinates and goes in as it is, while
 * cushion is drawn round its own origin and has to be placed. Drawings are SVG strings, so the
 * order in a sum is the order of painting.
 */
import { inTurn } from '../kit/hand';
import type { Rig } from '../kit/rig';
import { P } from '../kit/style';
import { beast, bird, type Head, plume, resize, rig, wings } from './bodies';
import { afloat, dragon, koi, puffs } from './floating';
import { antler, dragonHead, ears, roundHead } from './heads';
import { at, blob, curl, dot, dusk, eye, flat, limb, line, scales, solid } from './strokes';

/** A long face from the side, on a neck: horses, oxen, deer. */
interface LongFace {
  /**
   * Fills the neck, the skull and the near ear as given, and the far ear through dusk.
   */
  readonly coat: string;
  /**
   * Laid over the front of the face. The nostril and mouth derive their tones from it, so they
   * follow a change here.
   */
  readonly snout: string;
  /**
   * Painted before the neck, which covers part of it. An empty string, the default, draws no mane.
   */
  readonly mane?: string;
  /** How long the ears are. */
  readonly ear?: number;
  /**
   * Painted first, under the far ear and the skull, as with the ox's far horn or the deer's far
   * antler.
   */
  readonly behind?: string;
  /**
   * Painted last, over the ears, nostril and mouth, as with the ox's near horn or the horse's
   * forelock.
   */
  readonly front?: string;
  /**
   * Colour of the patch round the eye. It falls back to the coat, which lets the patch vanish into
   * the face; the donkey gives a paler one.
   */
  readonly ring?: string;
}
/**
 * Builds the head in layers from back to front. An ear of 0 counts as false and skips both ears,
 * which the ox needs because its front drawing brings an ear of its own. Otherwise the points grow
 * with the length: at 50 the near ear runs from 4,-28 through 0,-63 to a tip at -7,-96. The eye is
 * drawn round 0,0 and placed by eyes at 22,-4; the patch in draw repeats those numbers, so the two
 * have to move together. The default of ring can read coat only because coat is unpacked before
 * it.
 */
const longHead = ({ coat, snout, mane = '', ear = 30, behind = '', front = '', ring = coat }: LongFace): Head => ({
  at: [28, -66],
  eyes: [22, -4],
  look: eye(0, 0, 7),
  neck:
    (mane ? solid(blob('-34,6 -34,-40 -14,-82 16,-104 40,-80 20,-40 0,10'), mane) : '') + solid(limb('-8,6,31 8,-26,30 28,-62,27'), coat),
  draw:
    behind +
    (ear
      ? solid(limb(`-12,-26,6 ${-22 - ear * 0.2},${-34 - ear * 0.5},${8 + ear * 0.12} ${-28 - ear * 0.3},${-40 - ear},0`), dusk(coat))
      : '') +
    solid(limb('0,-4,37 32,8,31 60,20,25'), coat, flat(blob('50,-44 40,8 54,60 102,60 102,-14'), snout) + dot(22, -4, 16, ring, 17)) +
    (ear
      ? solid(
          limb(`4,-28,8 0,${-38 - ear * 0.5},${10 + ear * 0.12} ${-2 - ear * 0.1},${-46 - ear},0`),
          coat,
          flat(limb(`4,-26,2 0,${-38 - ear * 0.5},${4 + ear * 0.1} ${-1 - ear * 0.1},${-38 - ear},0`), '#dda596'),
        )
      : '') +
    dot(73, 10, 3.5, dusk(snout, 0.6), 5) +
    line('M60,34Q70,36 78,29', dusk(snout, 0.45), 3.5) +
    front,
});

/**
 * A seat with two tassels at x -48 and 29, drawn round its own origin, so the caller has to put it
 * on the back, as at does with -4,-134 for the turtle, crane and phoenix. A tassel is a trim cord
 * from y 12 to 20 and a thicker strand in the seat's colour from 22 to 34.
 */
const cushion = (colour: string, trim = P.gold) =>
  solid(blob('-50,-12 -10,-6 30,-12 36,0 34,12 -10,18 -54,12 -56,0'), colour, line('M-60,6Q-10,14 40,6', trim, 5)) +
  [-48, 29].map(x => line(`M${x},12v8`, trim, 5) + line(`M${x},22v12`, colour, 8)).join('');
/**
 * The cloth already lies at the height of the back, between about y -136 and -76, so a body with a
 * much lower or higher back would need other points. The extra drawing comes before the trim line,
 * which therefore stays on top; the donkey uses it for four stripes.
 */
const rug = (colour: string, trim = P.gold, more = '') =>
  solid(blob('-52,-136 -10,-126 32,-130 38,-88 34,-80 -10,-76 -54,-82 -58,-88'), colour, more + line('M-60,-90Q-10,-82 40,-88', trim, 5));
/**
 * Hangs from the tail joint at 0,0. The tip starts at y 34, above the strand's end at 40, and this
 * overlap keeps a gap from showing between them.
 */
const tuft = (coat: string, tip: string) => line('M0,0C-14,8 -20,22 -18,40', coat, 9) + solid(limb('-19,34,7 -22,54,11 -16,74,0'), tip);
/**
 * A belly patch with a fixed outline; only the colour varies. The tiger and qilin add their
 * stripes and scales after it, so that these lie on top where they meet.
 */
const underside = (colour: string) => flat(blob('100,-66 20,-72 -80,-66 -80,-30 100,-30'), colour);
/**
 * The turtle's dome. The seams are one path of several strokes in a shade of the shell colour, and
 * the rim is painted after them so that it stays unbroken along the lower edge. The dome tops out
 * at about y -142 and the turtle's cushion is placed at -134, so a change in height has to be made
 * in both.
 */
const shell = (colour: string, rim: string) =>
  solid(
    blob('-112,-62 -100,-104 -56,-136 -6,-142 44,-128 78,-92 84,-58 70,-46 -98,-46'),
    colour,
    line(
      'M-92,-70L-62,-104L-6,-106L44,-100L70,-66M-62,-104L-72,-140M-6,-106V-150M44,-100L58,-140M-34,-60L-6,-106M26,-60L-6,-106',
      dusk(colour),
      5,
    ) + line('M-120,-56C-60,-44 30,-44 90,-56', rim, 16),
  );
/** A cloud to sit on. */
const cloud = ({ light, shade, rim }: { readonly light: string; readonly shade: string; readonly rim: string }) =>
  rig(
    [
      ['root', null, 0, 0],
      ['body', 'root', 0, 0],
      [
        'tail',
        'body',
        -64,
        -56,
        puffs(shade, '-20,4,40 -40,-44,34 -20,-84,28 12,-108,20 -56,20,18,24') +
          curl(-18, -84, 15, rim, 5) +
          curl(-42, -40, 17, rim, 5, -1) +
          curl(14, -107, 10, rim, 4),
      ],
      ['back', 'body', 70, -60, puffs(shade, '0,-4,36 34,12,26')],
      [
        'trunk',
        'body',
        0,
        0,
        puffs(light, '-86,-44,32 -36,-62,42 26,-66,46 82,-44,34 0,-28,24,100 0,-12,12,60') +
          curl(-88, -42, 16, rim, 5, -1) +
          curl(-30, -56, 22, rim, 5) +
          curl(34, -58, 24, rim, 5) +
          curl(88, -40, 17, rim, 5, -1),
      ],
      ['saddle', 'body', 0, -104, cushion(P.vermilion)],
      ['front', 'root', 0, 0, puffs(light, '-92,-8,10,40 92,-14,9,30')],
    ],
    { center: ['body', 0, -60], top: ['body', 0, -110], bullet: ['body', 110, -60], seat: ['body', -8, -108] },
    afloat,
  );

/** Mounts, from the humblest to the grandest; a rider sits on the point `seat`. */
export const mounts: Readonly<Record<string, Rig>> = {
  donkey: beast({
    coat: '#a59d97',
    sock: '#e5dccf',
    marks: underside('#e5dccf'),
    over: rug('#d9b978', '#b98d45', line('M-40,-140V-70M-22,-140V-70M-4,-140V-70M14,-140V-70', '#c7a35f', 4)),
    tail: tuft('#a59d97', '#4d423f'),
    head: longHead({ coat: '#a59d97', snout: '#f1e7d8', ring: '#e5dccf', mane: '#4d423f', ear: 50 }),
  }),
  ox: beast({
    coat: '#66777f',
    hoof: '#39424a',
    thick: 21,
    neck: [66, -88],
    body: '94,-88 84,-120 40,-138 -10,-128 -60,-130 -98,-114 -104,-82 -76,-50 0,-40 72,-48',
    over: rug('#c7a35f', P.paper),
    tail: tuft('#66777f', '#39424a'),
    head: longHead({
      coat: '#66777f',
      snout: '#c3cac6',
      ear: 0,
      behind: solid(limb('-6,-26,11 -40,-30,12 -66,-52,9 -70,-84,0'), '#cbbd9c'),
      front:
        solid(limb('4,-30,13 -26,-44,13 -46,-70,9 -38,-102,0'), '#efe4c8') +
        solid(limb('0,-12,9 -26,-8,12 -46,2,0'), '#66777f', flat(limb('-6,-10,2 -26,-6,6 -40,1,0'), '#dda596')) +
        '<circle cx="82" cy="19" r="8" fill="none" stroke="#d8a845" stroke-width="4"/>',
    }),
  }),
  horse: beast({
    coat: '#b55f3c',
    sock: '#f3e4cd',
    over: rug(P.jade),
    tail: solid(blob('4,-8 -24,-18 -52,10 -48,50 -70,84,0 -34,82 -36,100,0 -6,60 6,14'), '#43292a'),
    head: longHead({
      coat: '#b55f3c',
      snout: '#f3e4cd',
      mane: '#43292a',
      ear: 16,
      behind: solid(blob('10,-40 -20,-46 -50,-24 -52,6 -72,26,0 -48,30 -54,56,0 -16,48 4,10'), '#43292a'),
      front: solid(blob('-8,-40 16,-44 36,-28 42,-6,0 20,-18 0,-22'), '#43292a'),
    }),
  }),
  deer: beast({
    coat: '#f2e3c6',
    sock: '#d9a65c',
    hoof: '#7a5233',
    thick: 14,
    leg: 62,
    over: rug(P.vermilion),
    tail: solid(blob('8,-6 -14,-18 -26,-6 -16,10 6,12'), '#fffaf0'),
    marks: dot(-72, -104, 6, '#fff') + dot(-84, -86, 5, '#fff') + dot(-66, -84, 5, '#fff'),
    head: longHead({ coat: '#f2e3c6', snout: '#fffaf0', ear: 14, behind: at(-14, 4, antler(dusk(P.gold))), front: antler(P.gold) }),
  }),
  turtle: beast({
    coat: '#8fb878',
    hoof: '#e9dfb8',
    leg: 34,
    thick: 23,
    hip: -70,
    shoulder: 34,
    stride: 34,
    body: '84,-60 70,-84 -60,-84 -104,-62 -96,-40 0,-32 76,-40',
    neck: [74, -64],
    rump: [-100, -54],
    tail: solid(limb('10,0,10 -14,6,7 -30,2,0'), '#8fb878'),
    head: {
      at: [30, -44],
      eyes: [22, -8],
      look: eye(0, 0, 7),
      neck: solid(limb('-24,8,24 10,-8,22 28,-40,20'), '#8fb878'),
      draw:
        solid(limb('2,0,33 36,6,27'), '#8fb878', dot(26, -8, 14, '#cfe0a8')) +
        line('M34,20Q48,22 58,12', '#4d6b45', 4) +
        solid(blob('10,-22 26,-30 44,-24,0 28,-20'), '#fffaf0', '', 3),
    },
    over: shell(P.jade, '#e9dfb8') + at(-4, -134, cushion(P.vermilion)),
    more: [
      ['pole', 'body', -92, -98, line('M0,0C-6,-50 -10,-110 -40,-126', '#6d4a2e', 7)],
      [
        'lantern',
        'pole',
        -40,
        -124,
        line('M0,0V12', P.gold, 3) +
          solid(
            blob('0,10 -20,18 -24,34 -18,52 0,58 18,52 24,34 20,18'),
            '#e2694e',
            line('M-8,8Q-14,34 -8,60M8,8Q14,34 8,60', '#f6b48a', 3),
          ) +
          line('M-10,11H10M-10,57H10M0,60V76', P.gold, 5),
      ],
    ],
  }),
  crane: bird({
    coat: '#fffaf0',
    over: at(-4, -134, cushion(P.jade)),
    tail: solid(blob('10,-14 -30,-12 -60,10,0 -36,10 -48,28,0 -16,22 10,10'), '#33343c'),
    wing: plume(wings, ['#fffaf0', '#fffaf0', '#33343c']),
    head: {
      at: [30, -92],
      eyes: [12, -3],
      look: eye(0, 0, 5.5),
      neck: solid(limb('-10,8,24 20,-16,18 30,-50,13 26,-86,13'), '#fffaf0', flat('M0,-100H60V-46L20,-30Z', '#33343c')),
      draw:
        solid(limb('16,2,9 44,8,6 76,16,0'), '#c9b27a', '', 4) +
        solid(limb('-4,0,21 12,1,18'), '#fffaf0', dot(6, -20, 22, P.vermilion, 11)),
    },
  }),
  tiger: resize(
    beast({
      coat: '#eba045',
      hoof: '#fff1da',
      thick: 20,
      leg: 48,
      neck: [76, -128],
      over: rug(P.night),
      marks:
        underside('#fff1da') +
        line('M-92,-100Q-78,-96 -70,-84M-98,-84Q-84,-80 -78,-70M-76,-128Q-70,-112 -62,-104M52,-128Q54,-112 62,-104', '#5a3324', 8),
      tail: solid(
        limb('6,4,11 -24,0,12 -40,-26,12 -34,-58,12'),
        '#eba045',
        line('M-30,14L-22,-16M-54,-8L-26,-24M-56,-36L-20,-38', '#5a3324', 8) + dot(-34, -66, 18, '#5a3324', 12),
      ),
      head: roundHead({
        coat: '#eba045',
        ears: ears('-14,10 -16,-14 2,-24 18,-10 16,14', '#eba045', '#fff1da'),
        marks:
          dot(-9, -18, 9, '#fff1da', 6) +
          dot(33, -18, 9, '#fff1da', 6) +
          line('M-2,-44H26M0,-35H24M12,-46V-26M-60,-4L-42,0M-62,12L-46,12M66,-4L54,0M68,12L56,12', '#5a3324', 6),
      }),
    }),
    1.1,
  ),
  koi: koi({ skin: '#fffaf0', spot: '#e2573a', fin: '#f9b98f', over: at(-2, -142, cushion(P.night)) }),
  cloud: cloud({ light: '#fff6e6', shade: '#f3c9b4', rim: '#d99a83' }),
  qilin: beast({
    coat: '#5a86b0',
    sock: '#f2c14e',
    hoof: P.goldDeep,
    over: rug(P.vermilion),
    marks:
      underside('#f4ead3') +
      scales('#46709a', [
        [-100, -110, 3],
        [-104, -98, 3],
        [-100, -86, 3],
        [40, -106, 3],
        [44, -94, 3],
      ]),
    tail: solid(blob('8,-8 -14,-20 -26,-56 -56,-78,0 -54,-44 -78,-40,0 -56,-16 -66,8,0 -30,14 6,12'), '#f2b84a'),
    head: dragonHead({
      skin: '#5a86b0',
      belly: '#f4ead3',
      mane: '#f2b84a',
      horn: '#fff1d0',
      neck: solid(limb('-8,6,31 8,-26,30 28,-62,27'), '#5a86b0'),
    }),
  }),
  phoenix: bird({
    coat: '#e2694e',
    shin: P.gold,
    over: at(-4, -134, cushion(P.night)),
    marks: flat(blob('34,-50 32,-80 50,-100 72,-124 120,-150 120,-50'), '#f7c765'),
    tail:
      [
        '10,0,12 -40,6,13 -84,-16,11 -94,-56,15 -76,-84,0',
        '10,6,12 -46,30,12 -96,22,9 -116,-12,15 -104,-42,0',
        '10,10,11 -40,52,10 -84,62,7 -116,44,13 -122,14,0',
      ]
        .map((d, i) => solid(limb(d), inTurn(['#f2b84a', '#e2694e', '#3c8d78'], i)))
        .join('') +
      dot(-92, -58, 7, P.jade, 9) +
      dot(-114, -14, 7, P.gold, 9) +
      dot(-114, 40, 6, P.gold, 8),
    wing: plume(wings, ['#e2694e', '#f2b84a', '#3c8d78']),
    head: {
      at: [30, -86],
      eyes: [14, -3],
      look: eye(0, 0, 6),
      neck: solid(
        limb('-10,8,28 18,-16,20 32,-48,15 26,-82,15'),
        '#e2694e',
        flat(blob('-24,40 -6,16 16,-8 26,-40 70,-70 70,40'), '#f7c765'),
      ),
      draw:
        ['-4,-14,4 -24,-36,7 -48,-44,0', '2,-16,4 -8,-46,8 -28,-68,0', '8,-16,4 10,-46,8 4,-74,0']
          .map(d => solid(limb(d), P.gold, '', 3))
          .join('') +
        solid(limb('18,2,10 36,6,6 52,16,0'), '#ffdf9a', '', 4) +
        solid(limb('-4,0,24 12,1,20'), '#e2694e', dot(14, -2, 12, '#fff1da', 11)),
    },
  }),
  dragon: dragon({
    skin: '#3f9c8c',
    belly: '#f4e6c0',
    mane: '#e2694e',
    water: '#7fbfae',
    foam: '#eef8ec',
    over: at(-8, -104, cushion(P.vermilion)),
  }),
};
