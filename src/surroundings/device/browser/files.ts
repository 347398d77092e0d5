/*
 * Keeps files in the browser's storage under paths that `pathOf` derives from addresses, and
 * mirrors their names and the notes in memory. Writes of files and notes go through `change`,
 * which updates storage first and the mirrors after. Downloads are checked by `fetchFor` and pass
 * through `keep`, which drops those overtaken by newer ones. `open` must have finished before
 * `exists`, `list` and `notes` reflect what earlier runs stored.
 */
import { hasScript, isCutOff, isDocument } from '../../pageText';
import {
  DeviceFileError,
  type DeviceFiles,
  type FetchedFiles,
  type FileErrorName,
  type Notes,
  type TextChecks,
} from '../device';
import { DEVICE, devicePath } from './addresses';
import { contentTypeOf } from './contentTypes';
import { fetchFile } from './fetchFile';
import { keysOf, read, readBelow, type StoredFile, write } from './storage';

/**
 * Names of the browser's exceptions and the codes they become; `fileError` turns others into
 * `UNKNOWN`.
 */
const ERROR_NAMES: Record<string, FileErrorName | undefined> = {
  QuotaExceededError: 'QUOTA_EXCEEDED_ERR',
  NotFoundError: 'NOT_FOUND_ERR',
  SecurityError: 'SECURITY_ERR',
  InvalidStateError: 'INVALID_STATE_ERR',
  DataError: 'INVALID_MODIFICATION_ERR',
};

/** Where the notes lie, each as one more file: outside the data folder, so that no other file takes its place. */
const NOTES = 'notes/';

/** The device's files, kept by the browser and served to its frames by the service worker. */
export class BrowserFiles implements DeviceFiles {
  readonly dataFolder = `${location.origin}${DEVICE}Android/data/app/files/`;
  readonly packagedFolder = new URL('/xylarWebG9/', location.origin).href;
  readonly pageOrigin = location.origin;
  /** A synchronous request bypasses the service worker, so what is there is known here. */
  private present = new Set<string>();
  /**
   * Texts of the notes by name, without the `NOTES` prefix, so that they can be read without
   * waiting.
   */
  private readonly noted = new Map<string, string>();
  /** Downloads by their number, and the one that each file comes from. */
  private downloads = 0;
  private readonly cameWith = new Map<string, number>();

  async open(): Promise<void> {
    const [paths, notes] = await Promise.all([keysOf('files'), readBelow('files', NOTES)]).catch(fileError);
    this.present = new Set(paths);
    this.noted.clear();
    for (const [path, file] of notes) this.noted.set(path.slice(NOTES.length), textOf(file));
  }

  get notes(): ReadonlyMap<string, string> {
    return this.noted;
  }

  exists(address: string): boolean {
    try {
      return this.present.has(this.pathOf(address));
    } catch {
      // An address outside the data folder, or one that can not be parsed, counts as missing here;
      // the other methods reject it.
      return false;
    }
  }

  async readText(address: string): Promise<string> {
    const file = await read('files', this.pathOf(address)).catch(fileError);
    if (!file) throw new DeviceFileError('NOT_FOUND_ERR', 'No such file');
    return textOf(file);
  }

  async writeText(address: string, text: string): Promise<void> {
    const path = this.pathOf(address);
    await this.change(new Map([[path, textFile(text, contentTypeOf(path))]]));
  }

  async remove(address: string): Promise<void> {
    const path = this.pathOf(address);
    // Removing a missing file is an error here, whereas `writeNotes` passes over it.
    if (!this.present.has(path)) throw new DeviceFileError('NOT_FOUND_ERR', 'No such file');
    await this.change(new Map([[path, undefined]]));
  }

  async copy(source: string, target: string): Promise<void> {
    const file = await read('files', this.pathOf(source)).catch(fileError);
    if (!file) throw new DeviceFileError('NOT_FOUND_ERR', 'No such file');
    // The stored record is written as it is, so the copy keeps the type and the saving time of its
    // source.
    await this.change(new Map([[this.pathOf(target), file]]));
  }

