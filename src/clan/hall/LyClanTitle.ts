/*
 * Fills the dialog once, when the view is created: the clan's highest title on top, the ladder of
 * six below it.
 */
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { badgeUrl, ownClan } from '../clans';
import type ui from './LyClanTitle.ui';

/** The six titles that a clan can rise to. */
export class LyClanTitle extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    const { label_highestPhase, img_highestPhase, group_titleDec } = main.parts;
    const { group_phase0, group_phase1, group_phase2, group_phase3, group_phase4, group_phase5, label_dec } = group_titleDec.parts;
    const titles = LocaleData.getRows('Clan.phase');
    // A stored 0 falls back to 1 as well as a missing value, so a clan without a record is shown
    // the first title.
    const highest = ownClan().clanInfo?.highestPhase || 1;
    bringUp(this, main);
    label_highestPhase.text = titles.find(({ id }) => Number(id) === highest)?.name ?? '';
    img_highestPhase.url = badgeUrl(highest);
    // Steps take their rows by position, while the headline above looks its row up by id; the
    // table must therefore stay in ladder order.
    for (const [index, step] of [group_phase0, group_phase1, group_phase2, group_phase3, group_phase4, group_phase5].entries()) {
      const { id, name = '' } = titles[index] ?? {};
      step.parts.img_icon.url = badgeUrl(id);
      step.parts.label_title.text = name;
    }
    label_dec.text = LocaleData.getClanRoot().danDesc.replaceAll('<br/>', '\n');
  }
}
