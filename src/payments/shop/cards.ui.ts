/*
 * Lays out the month card, the lifelong card and the page that holds both. told builds what the
 * two share, mirrored by the edge the name stands on; monthCard and forLife add their buttons and
 * a touch area. Shared part names such as label_tip0 and btn_take let the same code fill either
 * card. At first the month card is in front: its frame is selected and its graph_front hidden,
 * while the life card's graph_front is active.
 */
import { living } from '../../kit/common/figures.ui';
import type { Place } from '../../kit/draft';
import {
  button,
  column,
  controller,
  frame,
  headline,
  layout,
  picture,
  pressable,
  rich,
  row,
  shape,
  tab,
  text,
  touch,
} from '../../kit/pieces';
import { renewal } from '../cards/cells.ui';
import { rebate } from '../offers.ui';
import { shopPage } from './parts.ui';

/** Light around the card that lies in front. */
const light = (selected: boolean) =>
  pressable(
    frame(
      { width: 560, height: 1000 },
      { button: controller('up', 'down') },
      picture('card_light', { at: 'fill', margin: [-150, -110], on: { button: 'down' } }),
    ),
    { mode: 'check', at: 'fill', through: true, press: 1, over: true, selected },
  );

interface Look {
  /**
   * One character to a line, split by line breaks: at size 78 the 80 wide box holds one across.
   */
  readonly name: string;
  readonly face: string;
  readonly who: string;
  /** Where the name stands: this edge shows when the other card lies in front. */
  readonly edge: 'left' | 'right';
  readonly gains: string;
  readonly boast: string;
  readonly rights: string;
}

/** What both cards say. */
const told = ({ name: called, face, who, edge, gains, boast, rights }: Look) => {
  // Mirroring keeps the name of the rear card in view. On a 750 wide page the month card spans 24
  // to 584 and the life card 166 to 726. The life card's name stands at 586 to 666, just past the
  // month card; the month card's stands at 84 to 164, just before the life card.
  const isLeft = edge === 'left';
  return frame(
    { at: 'fill' },
    picture(face, { at: 'fill' }),
    picture('rays', { size: 380, at: 'top', x: isLeft ? 46 : -46, y: -30, through: true }),
    text(called, {
      size: 78,
      brush: true,
      color: 'glow',
      stroke: 4,
      strokeColor: 'night',
      fit: 'box',
      leading: 12,
      align: 'center',
      valign: 'top',
      at: isLeft ? 'top left' : 'top right',
      x: isLeft ? 60 : -60,
      y: 78,
      width: 80,
      height: 360,
    }),
    { loader_who: living(who, 1.5, { at: 'top', x: isLeft ? 46 : -46, y: 140 }, 'left') },
    column(
      { at: isLeft ? 'top right' : 'top left', x: isLeft ? -54 : 54, y: 292, width: 360, gap: 18, align: 'center' },
      row(
        { back: 'tag_vermilion', width: 300, height: 48, pad: [0, 20] },
        { label_tip1: text('', { size: 30, bold: true, color: 'cream', align: 'center', grow: 1, sample: boast }) },
      ),
      {
        label_tip0: rich('', {
          size: 30,
          bold: true,
          color: 'pale',
          stroke: 3,
          strokeColor: 'night',
          align: 'center',
          width: 360,
          height: 190,
          fit: 'box',
          leading: 10,
          valign: 'top',
          sample: gains,
        }),
      },
    ),
    column(
      { at: 'bottom', y: -148, width: 430, gap: 8, align: 'center' },
      { label_tip2: headline('尊享权益', { size: 38, spacing: 6 }) },
      {
        label_desc: rich('', {
          size: 25,
          color: 'pale',
          align: 'left',
          fit: 'box',
          leading: 9,
          width: 420,
          height: 206,
          valign: 'top',
          sample: rights,
        }),
      },
    ),
    {
      label_take: text('今日已领取', {
        size: 30,
        bold: true,
        color: 'glow',
        align: 'center',
        at: isLeft ? 'bottom right' : 'bottom',
        x: isLeft ? -44 : 0,
        y: -74,
        width: 260,
        hidden: true,
      }),
    },
    { group_rebeatfan: rebate() },
  );
};

