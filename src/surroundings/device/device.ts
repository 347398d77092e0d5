/** What the app asks of the device it runs on: a phone's native layer, or a browser that stands in for it. */

export interface Device {
  readonly platform: 'iOS' | 'Android' | 'browser';
  readonly osVersion: string;
  readonly files: DeviceFiles;
  readonly web: Web;
  readonly credentials: Credentials;
  readonly tabBar: TabBar;
  readonly progress: ProgressView;
  /** Resolves when the device can be used. From then on it reports what happens to it and to the pages shown. */
  ready(events: Partial<DeviceEvents>): Promise<void>;
  /** Asks for the right to keep files: false when refused; rejects when the user could not be asked. */
  requestStorage(): Promise<boolean>;
  screenSizes(): ScreenSizes;
  /** Resolves when the user has closed the message. */
  alert(message: string, title: string): Promise<void>;
  /** The number of the button pressed, counted from 1; 0 when the question was dismissed. */
  confirm(message: string, title: string, buttons: readonly string[]): Promise<number>;
  enableBackgroundMode(): void;
  keepAwake(on: boolean): void;
  exit(): void;
}

export interface DeviceEvents {
  backKey(): void;
  online(): void;
  offline(): void;
  orientation(): void;
  pageStarted(address: string): void;
  pageFinished(address: string): void;
  pageFailed(code: number, description: string, address: string): void;
  /** A page went to "app://summonXWstage?" and this request. */
  openStage(request: string): void;
  /** A page went to "app://summonXWeas?" and this request. */
  openAnalysis(request: string): void;
  /** A page went to "app:logout". */
  logout(): void;
  /** A page went to "app:autorefreshstage". */
  refreshStage(): void;
}

/** In units of the native layer. */
export interface ScreenSizes {
  devWidth: number;
  devHeight: number;
  statBarHeight: number;
}

/** Short texts about the files, each under a name that the app chooses. Without a text, the note goes. */
export type Notes = ReadonlyMap<string, string | undefined>;

/**
 * Every address is one under `dataFolder`, percent-escaped or not.
 *
 * A phone may end the app at any moment. What one call writes and removes happens all at once or not at all, and is there
 * for good when the call has ended. A native layer with plain files writes the new ones beside the old ones, then gives
 * one file that lists them its name, which is the moment that counts, and then moves them to their places; its next start
 * finishes what is left.
 */
export interface DeviceFiles {
  /** Ends in "/". */
  readonly dataFolder: string;
  /** The web client that came with the app, to be copied. Ends in "/". */
  readonly packagedFolder: string;
  /** The target origin for messages to pages shown from the device. */
  readonly pageOrigin: string;
  open(): Promise<void>;
  /** Answers at once; false until the files are open. */
  exists(address: string): boolean;
  readText(address: string): Promise<string>;
  writeText(address: string, text: string): Promise<void>;
  remove(address: string): Promise<void>;
  /** Also over a file that is there. */
  copy(source: string, target: string): Promise<void>;
  /** As they are on the device; none until the files are open. */
  readonly notes: ReadonlyMap<string, string>;
  /** `removed`: files that go with that, and folders, which end in "/", with all that is in them. */
  writeNotes(notes: Notes, removed?: readonly string[]): Promise<void>;
  /** When the file was written; undefined when that is not known. */
  savedAt(address: string): Promise<Date | undefined>;
  /** The names of the files directly in a folder. */
  list(folder: string): Promise<string[]>;
  copyPackaged(folder: string, target: string, notes: Notes): Promise<void>;
  /**
   * Replaces the target only by a whole file. Rejects on an error status, when nothing more comes, and on a web page in
   * place of a file that is none: some servers answer so for what they don't have. Of several for one target the last
   * one to begin counts.
   */
  download(source: string, target: string): Promise<void>;
  /**
   * The same for files that only fit together, by their targets. The device has them once they are kept. Something
   * else may come as if all were well.
   */
  fetchTogether(sources: ReadonlyMap<string, string>, checks?: TextChecks): Promise<FetchedFiles>;
}

