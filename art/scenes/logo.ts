import { at, down, fill, flat, line, many, paint, rect, rnd } from '../kit/landscape/canvas';
import { letter } from '../kit/landscape/things';
import { P } from '../kit/style';

/** The name of the game on a stroke of ink, with hook and seal: 700 x 320 on clear ground. Its letters are outlines: render it like any picture, no font is needed. */
export const logo = (prefix = 'logo'): string =>
  paint(prefix, 77, 700, 320, () => {
    const ink = '#14302d',
      word = (c: string, more = '') =>
        (
          [
            ['一', 104, 144, 160],
            ['竿', 246, 146, 198],
            ['江', 412, 160, 196],
            ['湖', 572, 146, 222],
          ] as const
        )
          .map(([a, x, y, s]) => letter(a, x, y, s, c, more))
          .join('');
    // a broad dry brush: bristles begin and end where they like
    const brush = many(30, (i, t) => {
      const u = t * 2 - 1,
        v = 176 + u * 78,
        a = 34 + u * u * 46 + rnd(-30, 26),
        b = 668 - u * u * 60 - rnd(0, 110) * (i % 3 ? 0.4 : 1);
      return line(`M${a},${v + 12}Q350,${v - 12} ${b},${v - 14}`, ink, rnd(5, 9), 'stroke-linecap="round"');
    });
    return (
      brush +
      fill(flat(28, 262, 5, 4) + flat(668, 96, 6, 5) + flat(686, 112, 3, 3) + flat(46, 278, 3, 2), ink) +
      word(ink, `stroke="${ink}" stroke-width="13" stroke-linejoin="round"`) +
      word(down('#fffdf4', '#fff0c8 .45', '#eebd58')) +
      line('M46,160V226', '#fff0c8', 2.2) +
      line('M46,232v26a15,15 0 0 0 30,0v-10l-9,9', P.gold, 5.5, 'stroke-linejoin="round" stroke-linecap="round"') +
      `<circle cx="46" cy="229" r="5" fill="none" stroke="${P.gold}" stroke-width="3.5"/>` +
      at(
        668,
        274,
        0.82,
        rect(-28, -28, 56, 56, '#c9371f', 'rx="7" transform="rotate(4)"') +
          rect(-23, -23, 46, 46, 'none', 'rx="4" stroke="#ffe9cf" stroke-width="2"') +
          letter('钓', 0, 0, 42, '#fff3e0'),
      )
    );
  }).replace(/\d*\.\d\d+/g, n => `${+(+n).toFixed(1)}`);
