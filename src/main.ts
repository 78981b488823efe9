import './engine/browser/older';
import { files } from './engine/browser/files';

/** Before the first screen there is nothing to show a message with but the page itself. */
const tellFailure = (error: unknown): void => {
  console.error(error);
  const retry = document.createElement('button');
  retry.textContent = '重试';
  retry.onclick = () => location.reload();
  const notice = document.createElement('div');
  notice.className = 'failure';
  notice.append(`游戏启动失败：${error instanceof Error ? error.message : error}`, retry);
  document.body.replaceChildren(notice);
};

const open = import('./play')
  .catch(error => {
    console.error(error);
    throw new Error('网络不稳，没有载入完');
  })
  .then(({ play }) => play());

// What the first screens show comes beside the program, not after it. What fails is fetched again by whoever needs it.
files
  .fetchAhead(open)
  .then(() => {
    // The line is free now, and the player still looks at the logo.
    for (const link of document.querySelectorAll<HTMLLinkElement>('link[rel=later]')) link.rel = 'modulepreload';
  })
  .catch(() => undefined);

open.catch(tellFailure).finally(() => document.body.classList.add('open'));
