/** How the server answers a command: with the whole page, or with a reply that changes the open one. */
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_DIMENSION,
  FT_ENLAZADOR,
  FT_GAUGE,
  FT_IMAGE,
  FT_LINE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PANEL,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_REPORT,
  FT_SLIDE,
  FT_SPINPERIODO,
  FT_URL,
} from '../../common/components/componentTypes';
import { typeIn } from '../layout/components';

export interface Command {
  /** The component, several, or "Stage" for the dashboard itself. */
  target: string;
  option: string;
  value: string;
  /** The page is to show the change. Otherwise the server only notes it. */
  shows: boolean;
}

export interface Route {
  /** The answer is the whole page, in the place of this one. */
  isNewPage: boolean;
  /** The reply changes the open page. */
  updates: boolean;
  /** The main page shows that its dashboard loads. */
  showsProgress: boolean;
}

const NEW_PAGE: Route = { isNewPage: true, updates: false, showsProgress: true };
const UPDATE: Route = { isNewPage: false, updates: true, showsProgress: false };
const NOTE: Route = { isNewPage: false, updates: false, showsProgress: false };

/** What stands in frames, or filters the others, only changes with the whole page. */
const LOADED_WITH_PAGE = [FT_REPORT, FT_URL, FT_OPERANDO, FT_OPERANDO_DIVISOR, FT_SPINPERIODO, FT_DIMENSION];
const NEVER_WITH_PAGE = ['COPY', 'multiselwizprops', 'Delete', 'DeleteChart', 'editwizblocked'];

/** A reply can bring these into the open page. */
const ADDED_BY_REPLY = [
  FT_CELDAPLUS,
  FT_ENLAZADOR,
  FT_LINE,
  FT_PANEL,
  FT_IMAGE,
  FT_PROGRESSBAR,
  FT_BANNER,
  FT_ANF,
  FT_PHYS_TABLE,
  FT_SLIDE,
  FT_GAUGE,
  FT_MAP,
  -FT_ANF,
];
const ON_WEB_MAP = /.+"effect":"(?:Markers_Pin|Markers_BarCil|Markers_Bar|Bubbles)"/s;

const CHANGES_PAGE = [
  'Allowed',
  'One',
  'SYNC',
  'editChartWiz',
  'ChartTable',
  'CHARTCOLGalleryScs',
  'ShowTable',
  'Paste',
  'CellChart',
  'CreateCellChart',
  'Grafo',
  'Wheel',
  'Tree',
  'TreeMap',
  'HeatMap',
  'editwizline',
  'Venn',
  'Duplicate',
  'WIZARD_Map',
  'edithtmlwiz',
];

/** A report that stands in a linker's frame. */
const EMBEDDED_REPORT = '12';

export function routeOf({ target, option, value, shows }: Command): Route {
  if (!shows) return NOTE;
  const type = typeIn(target);
  const isPartOfPage = target === 'Stage' || LOADED_WITH_PAGE.includes(type);
  if (isPartOfPage && !NEVER_WITH_PAGE.includes(option)) return NEW_PAGE;
  if (option === 'NewComp') return routeOfNew(value);
  if (option === 'LINK') {
    const [kind, , followsFilters] = value.split(',');
    return type === FT_ENLAZADOR && kind === EMBEDDED_REPORT && followsFilters === '1' ? NEW_PAGE : UPDATE;
  }
  return CHANGES_PAGE.includes(option) ? NEW_PAGE : UPDATE;
}

function routeOfNew(value: string): Route {
  const type = typeIn(value);
  if (!ADDED_BY_REPLY.includes(type)) return NEW_PAGE;
  return type === FT_MAP && ON_WEB_MAP.test(value) ? { ...NEW_PAGE, showsProgress: false } : UPDATE;
}
