/** Fights as the server has decided them, blow by blow. */
import type { Pushed } from '../../state/model/group';
import { effects, type Figure } from './Figure';

type Round = Pushed<'onConquestAttackPlayerChange'>['playerBattleResult'][number];
type Exchange = Pushed<'onConquestAttackMonsterChange'>['monsterBattleResult'];

/** Degrees from whoever is struck to who strikes. */
const angle = (attacker: Figure, target: Figure): number => {
  const [from, to] = [attacker.glide.goal, target.glide.goal];
  return (Math.atan2(from.y - to.y, from.x - to.x) * 180) / Math.PI;
};

const strikes = { attack: 1, answer: 2 } as const;

/** Two players: each round is a blow of the one or of the other. A blow that fells somebody ends it: he falls by another message. */
export const playDuel = (attacker: Figure, target: Figure, rounds: readonly Round[]): void => {
  const turn = angle(attacker, target);
  const play = ([round, ...rest]: readonly Round[]): void => {
    if (!round || (round.side !== strikes.attack && round.side !== strikes.answer)) return;
    const isAnswer = round.side === strikes.answer;
    const [striker, struck, life] = isAnswer ? [target, attacker, round.hpA] : [attacker, target, round.hpB];
    striker.play(effects.blade, { turn: isAnswer ? turn + 180 : turn });
    if (life <= 0) return;
    struck.play(effects.hit, { turn: isAnswer ? 0 : turn }, () => {
      struck.life = life;
    });
    if (round.steal > 0) striker.fly(round.steal, 'cure');
    struck.fly(round.damage, 'damage', () => play(rest));
  };
  play(rounds);
};

/** A player and a monster, which strikes back unless it falls. Only the own amounts are shown. */
export const playHunt = (attacker: Figure, monster: Figure, result: Exchange, isOwn: boolean): void => {
  const { playerDamage, monsterHP, monsterDamage, playerHP, healing } = result;
  const { isFriend } = attacker;
  const turn = angle(attacker, monster);
  const shown = (text: string | number) => (isOwn ? text : '');
  const setLife = () => {
    attacker.life = playerHP;
  };
  attacker.play(effects.blade, { turn, isFriend: true });
  if (monsterHP !== 0) {
    monster.play(effects.hit, { isFriend }, () => {
      monster.life = monsterHP;
    });
  }
  monster.fly(shown(playerDamage), 'damage', () => {
    if (monsterHP > 0) {
      monster.play(effects.blade, { turn: turn + 180, isFriend: false });
      if (playerHP > 0) attacker.play(effects.hit, { isFriend }, setLife);
      attacker.fly(shown(monsterDamage), 'damage');
    } else if (healing > 0) attacker.fly(shown(`+${healing}`), 'cure', setLife);
  });
};
