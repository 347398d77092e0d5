/** The settings of the dashboard itself, as the designer's page came with them. */
import type { StagePage } from '../../../../page';
import { PLACES, placeOf } from '../../../common/components/componentSettings';
import { isSet } from '../../../common/values/flags';
import { valuesOf } from '../../mainPage/frames';

/** What the server's page tells besides. */
interface DesignedPage extends Partial<StagePage> {
  bInheritFilters?: boolean;
  /** The dashboard has calculated dimensions. */
  bAdvInd?: boolean;
}

export type Setting = keyof typeof PLACES.stage;

/** Nothing where the page doesn't tell. */
export function stored(setting: Setting): unknown {
  return stageEntry()?.[placeOf(PLACES.stage[setting])] ?? undefined;
}

export function storedText(setting: Setting): string {
  return String(stored(setting) ?? '');
}

export function isStored(setting: Setting): boolean {
  return isSet(stored(setting));
}

export function stageEntry(): unknown[] | undefined {
  return designedPage().aCompsInfo?.INFO?.Stage;
}

export function designedPage(): DesignedPage {
  return valuesOf('mainFrame') ?? {};
}
