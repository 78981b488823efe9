/*
 * Lays two skeletons, the band and the group of figures around one centre, with a single
 * transition that brings in band and figures together. The places of the change and the arrows are
 * only where they start: the view moves them whenever the power's text changes.
 */
import { frame, layout, picture, skeleton, text, transition } from '../../kit/pieces';

/**
 * Grows with its text, and the view reads the new width to line up what follows.
 */
const figure = (color: 'glow' | '#8fe0a6' | '#ff9a85', sample: string, x = 0) =>
  text('', { size: 38, bold: true, color, fit: 'grow', at: 'left', x, sample });

/**
 * Shared by the band and the figures so that they fade in and shrink to size as one; played
 * backwards, it also takes them away.
 */
const appear = { time: [0, 0.3], alpha: [0, 1], scale: [1.4, 1], ease: 'CubicOut' } as const;

export default layout(
  'LyGuideDetail',
  'FmGuideFifgtPower',
  frame(
    { width: 750, height: 1334, through: true },
    {
      // The code lays it on the edge of the panel that is open.
      group_main: frame(
        { at: 'center', width: 750, height: 120, through: true },
        { loader_spine: skeleton({ at: 'center', through: true }) },
        { loader_spine2: skeleton({ at: 'center', through: true }) },
        { img_band: picture('power', { at: 'center', width: 520, height: 72 }) },
        {
          mian: frame(
            { at: 'center', x: 35, width: 310, height: 72, through: true },
            {
              label_power: figure('glow', '12.80万'),
              label_green: figure('#8fe0a6', '+3200', 150),
              label_red: figure('#ff9a85', '-100', 150),
              img_green: picture('up', { size: 40, at: 'left', x: 270 }),
              img_red: picture('down', { size: 40, at: 'left', x: 270 }),
            },
          ),
        },
        { t0: transition({ of: 'img_band', ...appear }, { of: 'mian', ...appear }) },
      ),
    },
  ),
);
