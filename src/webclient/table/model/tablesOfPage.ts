import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { cJovrelTable } from './table';

type TablesById = Record<string, cJovrelTable | undefined>;

declare module '../../../page' {
  interface PageState {
    /** A stage's tables by id; on the analysis page its only one. Read it with `tableWithId` and `analysisTable`. */
    oEASJovrelTable: TablesById | cJovrelTable | null;
    /** Equal dimension texts in consecutive rows become one, in tables that don't say otherwise. */
    gbGroupRows: boolean;
  }
}
page.oEASJovrelTable ??= {};
page.gbGroupRows ??= true;
takeSwitchesAsTexts('gbGroupRows');

/** A table of this stage, or of the one in another frame. */
export function tableWithId(id: string, stage: Partial<typeof page> = page): cJovrelTable | undefined {
  const tables = stage.oEASJovrelTable;
  return tables && !isTable(tables) ? tables[id] : undefined;
}

export function setTableWithId(id: string, table: cJovrelTable): void {
  page.oEASJovrelTable = { ...(page.oEASJovrelTable as TablesById), [id]: table };
}

/** The table of this analysis page; none on a stage. */
export function analysisTable(): cJovrelTable | undefined {
  const table = page.oEASJovrelTable;
  return table && isTable(table) ? table : undefined;
}

function isTable(tables: TablesById | cJovrelTable): tables is cJovrelTable {
  return Array.isArray(tables.aCoslIDs);
}

/** Whether rows below each other that show the same member share one cell. */
export function groupsMembers({ nGroupRows }: cJovrelTable): boolean {
  return nGroupRows === 2 || (nGroupRows === 0 && page.gbGroupRows);
}

/** Whether rows are grouped by ranges of their values. */
export function hasRanges({ sRanges, sCutRanges }: cJovrelTable): boolean {
  return `${sRanges}${sCutRanges}`.trim() !== '';
}
