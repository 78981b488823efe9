/*
 * Fills the cell of an art: three frame pictures follow from its quality, the icon comes from
 * `getTheurgyIconUrl`, and the grade is whatever text the caller passes.
 */
import type { artCell } from '../../kit/common/arts.ui';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { getTheurgyIconUrl } from './cells';

interface Art {
  readonly name: string;
  readonly icon: string;
  readonly quality: string;
}

/** Shows a secret art; its level or phase only where `grade` tells it. */
export const showArt = ({ parts }: GComponent<PartsOf<typeof artCell>>, art: Art, grade = ''): void => {
  const plate = (part: string): string => `ui://LyTheurgy/frame_${part}${art.quality}`;
  parts.loader_dikuang.url = plate('name');
  parts.loader_qua.url = plate('kuang');
  parts.loader_grade.url = plate('dj');
  parts.loader_icon.url = getTheurgyIconUrl(art, true);
  parts.label_name.text = art.name;
  parts.label_grade.text = grade;
  // Set on every call, so a reused cell shows its grade again.
  parts.group_grade.visible = grade !== '';
};
