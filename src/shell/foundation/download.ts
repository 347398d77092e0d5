import { shareValues } from '../../page';
import { DeviceFileError, type FetchedFiles, type Notes, type TextChecks } from '../../surroundings/device/device';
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
      noteFailure(`Download of ${path}`, error);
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

/**
 * Files that only fit together, and the notes on them. `notesOn` learns the addresses on the device of those that failed:
 * when it answers with nothing, the device keeps what it has. Resolves with whether the files are there.
 */
export async function downloadTogether(
  fileList: readonly string[],
  localPathFileList: readonly string[],
  notesOn: (missing: readonly string[]) => Notes | undefined,
  checks?: TextChecks,
): Promise<boolean> {
  const base = encodeURL(server.XWsourceDirPath);
  try {
    const sources = localPathFileList.map(
      (path, at) => [deviceAddress(path), base + pathOf(fileList[at] ?? path)] as const,
    );
    const fetched = await fetchTwice(() => device.files.fetchTogether(new Map(sources), checks));
    for (const error of fetched.failures.values()) noteFailure('downloadTogether', error);
    const notes = notesOn([...fetched.failures.keys()]);
    if (notes) await fetched.keep(notes);
    return notes !== undefined;
  } catch (error) {
    noteFailure('downloadTogether', error);
    return false;
  }
}

/** The better one of two tries, where a second one can help. */
async function fetchTwice(fetchAll: () => Promise<FetchedFiles>): Promise<FetchedFiles> {
  const first = await fetchAll();
  const failures = [...first.failures.values()];
  if (failures.length === 0 || failures.some(isHopeless)) return first;
  const second = await fetchAll();
  return second.failures.size > first.failures.size ? first : second;
}

function noteFailure(where: string, error: unknown): void {
  noteSpace(error);
  logFailure(where, error);
}

/** As it is asked for, and as it is listed where it is missing. */
export function pathOf(file: string): string {
  return encodeURL(file.replace(/\\+/g, '/'));
}

/** A file that the device lacks altogether is worth a second try. */
async function download(source: string, target: string): Promise<void> {
  try {
    await device.files.download(source, target);
  } catch (error) {
    if (isHopeless(error) || device.files.exists(target)) throw error;
    await device.files.download(source, target);
  }
}

/** What the server lacks will not come, a full device stays full, and nobody waits twice for one that says nothing. */
function isHopeless(error: unknown): boolean {
  const isNoHelp = error instanceof DeviceFileError && (error.isSilent || error.code === 'NOT_FOUND_ERR');
  return isNoHelp || isOutOfSpace(error);
}
