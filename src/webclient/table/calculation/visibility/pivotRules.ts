/** Which of a column's pivot clones applies the rule that was set on the column or on one member. */
import * as codes from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import type { ColumnId } from '../../model/ids';
import type { cJovrelTable } from '../../model/table';
import { columnsOf } from '../../model/table/columns';
import { isPivotTotal } from '../formulas/referencedColumns';

export const pivotRules = {
  /** Clones stand in the place of their columns, and take over their rules. */
  _InheritVisibility(this: cJovrelTable): void {
    if (this.nPivots === 0) return;
    const columns = columnsOf(this);
    for (const column of columns) if (!column._IsDimensionDesc(true)) showByPivots(this, column);
    if (!this.filled.bInheritVisibility) return;
    const clones = decidingClones(columns);
    const sources = columns.filter(({ nOriginalId }) => nOriginalId === -1);
    let hasInherited = false;
    for (const source of sources) {
      const { nVisibility, PersonalizedFilterType, PersonalizedFilterValue, PersonalizedFilterUseAverage } = source;
      const clone = nVisibility === codes.NFV_All ? undefined : clones.get(source.nId);
      if (!clone) continue;
      const filter = { PersonalizedFilterType, PersonalizedFilterValue, PersonalizedFilterUseAverage };
      Object.assign(clone, { nVisibility, ...filter });
      hasInherited = true;
    }
    const ruled = hasInherited ? undefined : sources.find(hasMemberRules);
    if (ruled) giveMemberRule(this, ruled, clones.get(ruled.nId));
  },
};

/** Of a column whose totals alone are asked for, only the clones with totals show. */
function showByPivots({ aColumns, filled }: cJovrelTable, column: cJovrelTableColumn): void {
  if (column.nOriginalId === -1) column.bVisiblePivot = false;
  else if (aColumns[column.nOriginalId]?.bJustTotalPiv) {
    column.bVisiblePivot = isPivotTotal(column) && filled.nCountNormalRows > 0;
  }
}

/** By the id of their source, the clone that sums up all others, or else the first. */
function decidingClones(columns: readonly cJovrelTableColumn[]): Map<ColumnId, cJovrelTableColumn> {
  const clones = new Map<ColumnId, cJovrelTableColumn>();
  for (const column of columns) {
    const isSum = column.sPivotKey.includes(codes.NFColTotal);
    if (column.nOriginalId !== -1 && (isSum || !clones.has(column.nOriginalId))) clones.set(column.nOriginalId, column);
  }
  return clones;
}

/** Whether a rule was set on one of its clones. */
export function hasMemberRules({ aPivColsVis }: cJovrelTableColumn): boolean {
  return Object.values(aPivColsVis).some(Boolean);
}

/** The clone that the rule was set on keeps it for good. When its member is gone, the first clone stands in. */
function giveMemberRule(table: cJovrelTable, source: cJovrelTableColumn, firstClone?: cJovrelTableColumn): void {
  const rules = Object.entries(source.aPivColsVis).filter(([, rule]) => rule);
  for (const [id, rule] of rules) {
    const column = table.aColumns[id] ?? table.aColumns[`${id}\t`] ?? table.aColumns[id.slice(0, -1)];
    if (!column) continue;
    setRule(column, rule);
    table.filled.bInheritVisibility = false;
    return;
  }
  const [, rule] = rules[0] ?? [];
  if (firstClone && rule) setRule(firstClone, rule);
}

/**
 * The rule comes as the command that set it: ids, rule and what it needs, then behind "@" the value to compare with, a
 * dimension, and whether it compares with the average instead.
 */
function setRule(column: cJovrelTableColumn, command: string): void {
  const [choice = '', value = '', , useAverage = '0'] = command.split('@');
  const [, rule, detail] = choice.split(',').map((part) => Number.parseInt(part, 10) || 0);
  column.nVisibility = rule ?? codes.NFV_All;
  column.PersonalizedFilterType = codes.NFF_None;
  column.aPivColsVis = {};
  if (rule === codes.NFV_Customized) {
    column.PersonalizedFilterType = detail ?? codes.NFF_None;
    column.PersonalizedFilterValue = value;
    column.PersonalizedFilterUseAverage = useAverage !== '0';
  } else if (rule === codes.NFV_Alarm) column.nAlarm = detail ?? 0;
}
