/** What many stories do on their way. */
import type { Player } from './game';

/** Past a fight's playback; its result stays open. */
export const watchFight = async (player: Player): Promise<void> => {
  await player.until('LyBattleMain');
  await player.until('LyBattleResult', 120_000);
  await player.run(1500);
};

/** Closes what has just been won. */
export const takeReward = async (player: Player): Promise<void> => {
  await player.until('LyItemReward');
  await player.run(1500);
  player.tap('LyItemReward.btn_back');
  await player.run(300);
};
