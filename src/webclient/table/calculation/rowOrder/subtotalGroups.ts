import { storedNumber } from '../../grid/readingCells';
import type { cBIFLXRow } from '../../grid/row';
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { cJovrelTable } from '../../model/table';
import { columnsOf, detailLevel } from '../../model/table/columns';
import { hasRowRule } from '../rowRule';
import { branchesOf, rowsOf } from './branches';
import { type SortItem, sortByRows } from './comparingRows';
import { sortBetween } from './placing';
import { sortColumnOf } from './rowOrder';

/** Whether groups are sorted by their subtotals: as the project says, yes, or no. */
const AS_PROJECT = 0;
const SORTED = 1;

/** Seen as these, groups are sorted by their own values. */
const SORTED_BY_VALUE: readonly number[] = [
  codes.NFM_None,
  codes.NFM_Acumulated,
  codes.NFM_AcumulatedPorc,
  codes.NFM_AcumulatedSup,
  codes.NFM_AcumulatedPorcSup,
  codes.NFM_Comparative,
  codes.NFM_Ulvren_Comms,
];

export const subtotalSorting = {
  /** Sorts the groups of every level by their subtotals in the sort column. A group moves with all its rows. */
  _SortSubTotalsTable(this: cJovrelTable): void {
    const isOn = this.nSortBySubtotals === SORTED || (this.nSortBySubtotals === AS_PROJECT && this.bSortBySubtotals);
    const column = isOn && !this.bIndRows ? sortColumnOf(this) : undefined;
    if (!column || column._IsDimensionDesc(true)) return;
    const details = detailLevel(this);
    const item: SortItem = { isDescending: this.bOrderDesc, value: sortedValue(column, details) };
    const dimensions = columnsOf(this).filter(({ nType }) => nType === codes.NFT_Dimension);
    const headsAbove = this.bShowRowTotalAbove;
    sortBetween(this, (rows) => sorted(rows, 1));

    function sorted(rows: cBIFLXRow[], level: number): cBIFLXRow[] {
      if (level >= details) return rows;
      const { branches, loose } = branchesOf(rows, level, headsAbove);
      if (branches.length === 0) return withoutSubtotals(rows, level);
      const inOrder = { branches: sortByRows(branches, ({ head }) => head, [item]), loose };
      return rowsOf(inOrder, headsAbove, (inner) => sorted(inner, level + 1));
    }

    /** The groups keep their order, and what is below them stays in them. */
    function withoutSubtotals(rows: cBIFLXRow[], level: number): cBIFLXRow[] {
      if (level === details - 1) return sortByRows(rows, (row) => row, [item]);
      return groupsOf(rows, dimensions[level - 1]).flatMap((group) => sorted(group, level + 1));
    }
  },
};

/** Rows next to each other with the same member. */
function groupsOf(rows: readonly cBIFLXRow[], dimension: cJovrelTableColumn | undefined): cBIFLXRow[][] {
  const groups: cBIFLXRow[][] = [];
  let current: string | undefined;
  for (const row of rows) {
    const member = row.Col[dimension?.nColumn ?? -1]?.SoloKeyValue ?? '';
    if (member === current) groups.at(-1)?.push(row);
    else groups.push([row]);
    current = member;
  }
  return groups;
}

function sortedValue(column: cJovrelTableColumn, details: number): SortItem['value'] {
  const { nColumn, nMask, nTotalType } = column;
  const isSeenAs = !SORTED_BY_VALUE.includes(nMask) && !hasRowRule(column);
  return ({ Col, nLevel }) => {
    const cell = Col[nColumn];
    const seen = cell?.MaskValue ?? 0;
    const takesSeen = nLevel < details ? nTotalType !== codes.NFA_Sum : isSeenAs;
    const value = takesSeen ? seen : storedNumber(cell);
    return nMask === codes.NFM_Comparative ? value - seen : value;
  };
}
