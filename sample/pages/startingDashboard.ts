/** The dashboard that the person starts with, chosen in the main menu. The browser keeps it in a cookie. */
import { dashboardWith } from '../dashboards/all';
import { salesOverview } from '../dashboards/salesOverview';
import { type PageRequest, pageReply, type Reply } from '../server/request';
import { receivedPage } from './received';

const SETTING = 'USER_CONF.DEFAULT_SCENARY';
const NONE = -1;

/** -1 when the person has chosen none. */
export function chosenStart({ headers }: PageRequest): number {
  const key = Number(/(?:^|; )start=(\d+)/.exec(headers.cookie ?? '')?.[1]);
  return dashboardWith(key) ? key : NONE;
}

export function startingDashboard(request: PageRequest): number {
  const chosen = chosenStart(request);
  return chosen === NONE ? salesOverview.key : chosen;
}

/** Keeps this one of the settings that the client saves; the others last as long as the page. */
export function saveSetting(request: PageRequest): Reply {
  const isStart = request.query.get('NOM_CONFIGURA') === SETTING;
  const cookie = `start=${Number(request.query.get('bShowDIP'))}; Path=/; SameSite=Lax; Max-Age=31536000`;
  return pageReply(receivedPage(request), isStart ? { 'Set-Cookie': cookie } : {});
}
