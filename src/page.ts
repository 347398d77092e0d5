/** The page's window: what its scripts, the server's pages and other frames share by name. */
import type { published as analysis } from './pages/analysis';
import type { published as analysisFrames } from './pages/analysisFrames';
import type { published as analysisToolbar } from './pages/analysisToolbar';
import type { published as analysisTree } from './pages/analysisTree';
import type { published as combo } from './pages/combo';
import type { published as data } from './pages/data';
import type { published as designer } from './pages/designer';
import type { published as dialog } from './pages/dialog';
import type { published as explorer } from './pages/explorer';
import type { published as main } from './pages/main';
import type { published as mapData } from './pages/mapData';
import type { published as markerMap } from './pages/markerMap';
import type { published as newAnalysisList } from './pages/newAnalysisDimensions';
import type { published as report } from './pages/report';
import type { published as reportLayout } from './pages/reportLayout';
import type { published as shell } from './pages/shell';
import type { published as stage } from './pages/stage';
import type { published as workspace } from './pages/workspace';
import type { UsageStamp } from './webclient/common/usageStatistics';
import type { Key } from './webclient/data/catalogue/cubes';

/** Page-wide values. Each module that owns some merges them in here, with their types and meaning. */
export interface PageState {}

/** Called or read already, built later: a line goes when its owner is there. */
export interface Later {
  EditFormula(element: object, band: object): void;
  ShowTBReport(event: Event): void;
  HTMLString: string;
  SavePDFStage(): void;
  UpdateUsageStats(date: UsageStamp, hour: UsageStamp, time: UsageStamp): void;
  aCoM: string[];
  aGbPerTypes: Record<Key, unknown>;
  cf_USE_ORIGINAL_DIM_ORDER: boolean;
  nDimActual: number;
  oComponentMenuSet: HTMLElement | null;
  plotMapChart(map: object, key?: string): void;
  registerEASDndElements(): void;
  sCompOption: string;
  sDeletedCompId: string;
  setMenuComp(key: string): void;
  window_unload(asks: boolean): void;
}

/** What the page of an analysis offers besides to the frames around it. A line goes when its owner is there. */
interface AnalysisLater {
  CalculateEndDiv(): void;
  getATTRxREP(): string;
}

/** Our names win over the browser's own of the same name (`DragEvent`). */
type Frame<Published> = Omit<Window & typeof globalThis, keyof Published> & Partial<PageState & Later> & Published;
export type AnalysisFramesPage = Frame<typeof analysisFrames>;
export type AnalysisPage = Frame<typeof analysis & AnalysisLater>;
export type AnalysisToolbarPage = Frame<typeof analysisToolbar>;
export type AnalysisTreePage = Frame<typeof analysisTree>;
export type ComboPage = Frame<typeof combo>;
export type DataPage = Frame<typeof data>;
/** A dashboard in the designer has all that one has for its readers. */
export type DesignerPage = Frame<typeof designer>;
export type DialogPage = Frame<typeof dialog>;
export type ExplorerPage = Frame<typeof explorer>;
export type MainPage = Frame<typeof main>;
export type MapDataPage = Frame<typeof mapData>;
/** The frame of a marker map. */
export type MarkerMapPage = Frame<typeof markerMap>;
/** A step to a new analysis that has lists to choose from. */
export type NewAnalysisListPage = Frame<typeof newAnalysisList>;
/** A report that is edited, with the script that draws it. */
export type ReportPage = Frame<typeof report & typeof reportLayout>;
export type ShellPage = Frame<typeof shell>;
export type StagePage = Frame<typeof stage>;
/** The main page around the designer. */
export type WorkspacePage = Frame<typeof workspace>;

/** This page's own values. */
export const page = window as unknown as Window & PageState;

const published = new Set<unknown>();

/** Puts what a page publishes on its window. */
export function publish(operations: object): void {
  Object.assign(window, operations);
  for (const [name, operation] of Object.entries(operations)) {
    published.add(operation);
    // The build shortens it, but dialog windows learn by it who takes their answer.
    if (typeof operation === 'function') Object.defineProperty(operation, 'name', { value: name });
  }
}

/** Whether a function is one of this client's own, whatever name it goes by. */
export function isPublished(operation: unknown): boolean {
  return published.has(operation);
}

/** Another window, if it is such a page: an element or a frame with an id answers to that name too. */
export function pageWith<P extends object>(frame: object | null | undefined, name: keyof P & string): P | undefined {
  try {
    return frame && typeof Reflect.get(frame, name) === 'function' ? (frame as P) : undefined;
  } catch {
    return undefined; // a page of another origin, such as the browser's own error page
  }
}
