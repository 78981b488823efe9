/*
 * Tells the guides which part of the hub to point at for each guide type and, where opens is
 * given, which screen lies behind it. Each find is a function, so the part is looked up when a
 * guide needs it and not while the module loads. Types that start at the same button share one
 * line object.
 */
import { type GuideLine, type GuideLines, rowWith } from '../../foundation/guide';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { MAINPAGE_ACTIVITY } from '../../vocabulary/enums';
import type ui from './LyMainPage.ui';

/**
 * Bound to the hub's own layout, so a find that names a part the layout lacks does not compile.
 */
type Line = GuideLine<typeof ui>;

const pet: Line = { find: hub => hub.btn_pet, opens: 'LyPet' };
/**
 * ELITE_LEVELUP borrows only the find of this line and names no screen; THEURG_LEVELUP does the
 * same with arts.
 */
const retainers: Line = { find: hub => hub.loader_elite, opens: 'LyEliteMonster' };
const arts: Line = { find: hub => hub.btn_theurgy, opens: 'LyTheurgy' };
/**
 * Six guide types share this line, so a change here moves all of them.
 */
const challenges: Line = { find: hub => hub.btn_challenge, opens: 'LyChallengeList' };
/**
 * Shared by the companion, palace and haven guides.
 */
const home: Line = { find: hub => hub.btn_home, opens: 'LyHomeList' };

/** Every guide begins here: the way into each feature. */
export const guides: GuideLines<typeof ui> = {
  [GUIDE_TYPE.KANSHU]: { find: hub => hub.btn_operate },
  [GUIDE_TYPE.MAIN_TASK]: { find: hub => hub.group_task.parts.img_di },
  [GUIDE_TYPE.EVOLUTION]: { find: hub => hub.btn_evolution, opens: 'LyEvolution' },
  [GUIDE_TYPE.CHALLENGE_STAGE]: { find: hub => hub.btn_adventure, opens: 'LyStage' },
  [GUIDE_TYPE.STAGE]: { find: hub => hub.btn_stage },
  [GUIDE_TYPE.CLAN]: { find: hub => hub.btn_clan },
  [GUIDE_TYPE.TREE_REBEAT]: { find: hub => rowWith(hub.list_activity, 'type', MAINPAGE_ACTIVITY.TREE_REBATE) },
  [GUIDE_TYPE.MOUNT_LEVELUP]: { find: hub => hub.btn_mount, opens: 'LyMount' },
  [GUIDE_TYPE.VEIN_ACTIVE]: { find: hub => hub.btn_gem, opens: 'LyVein' },
  [GUIDE_TYPE.FABAO_LEVELUP]: { find: hub => hub.btn_treasure },
  [GUIDE_TYPE.FABAO_CALL]: { find: hub => hub.btn_treasure, opens: 'LyMagicWeapon' },
  [GUIDE_TYPE.TASK_GOLDFINGER]: { find: hub => hub.btn_finger, opens: 'LyGoldFinger' },
  [GUIDE_TYPE.PET]: pet,
  [GUIDE_TYPE.PET_CALL]: pet,
  [GUIDE_TYPE.PET_LEVELUP]: pet,
  [GUIDE_TYPE.ELITE]: retainers,
  [GUIDE_TYPE.ELITE_CALL]: retainers,
  [GUIDE_TYPE.ELITE_LEVELUP]: { find: retainers.find },
  [GUIDE_TYPE.THEURG_CALL]: arts,
  [GUIDE_TYPE.THEURG_LEVELUP]: { find: arts.find },
  [GUIDE_TYPE.DUEL_CHALLENGE]: challenges,
  [GUIDE_TYPE.KING_MONSTER]: challenges,
  [GUIDE_TYPE.INVASION]: challenges,
  [GUIDE_TYPE.MONSTER_TOWER]: challenges,
  [GUIDE_TYPE.QUNYIN]: challenges,
  [GUIDE_TYPE.REMAINS]: challenges,
  [GUIDE_TYPE.COMPANION]: home,
  [GUIDE_TYPE.COMPANION_EXPLORE]: home,
  [GUIDE_TYPE.PALACE]: home,
  [GUIDE_TYPE.HAVEN_GET]: home,
  [GUIDE_TYPE.HAVEN_FINDOTHER]: home,
  [GUIDE_TYPE.HAVEN_GETMOUSE]: home,
};
