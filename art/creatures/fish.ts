/*
 * Draws the catches as finished SVG texts and keeps them in one table, which the catalogue offers
 * under names beginning with fish_. Ordinary fish hand a few colours and measures to `fishBody`,
 * which stretches one common outline and adds fins, tail and face; shellfish, the eel and the
 * found objects are put together from strokes directly. Each drawing is made around 0,0 and
 * `picture` then moves it to the middle of its sheet. Pieces are joined as text, so what comes
 * later covers what came before. The whole table is built once, when the module loads.
 */
import { P, svg } from '../kit/style';
import { antler } from './heads';
import { at, blob, dot, dusk, eye, flat, limb, line, round, scales, solid } from './strokes';

/** A catch as an SVG text of 160 x 120, drawn around its middle. */
const picture = (drawing: string) => svg(160, 120, at(80, 60, drawing));
/**
 * Tail outlines with the root at the right, 8 to 10 units past their origin, and the tips at the
 * left. `fishBody` sets that origin 4 units inside the body's end, so the root lies under the
 * body, which is drawn later. A new tail needs such a root too, or a gap would show.
 */
const tails = {
  fan: '8,-6 -14,-24 -30,-26 -26,0 -30,26 -14,24 8,6',
  cut: '10,-7 -12,-24 -34,-32,0 -20,0 -34,32,0 -12,24 10,7',
  veil: '10,-7 -10,-34 -40,-44 -34,-20 -46,-6,0 -34,8 -48,38 -16,36 10,7',
};
/**
 * Only the two body colours are required; the rest have defaults in `fishBody`. Lengths are in
 * units of the sheet, and the fish looks to the right, so the tail is on the side of negative x.
 */
