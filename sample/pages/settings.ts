/** The switches on the client's page of settings. The browser keeps them in a cookie. */
import { type PageRequest, pageReply, type Reply } from '../server/request';
import { receivedPage } from './received';
import { keepStart } from './startingDashboard';
import { keepDesigning, loadMainPage } from './workspace';

/** What the client's pages call them, by the names under which it saves them. */
const SWITCHES: Readonly<Record<string, string>> = {
  ucfShowChartMenu: 'showChartMenu',
  ucfFLOATING_MENUS: 'ucfFLOATING_MENUS',
  'Navegacion en la misma ventana': 'bMultipleWindows',
  '': 'bInitTree', // the tree beside analyses is open
};

/** The effects with which dashboards take each other's place. */
const EFFECTS = 'ucfTRANSITION_OPTIONS';

type Settings = Readonly<Record<string, string | number>>;

/** Only what the person has changed. */
export function settingsIn({ headers }: PageRequest): Settings {
  const kept = /(?:^|; )settings=([^;]+)/.exec(headers.cookie ?? '')?.[1];
  return kept ? (JSON.parse(decodeURIComponent(kept)) as Settings) : {};
}

/** The others last as long as the page. */
export function saveSetting(request: PageRequest): Reply {
  const { query } = request;
  const designing = keepDesigning(request);
  if (designing) return pageReply(loadMainPage, { 'Set-Cookie': designing });
  const name = query.get('NOM_CONFIGURA') ?? '';
  const value = query.get('bShowDIP') ?? '';
  const changed = name === EFFECTS ? { transitionOptions: value } : { [SWITCHES[name] ?? '']: Number(value) };
  const isKept = name === EFFECTS || name in SWITCHES;
  const settings = encodeURIComponent(JSON.stringify({ ...settingsIn(request), ...changed }));
  const cookie = isKept ? `settings=${settings}; Path=/; SameSite=Lax; Max-Age=31536000` : keepStart(request);
  return pageReply(receivedPage(request), cookie ? { 'Set-Cookie': cookie } : {});
}
