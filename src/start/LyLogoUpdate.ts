/*
 * Waits for the update data, then either enters the login or brings a patch onto the disk. A patch
 * goes through #download, #check and #unpack in turn, each starting the next from its callback,
 * and ends in a restart instead of the login. Whatever fails on the way shows a box with one
 * button, which repeats the question or the download. Without a native app, or with no patch due,
 * the login opens at once.
 */
import { host } from '../engine/stage';
import { showMsgBox } from '../foundation/flow';
import { stringFormat } from '../foundation/helpers/text';
import { LocaleUser } from '../foundation/LocaleUser';
import { machine, type NativeApp } from '../foundation/platform/machine';
import { newDeviceId } from '../foundation/platform/params';
import { postSdkPointData, takeUpdateServerData } from '../foundation/platform/services';
import { getFullVersion, getUpdateData, isBinaryAllowUpdate, isBinaryExpire } from '../foundation/platform/updateDocument';
import { ResourceManager } from '../foundation/ResourceManager';
import { open } from '../foundation/views';
import { restartGame } from '../shared/ui/restart';
import { ViewLayer } from '../shared/ViewLayer';
import { FIELD_SV } from '../vocabulary/constants/settings';
import { LyMsgBox } from '../vocabulary/constants/ui';
import { TUMO_TRACKID } from '../vocabulary/enums';
import { StrVal } from '../vocabulary/StrVal';
import { duePatch, isSound, type Patch, readPatch, settleDownload, writeEntry } from './hotUpdate';
import type ui from './LyLogoUpdate.ui';

/**
 * Counts 1,048,576 bytes to the megabyte: 1,572,864 bytes give '1.50'.
 */
const megabytes = (bytes: number): string => (bytes / 1_048_576).toFixed(2);

/** Asks what is new, and brings the native app up to date before the login. */
export class LyLogoUpdate extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { label_version, label_text, bar_loading } = this.parts;
    label_version.text = getFullVersion();
    label_text.text = StrVal.LYLOGOUPDATE.STR8;
    bar_loading.value = 100;
    this.#askWhatIsNew();
  }

  #askWhatIsNew(): void {
    takeUpdateServerData((isDone, failure) => {
      if (this.isDisposed) return;
      const { STR1, STR2 } = StrVal.LYLOGOUPDATE;
      const again = () => this.#askWhatIsNew();
      // A failed request is handled first, since the checks after it read the data that only a
      // successful one brings. Both refusals lead back to the same question.
      if (!isDone) this.#offerRetry(stringFormat(STR1, [failure]), again);
      else if (isBinaryExpire()) this.#offerRetry(STR2, again);
      else this.#update();
    });
  }

  #offerRetry(contentText: string, callOk: () => void): void {
    showMsgBox({ style: LyMsgBox.STYLE_ONE, contentText, okText: StrVal.COMMON.STR34, callOk });
  }

  #update(): void {
    const { app } = machine;
    // duePatch gives undefined when the version is already the newest or isn't in the list, and
    // the login follows.
    const patch = app && isBinaryAllowUpdate() ? duePatch(getUpdateData(), host.system, ResourceManager.getResVersion()) : undefined;
    if (!app || !patch) {
      this.#enterLogin();
      return;
    }
    // Has to come before the download: a half-finished .tmp file is kept only if match.txt names
    // this same patch, and is removed otherwise. A retry goes straight to #download and leaves
    // that file alone.
    settleDownload(app.files, this.#matchFile(), `${this.#patchFile()}.tmp`, patch.name);
    this.#download(app, patch);
  }

  #matchFile(): string {
    return `${ResourceManager.getSaveRootPath()}/match.txt`;
  }
  #patchFile(): string {
    return `${ResourceManager.getSaveRootPath()}/${ResourceManager.getFilePatchZip()}`;
  }

  #download(app: NativeApp, patch: Patch): void {
    const { bar_loading, label_text } = this.parts;
    const { STR3, STR4 } = StrVal.LYLOGOUPDATE;
    bar_loading.value = 0;
    postSdkPointData(TUMO_TRACKID.UPDATE_BEGINE);
    app.downloader.start(patch.url, this.#patchFile(), {
      onProgress: (received, expected) => {
        // While the full size isn't known yet, `expected` may be 0; the bar then stays at 0
        // instead of showing the result of a division by zero.
        bar_loading.value = expected > 0 ? (received / expected) * 100 : 0;
        label_text.text = stringFormat(STR3, [megabytes(received), megabytes(expected)]);
      },
      onError: text => this.#offerRetry(stringFormat(STR4, [text]), () => this.#download(app, patch)),
      onSuccess: () => {
        postSdkPointData(TUMO_TRACKID.UPDATE_END);
        this.#check(app, patch);
      },
    });
  }

  /** What is not whole is thrown away and fetched from the start. */
  #check(app: NativeApp, patch: Patch): void {
    const { files } = app;
    const patchFile = this.#patchFile();
    this.parts.label_text.text = StrVal.LYLOGOUPDATE.STR6;
    // The common way out for a file that is missing or damaged, an archive that can't be read and
    // an entry that can't be written. The file must go first, so that the next download doesn't
    // meet it.
    const refuse = () => {
      if (files.exists(patchFile)) files.remove(patchFile);
      this.#offerRetry(StrVal.LYLOGOUPDATE.STR5, () => this.#download(app, patch));
    };
    const bytes = files.exists(patchFile) ? files.readBytes(patchFile) : undefined;
    if (!bytes || !isSound(bytes, patch.md5)) {
      refuse();
      return;
    }
    // All entries are read before the first is written. If the archive is unreadable or one name
    // leads out of the folder, `entries` is undefined and nothing on the disk has changed.
    readPatch(bytes, entries => {
      if (entries) this.#unpack(app, entries, refuse);
      else refuse();
    });
  }

  /** One file a frame, so that the player sees it go on; then the game starts anew with them. */
  #unpack({ files }: NativeApp, entries: readonly [name: string, bytes: Uint8Array][], refuse: () => void): void {
    const write = (index: number) => {
      const [name, bytes] = entries[index] ?? [];
      // Past the last entry there is no name, which means that all is written. With 2 entries,
      // write(2) cleans up and restarts.
      if (name === undefined || !bytes) {
        // Both files go before the restart, so the next start finds no trace of a download that is
        // already unpacked.
        for (const file of [this.#matchFile(), this.#patchFile()]) if (files.exists(file)) files.remove(file);
        restartGame();
        return;
      }
      this.parts.label_text.text = stringFormat(StrVal.LYLOGOUPDATE.STR7, [index + 1, entries.length, name]);
      try {
        writeEntry(files, ResourceManager.getSaveRootPath(), name, bytes);
      } catch (error) {
        console.error(`the patch can't be written: ${name}`, error);
        // Ends the chain, as no further write is scheduled. The retry fetches the patch again and
        // begins at the first entry.
        refuse();
        return;
      }
      this._partner.callLater(() => write(index + 1));
    };
    write(0);
  }

  #enterLogin(): void {
    // The id is made once and then kept; later starts find it stored.
    if (!LocaleUser.getGlobal(FIELD_SV.SDK_UUID)) {
      LocaleUser.saveGlobal(FIELD_SV.SDK_UUID, newDeviceId());
    }
    open('LyLogin');
    this.close();
  }
}
