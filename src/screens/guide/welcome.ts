import type compare from '../../hub/equip/LyAttachEquip.ui';
import type hub from '../../hub/main/LyMainPage.ui';
import type { Live, PartsOf } from '../../kit/parts';
import type { Step } from './steps';

type Hub = Live<PartsOf<typeof hub>>;
type Compare = Live<PartsOf<typeof compare>>;

const lastButOne = 6;
const last = 7;

const cast = (detail: string | undefined): Step => ({
  view: 'LyMainPage',
  detail,
  find: ({ btn_operate }: Hub) => btn_operate,
  opens: 'LyAttachEquip',
});

const isAlone = ({ c1 }: Compare): boolean => c1.selectedIndex === 1;
const isBetter = ({ btn_attach }: Compare): boolean => btn_attach.parts.advice.selectedIndex === 1;

/** The catch is worn. One for a place that is taken is the last: what is left of the two is broken down. */
const wear = (next: number): Step => ({
  view: 'LyAttachEquip',
  isLit: true,
  find: (parts: Compare) => {
    if (isAlone(parts)) return parts.btn_attach1;
    return isBetter(parts) ? parts.btn_attach : parts.btn_breakdown;
  },
  next: (parts: Compare) => {
    if (isAlone(parts)) return next;
    return isBetter(parts) && !parts.btn_automatic.selected ? lastButOne : last;
  },
});

/** The first steps of a newcomer: up to three catches, then the task that pays for them. */
export const welcome = (detail = ''): readonly Step[] => {
  const words = detail.split('@');
  return [
    ...[cast(words[0]), wear(2)],
    ...[cast(words[1]), wear(4)],
    ...[cast(words[2]), wear(last)],
    { view: 'LyAttachEquip', isLit: true, find: ({ btn_breakdown }: Compare) => btn_breakdown },
    { view: 'LyMainPage', find: ({ group_task }: Hub) => group_task.parts.img_di, detail: words[3] },
  ];
};
