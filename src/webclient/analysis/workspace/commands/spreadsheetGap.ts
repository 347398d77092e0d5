/** How far apart the columns of a report stand when it is exported for a spreadsheet. */
import { page } from '../../../../page';
import '../../../common/texts/table';
import { reportParameters } from '../../reports/layout/designer';
import { askForGap, gapIn } from '../../reports/layout/gaps';
import { EASParams } from '../../requests/sameWindow';

/** In pixels, for reports that say none. */
const USUAL_GAP = 5;
/** Where the settings have it. */
const GAP = 22;

export function setARSEspExpXLS(): void {
  askForGap(page.ML.arsespexpxls, reportParameters()[GAP] ?? USUAL_GAP, null, SetARSEspExpXLSModalValues);
}

export function SetARSEspExpXLSModalValues(answer: string | null | undefined, _kept?: unknown): void {
  if (answer === undefined || answer === null) return;
  EASParams('setXLSSep', gapIn(answer));
}
