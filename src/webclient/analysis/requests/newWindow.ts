/** Requests whose answer opens in a window of its own: exports, and analyses that go on from this one. */

import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { AddChildURL, fromThisPage } from '../../common/requests/addresses';
import { formWithId, sendWith, submitForm } from '../../common/requests/forms';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import { fileWindowName, windowName } from '../../common/windows/windowName';
import '../../menus/rights';
import '../page/sharedValues';

const EXPORTS = ['Excel', 'CSV', 'PDFHtml'];
const NEW_ANALYSES = ['RowNavEAS', 'RowNavEASChart'];

/** This page stays as it is, and may wait for an answer of its own. */
export function EASParamsNW(word: string, value: string | number = '', hasToolbars: 0 | 1 = 0): void {
  if (!page.bLoading) return;
  const isExport = EXPORTS.includes(word);
  if (isExport && !isSet(page.bSeg_Excel)) return;
  const target = setNW(hasToolbars, isExport ? fileWindowName() : windowName());
  const definition = fieldWithId('EASMDBack')?.value ?? '';
  const isNewAnalysis = NEW_ANALYSES.includes(word);
  postInto(target, isNewAnalysis ? page.sEASMain : isExport ? 'eas.php' : page.DestPage, {
    EASOption: word,
    EASNewValue: String(value),
    EASMD: isNewAnalysis ? `2,${page.nCube},${definition}` : definition,
  });
}

/** Opens the window in which the next post is answered, and says its name. */
export function setNW(hasToolbars: 0 | 1 = 0, name = windowName()): string {
  const shown = isSet(hasToolbars) ? 'yes' : 'no';
  const features = `menubar=${shown},toolbar=${shown},status=${shown},resizable=yes,scrollbars=${shown}`;
  window.open(fromThisPage(`loading.php?lang=${page.lang}&_child=:child:`), name, features);
  formWithId('ScenForm').setAttribute('target', name);
  return name;
}

/** The form is as it was afterwards. */
function postInto(target: string, address: string, fields: Readonly<Record<string, string>>): void {
  const sent = fieldWithId('EASMD')?.value ?? '';
  sendWith(fields, () => submitForm(formWithId('ScenForm'), target, AddChildURL(address)));
  setFieldValue('EASMD', sent);
}
