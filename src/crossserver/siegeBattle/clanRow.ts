/*
 * Fills one row of a clan ranking from a clan, its place and its damage. The medal picture and the
 * written number exclude each other, yet each call sets both, so a row that is used again for
 * another clan keeps nothing of the one before.
 */
import type { SiegeClan } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { serverName } from '../../foundation/platform';
import type { Live } from '../../kit/parts';
import { flagUrl } from '../../shared/ui/clans';
import { texts } from '../siege/event';

interface Text {
  readonly kind: 'text';
}
interface Picture {
  readonly kind: 'loader';
}
/** What `clanRow` makes for each clan. */
type Row = {
  readonly loader_rank: Picture;
  readonly label_rank: Text;
  readonly icon_flag: Picture;
  readonly label_name: Text;
  readonly label_bzname: Text;
  readonly label_severName: Text;
  readonly label_harm: Text;
};

const medals = 3;

/** A clan at its place, from 1 on, and the damage that it is ranked by. */
export const showClanRow = (parts: Live<Row>, place: number, clan: SiegeClan, harm: number): void => {
  // Place 3 gets `frame_3` and no number; place 4 gets an empty picture and the number 4.
  parts.loader_rank.url = place <= medals ? `ui://LyGrabCity/frame_${place}` : '';
  parts.label_rank.text = place <= medals ? '' : place;
  parts.icon_flag.url = flagUrl(clan.flag);
  parts.label_name.text = clan.name;
  parts.label_bzname.text = stringFormat(texts.STR142, [clan.leaderName]);
  parts.label_severName.text = stringFormat(texts.STR141, [serverName(clan.serverId)]);
  parts.label_harm.text = nToFStr(harm);
};
