/*
 * Hands `openLink` a script, a file path, a placeholder, an empty text and a web address; only the
 * last may reach the host.
 */
import { expect, test } from 'vitest';
import { openLink } from './RichTextBehaviour';
import { startStage } from './testing';

test('a link in a text opens web addresses and nothing else', () => {
  const { host } = startStage();
  for (const address of ['javascript:alert(1)', 'file:///etc/passwd', '{0}', '', 'https://example.com/a?b=1']) openLink(address);
  expect(host.opened).toEqual(['https://example.com/a?b=1']);
});
