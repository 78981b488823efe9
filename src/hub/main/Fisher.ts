import type { Equip } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { spineNameOf } from '../../shared/SpinePlayer';
import { SpineRoldMountPlayer } from '../../shared/SpineRoldMountPlayer';
import { getDiaoyuSpineName, playOnce, showSpine } from '../../shared/ui/effects';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { AUDIO_SOURCE, SPINE_FISHING_NAME } from '../../vocabulary/constants/resources';
import type { Hub } from './hub';

const mostRises = 14;
const bestQuality = 15;
/** What the skeleton tells: the line touches the water, the catch is out of it. */
const events = { water: 'wtr', caught: 'get' } as const;

/** The better the catch, the longer it pulls. */
const risesOf = (quality: number): number => {
  const row = single(LocaleData.getEquipQualityProto(quality));
  if (!row) return 1;
  return Math.max(1, Math.min(mostRises, row.star === '0' ? quality : Number(row.star)));
};

const pullSound = (pull: number): string => {
  if (pull <= 5) return AUDIO_SOURCE.EFF_DIAOYU_WATER1;
  return pull <= 10 ? AUDIO_SOURCE.EFF_DIAOYU_WATER2 : AUDIO_SOURCE.EFF_DIAOYU_WATER3;
};

/** The player's look with the rod in hand. */
export const fisherSpine = (): string => {
  const { spine, skin } = LocaleData.getCharShowResInfoSelf();
  const [, kind = '', step = ''] = spine.split('_');
  return spineNameOf({ spine: `dy_${kind}_${step}`, skin });
};

/** The figure on the raft. */
export class Fisher {
  /** How fast the best catch is pulled in. */
  forgeSpeed = 1;
  readonly #hub: Hub;
  readonly #figure: SpineRoldMountPlayer;
  /** Ends the cast that is under way. */
  #finish: (() => void) | undefined;

  constructor(hub: Hub) {
    this.#hub = hub;
    this.#figure = new SpineRoldMountPlayer(hub.parts.group_spine_ram);
  }

  get isCasting(): boolean {
    return this.#finish !== undefined;
  }

  /** Shows the player's look. A cast that the old look has begun is over. */
  dress(idle: () => string): void {
    const name = fisherSpine();
    if (this.isCasting && this.#figure.rolePlayer?.getLastSpineName() === name) return;
    this.#figure.loadSpineRoleByName(name, () => {
      if (this.#finish) this.#finish();
      else this.rest(idle());
    });
  }

  rest(pose: string): void {
    this.setTimeScale(1);
    this.#play(pose, true);
  }

  setTimeScale(scale: number): void {
    this.#figure.getRolePlayer()?.setTimeScale(scale);
  }

  /** One cast: the line goes out, the catch is pulled in and comes up. */
  cast(catches: readonly Equip[], speed: number, lifted: () => void, done: () => void): void {
    const quality = Math.max(0, ...catches.map(equip => equip.quality));
    this.forgeSpeed = quality / bestQuality + 1;
    this.setTimeScale(this.forgeSpeed * speed);
    this.#finish = () => {
      this.#finish = undefined;
      this.rest(SPINE_FISHING_NAME.stand);
      done();
    };
    let pulls = 0;
    const hear = (_animation: string, event: string): void => {
      if (event === events.water) this.#stirWater(pulls++, quality);
      else if (event === events.caught) lifted();
    };
    const { fishing_start_1, fishing_up_1, fishing_over_1_2 } = SPINE_FISHING_NAME;
    const pull = (left: number): void => {
      if (left > 0) this.#play(fishing_up_1, false, hear, () => pull(left - 1));
      else this.#play(fishing_over_1_2, false, hear, () => this.#finish?.());
    };
    AudioManager.playEFT(AUDIO_SOURCE.EFF_DIAOYU_THROW);
    this.#play(fishing_start_1, false, hear, () => pull(risesOf(quality)));
  }

  /** First the float falls in, then every pull shines a little brighter, up to the colour of the catch. */
  #stirWater(pull: number, quality: number): void {
    const { loader_spine_rushui } = this.#hub.parts;
    if (pull === 0) {
      playOnce(loader_spine_rushui, 'diaoyu_rushui');
      return;
    }
    AudioManager.playEFT(pullSound(pull));
    if (pull <= quality) showSpine(loader_spine_rushui, getDiaoyuSpineName(pull), { animation: 'lagou', loop: false });
    else if (pull === quality + 1) showSpine(loader_spine_rushui, getDiaoyuSpineName(quality), { animation: 'qigou', loop: false });
  }

  #play(name: string, loop: boolean, hear?: (animation: string, event: string) => void, done?: () => void): void {
    this.#figure.getRolePlayer()?.playAnimation(name, loop, 0, hear, done);
  }
}
