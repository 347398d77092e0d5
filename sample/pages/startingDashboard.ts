/** The dashboard that the person starts with, chosen in the main menu. The browser keeps it in a cookie. */
import { salesOverview } from '../dashboards/salesOverview';
import type { PageRequest } from '../server/request';
import { dashboardOffered } from './catalogue';

const SETTING = 'USER_CONF.DEFAULT_SCENARY';
const NONE = -1;

/** -1 when the person has chosen none. */
export function chosenStart(request: PageRequest): number {
  const key = Number(/(?:^|; )start=(\d+)/.exec(request.headers.cookie ?? '')?.[1]);
  return dashboardOffered(request, key) ? key : NONE;
}

export function startingDashboard(request: PageRequest): number {
  const chosen = chosenStart(request);
  return chosen === NONE ? salesOverview.key : chosen;
}

/** The cookie that keeps a new choice, if it is one that the client saves. */
export function keepStart({ query }: PageRequest): string | undefined {
  if (query.get('NOM_CONFIGURA') !== SETTING) return undefined;
  return `start=${Number(query.get('bShowDIP'))}; Path=/; SameSite=Lax; Max-Age=31536000`;
}
