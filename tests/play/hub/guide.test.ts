/*
 * Plays the guided tours as a player meets them: hearOut taps the dialogue away, then followFinger
 * checks where the finger points, that another part is blocked, and taps. A tour starts because
 * its record in the role's activation list is unfinished, or because a claimed task opens or leads
 * to something. What the server was told is read from player.sent and player.role, what the player
 * sees from the views. Each step waits for its view first, since the finger can be checked only
 * where its target is laid out.
 */
import { expect, test } from 'vitest';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { enterHub, openGame, type Player } from '../game';
import { hearOut, isTalking, openByTask } from '../guided';
import { comeBack, loseAnswer } from '../steps';

const { TASK_WELCOME } = GUIDE_TYPE;
/** The highlight lies where the part is, and a finger reaches nothing else. */
const followFinger = (player: Player, path: string, elsewhere: string): void => {
  const { x, y, width, height } = player.box(path);
  const hand = player.box('loader_spine_hand');
  // Centres are compared, so hand and part may differ in size: a part at 100 with width 60 and a
  // hand at 105 with width 50 both centre on 130.
  expect(hand.x + hand.width / 2).toBeCloseTo(x + width / 2);
  expect(hand.y + hand.height / 2).toBeCloseTo(y + height / 2);
  // The refused tap has to come first, while the finger still points; the right tap moves the tour
  // on and may lift the block.
  expect(() => player.tap(elsewhere)).toThrow('in the way');
  player.tap(path);
};

test('a newcomer is told to fish, wears three catches, and learns where tasks pay', async () => {
  const player = openGame();
  await player.until('LyLoginNotice');
  player.tap('btn_ok');
  player.tap('check_agree');
  player.tap('btn_login');
  await player.until('LyCreateGift');
  await player.run(1000);
  player.tap('LyCreateGift.btn_get');
  await player.until('LyItemReward');
  await player.run(500);
  player.tap('LyItemReward.btn_back');
  await player.until(() => isTalking(player));
  await player.run(1000);
  // After a second the page is still only partly written, and the next tap completes the sentence
  // instead of turning the page. This is why hearOut needs two taps a page.
  expect(player.text('label_desc')).toBe('少侠，别人闯江湖背剑');
  player.tap('graph_back');
  expect(player.text('label_desc')).toMatch(/^少侠.*背了根鱼竿。$/);

  const parts = () => player.client.opened('LyMainPage')?.parts ?? expect.fail('the hub is not open');
  for (let catches = 1; catches <= 3; catches++) {
    // The dialogue takes over again after each catch, and its layer has to be gone before the
    // finger can be followed.
    await hearOut(player);
    followFinger(player, 'btn_operate', 'btn_mail');
    await player.until('LyAttachEquip');
    await player.run(100);
    if (catches === 1) await player.picture('guide-finger');
    followFinger(player, 'btn_attach1', 'btn_close');
    // Rows without a piece are hidden, so the visible ones count what is worn: round two goes on
    // only when two are there.
    await player.until(() => parts().list_equip.rows.filter(({ visible }) => visible).length === catches);
  }
  await hearOut(player);
  expect(player.role.info.battleEquips).toHaveLength(3);
  // The tour is reported once, after the third catch and before the last finger is followed, so
  // leaving at that point would not bring it back from the start.
  expect(player.sent('finishGuide')).toEqual([{ id: Number(TASK_WELCOME) }]);
  followFinger(player, 'group_task.img_di', 'btn_operate');
  await player.until('LyItemReward');
  player.tap('btn_back');
  await player.run(500);
  // This button was blocked under the last finger; that it answers now shows that the tour has let
  // go of the hub.
  player.tap('btn_operate');
  await player.until('LyAttachEquip');
});

test('a newcomer whose line breaks at the first cast still looks at the catch, and is led on', async () => {
  const player = await enterHub({
    prepare({ info }) {
      // An unfinished record is what makes the welcome tour start when the hub opens.
      for (const sys of info.activation.sys) if (sys.id === Number(TASK_WELCOME)) sys.finish = 0;
    },
  });
  await hearOut(player);
  await loseAnswer(player, 'forge', 'btn_operate');
  // Nobody taps the rod a second time: the catch has to open by itself although the answer to the
  // cast was lost.
  await player.until('LyAttachEquip');
  await player.run(100);
  followFinger(player, 'btn_attach1', 'btn_close');
  // hearOut first waits for somebody to talk, so this passes only if the tour really goes on after
  // the catch.
  await hearOut(player);
});

test('a newcomer without bait is not kept waiting for a catch', async () => {
  const player = await enterHub({
    prepare({ info }) {
      info.items = [];
      for (const sys of info.activation.sys) if (sys.id === Number(TASK_WELCOME)) sys.finish = 0;
    },
  });
  await hearOut(player);
  player.tap('btn_operate');
  await player.run(200);
  expect(player.tip()).toBe('枸杞不足，无法钓鱼');
  // A finger still waiting for the catch would block this button, and the tap would throw.
  player.tap('btn_evolution');
  await player.until('LyEvolution');
});

test('the eighth task opens the pets: they are announced, and a finger leads to the first one', async () => {
  const player = await openByTask(1008);
  await player.picture('guide-announced');
  player.tap('btn_close');
  await hearOut(player);
  followFinger(player, 'btn_pet', 'btn_operate');
  await player.until('LyPet');
  await player.run(100);
  followFinger(player, 'btn_zh', 'btn_jb');
  await player.run(100);
  // The button that was just followed is now the one that must be blocked, which proves that the
  // finger has moved on.
  followFinger(player, 'btn_recruitpet', 'btn_zh');
  expect(player.sent('finishGuide')).toEqual([{ id: SYSYTEM_ID.pet }]);

  await comeBack(player);
  await player.run(500);
  // The finished tour must not start again after the restart, so half a second later the hub
  // itself is still the topmost view.
  expect(player.views().at(-1)).toBe('LyMainPage');
});

