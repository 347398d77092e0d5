/** Asks for a range of periods, for a column of a table. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/periods';
import { commandTable } from '../tableCommands/commandsForServer';
import { targetTable } from '../tableCommands/target';

/** What the answer is for. The table is the one that was asked about: meanwhile another may be worked on. */
type Question = readonly [command: string, prefix: string, tableId?: string];

export function askRangeDates(start: string, end: string, period: Key, command: string, prefix: string): void {
  if (!page.bLoading) return;
  page.sTBPeriod_CatVar = false;
  const { ML } = page;
  const question: Question = [command, prefix, targetTable()];
  const given = [
    ML[68],
    start,
    end,
    'YYYY-MMMM-DD',
    window,
    ML[69],
    ML[70],
    ML[71],
    ML[72],
    ML[73],
    ML,
    false,
    false,
    period,
    false,
    page.aPeriodData,
  ];
  openWindowDialog<Question, string[]>(
    `${page.jsDir}rangedates.htm`,
    given,
    question,
    555,
    275,
    dcb_askRangeDates_stage,
  );
}

export function dcb_askRangeDates_stage(
  [start, end]: readonly string[],
  [command, prefix, tableId = targetTable()]: Question,
): void {
  commandTable(tableId, command, `${prefix}${start}_${end}`);
}
