/** In front of a row's columns: the edge of a sheet, and the cell with the row's number, tick box or arrow. */

import { addActions } from '../../common/actions/allowedCalls';
import { quoted } from '../../common/actions/callText';
import { actionAttributes, runClickOf } from '../../common/actions/painted';
import { GetElementWithId } from '../../common/elements';
import { escapeMarkup } from '../../common/markup';
import { backColour, lookStyle } from '../grid/styleText';
import { paintedId } from '../painting/paintedIds';
import { EMPTY } from './cellMarkup';
import type { Body } from './prepareBody';
import { type BodyRow, opens, rowHasClick } from './rowsToPaint';
import { spokenRowName } from './spokenNames';

// leadingCell writes this function's name into the markup as text, so both places have to keep the
// same name.
addActions({ clickRowNumber });

/** A click on a member that has none of its own is one on the number of its row. */
export function clickRowNumber(event: Event, id: string): void {
  const cell = GetElementWithId(id);
  if (cell) runClickOf(cell, event);
}

export function edgeCell({ painting: { isSheet, edgeClass } }: Body, { style }: BodyRow): string {
  return isSheet ? `<td class="${edgeClass}"${edgeClass && ` style="${style}"`}>${EMPTY}${EMPTY}</td>` : '';
}

/** Writes the leading cell, if the table has them, and says what a click on the row's last member does. */
export function leadingCell(body: Body, row: BodyRow): string {
  const { painting, table } = body;
  const { sEAS, bSubtotalDown } = row.line;
  // Empty where the row takes the click itself or its line has no action. The code below relies on
  // that: an empty text also leaves out the pointer.
  const rowClick = rowHasClick(table, row) || !sEAS ? '' : actionAttributes(sEAS);
  if (!painting.hasLeadingColumn) {
    // No cell is written here, so the click can only go to the member. Rows that aren't details
    // offer theirs just where components are synchronised outside bEAS, and subtotals below their
    // rows never do.
    if ((row.isDetail || (table.bSyncComps && !table.bEAS)) && !bSubtotalDown) row.offeredClick = rowClick;
    return '';
  }
  const style = leadingStyle(body, row);
  if (!row.isDetail) {
    // Numbers start again behind a row that isn't a detail: details numbered 1 and 2, then a
    // group's row, then a detail numbered 1.
    body.numbered = 0;
    return cell('', style, row.isTotal && table.bCk ? tickBox(body, row) : arrow(body, row));
  }
  // Counted before the subtotal leaves, so its blank cell still uses up a number: 1, blank, 3.
  body.numbered++;
  if (bSubtotalDown) return cell(rowClick, style + (rowClick && body.pointer), '');
  // Takes `counted`, because `numbered` starts again within the table and would give the same id
  // twice.
  const id = `tdr${paintedId(table)}_${body.counted}`;
  const describing = painting.levels + table.filled.nRangesCols; // a single column has its own clicks
  // With tick boxes the cell below gets no click, so the member must carry the action itself.
  // Otherwise it only passes its click on to the cell with this id.
  if (describing > 1 && rowClick)
    row.offeredClick = painting.hasTicks ? rowClick : actionAttributes(`clickRowNumber(event,${quoted(id)})`);
  const click = painting.hasTicks ? '' : rowClick;
  const look = table.bEAS ? ` class=${sEAS ? 'cbREAS' : 'cbEAS'}` : '';
  const number = painting.hasRowNumbers ? String(body.numbered) : '';
  const control = table.bCk || painting.hasTicks ? tickBox(body, row) : arrow(body, row);
  return cell(` id="${escapeMarkup(id)}"${look}${click}`, style + (click && body.pointer), number + control);
}

function cell(attributes: string, style: string, content: string): string {
  return `<td${attributes} style="${style}">${content || EMPTY}</td>`;
}

/** It has the colour of the first column, and totals their own font. */
function leadingStyle({ table, painting, columns, style: known }: Body, { line, isDetail, style }: BodyRow): string {
  const { Body: format, Total } = table.Table;
  const first = columns.find(({ isShown }) => isShown);
  const colour = (first && line.Col[first.column.nColumn]?.BackColor) || format.BackColor;
  const parts = { background: backColour(colour, table.opacity), picture: [], withAlignment: false };
  const look = lookStyle(line.nLevel === 0 ? Total.look : format.look, parts, known);
  // Leaves out the line below rows that belong to a group. With two levels, a row of level 1 that
  // isn't a detail keeps its line, while the details lose theirs.
  const continues = !painting.isSheet && painting.levels > 1 && (isDetail || line.nLevel > 1);
  // Only the look is escaped here; the row's own style goes in as it stands and has to be ready
  // for the markup.
  return `${escapeMarkup(look)}text-align:center;${style}${continues ? 'border-bottom:0px;' : ''}`;
}

function tickBox(body: Body, row: BodyRow): string {
  const { table, counted } = body;
  const name = ` aria-label="${escapeMarkup(spokenRowName(body, row))}"`;
  if (table.bCk)
    return `<input type=checkbox tabindex=-1 id=ck${counted}${name}${actionAttributes('schkm(this, event);')}>`;
  const id = escapeMarkup(`ck_${table.EscId}_${counted}`);
  const { sDesc } = row.line;
  // Asks for own keys only, so that a member called "constructor" doesn't come out ticked.
  const selection = ` data-selection="${escapeMarkup(sDesc)}"${Object.hasOwn(table.aMySyncFilter, sDesc) ? ' checked' : ''}`;
  return `<input type=checkbox tabindex=-1 id="${id}"${name}${selection}${actionAttributes('MayUpdSyncF(this);')}>`;
}

function arrow({ table }: Body, row: BodyRow): string {
  if (!opens(row)) return '';
  // A row with nothing noted in `below` counts as open.
  const picture = row.below?.isClosed ? 'img_arrowclose' : 'img_redarrowopen';
  const address = escapeMarkup(`${table.JovrelImages}${picture}.gif`);
  return `<img src="${address}"${actionAttributes('checkPreLoadedRows(event);')}>`;
}
