/** Which sections of a report are exported: a dialog asks, when there are any. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/texts/table';
import { postExport } from './post';

declare module '../../../page' {
  interface PageState {
    /** The sections of the report, each with its id and its name. */
    sSectionsExport: string;
  }
}
page.sSectionsExport ??= '';

/** The kind of file, and for a PDF how it is drawn. */
type Kind = readonly [kind: string, format?: string];

const ONE_SHEET = '_XWOneSheetSep_';
const TEXT_OF_SECTION = 578;

export function ExportSections(kind: string, asked: Kind = [kind]): void {
  const { ML } = page;
  const offered = offeredFor(asked);
  if (!offered) {
    dcb_exportSectionsEas('', asked);
    return;
  }
  const values = [`${ML[54]}->${kind}`, window, offered, 'NEWGRP', TEXT_OF_SECTION];
  openWindowDialog(`rep_edit_graph.php${getckIdparam('?')}`, values, asked, 600, 320, dcb_exportSectionsEas);
}

/** An empty answer exports all sections. */
export function dcb_exportSectionsEas(chosen: string, asked: Kind): void {
  const [kind, format = 'html'] = asked;
  const common = { iSectionsExport: sectionsIn(chosen, offeredFor(asked)), NavUserAgent: navigator.userAgent };
  if (isSpreadsheet(kind)) postExport({ ...common, excel: '1' });
  if (kind === 'PDF') postExport({ ...common, pdf: '1', pdf_fmt: format });
  if (kind === 'PPT') postExport({ ...common, ppt: '1' });
  if (kind === 'XML') postExport({ ...common, xml: '1' });
}

/** A spreadsheet has no place for the title of a report. */
function offeredFor([kind]: Kind): string {
  const { sSectionsExport } = page;
  return isSpreadsheet(kind)
    ? sSectionsExport.replace(/^Title_XWSepName_.*?(?:_XWSepElement_|$)/, '')
    : sSectionsExport;
}

function isSpreadsheet(kind: string): boolean {
  return kind === page.ML[92] || kind === 'XLS';
}

/** The ids of the chosen ones, none for all; behind them, whether they share a sheet. */
function sectionsIn(chosen: string, offered: string): string {
  const [sections = '', sheet] = chosen.split(ONE_SHEET);
  const isAll = sections.replaceAll('_XWElem_', '_XWSepElement_') === offered;
  const ids = isAll ? [] : sections.split('_XWElem_').map((section) => section.split('_XWSepName_', 1)[0]);
  return ids.join('_XWSSecExp_') + (sheet === undefined ? '' : ONE_SHEET + sheet);
}
