/*
 * Compares an art's present phase with the next and lets the player pay fragments to advance.
 * redraw fills both halves from the tables and the player's current data, and it runs on creation,
 * when the view comes to the front and after a success. The button either asks the server or, if
 * the art cannot advance, offers the fragment item.
 */
import { update } from '../../foundation/views';
import { UIPackage } from '../../kit/UIPackage';
import { bringUp } from '../../shared/ui/animations';
import { artSkill, showArt } from '../../shared/ui/arts';
import { offerItem } from '../../shared/ui/bag';
import { setNeedItemGroup } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Theurgy } from '../../state/model/records';
import { canBreakThrough, current, levelText, phaseText } from './arts';
import type ui from './LyTheurgyTuPo.ui';

/** The next phase of an art: a higher level to reach, and a better skill. */
export class LyTheurgyTuPo extends ViewLayer<typeof ui> {
  #art!: Theurgy;

  onViewCreate(art: Theurgy): void {
    this.#art = art;
    bringUp(this, this.parts.main);
    const { btn_tupo } = this.parts.main.parts;
    btn_tupo.onClick(() => this.#breakThrough());
    this.redraw();
  }
  override onViewShowFront(): void {
    this.redraw();
  }

  override redraw(): void {
    // The art passed in may be out of date after a breakthrough, so it is looked up again before
    // anything is shown.
    this.#art = current(this.#art);
    const { parts } = this.parts.main;
    const { cfgId, phase } = this.#art;
    const row = LocaleData.getTheurgyById(cfgId);
    const now = LocaleData.getTheurgPhase(phase);
    const next = LocaleData.getTheurgPhase(phase + 1);
    if (!row || !now || !next) return;
    showArt(parts.group_item1, row, phaseText(phase));
    // Takes the phase from the row that was found and not phase + 1, since a lookup beyond the
    // table gives its last row.
    showArt(parts.group_item2, row, phaseText(next.phase));
    parts.label_maxLevel.text = now.levelCap;
    parts.label_nextMaxLevel.text = next.levelCap;
    parts.label_maxSkill.text = levelText(phase);
    parts.label_nextMaxSkill.text = levelText(next.phase);
    parts.label_skillDes.parts.label_skillDes.text = artSkill(cfgId, Number(next.phase))?.desc2 ?? '';
    const held = GameServerData.getInstance().getTheurgyFragNumber(cfgId);
    // The price stands in the row of the present phase, the same one that canBreakThrough checks.
    setNeedItemGroup(parts.group_needThe, `ui://CCommon/suipian_${row.icon}`, held, now.fragAmount);
  }

  #breakThrough(): void {
    const { cfgId } = this.#art;
    if (!canBreakThrough(this.#art)) {
      offerItem(`${cfgId}`);
      return;
    }
    this.ask('theurgyBreakthrough', { theurgyId: cfgId }, () => {
      update('LyTheurgyInfo');
      this.#praise();
      this.redraw();
    });
  }

  /** A word rises over the screen. */
  #praise(): void {
    const panel = this.getUiPanel();
    const word = panel.addChild(UIPackage.createObject('LyTheurgy', 'word_level_up2'));
    const middle = (panel.height - word.height) / 2;
    // On a panel 1334 high, a word 110 high has its middle place at 612; it starts at 712 and
    // rises to 512.
    word.setPosition((panel.width - word.width) / 2, middle + 100);
    this.viewTween(word)
      .to(0.5, { y: middle - 100 })
      .delay(0.5)
      .call(() => word.dispose())
      .start();
  }
}
