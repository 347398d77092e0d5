/** What the toolbar's menus and the exports ask of the page of a report, whether it is read or edited. */
import { readReport, type StoredReport } from '../../../src/surroundings/reportLayout/definition/report';
import { ALL_PERIODS, formatOf, MONTHLY, YEARLY } from '../../business/periods';
import { type Language, translated } from '../../server/language';
import { script } from '../../server/markup';
import { languageLists } from '../catalogue';
import { reportPeriod } from './reading/period';

export function reportValues(definition: string, language: Language): Record<string, unknown> {
  const report = readReport(definition);
  const { key } = reportPeriod(report.parameters);
  return {
    IsReport: true,
    DestPage: 'report.php',
    bSeg_Excel: 1,
    bSeg_PDF: 1,
    bSeg_PPT: 1,
    // In a dashboard there is no toolbar above it: its buttons come with the pointer.
    bReportInStage: script`Boolean(parent.bInStage)`,
    bShowTB: script`Boolean(parent.bInStage)`,
    ...languageLists(language),
    userlangkey: language.key,
    gaPeriodKeys: [MONTHLY, YEARLY],
    gaPeriodDescs: ['Monthly', 'Yearly'].map((name) => translated(name, language)),
    sTBPeriod_Key: key,
    bAllPeriod: key === ALL_PERIODS, // there is no earlier or later one
    sTBPeriod_Format: formatOf({ key }),
    sTBPeriod_Name: translated(key === YEARLY ? 'Yearly' : 'Monthly', language),
    sSectionsExport: exportableParts(report, language),
  };
}

/** One section is exported without a question. */
function exportableParts({ sections }: StoredReport, { texts }: Language): string {
  const named = sections.map(({ settings }) => `${settings.id}_XWSepName_${settings.section_name}`);
  return named.length > 1 ? [`Title_XWSepName_${texts[305]}`, ...named].join('_XWSepElement_') : '';
}
