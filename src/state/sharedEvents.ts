import { fetch } from '../foundation/request';
import { statics, update } from '../foundation/views';
import { CROSS_SYS_TYPE, SYSYTEM_ID } from '../vocabulary/constants/systems';
import { PointRedType } from '../vocabulary/PointRedType';
import { GameServerData } from './GameServerData';
import { PointRedData } from './PointRedData';

type Kind = (typeof CROSS_SYS_TYPE)[keyof typeof CROSS_SYS_TYPE];

interface Query {
  readonly kind: Kind;
  readonly isOpen: (model: GameServerData) => boolean | undefined;
  readonly request: 'palaceGetInfo' | 'queryChallengeList' | 'getConquestInfo' | 'clanSoloGetInfo' | 'siegeGetDatail';
  readonly dot: PointRedType;
  /** What the hub is told beside. */
  readonly news?: { readonly receiveGrant: true } | { readonly sendCrossServer: Kind };
}

/** What the player has of the events that several servers share, in the order in which it is asked for. */
const queries: readonly Query[] = [
  {
    kind: CROSS_SYS_TYPE.PALACE,
    isOpen: model => model.isActivationSys(SYSYTEM_ID.palace),
    request: 'palaceGetInfo',
    dot: PointRedType.LyPalaceMain,
    news: { receiveGrant: true },
  },
  {
    kind: CROSS_SYS_TYPE.QUNYIN,
    isOpen: model => model.isActivationSys(SYSYTEM_ID.qunyin),
    request: 'queryChallengeList',
    dot: PointRedType.LyCrossQunYin,
  },
  {
    kind: CROSS_SYS_TYPE.CONQUSET,
    isOpen: model => model.getPlayerFullInfo().conquestOpen,
    request: 'getConquestInfo',
    dot: PointRedType.LyConquestSeek,
    news: { sendCrossServer: CROSS_SYS_TYPE.CONQUSET },
  },
  {
    kind: CROSS_SYS_TYPE.CLANSOLO,
    isOpen: model => model.getPlayerFullInfo().clanSoloOpen?.isOpen,
    request: 'clanSoloGetInfo',
    dot: PointRedType.LyClanSoloPassport,
    news: { sendCrossServer: CROSS_SYS_TYPE.CLANSOLO },
  },
  {
    kind: CROSS_SYS_TYPE.GRABCITY,
    isOpen: model => model.isActivationSys(SYSYTEM_ID.GrabCity),
    request: 'siegeGetDatail',
    dot: PointRedType.LyGrabCity,
    news: { sendCrossServer: CROSS_SYS_TYPE.GRABCITY },
  },
];

/** Asks for one of them when it opens, or for all after entering the game. */
export const showEnterGameSend = (type?: Kind): void => {
  const model = GameServerData.getInstance();
  for (const { kind, isOpen, request, dot, news } of queries) {
    if ((type !== undefined && type !== kind) || !isOpen(model)) continue;
    fetch(request, {}, () => {
      if (news) update('LyMainPage', news);
      PointRedData.getInstance().updatePointChild(dot);
      if (kind === CROSS_SYS_TYPE.CONQUSET && type === undefined) offerConquest();
    });
  }
};

/** The hub may invite the player to the eight wilds, once. */
const offerConquest = (): void => {
  const start = statics('LyConquestSeekStart');
  if (start) start.isWaitForOpen = true;
  update('LyMainPage', { tryConquestSeek: true });
};
