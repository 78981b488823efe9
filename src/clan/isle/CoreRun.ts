/*
 * Paints the panel about the isle's innermost zone. `show` draws a whole snapshot, and `tick`
 * counts the safe time down between snapshots; both end in the same warning once no safe time is
 * left. They share the message object itself, since `tick` writes the spent time back into it.
 */
import type { ActivityDomainMonster } from '#generated/messages';
import { nToFStr, splitTimeString, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { LocaleData } from '../../state/LocaleData';
import { settings, texts, zoneName } from './isle';
import type ui from './LyBrumeIsleLand.ui';

type Main = GComponent<PartsOf<typeof ui>['main']['parts']>;

const safe = 0x79d27d;
const exposed = 0xff0000;
/** Where explorations of the core lead on the next day: as many as the goal's task says. */
const goalKind = 2;

/** What is at stake in the heart of the isle, and how far the player has come there. */
export class CoreRun {
  readonly #main: Main;

  constructor(main: Main) {
    this.#main = main;
  }

  show({ zoneLevel, safeTime, tempZoneInfo, pRankNum }: ActivityDomainMonster): void {
    const { layer, label_antime, t2 } = this.#main.parts;
    const isCore = zoneLevel === 3;
    layer.selectedIndex = isCore ? 1 : 0;
    // In the core a safeTime of 0 means exposed. In the other case the blinking must be stopped
    // before alpha and colour are reset, or the running transition could change the label again.
    if (isCore && !safeTime) this.#warn();
    else {
      t2.stop();
      label_antime.alpha = 1;
      label_antime.color = safe;
    }
    // With safe time left in the core, no text is set here; the next `tick` writes the countdown.
    if (!isCore) label_antime.text = texts.STR48;
    else if (tempZoneInfo) this.#showRun(tempZoneInfo, pRankNum);
  }

  #showRun({ searchCnt, gRankNum, pRandNum }: ActivityDomainMonster['tempZoneInfo'], score: number): void {
    const { label_ts, label_lsScore, label_down, label_ownClanScore, pro } = this.#main.parts;
    label_ts.text = `${gRankNum}`;
    label_lsScore.text = stringFormat(texts.STR50, [nToFStr(pRandNum)]);
    // Rounded up: with gRankNum 25 and a failRatio of 0.3, 7.5 becomes 8.
    label_down.text = `${Math.ceil(gRankNum * Number(settings().failRatio))}`;
    label_ownClanScore.text = `${score}`;
    const goals = LocaleData.getBrumeIsleTask(goalKind).map(({ objective }) => Number(objective));
    // The second goal is the full bar. With goals 5 and 10 and a searchCnt of 7, the bar stands at
    // 7 of 10, the first marker is reached and the second is not.
    pro.max = goals[1] ?? 0;
    pro.value = searchCnt;
    pro.parts.label_times.text = `${searchCnt}`;
    for (const [place, { parts }] of [pro.parts[1], pro.parts[2]].entries()) {
      const goal = goals[place] ?? 0;
      parts.label_number.text = `${goal}`;
      // Places 0 and 1 name zones 2 and 3.
      parts.label_title.text = stringFormat(texts.STR55, [zoneName(place + 2)]);
      parts.c1.selectedIndex = searchCnt >= goal ? 1 : 0;
    }
  }

  /** The time of safety runs out. */
  tick(isle: ActivityDomainMonster, now: number): void {
    if (!isle.safeTime) return;
    const left = isle.safeTime - now;
    if (left > 0) this.#main.parts.label_antime.text = splitTimeString(left);
    else {
      // Zero makes later ticks return at the guard above, so the countdown gives its warning once.
      isle.safeTime = 0;
      this.#warn();
    }
  }

  #warn(): void {
    const { label_antime, t2 } = this.#main.parts;
    label_antime.text = texts.STR49;
    label_antime.color = exposed;
    // A warning repeated by a new snapshot must not restart a loop that is already playing.
    if (!t2.playing) t2.play(undefined, { times: -1 });
  }
}
