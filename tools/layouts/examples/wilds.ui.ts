/** The battlefield of the eight wilds with everybody on it: npm run gallery tools/layouts/examples/wilds.ui.ts */
import { enemyFigure, friendFigure, marker, ownFigure, selection } from '../../../src/crossserver/wilds/cells.ui';
import { battlefield } from '../../../src/crossserver/wilds/LyConquestSeekMain.ui';
import { fieldMap } from '../../../src/crossserver/wilds/LyConquestSeekMap.ui';
import { layout, use } from '../../../src/kit/pieces';

/**
 * Turns the point where a figure should stand into the corner of its cell, 125 further left and
 * up: at(150, 510) gives 25, 385.
 */
const at = (x: number, y: number) => ({ x: x - 125, y: y - 125 });
/**
 * The larger enemy is scaled about its middle, so it grows evenly to all sides and stays on its
 * point.
 */
const figures = [
  use(enemyFigure, { ...at(150, 510), sample: { img_icon: 'round_yg_lord_1', label_name: '乱贼12' } }),
  use(enemyFigure, { ...at(606, 560), sample: { img_icon: 'round_js_hero_5_1', label_name: '燕北归', img_iconFrame: 'head_6' } }),
  use(friendFigure, { ...at(240, 850), sample: { img_iconFrame: 'head_4' } }),
  use(enemyFigure, { ...at(590, 850), scale: 1.5, pivot: [0.5, 0.5], sample: { img_icon: 'round_yg_serpent_1', label_name: '江洋大盗3' } }),
  use(ownFigure, { ...at(375, 667), sample: { img_iconFrame: 'head_5' } }),
];
/**
 * Takes the marker's offset of 110 and 74 off the point as it is and scales without a pivot of its
 * own: spot('yuanbigguai', 700, 800, 10) lies at 590, 726.
 */
const spot = (icon: string, x: number, y: number, scale: number) =>
  use(marker, { x: x - 110, y: y - 74, scale, sample: { icon: `ui://LyConquestSeek/frame_${icon}` } });
const near = [
  spot('yuanbigguai', 700, 800, 10),
  spot('yuanbigguai', 2000, 1500, 10),
  spot('yuanbigguai', 400, 1400, 10),
  spot('yuanbigred', 1700, 600, 10),
  spot('yuanbigblue', 1100, 1500, 10),
  spot('xiaoguai2', 1900, 1100, 5),
  spot('shouling2', 600, 500, 5),
];

export const fight = layout('LyConquestSeek', 'Battlefield', battlefield(figures, near));

/**
 * Here the point is given in the units of the small map and is multiplied by 2.5 before the offset
 * comes off: 140, 290 becomes 240, 651. The marker grows about its middle, so the offset stays
 * unscaled.
 */
const seen = (icon: string, x: number, y: number, words = '') =>
  use(marker, {
    x: x * 2.5 - 110,
    y: y * 2.5 - 74,
    scale: 2.5,
    pivot: [0.5, 0.5],
    sample: { icon: `ui://LyConquestSeek/frame_${icon}`, title: words },
  });
/**
 * The selection comes last and has its pivot at the middle of its lower edge, so that scaling
 * leaves its foot in place.
 */
const marks = [
  seen('xiaoguai', 140, 290),
  seen('xiaoguai', 620, 250),
  seen('xiaoguai', 560, 860),
  seen('xiaoguai', 230, 960),
  seen('shouling', 420, 430, '幕后真凶'),
  seen('diren2', 300, 560),
  seen('diren2', 640, 600),
  seen('diren2', 90, 700),
  seen('diren2', 480, 1010),
  seen('duiyou2', 350, 760),
  seen('duiyou2', 190, 480),
  use(selection, { x: 500 * 2.5 - 34, y: 690 * 2.5 - 82, scale: 2.5, pivot: [0.5, 1] }),
];
export const map = layout('LyConquestSeek', 'FieldMap', fieldMap(marks));
