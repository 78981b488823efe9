import { always, button, column, frame, layout, loader, over, picture, rays, ribbon, row, text } from '../../kit/pieces';

/** A new system comes out of the light. */
export default layout(
  'LyMainPage',
  'LyActivationOpen',
  over(picture('veil', { at: 'fill', margin: [-90, 0], alpha: 0.7 }), {
    group_activationOpen: column(
      { at: 'center', y: -20, width: 750, height: 960, gap: 0, align: 'center' },
      { img_rays: rays({ at: 'top', y: -10, width: 860, height: 860, through: true }) },
      { trans_rays: always(-1, { of: 'img_rays', time: [0, 40], turn: [0, 360] }) },
      ribbon('新的一程'),
      frame(
        { width: 420, height: 400, margin: [34, 0, 0, 0] },
        picture('glow', { size: 520 }),
        picture('hub_main', { width: 300, height: 306 }),
        { img_icon: loader({ size: 170, y: -4, at: 'center', sample: 'system_pet' }) },
      ),
      { img_title: loader({ width: 380, height: 124, sample: 'ui://CCommon/word_9' }) },
      row(
        { back: 'toast', width: 700, height: 72, pad: [0, 70], margin: [26, 0, 44, 0] },
        { label_dec: text('', { size: 30, color: 'pale', align: 'center', grow: 1, sample: '一人一竿太冷清，添个人划船。' }) },
      ),
      { btn_close: button('gold', '去看看', { width: 340, height: 88 }) },
    ),
  }),
);
