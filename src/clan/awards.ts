import { onNumberToChinese, stringFormat } from '../foundation/helpers';
import { listItems } from '../foundation/ui/cells';
import { getBonuseItemsByBonusesId } from '../foundation/ui/rewards';
import { setTitleIconByTitleId } from '../foundation/ui/titles';
import type { GComponent } from '../kit/GComponent';
import type { PartsOf } from '../kit/parts';
import { StrVal } from '../vocabulary/StrVal';
import type ui from './isle/LyBrumeIsleAward.ui';

type Award = GComponent<PartsOf<typeof ui>['main']['parts']['list_my']['cell']['parts']>;

interface Band {
  readonly min: string;
  readonly max: string;
  /** A reward of the tables; '' while there is none. */
  readonly reward: string;
  /** A title that comes with it. */
  readonly titleId?: string | undefined;
}

/** What a place in the ranking of an event brings. */
export const showAward = ({ parts }: Award, { min, max, reward, titleId }: Band): void => {
  const { c1, img_bg, img_title, list_award, label_top1, label_top2, label_top3, label_tops } = parts;
  const { STR12, STR13 } = StrVal.LYCLANSOLO;
  img_bg.url = `ui://LyClanSolo/frame_reward_no${min === max ? min : 4}`;
  const medals = [label_top1, label_top2, label_top3];
  for (const [place, label] of medals.entries()) {
    label.text = min === `${place + 1}` ? stringFormat(STR12, [onNumberToChinese(place + 1)]) : '';
  }
  label_tops.text = Number(min) > medals.length ? stringFormat(STR13, [min, max]) : '';
  c1.selectedIndex = titleId ? 0 : 1;
  if (titleId) setTitleIconByTitleId(img_title, undefined, titleId);
  const items = reward ? getBonuseItemsByBonusesId(reward) : [];
  listItems(list_award, items);
};
