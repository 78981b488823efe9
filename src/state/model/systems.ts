import type { Activation } from '#generated/messages';
import type { ActivationSys } from '#generated/tables';
import { CROSS_SYS_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { showEnterGameSend } from '../sharedEvents';
import { tables } from '../tables';
import { put } from './common';
import { refreshDots, tellHub } from './effects';
import type { Group } from './group';
import type { PlayerInfo } from './records';

/** Events that several servers share: whoever unlocks one asks how it stands. */
const sharedEvents: ReadonlyMap<number, (typeof CROSS_SYS_TYPE)[keyof typeof CROSS_SYS_TYPE]> = new Map([
  [SYSYTEM_ID.palace, CROSS_SYS_TYPE.PALACE],
  [SYSYTEM_ID.qunyin, CROSS_SYS_TYPE.QUNYIN],
  [SYSYTEM_ID.GrabCity, CROSS_SYS_TYPE.GRABCITY],
]);

const hasGuide = (row: ActivationSys | undefined) => row && (row.desc.length > 1 || row.guideId);

export const systems = {
  getActivationSysAll(): Activation[] {
    return this.fullInfo.activation.sys;
  },
  getActivationSys(id: number | string): Activation | undefined {
    return this.fullInfo.activation.sys.find(sys => sys.id === Number(id));
  },
  /** Whether the player has unlocked the system. */
  isActivationSys(id: number | string): boolean {
    return (this.getActivationSys(id)?.take ?? 0) !== 0;
  },
  /** Whether the guide of the system is still to be shown. */
  isActivationSysGuide(id: number | string): boolean {
    return this.getActivationSys(id)?.finish === 0;
  },
  /** The first unlocked system that still has something to explain. */
  getActivationSysGuide(): ActivationSys | undefined {
    const pending = this.fullInfo.activation.sys.filter(({ take, finish }) => take !== 0 && finish === 0);
    return pending.map(({ id }) => tables.getActivation(id)).find(hasGuide);
  },
  setVirGuidesFinish(id: number | string, finished: boolean): void {
    const sys = this.getActivationSys(id);
    if (sys) sys.finish = finished ? 1 : 0;
  },
  getAdData(id: number | string): PlayerInfo['ad'][number] | undefined {
    return this.fullInfo.ad.find(({ adId }) => adId === Number(id));
  },
  putActivation(entry: Activation): void {
    put(this.fullInfo.activation.sys, entry, ({ id }) => id === entry.id);
  },

  env_activationNotify({ type, sys }) {
    if (type !== 'sys') return;
    this.putActivation(sys);
    tellHub({ upActivationNotify: sys.id });
    if (sys.take === 0) return;
    const event = sharedEvents.get(sys.id);
    if (event !== undefined) showEnterGameSend(event);
    // Most dots are out as long as their system is locked, and some hang elsewhere than its own button.
    refreshDots('LyTree');
  },
  on_finishGuide({ guideItem }) {
    this.putActivation(guideItem);
  },
  on_takeGuideBonuses({ guideItem }) {
    this.putActivation(guideItem);
    refreshDots('LyDemonPath');
  },
  env_adRefresh({ ad }) {
    this.fullInfo.ad = ad ?? [];
  },
  on_watchad() {
    refreshDots('LyClanTaskGet');
  },
} satisfies Group;
