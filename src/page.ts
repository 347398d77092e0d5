/** The page's window: what its scripts, the server's pages and other frames share by name. */
import type { published as data } from './pages/data';
import type { published as dialog } from './pages/dialog';
import type { published as main } from './pages/main';
import type { published as shell } from './pages/shell';
import type { published as stage } from './pages/stage';
import type { DialogAnswer } from './webclient/common/dialogs/opening';
import type { UsageStamp } from './webclient/common/usage-statistics';

/** Page-wide values. Each module that owns some merges them in here, with their types and meaning. */
export interface PageState {}

/** Called already, built later: a line goes when its function is published. */
export interface Later {
  Parent_UpdateUsageStats(date: UsageStamp, hour: UsageStamp, time: UsageStamp): void;
  Show_Hide_Nodes(tree: number): void;
  Stage(target: string): void;
  aCoM: string[];
  bDrillChart: boolean;
  dlgCallBackFilter(answer: DialogAnswer, continuation: unknown): void;
  oXylarMaps: Record<string, { RemoveFilterOnMap(): void }>;
  sExecutingClickOnChart: string;
  sWhatOpt: string;
}

/** Our names win over the browser's own of the same name (`DragEvent`). */
type Frame<Published> = Omit<Window & typeof globalThis, keyof Published> & Partial<PageState & Later> & Published;
export type DataPage = Frame<typeof data>;
export type DialogPage = Frame<typeof dialog>;
export type MainPage = Frame<typeof main>;
export type ShellPage = Frame<typeof shell>;
export type StagePage = Frame<typeof stage>;

/** This page's own values. */
export const page = window as unknown as Window & PageState;

/** Another window, if it is such a page: an element or a frame with an id answers to that name too. */
export function pageWith<P extends object>(frame: object | null | undefined, name: keyof P & string): P | undefined {
  try {
    return frame && typeof Reflect.get(frame, name) === 'function' ? (frame as P) : undefined;
  } catch {
    return undefined; // a page of another origin, such as the browser's own error page
  }
}
