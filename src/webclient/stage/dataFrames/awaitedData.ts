/** Which data the dashboard still waits for. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { failureOf } from '../../common/requests/failureText';
import '../../cells/declaration/declaring';
import { get_CalCellForID } from '../../cells/lookups';
import { componentOf } from '../../common/components/componentIds';
import { clearFailure, endWaiting, markFailed, markWaiting } from '../../common/components/componentMarks';
import { hideProgressPageMobile } from '../../common/device/mobileProgress';
import { GetElementWithId } from '../../common/elements';
import '../../common/texts/table';
import { isForExport } from '../../common/pageKind';
import { goOnWithoutList } from '../filterFrames/loadingFrames';
import '../lifeCycle/thisStage';
import { behindClicks, followChoicesAgain } from '../localRefill/followChoicesAgain';

declare module '../../../page' {
  interface PageState {
    /** All data have arrived. The app asks for this again and again, and each look takes it back. */
    bAllDashCompsLoaded: boolean;
    /** The same, but it stays: a dashboard is finished only once. */
    appAllLoadingComp: boolean;
    /** How many requests for data and how many answers there were so far. */
    appTotalFiles: number;
    appResponseFiles: number;
  }
}
page.bAllDashCompsLoaded ??= false;
page.appAllLoadingComp ??= false;
page.appTotalFiles ??= 0;
page.appResponseFiles ??= 0;

/**
 * The components and cells that wait, by the id of their request. One without an answer stays, so that the app keeps no
 * copy with holes.
 */
const pending = new Map<string, readonly string[]>();
/** The requests among them whose answer came without data. */
const failed = new Set<string>();
/** The components whose data have come since the dashboard was last complete. */
let renewed = new Set<string>();
let isStageStarting = false;
let isExported = false;

/** Notes that data were asked for under this id, or that they are in. Nobody waits for an id that was never asked for. */
export function updateLoadingComponent(isLoading: boolean, id: string, waiting: readonly string[] = [id]): void {
  const waited = pending.get(id);
  if (!isLoading && !waited) return;
  if (isLoading) {
    page.appTotalFiles++;
    expectNoMoreFromFailed(waiting);
    pending.set(id, waiting);
    markWaiting(awaitedData(id), withCalculated(waiting));
  } else {
    page.appResponseFiles++;
    pending.delete(id);
    endWaiting(awaitedData(id));
    for (const one of waited ?? []) renewed.add(componentOf(one));
    markWaiting(CLICKED_CHOICES, behindClicks(renewed));
  }
  failed.delete(id);
  const missing = [...failed].flatMap((other) => pending.get(other) ?? []);
  clearFailure(withCalculated(waited ?? []), withCalculated(missing));
  listPending();
  checkLoadingComp();
  if (!isLoading) followOnceComplete();
}

/** New data follow these once all are there. Until then they have come without them, and are marked. */
const CLICKED_CHOICES = 'clicked choices';

/** Nobody waits for a request that has failed. */
function followOnceComplete(): void {
  if ([...pending.keys()].some((id) => !failed.has(id))) return;
  const complete = renewed;
  renewed = new Set();
  // Once all is shown.
  queueMicrotask(() => {
    for (const run of due.splice(0)) run();
    followChoicesAgain(complete);
    endWaiting(CLICKED_CHOICES);
  });
}

/** These are asked for again, maybe together with others and so under another id. */
function expectNoMoreFromFailed(asked: readonly string[]): void {
  for (const id of failed) {
    const left = pending.get(id)?.filter((one) => !asked.includes(one)) ?? [];
    if (left.length > 0) pending.set(id, left);
    else {
      pending.delete(id);
      failed.delete(id);
    }
  }
}

/** What to do when no data are awaited any more. */
const due: (() => void)[] = [];

export function onceComplete(run: () => void): void {
  due.push(run);
}

const awaitedData = (id: string): string => `data ${id}`;

/** Calculated values wait for all others, and tables for the values that their formulas name. */
function withCalculated(ids: readonly string[]): readonly string[] {
  if (!ids.some((id) => id.startsWith('CELL'))) return ids;
  const calculated = page.aCalcCells.map(({ sId }) => sId);
  const cells = [...ids.flatMap((id) => get_CalCellForID(id) ?? []), ...page.aCalcCells];
  const using = cells.flatMap(({ sVarName }) => Object.keys(page.aVariablesSync[`[${sVarName}]`] ?? {}));
  return [...new Set([...ids, ...calculated, ...using])];
}

/** An answer has come. If it has not handed over its data by now, something went wrong; it may still do so later. */
export function checkAnswer(id: string, message = failureOf()): void {
  const waiting = pending.get(id);
  if (!waiting) return;
  failed.add(id);
  endWaiting(awaitedData(id));
  if (id.startsWith('DIM')) goOnWithoutList(id);
  else markFailed(withCalculated(waiting), message);
  followOnceComplete();
}

/** Whether the answer to this request came without data. */
export function hasFailed(id: string): boolean {
  return failed.has(id);
}

/** The dashboard starts: what it asks for comes bit by bit. */
export function expectRequests(): void {
  isStageStarting = true;
  page.bAllDashCompsLoaded = false;
  page.appAllLoadingComp = false;
}

export function isStarting(): boolean {
  return isStageStarting;
}

/** The start has asked for all data that it needs; only now can the dashboard be complete. */
export function expectNoMoreRequests(): void {
  isStageStarting = false;
  checkLoadingComp();
}

export function checkLoadingComp(): void {
  if (isStageStarting || pending.size > 0) return;
  if (!page.bAllDashCompsLoaded && !page.appAllLoadingComp) {
    page.bAllDashCompsLoaded = true;
    page.appAllLoadingComp = true;
    hideProgressPageMobile();
  }
  if (isExported || !isForExport()) return;
  isExported = true;
  call(window, { Export: [] });
}

/** For the page around, when this one is its dashboard made again. "missing": some have failed. */
export function stateOfData(): 'awaited' | 'missing' | 'there' {
  if (isStageStarting || failed.size < pending.size) return 'awaited';
  return failed.size > 0 ? 'missing' : 'there';
}

/** The page lists them for whoever watches it from outside. */
function listPending(): void {
  const holder = GetElementWithId('div_loading_comps');
  (holder?.querySelector('ul') ?? holder)?.replaceChildren(
    ...Array.from(pending.keys(), (id) => {
      const item = document.createElement('li');
      item.hidden = true;
      item.textContent = id.replaceAll(',', '_');
      item.dataset.id = item.textContent;
      return item;
    }),
  );
}
