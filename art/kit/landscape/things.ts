/*
 * Draws the movable things of a scene as SVG text: lights, flags, vessels, a boat, a fence and
 * fireworks. Most bodies are stamps around a local origin, while the glow of a light is drawn
 * beforehand as a separate oval, behind the body. Larger things call smaller ones: a garland and a
 * boat hang lanterns, a brazier sets a flame into its bowl. Sizes are given by k, and offsets
 * outside a stamp must be multiplied by it by hand.
 */
import { P } from '../style';
import { across, at, dark, down, fill, glow, light, line, many, oval, rect, stamp } from './canvas';
import { letters } from './letters';

/**
 * The origin is the top of the paper body, with the cord reaching 14 above it. The glow stays out
 * of the stamp, so lit and unlit lanterns share one shape.
 */
export const lantern = (x: number, y: number, k = 1, lit = 1) =>
  (lit ? oval(x, y + 24 * k, 76 * k, 76 * k, glow('#ffcf7a88', '#ffb04a00')) : '') +
  stamp(
    line('M0,-14V0M0,46V60', '#8a5a1c', 2.5) +
      oval(0, 23, 27, 23, across('#e8573a', '#f58a52 .4', '#a52a1a')) +
      line('M0,1C-18,8 -18,38 0,45M0,1C18,8 18,38 0,45M0,1V45', '#8f2417', 1.6, 'opacity=".7"') +
      rect(-11, -3, 22, 6, P.gold, 'rx="2"') +
      rect(-11, 43, 22, 6, P.gold, 'rx="2"') +
      fill('M-5,58H5L7,82H-7Z', '#c9472f'),
    x,
    y,
    k,
  );
// lanterns on a sagging line from (x, y) to (u, v)
export const garland = (x: number, y: number, u: number, v: number, sag: number, n: number, k: number, lit = 1, c = '#10202a') =>
  line(`M${x},${y}Q${(x + u) / 2},${(y + v) / 2 + sag * 2} ${u},${v}`, c, 3) +
  many(n, i => {
    // Half a step in from the ends: four lanterns hang at 0.125, 0.375, 0.625 and 0.875 of the
    // line.
    const t = (i + 0.5) / n,
      s = 1 - t;
    // The same quadratic curve as the line, multiplied out. Its control point lies 2 × sag below
    // the middle, which lowers the curve there by sag itself. The added 13k brings the top of the
    // cord to the line, so a change to either formula has to be made in both.
    return lantern(s * s * x + s * t * (x + u) + t * t * u, s * s * y + s * t * (y + v + sag * 4) + t * t * v + 13 * k, k, lit);
  });
/**
 * Centres a field of 200 by 200 on (x, y); a size of 74 gives a scale of 0.37. A sign without an
 * outline leaves an empty path.
 */
export const letter = (sign: string, x: number, y: number, size: number, c: string, more = '') =>
  at(x - size / 2, y - size / 2, size / 200, fill(letters[sign] ?? '', c, more));
/**
 * way is 1 or -1 and turns the cloth to the right or left of the pole. It is worked into the
 * coordinates instead of the scale, because mirroring the group would mirror the sign as well. The
 * colours are reversed along with it, which keeps the dark edge at the pole.
 */
export const flag = (x: number, y: number, k: number, c = P.vermilion, sign = '', way = 1) =>
  at(
    x,
    y,
    k,
    line('M0,0V-246', '#5a3d26', 7) +
      oval(0, -250, 6, 8, P.gold) +
      fill(
        `M${4 * way},-232q${22 * way},-10 ${44 * way},0t${44 * way},0V-98q${-22 * way},10 ${-44 * way},0t${-44 * way},0Z`,
        across(...(way > 0 ? [dark(c, 0.2), c, light(c, 0.15), c] : [c, light(c, 0.15), c, dark(c, 0.2)])),
      ) +
      line(`M${12 * way},-224q${18 * way},-8 ${36 * way},0t${36 * way},0V-106q${-18 * way},8 ${-36 * way},0t${-36 * way},0Z`, P.gold, 2.5) +
      (sign ? letter(sign, 48 * way, -165, 74, '#fff0cf') : ''),
  );
/**
 * The origin is the foot of the flame, and the glow is centred 20k above it.
 */
export const flame = (x: number, y: number, k: number) =>
  oval(x, y - 20 * k, 90 * k, 90 * k, glow('#ffc76a99', '#ff9a3a00')) +
  stamp(
    fill('M0,0C-22,0 -24,-20 -14,-34C-10,-24 -6,-24 -4,-30C-8,-46 4,-56 8,-64C10,-48 26,-36 22,-16C20,-4 12,0 0,0Z', '#f0803a') +
      fill('M2,0C-12,0 -12,-14 -4,-22C0,-14 4,-20 6,-32C16,-20 16,0 2,0Z', '#ffdf8a'),
    x,
    y,
    k,
  );
/**
 * The flame goes first and starts at the lower edge of the rim, so the rim drawn over it hides its
 * foot.
 */
export const brazier = (x: number, y: number, k: number) =>
  flame(x, y - 62 * k, k) +
  stamp(
    fill('M-20,-40L-30,0H-22L-8,-38ZM20,-40L30,0H22L8,-38ZM-4,-40H4V-4H-4Z', '#4a3520') +
      fill('M-38,-66H38C34,-44 20,-34 0,-34S-34,-44 -38,-66Z', across('#c9953c', '#7a5218')) +
      rect(-42, -70, 84, 8, '#e2b454', 'rx="3"'),
    x,
    y,
    k,
  );