interface Fish {
  readonly back: string;
  readonly belly: string;
  /**
   * One colour for tail, crest, belly fin and side fin. Left out, it is a darker tone of the back.
   */
  readonly fin?: string;
  /**
   * The snout reaches 1.1 times this far, and the tail hangs beyond the other end. With 50 and the
   * cut tail the fish spans -80 to 55, that is 135 of the 160 units before it is scaled down a
   * little.
   */
  readonly long?: number;
  /**
   * The crest rises above this and the belly fin hangs 10 below it. With 30 and a crest of 15 the
   * fish needs 45 above its middle and 40 below, where the sheet has 60 each way.
   */
  readonly tall?: number;
  readonly tail?: keyof typeof tails;
  /**
   * `from` is the end nearer the tail. With [-22, 24, 15] on a fish 30 tall, the fin starts at
   * -22,-22, rises to -30,-45 and 1,-43 and comes down at 24,-24, so it leans backwards. Its foot
   * lies below the top of the back and is covered by the body.
   */
  readonly crest?: readonly [from: number, to: number, height: number];
  /**
   * Drawn with the body, after the belly and before the line of the gill. So marks may cross onto
   * the belly, and the gill stays visible over them. They can start beyond the back, as the
   * perch's stripes do at -30 on a body 25 tall.
   */
  readonly marks?: string;
  /**
   * Added last, over the eye and outside the body's shape, which is why whiskers and horns go here
   * and not into `marks`.
   */
  readonly over?: string;
  /**
   * Added first, so the body hides its inner part. The puffer's 18 spikes stand 20 degrees apart
   * and run from 36 to 49 units out: the roots vanish under a body of 38 and the tips show.
   */
  readonly behind?: string;
  /**
   * The default eye sits at 62% of `long` and 16% of `tall` above the middle, so it moves with the
   * shape: at 31,-4.8 for 50 by 30. A drawing given here replaces it and has to bring its own
   * place.
   */
  readonly look?: string;
}
/** A fish: `long` and `tall` are half its length and height, `tail` is fan, cut or veil, `crest` the fin on its back as [from, to, height]. */
const fishBody = ({
  back,
  belly,
  fin = dusk(back),
  long = 50,
  tall = 30,
  tail = 'cut',
  crest = [-22, 24, 15],
  marks = '',
  over = '',
  behind = '',
  look = eye(long * 0.62, -tall * 0.16, 6.5),
}: Fish) => {
  // `half` and `reach` turn shares of the height and the length into rounded units, so one set of
  // shares fits slim and round fish alike.
  const [from, to, high] = crest,
    half = (k: number) => round(tall * k),
    reach = (k: number) => round(long * k);
  // Shares of length and height, going from the snout along the back to the tail and home along
  // the belly. For 50 by 30 the snout is at x = 55, the highest point at 0,-30 and the tail end at
  // x = -50. The points must stay in order round the body, because `blob` joins them as one
  // outline.
  const outline = (
    [
      [1.1, 0.14],
      [0.9, -0.44],
      [0.5, -0.86],
      [0, -1],
      [-0.6, -0.56],
      [-1, -0.26],
      [-1, 0.26],
      [-0.6, 0.6],
      [0, 1],
      [0.56, 0.84],
      [0.92, 0.52],
    ] as const
  )
    .map(([x, y]) => `${reach(x)},${half(y)}`)
    .join(' ');
  // The tail makes a fish longer on the left: with the defaults its middle lies at -12.5, and the
  // shift of 12 brings it back to the centre. Order matters here: tail, crest and belly fin come
  // before the body, which hides their roots, while side fin, mouth and eye come after it and stay
  // in sight.
  return at(
    12,
    0,
    behind +
      at(-long + 4, 0, solid(blob(tails[tail]), fin, line('M4,0L-22,-18M4,0L-24,0M4,0L-22,18', dusk(fin, 0.2), 2.5), 4)) +
      solid(
        blob(`${from},${-tall + 8} ${from - 8},${-tall - high} ${(from + to) / 2},${-tall - high + 2} ${to},${-tall + 6}`),
        fin,
        '',
        4,
      ) +
      solid(blob(`-8,${tall - 8} -26,${tall + 10} -10,${tall + 8} 8,${tall - 4}`), fin, '', 4) +
      solid(
        blob(outline),
        back,
        flat(blob(`${-long - 20},4 0,${half(0.3)} ${long + 20},6 ${long},60 ${-long - 20},60`), belly) +
          marks +
          line(`M${reach(0.42)},${half(-0.5)}Q${reach(0.26)},${half(0.1)} ${reach(0.42)},${half(0.6)}`, dusk(back, 0.3), 3),
        5,
      ) +
      solid(blob(`${reach(0.22)},4 ${reach(0.1)},13 -14,21 -9,7`), fin, '', 3) +
      line(`M${long + 2},${half(0.3)}Q${long - 5},${half(0.42)} ${long - 10},${half(0.32)}`, dusk(back, 0.55), 3) +
      look +
      over,
    'scale(.96)',
  );
};

