/*
 * Lays out the dialog for one member: portrait and name on top, buttons for posts in the middle,
 * and the ways out of the clan below a divider. One controller, `c1`, decides which buttons show,
 * and `LyClanTisp` sets its page. The page numbers here must agree with `pages` there, as nothing
 * ties the two together.
 */
import { playerHead } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  headline,
  layout,
  over,
  paper,
  picture,
  row,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLAN;

/** Pages: what the leader may do, what a deputy may do, and what is left where the leader is meant. */
const [leader, deputy, self] = [0, 1, 2] as const;
/**
 * Two of these and a gap of 20 make 604, the width of the divider and of the bottom frame, so the
 * edges line up.
 */
const wide = { width: 292, height: 76, size: 30 } as const;

/**
 * Removing and leaving share the left place, which works because their pages don't overlap. The
 * posts of member and elite show on pages 0 and 1, deputy and handover on page 0 alone, and
 * dissolving on 0 and 2.
 */
export default layout(
  'LyClan',
  'LyClanTisp',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 0 },
        { btn_close1: close() },
        { label_bxl: title(texts.STR97) },
        { c1: controller(3) },
        group(
          'group_manage',
          column(
            { width: 620, gap: 20, align: 'center' },
            row(
              { width: 620, back: 'well', pad: [16, 26], gap: 24 },
              { group_head: use(playerHead, { size: 132, sample: { loader_icon: 'round_js_heroine_2_1' } }) },
              { label_name2: headline('', { size: 48, align: 'left', color: 'jade', grow: 1, sample: '苏小满' }) },
            ),
            row(
              { gap: 20, on: { c1: [leader, deputy] } },
              { btn_clanDesignateMember1: button('paper', '成员', wide), btn_clanDesignateMember2: button('paper', '精英1/2', wide) },
            ),
            row(
              { gap: 20, on: { c1: leader } },
              {
                btn_clanDesignateMember9: button('paper', '副盟主1/1', wide),
                btn_clanDesignateMember10: button('gold', texts.STR51, wide),
              },
            ),
            picture('divider', { width: 604 }),
            frame(
              { width: 604, height: 76 },
              {
                btn_clanKickMember: button('vermilion', texts.STR50, { ...wide, at: 'left', on: { c1: [leader, deputy] } }),
                btn_leaveClanSelf: button('paper', texts.STR55, { ...wide, at: 'left', on: { c1: self } }),
                btn_dissolveClanSelf: button('paper', texts.STR56, { ...wide, at: 'right', on: { c1: [leader, self] } }),
              },
            ),
          ),
        ),
      ),
    },
  ),
);
