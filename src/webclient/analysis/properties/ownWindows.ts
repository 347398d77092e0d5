/** The analysis once more, or the address of its report, in a window of its own. */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { AddChildURL } from '../../common/requests/addresses';
import { formWithId, submitForm } from '../../common/requests/forms';
import '../page/sharedValues';
import { sendBeside } from '../requests/besideAnalysis';
import { setNW } from '../requests/newWindow';

export function duplicateAnalysis(): void {
  const cube = fieldWithId('EASCube')?.value;
  if (cube === undefined) return; // nothing could be shown in the window
  const definition = fieldWithId('EASMDBack')?.value ?? '';
  openWith({ EASMD: `2,${cube},${definition}` }, page.sEASMain);
}

/** Where the report can be found, to show it elsewhere. */
export function GetCompURL(): void {
  openWith({ EASOption: 'Report' }, `${page.jsDir}getComponentUrl.php`);
}

function openWith(fields: Readonly<Record<string, string>>, address: string): void {
  const name = setNW();
  sendBeside(fields, () => submitForm(formWithId('ScenForm'), name, AddChildURL(address)));
}