/** Catches: pictures of 160 x 120 by name, from common fish to river treasures. */
export const fish: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries({
    crucian: fishBody({
      back: '#8f9a6b',
      belly: '#e6e3c4',
      marks: scales('#75805a', [
        [-44, -10, 5],
        [-36, 0, 4],
      ]),
    }),
    perch: fishBody({
      back: '#5f8f86',
      belly: '#e3eee0',
      long: 52,
      tall: 25,
      marks: line('M-30,-30V2M-14,-30V4M2,-30V4M18,-30V2', '#3f6c66', 6),
    }),
    mandarin: fishBody({
      back: '#d0a04a',
      belly: '#f3e3b0',
      fin: '#a8743a',
      tail: 'fan',
      tall: 31,
      crest: [-26, 28, 15],
      marks: dot(-30, -8, 8, '#7c5330', 6) + dot(-10, -14, 10, '#7c5330', 7) + dot(12, -10, 7, '#7c5330', 6) + dot(-12, 6, 6, '#7c5330', 4),
    }),
    catfish: fishBody({
      back: '#566274',
      belly: '#c9ced2',
      long: 50,
      tall: 24,
      tail: 'fan',
      crest: [-4, 16, 13],
      over: line('M50,4C62,0 62,-14 54,-22M48,12C62,14 64,26 54,32M40,16C46,26 42,36 34,38', '#39424f', 3.5),
    }),
    goldfish: fishBody({
      back: '#ee7f3a',
      belly: '#ffd08a',
      fin: '#f6a15c',
      long: 36,
      tall: 32,
      tail: 'veil',
      crest: [-22, 14, 16],
      marks: scales('#d9662a', [
        [-28, -8, 3],
        [-26, 4, 3],
      ]),
      look: dot(24, -8, 11, '#fff1da') + eye(26, -8, 6.5),
    }),
    koi: fishBody({
      back: '#fffaf0',
      belly: '#fff',
      fin: '#ffc9a8',
      tall: 28,
      marks: dot(-30, -8, 15, '#e2573a', 14) + dot(4, -16, 17, '#e2573a', 13) + dot(40, -20, 12, '#e2573a', 9),
      over: line('M50,12Q58,18 54,26', '#e2573a', 3.5),
    }),
    puffer: fishBody({
      back: '#d9a84e',
      belly: '#fffaf0',
      long: 38,
      tall: 38,
      tail: 'fan',
      crest: [-24, -4, 4],
      behind: Array.from({ length: 18 }, (_, i) =>
        flat('M-5,-36L0,-49L5,-36Z', '#b5863a', `transform="rotate(${i * 20}) scale(1.02 .98)"`),
      ).join(''),
      marks: dot(-14, -20, 6, '#8a6230') + dot(4, -26, 5, '#8a6230') + dot(-24, -6, 5, '#8a6230'),
    }),
    eel:
      solid(
        limb('-76,10,0 -56,24,9 -30,12,14 -6,-6,16 22,4,16 44,8,16 56,-16,17'),
        '#b0813e',
        line('M-70,30Q-40,40 -22,24T8,12T40,24T74,2', '#f0d48c', 9) + line('M-34,-2l6,8M-12,-20l4,9M14,-10l-2,9', '#8f6630', 4),
        5,
      ) +
      eye(58, -22, 6) +
      line('M71,-12Q64,-7 57,-10', '#5f4020', 3),
    shrimp:
      line('M34,-22C58,-44 66,-30 70,-40M36,-18C56,-30 70,-18 74,-24', '#d9745f', 3) +
      line('M10,20L4,38M-4,22L-14,38M-18,18L-30,30M24,14L22,32', '#c9604c', 4) +
      solid(
        blob('44,-18,0 20,-34 -14,-32 -44,-12 -50,16 -66,34,0 -40,40 -34,52,0 -22,30 -28,8 -8,10 20,12 38,2'),
        '#f29a7c',
        line('M8,-36Q0,-8 10,16M-10,-36Q-18,-8 -10,14M-28,-28Q-32,-6 -24,12M-46,-14Q-40,6 -26,12', '#d9745f', 4),
        5,
      ) +
      eye(28, -16, 5),
    crab:
      line('M-34,10L-56,6L-62,20M-32,18L-50,22L-52,36M34,10L56,6L62,20M32,18L50,22L52,36', '#4f6a5a', 7) +
      [-1, 1]
        .map(s =>
          at(
            s * 40,
            -10,
            line('M-10,8L4,-4', '#5f7f6c', 10) +
              solid(blob('0,4 -10,-16 -2,-34 10,-38,0 6,-24 14,-22 24,-34,0 26,-14 14,4'), '#6f9480', '', 4),
            `scale(${s} 1)`,
          ),
        )
        .join('') +
      line('M-12,-14V-26M12,-14V-26', '#5f7f6c', 6) +
      solid(blob('0,-22 -30,-16 -42,4 -28,24 0,30 28,24 42,4 30,-16'), '#7da28c', line('M-20,4Q-10,12 0,4Q10,12 20,4', '#55776a', 4)) +
      eye(-12, -28, 5) +
      eye(12, -28, 5),
    clam:
      solid(
        blob('-52,6 -46,-26 -14,-46 20,-44 48,-22 52,6 0,-4'),
        '#8a7fa6',
        line('M0,0L-36,-40M0,0L-12,-54M0,0L14,-54M0,0L40,-40', '#6c6289', 4),
      ) +
      dot(0, 6, 42, '#f6d3d6', 12) +
      dot(0, 2, 14, '#fffaf0') +
      dot(-4, -3, 5, '#fff') +
      dot(3, 6, 9, '#e9d9e6', 7, 'opacity=".6"') +
      solid(
        blob('-52,6 -26,14 0,10 26,14 52,6 44,32 14,44 -14,44 -44,32'),
        '#9d92b8',
        line('M0,60L-34,14M0,60L-12,12M0,60L12,12M0,60L34,14', '#7b7198', 4),
      ),
    moonfish:
      dot(10, 0, 62, '#a9c9f2', 50, 'opacity=".28"') +
      fishBody({
        back: '#4b62a8',
        belly: '#9fb7ea',
        fin: '#7c8fd0',
        long: 44,
        tall: 34,
        tail: 'veil',
        crest: [-18, 16, 12],
        marks: (
          [
            [-24, -8],
            [-6, -18],
            [8, -6],
            [-12, 8],
            [-30, 8],
            [4, 14],
          ] as const
        )
          .map(([x, y]) => flat(`M${x},${y - 6}l2,4l4,2l-4,2l-2,4l-2,-4l-4,-2l4,-2Z`, '#fff3c4'))
          .join(''),
      }),
    arowana: fishBody({
      back: '#d8a03a',
      belly: '#f7d67a',
      fin: '#c9652f',
      long: 54,
      tall: 25,
      tail: 'fan',
      crest: [-40, -8, 11],
      marks: scales('#b57d24', [
        [-54, -10, 6],
        [-50, 0, 6],
        [-40, 10, 5],
      ]),
      over: line('M56,10Q66,8 66,0', '#c9652f', 3.5),
    }),
    dragoncarp: fishBody({
      back: '#3f9c8c',
      belly: '#f4e6c0',
      fin: '#e2694e',
      long: 46,
      tall: 29,
      tail: 'veil',
      crest: [-28, 18, 15],
      marks: scales('#2f7d70', [
        [-46, -8, 5],
        [-38, 2, 4],
      ]),
      over:
        at(18, -14, antler(P.gold), 'scale(.42)') +
        at(32, -10, antler(P.gold), 'scale(.42)') +
        line('M50,10C62,14 66,2 60,-6', P.gold, 3.5),
    }),
    boot:
      solid(
        blob('-30,-46 6,-50 12,-44 12,0 30,10 54,14 58,36 20,40 -30,38 -32,0'),
        '#7c5a44',
        line('M-40,-30H20', '#5d4232', 8) + line('M-40,34H64', '#4a3429', 12) + dot(-8, 4, 10, '#7f9e4c', 7),
      ) + line('M-30,-44C-44,-30 -36,-10 -46,6M6,-48C18,-40 14,-30 22,-22', '#5f8f4c', 5),
    bottle: at(
      0,
      0,
      solid(
        blob('-50,-18 -50,18 10,20 30,10 48,8 48,-8 30,-10 10,-20'),
        '#a9d6cb',
        solid(blob('-38,-9 -38,9 6,9 6,-9'), '#f6e6bf', line('M-16,-12V12', P.vermilion, 6), 3) +
          line('M-40,-14H8', '#fff', 4, 'opacity=".7"'),
      ) + solid(blob('44,-10 44,10 60,8 60,-8'), '#b07a4a', '', 3),
      'rotate(-24)',
    ),
    chest:
      solid(blob('-50,-6 -46,-34 -30,-42 30,-42 46,-34 50,-6'), '#a5623a', line('M-28,-50V0M28,-50V0', P.gold, 8)) +
      solid(
        blob('-50,-6,0 50,-6,0 48,38 40,42 -40,42 -48,38'),
        '#8a4f2e',
        line('M-28,-6V50M28,-6V50', P.gold, 8) + line('M-54,-4H54', P.goldDeep, 7),
      ) +
      solid(blob('-10,-14 10,-14 12,6 0,14 -12,6'), P.gold, dot(0, -3, 3.5, P.ink), 3),
  }).map(([name, drawing]) => [name, picture(drawing)]),
);
