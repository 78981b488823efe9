/*
 * Runs the battle screen from the pushes of the server, with a step for each frame in between. The
 * stick, the minimap, the figures and the panels are built first and the pushes registered after
 * them, since the handlers reach straight into these fields. The first onConquestMyselfChange
 * makes the own hero; until then nothing glides and no fight is played. Later pushes go to the
 * hero, the figures or the panel, and a battle found to be over ends in #closeAfterBattle.
 */
import { ResourceManager } from '../../foundation/ResourceManager';
import { fetch } from '../../foundation/request';
import { close } from '../../foundation/views';
import type { SkeletonAsset } from '../../kit/GLoader3D';
import { showNewestLine } from '../../shared/ui/chat';
import { ViewLayer } from '../../shared/ViewLayer';
import type { Pushed } from '../../state/model/group';
import { ConquestState } from '../../vocabulary/enums';
import { BattlePanel } from './BattlePanel';
import { fieldSize } from './battle';
import { effects, type Figure } from './Figure';
import { Figures } from './Figures';
import { playDuel, playHunt } from './fights';
import type ui from './LyConquestSeekMain.ui';
import { MiniMap } from './MiniMap';
import { OwnHero } from './OwnHero';
import { Stick } from './Stick';
import { TaskStrip } from './TaskStrip';
import { phaseNow } from './wilds';

/** The battle of the eight wilds: a wide field, on which the server moves everybody, and a stick to tell it where to go. */
export class LyConquestSeekMain extends ViewLayer<typeof ui> {
  #stick!: Stick;
  #map!: MiniMap;
  #figures!: Figures;
  #panel!: BattlePanel;
  #task!: TaskStrip;
  /** Nobody before the server has said where he stands. */
  #own: OwnHero | undefined;
  /** Held, so that a blow is seen when it falls. */
  readonly #held: SkeletonAsset[] = [];

  onViewCreate(): void {
    const { group_arrow, group_map, group_miniMap, btn_close } = this.parts;
    const { width, height } = fieldSize();
    // The ground and the scene get the same size as the map that holds them, so one pair of field
    // coordinates means the same spot on each layer.
    for (const layer of [group_map, group_map.parts.group_bg, group_map.parts.group_scene]) layer.setSize(width, height);
    this.#loadEffects();
    this.#stick = new Stick(group_arrow);
    this.#map = new MiniMap(group_miniMap);
    this.#figures = new Figures(group_map.parts.group_scene, this.#map);
    this.#panel = new BattlePanel(this);
    this.#task = new TaskStrip(this, () => this.#panel.showBasket());
    // The screen closes only when the server has agreed. A refusal goes to #lookUp, which closes
    // it too if the battle is no longer on.
    btn_close.onClick(() =>
      this.ask(
        'conquestLeave',
        {},
        () => this.close(),
        () => this.#lookUp(),
      ),
    );
    this.#listen();
    // Comes last, when everything that onBehaviourUpdate touches has been made.
    this.setViewBehaviour(true);
  }

