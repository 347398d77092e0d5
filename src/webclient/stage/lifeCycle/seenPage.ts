/**
 * A dashboard as it was seen, so that Back, Forward and a page that is loaded again bring it like that. The main page notes
 * this for the dashboards in its frame (`mainframe/mainPage/stageHistory.ts`), one that is alone in its window for itself.
 */
import { pageWith, type StagePage } from '../../../page';
import { type Field, fieldsOf } from '../../common/requests/forms';
import { stagePage } from '../../common/requests/stagePages';
import type { Clicks } from './clicks';

/** What asks for a page as it was seen. */
export interface SeenPage {
  address: string;
  fields: Field[];
  /** How far it was scrolled. */
  top: number;
  /** The next page takes them over, as the server knows nothing of them. */
  clicks?: Clicks | undefined;
}

/** What a dashboard's form says of the next one. */
const OF_NEXT = ['DestStage', 'FILTERS'];

export function seenPageOf(stage: StagePage): SeenPage | undefined {
  const { document, location, nAuxStage, scrollY } = stage;
  const form = document.forms.namedItem('ScenForm');
  if (!form || !nAuxStage || !/(?:checkstage|JOVREL_STAGE_\w+)\.php$/.test(location.pathname)) return undefined;
  const fields = fieldsOf(form).map(([name, value]): Field => [name, OF_NEXT.includes(name) ? '' : value]);
  const address = new URL(stagePage(nAuxStage), location.href).href;
  return { address, fields, top: scrollY, clicks: pageWith<StagePage>(stage, 'clicksHere')?.clicksHere() };
}

/** How long tables may take to make a page as long as it was, in milliseconds. */
const GROWTH = 10_000;

/**
 * Leads to the place where people have left a page. Browsers do so only for pages that they load by themselves. Whoever
 * scrolls meanwhile goes on from there.
 */
export function scrollBack(open: Window, top: number, reached = 0, end = performance.now() + GROWTH): void {
  if (open.scrollY !== reached || performance.now() > end) return;
  open.scrollTo({ top });
  if (open.scrollY < top) open.setTimeout(scrollBack, 100, open, top, open.scrollY, end);
}
