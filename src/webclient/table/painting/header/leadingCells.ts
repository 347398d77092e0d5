/** In front of the names: the edge of a sheet, and the corner above row numbers, tick boxes and arrows. */
import { page } from '../../../../page';
import { quoted } from '../../../common/actions/callText';
import { actionAttributes } from '../../../common/actions/painted';
import { escapeMarkup } from '../../../common/markup';
import '../../../common/texts/table';
import { backColour } from '../../grid/styleText';
import { paintedId } from '../paintedIds';
import type { Painting } from '../painting';
import type { Header } from './prepareHeader';

const EMPTY = '&nbsp;&nbsp;';

export function edgeCell({ isSheet, edgeClass }: Painting, rows: number): string {
  return isSheet ? `<th class="${edgeClass}" rowspan=${rows}>${EMPTY}</th>` : '';
}

export function cornerCell(header: Header): string {
  const { painting, table, rows, style } = header;
  if (!painting.hasLeadingColumn) return '';
  const click = cornerClick(header);
  const styles = escapeMarkup(style + (click && 'cursor:pointer;') + cornerColour(header));
  return `<th rowspan=${rows.length}${click} style="${styles}">${cornerContent(painting, table)}</th>`;
}

/** The menu of row numbers in an analysis, else the toolbar of the table. */
function cornerClick({ table }: Header): string {
  if (table.bEAS && table.bCk) return actionAttributes('colMenu(event,-1,-1)');
  return table.bIndRows || table.OnClick === '' ? '' : actionAttributes(table.OnClick);
}

/** That of the first column, if it has one of its own. */
function cornerColour({ table, painting }: Header): string {
  const first = painting.columns.find(({ isShown }) => isShown)?.column;
  const colour = first?.Colors && table.Table.cells[0]?.Col[first.nColumn]?.BackColor;
  if (!colour) return '';
  return `${backColour(colour === '000000' && table.bEAS ? 'FFFFFF' : colour, table.opacity)};`;
}

/** Shows on the button that it is waited for: a single row is applied at once. */
export function applyPicture(tickedRows: number): string {
  return tickedRows > 1 ? `url(${JSON.stringify(`${page.jsDir}images/dimlistapply.png`)})` : 'none';
}

/** Ticked rows are applied from here. */
function cornerContent({ hasTicks }: Painting, table: Header['table']): string {
  const id = escapeMarkup(`bOk_${hasTicks ? table.EscId : paintedId(table)}`);
  if (hasTicks) {
    const apply = `UpdSyncF(${quoted(table.FilterID)},${quoted(table.EscId)},${table.Table.nrows})`;
    const picture = escapeMarkup(`background-image:${applyPicture(Object.keys(table.aMySyncFilter).length)}`);
    return `<button id="${id}" bFromOk=1 class=bOk style="${picture}"${actionAttributes(apply)}></button>`;
  }
  if (!table.bEAS) return EMPTY;
  const title = escapeMarkup(page.ML[350]);
  const apply = actionAttributes('UpdFilter(event);');
  return `<i id="${id}" class="fa fa-filter" style="display:none;" title="${title}"${apply}></i>`;
}
