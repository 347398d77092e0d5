/** What the toolbar does with a report: it saves it, and changes between reading and editing. */
import { definitionOn } from '../reports/definition';
import { analysis, analysisWith, isReport } from './pagesAround';

/** The definition of the report as it is on the page now. */
export function GetReportMD(): string {
  return definitionOn(analysis());
}

export function SaveTB(): void {
  if (isReport() && isInEdition()) write('EASMD', GetReportMD());
  analysisWith('SaveFav')?.SaveFav();
}

/** A report that takes no request now would remember the mode, and the next request would change it. */
export function EditionMode(): void {
  const { bLoading, bClicked } = analysis() ?? {};
  if (isReport() && (bLoading === 0 || bClicked)) return;
  if (isReport() && isInEdition()) write('EASMDBack', GetReportMD());
  if (isReport()) write('editMode', isInEdition() ? '0' : '1');
  analysisWith('EASParams')?.EASParams('EditionMode', '');
}

function isInEdition(): boolean {
  return Number(analysis()?.bEditionMode) === 1;
}

function write(id: string, value: string): void {
  const input = analysis()?.document?.getElementById(id);
  if (input) Object.assign(input, { value });
}
