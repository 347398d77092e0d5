import * as codes from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import { type Command, isOn, namedColumn, namedValues } from './commandParts';

const RULED: readonly number[] = [codes.NFT_Indicator, codes.NFT_Indicator_Column, codes.NFT_Calculated];

/** What a rule changes in a column. */
const OF_RULE = [
  'nVisibility',
  'nAlarm',
  'aPivColsVis',
  'bShowOthers',
  'PersonalizedFilterType',
  'PersonalizedFilterValue',
  'PersonalizedFilterInQuery',
  'PersonalizedFilterDimension',
  'PersonalizedFilterUseAverage',
] as const;

/** Where the server is to carry out a rule, the table has it already. This brings back what it had before. */
const formerRules = new WeakMap<cJovrelTable, () => void>();

/** No answer has come. */
export function takeRuleBack(table: cJovrelTable): void {
  const bringBack = formerRules.get(table);
  if (!bringBack) return;
  formerRules.delete(table);
  bringBack();
  table._updateInputMD();
}

export const visibility = {
  /**
   * Which rows show, by the values of a column or of one of its clones: "5,3,2@100@0@0@0@1@0". Behind the rule stands how a
   * filter compares, or the key of an alarm; behind that the filter's value, a dimension, and whether it compares with the
   * average, totals count the visible rows, the server filters, and the other rows are gathered.
   */
  Visibility(table, value) {
    const [head = '', ...details] = value.split('@');
    const [name, code, detail] = head.split(',');
    const { column, clone } = namedValues(table, name);
    if (table.bIndRows || !column) return 'done';
    const { bShowTotalVis } = table;
    const bringBack = rulesOf(table);
    for (const other of columnsById(table)) {
      if (RULED.includes(other.nType)) Object.assign(other, { nVisibility: codes.NFV_All, aPivColsVis: {} });
    }
    Object.assign(column, { nVisibility: codes.NFV_All, PersonalizedFilterType: codes.NFF_None });
    column.bShowOthers = table.bShowOthers; // the table is saved without it
    const rule = { code: Number(code), detail: Number(detail ?? 0), details };
    if (table.nPivots > 0 && clone !== '' && !column.bCalcPiv) ruleByClone(table, column, clone, rule, value);
    else ruleByColumn(table, column, rule);
    if (table.bEAS || table.bShowTotalVis !== bShowTotalVis) {
      table._updateInputMD();
      formerRules.set(table, bringBack);
      return 'server';
    }
    return 'refill';
  },

  /** A rule that the column offers besides: column, key, and the rule itself or "Remove". */
  addVisibility(table, value) {
    const [id, key, ...rule] = value.split('_XWSep_');
    const { column } = namedColumn(table, id);
    if (!column) return 'done';
    if (rule[0] === 'Remove') delete column.aVisibilities[key ?? ''];
    else column.aVisibilities[key || `vis_${Date.now()}`] = rule.join('_XWSep_');
    return 'done';
  },
} satisfies Record<string, Command>;

/** Gives the table the rules again that it has now. */
function rulesOf(table: cJovrelTable): () => void {
  const { bShowTotalVis, bShowOthers } = table;
  const rules = columnsById(table).map((column) => {
    return [column, Object.fromEntries(OF_RULE.map((name) => [name, column[name]]))] as const;
  });
  return () => {
    for (const [column, rule] of rules) Object.assign(column, rule);
    Object.assign(table, { bShowTotalVis, bShowOthers });
  };
}

interface Rule {
  code: number;
  /** How a filter compares, or an alarm. */
  detail: number;
  details: readonly string[];
}

/** The column keeps the whole text for its clone, which the filling makes anew. */
function ruleByClone(
  table: cJovrelTable,
  column: cJovrelTableColumn,
  clone: string,
  { code, detail, details }: Rule,
  value: string,
): void {
  const isFilter = code === codes.NFV_Customized;
  if (code === codes.NFV_All || (isFilter && detail === codes.NFF_None)) return;
  column.aPivColsVis[clone] = value;
  const showsOthers = details[5];
  if (!isFilter || showsOthers === undefined) return;
  const isSum = clone.includes(codes.NFColPivoteTotal) || clone.includes(codes.NFColTotal);
  column.bShowOthers = !isSum && isOn(showsOthers);
  table.bShowOthers = column.bShowOthers;
}

function ruleByColumn(table: cJovrelTable, column: cJovrelTableColumn, { code, detail, details }: Rule): void {
  column.nVisibility = code;
  if (code === codes.NFV_Alarm) column.nAlarm = detail;
  if (code !== codes.NFV_Customized) return;
  const [value = '', dimension, useAverage, onlyVisible, inQuery, showsOthers] = details;
  const hasRows = table.aRowsIDs.length > 0 && !table.bDDSameTable;
  column.PersonalizedFilterType = detail;
  column.PersonalizedFilterValue = value.replaceAll('_XWArroba_', '@');
  column.PersonalizedFilterInQuery = inQuery === undefined ? !hasRows : isOn(inQuery);
  if (dimension !== undefined) column.PersonalizedFilterDimension = Number(dimension);
  if (useAverage !== undefined) column.PersonalizedFilterUseAverage = isOn(useAverage);
  if (onlyVisible !== undefined) table.bShowTotalVis = isOn(onlyVisible);
  if (showsOthers !== undefined) {
    column.bShowOthers = isOn(showsOthers);
    table.bShowOthers = column.bShowOthers;
  }
  if (column.bMustFillAlone) column.PersonalizedFilterInQuery = column.PersonalizedFilterDimension > 0;
}
