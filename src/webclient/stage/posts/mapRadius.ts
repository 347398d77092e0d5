/** Keeps what the user set about the circle of influence on a map. */
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import { postIntoUpdateFrame } from './updateFrame';

/** The component is "MAP" and its number, the settings are a JSON text. */
export function saveRDI(mapId: string, option: string, settings: string): void {
  if (!settings || page.bDesigner) return;
  const fields = { EASOption: option, EASNewValue: mapId, EASMD: settings };
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  postIntoUpdateFrame(`${page.jsDir}eas_comm.php`);
  for (const id of Object.keys(fields)) setFieldValue(id, '');
}
