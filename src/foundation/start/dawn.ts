import { loader } from '../../kit/layout';

/** The picture behind the first screens: it stays in its place while they follow each other, its boat above all buttons. */
export const dawn = () => loader({ at: 'center', y: -70, width: 750, height: 1624, fit: 'none', through: true }, 'scene_title');
