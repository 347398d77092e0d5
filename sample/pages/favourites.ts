/** The person's favourites. The browser keeps them in a cookie, so that each visitor has their own. */
import { dashboards } from '../dashboards/dashboardList';
import { salesOverview } from '../dashboards/salesOverview';
import { languageOf, translated } from '../server/language';
import { call, type Finished, globals, html, lines } from '../server/markup';
import { type PageRequest, pageReply, type Reply } from '../server/request';
import { analyses, reports } from './analysesAndReports';
import { allSavedBy } from './analysis/saving';

interface Kind {
  /** What the client calls the kind, and its own picture for it. */
  itemType: number;
  picture: number;
  /** The ends of the names of the client's lists. */
  lists: string;
  /** Dashboards come and go. */
  items(): readonly { key: number; name: string }[];
}

const KINDS: readonly Kind[] = [
  { itemType: -1, picture: 1, lists: 'FAVSxUSR', items: dashboards },
  { itemType: 2, picture: 2, lists: 'FAVSxUSREAS', items: () => analyses },
  { itemType: 1, picture: 3, lists: 'FAVSxUSRARS', items: () => reports },
];

/** What a dashboard itself asks for goes without a kind. */
const DASHBOARD = -1;

const COOKIE = /(?:^|; )favourites=([-\d_.]*)/;
const FIRST_ONES = [`-1_${salesOverview.key}`];

export function favouriteLists(request: PageRequest): Finished {
  const chosen = chosenIn(request);
  return lines(KINDS.map((kind) => globals(listsOf(kind, chosen, request))));
}

/** Adds an item or, with a negative key, takes it off. The page around gets its new lists. */
export function toggleFavourite(request: PageRequest): Reply {
  const { query } = request;
  const key = Number(query.get('stagekey'));
  const item = `${Number(query.get('itemtype') ?? DASHBOARD)}_${Math.abs(key)}`;
  const others = chosenIn(request).filter((chosen) => chosen !== item);
  const chosen = key > 0 ? [...others, item] : others;
  const changes = KINDS.flatMap((kind) =>
    Object.entries(listsOf(kind, chosen, request)).map(([name, list]) =>
      call(
        'parent.ReloadStageVars',
        name
          .slice(1)
          .replace(/^(Keys|Nams|Imgs)/, '$1_')
          .toLowerCase(),
        list,
      ),
    ),
  );
  const shown = call('parent.setToogleFavItem', query.get('TreeId'), query.get('NodeId'), key > 0);
  const cookie = `favourites=${chosen.join('.')}; Path=/; SameSite=Lax; Max-Age=31536000`;
  return pageReply(html`<!DOCTYPE html><script>${lines([...changes, shown])}</script>`, { 'Set-Cookie': cookie });
}

/** Items as their kind and key, such as "-1_12". */
export function chosenIn({ headers }: PageRequest): readonly string[] {
  return COOKIE.exec(headers.cookie ?? '')?.[1]?.split('.') ?? FIRST_ONES;
}

function listsOf(
  { itemType, picture, lists, items }: Kind,
  chosen: readonly string[],
  request: PageRequest,
): Record<string, unknown[]> {
  const language = languageOf(request);
  const offered = itemType === DASHBOARD ? items() : [...items(), ...allSavedBy(request)];
  const found = chosen.flatMap((item) => offered.filter(({ key }) => item === `${itemType}_${key}`));
  return {
    [`aKeys${lists}`]: found.map(({ key }) => key),
    [`aNams${lists}`]: found.map(({ name }) => translated(name, language)),
    [`aImgs${lists}`]: found.map(() => picture),
  };
}
