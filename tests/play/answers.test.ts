/*
 * Plays the same story for each errand in a table: enter the hub, open a view, lose the answer to
 * one request, then check that the view has gone and that the request went out once. An errand
 * brings the view, the request, the button that sends it and an `open` that leads there; the test
 * body does the rest, so another case is one more row. The view may still be on its way when
 * `open` returns, which is why the body waits for it before touching the button.
 */
import { expect, test } from 'vitest';
import type { RequestName } from '#generated/messages';
import { give } from '../../server/player/bag';
import { listInPalace } from '../../server/player/palaces';
import { ACTIVITY_CLASZ } from '../../src/vocabulary/constants/systems';
import type { ViewName } from '../../src/vocabulary/views';
import { enterHub, type Player } from './game';
import { loseAnswer } from './steps';

type Festival = Parameters<ReturnType<Player['client']['GameServerData']['getInstance']>['getDynamicActivityParamsByClasZ']>[0];
/**
 * Takes the first activity of that class the client knows of. When there is none the test fails
 * here, before a view is opened without its activity.
 */
const festival = <C extends Festival>({ client }: Player, clasz: C) =>
  client.GameServerData.getInstance().getDynamicActivityParamsByClasZ(clasz)[0] ?? expect.fail('it has not come');

interface Errand {
  readonly view: ViewName;
  /** The day of the server on which it can be run. */
  readonly day?: number;
  readonly request: RequestName;
  readonly button: string;
  open(player: Player): Promise<void> | void;
}

const errands: readonly Errand[] = [
  { view: 'LyPalaceGrant', request: 'palaceGrant', button: 'btn_send', open: ({ client }) => client.open('LyPalaceGrant') },
  { view: 'LyPayDailyWelfare', request: 'takeWelfare', button: 'btn_pay', open: ({ client }) => client.open('LyPayDailyWelfare') },
  {
    view: 'LyBuddyChoose',
    day: 22,
    request: 'animalFairylandTeamBattle',
    button: 'LyBuddyChoose.list_item[0]',
    async open(player) {
      player.client.open('LyBuddyMass', { dynamicParam: festival(player, ACTIVITY_CLASZ.BUDDYMASS) });
      await player.run(1000);
      player.tap('pageSend.list_allTeam[0].group_dz');
    },
  },
  {
    view: 'LyEliteDisperse',
    day: 15,
    request: 'gremlinExperienceExorcise',
    button: 'btn_qusan',
    async open(player) {
      player.client.open('LyEliteAttack', { dynamicParam: festival(player, ACTIVITY_CLASZ.ELITEMONSTOR_LL) });
      await player.run(1000);
      player.tap('LyEliteAttack.btn_attack');
      await player.run(300);
      player.tap('group1.btn_attack');
      await player.run(1000);
      player.tap('list_Elite[0]');
    },
  },
];

test.each(errands)(
  '$view does not wait for an errand that was done when the line dropped',
  async ({ view, day, request, button, open }) => {
    const player = await enterHub({
      level: 60,
      allSystems: true,
      prepare(role, server) {
        // An errand without a day leaves openDay as the role has it.
        if (day) role.info.openDay = day;
        listInPalace(server, role, 15);
        for (const id of [15001, 20001]) give(server, role, id, 1);
      },
    });
    await open(player);
    await player.until(view);
    await player.run(1000);
    await loseAnswer(player, request, button);
    await player.run(5000);
    // Compared as one pair, so that a failure shows both halves: 1 means the request was not sent
    // again, false that the view is closed.
    expect([player.sent(request).length, player.views().includes(view)]).toEqual([1, false]);
  },
);
