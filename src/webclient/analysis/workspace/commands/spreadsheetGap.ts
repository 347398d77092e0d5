/** How far apart the columns of a report stand when it is exported for a spreadsheet. */
import { page } from '../../../../page';
import { getckIdparam } from '../../../common/addresses';
import { openWindowDialog } from '../../../common/dialogs/opening';
import { fieldWithId } from '../../../common/elements';
import '../../../common/texts/table';
import { isInEdition } from '../../page/editionMode';
import { EASParams } from '../../requests/sameWindow';

declare module '../../../../page' {
  interface PageState {
    /** The settings of the report, joined by commas, as they are while it is edited. */
    arrParamRep: string;
  }
}
page.arrParamRep ??= '';

/** In pixels, for reports that say none. */
const USUAL_GAP = '5';
/** Where the settings have it. */
const GAP = 22;

export function setARSEspExpXLS(): void {
  const { ML } = page;
  if (!isInEdition()) [page.arrParamRep = ''] = (fieldWithId('EASMD')?.value ?? '').split('_#XWRep#_', 1);
  const gap = wholeNumber(page.arrParamRep.split(',')[GAP] ?? USUAL_GAP);
  openWindowDialog<null, string>(
    `ask_data.php${getckIdparam('?')}`,
    [ML.arsespexpxls, window, `${ML[266]} (px)`, 'INP', String(gap), 'num'],
    null,
    400,
    180,
    SetARSEspExpXLSModalValues,
  );
}

export function SetARSEspExpXLSModalValues(answer: string | null | undefined, _kept?: unknown): void {
  if (answer === undefined || answer === null) return;
  EASParams('setXLSSep', Math.max(0, wholeNumber(answer.split('\n', 1).join())));
}

function wholeNumber(text: string): number {
  return Number.parseInt(text, 10) || 0;
}
