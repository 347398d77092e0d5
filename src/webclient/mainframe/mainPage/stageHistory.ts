/**
 * The browser's Back and Forward lead through the dashboards that were seen, each with what was chosen there, and a main
 * page that is loaded again shows the last one. Their frame stays the same blank page in the browser's history: one that
 * was posted could not come back by itself.
 */
import { page, type StagePage } from '../../../page';
import '../../common/pageContext';
import { type SeenPage, seenPageOf } from '../../stage/lifeCycle/seenPage';

/** A dashboard; the browser keeps it with the step. */
export interface SeenStage extends SeenPage {
  /** Tells this step from the others. */
  step: number;
  /** Who saw it: somebody else may have signed in since. */
  person: string;
}

/** The page that has loaded last, whatever it is, and the step that it belongs to. */
let shown: { page: Document | undefined; step: number } | undefined;

/** What was chosen in dashboards that Back or Forward has left: by then the browser is at another step. */
const leftBehind = new Map<number, SeenStage>();

/** Whether the page in the frame has loaded. */
export function hasArrived(open: Document | null | undefined): boolean {
  return open !== null && open !== undefined && open === shown?.page;
}

/** A page has loaded; a dashboard comes whole. `isStep`: it makes a step of its own. */
export function noteArrival(open: Document | undefined, stage: StagePage | undefined, isStep: boolean): void {
  const step = (isStep ? undefined : seenStage()?.step) ?? Date.now();
  shown = { page: open, step };
  const seen = stage && seenStageIn(stage);
  if (!seen) return;
  leftBehind.delete(step);
  if (isStep) history.pushState(seen, '');
  else history.replaceState(seen, '');
}

/**
 * The open dashboard makes way for another one, or may go with the main page: what people have chosen in it since it came
 * is seen as well. After Back or Forward the browser may already be at the step of the next one.
 */
export function noteLastChoices(stage: StagePage): void {
  const seen = hasArrived(stage.document) ? seenStageIn(stage) : undefined;
  if (seen && seen.step === seenStage()?.step) history.replaceState(seen, '');
}

/** The browser has gone to another step, while the open dashboard still shows. */
export function noteLeftBehind(stage: StagePage | undefined): void {
  const seen = stage && hasArrived(stage.document) ? seenStageIn(stage) : undefined;
  if (seen) leftBehind.set(seen.step, seen);
}

export function seenStageIn(stage: StagePage): SeenStage | undefined {
  const seen = seenPageOf(stage);
  return seen && { ...seen, step: shown?.step ?? 0, person: signedInPerson() };
}

/** Each repository has keys of its own. */
function signedInPerson(): string {
  return `${page.repository} ${page.CurrentUserKey}`;
}

/** Whether a step of the browser's history shows a dashboard, whoever has seen it. */
export function isStageStep(state: unknown): state is SeenStage {
  return typeof state === 'object' && state !== null && 'fields' in state;
}

/** The dashboard that this step of the browser's history shows, unless somebody else has seen it. */
export function seenStage(state: unknown = history.state): SeenStage | undefined {
  if (!isStageStep(state) || state.person !== signedInPerson()) return undefined;
  return leftBehind.get(state.step) ?? state;
}
