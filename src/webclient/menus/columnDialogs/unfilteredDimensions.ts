/** The dimensions whose filters don't reach a column. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { getDimensionName } from '../../data/catalogue/dimensionNames';
import '../../data/dataPage/sharedValues';
import '../../data/stageState/tables';
import { columnSetting } from '../../data/stageState/tableSettings';
import type { ColumnId } from '../../table/model/ids';
import { menuTarget } from '../menuTarget';
import { cubeOf } from '../tableContents';
import { dimensionsOfIndicator } from './indicatorFacts';
import { clientPage, openDialog, sendCommand, tableOf } from './openDialog';

export function ColFilter(id: ColumnId): void {
  // The column passed in replaces the one in the menu's target, so the dialog can be opened for
  // another column of the same table.
  const target = { ...menuTarget(), id };
  const column = tableOf(target)?.aColumns[id];
  if (isAnalysis() && !column) return;
  // Must come before the names are looked up: getDimensionName below reads the cube from
  // page.nCube, which an analysis already has and other pages share between their tables.
  if (!isAnalysis()) page.nCube = cubeOf(target.tableId);
  const left = isAnalysis() ? column?.sNoFilterDims : columnSetting(target.tableId, id, 'unfilteredDimensions');
  const dimensions = dimensionsOfIndicator(target) ?? [];
  const names = dimensions.map((key: Key) => getDimensionName(key, page.nCube));
  const title = `${page.ML[654]}->${page.ML[276]}`;
  // Dimensions and names are parallel lists, matched by place. The column is kept since the menu's
  // target may be another one by the time the answer comes.
  openDialog({
    address: clientPage('rep_filter_sel_dims.php'),
    size: [500, 450],
    given: [title, window, dimensions, names, left, [], 0, true],
    kept: [id] as const,
    onAnswer: dcb_ColFilter_utils,
  });
}

export function dcb_ColFilter_utils(answer: string, kept: readonly [column: ColumnId]): void {
  // The separator here is "_XWS_", not the "_XWSep_" of other commands: column 3 is sent as
  // "3_XWS_" and the answer.
  sendCommand(kept, 'ColFilter', `${kept[0]}_XWS_${answer}`);
}
