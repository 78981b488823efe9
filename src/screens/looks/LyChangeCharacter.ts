/*
 * Lists the characters other than the player's own, previews the selected one and sends the
 * request to become that character. onViewCreate fills the list and shows its first entry; later
 * clicks pass through loadStage too, which keeps the choice in #chosen for the change button. A
 * redraw renews only the cost, so the list and the selection stay.
 */
import type { CharacterCharacter } from '#generated/tables';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl, setNeedItemGroup } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type ui from './LyChangeCharacter.ui';
import { player } from './looks';

/** Lets the player become somebody else, with everything that he has earned. */
export class LyChangeCharacter extends ViewLayer<typeof ui> {
  readonly #spine = new SpinePlayer();
  #chosen: CharacterCharacter | undefined;

  onViewCreate(): void {
    const { btn_close, btn_changeCharacter, list_player } = this.parts;
    // Table ids are converted before comparing with the player's numeric one. The renderer and the
    // click handler share this array, so their indexes agree.
    const others = LocaleData.getCharacterItems().filter(({ id }) => Number(id) !== player().base.character);
    btn_close.onClick(() => this.close());
    btn_changeCharacter.onClick(() => this.#change());
    list_player.itemRenderer = (index, cell) => {
      const other = others[index];
      if (!other) return;
      cell.parts.title.text = other.name;
      cell.parts.icon.url = `ui://CCommon/${lookNow(other).thumbnail}`;
    };
    list_player.onClickItem(index => this.loadStage(others[index]));
    list_player.numItems = others.length;
    list_player.selectedIndex = 0;
    // If there is nobody else, this passes undefined and the stage stays empty.
    this.loadStage(others[0]);
    this.#showCost();
  }
  override redraw(): void {
    this.#showCost();
  }

  #showCost(): void {
    const { changeCharacterItemId } = LocaleData.getCharacterRoot();
    setNeedItemGroup(this.parts.group_needItem, getItemIconUrl(changeCharacterItemId), owned(changeCharacterItemId), 1);
  }

  /** What he wears in each phase. */
  loadStage(other: CharacterCharacter | undefined): void {
    // Stored before the early return, so that an undefined choice also clears the previous one and
    // the change button sends nothing.
    this.#chosen = other;
    if (!other) return;
    const { list_stage, loader_spine } = this.parts;
    const suits = LocaleData.getCharacterSuitArr(other.suitGroup);
    list_stage.itemRenderer = (index, { parts }) => {
      const suit = suits[index];
      if (!suit) return;
      parts.title.text = LocaleData.getPlayerPhaseById(suit.phase)?.phaseName ?? '';
      parts.icon.url = `ui://CCommon/${LocaleData.getModelItem(suit.modelId)?.avatar}`;
    };
    list_stage.numItems = suits.length;
    this.#spine.loadSpineByModelId(null, loader_spine, lookNow(other));
  }

  #change(): void {
    if (this.#chosen) this.ask('changeCharacter', { character: Number(this.#chosen.id) }, () => this.close());
  }
}

/** How the player would look in somebody's place today. */
const lookNow = ({ id }: CharacterCharacter) => LocaleData.getCharShowResInfo(id, player().base.phase);