/**
 * An inline picture tag, 36 in size, put before an amount such as 300. Texts that use it have to
 * be made with rich.
 */
const jade = '[img=36]ui://CCommon/icon_jade[/img]';
const berries = '[img=36]ui://CCommon/icon_berry[/img]';

/**
 * btn_pay spans 90 to 470 of the card's width and btn_take 256 to 516, so they overlap and must
 * not be visible together. The pivot on the left edge holds that edge still when the card is
 * scaled.
 */
const monthCard = (place: Place) =>
  frame(
    { ...place, width: 560, height: 1000, pivot: [0, 0.5] },
    { btn_frame: light(true) },
    told({
      name: '月\n卡',
      face: 'card_3',
      who: 'cw_hare',
      edge: 'left',
      boast: '60倍返利',
      gains: `购买立得${jade}300\n每日领取${berries}50\n每日领取${jade}100`,
      rights: '1、钓鱼开启加速模式\n2、开启自动钓鱼功能\n3、心魔试炼每日速战次数+1\n4、江湖令上限+2\n5、跳过广告',
    }),
    {
      label_time: text('', {
        size: 26,
        bold: true,
        color: 'glow',
        stroke: 4,
        strokeColor: 'night',
        align: 'center',
        at: 'bottom',
        y: -140,
        width: 300,
        sample: '剩余：12天',
      }),
    },
    { btn_pay: button('gold', '30元', { over: true, at: 'bottom', y: -46, width: 380, height: 84 }) },
    { btn_renew: renewal({ at: 'bottom left', x: 44, y: -46 }) },
    { btn_take: button('gold', '领取', { at: 'bottom right', x: -44, y: -46, width: 260, height: 84, hidden: true, over: true }) },
    { graph_front: touch({ hidden: true }) },
  );

/**
 * Pay and take share one place and size, so one can replace the other without a jump; take starts
 * hidden. There is no label_time and no btn_renew, so code that handles both cards must not expect
 * them here. The pivot is on the right edge, mirroring the month card.
 */
const forLife = (place: Place) =>
  frame(
    { ...place, width: 560, height: 1000, pivot: [1, 0.5] },
    { btn_frame: light(false) },
    told({
      name: '终\n身\n卡',
      face: 'card_5',
      who: 'cw_turtle',
      edge: 'right',
      boast: '终身受益',
      gains: `购买立得${jade}980\n每日领取${berries}80\n每日领取${jade}200`,
      rights:
        '1、心魔试炼每日速战次数+2\n2、修行开启自动模式\n3、修行开启加速模式\n4、跳过广告\n5、江湖令上限+3\n6、结伴刷新200次后，必出神话侠侣',
    }),
    { btn_pay: button('gold', '98元', { at: 'bottom', y: -46, width: 380, height: 84 }) },
    { btn_take: button('gold', '领取', { at: 'bottom', y: -46, width: 380, height: 84, hidden: true, over: true }) },
    { graph_front: touch() },
  );

/** It is also sold alone, where somebody wants what it opens. */
export const lifeCard = forLife({ at: 'top right', x: -24, y: 178 });

/**
 * Order is depth: first the life card, then the half-dark mask, then the month card, so the mask
 * dims the card at the back. The mask is marked as through, so a touch can still reach the life
 * card's graph_front. The week tab and its group start hidden.
 */
export const cards = layout(
  'LyPayExquisite',
  'group_page_monthcard',
  shopPage(
    'scene_moonLake',
    '尊享特权',
    { group_week: frame({ at: 'fill', hidden: true }) },
    {
      group_cards: frame(
        { at: 'fill' },
        { group_life: forLife({ at: 'right', x: -24, y: 11 }) },
        { group_mask: shape({ at: 'fill', color: 'night', opacity: 0.5, through: true }) },
        { group_month: monthCard({ at: 'left', x: 24, y: 11 }) },
      ),
    },
    { btn_cards: tab('特权卡', { look: 'chip', at: 'top left', x: 24, y: 102, selected: true }) },
    { btn_week: tab('周卡', { look: 'chip', at: 'top left', x: 174, y: 102, hidden: true }) },
  ),
);
