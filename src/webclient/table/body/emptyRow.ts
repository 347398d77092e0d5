/** The row of a table without data: it says so, or shows where the columns are that are being put together. */
import { page } from '../../../page';
import { actionAttributes } from '../../common/actions/painted';
import { escapeMarkup, specialhtmltochars } from '../../common/markup';
import type { PaintedColumn, Painting } from '../painting/painting';
import { sheetLine } from './rowsToPaint';

declare module '../../../page' {
  interface PageState {
    /** What a table without data says, in the page's language. */
    gsNoDataMsg: string;
  }
}
page.gsNoDataMsg ??= '';

const HEIGHT = 23;

export function emptyRow({ table, columns, isSheet, edgeClass, hasLeadingColumn }: Painting): string {
  const cells = [...(hasLeadingColumn ? [''] : []), ...cellStyles(columns)];
  const edge = isSheet ? `<td class="${edgeClass}"${edgeClass && ` style="${sheetLine(table)}"`}></td>` : '';
  const showProperties = table.bEAS ? actionAttributes('EASShowPropLay();') : '';
  const filler = table.EscId2 ? `<img src="${escapeMarkup(table.JovrelImages)}progressbar.gif">` : '&nbsp;';
  const content = table.bEditionMode
    ? cells.map((style) => `<td style="text-align:center;${style}">${filler}</td>`).join('')
    : `<td colspan=${cells.length} style="text-align:center;">${noDataText()}</td>`;
  return `<tr height=${HEIGHT}px${showProperties}>${edge}${content}</tr>`;
}

/** What a table without data says, as markup. */
export function noDataText(): string {
  return specialhtmltochars(page.gsNoDataMsg);
}

/** For each cell of a row what its style adds. Dimensions that are indented share the cells of the first. */
function cellStyles(columns: readonly PaintedColumn[]): string[] {
  let hasShared = false;
  return columns.flatMap(({ column, describesRows, isIndented, hasKeys, isShown, isVisible }) => {
    if (!isShown) return [];
    if (!describesRows) return [isVisible ? '' : 'display:none;'];
    const own = isIndented && hasShared ? 0 : 1 + Number(hasKeys);
    hasShared ||= isIndented;
    return Array.from({ length: own + (column.bAtributes ? column.Atribs.length : 0) }, () => '');
  });
}
