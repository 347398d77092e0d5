/** What a calendar shows: the days of a month; the months of a year and the years of a decade, to find a month by. */
import { page } from '../../../page';
import '../../common/menus/settings';
import { DAY_ABBR, MONTH_ABBR, MONTH_NAMES } from '../../common/masks/language';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { dateText } from './dateText';
import type { Calendar } from './openCalendar';

declare module '../../../page' {
  interface PageState {
    /** Where the language begins its weeks: on Monday or on Sunday. */
    bMondayFirst: boolean;
    /** The weekdays in this order. */
    DAYSSHORT: readonly string[];
  }
}
page.bMondayFirst ??= ['ES', 'IT'].includes(page.ML.lang);
takeSwitchesAsTexts('bMondayFirst');
/**
 * Has to follow the setting of bMondayFirst, which weekdays reads. showDays later compares with
 * this very array to see whether the page has put in names of its own.
 */
const daysAtFirst = weekdays();
page.DAYSSHORT ??= daysAtFirst;

function weekdays(): readonly string[] {
  // With Monday first, the leading name moves to the end of the week.
  return page.bMondayFirst ? [...DAY_ABBR.slice(1), ...DAY_ABBR.slice(0, 1)] : DAY_ABBR;
}

/** The month, counted from 0. It may lie in a year before or after. */
export function showDays(calendar: Calendar, year: number, month: number): void {
  // Date carries months over: month 12 of 2024 is January 2025, and -1 is December 2023. The heads
  // rely on this and pass month - 1 or month + 12 unchecked.
  const first = new Date(year, month, 1);
  // Day 0 of the following month is the last day of this one, so its date is the number of days.
  const count = new Date(year, month + 1, 0).getDate();
  // Cells before the 1st. If it is a Sunday, weeks from Monday give (0 - 1 + 7) % 7 = 6 and weeks
  // from Sunday give 0. Adding 7 keeps the result from going below 0.
  const empty = (first.getDay() - Number(page.bMondayFirst) + 7) % 7;
  const days = Array.from({ length: count }, (_, index) => {
    const day = new Date(year, month, index + 1);
    // Compares the calendar day alone, so a time of day in the selected date does not matter.
    const isSelected = day.toDateString() === calendar.selected.toDateString();
    const title = dateText(day, 'DDDD D MMMM YYYY');
    return cell(button(calendar, isSelected ? 'today' : 'day', index + 1, () => calendar.pick(day), title));
  });
  const { look, isEmbedded } = calendar;
  const isShort = isEmbedded && !look.hasSelectedColour;
  const shownDays = page.DAYSSHORT === daysAtFirst ? weekdays() : page.DAYSSHORT; // the page may say later when weeks begin
  const names = shownDays.map((name) => part(calendar, 'dayname', isShort ? name.slice(0, 1) : name));
  const head = isEmbedded ? monthHead(calendar, first) : popupHead(calendar, first);
  const cells = [...Array.from({ length: empty }, () => cell()), ...days];
  // A bordered calendar gets its last week filled up: 6 empty cells and 31 days make 37, which
  // grows to 42. Without a border the last row stays short.
  while (look.hasBorder && cells.length % 7 > 0) cells.push(cell());
  calendar.show(table(calendar, head, [names.map((name) => cell(name)), ...rowsOf(cells, 7)]));
}

/**
 * Choosing a month leads back to its days, and the year in the head leads on to the years. The
 * head spans 1 + 2 + 1 columns to match rows of four months.
 */
function showMonths(calendar: Calendar, year: number, month: number): void {
  const months = MONTH_ABBR.map((name, index) =>
    cell(button(calendar, index === month ? 'today' : 'day', name, () => showDays(calendar, year, index))),
  );
  const head = [
    step(calendar, '<', () => showMonths(calendar, year - 1, month)),
    cell(
      button(calendar, 'header', year, () => showYears(calendar, year, month)),
      2,
    ),
    step(calendar, '>', () => showMonths(calendar, year + 1, month)),
  ];
  showInPlace(calendar, table(calendar, head, rowsOf(months, 4)));
}

/** The decade of the year, with the years next to it. */
function showYears(calendar: Calendar, year: number, month: number): void {
  // For 2024 this is 2019 and the last is 2030: the ten years of the decade with one neighbour on
  // either side.
  const first = year - (year % 10) - 1;
  const last = first + 11;
  const years = Array.from({ length: 12 }, (_, index) => {
    const each = first + index;
    const choice = button(calendar, each === year ? 'today' : 'day', each, () => showMonths(calendar, each, month));
    // The two neighbours outside the decade are paler, but they can be chosen like the others.
    if (each === first || each === last) choice.style.opacity = '0.7';
    return cell(choice);
  });
  const head = [
    step(calendar, '<', () => showYears(calendar, first, month)),
    cell(part(calendar, 'header', `${first}-${last}`), 2),
    step(calendar, '>', () => showYears(calendar, last, month)),
  ];
  showInPlace(calendar, table(calendar, head, rowsOf(years, 4)));
}

