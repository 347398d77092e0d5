/** What a click on a value does, wherever it is shown: in an element, a needle, a chart, a map, a rich text. */
import { page, pageWith, type StagePage } from '../../../page';
import { addActions, runPageCalls } from '../../common/actions/allowedCalls';
import { readCalls } from '../../common/actions/callText';
import { isCallText, readDrillText } from '../../common/actions/drillText';
import { logFailure } from '../../common/log';
import type { Key } from '../../data/catalogue/cubes';
import { type ClickedValue, clickedValueText } from '../../data/clickedValue';
import type { cCellFill } from '../declaration/cell';
import '../declaration/declaring';
import { shownCell } from '../lookups';
import { switchIndicator } from './indicatorSwitch';

/** 0: the cell stands among those with values from cubes; 1: among the calculated ones. */
export type CellList = Key;

/** Where the menu opens: at the click, or at "googleMaps|120px|80px". */
type Position = Event | string | null | undefined;

/**
 * Switches what the cell synchronises to its indicator. Without such components, follows the link of its element. Without
 * that, opens the menu to drill into the value.
 *
 * @param fechaIni with `fechaFin`, the period in place of the cell's own
 * @param pLevels the dimensions that the clicked value fixes already, "1,2"
 * @param pWhere a filter besides the cell's own
 */
export function clickCellFill(
  event: Position,
  indexCell: number,
  nTypeCell: CellList = 0,
  fechaIni = '',
  fechaFin = '',
  pLevels: Key = '',
  pWhere = '',
): void {
  const isFromCube = Number(nTypeCell) === 0;
  const declared = (isFromCube ? page.aCells : page.aCalcCells)[indexCell];
  if (!declared) return;
  const cell = shownCell(declared);
  const components = cell.sSyncComps.replaceAll('180_', 'MAP').split(',').filter(Boolean);
  for (const component of components) switchIndicator(component, cell.nIndicator);
  if (components.length > 0) return;
  const options = page.aCellCol[cell._getHTMLCellId()];
  if (options?.sLink && followLink(options.sLink, event)) return;

  const mayDrill = !options || (isFromCube && options.bData);
  const fixed = String(pLevels).split(',');
  const dimensions = (mayDrill ? cell.aVDims.split(',') : []).filter((key) => key && !fixed.includes(key)).map(Number);
  const period = [cell.PeriodKey, fechaIni || cell.InitialDate, fechaFin || cell.FinalDate] as const;
  const stage = pageWith<StagePage>(window, 'EASMenu');
  stage?.EASMenu?.(event, cell.nCube, [dimensions], descriptionOf(cell, String(pLevels), period, pWhere));
}

addActions({ clickCellFill });

/** Whether the action ran, one of ours or a function of the page that declares the value. */
function followLink(link: string, event: Position): boolean {
  try {
    const action = isCallText(link) ? link : readDrillText(link).onclick;
    if (!action) return false;
    runPageCalls(readCalls(action), typeof event === 'string' || !event ? {} : { event });
    return true;
  } catch (error) {
    logFailure('clickCellFill', error);
    return false;
  }
}

function descriptionOf(cell: cCellFill, levels: string, period: ClickedValue['period'], where: string): string {
  const chosenOnMap = cell.sId.startsWith('MAP') ? (window as unknown as StagePage).sWhereMapClick : '';
  return clickedValueText({
    indicator: cell.nIndicator,
    seenAs: 0,
    levels,
    period,
    operand: cell.Operand,
    divisor: cell.Divisor,
    showsAlarms: cell.bAlarms,
    dateAttribute: cell.nAttDate,
    filter: [chosenOnMap, cell.sFilter, where].filter(Boolean).join(' AND '),
  });
}
