/** The page's window: what its scripts, the server's pages and other frames share by name. */
import type { published as data } from './pages/data';
import type { published as dialog } from './pages/dialog';
import type { published as main } from './pages/main';
import type { published as shell } from './pages/shell';
import type { published as stage } from './pages/stage';
import type { DesignedComponents } from './webclient/common/designer-components';
import type { DialogAnswer } from './webclient/common/dialogs/opening';
import type { TableColours } from './webclient/common/row-highlight';
import type { UsageStamp } from './webclient/common/usage-statistics';

/** Page-wide values. Each module that owns some merges them in here, with their types and meaning. */
export interface PageState {}

/** Called or read already, built later: a line goes when its owner is there. */
export interface Later {
  Parent_UpdateUsageStats(date: UsageStamp, hour: UsageStamp, time: UsageStamp): void;
  Show_Hide_Nodes(tree: number): void;
  Stage(target: string): void;
  aCoM: string[];
  aCompsInfo: DesignedComponents;
  bDrillChart: boolean;
  bLoading: number | boolean;
  closeAppEAS(): void;
  col_active: string;
  dlgCallBackFilter(answer: DialogAnswer, continuation: unknown): void;
  hideCalendarDiv(): void;
  jsDir: string;
  nTemplate: number | string;
  oEASJovrelTable: TableColours;
  oXylarMaps: Record<string, { RemoveFilterOnMap(): void }>;
  removeChild_oDivTB(): void;
  repository: string;
  sCompOption: string;
  sDeletedCompId: string;
  sExecutingClickOnChart: string;
  sWDComp: string;
  sWhatOpt: string;
  set_color(row: HTMLTableRowElement): void;
  showEASHTML(event: Event): void;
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