test('a task that leads to a locked feature says what is missing, and holds nobody up', async () => {
  const player = await enterHub({
    prepare({ info }) {
      info.mainTaskId = 1004;
      // A system is open by having an entry in this list, so taking the entry out locks the
      // feature while the task still leads to it.
      info.activation.sys = info.activation.sys.filter(({ id }) => id !== SYSYTEM_ID.adventure);
    },
  });
  player.tap('group_task.img_di');
  await player.until('LyGuideStart');
  await player.run(100);
  player.tap('btn_adventure');
  await player.run(200);
  expect(player.tip()).toBe('还需完成3个主线任务解锁');

  // Back on the hub, what waits is announced as ever.
  player.tap('btn_evolution');
  await player.until('LyEvolution');
  const { base, activation } = player.role.info;
  const refining = { id: SYSYTEM_ID.EquipRefine, take: 1, finish: 0 };
  // The role keeps this very object, so the check of `finish` at the end reads the server's record
  // and not a copy of the notice.
  activation.sys.push(refining);
  player.server.tell(base.guid, 'activationNotify', { type: 'sys', sys: refining });
  await player.run(200);
  // The notice came while this screen covered the hub; the announcement waits for the way back.
  player.tap('LyEvolution.btn_close');
  await player.until('LyActivationOpen');
  await player.run(500);
  player.tap('btn_close');
  await hearOut(player);
  await player.run(200);
  expect(player.views()).not.toContain('LyGuideStart');
  expect(refining.finish).toBe(1);
});

test('whoever has seen enough skips the rest, once the server agrees', async () => {
  const player = await enterHub({
    prepare({ info }) {
      for (const sys of info.activation.sys) if (sys.id === Number(TASK_WELCOME)) sys.finish = 0;
    },
  });
  await hearOut(player);
  // The button comes later than the dialogue, hence the wait at the head of `skip`.
  expect(player.sees('btn_skip')).toBe(false);
  const skip = async () => {
    await player.until(() => player.sees('btn_skip'));
    player.tap('btn_skip');
    player.tap('btn_confirm');
    await player.run(300);
  };
  const { sys } = player.role.info.activation;
  // With its list emptied the server knows no such tour and refuses. The client must then keep the
  // tour open and show the reason; the list is put back for the second try.
  player.role.info.activation.sys = [];
  await skip();
  expect([player.views().includes('LyGuideStart'), player.tip()]).toEqual([true, '该指引不存在']);
  player.role.info.activation.sys = sys;
  await skip();
  expect(player.views()).not.toContain('LyGuideStart');
});

test('a box of wet books opens the arts: a finger leads to the first draw, and the study has what came of it', async () => {
  const player = await openByTask(1037);
  await player.picture('arts-announced');
  player.tap('btn_close');
  await hearOut(player);
  followFinger(player, 'btn_theurgy', 'btn_operate');
  await player.until('LyTheurgy');
  await player.run(100);
  followFinger(player, 'btn_draw', 'btn_group');
  await player.until('LyTheurgyDraw');
  await player.run(1500);
  player.tap('btn_one');
  await player.until('LyTheurgyReward');
  await player.run(1000);
  player.tap('LyTheurgyReward.btn_back');
  await player.run(300);
  player.tap('LyTheurgyDraw.btn_close');
  await player.run(300);
  const [first] = player.role.info.theurgyInfo.theurgies;
  // Types count from 1 and the buttons from 0, so an art of type 3 lies behind btn_2.
  player.tap(`btn_${Number(first?.type) - 1}`);
  await player.run(300);
  expect(player.sees('list_theurgy[0].img_new')).toBe(true);
  await player.picture('arts-first');
});

test('the finger leads past a pet that has come already, and never holds anybody at a button that does nothing', async () => {
  // Takes one state for each recruiting place and stops just before the last finger, since the two
  // cases differ only there. A place without a given state gets 1.
  const recruit = async (states: readonly number[]) => {
    const player = await enterHub({
      task: 1036,
      items: { 120009: 100 },
      prepare({ info }) {
        for (const [place, pet] of info.base.recruitingPets.entries()) pet.state = states[place] ?? 1;
        for (const sys of info.activation.sys) if (sys.id === Number(GUIDE_TYPE.TASK_PET_CALL)) sys.finish = 0;
      },
    });
    await hearOut(player);
    await player.run(100);
    followFinger(player, 'btn_pet', 'btn_operate');
    await player.until('LyPet');
    await player.run(100);
    followFinger(player, 'btn_zh', 'btn_jb');
    await player.run(100);
    return player;
  };
  const player = await recruit([0, 1, 1]);
  followFinger(player, 'btn_recruitpet', 'btn_zh');
  await player.until('LyPetTisp');
  // Positions count from 1: the first place has state 0 and is passed over, so the finger leads to
  // index 1, which is sent as position 2.
  expect(player.sent('recruitpet')).toMatchObject([{ petPosition: 2 }]);

  const other = await recruit([0, 0, 0]);
  // With no place left to recruit from, the tour has to end by itself; a finger here would block
  // the screen for good.
  expect(other.views()).not.toContain('LyGuideStart');
});
