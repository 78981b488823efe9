import { clock } from '../../engine/clock';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { CROSS_SYS_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { fetch } from '../request';
import { ScriptTimer } from '../ScriptTimer';
import { close, open, statics, update } from '../views';
import { lockWait, unlockWait } from './flow';

type Kind = (typeof CROSS_SYS_TYPE)[keyof typeof CROSS_SYS_TYPE];

/** Nobody waits longer at the login for what the hub shows. */
const longestWait = 5000;

/** The hub takes the place of the login screens, once all of it can be seen. */
export const showEnterGameView = (): void => {
  let isWaiting = true;
  const enter = (): void => {
    if (!isWaiting) return;
    isWaiting = false;
    ScriptTimer.clearTimeout(limit);
    unlockWait();
    close('LyLogin');
    close('LyLoginCreateRole');
    close('LyLoginNotice');
    open('LyMainPage');
  };
  const limit = ScriptTimer.setTimeout(enter, longestWait);
  lockWait();
  // In a frame of its own, while the pictures are on their way. Without red dots one can play; without the hub one can't.
  clock.callLater(() => PointRedData.getInstance().initPointTree());
  const hub = statics('LyMainPage');
  if (hub?.prepare) hub.prepare(enter);
  else enter();
};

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
