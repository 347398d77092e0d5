/** What people have asked for last, and what shows until that has come. */
import { shareValues } from '../../page';
import { isChangedStage, isDimensionList, stageNumber } from '../../webclient/common/device/deviceFiles';
import { stagePage } from '../../webclient/common/requests/stagePages';
import { space } from '../foundation/space';
import { clearXWintervals } from '../preparation/timer';
import { forget, remember } from '../remember';
import { session } from '../signIn/session';

const NOTHING = {
  /** The request for a dashboard that was opened last, such as "JOVREL_STAGE_12.php", perhaps with parameters. */
  XWstageName: '',
  /** Dashboards as they are kept: the one that was opened last, the one before it, and the one that the app starts with. */
  XWcurrentStage: '',
  XWpriorStage: '',
  XWdefaultStage: '',
  /** The request for an analysis that was opened last. */
  XWcurrentEAS: '',
  XWeasKey: 0,
  /** Where the device keeps what was asked for last, whether it is there or not. */
  XWlocalURL2Go: '',
  /** The server's page that gets the dashboard ready, to be loaded once the dashboard shows. Empty for none. */
  backFireUrl: '',
};

/** What people have asked for last: it shows, or is on its way. */
export const opened = { ...NOTHING };
shareValues(opened, 'XWstageName', 'XWcurrentStage', 'XWpriorStage', 'XWdefaultStage');
shareValues(opened, 'XWcurrentEAS', 'XWeasKey', 'XWlocalURL2Go', 'backFireUrl');

interface Opening {
  /** While it is on its way: what shows, as `opened` said it, and what a refresh would have opened then. */
  shown?: typeof opened & { refreshed: string | null };
  /** Its page is the next one of the dashboard that shows, and goes on with what people have chosen there. */
  goesOn?: boolean;
}

/** The last one. What still arrives for an earlier one is for nobody. */
let opening: Opening = {};

const due = {
  get XWfireFnDue(): boolean {
    return isOnItsWay();
  },
};
shareValues(due, 'XWfireFnDue');

/** People ask for something else: what is on its way is over. Says whether this is still what they want. */
export function beginOpening(): () => boolean {
  goBackToShown();
  opening = {};
  space.isFull = false;
  return beginMenu();
}

/** Says whether a menu is still to show: not over something that was opened since, nor after the user has left. */
export function beginMenu(): () => boolean {
  const last = opening;
  const { signal } = session.start;
  return () => last === opening && !signal.aborted;
}

/** Says whether nothing has taken the place of what shows since, and nothing else was asked for. */
export function watchPlace(): () => boolean {
  const isLast = beginMenu();
  const { shown } = opening;
  return () => isLast() && shown === opening.shown;
}

/** A dashboard is on its way. A filter's list is a part of the one that shows. */
export function noteOpened(request: string, goesOn = isChangedStage(request)): void {
  if (isDimensionList(request)) return;
  noteOnItsWay({ XWstageName: request });
  opening.goesOn = goesOn;
  rememberRequest(request);
  const number = stageNumber(request);
  const { XWcurrentStage } = opened;
  if (!number || stagePage(number) === XWcurrentStage) return;
  Object.assign(opened, { XWcurrentStage: stagePage(number), XWpriorStage: XWcurrentStage });
}

export function noteOnItsWay(names: Partial<typeof opened> = {}): void {
  opening.shown ??= { ...opened, refreshed: lastRequest() };
  Object.assign(opened, names);
}

export function isOnItsWay(): boolean {
  return opening.shown !== undefined;
}

/** The request for the dashboard that shows. */
export function shownRequest(): string {
  return (opening.shown ?? opened).XWstageName;
}

/**
 * Nothing is on its way any more: it has come, or is given up. Says whether what has come goes on with what people have
 * chosen, as new figures of the same do.
 */
export function notePlaced(): boolean {
  const goesOn = opening.goesOn ?? true;
  Object.assign(opening, { shown: undefined, goesOn: undefined });
  return goesOn;
}

/** What is on its way doesn't come: what shows is what people have open. */
export function goBackToShown(): void {
  if (!opening.shown) return;
  const { refreshed, ...names } = opening.shown;
  notePlaced();
  clearXWintervals();
  Object.assign(opened, names, { backFireUrl: '' });
  if (refreshed === null) forgetRequest();
  else rememberRequest(refreshed);
}

export function forgetOpened(): void {
  opening = {};
  Object.assign(opened, NOTHING);
}

/** The request for a dashboard that was opened last, with its filters: a refresh opens that one again. */
const STORE = 'last_filter_url_aplied';

export function lastRequest(): string | null {
  return localStorage.getItem(STORE);
}

/** Without room for it there is none: a refresh must not lead to what was open before. */
export function rememberRequest(request: string): void {
  if (!remember(STORE, request)) forgetRequest();
}

export function forgetRequest(): void {
  forget(STORE);
}

export interface StageInfo {
  /** 0 for a dashboard that was not made with the web designer. */
  bIsWDScs?: number;
  /** 1 for a dashboard that carries its data with it. */
  bOffline?: number;
}

/** The dashboard that shows, as it last reported. */
export const stageInfo: StageInfo = {};
shareValues({ stageInfo }, 'stageInfo');
