/** An analysis as a file for a spreadsheet. */
import { type Language, languageOf } from '../../server/language';
import type { PageRequest, Reply } from '../../server/request';
import { askedAnalysis } from './asked';
import { shownAnalysis } from './rows';

/** Whether the request asks for a file, and not for a page. */
export function asksForFile({ form }: PageRequest): boolean {
  return /^(?:CSV|Excel)$/.test(form.get('EASOption') ?? '');
}

export function exportedAnalysis(request: PageRequest): Reply {
  const language = languageOf(request);
  const { rows } = shownAnalysis(askedAnalysis(request).definition, language);
  const headers = {
    'Content-Type': 'text/csv; charset=utf-8',
    'Content-Disposition': 'attachment; filename="analysis.csv"',
  };
  const text = rows.map((row) => lineOf(row.at(-1) as unknown[][], language)).join('\r\n');
  return { status: 200, headers, body: `\ufeff${text}\r\n` }; // spreadsheets take it for UTF-8 by the mark in front
}

/** A cell begins with its text and its value. Where numbers have commas, semicolons separate the columns. */
function lineOf(cells: readonly unknown[][], { locale }: Language): string {
  const texts = cells.map(([text, value]) => {
    if (value) return Number(value).toLocaleString(locale, { useGrouping: false });
    return `"${String(text).replaceAll('"', '""')}"`;
  });
  return texts.join(locale === 'es' ? ';' : ',');
}
