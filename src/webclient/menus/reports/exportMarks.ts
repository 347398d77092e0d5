/** A link to a report may ask for a file in place of its page, by a mark in the filter text. */
import { IsThatVersion } from '../../common/device/browser';
import { mayUse } from '../rights';

/** The first one counts. */
const EXPORTS = [
  { mark: 'Exp_PDFHTML', right: 'bSeg_PDF', query: 'bPDF=1&pdf_fmt=html' },
  { mark: 'Exp_PDFIMG', right: 'bSeg_PDF', query: 'bPDF=1&pdf_fmt=img' },
  { mark: 'Exp_PPT', right: 'bSeg_PPT', query: 'bPPT=1' },
  { mark: 'Exp_XLS', right: 'bSeg_Excel', query: 'bExcel=1' },
  { mark: 'Exp_XML', right: undefined, query: 'bXML=1' },
  { mark: 'Exp_ZIP', right: undefined, query: 'bZIP=1' },
] as const;

/** The filter without the mark, and what the address says of the file. Nothing when the person may not have it. */
export function readExportMark(filter: string): { filter: string; query: string } | undefined {
  const file = EXPORTS.find(({ mark }) => filter.includes(mark));
  if (!file) return { filter, query: '' };
  if (file.right && !mayUse(file.right)) return undefined;
  const browser = IsThatVersion('Chrome') ? '&NavUserAgent=Chrome' : '';
  return { filter: filter.replace(file.mark, ''), query: `${file.query}${browser}` };
}
