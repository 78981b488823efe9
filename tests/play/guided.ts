import type { Player } from './game';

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
