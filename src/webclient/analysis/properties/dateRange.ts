/** Asks for the first and the last date of the analysis. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import '../../data/catalogue/periods';
import '../../data/periods/settings';
import '../../filters/dateFields/dateField';
import { isLoading } from '../../menus/columnDialogs/openDialog';
import { EASParams } from '../requests/sameWindow';

/** The dates without hyphens, "20240301", and how people see them. */
export function askRangeDates(start: string, end: string, format: string): void {
  if (isLoading()) return;
  const { ML, sTBPeriod_Key, sTBPeriod_CatVar, sTBPeriod_Variable = false, aPeriodData } = page;
  const given = [
    ML[68],
    start,
    end,
    format,
    window,
    ML[69],
    ML[70],
    ML[71],
    ML[72],
    ML[73],
    ML,
    false,
    false,
    sTBPeriod_Key,
    sTBPeriod_CatVar,
    aPeriodData,
    sTBPeriod_Variable,
  ];
  openWindowDialog<null, string[]>(
    'rangedatesmodal.htm?_child=:child:',
    given,
    null,
    555,
    275,
    askRangeDatesModalValues,
  );
}

export function askRangeDatesModalValues([start, end]: readonly string[]): void {
  if (start && end) EASParams('RangeDates', `${start}_${end}`);
}
