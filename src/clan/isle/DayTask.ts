/*
 * Shows the first task of one kind from the isle's table, with its reward and its state, and sends
 * the claim when it is touched. The constructor fixes the deadline and fills the group; after that
 * the owner calls `fill` when the state may have changed and `tick` with the server time in
 * seconds. Row and state are looked up afresh on each use, so nothing here has to be kept in step
 * with them.
 */
import { getStartDateTime, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { getItemIconUrl } from '../../shared/ui/cells';
import { withDeepTags } from '../../shared/ui/colours';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { isleNow, openState, openStates, texts } from './isle';
import type ui from './LyBrumeIsle.ui';

type Group = GComponent<PartsOf<typeof ui>['main']['parts']['group_task']['parts']>;

const kind = 1;
const claimStates = { running: 0, claimable: 1, claimed: 2 } as const;

/** What is to be done today before noon, with its reward. A touch claims it. */
export class DayTask {
  readonly #view: Pick<ViewLayer, 'ask'>;
  readonly #group: Group;
  readonly #deadline: number;

  constructor(view: Pick<ViewLayer, 'ask'>, group: Group) {
    this.#view = view;
    this.#group = group;
    // A timeLimit of "12:30" gives (12 * 60 + 30) * 60 = 45000 seconds after the start of the day.
    // getStartDateTime works in milliseconds, hence the factors of 1000. Without a row both
    // numbers are 0 and the deadline is the start of the day.
    const [hours = 0, minutes = 0] = (this.#row?.timeLimit ?? '').split(':').map(Number);
    const now = GameServerData.getInstance().getServerTime();
    this.#deadline = getStartDateTime(now * 1000) / 1000 + (hours * 60 + minutes) * 60;
    this.fill();
  }

  get #row() {
    return LocaleData.getBrumeIsleTask(kind)[0];
  }
  /**
   * Undefined when there is no isle or it does not list this task; then neither the red point nor
   * the claimed mark is shown.
   */
  get #state(): number | undefined {
    return isleNow()?.domainTask.find(({ id }) => id === Number(this.#row?.id))?.takeState;
  }

  fill(): void {
    const row = this.#row;
    const isShown = row !== undefined && openState()?.state === openStates.open;
    this.#group.visible = isShown;
    // The click is withdrawn together with the group, so no claim can start while the isle is not
    // open.
    this.#group.setClick(isShown ? () => this.#claim(Number(row.id)) : undefined);
    if (!isShown) return;
    const { label_taskDes, label_time, label_number, loader_icon, img_red_point, img_get } = this.#group.parts;
    label_taskDes.text = withDeepTags(stringFormat(texts.STR53, [row.objective]));
    label_time.text = stringFormat(texts.STR54, [row.timeLimit]);
    const [reward] = getBonuseItemsByBonusesId(row.bonusesID);
    label_number.text = reward?.count ?? '';
    loader_icon.url = reward ? getItemIconUrl(reward.proto) : '';
    img_red_point.visible = this.#state === claimStates.claimable;
    img_get.visible = this.#state === claimStates.claimed;
  }

  /** Too late is said only of what was not done. */
  tick(now: number): void {
    const { img_lose } = this.#group.parts;
    if (now < this.#deadline) img_lose.visible = false;
    else if (this.#state === claimStates.running) img_lose.visible = true;
  }

  #claim(id: number): void {
    this.#view.ask('domainTakeTaskBonuses', { id }, ({ bonusesResult }) => {
      // `fill` reads takeState from isleNow() and not from this answer, so the marks are as
      // current as that state is.
      this.fill();
      if (bonusesResult) showBonusesResult(bonusesResult);
    });
  }
}
