import { PLACES } from '../../common/components/componentSettings';
import { FT_BANNER, FT_CELDAPLUS, FT_PROGRESSBAR } from '../../common/components/componentTypes';
import { valuesOf } from '../mainPage/frames';

/** By type: where a component has the name that its author gave it. */
const NAMES: Readonly<Record<string, number>> = {
  [FT_PROGRESSBAR]: PLACES.progressBar.panelTitle,
  [FT_BANNER]: PLACES.banner.name,
  [FT_CELDAPLUS]: PLACES.value.panelTitle,
};

/** Empty for a component without a name. */
export function getWDCompName(type: string, component: string): string {
  const place = NAMES[type];
  const properties = valuesOf('mainFrame')?.aCompsInfo?.INFO[component];
  return place === undefined ? '' : String(properties?.[place] ?? '');
}
