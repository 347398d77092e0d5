/** A period was dropped that says only of which kind it is: a dialog asks for its dates. */
import { page } from '../../../page';
import '../../common/texts/table';
import '../../data/catalogue/periods';
import { clientPage, isLoading, openDialog } from './openDialog';

/** Gets period and dates, or nothing when the dialog was cancelled, and then all that it came with. */
type Taker = (period: string | null, context: Context) => void;
type Context = readonly [taker: Taker, ...more: unknown[]];
type Kept = readonly [dropped: string, context: Context];

/** "Current_4", "CurrentRelative_4" or "Range_4_mmmm yyyy": the kind, the period's key and how its dates are shown. */
export function GetPeriodDrop(
  dropped: string,
  _kind: unknown,
  _command: unknown,
  _column: unknown,
  context: Context,
): void {
  if (isLoading()) return;
  const { ML, aPeriodData } = page;
  const { title, start, format, period, isRange } = describe(dropped);
  const hasRanges = isRange && aPeriodData[period] !== undefined;
  openDialog({
    address: clientPage('rangedates.htm'),
    size: [isRange ? 555 : 330, 215],
    given: [
      title,
      start,
      start,
      format,
      window,
      ML[69],
      ML[70],
      ML[71],
      ML[72],
      ML[73],
      ML,
      !isRange,
      false,
      period,
      hasRanges,
      aPeriodData,
    ],
    kept: [dropped, context] as Kept,
    onAnswer: dcb_GetPeriodDrop_utils,
    onCancel: nix_GetPeriodDrop_utils,
  });
}

export function dcb_GetPeriodDrop_utils(answer: readonly string[], [dropped, context]: Kept): void {
  const [, period = ''] = dropped.split('_');
  const [start, end] = answer;
  const last = dropped.includes('Current') ? start : end;
  context[0](`_XWSep_${period}_XWSep_${start}_XWSep_${last}`, context);
}

export function nix_GetPeriodDrop_utils([, context]: Kept): void {
  context[0](null, context);
}

function describe(dropped: string) {
  const { ML } = page;
  const single = { format: 'mmmm yyyy', period: 4, isRange: false };
  if (dropped.includes('CurrentRelative')) return { ...single, title: ML[72], start: 'ActRel,0' };
  if (!dropped.includes('Range')) return { ...single, title: ML[71], start: 'Actual,0' };
  const [, period = '', format = ''] = dropped.split('_');
  return { title: ML[68], start: today(), format, period, isRange: true };
}

/** As "20240301", where the person is. */
function today(): string {
  const now = new Date();
  return [now.getFullYear(), now.getMonth() + 1, now.getDate()].map((part) => String(part).padStart(2, '0')).join('');
}
