/**
 * The browser's Back and Forward lead through the dashboards that were seen, each with what was chosen there. Their
 * frame stays the same blank page in the browser's history: one that was posted could not come back by itself.
 */
import type { StagePage } from '../../../page';
import { type Field, fieldsOf } from '../../common/requests/forms';
import { stagePage } from '../../common/requests/stagePages';

/** What asks for a dashboard as it was seen; the browser keeps it with the step. */
export interface SeenStage {
  address: string;
  fields: Field[];
}

/** What a dashboard's form says of the next one. */
const OF_NEXT = ['DestStage', 'FILTERS'];

/** The page that has loaded last, whatever it is. */
let loaded: Document | undefined;
let isNextStep = false;

/** What is asked for now makes a step of its own, unless the page that shows still loads: then it takes its place. */
export function beginStep(open: Document | null | undefined): void {
  isNextStep = loaded !== undefined && open === loaded;
}

/** What comes next belongs to the step that the browser is at. */
export function stayAtStep(): void {
  isNextStep = false;
}

/** A page has loaded; a dashboard comes whole. */
export function noteArrival(open: Document | undefined, stage?: StagePage): void {
  loaded = open;
  const seen = stage && seenStageIn(stage);
  if (seen && isNextStep) history.pushState(seen, '');
  else if (seen) history.replaceState(seen, '');
  if (seen) isNextStep = false;
}

/** The open dashboard makes way for another one: what people have chosen in it since it came is seen as well. */
export function noteLastChoices(stage: StagePage): void {
  const seen = loaded === stage.document ? seenStageIn(stage) : undefined;
  if (seen) history.replaceState(seen, '');
}

function seenStageIn({ document, location, nAuxStage }: StagePage): SeenStage | undefined {
  const form = document.forms.namedItem('ScenForm');
  if (!form || !nAuxStage || !/(?:checkstage|JOVREL_STAGE_\w+)\.php$/.test(location.pathname)) return undefined;
  const fields = fieldsOf(form).map(([name, value]): Field => [name, OF_NEXT.includes(name) ? '' : value]);
  return { address: new URL(stagePage(nAuxStage), location.href).href, fields };
}

/** The one that this step of the browser's history shows. */
export function seenStage(state: unknown = history.state): SeenStage | undefined {
  return typeof state === 'object' && state && 'fields' in state ? (state as SeenStage) : undefined;
}
