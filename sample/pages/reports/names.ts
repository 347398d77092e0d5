/** Reports that come with the server are edited in the language of whoever does, as new ones are. */
import type { StoredBand } from '../../../src/surroundings/reportLayout/definition/bands';
import { readProperties, writeProperties } from '../../../src/surroundings/reportLayout/definition/elements';
import { readReport, reportText } from '../../../src/surroundings/reportLayout/definition/report';
import { type Language, translated } from '../../server/language';

/** Formulas may name elements and sections: a report that has some stays as it is. */
export function withNamesIn(language: Language, definition: string): string {
  const { parameters, parts, sections } = readReport(definition);
  let hasFormulas = false;
  const named = (band: StoredBand): StoredBand => ({
    ...band,
    elements: band.elements.map((element) => {
      const properties = readProperties(element);
      const { Rep_name, Rep_caption, Rep_formula } = properties;
      hasFormulas ||= Boolean(Rep_formula);
      const names = { Rep_name: translated(Rep_name, language), Rep_caption: translated(Rep_caption, language) };
      return writeProperties(element, { ...properties, ...names });
    }),
  });
  const { ReportHeader, ReportTitle, ReportSummary, ReportFoot } = parts;
  const report = reportText({
    parameters,
    parts: {
      ReportHeader: named(ReportHeader),
      ReportTitle: named(ReportTitle),
      ReportSummary: named(ReportSummary),
      ReportFoot: named(ReportFoot),
    },
    sections: sections.map(({ settings, header, body, footer, groupBreaks }) => ({
      settings: { ...settings, section_name: translated(String(settings.section_name ?? ''), language) },
      header: named(header),
      body: named(body),
      footer: named(footer),
      groupBreaks: groupBreaks.map((group) => ({ ...group, before: named(group.before), after: named(group.after) })),
    })),
  });
  return hasFormulas ? definition : report;
}
