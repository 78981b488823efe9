/*
 * Runs the update screen against a native app made of memory: a Map for the disk, a queue of
 * downloads and recorded message boxes. The one test leads it through a failed download, a damaged
 * file and a good patch, up to the restart. Time passes only through frame.run, so replies and
 * downloads put off with clock.callLater arrive when the test says so.
 */
import { readFileSync } from 'node:fs';
import { zipSync } from 'fflate';
import { md5 } from 'js-md5';
import { afterEach, expect, test, vi } from 'vitest';
import { clock } from '../engine/clock';
import { frame } from '../engine/frame';
import type { MsgBoxParams } from '../foundation/flow';
import { type Downloader, type Files, useMachine } from '../foundation/platform/machine';
import { startStage } from '../foundation/testing';
import { ViewDispatcher } from '../foundation/ViewDispatcher';
import { open } from '../foundation/views';
import { UIPackage } from '../kit/UIPackage';
import { LyMsgBox } from '../shared/frames/LyMsgBox';
import { LyLogoUpdate } from './LyLogoUpdate';

/**
 * 'src/' is a folder entry and has no bytes; only 'src/main.js' should end up as a file on the
 * disk.
 */
const patch = zipSync({ 'src/': new Uint8Array(), 'src/main.js': new Uint8Array([7]) });

/** A native app with its files in memory; each download brings the next of `arriving`. */
const startApp = (arriving: (Uint8Array | string)[]) => {
  const disk = new Map<string, string | Uint8Array>();
  const boxes: MsgBoxParams[] = [];
  const urls: string[] = [];
  const files: Files = {
    exists: path => disk.has(path),
    readText: path => String(disk.get(path)),
    readBytes: path => new Uint8Array(Buffer.from(disk.get(path) ?? '')),
    write: (path, content) => void disk.set(path, content),
    remove: path => void disk.delete(path),
    isDirectory: () => true,
    makeDirectory() {},
    removeDirectory() {},
  };
  const downloader: Downloader = {
    start(url, path, events) {
      urls.push(url);
      // A string stands for a download that fails with this text, bytes for a file that arrives.
      const content = arriving.shift() ?? 'no more';
      // Half way: 1.50 MB of 3.00 MB in the label, 50 on the bar.
      events.onProgress(1_572_864, 3_145_728);
      clock.callLater(() => {
        if (typeof content === 'string') events.onError(content);
        else {
          files.write(path, content);
          events.onSuccess();
        }
      });
    },
  };
  // The app has 13092, so the patch leads from there to 13150, and the digest it is checked
  // against is the one listed with 13092.
  const versions = [
    { ver: '13092', md5: md5(patch) },
    { ver: '13150', md5: '*' },
  ];
  const document = { selectBins: [{ isUpdate: 1 }], patchUrl: 'http://patch/', versions };
  const { host } = startStage({
    http: {
      send(_request, done) {
        clock.callLater(() => done(200, JSON.stringify(document)));
        return { cancel() {} };
      },
    },
  });
  useMachine({
    app: {
      bridge: { send() {}, onReply() {} },
      files,
      downloader,
      velgame: { RES_VER: '13092', saveRootPath: '/root', filePatchZip: 'patch.zip' },
    },
  });
  UIPackage.addPackage(JSON.parse(readFileSync('build/assets/ui/LyLogoUpdate.json', 'utf8')));
  // Draws no box and only keeps its parameters, so the test can read the text and press the button
  // through callOk.
  class Box extends LyMsgBox {
    override onViewCreate(params: MsgBoxParams): void {
      boxes.push(params);
    }
  }
  ViewDispatcher.setClasses({ LyLogoUpdate, LyMsgBox: Box });
  open('LyLogoUpdate');
  return { host, disk, boxes, urls };
};

// Takes the native app away again, as the machine is shared by whatever runs next.
afterEach(() => useMachine({}));

test('the native app fetches its patch, again if need be, unpacks it and starts anew', async () => {
  const { host, disk, boxes, urls } = startApp(['offline', new Uint8Array([1, 2, 3]), patch]);
  frame.run(200);
  expect(boxes.at(-1)?.contentText).toBe('下载资源失败，请保持网络通畅，提示:offline。');
  boxes.at(-1)?.callOk?.(false);
  frame.run(200);
  expect(boxes.at(-1)?.contentText).toBe('下载文件损坏，请保持网络通畅后重试。');
  // The damaged patch is gone, but the note of which patch is being fetched stays for the next
  // try.
  expect([...disk.keys()]).toEqual(['/root/match.txt']);
  boxes.at(-1)?.callOk?.(false);
  // Unpacking may finish outside the frames, so real time has to pass here while the frames go on.
  await vi.waitUntil(() => {
    frame.run(50);
    return host.restarts;
  });
  expect([urls.length, urls[2], host.restarts]).toEqual([3, 'http://patch/win/13092_13150.zip', 1]);
  // After success neither the patch nor match.txt is left, just the unpacked file.
  expect([...disk]).toEqual([['/root/src/main.js', new Uint8Array([7])]]);
});
