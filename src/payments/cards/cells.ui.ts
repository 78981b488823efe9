/** The two cards of privilege: the moon for a month, the sun for good. They lie over each other like cards in a hand. */
import { living } from '../../kit/common/figures.ui';
import type { ButtonStyle, Named, Place } from '../../kit/draft';
import { button, controller, frame, headline, picture, pressable, rich, text, touch } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * `called`, `face` and `who` are built into the card as they stand. `gain`, `first` and `rights`
 * serve only as samples for labels that are created empty, so a change to them here does not
 * change what a running view writes into `label_fanli`, `label_tip0` and `label_desc`.
 */
const looks = {
  month: {
    called: '月卡',
    face: 'card_3',
    who: 'cw_hare',
    gain: '6000%',
    first: '30天特权专享！\n每日领取大量[img=30]ui://CCommon/icon_berry[/img]\n开启钓鱼加速模式',
    rights: '1、钓鱼开启加速模式\n2、开启自动钓鱼功能\n3、心魔试炼每日速战次数+1\n4、江湖令上限+2\n5、跳过广告',
  },
  life: {
    called: '终身卡',
    face: 'card_5',
    who: 'cw_turtle',
    gain: '12000%',
    first: '永久生效！\n每日领取大量[img=30]ui://CCommon/icon_berry[/img]和[img=30]ui://CCommon/icon_jade[/img]\n开启各种便利模式',
    rights:
      '1、心魔试炼每日速战次数+2\n2、修行开启自动模式\n3、修行开启加速模式\n4、跳过广告\n5、江湖令上限+3\n6、结伴刷新200次后，必出神话侠侣',
  },
} as const;

/** Another month for who has one: the word, and below it the price. */
export const renewal = (style: ButtonStyle & Place) =>
  pressable(
    frame({ width: 190, height: 84 }, picture('button_paper', { at: 'fill' }), {
      title: text('', {
        size: 26,
        bold: true,
        fit: 'box',
        leading: 4,
        align: 'center',
        valign: 'middle',
        at: 'fill',
        margin: [4, 10, 9, 10],
      }),
    }),
    { hidden: true, over: true, ...style },
    '续费\n30元',
  );

/** Words between the card's rays. */
const onRays = { stroke: 3, strokeColor: 'night' } as const;

/** 560 x 960, its name at the edge that still shows when it lies behind. `graph_front` covers it there; `btn_frame` is its light in front. */
export const payCard = <const M extends Named>(kind: 'month' | 'life', style: Place, more: M) => {
  const { called, face, who, gain, first, rights } = looks[kind];
  // The side that stays in view when the card lies behind: left for the month, right for life. The
  // name goes to that side, at -186 or 186 from the middle, while the rays, the figure and the
  // gain move 50 the other way to make room, and the seal moves 150. A new piece that must not
  // collide with the name should be multiplied by it too.
  const outer = kind === 'month' ? -1 : 1;
  // The place shared by `btn_pay` and `btn_take`, which works because the show functions never
  // make both visible. For the month, `daily` then narrows the take button: 250 wide around 100 it
  // runs from -25 to 225, and the renewal button, 190 wide around -140, ends at -45, so 20 stay
  // free between them.
  const main = { at: 'bottom', y: -50, width: 380, height: 84 } as const;
  // Beside the month's reward there is the way to another month.
  const daily = kind === 'month' ? ({ x: 100, width: 250 } as const) : ({ x: 0, width: 380 } as const);
  // The pivot is in the middle so that the card shrinks and grows in place when the hand scales
  // it. Order matters among the pieces: `graph_front` comes last, even after `more`, so on the
  // card behind it takes the touch before the pay, take and renewal buttons can. The month card
  // starts with its light on and without that cover, the life card the other way round, which
  // agrees with the month card lying in front at first. Seal, take button and taken label start
  // hidden until the player's state is known.
  return frame(
    { width: 560, height: 960, pivot: [0.5, 0.5], opaque: true, ...style },
    {
      btn_frame: pressable(
        frame(
          { width: 560, height: 960 },
          { button: controller('up', 'down') },
          picture('card_light', { at: 'fill', margin: [-140, -100], on: { button: 'down' } }),
        ),
        { at: 'fill', mode: 'radio', through: true, press: 1, over: true, selected: kind === 'month' },
      ),
    },
    picture(face, { at: 'fill' }),
    picture('rays', { size: 400, at: 'top', x: -50 * outer, y: -10, through: true }),
    living(who, 1.7, { at: 'top', x: -50 * outer, y: 96 }),
    headline(called, {
      size: 78,
      spacing: 0,
      leading: 10,
      stroke: 4,
      fit: 'box',
      valign: 'top',
      at: 'top',
      x: 186 * outer,
      y: 72,
      width: 84,
      height: 300,
    }),
    {
      label_fanli: headline('', {
        size: 72,
        spacing: 0,
        color: '#ffd86b',
        stroke: 5,
        strokeColor: '#8f2b1b',
        at: 'top',
        x: -50 * outer,
        y: 236,
        width: 320,
        sample: gain,
      }),
    },
    picture('row', { at: 'top', y: 530, width: 470, height: 272 }),
    {
      label_tip0: rich('', {
        ...onRays,
        size: 28,
        bold: true,
        color: 'pale',
        leading: 10,
        align: 'center',
        at: 'top',
        y: 322,
        width: 440,
        height: 168,
        sample: first,
      }),
      label_tip1: text(StrVal.LYPAY_RECHARGE.STR210, {
        ...onRays,
        size: 28,
        bold: true,
        color: 'glow',
        align: 'center',
        at: 'top',
        y: 492,
        width: 440,
      }),
      label_desc: rich('', {
        size: 23,
        leading: 8,
        valign: 'middle',
        at: 'top',
        y: 540,
        width: 420,
        height: 250,
        sample: rights,
      }),
    },
    {
      img_take: picture('seal_bought', { at: 'top', x: -150 * outer, y: 60, hidden: true }),
      btn_pay: button('gold', '购买', { ...main, over: kind === 'month' }),
      btn_take: button('gold', '领取', { ...main, ...daily, hidden: true, over: true }),
      label_take: text('今日已领取', {
        size: 30,
        bold: true,
        color: 'glow',
        align: 'center',
        at: 'bottom',
        y: -76,
        ...daily,
        hidden: true,
      }),
    },
    more,
    { graph_front: touch({ over: true, hidden: kind === 'month' }) },
  );
};