export const jar = (x: number, y: number, k: number, c = '#7a4a2e') =>
  stamp(
    fill('M-18,0C-36,-14 -34,-50 -16,-62H16C34,-50 36,-14 18,0Z', across(light(c, 0.25), `${c} .4`, dark(c, 0.3))) +
      fill('M-18,-74H18L20,-60H-20Z', '#c9472f') +
      fill('M0,-48L15,-33L0,-18L-15,-33Z', '#f3e2ba'),
    x,
    y,
    k,
  );
/**
 * The frame comes after the diagonal boards to cover their ends, and the light upper edge comes
 * last.
 */
export const crate = (x: number, y: number, k: number, c = '#a87a48') =>
  stamp(
    rect(-34, -56, 68, 56, c) +
      line('M-34,-56L34,0M34,-56L-34,0', dark(c, 0.25), 7) +
      line('M-31,-53H31V-3H-31Z', dark(c, 0.35), 6) +
      line('M-34,-56H34', light(c, 0.4), 3),
    x,
    y,
    k,
  );
/**
 * The nails are a dashed ring: dashes of 0.1 with round caps become dots, and 370.7 around divided
 * by 15.5 gives about 24 of them.
 */
export const drum = (x: number, y: number, k: number) =>
  stamp(
    line('M-40,0L-22,-50M40,0L22,-50M-46,-2H46', '#4a3122', 9) +
      oval(0, -96, 66, 66, down('#d65a3e', '#8f2b1b')) +
      oval(0, -96, 52, 52, down('#fbf0d6', '#dcc69a')) +
      `<circle cy="-96" r="59" fill="none" stroke="${P.gold}" stroke-width="5" stroke-dasharray=".1 15.4" stroke-linecap="round"/>` +
      fill('M0,-96m-20,0a20,20 0 0 1 40,0a10,10 0 0 1 -20,0a10,10 0 0 0 -20,0Z', '#c9472f'),
    x,
    y,
    k,
  );
/**
 * The hull is painted after the canopy and covers its foot. The lantern is placed inside the
 * group, so its 0.42 is multiplied by k.
 */
export const boat = (x: number, y: number, k: number) =>
  at(
    x,
    y,
    k,
    oval(0, 16, 130, 9, '#12302f', 'opacity=".3"') +
      fill('M-46,2C-44,-52 44,-52 46,2Z', across('#c79c58', '#8f6a36')) +
      line('M-30,-6C-28,-40 -14,-42 -10,-42M-8,-6C-8,-30 0,-44 4,-44M16,-6C18,-30 20,-40 18,-42', '#6e4f26', 2.5) +
      fill('M-128,-22C-80,4 80,4 132,-26C118,6 84,18 0,18S-110,8 -128,-22Z', '#4c3120') +
      fill('M-128,-22C-80,4 80,4 132,-26L128,-16C80,12 -80,10 -122,-12Z', '#8a5c34') +
      line('M-100,-12V-70', '#4c3120', 4) +
      lantern(-100, -66, 0.42),
  );
/**
 * Posts stand 44k apart, starting at x: w = 440 gives 11. Their number is rounded, so with another
 * width the last one may miss the end of the rails by up to 22k.
 */
export const fence = (x: number, y: number, w: number, k = 1, c = '#a57c4e') =>
  line(`M${x},${y - 44 * k}h${w}M${x},${y - 22 * k}h${w}`, dark(c, 0.15), 8 * k) +
  many(Math.round(w / 44 / k) + 1, i =>
    rect(x + i * 44 * k - 5 * k, y - 60 * k, 10 * k, 60 * k, across(light(c, 0.25), dark(c, 0.2)), `rx="${3 * k}"`),
  );
/**
 * An outer ring of 18 rays and an inner, lighter one of 12 at 0.62 of the reach. The dashes have
 * fixed lengths and end in a gap of 200, so with r = 100 an outer ray shows about 37 of its 65
 * units, whatever follows being blank.
 */
export const burst = (x: number, y: number, r: number, c: string) =>
  oval(x, y, r * 1.5, r * 1.5, glow(`${c}66`, `${c}00`)) +
  (
    [
      [1, 18, c, 4],
      [0.62, 12, light(c, 0.6), 3],
    ] as const
  )
    .map(([k, n, f, w]) =>
      line(
        many(n, i => {
          const a = (i / n) * 6.283,
            p = Math.cos(a) * r * k,
            q = Math.sin(a) * r * k;
          // A ray begins at 0.35 of its reach and its tip sinks by 0.08r, as if the sparks were
          // already falling.
          return `M${x + p * 0.35},${y + q * 0.35}Q${x + p * 0.8},${y + q * 0.8} ${x + p},${y + q + r * 0.08}`;
        }),
        f,
        w,
        'stroke-linecap="round" stroke-dasharray="14 7 6 7 3 200"',
      ),
    )
    .join('');
/**
 * Petals are stacked from the back forwards, with the flame last; the pale oval under them is the
 * light on the water.
 */
export const afloat = (x: number, y: number, k: number) =>
  oval(x, y - 8 * k, 70 * k, 46 * k, glow('#ffd98a99', '#ffb04a00')) +
  stamp(
    oval(0, 6, 30, 6, '#ffcf8a', 'opacity=".4"') +
      fill('M-26,-4C-18,8 18,8 26,-4L16,-2L12,-14L0,-4L-12,-14L-16,-2Z', '#e58d95') +
      fill('M-16,2C-10,-10 -6,-12 0,-16C6,-12 10,-10 16,2C8,6 -8,6 -16,2Z', '#f9c7c2') +
      fill('M0,-12C-7,-16 -3,-24 0,-30C3,-24 7,-16 0,-12Z', '#ffdf8a'),
    x,
    y,
    k,
  );
