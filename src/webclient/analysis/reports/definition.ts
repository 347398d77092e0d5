/** The definition of a report as it stands on its page now. */
import type { AnalysisPage } from '../../../page';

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

/** Put together of its parts. A report that is only read has none on its page, and is as the server gave it. */
export function definitionOn(report: Partial<AnalysisPage> | undefined): string {
  report?.processDialogFunction?.();
  const field = report?.document?.getElementById('EASMD') as HTMLInputElement | null | undefined;
  const given = field?.value ?? '';
  if (!report?.arrSections && !report?.oReportHeader) return given;
  const [parameters = ''] = given.split(SEPARATOR);
  const parts = [report.oReportHeader, report.oReportTitle, report.oReportSummary, report.oReportFooter];
  const sections = Array.from(report.arrSections ?? []).filter((section) => section != null);
  return [
    parameters,
    ...parts.map((part) => part?.oPart.save(true, ',') ?? ''),
    ...sections.map((section) => section.save()),
  ].join(SEPARATOR);
}
