/*
 * Checks that playCommonResultAni ends at the full height even if it is started again while it
 * still runs.
 */
import { beforeEach, expect, test } from 'vitest';
import { frame } from '../../engine/frame';
import { startStage } from '../../foundation/testing';
import { GComponent } from '../../kit/GComponent';
import { playCommonResultAni } from './animations';

beforeEach(() => void startStage());

test('a result that unrolls twice at once has its height again in the end', () => {
  const panel = new GComponent();
  panel.setSize(600, 900);
  playCommonResultAni(panel);
  frame.run(200);
  playCommonResultAni(panel);
  frame.run(200);
  // Still unrolling, so the third start must remember 900 and not take the height it finds.
  expect(panel.height).toBeLessThan(900);
  playCommonResultAni(panel);
  frame.run(1000);
  expect(panel.height).toBe(900);
});