/** As large as what it takes the place of. */
function showInPlace(calendar: Calendar, view: HTMLElement): void {
  // Measured before calendar.show is called, while the element still holds the earlier view. Where
  // there is no view inside, the calendar's own element gives the size.
  const { clientWidth, clientHeight } = calendar.element.firstElementChild ?? calendar.element;
  Object.assign(view.style, { width: `${clientWidth}px`, height: `${clientHeight}px` });
  calendar.show(view);
}

function monthHead(calendar: Calendar, first: Date): HTMLElement[] {
  const year = first.getFullYear();
  const month = first.getMonth();
  return [
    step(calendar, '<', () => showDays(calendar, year, month - 1)),
    cell(
      button(calendar, 'header', `${MONTH_NAMES[month]} ${year}`, () => showMonths(calendar, year, month)),
      5,
    ),
    step(calendar, '>', () => showDays(calendar, year, month + 1)),
  ];
}

function step(calendar: Calendar, sign: string, action: () => void): HTMLElement {
  return cell(button(calendar, 'header', sign, action));
}

/** A popup leads to any month with a press or two. */
function popupHead(calendar: Calendar, first: Date): HTMLElement[] {
  const year = first.getFullYear();
  const month = first.getMonth();
  // The step is counted in months, so a year back is -12 and showDays works out the date.
  const picture = (name: string, sign: string, months: number) => {
    const image = Object.assign(new Image(), { src: `${page.image_folder}${name}.gif`, alt: sign });
    return button(calendar, 'header', image, () => showDays(calendar, year, month + months));
  };
  const months = choice(
    MONTH_NAMES.map((name, index) => new Option(name, String(index))),
    month,
    (chosen) => showDays(calendar, year, chosen),
  );
  // Five years to either side: 2019 to 2029 for 2024. Each choice draws the head anew around the
  // chosen year, so people can go on from there.
  const years = Array.from({ length: 11 }, (_, index) => new Option(String(year - 5 + index)));
  const head = document.createElement('div');
  head.className = 'calendar_head';
  head.append(
    picture('prevYear', '<<', -12),
    picture('prev', '<', -1),
    months,
    choice(years, year, (chosen) => showDays(calendar, chosen, month)),
    picture('next', '>', 1),
    picture('nextYear', '>>', 12),
  );
  return [cell(head, 7)];
}

function choice(options: readonly HTMLOptionElement[], value: number, choose: (value: number) => void): HTMLElement {
  const list = document.createElement('select');
  list.className = 'calendar_combo';
  list.append(...options);
  // Comes after the options are in place, because a list can take only a value that one of its
  // options has.
  list.value = String(value);
  list.addEventListener('change', () => choose(Number(list.value)));
  return list;
}

type Kind = 'header' | 'dayname' | 'day' | 'today';

function part(
  calendar: Calendar,
  kind: Kind,
  content: string | number | Node,
  tag: 'span' | 'button' = 'span',
): HTMLElement {
  const element = document.createElement(tag);
  const { isEmbedded, look } = calendar;
  element.className = `${isEmbedded ? 'new_calendar' : 'calendar'}_${kind}`;
  // A day and the marked day share one style. What sets them apart is the class, such as
  // "new_calendar_day" and "new_calendar_today".
  element.style.cssText = { header: look.header, dayname: look.dayName, day: look.day, today: look.day }[kind];
  // Names and numbers go in as text, so markup in them would show as it is written. Pictures are
  // nodes and go in whole.
  element.append(content instanceof Node ? content : String(content));
  return element;
}

function button(
  calendar: Calendar,
  kind: Kind,
  content: string | number | Node,
  action: () => void,
  title = '',
): HTMLElement {
  const element = part(calendar, kind, content, 'button') as HTMLButtonElement;
  // Without this type a button inside a form would submit it when pressed.
  Object.assign(element, { type: 'button', title });
  element.addEventListener('click', action);
  return element;
}

function cell(content?: HTMLElement, columns = 1): HTMLElement {
  const element = document.createElement('td');
  element.colSpan = columns;
  if (content) element.append(content);
  return element;
}

/**
 * The last row takes what is left: 37 cells in rows of 7 make six rows, the last with 2 cells.
 */
function rowsOf(cells: readonly HTMLElement[], length: number): HTMLElement[][] {
  return Array.from({ length: Math.ceil(cells.length / length) }, (_, row) =>
    cells.slice(row * length, (row + 1) * length),
  );
}

function table(
  { isEmbedded, isLookedAt, look }: Calendar,
  head: readonly HTMLElement[],
  rows: readonly HTMLElement[][],
): HTMLElement {
  const element = document.createElement('table');
  element.className = isEmbedded ? 'new_calendar_table' : 'calendar_table';
  element.classList.toggle('calendar_bordered', look.hasBorder);
  // Replaces the element's whole inline style, so showInPlace can set its measured width and
  // height only afterwards, and they then win over the 100%.
  element.style.cssText = `${look.table};${look.isOwn ? 'width:100%;height:100%' : ''}`;
  // An inert table takes no clicks and no focus, so a calendar that is just looked at shows its
  // days but none can be picked.
  element.inert = isLookedAt;
  for (const cells of [head, ...rows]) {
    element.insertRow().append(...cells);
  }
  return element;
}
