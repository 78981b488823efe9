import { loader, text } from '../kit/layout';
import { StrVal } from '../vocabulary/StrVal';

/** The picture behind the first screens: it stays in its place while they follow each other, its boat above all buttons. */
export const dawn = () => loader({ at: 'center', y: -70, width: 750, height: 1624, fit: 'none', through: true }, 'scene_title');

/** How to play without harm, in the same place on all screens that load. */
export const advice = () =>
  text(StrVal.LYLOGOUPDATE.STR102, {
    size: 22,
    color: '#c9dcd4',
    align: 'center',
    valign: 'middle',
    leading: 8,
    fit: 'wrap',
    at: 'bottom',
    y: -50,
    width: 700,
  });
