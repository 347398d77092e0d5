/** The analysis as a file. A report on the page is exported by its sections. */

import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import '../../menus/rights';
import { analysisTable } from '../../table/model/tablesOfPage';
import '../page/sharedValues';
import { EASParamsNW } from '../requests/newWindow';
import { postExport } from './post';
import { ExportSections } from './sections';

/** The page writes the file when it has the data. */
export function ExportCSV(): void {
  if (!isSet(page.bSeg_Excel)) return;
  const table = analysisTable();
  if (table && isSet(table.bStartSetCells) && !table.bEditionMode) table._ExportCSV();
  else EASParamsNW('CSV', '', 1);
}

export function ExportExcel(): void {
  if (!isSet(page.bSeg_Excel)) return;
  if (page.IsReport) ExportSections(page.ML[92]);
  else exportAnalysis({ excel: '1' });
}

export function ExportPDF(format: 'html' | 'img' = 'html'): void {
  if (page.IsReport) ExportSections('PDF', ['PDF', format]);
  else exportAnalysis({ pdf: '1', pdf_fmt: format, NavUserAgent: navigator.userAgent });
}

export function ExportPPT(): void {
  if (page.IsReport) ExportSections('PPT');
  else exportAnalysis({ ppt: '1', NavUserAgent: navigator.userAgent });
}

export function ExportXML(): void {
  if (page.IsReport) ExportSections('XML');
  else exportAnalysis({ xml: '1', NavUserAgent: navigator.userAgent });
}

/** As it is now, with what has changed since it came from the server. */
function exportAnalysis(fields: Readonly<Record<string, string>>): void {
  postExport({ ...fields, EASMD: fieldWithId('EASMDBack')?.value ?? '' });
}
