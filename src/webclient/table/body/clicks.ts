/**
 * What a click on a cell does. Charts and menus take it from the grid, so painting writes it there first: each cell that
 * does nothing special yet drills into its row or its value.
 */

import { page } from '../../../page';
import { quoted } from '../../common/actions/callText';
import { writeDrillText } from '../../common/actions/drillText';
import { actionAttributes } from '../../common/actions/painted';
import { isSet, takeSwitchesAsTexts } from '../../common/values/flags';
import type { cBIFLXCell } from '../grid/cell';
import { NFT_Calculated } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { paintedId } from '../painting/paintedIds';
import type { PaintedColumn } from '../painting/painting';
import { type BodyRow, rowHasClick } from './rowsToPaint';

declare module '../../../page' {
  interface PageState {
    /** The user may drill and go to other dashboards from the cells of tables. Only the server's page says so. */
    bSeg_NF: boolean | undefined;
    /** The user may drill from the members that describe a table's rows. */
    bSeg_TBDrillDown: boolean;
  }
}
page.bSeg_TBDrillDown ??= false;
takeSwitchesAsTexts('bSeg_NF', 'bSeg_TBDrillDown');

/** Brings the click of a column's cell up to date and gives it as attributes; empty where the cell can't be clicked. */
export type CellClick = (row: BodyRow, cell: cBIFLXCell) => string;

/** Stands for the row's number in texts that are otherwise the same for a whole column. */
const ROW = '\u0001';
const SPECIAL_CLICK = /checkAutomaticCells|syncf=|FilterStage/;

export function cellClicks(table: cJovrelTable, { column, describesRows, isStageLink }: PaintedColumn): CellClick {
  const isCalculated = column.nType === NFT_Calculated;
  const drillsIntoRow = describesRows || isCalculated;
  const isClickable = describesRows || table.bMayCellDrillDown || isStageLink;
  const mayDrill = drillsIntoRow
    ? isSet(page.bSeg_TBDrillDown) && !(isCalculated && table.bIndRows)
    : !isStageLink && (column.indicatorCubeKey > 0 || column.indicatorCubeKey === table.nCubeKey || table.bIndRows);

  const id = column.nOriginalId === -1 ? column.nId : quoted(String(column.nId));
  const call = `${drillsIntoRow ? 'DDRow' : 'DDCell'}(event,${quoted(paintedId(table))},${ROW},${id})`;
  const [textBefore, textBehind] = around(writeDrillText({ onclick: call }));
  const [attributesBefore, attributesBehind] = around(actionAttributes(call));

  const drills = (row: BodyRow, cell: cBIFLXCell): boolean => {
    if (!mayDrill) return false;
    if (drillsIntoRow) return !row.line.bOthers && !SPECIAL_CLICK.test(cell.EAS);
    return !cell.EAS.includes('FilterStage') && table._HaveDataCell(table.Table, column, row.index, true);
  };
  // A value opens the dashboard that its column links to, unless a click on its row filters others.
  const opensStage = (row: BodyRow, { EAS }: cBIFLXCell) =>
    EAS.includes('FilterStage') && !table.bSyncToCompsWithJS && !rowHasClick(table, row);
  return (row, cell) => {
    if (!drills(row, cell)) return cell.EAS && (isClickable || opensStage(row, cell)) ? actionAttributes(cell.EAS) : '';
    cell.EAS = textBefore + row.index + textBehind;
    return isClickable ? attributesBefore + row.index + attributesBehind : '';
  };
}

function around(text: string): [before: string, behind: string] {
  const [before = '', behind = ''] = text.split(ROW);
  return [before, behind];
}
