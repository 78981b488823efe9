/** A battle at triple speed, frame by frame. Script time only. */
import { openBattlePage } from '../browser/battle/open';
import { openBrowser } from '../browser/page';
import { tell } from './tell';

const most = 4;
const browser = await openBrowser();
try {
  const page = await openBattlePage(browser, { width: 75, height: 133 });
  await page.evaluate('battle.begin(3)');
  // The result is dropped: these frames only warm the page up before the measured ones.
  await page.evaluate('battle.measure(60)');
  const times = await page.evaluate<number[]>('battle.measure(900)');
  // Takes the entry that far into the list, which has to be sorted upwards: of 900 times, 0.95
  // reads index 855 and 0.999 reads 899, the last.
  const at = (share: number): number => times[Math.floor(times.length * share)] ?? 0;
  const busy = at(0.95);
  const others = `usually ${at(0.5).toFixed(2)}, at worst ${at(0.999).toFixed(2)}`;
  tell('a battle at triple speed', busy, most, `${busy.toFixed(2)} ms a frame`, others);
} finally {
  await browser.close();
}
