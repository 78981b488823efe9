/** What the screens of the draw share. */
import type { TheurgyQuality } from '#generated/tables';
import type { artCard } from '../../kit/common/arts.ui';
import type { GComponent } from '../../kit/GComponent';
import type { GLoader3D } from '../../kit/GLoader3D';
import type { PartsOf } from '../../kit/parts';
import { getTheurgyIconUrl } from '../../shared/ui/cells';
import { playOnce } from '../../shared/ui/effects';
import { layOver } from '../../shared/ui/places';
import { LocaleData } from '../../state/LocaleData';
import type { odds } from './LyTheurgyDraw.ui';

/** What a draw has brought, as the server tells it. */
export interface Drawn {
  readonly deriveTheurgyId: readonly number[];
  readonly newTheurgies: readonly { readonly cfgId: number }[];
}

/** Where the cards of the result list come from. */
export const rewardType = { draw: 0, goldFinger: 1 } as const;

/** An art that the player had already, or has just won, becomes so many fragments. */
const fragments = 50;

/** What stands on each card: how many fragments, or nothing for an art that is new. */
export const countsOf = ({ deriveTheurgyId, newTheurgies }: Drawn): readonly string[] =>
  deriveTheurgyId.map((id, index, ids) => {
    const isNew = ids.indexOf(id) === index && newTheurgies.some(({ cfgId }) => cfgId === id);
    return isNew ? '' : String(fragments);
  });

export const showCard = ({ parts }: GComponent<PartsOf<typeof artCard>>, artId: number, count: string): void => {
  const art = LocaleData.getTheurgyById(artId);
  if (!art) return;
  parts.loader_dikuang.url = `ui://LyTheurgy/frame_name${art.quality}`;
  parts.loader_qua.url = `ui://LyTheurgy/frame_draw${art.quality}`;
  parts.loader_sort.url = `ui://LyTheurgy/frame_sort${art.type}${art.quality}`;
  parts.loader_icon.url = getTheurgyIconUrl(art, true);
  parts.label_name.text = art.name;
  parts.label_grade.text = `x ${count}`;
  for (const part of [parts.n10, parts.label_grade, parts.img_piece]) part.visible = count !== '';
  parts.img_new.visible = count === '';
  parts.con_star.selectedIndex = count === '' ? Number(art.quality) : 0;
};

/** The light in which rare arts arrive, by their quality. */
const lights: Readonly<Record<string, string>> = { 3: '4', 4: '5' };

export const shine = (loader: GLoader3D, artId: number): void => {
  const light = lights[LocaleData.getTheurgyById(artId)?.quality ?? ''];
  if (light) playOnce(loader, 'jm_xialv_fanpai', light);
};

/** Says over a screen how likely each quality is. */
export const showOdds = (screen: GComponent, weightOf: (quality: TheurgyQuality) => string): void => {
  const panel = layOver<typeof odds>(screen, 'LyTheurgy', 'group_mainGL');
  const { btn_back, main } = panel.parts;
  const { list_gl } = main.parts;
  const qualities = LocaleData.getRows('Theurgy.quality');
  const total = qualities.reduce((sum, quality) => sum + Number(weightOf(quality)), 0);
  list_gl.itemRenderer = (index, { parts }) => {
    const quality = qualities[index];
    if (!quality) return;
    parts.loader_bg.url = `ui://CCommon/frame_gailvdi${index + 2}`;
    parts.label_tage.text = quality.quality;
    parts.label_gv.text = `${((Number(weightOf(quality)) / total) * 100).toFixed(2)}%`;
  };
  list_gl.numItems = qualities.length;
  btn_back.onClick(() => panel.dispose());
};
