/** Keeps what the user set about the circle of influence on a map. */
import { page } from '../../../page';
import { isDesigning } from '../../common/pageKind';
import { postFields } from './updateFrame';

/** The component is "MAP" and its number, the settings are a JSON text. */
export function saveRDI(mapId: string, option: string, settings: string): void {
  if (!settings || isDesigning()) return;
  postFields({ EASOption: option, EASNewValue: mapId, EASMD: settings }, `${page.jsDir}eas_comm.php`);
}
