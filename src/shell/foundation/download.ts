import { shareValues } from '../../page';
import { DeviceFileError } from '../../surroundings/device/device';
import { logFailure } from '../../webclient/common/log';
import { server } from '../addresses';
import { device } from '../device';
import { recovery } from '../preparation/recovery';
import { deviceAddress, encodeURL } from './deviceAddress';
import { isOutOfSpace, noteSpace } from './space';

export const downloads = {
  /** What failed of the files that were fetched last, by their paths on the server. */
  XWmissingFiles: [] as string[],
};
shareValues(downloads, 'XWmissingFiles');

export interface DownloadOptions {
  /** Where the files go on the device, in the order of the list; otherwise each keeps its path. */
  localPathFileList?: readonly string[];
  /** Called after each file, whole or failed. */
  fileEnded?(ended: number, all: number): void;
}

/**
 * Fetches files by their paths on the server and resolves when every one has ended, with those that failed. A file that
 * fails leaves the one that the device has.
 */
export async function downloadFiles(
  fileList: readonly string[],
  { localPathFileList = fileList, fileEnded }: DownloadOptions = {},
): Promise<string[]> {
  recovery.nIntento = 0;
  const missing: string[] = [];
  let ended = 0;
  const ending = fileList.map(async (file, at) => {
    const path = pathOf(file);
    try {
      await download(encodeURL(server.XWsourceDirPath) + path, deviceAddress(localPathFileList[at] ?? file));
    } catch (error) {
      missing.push(path);
      noteSpace(error);
      logFailure(`Download of ${path}`, error);
    }
    ended += 1;
    fileEnded?.(ended, fileList.length);
  });
  device.keepAwake(false);
  await Promise.all(ending);
  downloads.XWmissingFiles = missing;
  return missing;
}

/** The same for pages: the last argument says where the files go on the device, if not to their own paths. */
export async function fsXWdownloadFileListContents(
  fileList: readonly string[],
  fnFireNext?: () => void,
  localPathFileList?: readonly string[],
): Promise<void> {
  await downloadFiles(fileList, { localPathFileList });
  fnFireNext?.();
}

/** Files that only fit together: all of them are replaced, or none. False: the device keeps those that it has. */
export async function downloadTogether(
  fileList: readonly string[],
  localPathFileList: readonly string[],
): Promise<boolean> {
  const base = encodeURL(server.XWsourceDirPath);
  const places = localPathFileList.map(
    (path, at) => [deviceAddress(path), base + pathOf(fileList[at] ?? path)] as const,
  );
  try {
    await tryTwice(() => device.files.downloadTogether(new Map(places)));
    return true;
  } catch (error) {
    noteSpace(error);
    logFailure('downloadTogether', error);
    return false;
  }
}

/** As it is asked for, and as it is listed where it is missing. */
export function pathOf(file: string): string {
  return encodeURL(file.replace(/\\+/g, '/'));
}

/** A file that the device lacks altogether is worth a second try. */
async function download(source: string, target: string): Promise<void> {
  await tryTwice(
    () => device.files.download(source, target),
    () => !device.files.exists(target),
  );
}

/** What the server lacks will not come, a full device stays full, and nobody waits twice for one that says nothing. */
async function tryTwice(step: () => Promise<void>, isWorthIt = () => true): Promise<void> {
  try {
    await step();
  } catch (error) {
    const isHopeless = error instanceof DeviceFileError && (error.isSilent || error.code === 'NOT_FOUND_ERR');
    if (isHopeless || isOutOfSpace(error) || !isWorthIt()) throw error;
    await step();
  }
}
