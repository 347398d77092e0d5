/** Maps that show what lies near a place. */
import { page } from '../../../page';
import { logCaught } from '../../common/log';
import '../model/map';

export function ScsHasMapRI(): boolean | undefined {
  try {
    return Object.values(page.oXylarMaps ?? {}).some(({ bRadioEnabled }) => Number(bRadioEnabled) === 1);
  } catch (error) {
    logCaught('Error, function:ScsHasMapRI,  ', error);
    return undefined;
  }
}
