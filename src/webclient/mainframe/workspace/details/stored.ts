/** The settings of the dashboard itself, as the designer's page came with them. */
import type { StagePage } from '../../../../page';
import { isSet } from '../../../common/values/flags';
import { valuesOf } from '../../mainPage/frames';

/** What the server's page tells besides. */
interface DesignedPage extends Partial<StagePage> {
  bInheritFilters?: boolean;
  /** The dashboard has calculated dimensions. */
  bAdvInd?: boolean;
}

/** Where each setting stands in the dashboard's own entry. */
const PLACES = {
  size: 0,
  background: 2,
  cache: 3,
  periods: 4,
  isPreloaded: 5,
  picture: 6,
  synchronisesComponents: 9,
  grid: 10,
  cumulatesFilters: 11,
  palette: 12,
  inheritsFilters: 13,
  refreshMinutes: 14,
  name: 15,
  ignoresHierarchy: 18,
  opacity: 19,
} as const;

/** Nothing where the page doesn't tell. */
export function stored(setting: keyof typeof PLACES): unknown {
  return stageEntry()?.[PLACES[setting]] ?? undefined;
}

/** The server only notes this setting: the page doesn't come anew with it. */
export function note(setting: keyof typeof PLACES, value: string | number): void {
  const entry = stageEntry() as unknown[] | undefined;
  if (entry) entry[PLACES[setting]] = value;
}

export function storedText(setting: keyof typeof PLACES): string {
  return String(stored(setting) ?? '');
}

export function isStored(setting: keyof typeof PLACES): boolean {
  return isSet(stored(setting));
}

export function stageEntry(): readonly unknown[] | undefined {
  return designedPage().aCompsInfo?.INFO?.Stage;
}

export function designedPage(): DesignedPage {
  return valuesOf('mainFrame') ?? {};
}
