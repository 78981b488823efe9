// People: one rig for all of them. Three-quarter view facing right, feet on the origin, a grown person about 240 high.

import { fill, line, mix, oval, soft } from '../kit/hand';
import type { Rig, RigPart } from '../kit/rig';
import { grad } from '../kit/style';
import type { Look, Point } from '../kit/types';
import { attacks } from './attacks';
import { builds } from './builds';
import { charms, chests, cloudlet, pads, skirts } from './clothes';
import { dark, deep, gold, pale, red, steel, wood } from './colours';
import { beards, marks, masks, moods } from './faces';
import { fishing } from './fishing';
import { hairs } from './hair';
import { hats } from './hats';
import { clip, type Home, type Joints, round } from './joints';
import { glide, motions } from './motions';
import { holds, still } from './stance';
import { trails } from './trails';
import { weapons } from './weapons';

/**
 * Recolours one base colour for a limb. The limb helpers take a Tone, so the same drawing serves
 * the near side with same and the far side with far.
 */
type Tone = (color: string) => string;
/** What a look names. */
const named = <T>(table: Readonly<Record<string, T>>, name: string): T => {
  const found = table[name];
  // An unknown name stops the build here. Otherwise the undefined entry would fail later, when it
  // is called or destructured, without saying which name was wrong.
  if (found === undefined) throw new Error(`Nobody drew ${name}`);
  return found;
};