  /**
   * The stick is read before the hero glides, so what the finger does counts in the same frame. A
   * hero who is down is not steered, yet he and the others still glide.
   */
  override onBehaviourUpdate(seconds: number): void {
    if (this.#own) {
      if (!this.#own.isDown) this.#stick.step(seconds, this.#own.place);
      this.#own.glide(seconds);
      this.#figures.glide(seconds);
    }
  }

  override onViewUpdate({ isChatRoomMsg }: { readonly isChatRoomMsg?: boolean } = {}): void {
    if (isChatRoomMsg) showNewestLine(this.parts.group_chat);
  }

  /** Everybody has moved on meanwhile, or the battle is over. */
  override onViewReconnect(): boolean {
    // The figures go before the scene is entered again, so that nobody who left during the break
    // stays behind on the field.
    this.#figures.clear();
    this.ask('conquestEnterScene', {}, undefined, () => this.#lookUp());
    return true;
  }

  override onViewDestroy(): void {
    // Gives back the one reference that #loadEffects took for each asset.
    for (const asset of this.#held) asset.decRef();
  }

  #loadEffects(): void {
    for (const name of Object.values(effects))
      ResourceManager.loadSpine(asset => {
        // A load may finish after the view is gone. onViewDestroy has then already run, and a
        // reference taken now would never be given back.
        if (this.isDisposed) return;
        asset.addRef();
        this.#held.push(asset);
      }, name);
  }

  #listen(): void {
    this.registerRequest(({ myself }) => this.#hearOfSelf(myself), 'onConquestMyselfChange');
    this.registerRequest(({ change, monster }) => this.#figures.hearOfMonster(change, monster), 'onConquestRangeMonsterChange');
    this.registerRequest(push => this.#hunt(push), 'onConquestAttackMonsterChange');
    this.registerRequest(push => this.#duel(push), 'onConquestAttackPlayerChange');
    this.registerRequest(({ change, player }) => this.#figures.hearOfPlayer(change, player), 'onConquestRangePlayerChange');
    this.registerRequest(() => this.#task.show(), 'onConquestTaskChange');
    this.registerRequest(push => {
      this.#panel.tellDefeat(push);
      this.#panel.showStanding();
    }, 'onConquestKillChange');
    this.registerRequest(() => this.#panel.showBoss(), 'onConquestSceneChange');
    this.registerRequest(push => this.#panel.tellBossDefeat(push), 'onConquestBossDefeated');
    this.registerRequest(() => this.#panel.showBasket(), 'onConquestPlayerRewardChange');
    this.registerRequest(place => {
      // Whoever stood around the old place is dropped before the minimap turns to the new one.
      this.#figures.clear();
      this.#map.follow(place);
    }, 'conquestTP');
    this.registerRequest(() => this.#panel.showStanding(), 'onConquestPlayerKillRankChange');
    this.registerRequest(() => this.#panel.showStanding(), 'onConquestClanScoreRankChange');
    this.registerRequest(({ phase }) => {
      if (phase === ConquestState.OVER) this.#closeAfterBattle();
    }, 'onConquestPhaseChange');
  }

  #hearOfSelf(myself: Pushed<'onConquestMyselfChange'>['myself']): void {
    // Only the first push makes the hero; later ones are handed to him together with whether the
    // stick is at rest. Afterwards #own is set in either case, so the minimap can follow his
    // place.
    if (this.#own) this.#own.hear(myself, this.#stick.isAtRest);
    else this.#own = new OwnHero(this, myself, () => this.#figures.clear());
    this.#map.follow(this.#own.place);
    this.#panel.showStanding();
  }

  /**
   * The own hero is kept apart from the other players, so his id is tried first. An id that nobody
   * on the field bears gives undefined, and the fight is then left out.
   */
  #figureOf(id: string): Figure | undefined {
    return id === this.#own?.id ? this.#own.figure : this.#figures.player(id);
  }

  #hunt({ attacker, target, monsterBattleResult }: Pushed<'onConquestAttackMonsterChange'>): void {
    const [hunter, monster] = [this.#figureOf(attacker), this.#figures.monster(target)];
    // Both sides must be on the field for the blow to be played. The last argument tells playHunt
    // whether the blow is the player's own.
    if (hunter && monster && this.#own) playHunt(hunter, monster, monsterBattleResult, attacker === this.#own.id);
  }

  #duel({ attacker, target, playerBattleResult }: Pushed<'onConquestAttackPlayerChange'>): void {
    const [one, other] = [this.#figureOf(attacker), this.#figureOf(target)];
    if (one && other && this.#own) playDuel(one, other, playerBattleResult);
  }

  /** The server would not let the player in or out: he asks what goes on. */
  #lookUp(): void {
    // The phase already known is tried first. Only if that leaves the screen open is the server
    // asked, and its reply is judged by the same rule.
    this.#closeAfterBattle();
    if (!this.isDisposed) fetch('getConquestInfo', {}, () => this.#closeAfterBattle());
  }

  #closeAfterBattle(): void {
    // Every phase but BATTLE closes the screen, not OVER alone. The test for disposal is needed
    // because the reply to getConquestInfo can arrive when the screen has already been closed.
    if (this.isDisposed || phaseNow() === ConquestState.BATTLE) return;
    close('LyConquestSeekMap');
    this.close();
  }
}