/** Whether the text of a file is what was asked for, by the file's address. */
export type TextChecks = ReadonlyMap<string, (text: string) => boolean>;

export interface FetchedFiles {
  /** Why a file did not come, by its target. One that the server doesn't have is none of them: it goes from the device too. */
  readonly failures: ReadonlyMap<string, DeviceFileError>;
  /** Puts what has come in its place, with these notes. */
  keep(notes: Notes): Promise<void>;
}

export type FileErrorName =
  | 'QUOTA_EXCEEDED_ERR'
  | 'NOT_FOUND_ERR'
  | 'SECURITY_ERR'
  | 'INVALID_MODIFICATION_ERR'
  | 'INVALID_STATE_ERR'
  | 'UNKNOWN';

export class DeviceFileError extends Error {
  /**
   * `source` is the address of a failed download, as it was asked for. `isSilent`: the server was waited for until nobody
   * could expect any more of it.
   */
  constructor(
    readonly code: FileErrorName,
    message: string,
    readonly source = '',
    readonly isSilent = false,
  ) {
    super(message);
  }
}

/** Addresses are plain server addresses, which is also how they are stored and compared. */
export interface Web {
  /** What a frame or a link must be given to show `address` so that the shell may script the page. Never store it. */
  local(address: string): string;
  /** The origin of the server whose page sent a window message. */
  senderOf(message: MessageEvent): string;
  /** Resolves soon, with status 0 when there is no answer by then. Never rejects. */
  request(method: 'HEAD' | 'GET' | 'POST', address: string, options?: RequestOptions): Promise<WebAnswer>;
  /** The object that the reply hands to the function `callback`. Rejects with a `CallbackError`. */
  callback(address: string, callback: string, options?: CallbackOptions): Promise<unknown>;
}

export interface WebAnswer {
  status: number;
  /** The server was asked and stayed silent for too long. Otherwise there is no way to it. */
  isSilent?: boolean;
  contentType: string;
  text: string;
  /** Where it came from in the end: the server may have led on from the page that was asked for. */
  address?: string;
}

export interface RequestOptions {
  fields?: Record<string, string>;
  /** For what the server has to work out. */
  timeoutMs?: number;
}

export interface CallbackOptions {
  fields?: Record<string, string>;
  timeoutMs?: number;
  signal?: AbortSignal;
}

export class CallbackError extends Error {
  /** `answer`: what the server has sent in place of the reply. Without one, the line broke or nobody answered. */
  constructor(
    readonly reason: 'timeout' | 'error' | 'parsererror' | 'aborted',
    readonly answer?: WebAnswer,
  ) {
    super(reason);
  }
}

/** Secrets such as the password of the saved sign-in. */
export interface Credentials {
  /** Undefined only where there is none: an empty secret is one, too. */
  get(entry: string): Promise<string | undefined>;
  set(entry: string, secret: string): Promise<void>;
  remove(entry: string): Promise<void>;
}

/** After each change of its tabs the bar selects the first one and reports that once. */
export interface TabBar {
  readonly SHOW_AS_ACTION_ALWAYS: 2;
  readonly tabs: readonly TabRecord[];
  setTabs(tabs: readonly TabRecord[]): void;
  show(done: () => void): void;
  hide(): void;
}

/** The bar calls the three operations with the record itself. */
export interface TabRecord {
  /** What a phone's bar writes beside the picture. */
  text: string;
  icon: string;
  show: number;
  command: string;
  select(tab: TabRecord): void;
  reselect(tab: TabRecord): void;
  unselect(tab: TabRecord): void;
  /** For a bar with room for words, and for who can't see the pictures. */
  name: string;
}

export interface ProgressView {
  show(label: string, kind: 'CIRCLE' | 'HORIZONTAL'): void;
  setLabel(label: string): void;
  /** From 0 to 1. */
  setProgress(fraction: number): void;
  hide(): void;
}
