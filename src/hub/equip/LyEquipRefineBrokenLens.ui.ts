/*
 * Lays out the window of bonuses: two totals on top and a scrolling list of rows below. In a row
 * the activate button and the seal share one frame, and the code shows one of them.
 */
import {
  button,
  close,
  column,
  cover,
  frame,
  haloed,
  layout,
  list,
  loader,
  name,
  note,
  over,
  paper,
  row,
  scene,
  seal,
  text,
  title,
} from '../../kit/pieces';

/** One bonus, and from which phase on it can be had. */
const bonus = row(
  { width: 622, height: 108, back: 'row', pad: [0, 20], gap: 18 },
  { loader_icon: loader({ size: 72, sample: 'passive_2103' }) },
  column(
    { grow: 1, gap: 8 },
    { label_desc: name('', { ...haloed, size: 30, markup: true, sample: '最终减伤 +2%' }) },
    { label_tj: note('', { sample: '突破到2段' }) },
  ),
  frame({ width: 150, height: 90 }, { btn_act: button('jade', '激活', { width: 150 }), img_a: seal('claimed', { height: 76 }) }),
);

/**
 * The words take just the width they need, so the number follows closely.
 */
const total = (words: string) => text(words, { size: 26, color: 'note', fit: 'grow' });

/**
 * A row is 622 wide, the 650 of the list less 14 on either side. Six rows of 108 with gaps of 12
 * need 708, more than the height of 700.
 */
export default layout(
  'LyMainPage',
  'LyEquipRefineBrokenLens',
  over(
    scene('bg_ruin', { alpha: 0.35 }),
    { btn_back: cover() },
    {
      main: paper(
        { label_title: title('破镜'), btn_close: close() },
        row(
          { back: 'well', width: 650, height: 76, justify: 'around', pad: [0, 20] },
          row({ gap: 10 }, total('最终减伤'), { label_js: name('', { size: 32, color: 'better', width: 110, sample: '+5%' }) }),
          row({ gap: 10 }, total('最终增伤'), { label_as: name('', { size: 32, color: 'better', width: 110, sample: '+3%' }) }),
        ),
        { list_all: list(bonus, { back: 'well', width: 650, height: 700, pad: 14, gap: 12, sample: 6 }) },
      ),
    },
  ),
);
