/** The menu of a date field: the current period, the current relative one, or a day of the calendar. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { popUpQuickMenu } from '../../common/menus/quickMenu';
import '../../common/texts/table';
import '../../data/periods/settings';
import { popCalendar } from '../calendar/calendar';
import {
  type CurrentPeriod,
  currentPeriodIn,
  type DateField,
  hasRanges,
  offerRanges,
  setCurrentPeriod,
  setDay,
  wordFor,
} from './dateField';
import { askNumber } from './valuePrompt';

declare module '../../../page' {
  interface PageState {
    /** The words for the calendar and for a number, as the page sets them. */
    sCal?: string;
    sVal?: string;
    /** The field takes only current periods, or only days: then there is nothing to choose from. */
    bOnlyOne?: boolean;
    bShowOnlyCalendar?: boolean;
    /** Where in the window the calendars of the two ends of a range open. */
    CalendarLeft1?: number;
    CalendarLeft2?: number;
    CalendarTop?: number;
  }
}

/** For one end of a range, 1 or 2. */
export function showPopMenu(end: 1 | 2, press?: MouseEvent): void {
  const [value, shown] = [GetElementWithId(`realDate${end}`), GetElementWithId(`Date${end}`)];
  if (!value || !shown) return;
  const [x, y] = [end === 1 ? page.CalendarLeft1 : page.CalendarLeft2, page.CalendarTop];
  openMenu({ value, shown }, press, x, y);
}

/** For a date of a dimension. The prefix is "DFIDIM" for its first date. */
export function showPopMenuCalOpts(
  key: string,
  dimension: string | number,
  prefix: string,
  mask: string,
  onlyCurrent: boolean,
  onlyCalendar: boolean,
  press?: MouseEvent,
): void {
  const [value, shown] = [GetElementWithId(prefix + dimension), GetElementWithId(`${prefix}lbl${dimension}`)];
  if (!value || !shown) return;
  const { 71: sActual, 72: sActRel, 84: sCal, 73: sVal } = page.ML;
  const modes = { bOnlyOne: onlyCurrent, bShowOnlyCalendar: onlyCalendar, theFormat: mask };
  Object.assign(page, { sActual, sActRel, sCal, sVal, ...modes });
  openMenu({ value, shown, dimension: { key, type: prefix === 'DFIDIM' ? 'InitialDate' : 'FinalDate' } }, press);
}

/** Where there is one choice only, that opens at once. */
function openMenu(field: DateField, press?: MouseEvent, x?: number, y?: number): void {
  const current = currentPeriodIn(field);
  const ask = (kind: CurrentPeriod) => () =>
    askNumber(wordFor(kind), current?.number ?? 0, (number) => setCurrentPeriod(field, kind, number));
  const pickDay = () => popCalendar(press, (day) => setDay(field, day), current ? '' : hyphenated(field.value), x, y);
  const choices: [isTicked: boolean, label: string, choose: () => void][] = [
    [current?.kind === 'Actual', wordFor('Actual'), ask('Actual')],
    [current?.kind === 'ActRel', wordFor('ActRel'), ask('ActRel')],
    [!current, page.sCal ?? page.ML[84], hasRanges(field) ? () => offerRanges(field) : pickDay],
  ];
  if (page.bOnlyOne) ask(current?.kind ?? 'ActRel')();
  else if (page.bShowOnlyCalendar) pickDay();
  else {
    const labels = choices.map(([isTicked, label]) => (isTicked ? `*${label}` : label));
    const actions = choices.map(([, , choose]) => choose);
    popUpQuickMenu(press, (choose: () => void) => choose(), actions, ['', ...labels]);
  }
}

function hyphenated({ textContent }: HTMLElement): string {
  return textContent.trim().replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3');
}
