/** The menu that opens at a clicked value, wherever it shows: where to go from here, and what else can be done with it. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { choice, type MenuEntry, openMenu, SEPARATOR, withoutLooseSeparators } from '../../common/menus/entries';
import { isInApp, isInPhoneApp } from '../../common/session';
import type { Key } from '../../data/catalogue/cubes';
import { ALL_PERIODS, type ReadValue, readClickedValue } from '../../data/clickedValue';
import { aimAt } from '../../stage/tableCommands/target';
import type { cJovrelTable } from '../../table/model/table';
import { hasRanges } from '../../table/model/tablesOfPage';
import { placeOf } from '../clickedPlace';
import { clickedTable } from '../clickedTable';
import '../clickState';
import '../rights';
import { dimensionsShown, hasPeriodColumn } from '../tableContents';
import { advancedMenu } from './advancedMenu';
import { getMenuDesc } from './dimensionEntries';
import { getDimsInfilter } from './filteredDimensions';
import { showProperties } from './properties';
import { DelAnaTempAllPer } from './templates';

/**
 * Writes down what was clicked, for what is chosen then. A street map gives the place of its marker instead of an event:
 * "googleMaps|120px|80px". The component may go on with "_CompSep_" and how the clicked series is drawn.
 */
export function EASMenu(
  event: Event | string | null | undefined,
  cube: Key,
  [offered = []]: readonly [offered?: readonly Key[], ...others: unknown[]],
  value: string,
  component = '',
): void {
  if (page.gbExpress) return;
  showProperties('table');
  const click = typeof event === 'string' ? undefined : (event ?? window.event);
  const [, x, y] = typeof event === 'string' ? event.split('|').map((part) => Number.parseInt(part, 10)) : [];
  const { element, tableId, cellId } = placeOf(click?.target);
  Object.assign(page, { EASCube: cube, EASMD: value, EASComp: component, IdTD: tableId, IdCell: cellId });
  page.objClicked = element;
  page.sComm = (cellId && element?.getAttribute('comment')) || '';
  page.sLinkers = element?.getAttribute('sLinkers') ?? '';
  if (tableId) aimAt(tableId);

  const entries = menuFor(readClickedValue(value), offered, tableId || component.split('_CompSep_', 1)[0] || '');
  openMenu(click, entries, choose, x, y);
  click?.stopPropagation();
}

/** The page of an analysis has other ways to go on than a dashboard. */
function choose(key: Key): void {
  call(window, { EASNav: [key] });
}

function menuFor(value: ReadValue, offered: readonly Key[], tableId: string): MenuEntry[] {
  const cube = page.EASCube;
  const hasPeriod = value.period !== ALL_PERIODS;
  DelAnaTempAllPer(hasPeriod);
  const shown = new Set([...offered.map(String), ...dimensionsShown(tableId)]);
  const filtered = getDimsInfilter(value.filter, cube).filter((key) => !shown.has(String(key)));
  const dimensions = getMenuDesc([...offered, ...filtered], cube, filtered.length > 0);
  if (isInPhoneApp()) return dimensions;
  const mayChangePeriod = hasPeriod && !hasPeriodColumn(tableId);
  const options = [...trendEntry(hasPeriod), ...rangesEntry(clickedTable(tableId))];
  const first = dimensions.length > 0 ? [...options, ...dimensions] : [];
  return withoutLooseSeparators([...first, SEPARATOR, ...advancedMenu(value, dimensions, mayChangePeriod)]);
}

function trendEntry(hasPeriod: boolean): MenuEntry[] {
  return hasPeriod && page.bSeg_NFPlantillas ? [choice('T1', page.ML[202]), SEPARATOR] : [];
}

/** Values of a table can be put into ranges. */
function rangesEntry(table: cJovrelTable | undefined): MenuEntry[] {
  if (!table || !page.IdCell || table.bIndRows || isInApp()) return [];
  const isRanged = hasRanges(table);
  const opensRows = table.bIndent && table.bDDSameTable && !table.bTDRowInd && table.nPivots === 0;
  return opensRows && !isRanged ? [] : [choice('Ranges', page.ML[508], isRanged), SEPARATOR];
}
