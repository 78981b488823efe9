import type { GComponent } from '../../kit/GComponent';
import { LocaleData } from '../../state/LocaleData';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { showSpine } from './effects';

type TitlePlace = {
  readonly loader_ch: { readonly kind: 'loader' };
  readonly loader3d_ch: { readonly kind: 'skeleton' };
};

const phasePicture = (phase: string | number): string => `ui://CCommon/phase${phase}`;

/** The title that a player wears: its picture and its effect. False without one. */
const showTitle = ({ parts: { loader_ch, loader3d_ch } }: GComponent<TitlePlace>, titleId: string | number | undefined): boolean => {
  loader3d_ch.freeSpine();
  const title = Number(titleId) ? LocaleData.getCharacterTitle(titleId) : undefined;
  loader_ch.url = title ? `ui://CCommon/${title.icon}` : '';
  if (!title) return false;
  const { spine, skin } = LocaleData.getModelShowInfo(title.modelId);
  if (spine) showSpine(loader3d_ch, spine, { skin, animation: SPINE_ANI_NAME.stand });
  return true;
};

/** Shows a player's title, or the badge of their phase in its place. */
export const setTitleIconByTitleId = (
  place: GComponent<TitlePlace & { readonly loader_phase: { readonly kind: 'loader' } }>,
  phase?: string | number,
  titleId?: string | number,
): void => {
  const { loader_phase, loader_ch, loader3d_ch } = place.parts;
  const hasTitle = showTitle(place, titleId);
  loader_ch.visible = hasTitle;
  loader3d_ch.visible = hasTitle;
  loader_phase.visible = !hasTitle;
  loader_phase.url = phase && !hasTitle ? phasePicture(phase) : '';
};

/** The same where both take the same place. */
export const setGroupTitle = (place: GComponent<TitlePlace>, phase?: string | number, titleId?: string | number): void => {
  if (!showTitle(place, titleId) && phase) place.parts.loader_ch.url = phasePicture(phase);
};
