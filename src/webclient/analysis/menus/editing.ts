/** Opens what edits a column: its section in the panel for properties, or on a page without that, a dialog. */
import { page } from '../../../page';
import { replaceTextForFilter } from '../../common/forServerPages/filterText';
import '../../data/catalogue/periods';
import { SetFilter } from '../../menus/columnDialogs/filter';
import { ColPerDialog } from '../../menus/columnDialogs/period';
import { editing, filterOfColumn } from '../../menus/columnMenus/editing';
import type { MenuTarget } from '../../menus/menuTarget';
import { analysisTable } from '../../table/model/tablesOfPage';
import { editInPanel } from '../page/singlePageLayout';
import '../page/sharedValues';
import { ColorsCol } from './coloursDialog';

interface Edited {
  section?: number;
  openDialog: (target: MenuTarget) => void;
}

const edited: Readonly<Record<string, Edited>> = {
  Edit: { openDialog: editing.Edit },
  SetColFormat: { openDialog: editing.SetColFormat },
  Colors: { section: 3, openDialog: ({ id }) => ColorsCol(id) },
  DynProp: { section: 4, openDialog: editing.DynProp },
  ColPer: { section: 5, openDialog: editPeriod },
  BubbleUp: { section: 6, openDialog: editing.BubbleUp },
  ColumnFilter: { section: 11, openDialog: editFilter },
};

/** Whether the choice is one of these. */
export function editColumn(choice: string, target: MenuTarget): boolean {
  const subject = Object.hasOwn(edited, choice) ? edited[choice] : undefined;
  if (!subject) return false;
  editInPanel(subject.section, () => subject.openDialog(target));
  return true;
}

function editPeriod({ id }: MenuTarget): void {
  const column = analysisTable()?.aColumns[id];
  if (!column) return;
  const { nCube: cube } = page;
  const descriptions = page.aPeriodDescs[cube] ?? [];
  const keys = page.aPeriodKeys[cube] ?? [];
  const formats = page.aPeriodFormats[cube] ?? [];
  const haveRanges = page.aPeriodCatVars[cube] ?? [];
  const lists = [descriptions, keys, formats, haveRanges] as const;
  const { indicatorCubeKey, nPerWiz, bUseOnlyIniDate } = column;
  ColPerDialog(id, column._arrPeriods(), ...lists, indicatorCubeKey, nPerWiz, '', '', false, false, bUseOnlyIniDate);
}

function editFilter({ id }: MenuTarget): void {
  const column = analysisTable()?.aColumns[id];
  if (column) SetFilter(id, filterOfColumn(column, page.nCube), 'ColumnFilter', page.nCube);
}

/** The filter of the whole table. */
export function editTableFilter(): void {
  const table = analysisTable();
  if (!table) return;
  const { nCubeKey, nPeriodKey, dFechaIni, dFechaFin, sLevels, sFilter } = table;
  const indicators = `XWMULT,${nCubeKey}${table._getInfoWindow('sInds')}`;
  const period = [nPeriodKey, dFechaIni, dFechaFin].join();
  SetFilter('', [indicators, period, sLevels, replaceTextForFilter(sFilter, false)].join('|'), 'FilterTable');
}
