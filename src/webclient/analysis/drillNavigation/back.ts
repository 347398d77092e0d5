/*
 * Goes back to an earlier analysis by filling the page's form with it, posting the form and then
 * putting the present analysis back.
 */
import { fieldWithId, setFieldValue } from '../../common/elements';
import { showLoadingEAS } from '../requests/busySign';
import { postAnalysis } from '../requests/sameWindow';
import '../page/sharedValues';

/** The option is the word that made the analysis, its value and, mostly, the look of its table. */
export function GoNav(definition: string, option: string, name: string): void {
  // RowNav_XWOption_2 yields RowNav and 2 but leaves look undefined, so the present EASColors is
  // sent.
  const [word = '', value = '', look] = option.split('_XWOption_');
  const [ownLook = '', ownName = ''] = ['EASColors', 'sNameNav'].map((id) => fieldWithId(id)?.value);
  showLoadingEAS();
  setFieldValue('EASOption', word);
  setFieldValue('EASNewValue', value);
  if (look !== undefined) setFieldValue('EASColors', look);
  setFieldValue('sNameNav', name);
  setFieldValue('EASMD', definition);
  postAnalysis();
  // Restoring has to wait for postAnalysis, or the form would send the present analysis instead of
  // the earlier one.
  setFieldValue('EASMD', fieldWithId('EASMDBack')?.value ?? '');
  setFieldValue('EASOption', '');
  setFieldValue('EASNewValue', '');
  setFieldValue('EASColors', ownLook);
  setFieldValue('sNameNav', ownName);
}
