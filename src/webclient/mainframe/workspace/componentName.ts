import { FT_BANNER, FT_CELDAPLUS, FT_PROGRESSBAR } from '../../common/components/componentTypes';
import { valuesOf } from '../mainPage/frames';

/** By type: where a component has the name that its author gave it. */
const PLACES: Readonly<Record<string, number>> = { [FT_PROGRESSBAR]: 11, [FT_BANNER]: 9, [FT_CELDAPLUS]: 16 };

/** Empty for a component without a name. */
export function getWDCompName(type: string, component: string): string {
  const place = PLACES[type];
  const properties = valuesOf('mainFrame')?.aCompsInfo?.INFO[component];
  return place === undefined ? '' : String(properties?.[place] ?? '');
}
