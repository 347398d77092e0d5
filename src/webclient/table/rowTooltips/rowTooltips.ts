import { page } from '../../../page';
import { addActions } from '../../common/actions/allowedCalls';
import { isAnalysis } from '../../common/pageKind';
import { analysisTable, tableWithId } from '../model/tablesOfPage';
import { getAppTooltip, showTooltip } from './showing';
import { fillTemplate } from './template';

/** Painted rows of a table with a tooltip call it when the pointer comes. Returns the text. */
export function setAdvTextDataForRowTooltip(
  row: Element,
  tableId: string,
  gridRow: number,
  event = (window.event as MouseEvent | undefined) ?? pointerAt(row),
): string {
  const table = isAnalysis() ? analysisTable() : tableWithId(tableId);
  if (!table) return '';
  const text = fillTemplate(table.sTooltipRenglon, table, gridRow);
  const target = event.target instanceof Element ? event.target : row;
  if (page.sLogginFrom === 'appDashboards') getAppTooltip(text, tableId, event);
  else showTooltip(target.closest('td') ?? row, text, tableId);
  return text;
}

/** For scripts that call it without an event. */
function pointerAt(row: Element): MouseEvent {
  const { left, top } = row.getBoundingClientRect();
  return new MouseEvent('mouseover', { clientX: left, clientY: top });
}

addActions({ setAdvTextDataForRowTooltip });
