// Words on ribbons.

import { fill, inTurn, soft } from '../kit/hand';
import { cut, grad, svg } from '../kit/style';
import { burst } from './glyphs';
import { inked, row } from './letters';
import { line, put } from './strokes';

/** The moves of companions by number: a new one is one entry here. */
export const moves = {
  11001: '挠一把',
  11002: '蹬腿',
  11003: '顶牛角',
  11004: '缩头',
  11005: '火星子',
  12001: '顺手牵鱼',
  12002: '醉竹拳',
  12003: '桃子雨',
  12004: '瞪眼',
  12005: '泼墨',
  12006: '逆水',
  13001: '须须茶',
  13002: '笑一个',
  13003: '呵气成霜',
  13004: '金毛护体',
  13005: '掀锅',
  13006: '俯冲',
  13007: '以静制动',
  14001: '漫天流火',
  14002: '一杵月光',
  14003: '算你倒霉',
  14004: '金鳞万点',
  14005: '百草回春',
  14006: '无声',
  14007: '暗流',
  15001: '雪里一点红',
  15002: '小满则盈',
  15003: '大梦一场',
  15004: '夜航',
  15005: '九万里',
  15006: '濯缨',
};
/** Words for what is gained. */
export const cards = {
  chuewujin: '除恶务尽',
  chouxinzhifei: '抽薪止沸',
  zhancaochugen: '斩草除根',
  shibangongbei: '事半功倍',
  bubugaosheng: '步步高升',
  tufeimengjin: '突飞猛进',
};
/** Titles by number; the first digit is the rank of the ribbon. */
export const titles = {
  101: '璇玑阁主',
  102: '昆仑阁主',
  103: '月桂阁主',
  104: '丹霞阁主',
  105: '玄铁阁主',
  201: '月华宫主',
  202: '瑶台宫主',
  203: '梧桐宫主',
  204: '云上宫主',
  205: '琉璃宫主',
  206: '七星宫主',
  301: '金乌殿主',
  302: '蓬莱殿主',
  303: '扶桑殿主',
  304: '乾坤殿主',
};
/**
 * A row is light, foot, rim and dark, in the order in which `ribbon` takes it apart. Rows match
 * `crests` by position: rank 3 reads index 2 in both, the gold colours and the sun, so a new rank
 * needs an entry in each.
 */
const ribbons = [
  ['#74b4e6', '#25578f', '#e2f2ff', '#12304f'],
  ['#b088da', '#58307f', '#f3e4ff', '#2d1547'],
  ['#f6cd62', '#b06f18', '#fff6cf', '#5a3208'],
] as const;
/** What hangs on a ribbon: clouds, lotus, sun. */
const crests = [
  '<path d="M-12,6A6,6 0 0 1 -8,-4A8,8 0 0 1 6,-6A5.6,5.6 0 0 1 12,6ZM-5,2Q-6,-3 -1,-3Q4,-2 1,2"/>',
  '<path d="M0,7C-5,2 -5,-6 0,-11C5,-6 5,2 0,7ZM-3,7C-12,6 -15,0 -15,-6C-9,-5 -5,0 -3,7ZM3,7C12,6 15,0 15,-6C9,-5 5,0 3,7Z"/>',
  `<path d="${burst(8, 12.4, 0.62)}"/><circle r="4.4" fill="#c9472f"/>`,
] as const;
/**
 * Ranks count from 1. The `id` names the gradient, and `url(#...)` looks it up in the whole
 * document, so ribbons shown inline on one page need different ids or they may take each other's
 * colours.
 */
export const ribbon = (text: string, rank: number, id: string) => {
  // The left end, with its notch at x 12. It runs on to x 42, under the body that begins at 22, so
  // no gap shows. The last triangle is the fold: the body ends at y 54, and what reaches down to
  // 59 stays visible.
  const [light, foot, rim, dark] = inTurn(ribbons, rank - 1),
    tail =
      fill(dark, 'M1,20H42V59H1L12,40Z') +
      fill(foot, 'M4,22H42V56H5L15,39Z') +
      line(rim, 1.2, 'M9,25H30M10,53H30', soft(0.5)) +
      fill(dark, 'M24,51L42,59V51Z');
  // Tails go first, so the body covers their inner ends. The mirrored one maps x to 220 - x,
  // taking 1 to 219. Crests at 26 and 194 are both 84 from the middle, 110.
  return svg(
    220,
    64,
    tail +
      `<g transform="translate(220 0) scale(-1 1)">${tail}</g>` +
      fill(dark, cut(22, 7, 176, 47, 10)) +
      fill(`url(#${id}f)`, cut(24, 9, 172, 43, 9)) +
      line(rim, 1.5, cut(28, 13, 164, 35, 7), soft(0.7)) +
      put(110, 32, inked(row(text, 34, 1.02), '#fffdf2', dark, 12)) +
      [26, 194].map(x => put(x, 31, `<g fill="${rim}" stroke="${dark}" stroke-width="2">${inTurn(crests, rank - 1)}</g>`, 0.86)).join(''),
    grad(`${id}f`, light, foot),
  );
};
