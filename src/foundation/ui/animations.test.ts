/*
 * Interrupts an unfolding panel with another one and checks that it still ends at full size, 600
 * wide or 900 high.
 */
import { beforeEach, expect, test } from 'vitest';
import { frame } from '../../engine/frame';
import { GComponent } from '../../kit/GComponent';
import { startStage } from '../testing';
import { playCommonGroupAniBook, playCommonResultAni } from './animations';

beforeEach(() => void startStage());

test.each([
  [playCommonGroupAniBook, 'width'],
  [playCommonResultAni, 'height'],
] as const)('a panel that unfolds twice at once has its size again in the end', (play, side) => {
  const panel = new GComponent();
  panel.setSize(600, 900);
  const full = panel[side];
  play(panel);
  frame.run(200);
  play(panel);
  frame.run(400);
  // Proves that the last play starts from a half-open panel; otherwise the final check would show
  // nothing.
  expect(panel[side]).toBeLessThan(full);
  play(panel);
  frame.run(1000);
  expect(panel[side]).toBe(full);
});
