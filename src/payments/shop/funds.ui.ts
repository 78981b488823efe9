/*
 * Lays out the page of growth funds: what the fund pays for, four tabs over a table of milestones,
 * and a row with the purchase. Controller c1 picks the fund and with it the picture at the top.
 * Controller c2 says whether the fund is open and turns label_locknum from the worse colour to the
 * better one.
 */
import { button, column, controller, frame, headline, layout, list, name, picture, row, tab, text } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { fundStep, fundSteps } from '../funds/cells.ui';
import { buy, rebate } from '../offers.ui';
import { shopPage } from './parts.ui';

const texts = StrVal.LYPAY_FUNDS;

/**
 * A layout of its own, so the list can create one for each milestone.
 */
const milestone = layout('LyPayExquisite', 'FundCell', fundStep);

/** What the fund pays for, on the page of each fund. */
const sign = (icon: string, page: number) => picture(icon, { size: 112, on: { c1: page } });

/**
 * The c1 pages, the signs numbered 0 to 3 and the tabs btn_fundtab1 to btn_fundtab4 run in the
 * same order: sign 2, the adventure icon, belongs to the page stage and to the third tab. A new
 * fund needs an entry in all three. The empty frame of 150 in the table head holds a column open
 * between the two headings.
 */
export const funds = layout(
  'LyPayExquisite',
  'group_page_funds',
  shopPage(
    'scene_challengePeak',
    '成长基金',
    { c1: controller('tower', 'pond', 'stage', 'level'), c2: controller('locked', 'open') },
    row(
      { width: 702, height: 128, back: 'tip', pad: [0, 22, 0, 18], gap: 18 },
      frame(
        { width: 112, height: 112 },
        sign('icon_tower', 0),
        sign('system_automation', 1),
        sign('icon_adventure', 2),
        sign('system_stronger', 3),
      ),
      column(
        { grow: 1, gap: 6 },
        { label_tips: headline('', { size: 44, align: 'left', spacing: 4, sample: '通关激流塔' }) },
        { label_desc1: text(texts.STR100, { size: 26, color: 'pale' }) },
      ),
      { btn_preview: button('night', '额外奖励', { width: 170 }) },
    ),
    column(
      { width: 702, gap: 0, grow: 1 },
      row(
        { gap: 0, pad: [0, 8] },
        {
          btn_fundtab1: tab('激流塔', { selected: true }),
          btn_fundtab2: tab('筑塘'),
          btn_fundtab3: tab('冒险'),
          btn_fundtab4: tab('主线'),
        },
      ),
      column(
        { back: 'well', pad: [10, 10, 10, 10], gap: 0, grow: 1 },
        row(
          { back: 'table_head', height: 52, pad: [0, 16], gap: 0 },
          { label_tab1: text(texts.STR1, { size: 26, bold: true, color: 'pale', align: 'center', width: 150 }) },
          frame({ width: 150, height: 20 }),
          { label_tab2: text(texts.STR2, { size: 26, bold: true, color: 'glow', align: 'center', grow: 1 }) },
        ),
        {
          list_item: list(milestone, {
            gap: 0,
            height: 480,
            grow: 1,
            sample: fundSteps(['20-10', '40-10', '60-10', '80-10', '100-10', '120-10']),
          }),
        },
      ),
    ),
    row(
      { width: 702, height: 112, back: 'row', pad: [10, 14, 10, 22], gap: 18 },
      column(
        { grow: 1, gap: 10 },
        { label_lock: text(texts.STR105, { size: 26 }) },
        { label_locknum: name('', { size: 28, color: 'worse', change: { c2: { open: { color: 'better' } } }, sample: '0/1' }) },
      ),
      frame({ width: 290, height: 84 }, { btn_pay: buy('gold', '68元', { width: 290, height: 84 }) }, { group_rebeatfan: rebate() }),
    ),
  ),
);
