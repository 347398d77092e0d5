import { page, pageWith, type StagePage } from '../../../page';
import { isSet } from '../../common/values/flags';
import { dataFrame } from '../../data/dataPage/dataFrame';
import { LOADED } from '../../table/model/arrival';
import { MakeCellCharts } from '../charts/chartOfValues';
import '../declaration/declaring';
import { fillTogether, isAllCellFilled } from '../filledState';
import { getCELL_idx, shownCell } from '../lookups';
import { setCellFill } from '../painting/setCellFill';
import { markTableLoaded } from './tablesFedByCells';

declare module '../../../page' {
  interface PageState {
    /** The frames with data for groups, by their dimensions and filter: each with its place, from 1, in the list. */
    aiFrmIdsGJD: Record<string, Record<string, number>>;
    aiFrmIndexGJD: string[];
  }
}
page.aiFrmIdsGJD ??= {};
page.aiFrmIndexGJD ??= [];

/** The data page in a frame calls this once its rows are there. Cells show their values, and complete tables are painted. */
export function onLoadedGJDGroupCell(frameId: string): void {
  if (lacksPeriods(frameId)) return; // such an answer counts as one without data
  listFrame(frameId);
  pageWith<StagePage>(window, 'updateLoadingComponent')?.updateLoadingComponent(false, frameId);
  const [served] = frameId.split('L', 1); // "GC1L2" brings a part of the data of GC1
  const tables = new Set<string>();
  fillTogether(() => {
    for (const [place, cell] of page.aCells.entries()) {
      if (cell.compID !== served) continue;
      const isNew = cell.nDataFromGJD !== LOADED;
      cell.nDataFromGJD = LOADED;
      const shown = shownCell(cell);
      if (isNew && !/TD|_paramDate_/.test(cell.sId)) setCellFill(shown === cell ? place : getCELL_idx(shown.sId));
      const table = cell.sId.startsWith('TD') && markTableLoaded(cell);
      if (table) tables.add(table);
    }
  });
  for (const table of tables) pageWith<StagePage>(window, 'setJovrelTable2')?.setJovrelTable2(table);
  if (isAllCellFilled()) MakeCellCharts();
}

/** Whether the cells show several periods, of which the answer has only one value for all. */
function lacksPeriods(frameId: string): boolean {
  const group = Number(/^GC(\d+)/.exec(frameId)?.[1]);
  const { pPeriod = '', countperiods = 0 } = page.aInfoGJD[group] ?? {};
  const [, , , ...dates] = pPeriod.split(',');
  const isForTable = page.aGCellsIds[group]?.some((id) => id.startsWith('TD'));
  const data = dates.length > 1 && (countperiods > 1 || isForTable) ? dataFrame(frameId) : undefined;
  return data !== undefined && !isSet(data.bTendencia) && !isSet(data.bComparative);
}

function listFrame(id: string): void {
  const { aDims, sFilter } = dataFrame(id) ?? {};
  if (!aDims || sFilter === undefined) return;
  const key = `${aDims.join()}_${sFilter}`;
  const places = page.aiFrmIdsGJD[key] ?? {};
  page.aiFrmIdsGJD[key] = places;
  places[id] ??= page.aiFrmIndexGJD.push(`${id}_XWSep_${key}`);
}
