/** Saves an analysis of the data that the device keeps. */

import { tell } from '../../common/dialogs/tell';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { formWithId } from '../../common/requests/forms';
import { getEASName } from '../page/askedByOthers';
import { postBeside } from '../requests/besideAnalysis';

/** The server's answer already asks for the analysis by its new name. */
export function saveFavWOpen(dataSet: string, name: string, definition: string): void {
  if (!navigator.onLine) return; // who asks has said so
  const form = formWithId('ScenForm');
  const formerName = getEASName();
  const formerObject = fieldWithId('MOObjectName')?.value ?? '';
  const fields = { EASMD: definition, sNameFav: name, MOObjectName: name, EASOption: dataSet };
  for (const [id, value] of Object.entries(fields)) setFieldValue(id, value);
  form.method = 'post';
  postBeside('save_easoffline.php', {
    expects: 'confirmation',
    failed: (message) => {
      setFieldValue('sNameFav', formerName);
      setFieldValue('MOObjectName', formerObject);
      tell(message);
    },
  });
  form.method = 'get'; // as pages of the device are asked for
  setFieldValue('EASMD', '');
  setFieldValue('EASOption', '');
}
