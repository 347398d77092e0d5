/** The start tag of a row: by what others find it, and what the pointer does on it. */
import { quoted } from '../../common/actions/callText';
import { readDrillText } from '../../common/actions/drillText';
import { actionAttributes } from '../../common/actions/painted';
import { escapeMarkup } from '../../common/markup';
import { paintedId } from '../painting/paintedIds';
import type { Body } from './prepareBody';
import { type BodyRow, opens, rowHasClick } from './rowsToPaint';

/** Of a row that its definition leaves open, and what lines add to the others, in pixels. */
const DEFAULT_HEIGHT = 16;
const LINES = 2;

export function rowTag(body: Body, row: BodyRow, isBold = false): string {
  const { calls, syncf } = clickOf(body, row);
  const isClickable = takesOwnClick(body, row) || (row.definition === undefined && opens(row));
  const style = [
    isClickable && body.pointer,
    (row.isClosed || !row.line.bVisible) && 'display:none;',
    isBold && 'font-weight:bold;',
  ].filter(Boolean);
  return [
    '<tr',
    identity(body, row),
    marks(body, row),
    height(body, row),
    hover(body, row),
    syncf && ` syncf="${escapeMarkup(syncf)}"`,
    calls && actionAttributes(calls),
    style.length > 0 && ` style="${style.join('')}"`,
    '>',
  ]
    .filter(Boolean)
    .join('');
}

/** Rows that can be ticked, and details of an analysis, tell their members. */
function identity(body: Body, { line, isDetail, isTotal }: BodyRow): string {
  const { bCk, bEAS, bIndRows } = body.table;
  if (bIndRows || !(isDetail || (bCk && isTotal))) return '';
  body.counted++;
  if (!bCk && !(bEAS && Number(line.nDDId) <= 0)) return '';
  return ` id="row${body.counted}" MD="${escapeMarkup(line.sMD)}" Desc="${escapeMarkup(line.sDesc)}"`;
}

/** By these, sliders, filter panels, charts and gauges find a row of the grid. */
function marks({ table }: Body, { line, index, isDetail, isTotal, isPreloaded, definition }: BodyRow): string {
  const isTooltip = table.bShowAsTooltip || table.bShowAsTooltipForMap;
  const isPlotted = !table.bIndRows || definition?.bPlotted;
  return [
    isPlotted && ` trLevel=${line.nLevel} trNoF=${index}`,
    isTooltip && !isDetail && !isTotal && ' trIsSubtotal=1',
    isTotal && ' bTotal=1',
    table.sTableFilterMD && ` trRowN=${index}`,
    isPreloaded && ` nPreLoadedLevel=${line.nPreLoadedLevel}`,
  ]
    .filter(Boolean)
    .join('');
}

function height({ table }: Body, { definition }: BodyRow): string {
  if (!table.bIndRows) return table.bEAS ? '' : ` height=${table.nRowHeight}px`;
  const defined = definition?.nHeight ?? -1;
  return ` height=${defined < 0 ? DEFAULT_HEIGHT : defined + LINES}px`;
}

/** On a stage the row under the pointer takes a colour; the analysis page sees to that itself. */
function hover({ table }: Body, { index }: BodyRow): string {
  const id = quoted(paintedId(table));
  const tooltip = table.sTooltipRenglon && `setAdvTextDataForRowTooltip(this,${id},${index});`;
  const over = tooltip + (table.bEAS ? '' : `SetSelectedRow(this,${id});`);
  const out = table.bEAS ? '' : actionAttributes('UnSetSelectedRow(this);', 'mouseout');
  return (over && actionAttributes(over, 'mouseover')) + out;
}

function clickOf(body: Body, row: BodyRow): { calls: string; syncf?: string | undefined } {
  const { table } = body;
  const { definition, line } = row;
  const synchronises = (table.bSyncToCompsWithJS || table.bSyncToGauge) && (!table.bIndRows || definition?.bPlotted);
  const shared =
    (synchronises ? 'fSyncCompJS(this);' : '') + (table.filled.bPreloadedDims ? 'checkPreLoadedRows(event);' : '');
  const { onclick = '', syncf } = takesOwnClick(body, row) ? readDrillText(line.sEAS) : {};
  return { calls: shared + onclick, syncf };
}

/** Beside row numbers, sums have no cell to click on. */
function takesOwnClick({ table, painting }: Body, row: BodyRow): boolean {
  return rowHasClick(table, row) || (painting.hasRowNumbers && !row.isDetail && row.line.sEAS !== '');
}