  async writeNotes(notes: Notes, removed: readonly string[] = []): Promise<void> {
    // A slash at the end means everything below that folder; without it, the address means one
    // file.
    const paths = removed.flatMap((address) => (address.endsWith('/') ? this.below(address) : [this.pathOf(address)]));
    await this.change(new Map([...paths.map((path) => [path, undefined] as const), ...filesOf(notes)]));
  }

  async savedAt(address: string): Promise<Date | undefined> {
    const file = await read('files', this.pathOf(address)).catch(fileError);
    // Only fetched files carry a time. Those written as text or unpacked from the package give
    // undefined.
    return file?.savedAt === undefined ? undefined : new Date(file.savedAt);
  }

  async list(folder: string): Promise<string[]> {
    const start = folderPath(this.pathOf(folder));
    const names = this.below(folder).map((path) => path.slice(start.length));
    return names.filter((name) => !name.includes('/'));
  }

  private below(folder: string): string[] {
    const start = folderPath(this.pathOf(folder));
    return [...this.present].filter((path) => path.startsWith(start));
  }

  async copyPackaged(folder: string, target: string, notes: Notes): Promise<void> {
    // `files.json` lists names and sizes in the order in which the contents follow each other in
    // `files.bin`. With sizes 3 and 5, the first file is bytes 0 to 2 and the second bytes 3 to 7.
    const [list, content] = await Promise.all([fetchFile(`${folder}files.json`), fetchFile(`${folder}files.bin`)]);
    const sizes: [name: string, size: number][] = JSON.parse(new TextDecoder().decode(list.data));
    const files = new Map(filesOf(notes));
    let start = 0;
    for (const [name, size] of sizes) {
      const data = content.data.slice(start, start + size);
      files.set(this.pathOf(target + name), { data, type: contentTypeOf(name) });
      start += size;
    }
    await this.change(files);
  }

  async download(source: string, target: string): Promise<void> {
    const path = this.pathOf(target);
    // Numbered before the request goes out, so the numbers follow the order of asking, not of
    // arriving.
    const download = ++this.downloads;
    await this.keep(new Map([[path, await fetchFor(path, source)]]), download);
  }

  /**
   * Fetches without storing anything. The caller looks at `failures` and decides whether to call
   * `keep`, which writes the files and the notes in one change. Failed files are not part of it,
   * so their stored versions stay.
   */
  async fetchTogether(sources: ReadonlyMap<string, string>, checks: TextChecks = new Map()): Promise<FetchedFiles> {
    const download = ++this.downloads;
    const files = new Map<string, StoredFile | undefined>();
    const failures = new Map<string, DeviceFileError>();
    const fetching = Array.from(sources, async ([target, source]) => {
      // Stands outside the `try`: a target outside the data folder rejects the whole call instead
      // of becoming one of the failures.
      const path = this.pathOf(target);
      try {
        const file = await fetchFor(path, source).catch(noneIfMissed);
        if (file && checks.get(target)?.(textOf(file)) === false)
          throw new DeviceFileError('UNKNOWN', 'Something else was sent', source);
        // Undefined stands for a file that the server does not have, and has `keep` remove it from
        // the device.
        files.set(path, file);
      } catch (error) {
        failures.set(target, error as DeviceFileError);
      }
    });
    await Promise.all(fetching);
    return { failures, keep: (notes) => this.keep(new Map([...files, ...filesOf(notes)]), download) };
  }

  /** Leaves out those of which a newer one was faster. */
  private async keep(files: Map<string, StoredFile | undefined>, download: number): Promise<void> {
    for (const path of files.keys()) {
      // If download 1 arrives after download 2 has stored the same path, 2 > 1 and the older file
      // is left out. Deleting from a map while going through its keys is allowed.
      if ((this.cameWith.get(path) ?? 0) > download) files.delete(path);
      else this.cameWith.set(path, download);
    }
    await this.change(files);
  }

