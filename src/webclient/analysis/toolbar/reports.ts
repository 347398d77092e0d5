/** A report in bands is put together of its parts when it is saved or sent. */
import { analysis, analysisWith, isReport } from './neighbours';

/** What a part of a report writes of itself. */
interface Part {
  oPart: { save(isWhole: boolean, separator: string): string };
}

declare module '../../../page' {
  interface PageState {
    /** The bands around the sections of a report. */
    oReportHeader?: Part;
    oReportTitle?: Part;
    oReportSummary?: Part;
    oReportFooter?: Part;
  }
}

const SEPARATOR = '_#XWRep#_';

/** The definition of the report as it is on the page now. One that is only read has no parts there. */
export function GetReportMD(): string {
  const page = analysis();
  if (!page?.arrSections && !page?.oReportHeader) return field('EASMD')?.value ?? '';
  const [parameters = ''] = (field('EASMD')?.value ?? '').split(SEPARATOR);
  const parts = [page?.oReportHeader, page?.oReportTitle, page?.oReportSummary, page?.oReportFooter];
  const sections = Array.from(page?.arrSections ?? []).filter((section) => section != null);
  return [
    parameters,
    ...parts.map((part) => part?.oPart.save(true, ',') ?? ''),
    ...sections.map((section) => section.save()),
  ].join(SEPARATOR);
}

export function SaveTB(): void {
  if (isReport() && isInEdition()) write('EASMD', GetReportMD());
  analysisWith('SaveFav')?.SaveFav();
}

export function EditionMode(): void {
  if (isReport() && isInEdition()) write('EASMDBack', GetReportMD());
  if (isReport()) write('editMode', isInEdition() ? '0' : '1');
  analysisWith('EASParams')?.EASParams('EditionMode', '');
}

function isInEdition(): boolean {
  return Number(analysis()?.bEditionMode) === 1;
}

function field(id: string): HTMLInputElement | null {
  return (analysis()?.document?.getElementById(id) ?? null) as HTMLInputElement | null;
}

function write(id: string, value: string): void {
  const input = field(id);
  if (input) input.value = value;
}
