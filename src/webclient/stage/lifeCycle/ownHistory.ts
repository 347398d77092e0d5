/**
 * A dashboard that is alone in its window. Whoever loads it again or comes back to it gets the page of its address, as it
 * begins: this page then makes way for the one that people have seen. Browsers forget what was posted to them.
 */
import { type MainPage, page, pageWith, type StagePage } from '../../../page';
import { type Field, fieldsOf, formWithFields, formWithId } from '../../common/requests/forms';
import { parentPage } from '../../common/windows/parentPage';
import { fieldsAsShown } from '../choices/openChoices';
import { POSTED, requestNextPage } from '../posts/nextPage';
import { ShowPogressPage } from '../posts/waitOverlay';
import { takeOverClicks } from './clicks';
import { type SeenPage, scrollBack, seenPageOf } from './seenPage';
import './supportWidget';

/** The browser keeps it with the step of its history. It has no fields while the address brings the same. */
interface OwnStep extends SeenPage {
  /** Somebody else may have signed in since. */
  person: string;
}

const own = window as unknown as StagePage;

/** Dashboards that others have led to were posted to an address that all of them share. */
const isLedTo = location.pathname.endsWith('/checkstage.php');
const isPosted = isLedTo || location.hash === POSTED;

/** What people have left here; nothing on a page that they open. */
let seen: OwnStep | undefined;

/** What the form held when the page came from its address; nothing on one that was posted. */
let begun: ReadonlyMap<string, string> = new Map();

/** Whether the page that people have seen comes in place of this one. `begin`: it doesn't after all. */
export function makesWayForSeen(begin: () => void): boolean {
  if (window !== window.top) return false;
  const handedOver = sessionStorage.getItem(HANDED_OVER) ?? 'null';
  sessionStorage.removeItem(HANDED_OVER);
  const noted: OwnStep | null = isPosted ? JSON.parse(handedOver) : isOpenedAnew() ? null : history.state;
  if (noted?.person !== signedInPerson() || noted.address !== seenPageOf(own)?.address) return false;
  seen = noted;
  if (isPosted || noted.fields.length === 0) return false;
  const fields = new Map([...fieldsOf(formWithId('ScenForm')), ...noted.fields]);
  sessionStorage.setItem(HANDED_OVER, JSON.stringify(noted));
  ShowPogressPage();
  requestNextPage(own, formWithFields([...fields]), location.pathname + location.search, () => {
    seen = undefined;
    sessionStorage.removeItem(HANDED_OVER);
    begin();
  });
  return true;
}

/** A link to the address that is open already begins the dashboard anew. Chrome keeps the notes of the step then. */
function isOpenedAnew(): boolean {
  const [loading] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return loading?.type === 'navigate';
}

/** For the browser the page that comes is another one, without this one's notes. */
const HANDED_OVER = 'seenDashboard';

/** To be called before people can choose anything. */
export function noteOwnSteps(): void {
  const place = seenPageOf(own);
  if (window !== window.top || !place) return;
  if (!isPosted) begun = new Map(place.fields);
  history.replaceState(null, '', isLedTo ? place.address : location.href.replace(POSTED, ''));
  note();
  window.addEventListener('beforeunload', note); // later is too late for a reload
  document.addEventListener('visibilitychange', note); // a phone drops pages out of sight without a word
  if (seen) scrollBack(window, seen.top);
}

/** A choice for which the dashboard loads itself again belongs to the next step. The sign-in's key is always the page's. */
function note(): void {
  const place = seenPageOf(own);
  if (!place) return;
  const shown = fieldsAsShown();
  const fields = place.fields
    .filter(([name]) => name !== 'ckid')
    .map(([name, value]): Field => [name, shown[name] ?? value]);
  const isAsBegun = fields.every(([name, value]) => value === begun.get(name));
  const step: OwnStep = { ...place, fields: isAsBegun ? [] : fields, person: signedInPerson() };
  history.replaceState(step, '');
}

function signedInPerson(): string {
  return `${page.repository} ${page.usermail} ${page.username}`;
}

/** The tables have just been made. */
export function takeOverSeenClicks(): void {
  const clicks = seen?.clicks ?? pageWith<MainPage>(parentPage(), 'clicksOfNextStage')?.clicksOfNextStage();
  if (clicks) takeOverClicks(clicks);
}
