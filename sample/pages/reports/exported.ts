/** A report as a file for a spreadsheet: a line for each band, and a column wherever elements begin. */
import { readReport, reportText } from '../../../src/surroundings/reportLayout/definition/report';
import { specialcharstohtml } from '../../../src/webclient/common/markup';
import { languageOf } from '../../server/language';
import type { PageRequest, Reply } from '../../server/request';
import { reportMarkup } from './reading/report';

const ROW = /<div role="row".*?(?=<div role="row"|<\/section>|$)/gs;
const CELL = /<div role="cell" style="margin-left:(-?[\d.]+)px[^>]*>(.*?)<\/div>/gs;
const EXPORT_GAP = 22;
const USUAL_GAP = 5;

export function exportedReport(request: PageRequest): Reply {
  const language = languageOf(request);
  const report = readReport(request.form.get('EASMD') ?? '');
  const rows = Array.from(reportMarkup(report, language).text.matchAll(ROW), ([row]) =>
    Array.from(row.matchAll(CELL), ([, left, content = '']) => ({ left: Number(left), text: textIn(content) })),
  ).filter((row) => row.length > 0);

  const gap = Number(report.parameters[EXPORT_GAP] || USUAL_GAP);
  const lefts = [...new Set(rows.flat().map(({ left }) => left))].sort((one, other) => one - other);
  const columns = lefts.filter((left, place) => place === 0 || left - (lefts[place - 1] ?? 0) > gap);
  const lines = rows.map((row) => {
    const texts = columns.map((column, place) => {
      const next = columns[place + 1] ?? Number.POSITIVE_INFINITY;
      return row.filter(({ left }) => left >= column && left < next).map(({ text }) => text);
    });
    return texts
      .map((parts) => `"${parts.join(' ').replaceAll('"', '""')}"`)
      .join(language.locale === 'es' ? ';' : ',');
  });
  const headers = {
    'Content-Type': 'text/csv; charset=utf-8',
    'Content-Disposition': 'attachment; filename="report.csv"',
  };
  return { status: 200, headers, body: `\ufeff${lines.join('\r\n')}\r\n` }; // spreadsheets take it for UTF-8 by the mark in front
}

/** Only the parts that the person has chosen: "Section1_XWSSecExp_Section2", empty for all. */
export function chosenParts(definition: string, chosen: string): string {
  const [ids = ''] = chosen.split('_XWOneSheetSep_');
  if (!ids) return definition;
  const shown = ids.split('_XWSSecExp_');
  const { parameters, parts, sections } = readReport(definition);
  const { ReportTitle } = parts;
  return reportText({
    parameters,
    parts: shown.includes('Title') ? parts : { ...parts, ReportTitle: { ...ReportTitle, elements: [] } },
    sections: sections.filter(({ settings }) => shown.includes(String(settings.id))),
  });
}

function textIn(markup: string): string {
  return specialcharstohtml(markup.replace(/<[^>]*>/g, '').replaceAll('&#39;', "'"));
}
