import type { GuideData, GuideLine } from '../../foundation/guide';
import { ViewDispatcher } from '../../foundation/ViewDispatcher';
import type { Live, Parts } from '../../kit/parts';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import type { ViewName } from '../../vocabulary/views';
import { welcome } from './welcome';

/** A highlight with its place on the way. */
export interface Step extends GuideLine {
  readonly view: ViewName;
  /** What is said before it. */
  readonly detail?: string | undefined;
  /** The page has just opened: it stays bright. */
  readonly isLit?: boolean;
  /** The number of the step that the tap leads to, where that is not simply the next one. */
  next?(parts: Live<Parts>): number;
}

const G = GUIDE_TYPE;
/** Tasks that are explained once lead the same way as everybody else. */
const sameWay: ReadonlyMap<string, string> = new Map([
  [G.TASK_PET_LEVELUP, G.PET_LEVELUP],
  [G.TASK_PET_CALL, G.PET_CALL],
  [G.TASK_ELITE_LEVELUP, G.ELITE_LEVELUP],
  [G.TASK_HAVEN_FINDOTHER, G.HAVEN_FINDOTHER],
  [G.TASK_HAVEN_GETMOUSE, G.HAVEN_GETMOUSE],
]);

/** From door to door, as far as the screens have lines. */
const follow = (guideType: string, view: ViewName): readonly Step[] => {
  const lines = ViewDispatcher.classOf(view)?.guides?.[guideType] ?? [];
  const steps = [lines].flat().map(line => ({ ...line, view, isLit: view !== 'LyMainPage' }));
  const door = steps.at(-1)?.opens;
  return door ? [...steps, ...follow(guideType, door)] : steps;
};

/** The highlights of a guide, the first with what is said before. None for a mere dialogue. */
export const stepsOf = ({ guideType = '', guideDetail }: GuideData): readonly Step[] => {
  if (guideType === G.TASK_WELCOME) return welcome(guideDetail);
  const steps = follow(sameWay.get(guideType) ?? guideType, 'LyMainPage');
  return steps.map((step, index) => (index === 0 ? { ...step, detail: guideDetail } : step));
};
