/** The menu of a date field: the current period, the current relative one, or a day of the calendar. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { popUpQuickMenu } from '../../common/menus/quickMenu';
import '../../common/texts/table';
import '../../data/periods/settings';
import { popCalendar } from '../calendar/openCalendar';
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
import { ask } from './valuePrompt';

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
    /** The value and the text of the field whose menu opened last. */
    currentReal?: HTMLElement;
    currentMask?: HTMLElement;
    /** The dimension that this field is for, and which of its two dates. */
    sParamKeyGlobal?: string;
    sParamTypeGlobal?: 'InitialDate' | 'FinalDate';
    /** The press that opened it. */
    LastEvent?: MouseEvent | undefined;
  }
}

/** The field whose menu opened last, or that the page names. What pages call by name is about this one. */
function latestField(): DateField | undefined {
  const { currentReal: value, currentMask: shown, sParamKeyGlobal: key = '', sParamTypeGlobal } = page;
  if (!value || !shown) return undefined;
  if (shown instanceof HTMLInputElement) return { value, shown }; // one end of a range
  return { value, shown, dimension: { key, type: sParamTypeGlobal ?? 'FinalDate' } };
}

/** For one end of a range, 1 or 2. */
export function showPopMenu(end: 1 | 2, press?: MouseEvent): void {
  const field = endOfRange(end);
  if (field) openMenu(field, press);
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
  const value = GetElementWithId(prefix + dimension);
  const shown = GetElementWithId(`${prefix}lbl${dimension}`);
  if (!value || !shown) return;
  const { 71: sActual, 72: sActRel, 84: sCal, 73: sVal } = page.ML;
  const modes = { bOnlyOne: onlyCurrent, bShowOnlyCalendar: onlyCalendar, theFormat: mask };
  const type = prefix === 'DFIDIM' ? 'InitialDate' : 'FinalDate';
  Object.assign(page, { sActual, sActRel, sCal, sVal, ...modes, sParamKeyGlobal: key, sParamTypeGlobal: type });
  openMenu({ value, shown, dimension: { key, type } }, press);
}

function endOfRange(end: 1 | 2): DateField | undefined {
  const value = GetElementWithId(`realDate${end}`);
  const shown = GetElementWithId(`Date${end}`);
  return value && shown ? { value, shown } : undefined;
}

const KINDS: Readonly<Record<string, CurrentPeriod>> = { AC: 'Actual', AR: 'ActRel' };

/** Where there is one choice only, that opens at once. */
function openMenu(field: DateField, press?: MouseEvent): void {
  Object.assign(page, { currentReal: field.value, currentMask: field.shown, LastEvent: press });
  const kind = currentPeriodIn(field)?.kind;
  const calendar = field.dimension ? 'CA2' : 'CA';
  // Pages write these flags as texts, too.
  if (Number(page.bOnlyOne)) applyChoiceOption(kind === 'Actual' ? 'AC' : 'AR');
  else if (Number(page.bShowOnlyCalendar)) applyChoiceOption(calendar);
  else {
    const choices: [isTicked: boolean, label: string][] = [
      [kind === 'Actual', wordFor('Actual')],
      [kind === 'ActRel', wordFor('ActRel')],
      [!kind, page.sCal ?? page.ML[84]],
    ];
    const labels = choices.map(([isTicked, label]) => (isTicked ? `*${label}` : label));
    popUpQuickMenu(press, applyChoiceOption, ['AC', 'AR', hasRanges(field) ? 'CV' : calendar], ['', ...labels]);
  }
}

/** Something in the menu was chosen: a current period, a day, or a range from the page's list. */
export function applyChoiceOption(key: string): void {
  const field = latestField();
  if (!field) return;
  const current = currentPeriodIn(field);
  const kind = KINDS[key];
  if (kind) {
    const start = current?.number ?? 0;
    ask(page.sVal ?? page.ML[73], wordFor(kind), start, true, (number) => setCurrentPeriod(field, kind, number));
  } else if (key === 'CV') offerRanges(field);
  else if (key === 'CA' || key === 'CA2') pickDay(field, current ? '' : field.value.textContent);
}

function pickDay(field: DateField, date: string): void {
  const { CalendarLeft1, CalendarLeft2, CalendarTop } = page;
  const place = field.dimension ? [] : [field.value.id === 'realDate1' ? CalendarLeft1 : CalendarLeft2, CalendarTop];
  const day = date.trim().replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3');
  popCalendar(page.LastEvent, (picked) => setDay(field, picked), day, ...place);
}

/**
 * Asks for a text; the key says which current period of the field gets it as its number. Stands in place of the
 * browser's own function, but the answer comes later.
 */
export function prompt(label = '', title = '', start: string | number = '', isNumber = false, key = ''): null {
  ask(label, title, start, isNumber, (answer) => SetPromptModalValues(answer, [key]));
  return null;
}

export function SetPromptModalValues(answer?: string | null, [key = '']: readonly string[] = []): void {
  const field = latestField();
  const kind = KINDS[key];
  if (answer && kind && field) setCurrentPeriod(field, kind, answer);
}

/** The calendar for the value of one end of a range, from a day on: "20240305". */
export function showCalendar(value: HTMLElement, date: string): void {
  const field = endOfRange(value.id === 'realDate1' ? 1 : 2);
  if (field) pickDay(field, date);
}

/** Days for the ends of a range, "2024-03-05". */
export function setDate1(day: string): void {
  const field = endOfRange(1);
  if (field) setDay(field, day);
}

export function setDate2(day: string): void {
  const field = endOfRange(2);
  if (field) setDay(field, day);
}

/** The same for the date of a dimension whose menu opened last. */
export function setParamDateIDIM(day: string): void {
  const field = latestField();
  if (field?.dimension) setDay(field, day);
}