  /** Refuses what ends outside the data folder: ".." is resolved in the address, unless its slash is escaped. */
  private pathOf(address: string): string {
    // A bare name such as "a.html" is taken as lying in the data folder.
    const { href } = new URL(address, this.dataFolder);
    const path = devicePath(href);
    // The second test works on the unescaped path, because "..%2f" is still an ordinary name when
    // the address is resolved.
    if (!href.startsWith(this.dataFolder) || /(^|[\\/])\.\.([\\/]|$)/.test(path))
      throw new DeviceFileError('SECURITY_ERR', 'Outside the data folder');
    return path;
  }

  private async change(files: ReadonlyMap<string, StoredFile | undefined>): Promise<void> {
    // If this fails, the error leaves the method here and the mirrors still match what is stored.
    await write('files', files).catch(fileError);
    for (const [path, file] of files) {
      if (file) this.present.add(path);
      else this.present.delete(path);
      if (!path.startsWith(NOTES)) continue;
      if (file) this.noted.set(path.slice(NOTES.length), textOf(file));
      else this.noted.delete(path.slice(NOTES.length));
    }
  }
}

const PAGE = /\.html?$/i;

const textOf = ({ data }: StoredFile) => new TextDecoder().decode(data);

function textFile(text: string, type: string): StoredFile {
  return { data: new TextEncoder().encode(text).buffer, type };
}

function filesOf(notes: Notes): [path: string, file: StoredFile | undefined][] {
  return Array.from(notes, ([name, text]) => [NOTES + name, text === undefined ? text : textFile(text, 'text/plain')]);
}

/**
 * Ends a path in one slash, so that the folder "tests" does not also match files in "tests2".
 */
const folderPath = (path: string) => path.replace(/\/?$/, '/');

async function fetchFor(path: string, source: string): Promise<StoredFile> {
  const file = await fetchFile(source);
  if (PAGE.test(path)) {
    // Other files must not arrive as HTML, which is how a server may send its error page. Targets
    // ending in ".php" are exempt.
    if (!(await isPageFor(path, file))) throw new DeviceFileError('UNKNOWN', 'No page was sent', source);
  } else if (/text\/html/i.test(file.type) && !/\.php$/i.test(path))
    throw new DeviceFileError('NOT_FOUND_ERR', 'A page was sent in place of the file', source);
  return { ...file, savedAt: Date.now() };
}

/** An error may come as if all were well: as nothing, as a text, or as a page that only says so in place of one that works. */
async function isPageFor(path: string, file: StoredFile): Promise<boolean> {
  // A complete page with a script is accepted at once. Without one, it depends on the stored file:
  // if there is none, a complete piece of markup will do; otherwise it must be a whole document
  // and the stored page must have no script either.
  const text = textOf(file);
  if (hasScript(text)) return !isCutOff(text);
  const kept = await read('files', path);
  if (!kept) return text.trimStart().startsWith('<') && !isCutOff(text); // a small page may have no more than a heading
  return isDocument(text) && !hasScript(textOf(kept));
}

function noneIfMissed(error: unknown): undefined {
  // Returns undefined for a missing file, which includes an HTML page sent in place of another
  // file. Other errors go on to the caller.
  if (!(error instanceof DeviceFileError) || error.code !== 'NOT_FOUND_ERR') throw error;
}

/**
 * Never returns, so a `catch` that uses it leaves the type of the awaited value unchanged. Thrown
 * values that are no `Error` are turned into text.
 */
function fileError(error: unknown): never {
  const { name, message } = error instanceof Error ? error : { name: '', message: String(error) };
  throw new DeviceFileError(ERROR_NAMES[name] ?? 'UNKNOWN', message);
}
