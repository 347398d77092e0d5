/** The page's window: what its scripts, the server's pages and other frames share by name. */

/** Page-wide values. Each module that owns some merges them in here, with their types and meaning. */
export interface PageState {}

/** What the script of a page publishes. Each page that others call merges its own in here, under its name. */
export interface PublishedBy {}

/** What our scripts call or read where a server's own page has it: none of them defines it. */
export interface OfServerPages {
  /** A report that the server's own script lays out: its lower end, and the attributes of its elements for a save. */
  CalculateEndDiv(): void;
  getATTRxREP(): string;
  /** Around a dashboard that becomes a file: gets the painted page, and makes the file of it. */
  HTMLString: string;
  SavePDFStage(): void;
  /** The elements that show a dashboard's variables, in the order of `ccVariables`. */
  aCoM: string[];
  /** On a dashboard: its maps say in alerts why they show nothing. */
  bDebugIPad: boolean;
  /** In a page about scorecards: it has asked for a change and starts again when the explorer has loaded. */
  bJustRequestedAnAction: boolean;
  /** Menus list dimensions as the catalogue does, not by name. */
  cf_USE_ORIGINAL_DIM_ORDER: boolean;
  /** Hides the box in which the server's page shows another page. */
  hidePopWin(): void;
  /** The dimension filter whose list opened last. */
  nDimActual: number;
  /** Makes what an analysis on a single page shows a place to drop the explorer's items on. */
  registerEASDndElements(): void;
  /** What the designer's command was about that the server answers: its word, and the component that it deleted. */
  sCompOption: string;
  sDeletedCompId: string;
  /** Ends the session as the main page closes. */
  window_unload(asks: boolean): void;
}

/** Our names win over the browser's own of the same name (`DragEvent`). */
type Frame<Name extends keyof PublishedBy> = Omit<Window & typeof globalThis, keyof PublishedBy[Name]> &
  Partial<PageState & OfServerPages> &
  PublishedBy[Name];
export type AnalysisFramesPage = Frame<'analysisFrames'>;
export type AnalysisPage = Frame<'analysis'>;
export type AnalysisToolbarPage = Frame<'analysisToolbar'>;
export type AnalysisTreePage = Frame<'analysisTree'>;
export type ComboPage = Frame<'combo'>;
export type DataPage = Frame<'data'>;
/** A dashboard in the designer has all that one has for its readers. */
export type DesignerPage = Frame<'designer'>;
export type DialogPage = Frame<'dialog'>;
export type ExplorerPage = Frame<'explorer'>;
export type MainPage = Frame<'main'>;
export type MapDataPage = Frame<'mapData'>;
/** The frame of a marker map. */
export type MarkerMapPage = Frame<'markerMap'>;
/** A step to a new analysis that has lists to choose from. */
export type NewAnalysisListPage = Frame<'newAnalysisDimensions'>;
/** A report that is edited, with the script that draws it. */
export type ReportPage = Frame<'report'> & PublishedBy['reportLayout'];
export type ShellPage = Frame<'shell'>;
export type StagePage = Frame<'stage'>;
/** The main page around the designer. */
export type WorkspacePage = Frame<'workspace'>;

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

/** Shares values of a record: whoever reads or sets one by its name on the window has the record's own. */
export function shareValues<R extends object>(record: R, ...names: (keyof R & string)[]): void {
  for (const name of names) {
    Object.defineProperty(window, name, {
      get: () => record[name],
      set: (value) => Reflect.set(record, name, value),
      enumerable: true,
      configurable: true,
    });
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
