/*
 * Fills the window about one place on the map with what lies there and who lives there. Both come
 * as text from the row of the table that the opener hands over; each is split at its commas, and
 * the pieces then feed a list through its renderer. Nothing is asked of the server, so the window
 * shows the state at the moment it was opened.
 */
import type { CompanionExplore } from '#generated/tables';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { player } from './companions';
import type ui from './LyCompanionTravel.ui';

const texts = StrVal.LYCOMPANION;
/**
 * The colour for the names of those who are not yet friends.
 */
const unknown = 0xca6255;

/** What can be found at a place, and who lives there. */
export class LyCompanionTravel extends ViewLayer<typeof ui> {
  onViewCreate({ explore }: { readonly explore: CompanionExplore }): void {
    const { main } = this.parts;
    const { label_title } = main.parts;
    bringUp(this, main);
    label_title.text = explore.placeName;
    this.#showThings(explore.item.split(','));
    this.#showCompanions(explore.companion.split(','));
  }

  #showThings(things: readonly string[]): void {
    const { list_bonuses } = this.parts.main.parts;
    // An entry is an id and a count joined by a colon: '205:3' gives the id '205' and the count
    // '3'. Both stay text.
    list_bonuses.itemRenderer = (index, cell) => {
      const [id = '', count = ''] = things[index]?.split(':') ?? [];
      setUIGroupItem(getBonuseItem(bonusType.item, undefined, id, count), cell);
    };
    list_bonuses.numItems = things.length;
  }

  #showCompanions(ids: readonly string[]): void {
    const { list_companion } = this.parts.main.parts;
    // Whoever still has a counter is not a friend yet. The ids become text because those from the
    // table are text too, and includes would never find a number among them.
    const strangers = player().companionData.companionCounter.map(({ id }) => String(id));
    list_companion.itemRenderer = (index, { parts: { label_name, img_icon } }) => {
      const row = LocaleData.getCompanionById(ids[index]);
      img_icon.url = `ui://CCommon/${LocaleData.getModelItem(row?.modelId)?.avatar2}`;
      const isStranger = strangers.includes(ids[index] ?? '');
      label_name.text = isStranger ? texts.STR36 : (row?.name ?? '');
      if (isStranger) label_name.color = unknown;
    };
    list_companion.numItems = ids.length;
  }
}
