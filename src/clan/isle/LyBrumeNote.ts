/*
 * Fills a book of the monsters and special events that may be met on the isle, parted by zone.
 * Touching a tab has #open fetch that zone's entries and set the renderer, and the count it
 * returns makes the list draw them through #show. A monster and an event share one page layout,
 * and #show decides which picture, name and rewards apply.
 */
import type { Sections } from '#generated/tables';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { getItemIconUrl, setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { specials } from './Encounter';
import { isleNow, monsterOf, settings, showFigure, zoneName } from './isle';
import type ui from './LyBrumeNote.ui';

type Page = GComponent<PartsOf<typeof ui>['main']['parts']['list_note']['cell']['parts']>;
type Special = Sections['ActivityDomainMonster.specialEvents'];

/** A soul is worth what the chest holds that it fills. */
const rewardsOf = ({ type, value, bonuses }: Special): string => {
  const { silverBonuse, goldenBonuse } = settings();
  // Other events carry their own bonuses. A soul takes them from the settings: silverBonuse if its
  // value is brumeIsleBox1, goldenBonuse for any other value.
  if (type !== specials.soul) return bonuses;
  return value === bonusType.brumeIsleBox1 ? silverBonuse : goldenBonuse;
};

/** Whom and what one may come upon on the isle these days. */
export class LyBrumeNote extends ViewLayer<typeof ui> {
  /**
   * Read once as the view is made, so all tabs show the same day even if a push comes meanwhile.
   */
  readonly #day = isleNow()?.openDay ?? 0;

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_1, btn_2, btn_3, list_note } = main.parts;
    bringUp(this, main);
    for (const [place, tab] of [btn_1, btn_2, btn_3].entries()) {
      // Zones count from 1 and tabs from 0, so btn_1 opens zone 1.
      tab.title = zoneName(place + 1);
      tab.onClick(() => {
        list_note.numItems = this.#open(place + 1);
      });
    }
    setFguiGlistDelayNumItems(list_note, this.#open(1));
  }

  /** Prepares the pages of a zone; answers how many there are. */
  #open(zone: number): number {
    const entries = LocaleData.getBrumeIsleNote(this.#day, zone);
    const { list_note } = this.parts.main.parts;
    // The renderer must hold the new zone's entries before the caller sets the count.
    list_note.itemRenderer = (index, page) => {
      const entry = entries[index];
      if (entry) this.#show(page, entry);
    };
    return entries.length;
  }

  #show({ parts }: Page, entry: ReturnType<typeof LocaleData.getBrumeIsleNote>[number]): void {
    const { loader3d_monster, loader_img, label_name, label_desc, label_rewardName, list_reward } = parts;
    // Only monsters have a monsterId, and this test also tells the compiler which kind it is.
    const isMonster = 'monsterId' in entry;
    loader3d_monster.visible = isMonster;
    loader_img.visible = !isMonster;
    if (isMonster) {
      // The lookup goes by the entry's own id; monsterOf finds the monsterId from that row.
      const { model } = monsterOf(Number(entry.id));
      label_name.text = model.name;
      showFigure(loader3d_monster, model);
    } else {
      label_name.text = entry.name;
      loader_img.url = entry.type === specials.soul ? getItemIconUrl(entry.value) : 'ui://LyBrumeIsle/frame_qianrenyiwu';
    }
    const words = LocaleData.getBrumeIsleText(entry.descText);
    label_desc.text = words?.descText ?? '';
    label_rewardName.text = words?.titleText ?? '';
    const rewards = getBonuseItemsByBonusesId(isMonster ? entry.bonuses : rewardsOf(entry));
    list_reward.itemRenderer = (index, cell) => setUIGroupItem(rewards[index], cell.parts.group_item);
    setFguiGlistDelayNumItems(list_reward, rewards.length);
  }
}
