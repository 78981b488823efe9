/*
 * Checks the boxes, tips and overlays that all screens share, and how pictures are loaded and let
 * go. Most tests call `UtilsUI` of the running client directly and then look at the stack of
 * views, whose last entry lies on top. A tap on something covered or not yet ready throws, which
 * is how the tests prove that a part can not be touched.
 */
import { expect, test } from 'vitest';
import { enterGame, enterHub, openGame } from '../game';

test('what can not be undone is confirmed after three seconds, and a box closes whatever its caller does', async () => {
  const player = await enterGame();
  const { showMsgBox } = player.client.UtilsUI;
  const answers: boolean[] = [];
  showMsgBox({
    style: 4,
    contentText: '确定要退出帮派吗？',
    oth: { checkBoxText: '我已知晓' },
    callConfirm: isChecked => {
      // The caller fails on purpose after noting the answer: the box must close all the same, and
      // the error must still be recorded once.
      answers.push(isChecked);
      throw new Error('of the caller');
    },
  });
  await player.run(600);
  expect(player.text('btn_confirm')).toBe('确定(3秒)');
  player.tap('btn_checkbox');
  // The box is ticked, but the countdown still runs, so the button does not take the tap.
  expect(() => player.tap('btn_confirm')).toThrow();
  // Together with the 600 ms above this makes 3100 ms, just past the three seconds.
  await player.run(2500);
  player.tap('btn_confirm');
  expect([answers, player.views().includes('LyMsgBox'), player.errors().length]).toEqual([[true], false, 1]);
});

test('a question stays above what opens after it, and keeps fingers from it', async () => {
  const player = await enterGame();
  const { open, UtilsUI } = player.client;
  UtilsUI.confirm('是否登出当前账号？', () => {});
  // The guide opens after the question and still has to slide in below it; only the tip may lie
  // higher.
  open('LyGuideDetail', { title: '规则', detail: '早课-一竿一鱼。@晚课-收竿回家。' });
  UtilsUI.showMsgTip('鱼汛正旺');
  expect(player.views().slice(-3)).toEqual(['LyGuideDetail', 'LyMsgBox', 'FmMsgTip']);
  expect(() => player.tap('LyGuideDetail.btn_close')).toThrow('LyMsgBox');
  player.tap('btn_cancel');
  player.tap('LyGuideDetail.btn_close');
  expect(player.views()).not.toContain('LyGuideDetail');
});

test('a question ends the typing below it, and what was written stays', async () => {
  const player = await enterGame();
  player.client.open('LyChatRoom');
  await player.run(600);
  player.tap('input_content');
  player.screen.type('鱼汛');
  player.client.UtilsUI.confirm('是否登出当前账号？', () => {});
  // No field is being typed in any more, although nobody left it by hand.
  expect(player.screen.field).toBeNull();
  player.tap('btn_cancel');
  expect(player.text('input_content')).toBe('鱼汛');
});

test('a failure is told in words, also one that has none', async () => {
  const player = openGame();
  await player.until('LyLogin');
  // A code with a text of its own gives that text, an unknown code is named in brackets, a missing
  // one leaves the brackets empty, and a string is shown as it is.
  for (const [failure, words] of [
    [11800, '成就任务已全部完成'],
    [22, '未知错误:(22)'],
    [undefined, '未知错误:()'],
    ['登录失败', '登录失败'],
  ]) {
    player.client.UtilsUI.showMsgTip(failure);
    expect(player.text('FmMsgTip.label_tip')).toBe(words);
    // The next failure waits until this tip has gone, so that the old words are not read again.
    await player.until(() => !player.views().includes('FmMsgTip'));
  }
});

test('the busy overlay stays as long as anybody waits, and a surplus end does not count', async () => {
  const player = await enterGame();
  const { lockWait, unlockWait } = player.client.UtilsUI;
  const isBusy = () => player.views().includes('FmWait');
  // The number of those waiting goes 1, 2, 1, 0, 0, 1, 0. If the surplus end took it to -1, the
  // following `lockWait` would only bring it back to 0 and the overlay would stay away.
  const seen = [lockWait, lockWait, unlockWait, unlockWait, unlockWait, lockWait, unlockWait].map(step => {
    step();
    return isBusy();
  });
  expect(seen).toEqual([true, true, true, false, false, true, false]);
});

test('pictures that nobody shows are let go, and come back when they are needed', async () => {
  const player = await enterGame();
  const { UtilsUI, opened } = player.client;
  const show = async () => {
    UtilsUI.showItemReward({ bonuseString: '1,120001,5' });
    await player.run(1000);
    const icon = opened('LyItemReward')?.parts.group_main.parts.group_outani.parts.list_item.getRow(0)?.parts.group_item.parts.loader_icon;
    // The test wants exactly `false`: a missing row or icon gives `undefined` and fails as well.
    return icon?._contentItem?.isUseTemp;
  };
  expect(await show()).toBe(false);
  player.tap('LyItemReward.btn_back');
  // A minute without anybody showing the icon is enough for textures to be released, which the log
  // tells. The second `show` then has to load it again.
  await player.run(60_000);
  expect(player.log.filter(line => line.startsWith('release Texture2D')).length).toBeGreaterThan(0);
  expect(await show()).toBe(false);
});

test('a screen comes up with all its pictures, and until then nothing can be touched', async () => {
  const player = await enterHub({ level: 24 });
  player.tap('btn_stage');
  // The first tap has started the loading, and until it ends even the same button is covered.
  expect(() => player.tap('btn_stage')).toThrow('in the way');
  expect(() => player.tap('LyBreakStage.btn_up')).toThrow('in the way');
  expect(player.views()).not.toContain('LyBreakStage');
  await player.until('LyBreakStage');
  const { group_breakStage } = player.client.opened('LyBreakStage')?.parts ?? expect.fail('it has closed again');
  expect(group_breakStage.parts.group_task1.parts.img_state._contentItem?.isUseTemp).toBe(false);
});
