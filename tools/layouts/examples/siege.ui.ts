/** The siege as it goes on, where a layout by itself shows only its first state: npm run gallery tools/layouts/examples/siege.ui.ts */
import { siege } from '../../../src/crossserver/siege/LyGrabCity.ui';
import { clan, guess } from '../../../src/crossserver/siege/LyGrabCityGuess.ui';
import { cities, city, firstCity, step, zone } from '../../../src/crossserver/siegeBattle/LyGrabCityZone.ui';
import { layout, use } from '../../../src/kit/pieces';

export const enrolment = layout('LyGrabCity', 'SiegeEnrolment', siege('signUp'));
export const results = layout('LyGrabCity', 'SiegeResults', siege('over'));

/**
 * Sides alternate, beginning on the left, and each city lies one step below the last: the third
 * one, k = 2, is on the left at firstCity + 2 * step. The index in the name keeps the components
 * apart.
 */
const standing = cities.map((sample, k) =>
  use(layout('LyGrabCity', `City${k}`, city(k % 2 ? 'right' : 'left')), { x: 0, y: firstCity + k * step, sample }),
);
export const field = layout('LyGrabCity', 'SiegeField', zone(standing));

/**
 * Both clans get the same four states, and the first in the list is the one that shows.
 */
const chosen = layout('LyGrabCity', 'ChosenClan', clan(['chosen', 'free', 'candidate', 'result']));
const candidate = layout('LyGrabCity', 'CandidateClan', clan(['candidate', 'free', 'result', 'chosen']));
export const bets = layout('LyGrabCity', 'SiegeBets', guess(chosen, candidate));
