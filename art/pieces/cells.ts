// Item frames: colour climbs from stone to radiance, and the last six wear gold corners. The rim tells the quality; the ground
// is dark and quiet, so that a thing of the same colour stands out from it
import { cut, P, quality } from '../kit/style';
import { sign } from './marks';
import { sheet } from './sheet';
import { across, face, fill, line, lozenge, orb, put, rect, rim, soft, tones } from './strokes';
import { write } from './words';

export const cells = sheet();
const { add } = cells;

for (const [i, color] of quality.entries()) {
  add(
    `quality_${i}`,
    [112, 112],
    fill(P.ink, cut(2, 2, 108, 108, 14)) +
      fill('url(#q)', cut(5, 5, 102, 102, 13)) +
      fill('#2a2321', cut(11, 11, 90, 90, 10)) +
      fill('url(#in)', cut(11, 11, 90, 90, 10)) +
      fill('none', cut(11, 11, 90, 90, 10), rim('#211a17', 2)) +
      (i > 9
        ? [0, 90, 180, 270]
            .map(turn => fill('#ffd35c', 'M4,29V15L15,4H29L22,11H18L11,18V22Z', `${rim('#7a4c0e', 1.5)} transform="rotate(${turn} 56 56)"`))
            .join('')
        : ''),
    across('q', [0, '#fff5d8'], [0.22, color], [1, color]) + orb('in', 0.46, 0.72, [0, color, 0.2], [0.55, color, 0.34], [1, color, 0.95]),
  );
}
for (const [state, color, edge, body, dash] of [
  ['empty', '#d6c7a4', '#b59c6f', lozenge('#c3b18a', 56, 56, 15), ''],
  ['add', '#efe6cf', P.jade, sign('plus', 56, 56, P.jade, 1.8, 5), 'stroke-dasharray="13 9"'],
  ['locked', '#a99c82', '#86785d', sign('lock', 56, 55, '#f2e8d0', 1.8), ''],
] as const)
  add(
    `cell_${state}`,
    [112, 112],
    fill(color, cut(3, 3, 106, 106, 14)) + rect('#8d7650', 17, 6, 78, 5, soft(0.35)) + line(edge, 3, cut(4, 4, 104, 104, 13), dash) + body,
  );
add(
  'cell_on',
  [128, 128],
  (
    [
      ['#fff6d6', 8, 13],
      ['#e39a1f', 4, 9],
    ] as const
  )
    .map(
      ([color, thin, thick]) =>
        line(color, thin, cut(6, 6, 116, 116, 18)) +
        line(color, thick, 'M7,38V24L24,7H38M90,7H104L121,24V38M121,90V104L104,121H90M38,121H24L7,104V90'),
    )
    .join(''),
);
// What is taken or still closed stands back, and can be seen all the same.
add('cell_dim', [112, 112], fill('#172422', cut(2, 2, 108, 108, 14), soft(0.3)));

// ---- marks on a corner, seals across a card
for (const [name, tone, text, symbol] of [
  ['new', 'jade', '新', ''],
  ['hot', 'vermilion', '热', ''],
  ['ad', 'azure', '', 'play'],
  ['sold_out', 'dim', '售罄', ''],
  ['claimed', 'paper', '', 'tick'],
  ['limited', 'violet', '限', ''],
  ['locked', 'night', '', 'lock'],
  ['recommended', 'gold', '荐', ''],
  ['deployed', 'vermilion', '阵', ''],
] as const) {
  const w = text.length > 1 ? 68 : 42,
    [, , edge, deep] = tones[tone],
    color = tone === 'dim' ? '#574e3f' : tone === 'paper' ? P.jadeDeep : '#fffaf0';
  add(
    `mark_${name}`,
    [w, 38],
    fill(deep, `M10,3H${w - 2}V26L${w - 12},37H2V11Z`) +
      fill('url(#f)', `M10,1H${w - 2}V24L${w - 12},34H2V9Z`) +
      line(edge, 1.5, `M11,4H${w - 5}V23L${w - 13},31H5V10Z`, soft(0.6)) +
      (symbol ? sign(symbol, w / 2, 17.5, color, 0.82) : write(text, w / 2, 17.5, 25, color)),
    face(tones[tone]),
  );
}
for (const [name, text, tone] of [
  ['sold_out', '售罄', 'vermilion'],
  ['claimed', '已领', 'jade'],
  ['bought', '已购', 'jade'],
  // For the system's own words.
  ['done', '', 'jade'],
] as const)
  add(
    `seal_${name}`,
    [140, 92],
    put(
      70,
      46,
      fill(tones[tone][1], cut(-60, -31, 120, 62, 10), soft(0.95)) +
        line(tones[tone][2], 2.5, cut(-54, -25, 108, 50, 7)) +
        write(text, 0, 0, 42, '#fff6e4'),
      1,
      -10,
    ),
  );
