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

/** The browser keeps it with the step of its history. `fields`: only those by which the page differs from its address'. */
interface OwnStep extends SeenPage {
  /** Somebody else may have signed in since. */
  person: string;
}

const own = window as unknown as StagePage;

/** What people have left here; nothing on a page that they open. */
let seen: OwnStep | undefined;

/** What the form held when the page came from its address. One that was posted differs from that in all its fields. */
let begun: ReadonlyMap<string, string> = new Map();

/** Whether the page that people have seen comes in place of this one. `begin`: it doesn't after all. */
export function makesWayForSeen(begin: () => void): boolean {
  if (window !== window.top) return false;
  const [arrival] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  const isOpened = arrival?.type === 'navigate';
  const noted: OwnStep | null = isOpened ? handedOver() : history.state;
  if (noted?.person !== signedInPerson() || noted.address !== seenPageOf(own)?.address) return false;
  seen = noted;
  if (isOpened || noted.fields.length === 0) return false;
  const fields = new Map([...fieldsOf(formWithId('ScenForm')), ...noted.fields]);
  sessionStorage.setItem(HANDED_OVER, JSON.stringify(noted));
  ShowPogressPage();
  requestNextPage(own, formWithFields([...fields]), location.pathname + location.search, () => {
    seen = undefined;
    begin();
  });
  return true;
}

/** For the browser that page is another one, which knows nothing of this one's notes. */
const HANDED_OVER = 'seenDashboard';

function handedOver(): OwnStep | null {
  const notes = sessionStorage.getItem(HANDED_OVER);
  sessionStorage.removeItem(HANDED_OVER);
  return notes === null ? null : JSON.parse(notes);
}

/** To be called before people can choose anything. */
export function noteOwnSteps(): void {
  const place = seenPageOf(own);
  if (window !== window.top || !place) return;
  // Dashboards that others have led to were posted to an address that all of them share.
  const isLedTo = location.pathname.endsWith('/checkstage.php');
  if (!isLedTo && location.hash !== POSTED) begun = new Map(place.fields);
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
    .map(([name, value]): Field => [name, shown[name] ?? value])
    .filter(([name, value]) => name !== 'ckid' && begun.get(name) !== value);
  const step: OwnStep = { ...place, fields, person: signedInPerson() };
  history.replaceState(step, '');
}

function signedInPerson(): string {
  return `${page.repository} ${page.username}`;
}

/** The tables have just been made. */
export function takeOverSeenClicks(): void {
  const clicks = seen?.clicks ?? pageWith<MainPage>(parentPage(), 'clicksOfNextStage')?.clicksOfNextStage();
  if (clicks) takeOverClicks(clicks);
}
