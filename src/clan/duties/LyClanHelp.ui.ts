/*
 * Lays out the help view from top to bottom: a scene with four figures, the list of tiers, and the
 * names of those who paid. Named parts end up directly under main even when they sit inside plain
 * frames or columns, and LyClanHelp reads them there.
 */
import { bar, close, column, cover, frame, layout, list, loader, note, over, paper, seal, section, text } from '../../kit/pieces';
import { claim, rewards, taskRow, view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { heading } from '../cells.ui';

/**
 * The claim button and the claimed seal fill the same action slot, and the view shows one or the
 * other. In the bottom frame label_people and label_nobody overlap too; the note starts hidden,
 * and redraw shows it when the list of payers is empty. The names arrive as one string joined with
 * commas, so the label fits them into its box instead of using rows.
 */
export default layout(
  'LyClan',
  'LyClanHelp',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 16, pad: [52, 30, 36, 30] },
        { label_bxl: heading(StrVal.LYCLAN.STR127), btn_close1: close() },
        frame(
          { width: 646, height: 210 },
          { group_view: view('scene_treasureVault', [375, 800], { width: 646, height: 210, zoom: 0.87, through: true }) },
          loader({ at: 'bottom', x: -190, y: -4, size: 170, through: true }, 'thumb_js_heroine_2_1'),
          loader({ at: 'bottom', x: -60, y: -4, size: 158, through: true }, 'thumb_ren_boy_1'),
          loader({ at: 'bottom', x: 80, y: -4, size: 170, through: true }, 'thumb_ren_smith_1'),
          loader({ at: 'bottom', x: 210, y: -4, size: 166, through: true }, 'thumb_ren_healer_1'),
        ),
        {
          list_help: list(
            taskRow({
              name: { label_dec: text('', { sample: '一人充值' }) },
              progress: { bar_number: bar('gold', { max: 1, value: 1 }) },
              rewards: { list_bonuses: rewards() },
              action: { btn_clanClaimRecharge: claim(), label_state: seal('claimed') },
            }),
            {
              width: 646,
              height: 694,
              back: 'well',
              pad: 12,
              gap: 12,
              sample: [{}, { label_dec: '二人充值' }, { label_dec: '四人充值' }, { label_dec: '八人充值' }],
            },
          ),
        },
        column(
          { width: 646, gap: 8 },
          section('助力成员'),
          frame(
            { width: 646, height: 74 },
            { label_people: text('', { size: 26, fit: 'box', leading: 8, at: 'fill', valign: 'top', sample: '沈听澜,燕北归,苏小满' }) },
            { label_nobody: note('还没有人助力', { size: 26, align: 'center', at: 'fill', hidden: true }) },
          ),
        ),
      ),
    },
  ),
);
