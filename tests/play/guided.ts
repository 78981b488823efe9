import { taskState } from '../../src/vocabulary/constants/tasks';
import { enterHub, type Player, type RoleOptions } from './game';

export const isTalking = (player: Player) => player.sees('LyGuideStart.group_detail');

/** Taps through the dialogue, two taps a page, until the finger points at something. */
export const hearOut = async (player: Player): Promise<void> => {
  await player.until(() => isTalking(player));
  await player.run(200);
  while (isTalking(player)) {
    player.tap('graph_back');
    await player.run(100);
  }
};

/** Somebody claims this main task, and the system that it opens is announced. */
export const openByTask = async (task: number, options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({
    ...options,
    task,
    prepare({ info }) {
      info.mainState = taskState.claimable;
    },
  });
  player.tap('group_task.img_di');
  await player.until('LyItemReward');
  player.tap('btn_back');
  await player.until('LyActivationOpen');
  await player.run(600);
  return player;
};
