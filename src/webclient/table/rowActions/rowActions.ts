import { quoted } from '../../common/actions/callText';
import { writeDrillText } from '../../common/actions/drillText';
import type { cBIFLXCell } from '../grid/cell';
import type { cBIFLXTable } from '../grid/grid';
import { type cBIFLXRow, RANGE_LEVEL } from '../grid/row';
import { NFT_Dimension, NFT_Period } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { RowId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { type LevelPlan, planLevel } from './levelPlan';
import { rowDescription, synchronisationText } from './members';
import { columnLink, filteredColumnLink, pictureLink, type StageLink, stageLinksOf } from './stageLinks';

export const rowActions = {
  /**
   * Writes what a click on a row or a cell does beside drilling down: open a stage, or filter other components. It names
   * each row, too.
   */
  _setRowEAS(this: cJovrelTable, grid: cBIFLXTable, _row?: RowId): void {
    const columns = columnsOf(this);
    const describing = columns.filter((column) => column._IsDimensionDesc(true));
    const linksFromRows = !this.bEAS && describing.some(({ nStage }) => nStage > 0);
    const synchronises = this.bSyncComps && !this.bEAS;
    if (synchronises && !linksFromRows && !this.bShowColSyncComps) return; // painting's own clicks do it

    const [only, ...others] = describing;
    new RowActions(this, grid, {
      columns: columns.filter(({ nColumn }) => nColumn !== -1),
      links: stageLinksOf(this),
      synchronises,
      target: linksFromRows || others.length > 0 ? undefined : only,
    }).write();
  },
};

interface Setting {
  columns: cJovrelTableColumn[];
  links: StageLink[];
  /** Clicks on rows filter other components. */
  synchronises: boolean;
  /** The only column that describes the rows: its cells carry their actions. */
  target: cJovrelTableColumn | undefined;
}

/** One writing of all rows. */
class RowActions {
  private readonly detailLevel: number;
  private readonly plans = new Map<number, LevelPlan>();
  private synchronised = 0;

  constructor(
    private readonly table: cJovrelTable,
    private readonly grid: cBIFLXTable,
    private readonly setting: Setting,
  ) {
    this.detailLevel = columnsOf(table).filter(({ nType }) => nType === NFT_Dimension || nType === NFT_Period).length;
  }

  write(): void {
    const { bTDRowInd, bIndent } = this.table;
    for (const row of this.grid.cells.slice(1, this.grid.nrows)) {
      if (!row.bVisible || row.nLevel === RANGE_LEVEL) continue;
      const level = row.nLevel > 0 && bTDRowInd ? row.nLevel - 1 : row.nLevel;
      const isDetail = level === this.detailLevel;
      if (isDetail || !bIndent) this.writeRow(row, this.planOf(level), isDetail);
    }
  }

  private planOf(level: number): LevelPlan {
    const plan = this.plans.get(level) ?? planLevel(this.setting.columns, level, !this.table.bEAS);
    this.plans.set(level, plan);
    return plan;
  }

  private writeRow(row: cBIFLXRow, plan: LevelPlan, isDetail: boolean): void {
    const opensStages = isDetail && !row.bSubtotalDown;
    this.linkColumns(row, plan, opensStages);
    const synchronisation = this.setting.synchronises
      ? synchronisationText(this.table.nCubeKey, plan.members, row)
      : undefined;
    row.sDesc = synchronisation ?? rowDescription(plan.members, row);
    const action = synchronisation === undefined ? '' : this.synchronisingAction(synchronisation, isDetail);
    if (!this.table.bAutoSync) this.placeAction(row, plan, action);
    if (!opensStages) return;
    for (const link of this.setting.links) {
      const cell = cellOf(row, link.column);
      if (cell) cell.EAS = pictureLink(this.table, link, plan.members, row);
    }
  }

  /** Columns whose own cells open a stage, and filters of columns that a picture's link takes along. */
  private linkColumns(row: cBIFLXRow, { linked, filtered }: LevelPlan, opensStages: boolean): void {
    for (const { column, members } of linked) {
      const cell = cellOf(row, column);
      if (!cell) continue;
      if (!column.sDynProp) cell.FontUnderline = true;
      if (opensStages && !this.table.bComponentServer) cell.EAS = columnLink(this.table, column, members, row);
    }
    const link = this.setting.links.at(-1);
    for (const { column, members } of link ? filtered : []) {
      const cell = cellOf(row, column);
      if (cell && link) cell.FilterStage = filteredColumnLink(this.table, link, column, members, row);
    }
  }

  /** A detail is ticked in its check box, which finds the text by the id; a total filters at once. */
  private synchronisingAction(syncf: string, isDetail: boolean): string {
    const { EscId, FilterID, TDsSyncMe } = this.table;
    if (isDetail) return writeDrillText({ id: `f_${EscId}_${++this.synchronised}`, syncf });
    const emptying = TDsSyncMe ? `cleanInput(${quoted(TDsSyncMe)});` : '';
    return writeDrillText({ syncf, onclick: `${emptying}UpdStage(${quoted(FilterID)}, this.getAttribute('syncf'))` });
  }

  private placeAction(row: cBIFLXRow, { own }: LevelPlan, action: string): void {
    const { bIndent, filled } = this.table;
    const { target } = this.setting;
    if (!target && !bIndent) {
      row.sEAS = action;
      return;
    }
    const column = target ?? (filled.bPreloadedDims ? undefined : own);
    const cell = column && cellOf(row, column);
    if (cell && (action || !this.isLinked(column))) cell.EAS = action;
  }

  /** Its cells open a stage: that stays where the row itself has nothing to do. */
  private isLinked({ nStage }: cJovrelTableColumn): boolean {
    return nStage > 0 && !this.table.bEAS;
  }
}

function cellOf(row: cBIFLXRow, { nColumn }: cJovrelTableColumn): cBIFLXCell | undefined {
  return row.Col[nColumn];
}
