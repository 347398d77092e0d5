/** Dimensions whose members make columns: for each member, and for their total, a copy of each column with values. */
import { NFColTotal, NFT_Indicator, TOTAL_MARK } from '../../../src/webclient/table/model/codes';
import { dimensionWith, indicatorWith, type Member } from '../../business/cube';
import { ask, type Question, type Result } from '../../business/query';
import type { ColumnExtra, DefinedColumn } from '../../dashboards/tableDefinition';

export interface PivotColumn {
  column: DefinedColumn;
  extra: ColumnExtra;
  /** For the details in the order of the answer to the question without pivots; behind them the total. */
  values: readonly number[];
}

export function pivotColumns(
  columns: readonly DefinedColumn[],
  pivotKeys: string,
  question: Question,
  details: readonly Result[],
): PivotColumn[] {
  const pivots = pivotKeys.split(',').flatMap((key) => dimensionWith(Number(key)) ?? []);
  if (pivots.length === 0) return [];
  const values = new Map<string, Result>();
  for (const rows of [question.dimensions, []]) {
    for (const across of [pivots, []]) {
      for (const result of ask({ ...question, dimensions: [...rows, ...across] })) {
        const { members } = result;
        values.set(keyOf(members.slice(0, rows.length), members.slice(rows.length)), result);
      }
    }
  }
  const combinations = [...ask({ ...question, dimensions: pivots }).map(({ members }) => members), []];
  const rows = [...details.map(({ members }) => members), []];
  return combinations.flatMap((members) =>
    columns.flatMap((column) => {
      const { nId, nKey, nType } = column.settings;
      const indicator = nType === NFT_Indicator ? indicatorWith(Number(nKey)) : undefined;
      if (!indicator) return [];
      const isTotal = members.length === 0;
      const sPivotKey = isTotal ? NFColTotal : members.map(({ key }) => key).join('\t');
      const pivotDescriptions = isTotal ? TOTAL_MARK : members.map(({ name }) => name).join('_XWPD_');
      return {
        column: column.with({ nId: `${nId}\t${sPivotKey}` }),
        extra: { nOriginalId: Number(nId), sPivotKey, pivotDescriptions },
        values: rows.map((row) => values.get(keyOf(row, members))?.totals[indicator.measure] ?? 0),
      };
    }),
  );
}

function keyOf(...lists: (readonly Member[])[]): string {
  return lists.map((members) => members.map(({ key }) => key).join()).join(';');
}
