import type { GButton } from '../kit/GButton';
import type { GComponent } from '../kit/GComponent';
import type { GTextField } from '../kit/GTextField';
import { listItems } from '../shared/ui/cells';
import { setTitleIconByTitleId } from '../shared/ui/titles';
import { getBonuseItemsByBonusesId } from '../state/rewards';
import type { award } from './cells.ui';

interface Prize {
  /** The first place that it is for, and what is written for all of them. */
  readonly place: number;
  readonly words: string;
  /** One of the pictures that it lies on. */
  readonly ground: number;
  /** '' while there is none. */
  readonly bonusesId: string;
  /** A title that comes with it. */
  readonly titleId?: string | undefined;
}

/** What a place in the ranking of an event brings. */
export const showAward = ({ parts }: GComponent<(typeof award)['parts']>, { place, words, ground, bonusesId, titleId }: Prize): void => {
  const { c1, img_bg, img_title, list_award, label_top1, label_top2, label_top3, label_tops } = parts;
  const best = [label_top1, label_top2, label_top3];
  for (const label of [...best, label_tops]) label.text = '';
  (best[place - 1] ?? label_tops).text = words;
  img_bg.url = `ui://LyClanSolo/frame_reward_no${ground}`;
  c1.selectedIndex = titleId ? 0 : 1;
  setTitleIconByTitleId(img_title, undefined, titleId);
  listItems(list_award, bonusesId ? getBonuseItemsByBonusesId(bonusesId) : []);
};

type Tab = readonly [button: GButton, word: string, heading: string];

/** The heading says which page is open, at first that of the first tab. */
export const nameTabs = (heading: GTextField, tabs: readonly Tab[]): void => {
  heading.text = tabs[0]?.[2] ?? '';
  for (const [button, word, text] of tabs) {
    button.title = word;
    button.onClick(() => {
      heading.text = text;
    });
  }
};
