import { quality } from '../kit/style';
import type { Effect } from '../kit/types';
import { banner } from './banner';
import { battleStart } from './battle';
import { slash, swordEnergy } from './blades';
import { bowl } from './bowl';
import { burst, levelUp, trail } from './bursts';
import { chest } from './chest';
import { hand, mailBird, turtle } from './creatures';
import { clouds, lanterns, petals } from './drifting';
import { fire, ice } from './fireAndIce';
import { fireworks } from './fireworks';
import { breakdown, replaced } from './gains';
import { buttonGlow, catchLight, frameGlow, lightRays, sparkle } from './light';
import { poison } from './poison';
import { scroll } from './scroll';
import { seal } from './seal';
import { buff, heal, rage, shield, stun } from './states';
import { lightning, thunder, wind } from './storm';
import { ripples, splash } from './water';

export { slash } from './blades';
export { burst, levelUp } from './bursts';
export { chest } from './chest';
export { mailBird } from './creatures';
export { petals } from './drifting';
export { replaced } from './gains';
export { buttonGlow, catchLight, frameGlow, lightRays, sparkle } from './light';
export { rage, shield } from './states';
export { lightning } from './storm';
export { tones } from './tones';
export { heavenBolt, stormSky } from './tribulation';
export { ripples, splash } from './water';

/** Every effect by name. */
export const effects: Readonly<Record<string, Effect>> = {
  splash: splash('splash'),
  ripples: ripples('ripples'),
  ...Object.fromEntries(quality.map((_, i) => [`catch_${i}`, catchLight(`catch_${i}`, i)])),
  ...Object.fromEntries(quality.map((_, i) => [`frame_${i}`, frameGlow(`frame_${i}`, i)])),
  button_glow: buttonGlow('button_glow'),
  rays: lightRays('rays'),
  sparkle: sparkle('sparkle'),
  burst: burst('burst'),
  level_up: levelUp('level_up'),
  exp_trail: trail('exp_trail'),
  slash_across: slash('slash_across', 6),
  slash_down: slash('slash_down', 78),
  slash_up: slash('slash_up', -42),
  sword_energy: swordEnergy('sword_energy'),
  fire: fire('fire'),
  ice: ice('ice'),
  lightning: lightning('lightning'),
  poison: poison('poison'),
  wind: wind('wind'),
  thunder: thunder('thunder'),
  heal: heal('heal'),
  shield: shield('shield'),
  stun: stun('stun'),
  buff_up: buff('buff_up'),
  buff_down: buff('buff_down', false),
  rage: rage('rage'),
  breakdown: breakdown('breakdown'),
  replaced: replaced('replaced'),
  chest: chest('chest'),
  scroll: scroll('scroll'),
  clouds: clouds('clouds'),
  lanterns: lanterns('lanterns'),
  petals: petals('petals'),
  fireworks: fireworks('fireworks'),
  hand: hand('hand'),
  mail_bird: mailBird('mail_bird'),
  turtle: turtle('turtle'),
  treasure_bowl: bowl('treasure_bowl'),
  seal: seal('seal'),
  battle_start: battleStart('battle_start'),
  victory: banner('victory'),
  defeat: banner('defeat', false),
};
