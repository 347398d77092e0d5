/** An analysis as a file for a spreadsheet. */
import { plainText } from '../../../src/webclient/common/markup';
import { NFM_None, NFM_Porcentage } from '../../../src/webclient/table/model/codes';
import { columnsIn, tableIn } from '../../dashboards/tableDefinition';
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
  const headers = {
    'Content-Type': 'text/csv; charset=utf-8',
    'Content-Disposition': 'attachment; filename="analysis.csv"',
  };
  const lines = shownRows(askedAnalysis(request).definition, language).map((row) => lineOf(row, language));
  return { status: 200, headers, body: `\ufeff${lines.join('\r\n')}\r\n` }; // spreadsheets take it for UTF-8 by the mark in front
}

/** A number, or a text. */
type Content = string | number | { share: number };

/** In the order that the person sees, without hidden columns, and without those that only the client works out. */
function shownRows(definition: string, language: Language): Content[][] {
  const { nIdOrder, bOrderDesc, bEditionMode: showsHidden } = tableIn(definition);
  const columns = columnsIn(definition);
  const { rows, totalRow } = shownAnalysis(definition, language);
  const cells = rows.map((row) =>
    (row.at(-1) as [text: string, value: number][]).map(([text, value]) => value || plainText(text)),
  );
  const [head = [], total = []] = [cells[0], cells[totalRow]];

  const ordering = columns.findIndex(({ nId }) => Number(nId) === nIdOrder);
  const details = cells.filter((row) => row !== head && row !== total);
  if (ordering >= 0) details.sort((one, other) => compared(one[ordering], other[ordering]) * (bOrderDesc ? -1 : 1));

  return [head, ...details, total].map((row) =>
    row.flatMap((content, place): Content[] => {
      const { bVisible = true, nMask = NFM_None } = columns[place] ?? {};
      if (!(bVisible || showsHidden) || (nMask !== NFM_None && nMask !== NFM_Porcentage)) return [];
      if (nMask === NFM_None) return [content];
      return [row === head ? `${content} (%)` : { share: Number(content) / Number(total[place]) || 0 }];
    }),
  );
}

function compared(one: string | number = '', other: string | number = ''): number {
  return typeof one === 'string' ? one.localeCompare(String(other)) : one - Number(other);
}

/** Where numbers have commas, semicolons separate the columns. */
function lineOf(row: readonly Content[], { locale }: Language): string {
  const texts = row.map((content) => {
    if (typeof content === 'string') return `"${content.replaceAll('"', '""')}"`;
    if (typeof content === 'number') return content.toLocaleString(locale, { useGrouping: false });
    return `${(100 * content.share).toLocaleString(locale, { maximumFractionDigits: 2 })}%`;
  });
  return texts.join(locale === 'es' ? ';' : ',');
}
