/*
 * Walks through the gems that wait for a decision and compares each with the worn gem of the same
 * slot. The first waiting gem is shown; wearing or discarding it asks the server, and the answer
 * refreshes LyVein and leads back to #showNext. This goes round until veinInfo() lists no more
 * pending gems, and then the view closes itself. No gem is stored in the view, so a redraw can
 * start from veinInfo() at any time.
 */
import type { Gem } from '#generated/messages';
import { showMsgBox } from '../../foundation/flow';
import { statics, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { GList } from '../../kit/GList';
import type { PartsOf } from '../../kit/parts';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { rememberTick } from '../../shared/ui/choices';
import { getEnoughColor } from '../../shared/ui/colours';
import { attrName } from '../../shared/ui/equipment';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { attrsOf, effectOf, gemIcon, levelText, showName, slotName, textOf, veinInfo, wornOfSet } from './gems';
import type ui from './LyVeinChange.ui';

type Main = PartsOf<typeof ui>['main']['parts'];

const texts = StrVal.LYVEIN;
const better = 'ui://CCommon/n31';
const worse = 'ui://CCommon/n32';

/** Sets a new gem beside the one that is worn in its place: wear it, or let it go. One after the other, until none waits. */
export class LyVeinChange extends ViewLayer<typeof ui> {
  /** The player does not want to be warned again before the next start. */
  static isFroget = false;

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_close, btn_automatic } = main.parts;
    playCommonGroupAni(main);
    rememberTick(btn_automatic, FIELD_SV.VEIN_BREAKDOWN);
    // Leaving by hand stops the automatic mode, whereas the close in #showNext lets it run on.
    btn_close.onClick(() => {
      statics('LyVein')?.turnAuto();
      this.close();
    });
    this.#showNext();
  }
  /** The decision may have arrived, although its answer was lost with the line. */
  override redraw(): void {
    this.#showNext();
  }

  /** When all is decided, the automatic mode goes on. */
  #showNext(): void {
    // The loop moves forward only because a decided gem is gone from pendingGems by the time the
    // answer is handled; otherwise the same gem would be shown again.
    const { battleGems, pendingGems } = veinInfo();
    const [gem] = pendingGems;
    if (gem) {
      this.#compare(
        gem,
        battleGems.find(({ slot }) => slot === gem.slot),
      );
      return;
    }
    if (statics('LyVein')?.veinAutoInfo) update('LyMainPage', { veinStartAuto: true });
    this.close();
  }

  #compare(gem: Gem, worn: Gem | undefined): void {
    const { c1, btn_attach, btn_attach1, btn_breakdown } = this.parts.main.parts;
    // Page 0 shows the worn gem and page 1 the empty place. On page 1 the worn side is not filled,
    // since that page hides it.
    c1.selectedIndex = worn ? 0 : 1;
    if (worn) this.#showWorn(worn);
    this.#showNew(gem, worn);
    // Both buttons get the handler because each page shows a different one. It is set again for
    // each gem, as it holds on to the gem now shown.
    for (const button of [btn_attach, btn_attach1]) button.setClick(() => this.#wear(gem));
    btn_breakdown.setClick(() => this.#tryDiscard(gem));
  }

  #showWorn(worn: Gem): void {
    const { label_name, img_quality, img_icon, list_attr, label_buff } = this.parts.main.parts;
    showName(label_name, img_quality, worn, texts.STR22);
    showGem(img_icon, worn);
    showAttributes(list_attr, worn, () => '');
    label_buff.text = setText(worn, 0);
  }

  #showNew(gem: Gem, worn: Gem | undefined): void {
    const { label_nameNew, img_qualityNew, img_iconNew, list_attrNew, label_newbuff, label_addNew } = this.parts.main.parts;
    // The values lie at the index of their attribute id: '0,0,0,0,1.2' gives 1.2 for id 4. With
    // nothing worn the list is empty and each new value is measured against 0.
    const before = worn?.attrs.split(',').map(Number) ?? [];
    showName(label_nameNew, img_qualityNew, gem, texts.STR21);
    showGem(img_iconNew, gem);
    showAttributes(list_attrNew, gem, ({ id, attr }) => {
      const change = Number(attr) - (before[id] ?? 0);
      return change > 0 ? better : change < 0 ? worse : '';
    });
    // A gem that replaces one of its own set leaves the number in that set unchanged; otherwise it
    // adds one. With two worn and a stranger in the slot, the effect for three is shown.
    label_newbuff.text = setText(gem, worn?.setId === gem.setId ? 0 : 1);
    const { diffCombatPower: power = 0 } = gem;
    // A negative number brings its own sign, and no difference reads '+ 0'.
    label_addNew.text = power >= 0 ? `+ ${power}` : `${power}`;
    label_addNew.color = getEnoughColor(power >= 0);
  }

  /** What comes off is broken down, or is the next to decide on. */
  #wear({ gid }: Gem): void {
    const discard = this.parts.main.parts.btn_automatic.selected ? 1 : 0;
    this.ask('attachGems', { discard, gemsId: gid }, () => {
      update('LyVein', { isRefresVein: true, attGid: gid });
      this.#showNext();
    });
  }

  #tryDiscard(gem: Gem): void {
    // Only a gem that would add power calls for a warning: 5 asks first, while 0, a loss or a
    // missing value is discarded at once.
    if (LyVeinChange.isFroget || !((gem.diffCombatPower ?? 0) > 0)) {
      this.#discard(gem);
      return;
    }
    // Runs on cancel as well, so the tick in the box counts whichever way the player answers.
    const silence = (isSilenced: boolean): void => {
      LyVeinChange.isFroget = isSilenced;
    };
    showMsgBox({
      style: LyMsgBox.STYLE_TWO,
      contentText: texts.STR27,
      oth: { checkBoxText: StrVal.COMMON.STR35 },
      cancelText: texts.STR28,
      callCancel: silence,
      confirmText: texts.STR29,
      callConfirm: isSilenced => {
        silence(isSilenced);
        this.#discard(gem);
      },
    });
  }

  #discard({ gid }: Gem): void {
    this.ask('discardGems', { gemsIds: [gid] }, () => {
      update('LyVein', { isRefresVein: true });
      this.#showNext();
    });
  }
}

const showGem = (place: GComponent<Main['img_icon']['parts']>, gem: Gem): void => {
  const { loader_back, loader_icon, label_solt, label_count } = place.parts;
  loader_back.url = `ui://CCommon/daojuku_${gem.quality}`;
  loader_icon.url = gemIcon(gem);
  label_solt.text = slotName(gem);
  label_count.text = levelText(gem);
};

const showAttributes = (
  list: GList<Main['list_attr']['cell']['parts']>,
  gem: Gem,
  markOf: (attr: ReturnType<typeof attrsOf>[number]) => string,
): void => {
  const attrs = attrsOf(gem);
  list.itemRenderer = (index, { parts }) => {
    const attr = attrs[index];
    if (!attr) return;
    parts.label_name.text = attrName(attr);
    parts.label_num.text = textOf(attr);
    parts.img_icon.url = markOf(attr);
  };
  // Set after the renderer, so that the rows are drawn from this gem's attributes.
  list.numItems = attrs.length;
};

/** What its set does with so many more gems of it. */
const setText = ({ setId }: Gem, more: number): string => {
  const set = LocaleData.getVeinAttrSetById(setId);
  return set ? `【${set.name}】${effectOf(setId, wornOfSet(setId) + more)}` : '';
};
