/** Every component of the dashboard can be selected, moved and resized by the element that shows it. */
import { type DesignerPage, page } from '../../../page';
import {
  FT_ANF,
  FT_CELDAPLUS,
  FT_ENLAZADOR,
  FT_MAP,
  FT_PHYS_TABLE,
  FT_REPORT,
  LAST_PIVOT_TABLE,
} from '../../common/components/componentTypes';
import { elementOf } from '../../common/components/designedIds';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import '../components/metadata';
import { PLACES, settingsIn } from '../../common/components/componentSettings';
import { ShowTBReport } from '../../menus/hoverToolbars/reports';
import { OpenReport } from '../../menus/reports/openReport';
import { acceptDrops } from '../drops/zones';
import { numberIn, typeIn } from '../layout/components';
import { registerMovingObject } from '../layout/selection/registration';
import { isGoogleMap, mapRePaint } from '../maps/repainting';

/** What belongs to a component, and is selected on its own. */
const PARTS: Partial<Record<number, (number: number) => string>> = {
  [FT_ANF]: (number) => `DTD${number}_CHART`,
  [FT_PHYS_TABLE]: (number) => `DTD${number + LAST_PIVOT_TABLE}_CHART`,
  [FT_CELDAPLUS]: (number) => `CHARTCELLP${number}`,
};

/** What else a component needs before people can work with it. */
const PREPARATIONS: Partial<Record<number, (component: string, element: HTMLElement | null) => void>> = {
  [FT_MAP]: paintMap,
  [FT_REPORT]: (_, element) => element?.addEventListener('mousemove', ShowTBReport),
  [FT_ENLAZADOR]: openEmbeddedReport,
};

export function RegObjects(): void {
  try {
    page.aCompsStg.forEach(registerComponent);
  } catch (error) {
    logFailure('RegObjects', error);
  }
}

function registerComponent(component: string): void {
  const type = typeIn(component);
  const number = numberIn(component);
  const element = elementOf(component);
  PREPARATIONS[type]?.(component, element);
  const part = GetElementWithId(PARTS[type]?.(number) ?? '');
  for (const each of [part, element]) registerMovingObject(each);
  if (element) acceptDrops(element);
}

function paintMap(component: string): void {
  const number = numberIn(component);
  const maps = window.name === 'frameUpdate' ? (parent as unknown as DesignerPage).oXylarMaps : page.oXylarMaps;
  const map = maps?.[`MapReg${number}`];
  if (map && isGoogleMap(map.effect)) mapRePaint(map);
  else mapRePaint(map, 'Execute_doMap', number);
}

/** The kind of link that shows a report in its place. */
const EMBEDDED_REPORT = 12;

/** One that follows the dashboard's filters opens with them. */
function openEmbeddedReport(component: string): void {
  const { INFO = {}, SYNC = {} } = page.aCompsInfo;
  const { link, target: report, reportFilters: filters } = settingsIn(INFO[component], PLACES.text);
  if (Number(link) !== EMBEDDED_REPORT || String(SYNC[component]) !== '1') return;
  OpenReport(`ENL${numberIn(component)}`, report as string, filters as string);
}
