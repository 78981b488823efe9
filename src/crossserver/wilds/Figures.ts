/*
 * Keeps a `Figure` on the field for players and monsters that the scene reports, and hands the
 * same reports to the mini map. A report of entering adds a figure or renews the known one, and
 * one of leaving lets it fall. Between reports `glide` moves all of them towards their last goals
 * and sorts them by depth. Two maps hold whoever still stands; a falling figure has already left
 * its map and disposes itself when its effect ends.
 */
import type { ConquestFighter, ConquestMonster, PlayerCard } from '#generated/messages';
import type { GComponent } from '../../kit/GComponent';
import { LocaleData } from '../../state/LocaleData';
import { change, featureOf, frameOf, isFriend, now, quality } from './battle';
import { Figure } from './Figure';
import type { MiniMap } from './MiniMap';

/** How fast others may glide, and how often they are told of, in seconds. */
const speeds = { player: 400, monster: 100 } as const;
/**
 * A goal 110 units away is approached at 110 / 0.55 = 200 units a second. One 330 away would need
 * 600, so a player is held to 400 and arrives late.
 */
const pause = 0.55;
/** A monster is seen so many seconds before it can be struck. */
const early = 2;

/** Everybody who stands near the player. */
export class Figures {
  readonly #layer: GComponent;
  readonly #map: MiniMap;
  readonly #players = new Map<string, Figure>();
  readonly #monsters = new Map<number, Figure>();

  constructor(layer: GComponent, map: MiniMap) {
    this.#layer = layer;
    this.#map = map;
  }

  player(id: string): Figure | undefined {
    return this.#players.get(id);
  }
  monster(number: number): Figure | undefined {
    return this.#monsters.get(number);
  }

  hearOfPlayer(kind: number, player: ConquestFighter): void {
    if (kind === change.leaving) this.#drop(this.#players, player.id);
    else if (kind === change.entering) {
      const known = this.#players.get(player.id);
      const feature = featureOf(player.id);
      if (known) known.life = player.hp;
      // Without a card there is nothing to dress a figure with, so the player is left out until a
      // later report finds one. The map below hears of him all the same.
      const figure = known ?? (feature && this.#addPlayer(player, feature));
      figure?.glide.aim(player);
      figure?.showPrice(player.streakKill);
    }
    this.#map.hearOfPlayer(kind, player);
  }

  hearOfMonster(kind: number, monster: ConquestMonster): void {
    const { monsterForkId, hp } = monster;
    if (kind === change.leaving) this.#drop(this.#monsters, monsterForkId);
    else if (kind === change.entering) {
      const known = this.#monsters.get(monsterForkId);
      if (known) known.life = hp;
      // A new figure already stands at this spot, so aiming there leaves it at rest; a known one
      // sets off from wherever it has got to.
      (known ?? this.#addMonster(monster)).glide.aim(monster);
    }
    this.#map.hearOfMonster(kind, monster);
  }

  /** Moves everybody on. Whoever is in front is seen before those behind. */
  glide(seconds: number): void {
    // The sort is stable, so at equal height players stay after monsters and are drawn over them.
    const all = [...this.#monsters.values(), ...this.#players.values()];
    for (const { glide, panel } of all) {
      glide.step(seconds);
      panel.setPosition(glide.place.x, glide.place.y);
    }
    all.sort((one, other) => one.panel.y - other.panel.y);
    all.forEach(({ panel }, index) => {
      // Fills the layer from index 0 with the standing figures, which pushes the falling ones, no
      // longer in the maps, to the end.
      this.#layer.setChildIndex(panel, index);
    });
  }

  /** Takes everybody away: the player sees nothing, or something else. */
  clear(): void {
    for (const figures of [this.#players, this.#monsters]) {
      // Disposed at once, with no death effect, unlike in `#drop`.
      for (const { panel } of figures.values()) panel.dispose();
      figures.clear();
    }
    this.#map.clear();
  }

  #addPlayer(player: ConquestFighter, { name = '', character = 0, phase = 0, avatar, combatRankOf }: PlayerCard): Figure {
    const figure = new Figure(isFriend(player.id) ? 'group_player_friend' : 'group_player_enemy', player, speeds.player, pause);
    figure.dress({
      name,
      icon: `ui://CCommon/${LocaleData.getCharShowResInfo(character, phase, undefined, avatar).icon}`,
      frame: frameOf(combatRankOf),
      life: player.hp,
      fullLife: player.hpMax,
      scale: player.size / Number(LocaleData.getConquestRoot().playerSize),
    });
    return this.#add(this.#players, player.id, figure);
  }

  /**
   * Life is measured against a fixed 100 here, while players bring their own maximum.
   */
  #addMonster(monster: ConquestMonster): Figure {
    const { id, monsterForkId, hp, showTime } = monster;
    const kind = LocaleData.getConquestMonsterById(id);
    const figure = new Figure('group_player_enemy', monster, speeds.monster, pause);
    figure.dress({
      name: `${kind?.name ?? ''}${monsterForkId}`,
      icon: `ui://LyConquestSeek/${kind?.head}`,
      life: hp,
      fullLife: 100,
      scale: Number(kind?.size) / Number(LocaleData.getConquestRoot().playerSize),
      isLesser: kind?.quality === quality.common,
    });
    figure.showPrice(0);
    // With `showTime` 10 seconds away the figure stays hidden for 8. It is in the map and glides
    // meanwhile, so it appears where it should be by then.
    const wait = showTime - now() - early;
    if (wait > 0) {
      figure.panel.visible = false;
      figure.panel.setTimeout(() => {
        figure.panel.visible = true;
      }, wait * 1000);
    }
    return this.#add(this.#monsters, monsterForkId, figure);
  }

  #add<K>(figures: Map<K, Figure>, key: K, figure: Figure): Figure {
    figures.set(key, figure);
    const { x, y } = figure.glide.place;
    // Placed before it joins the layer, or it could be seen in the corner until the next `glide`.
    figure.panel.setPosition(x, y);
    this.#layer.addChild(figure.panel);
    return figure;
  }

  #drop<K>(figures: Map<K, Figure>, key: K): void {
    figures.get(key)?.fall();
    figures.delete(key);
  }
}
