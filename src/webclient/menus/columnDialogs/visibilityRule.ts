/** Rules for a column that people can choose to see only some of the rows: a name, and a condition for its values. */
import { page, type StagePage } from '../../../page';
import '../../common/texts/table';
import '../../common/valuesOfEveryPage';
import '../../data/stageState/tables';
import { columnSetting, tableSetting, visibilityRule } from '../../data/stageState/tableSettings';
import { NFT_Calculated } from '../../table/model/codes';
import type { ColumnId } from '../../table/model/ids';
import type { cJovrelTable } from '../../table/model/table';
import { clickedTable } from '../clickedTable';
import { changeTable, clientPage, isLoading, openDialog, tableOf } from './openDialog';

type Kept = readonly [rule: string, column: ColumnId, table: cJovrelTable | undefined];

/** How rows could be marked: these dialogs start without. */
const LOOK = ['images/transparent.gif', false, false, false, '#000000', '#ffffff'];

/** Without a key the rule is new. */
export function AddVisibility(tableId: string, column: ColumnId, rule: string): void {
  if (isLoading()) return;
  const table = tableOf({ tableId });
  const saved = table?.aColumns[column]?.aVisibilities[rule] ?? (rule && visibilityRule(tableId, rule));
  const [kind = '', name = '', formula = '', format = ''] = saved ? saved.split('_XWSep_') : [];
  page.ccVariables = (window as unknown as StagePage).aCompsInfo?.SYNC?.Variables ?? page.ccVariables;
  const isForRules = true;
  openDialog({
    address: clientPage('calculatedcolumn.htm'),
    size: [510, 425],
    given: [
      page.ML[125],
      [operandsOf(tableId, table)],
      page.ccVariables,
      labels(name, kind, formula, format),
      window,
      name,
      kind,
      formula,
      format,
      isForRules,
      ...LOOK,
      page.lang,
      'addvisibility',
    ],
    kept: [rule, column, table] as Kept,
    onAnswer: dcb_AddVisibility_utils,
  });
}

/** The rule, or "Remove". */
export function dcb_AddVisibility_utils(answer: string, kept: Kept): void {
  const [rule, column, table] = kept;
  if (answer === 'Remove' && !rule) return;
  // The server may have had the table made anew since the dialog opened.
  const current = table && (clickedTable(table.EscId2) ?? clickedTable(table.EscId) ?? table);
  changeTable(kept, current, 'addVisibility', `${column}_XWSep_${rule}_XWSep_${answer}`);
}

/**
 * The condition with the values of a painted row in the place of its columns, "{(3) Amount} > 100". A column that the row
 * lacks, or one that is named by its distance, counts as 0.
 */
export function getCalcFormula(formula: string, row: HTMLTableRowElement): string {
  return ` ${formula} `.replaceAll(/\{\(([^)}]*)[^}]*\}?/g, (_, column: string) => {
    const cell = Array.from(row.cells).find((each) => each.getAttribute('colid') === column);
    return (!column.includes('R') && cell?.getAttribute('KeyValue')) || '0';
  });
}

function labels(...rule: string[]): unknown[] {
  const { ML } = page;
  return [
    ML[74],
    ML[75],
    ML[76],
    ML[77],
    ML[78],
    ML[79],
    ML[69],
    ML[70],
    ...rule,
    ML[361],
    ML[427],
    ML[426],
    ML[290],
    ML[428],
    ML[291],
    ML[359],
    ML[292],
    `${ML[362]}->${ML[361]}`,
    ML[101],
    ML[683],
    ML[408],
    ML[85],
  ];
}

/** The server's page tells those of a table that it paints itself; the calculated columns stand elsewhere. */
function operandsOf(tableId: string, table: cJovrelTable | undefined): readonly unknown[] {
  if (table) return table._getInfoWindow('calcolumn')[0];
  const [columns] = (page.aTDOperators[tableId] ?? []) as (readonly unknown[] | undefined)[];
  const ids = (tableSetting(tableId, 'columns') ?? []) as readonly ColumnId[];
  const calculated = ids.filter((id) => Number(columnSetting(tableId, id, 'type')) === NFT_Calculated);
  return [...(columns ?? []), ...calculated.map((id) => `{(${id}) ${columnSetting(tableId, id, 'name')}}`)];
}