/** A rig for one look. Shape: build, cut (a skirt), sleeve (cuff, wide, bare), hair, hat, mask, beard, mood, mark, chest, pads, charm, cloak, ribbon, halo, cloud, weapon. Colours: skin, flush, eyes, robe, fade, trim, belt, under, boots, inner, motif, metal and those ending in Color. */
export const person = (look: Look = {}): Rig => {
  // Later defaults read earlier ones, so the order counts: fade needs robe, and under needs both
  // cut and fade. A default fills in for undefined alone; null or an empty string from the look is
  // kept.
  const {
    build = 'man',
    skin = '#f6d3ac',
    flush = '#e2825c',
    mood = 'calm',
    hair = 'knot',
    hairColor = dark,
    robe = '#2f7f6c',
    fade = robe,
    trim = '#f1e3c0',
    belt = red,
    cut = 'tunic',
    under = cut === 'robe' ? deep(look.skirt ?? fade, 0.15) : '#5a6064',
    boots = '#3a3230',
    inner = '#fbf4e4',
    metal = '#93a3a8',
    sleeve = 'cuff',
    cloak,
    ribbon,
    halo,
    motif,
    weapon = 'sword',
  } = look;
  // The build gives three scales: w across, h along the body, g for the head. Weapons use k,
  // halfway between h and g, so h 1 and g 1.2 give 1.1. q is half the waist width, shared by
  // skirt, plate and body so that their edges meet.
  const [w, h, g] = named(builds, build),
    k = (h + g) / 2,
    arms = named(weapons, weapon),
    { attack = 'slash' } = arms,
    parts: RigPart[] = [],
    lady = build === 'woman' || look.lady,
    q = lady ? 16 : 20,
    face = named(moods, mood),
    style = named(hairs, hair)(hairColor, look.tie ?? belt);
  // Appends a part; the order of these calls is the order of the list, back to front. The first
  // scale goes into the drawing, the second into the offset, and the second follows the first
  // unless given. With w 1.1 and h 0.9 an offset of [-17, -60] is stored as [-18.7, -54]. Head
  // parts pass g, and the head itself adds [w, h] because its neck sits on the body.
  const add = (name: string, parent: string | null, [x, y]: Point, draw: string, [kx, ky] = [w, h], [px, py] = [kx, ky]) =>
    parts.push({
      name,
      parent,
      at: [round(x * px), round(y * py)],
      draw: draw && (kx !== 1 || ky !== 1) ? `<g transform="scale(${kx} ${ky})">${draw}</g>` : draw,
    });
  // Far skin leans towards a deep flush instead of simply darkening. The test compares strings, so
  // just the exact skin value takes that path; tan and the cloth colours go through deep.
  const tan = mix(skin, flush, 0.3),
    far = (c: string) => (c === skin ? mix(skin, deep(flush), 0.22) : deep(c, 0.22));
  // Returns a fill and the defs it depends on. The caller has to put the defs into the same
  // drawing, or the url would point at nothing. Equal colours need no gradient and give empty
  // defs.
  const paint = (from: string, to: string): readonly [fill: string, defs: string] => {
    // The # signs go because the id is used inside url(#...). Without look.id, '#2f7f6c' to
    // '#1a4a40' becomes figure2f7f6c1a4a40, so figures with the same two colours share an id for
    // the same gradient.
    const id = `${look.id ?? 'figure'}${from}${to}`.replaceAll('#', '');
    return from === to ? [from, ''] : [`url(#${id})`, `<defs>${grad(id, from, to)}</defs>`];
  };

  // Drawn hanging straight down from the shoulder, with the elbow at y 28, where the forearm is
  // attached. The shoulder pad comes last and lies over the sleeve.
  const arm = (tone: Tone, c = sleeve === 'bare' ? skin : robe) =>
    fill(tone(c), 'M-12,0A12,12 0 0 1 12,0L11.5,27A11.5,11.5 0 0 1 -11.5,27Z') +
    line(deep(tone(c)), 2, 'M11.4,0L11,25', soft(0.6)) +
    (look.pads ? named(pads, look.pads)(tone(look.padColor ?? (look.pads === 'plate' ? metal : trim))) : '');
  // The hand's centre is 29 below the elbow. The weapon is attached at that height, and solve in
  // joints.ts reaches for a grip with bones of 28 and 29, so these lengths must change together.
  const hand = (tone: Tone) => oval(tone(skin), 1, 29, 8.5) + line(tone(tan), 1.8, 'M-4,33Q1,36.5 6,33');
  // The default c is toned already, so it must not go through tone again; the other colours are
  // toned where they are used. A wide sleeve is built in layers: dark lining, hand, then outer
  // cloth, so the hand comes out of the opening.
  const fore = (tone: Tone, c = tone(sleeve === 'bare' ? skin : robe)) =>
    sleeve === 'wide'
      ? fill(deep(c, 0.45), 'M12,21C4,30 -18,32 -32,26L-20,18Z') +
        hand(tone) +
        fill(c, 'M-11.5,0A11.5,11.5 0 0 1 11.5,0L14,20C4,22 -16,26 -33,27C-27,18 -14,10 -11.5,0Z') +
        line(tone(trim), 4.5, 'M13,20C2,23 -16,26 -31,26')
      : hand(tone) +
        fill(c, 'M-11.5,0A11.5,11.5 0 0 1 11.5,0L9,23H-8.5Z') +
        fill(tone(look.cuff ?? belt), 'M-10,11H10.4L9,24H-8.5Z') +
        line(pale(look.cuff ?? belt, 0.4), 1.6, 'M-9,15H9.5M-8.6,20H9', soft(0.6));
  // The thigh is 32 long for the near leg and 30 for the far one, with 36 for the shin. solve in
  // joints.ts repeats these numbers to keep the feet planted, so a change here needs the same
  // change there. At scale 1 the near sole ends at -80 + 1 + 32 + 36 + 12 = 1, and the far one at
  // -5, a little higher for depth.
  const leg = (side: string, tone: Tone, at: Point, thigh: number) => {
    // solve still works out leg angles for a wisp and swings the skirt by them; clip then drops
    // the leg keys because the rig has no such joints.
    if (cut === 'wisp') return; // a ghost has no feet
    // The thigh ends in a half circle of radius 11 centred on the knee, and the shin begins with
    // the same one, so a bent knee shows no gap.
    add(`leg${side}`, 'hips', at, fill(tone(under), `M-9,-2C-9,-10 9,-10 9,-2L11,${thigh}A11,11 0 0 1 -11,${thigh}Z`));
    add(
      `shin${side}`,
      `leg${side}`,
      [0, thigh],
      fill(tone(under), 'M-11,0A11,11 0 0 1 11,0L10,18H-10Z') +
        fill(tone(boots), 'M-11.5,12Q0,16 11.5,12L10.5,36A10.5,10.5 0 0 1 -10.5,36Z'),
    );
    add(
      `foot${side}`,
      `shin${side}`,
      [0, 36],
      fill(tone(boots), 'M-10.5,-2A10.5,10.5 0 0 1 10.5,-2C15,0 22,2 23,8H-11Z') +
        fill(tone(pale(inner, 0.2)), 'M-11.5,7H23.5Q24,12 20,12H-9Q-12,12 -11.5,7Z'),
    );
  };
  const same = (c: string) => c;

  // Root and hips draw nothing; they are joints that carry the rest. Root is the ground point
  // between the feet, and moving the hips shifts the body while solve bends the legs to make up
  // for it.
  add('root', null, [0, 0], '');
  // Hangs on root rather than on the hips, so it stays level when the body leans or dips.
  if (look.cloud)
    add(
      'cloud',
      'root',
      [0, 0],
      fill(look.cloud, 'M-66,12C-80,0 -58,-14 -44,-7C-38,-20 -12,-20 -6,-9C4,-22 36,-20 40,-7C56,-14 74,-2 62,12C40,20 -40,20 -66,12Z') +
        line(deep(look.cloud, 0.3), 2.4, 'M-52,8C-62,4 -54,-6 -46,0M-14,8C-24,2 -14,-10 -5,-2M34,9C24,2 34,-9 44,0', soft(0.5)),
    );
  add('hips', 'root', [0, -80], '');
  // Comes before its parent, the head, to lie behind it, so code that reads parts cannot count on
  // a parent coming first. Twelve rays, 30 degrees apart, close the circle.
  if (halo)
    add(
      'halo',
      'head',
      [4, -44],
      oval(halo, 0, 0, 70, 70, soft(0.25)) +
        `<circle r="64" fill="none" stroke="${halo}" stroke-width="4"/>` +
        Array.from({ length: 12 }, (_, i) => fill(halo, 'M-5,-69Q-1,-76 0,-86Q1,-76 5,-69Z', ` transform="rotate(${i * 30})"`)).join(''),
      [g, g],
    );
  // A halo already fills the space behind the head, so the big loop is left out then and just the
  // two trailing ends are drawn.
  if (ribbon)
    add(
      'ribbon',
      'body',
      [0, -50],
      (halo
        ? ''
        : fill(ribbon, 'M-34,26C-96,-10 -88,-106 4,-110C96,-106 104,-10 40,26C92,-16 80,-94 4,-97C-72,-94 -84,-16 -34,26Z') +
          fill(deep(ribbon), 'M-62,-70C-40,-104 48,-106 70,-70C46,-98 -38,-96 -62,-70Z', soft(0.5))) +
        fill(
          ribbon,
          'M-36,14C-42,42 -76,42 -88,66C-96,84 -88,96 -104,110C-78,108 -76,90 -70,78C-60,60 -32,60 -26,24ZM40,14C48,40 74,44 84,64C92,80 86,92 100,104C76,104 72,88 66,76C58,62 36,54 32,24Z',
        ) +
        fill(deep(ribbon), 'M-36,14C-42,42 -76,42 -88,66C-74,52 -40,54 -30,20ZM40,14C48,40 74,44 84,64C72,52 44,50 36,20Z', soft(0.6)),
    );
  // Cloak, tail, sash, charm and ribbon are recognised by name in clip, which replaces their keys
  // with a spring motion. Renaming one here would leave it stiff.
  if (cloak)
    add(
      'cloak',
      'body',
      [-2, -66],
      fill(cloak, 'M-18,-4L24,-4C34,30 34,80 30,110C14,116 2,108 -14,116C-30,122 -44,110 -62,114C-50,70 -36,24 -18,-4Z') +
        fill(deep(cloak), 'M-18,-4L-4,-4C-14,40 -28,84 -30,117C-42,116 -50,111 -62,114C-50,70 -36,24 -18,-4Z'),
    );
  if (style.tail && style.at) add('tail', 'head', style.at, style.tail, [g, g]);
  add('armF', 'body', [19, -60], arm(far));
  add('foreF', 'armF', [0, 28], fore(far));
  // fade colours the skirt just when the look names no separate skirt colour. With look.skirt both
  // ends passed to paint are equal, so the cloth is plain and dn and df are empty.
  const s = named(skirts, cut)(q),
    cloth = look.skirt ?? robe,
    [pn, dn] = paint(cloth, look.skirt ? cloth : fade),
    [pf, df] = paint(far(cloth), far(look.skirt ? cloth : fade)),
    plated = look.chest === 'plate';
  leg('F', far, [13, -3], 30);
  // Follows its leg so that the skirt covers the thigh. Unless a pose sets it, solve turns it by
  // 0.45 of the leg's angle: a thigh at 40 degrees swings the cloth 18.
  add(
    'skirtF',
    'hips',
    [8, 0],
    df +
      fill(pf, s.far) +
      (s.farHem ? line(far(trim), 4.5, s.farHem) : '') +
      (motif ? cloudlet(far(motif), 14, cut === 'robe' ? 50 : 28, 0.8) : '') +
      (plated ? fill(far(metal), `M-14,-8H${q}C23,4 25,12 28,22Q12,30 -15,28Z`) + line(far(gold), 2.4, 'M27.5,22Q12,29 -14,27') : ''),
  );
  leg('N', same, [-12, 1], 32);
  // A robe is longer, so its clouds sit near y 52 and not near 30. The plate's rows are 9 wide
  // with dashes of 1.4 and gaps of 5.4; butt caps are needed because round ones would stick out
  // 4.5 at each end and close the gaps.
  add(
    'skirtN',
    'hips',
    [-6, 0],
    dn +
      fill(pn, s.near) +
      fill(deep(cloth), s.shade, soft(0.35)) +
      (s.hem ? line(trim, 5, s.hem) : '') +
      (motif
        ? (cut === 'robe'
            ? ([
                [-26, 52, 1],
                [2, 55, 0.9],
              ] as const)
            : ([
                [-17, 30, 0.8],
                [8, 32, 0.8],
              ] as const)
          )
            .map(([x, y, k]) => cloudlet(motif, x, y, k))
            .join('')
        : '') +
      (plated
        ? fill(metal, `M${-q},-8H${q + 2}C21,4 21,14 23,26Q-4,34 -30,25C-25,14 -22,2 ${-q},-8Z`) +
          line(deep(metal), 9, 'M-23,9Q0,15 20,9M-26,19Q-4,26 21,19', ' stroke-dasharray="1.4 5.4" style="stroke-linecap:butt"') +
          line(gold, 2.6, 'M22.5,25.5Q-4,33 -29,24.5')
        : ''),
  );
  // Half the width of the body's lower edge: 22 for a lady, 26 otherwise. A lady with a skirt
  // colour gets a dress, whose cloth and belt rise to the chest, and the sash moves up with them.
  const a = q + 6,
    dress = look.skirt && lady;
  // Layers go from robe to collar to dress to chest pieces to belt. look.chest may be missing, one
  // name or a list; flat turns all three into a list, and empty entries draw nothing.
  add(
    'body',
    'hips',
    [0, 0],
    fill(robe, `M-25,-54C-26,-70 -12,-76 2,-76C16,-76 28,-70 28,-54C29,-36 ${a},-22 ${a + 1},0Q0,8 ${-a},0C${3 - a},-22 -25,-36 -25,-54Z`) +
      fill(deep(robe), `M-25,-54C-25,-66 -18,-73 -9,-75C-12,-50 -12,-20 -8,3Q-14,2 ${-a},0C${3 - a},-22 -25,-36 -25,-54Z`, soft(0.45)) +
      fill(inner, 'M-8,-77L9,-50L19,-77Z') +
      fill(deep(inner), 'M-8,-77L-4,-70Q8,-64 17,-71L19,-77Z', soft(0.7)) +
      line(trim, 7, 'M-9,-74L8,-50') +
      line(trim, 7, 'M19,-74C17,-54 4,-36 -13,-8') +
      (dress
        ? fill(cloth, `M-25,-42Q2,-34 28,-42C27,-26 ${a},-14 ${a + 1},0Q0,8 ${-a},0C${2 - a},-14 -24,-28 -25,-42Z`) +
          fill(deep(cloth), `M-25,-42L-10,-38C-12,-24 -12,-10 -10,3Q-16,2 ${-a},0C${2 - a},-14 -24,-28 -25,-42Z`, soft(0.35)) +
          fill(belt, `M-25.5,-46Q2,-38 28.5,-46L28,-37Q2,-29 -25,-37Z`)
        : '') +
      [look.chest]
        .flat()
        .map(c => (c ? named(chests, c)(c === 'plate' ? metal : look.chestColor) : ''))
        .join('') +
      (dress
        ? ''
        : fill(belt, `M${-a},-13Q0,-5 ${a + 1},-13V0Q0,8 ${-a - 0.5},0Z`) +
          line(pale(belt, 0.5), 1.5, `M${1 - a},-9.5Q0,-1.5 ${a},-9.5`, soft(0.6)) +
          (look.buckle ? oval(deep(look.buckle), 9, -3, 8.5, 7) + oval(look.buckle, 9, -4, 7.5, 6) : '')),
  );
  // The tie hangs from the belt, so it starts at the chest on a dress and at the hips otherwise. A
  // buckle takes the place of the knot.
  add(
    'sash',
    dress ? 'body' : 'hips',
    [10, dress ? -38 : -3],
    fill(deep(belt, 0.15), 'M-2,0C0,14 -2,26 2,40L10,38C6,26 7,14 6,0Z') +
      fill(belt, 'M-6,0C-8,12 -12,20 -12,32L-4,34C-3,22 2,12 4,0Z') +
      (look.buckle ? '' : fill(belt, 'M-8,-7H8L6,5H-6Z')),
  );
  if (look.charm) add('charm', 'hips', look.charm === 'basket' ? [-22, 0] : [21, 2], named(charms, look.charm)(), [g, g], [w, h]);
  const bald = hair === 'none';
  // Back hair goes under the face, while beard, front hair and mask follow the features in that
  // order, so a mask covers them. A bald head gets a larger skull outline instead of back hair.
  add(
    'head',
    'body',
    [2, -70],
    (bald
      ? ''
      : fill(deep(hairColor, 0.25), 'M-34,-34C-38,-66 -16,-82 6,-82C32,-82 46,-62 42,-36C40,-14 20,-4 2,-4C-18,-4 -32,-14 -34,-34Z')) +
      fill(
        skin,
        bald
          ? 'M-34,-40C-36,-66 -14,-77 6,-77C28,-77 43,-62 42,-38C42,-24 37,-12 25,-5C17,0 7,1 -3,-3C-20,-7 -32,-20 -34,-40Z'
          : 'M-26,-38C-28,-62 -8,-72 8,-72C28,-72 40,-58 40,-38C41,-24 36,-12 25,-5C17,0 7,1 -3,-3C-18,-8 -25,-20 -26,-38Z',
      ) +
      (bald
        ? fill(tan, 'M-34,-40C-35,-60 -22,-72 -8,-76C-24,-60 -22,-24 -8,-5C-22,-10 -32,-22 -34,-40Z', soft(0.35))
        : fill(
            tan,
            'M-17,-24C-16,-32 -15,-38 -12,-44C-3,-50 12,-52 22,-61C32,-58 38,-50 41,-38L40,-33C37,-44 31,-51 23,-55C13,-47 0,-45 -7,-40C-11,-35 -12,-30 -13,-22Z',
            soft(0.7),
          )) +
      oval(skin, -23, -27, 7, 8.5) +
      line(tan, 2.2, 'M-26,-30Q-20,-30 -21,-23') +
      oval(flush, -6, -18, 6, 3.6, soft(0.35)) +
      oval(flush, 31, -18, 4.5, 3.6, soft(0.35)) +
      line(lady ? '#c4423a' : mix(tan, '#5a2418', 0.6), lady ? 3 : 2.4, face.mouth) +
      line(look.browColor ?? hairColor, lady ? 2 : 2.8, face.brows, ' transform="translate(14 -28)"') +
      (look.mark ? named(marks, look.mark)(look.markColor) : '') +
      (look.beard ? named(beards, look.beard)(look.beardColor ?? hairColor) : '') +
      style.front +
      (look.mask ? named(masks, look.mask)(look.maskColor) : ''),
    [g, g],
    [w, h],
  );
  // The eyes are a part of their own, added after the head, so they would show on top of a mask;
  // fox and iron therefore blank them. The empty part stays, because portrait.ts centres on it. A
  // heavy lid is skin down to y -2.5 over an eye that reaches from -5.4 to 5.4.
  add(
    'eyes',
    'head',
    [14, -28],
    ['fox', 'iron'].includes(look.mask ?? '')
      ? ''
      : face.shut
        ? line(dark, 3, 'M-17,2Q-12,-4 -7,2M6,2Q11,-4 15,2')
        : (
            [
              [-12, 4],
              [11, 3.6],
            ] as const
          )
            .map(([x, r]) => oval(look.eyes ?? '#2b211b', x, 0, r, 5.4) + oval('#fff', x + 1.2, -2, 1.3))
            .join('') +
          (face.lid ? fill(skin, 'M-18,-7H-6V-2.5H-18ZM5,-7H17V-2.5H5Z') + line(dark, 2, 'M-17,-2.5H-7M6,-2.5H15.5') : '') +
          (lady ? line(dark, 2, 'M-18,-3Q-13,-7 -8,-5M7,-5Q12,-7 16.5,-3.5') : ''),
    [g, g],
  );
  // Hair that goes over the head shares this part with the hats, so it can exist without a hat.
  // Several hats stack in the order of the list.
  if (look.hat || style.over)
    add(
      'hat',
      'head',
      [0, 0],
      (style.over ?? '') +
        [look.hat ?? []]
          .flat()
          .map(name => named(hats, name)(look.hatColor))
          .join(''),
      [g, g],
    );
  // The bow goes on the far forearm, and rig.hand below must name the same side, since solve
  // subtracts that arm's turns to hold the aim. The blade colour is passed twice, with and without
  // the steel fallback, so that a weapon can have its own default.
  if (arms.draw) add('weapon', weapon === 'bow' ? 'foreF' : 'foreN', [1, 29], arms.draw(look.blade ?? steel, look.blade), [k, k], [w, h]);
  if (weapon === 'bow') {
    // Drawn at full stretch, 34 back; solve squeezes it sideways by pull, so half a pull puts the
    // middle at -17, where the arrow and the drawing hand also go. The stroke does not scale, or
    // the string would thin out as it straightens.
    add('string', 'weapon', [-16, 0], line('#fff8e2', 1.8, 'M0,-61L-34,0L0,61', ' vector-effect="non-scaling-stroke"'), [k, k]);
    add(
      'arrow',
      'weapon',
      [-16, 0],
      line(wood, 3, 'M0,0H62') + fill(steel, 'M60,-5L74,0L60,5Z') + fill(red, 'M0,-1L-6,-6H8L14,0L8,6H-6L0,1Z'),
      [k, k],
    );
  }
  if (weapon === 'rod') {
    // The handle drawn in weapons.ts ends at x 64, and each piece starts where the one before it
    // ends. solve gives all three the same turn, so 5 degrees each add up to 15 at the tip.
    add('rod', 'weapon', [64, 0], line('#b98545', 4, 'M0,0H36'), [k, k]);
    add('rod2', 'rod', [36, 0], line('#c8985a', 3.2, 'M0,0H34'), [k, k]);
    add('rod3', 'rod2', [34, 0], line('#d8ad6c', 2.2, 'M0,0H34'), [k, k]);
    // Draws nothing. Its presence makes solve turn it until the line points at the float, whatever
    // the rod's angle.
    add('tip', 'rod3', [34, 0], '', [k, k]);
    // Exactly 100 long and kept at scale 1, because solve stretches it by distance / 100: a float
    // 150 away gives scaleY 1.5. Another scale would part the line from the float.
    add('line', 'tip', [0, 0], `<path d="M0,0V100" stroke="#fffbe8" stroke-width="1.5" opacity=".9"/>`, [1, 1]);
    add(
      'float',
      'tip',
      [0, 0],
      oval('#fff6e4', 0, 1, 5.5, 7) + fill('#d8331d', 'M-5.5,0A5.5,7 0 0 1 5.5,0Z') + line(dark, 1.6, 'M0,-6V-11'),
      [1, 1],
    );
    add(
      'catch',
      'float',
      [0, 16],
      oval('#ffe9a0', 0, 0, 30, 30, soft(0.35)) +
        oval('#ffe08a', 0, 0, 19, 19, soft(0.6)) +
        fill('#fffbe8', 'M0,-26L5,-6L26,0L5,6L0,26L-5,6L-26,0L-5,-6Z') +
        oval(gold, 0, 0, 7) +
        oval('#fff', -2, -2, 2.4),
      [1, 1],
    );
  }
  add('armN', 'body', [-17, -60], arm(same));
  add('foreN', 'armN', [0, 28], fore(same));
  // Scaled by h both ways, so the arcs do not flatten on a wide build. The attack name has to
  // exist in trails as well as in attacks.
  add('trail', 'hips', [0, -54], named(trails, attack)(pale(look.blade ?? steel, 0.4)), [h, h]);

  // Must come after the last add call: solve learns from the joints present whether there is a
  // weapon, a string or a line to work out. The offsets are scaled already.
  const rig: Joints = {
      size: h,
      reach: k,
      hand: weapon === 'bow' ? 'F' : 'N',
      joint: Object.fromEntries(parts.map(part => [part.name, part.at])),
    },
    home: Home = { ...still, ...holds[weapon] };
  // Later entries win: gliding replaces the usual move, and the fishing motions replace whatever
  // shares their names. Each entry makes its frames from the home stance, and clip turns them into
  // keys for this rig's joints.
  const animations = Object.fromEntries(
    Object.entries({
      ...motions,
      attack: named(attacks, attack),
      ...(look.cloud || cut === 'wisp' ? { move: glide } : {}),
      ...(weapon === 'rod' ? fishing : {}),
    }).map(([name, make]) => [name, clip(rig, make(home))]),
  );
  // Points are offsets on a named part, scaled like its drawing. A tip of 98 with k 1.1 puts the
  // bullet 107.8 along the weapon; with nothing drawn it starts just past the near hand.
  return {
    parts,
    points: {
      bottom: ['root', 0, 0],
      center: ['body', 0, -40 * h],
      top: ['head', 6 * g, -100 * g],
      bullet: arms.draw ? ['weapon', arms.tip * k, 0] : ['foreN', 0, 34 * h],
      ...(weapon === 'rod' ? { hook: ['float', 0, 16] } : {}),
    },
    animations,
  };
};
