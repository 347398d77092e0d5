/** The menu that opens at a clicked value, wherever it shows: where to go from here, and what else can be done with it. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { type MenuLabels, popUpQuickMenu } from '../../common/menus/quickMenu';
import { isInPhoneApp } from '../../common/pageContext';
import { isAnalysis } from '../../common/pageKind';
import type { Key } from '../../data/catalogue/cubes';
import { getOrderDims } from '../../data/catalogue/dimensionMenus/ordering';
import { aimAt } from '../../stage/tableCommands/target';
import { placeOf, surroundingsOf } from '../clickedPlace';
import { clickedTable } from '../clickedTable';
import '../clickState';
import '../menuTarget';
import { hasPeriodColumn } from '../tableContents';
import { DDMenuDescs, DDMenuKeys } from './advancedMenu';
import { DelAnaTempAllPer } from './analysisTemplates';
import { getDimsInfilter } from './furtherDimensions';
import { type DrillKeys, getMenuDesc } from './groupedDimensions';
import { showProperties } from './propertiesPanel';

/**
 * Writes down what was clicked, for what is chosen then. A street map gives the place of its marker instead of an event:
 * "googleMaps|120px|80px". The component may go on with "_CompSep_" and how the clicked series is drawn.
 */
export function EASMenu(
  event: Event | string | null | undefined,
  cube: Key,
  [offered = []]: readonly [offered?: readonly Key[], ...others: unknown[]],
  value: string,
  component?: string | null,
): void {
  if (page.gbExpress) return;
  showProperties('table');
  const click = typeof event === 'string' ? undefined : (event ?? window.event);
  const [, x, y] = typeof event === 'string' ? event.split('|').map((part) => Number.parseInt(part, 10)) : [];
  const { element, tableId, cellId } = placeOf(click?.target);
  Object.assign(page, { EASCube: cube, EASMD: value, EASComp: component ?? '', IdTD: tableId, IdCell: cellId });
  page.ev_id_Table = tableId && `Table${tableId}`;
  page.objClicked = element;
  Object.assign(page, { ev_id_Obj: element, ...surroundingsOf(element), x: x ?? null, y: y ?? null });
  page.sComm = (cellId && element?.getAttribute('comment')) || '';
  page.sLinkers = element?.getAttribute('sLinkers') ?? '';
  page.bShowComm = cellId !== '';
  page.bDimsFilterAdded = false;
  if (tableId) aimAt(tableId);

  openFor(value, offered, tableId || page.EASComp.split('_CompSep_', 1)[0] || '', [click as MouseEvent, x, y]);
  click?.stopPropagation();
}

/** The phone app offers the dimensions alone. */
function openFor(
  value: string,
  offered: readonly Key[],
  tableId: string,
  [click, x, y]: [click?: MouseEvent, x?: number, y?: number],
): void {
  const { EASCube: cube } = page;
  if (!isAnalysis() || clickedTable(tableId)) page.bNFTPeriod = hasPeriodColumn(tableId);
  DelAnaTempAllPer(value);
  const lists: DrillKeys = getOrderDims(getDimsInfilter(value, [[...offered]], tableId), cube);
  const isShort = isInPhoneApp();
  const labels = getMenuDesc(lists, cube, isShort, !isShort);
  if (!isShort) popUpQuickMenu(click, choose, DDMenuKeys(lists), DDMenuDescs(labels as [0, MenuLabels]), x, y);
  else if (lists[0].length > 0) popUpQuickMenu(click, choose, lists[0], labels as MenuLabels, x, y);
}

/** The page of an analysis has other ways to go on than a dashboard. */
function choose(key: Key): void {
  call(window, { EASNav: [key] });
}
