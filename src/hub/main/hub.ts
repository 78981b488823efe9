/** What the parts of the hub share. */
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import type ui from './LyMainPage.ui';

export type Hub = ViewLayer<typeof ui>;

export const model = (): GameServerData => GameServerData.getInstance();
/** The live record: read anew for everything that is drawn. */
export const player = () => model().getPlayerFullInfo();
