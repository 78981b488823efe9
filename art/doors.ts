/** What lies behind the doors of the hub's lists: a place that comes out of the paper, and who waits there. */
import { drawn } from './catalog';
import { pose } from './kit/rig';
import { cut, P, svg } from './kit/style';
import { drawnFigure } from './looks';
import type { Picture } from './recipe';
import { grounds, scenes } from './scenes';

const width = 646;
const height = 152;
/** What lies wholly outside a sheet cannot be drawn: so a door is cut from one that holds the whole scene. */
const [beside, above] = [200, 1300];
/** The left is left to words. */
const window = 470;

const places: Readonly<Record<string, (id: string) => string>> = { ...scenes, ...grounds };

/** Who stands where in the scene, in its own measure; a negative size looks to the left. */
type Guest = readonly [figure: string, x: number, y: number, size: number];

const door = (scene: string, middle: number, wide: number, guests: readonly Guest[] = []): Picture => {
  const id = `door-${scene}`;
  const tall = (wide * height) / window;
  const people = guests.map(
    ([figure, x, y, size]) =>
      `<g transform="translate(${x} ${y}) scale(${size} ${Math.abs(size)})">${pose(drawnFigure(figure, '1'), 'stand', 0.2)}</g>`,
  );
  const view = `<svg x="${width - window}" width="${window}" height="${height}" viewBox="${375 - wide / 2} ${middle - tall / 2} ${wide} ${tall}">${places[scene]?.(id) ?? ''}${people.join('')}</svg>`;
  const edge = (inset: number, corner: number) => cut(inset, inset, width - 2 * inset, height - 2 * inset, corner);
  const body = `<path d="${edge(0, 14)}" fill="${P.nightDeep}"/><path d="${edge(2.5, 12.5)}" fill="#fdf6e3"/><g clip-path="url(#${id}-cut)">${view}<rect width="${width}" height="${height}" fill="url(#${id}-dark)"/></g><path d="${edge(4, 11)}" fill="none" stroke="${P.gold}" stroke-width="2"/>`;
  const sheet = svg(
    width + 2 * beside,
    height + 2 * above,
    `<g transform="translate(${beside} ${above})">${body}</g>`,
    `<clipPath id="${id}-cut"><path d="${edge(4, 11)}"/></clipPath><linearGradient id="${id}-dark"><stop offset="${(width - window) / width}" stop-color="#fdf6e3"/><stop offset=".62" stop-color="#fdf6e3" stop-opacity="0"/></linearGradient>`,
  );
  return { ...drawn(sheet), width, height, part: [beside, above, width, height] };
};

/** By the names that the lists ask for: challenges, then the places at home. */
export const doors: Readonly<Record<string, () => Picture>> = {
  frame_doufa: () =>
    door('arena', 770, 560, [
      ['js_hero_4', 350, 868, 0.68],
      ['ren_general', 525, 868, -0.68],
    ]),
  frame_tiaozhanyaowang: () => door('tribulation', 560, 600, [['yg_demon', 450, 680, 0.95]]),
  frame_yishouruqin: () =>
    door('siegeWall', 800, 600, [
      ['ren_witch', 380, 900, 0.7],
      ['ren_demon', 500, 910, 0.74],
    ]),
  frame_zhenyaota: () => door('rapidsTower', 710, 700, [['yg_crab', 580, 822, 0.62]]),
  frame_qunyingbang: () => door('challengePeak', 470, 560, [['js_heroine_6', 520, 560, 0.6]]),
  frame_shengjiangyiji: () => door('ruinedTower', 700, 640, [['ren_dragon', 560, 820, -0.7]]),
  frame_longmenbiaoju: () =>
    door('escortYard', 750, 620, [
      ['zq_donkey', 400, 828, 0.62],
      ['ren_guard', 520, 828, 0.66],
      ['ren_archer', 605, 828, 0.66],
    ]),
  frame_qianchuibailian: () => door('bg_ruin', 750, 620, [['ren_smith', 530, 828, 0.68]]),
  frame_shouyou: () =>
    door('petGarden', 740, 620, [
      ['cw_panda', 420, 818, 0.8],
      ['cw_hare', 510, 818, 0.8],
      ['cw_fox', 605, 818, 0.8],
    ]),
  frame_xiangong: () => door('palaceOfFame', 650, 620, [['js_heroine_6', 520, 726, 0.64]]),
  frame_baixiangge: () =>
    door('recruitInn', 750, 620, [
      ['js_hero_2', 390, 828, 0.64],
      ['js_heroine_4', 465, 828, 0.64],
      ['js_hero_5', 540, 828, 0.64],
      ['js_heroine_6', 615, 828, 0.62],
    ]),
  frame_xingnang: () => door('treasureVault', 780, 620, [['cw_turtle', 560, 856, 0.8]]),
};
