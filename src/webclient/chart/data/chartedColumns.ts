/** Which columns of a table its chart shows, and what their series are called. */
import { page } from '../../../page';
import '../../common/texts/table';
import '../../data/stageState/charts';
import { NFColTotal, NFM_Bullet, NFT_Scenario, TOTAL_MARK } from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { PivotMode } from '../../table/model/column/headerNames';
import { columnsOf, showsHiddenColumns } from '../../table/model/table/columns';
import type { ChartSetting } from './chartSetting';

export interface ChartedColumns {
  readonly describing: readonly cJovrelTableColumn[]; // they name the points
  readonly links: readonly cJovrelTableColumn[]; // clicks on points may open their stages
  readonly values: readonly cJovrelTableColumn[]; // each makes a series
}

/** A bullet in a cell is made of columns that may be hidden, which its chart therefore shows too. */
export function chartedColumns({ table, showsTotals }: ChartSetting): ChartedColumns {
  const showsHidden = Boolean(page.gDRAW_HIDDEN_COLS) || table._HaveColWithThisMask(NFM_Bullet) > 0;
  const charted = columnsOf(table).filter((column) => {
    if (!column.bPlotted || column.nColumn < 0 || (column.sPivotKey.includes(NFColTotal) && !showsTotals)) return false;
    return showsHidden || column._IsDimensionDesc() || column._Visible(showsHiddenColumns(table));
  });
  return {
    describing: charted.filter((column) => column._IsDimensionDesc()),
    links: charted.filter(({ nType }) => nType === NFT_Scenario),
    values: charted.filter((column) => !column._IsDimensionDesc(true)),
  };
}

const TOTAL = new RegExp(`(?<!\\S)${TOTAL_MARK}(?!\\S)`); // as a letter it is part of a name

/**
 * The columns' names; of pivot clones those of their members, which say of what value they are where a member has several.
 * They may have several lines.
 */
export function seriesNames(columns: readonly cJovrelTableColumn[], { table }: ChartSetting): string[] {
  const kind = table.bIndRows ? (table.bPivoteTable ? 2 : 1) : 0;
  const nameOf = (column: cJovrelTableColumn, ofMember: PivotMode) => {
    const isOfMember = table.bIndRows ? column.sPivots !== '' && column.bShowPivotSubtotals : table.nPivots > 0;
    const name = column._getName(false, isOfMember, isOfMember ? ofMember : '', kind);
    return name.replace(TOTAL, page.ML[106]).replaceAll('<BR>', '\n');
  };
  const names = columns.map((column) => nameOf(column, 'OnlyLast'));
  const known = new Set<string>();
  const repeated = new Set<string>();
  for (const name of names) (known.has(name) ? repeated : known).add(name);
  return columns.map((column, at) => {
    const name = names[at] ?? '';
    return repeated.has(name) ? nameOf(column, 'allElements') : name;
  });
}

/** What the series is known by: its pivot members, or else its column. */
export function seriesIdentity(column: cJovrelTableColumn): string {
  const { sPivotKey } = column;
  return sPivotKey && sPivotKey !== '0' ? sPivotKey : String(column._getOriginalId()).trim();
}
