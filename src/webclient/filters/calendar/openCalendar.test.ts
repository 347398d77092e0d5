import { beforeEach, expect, test, vi } from 'vitest';
import { page, type StagePage } from '../../../page';
import { whenEscaped } from '../../common/dialogs/escape';
import { dateText } from './dateText';
import { popCalendar } from './openCalendar';

const answer = vi.fn();

beforeEach(() => {
  answer.mockClear();
  document.body.innerHTML = '<button>Other</button><div id="CAL1"></div>';
});

/** Its rows as a person reads them. */
function rows(parent = '#calendarDiv1'): string[] {
  return Array.from(document.querySelectorAll<HTMLTableRowElement>(`${parent} tr`), ({ cells }) =>
    Array.from(cells, (cell) => cell.textContent || '-').join(' '),
  );
}
function press(text: string, parent = '#calendarDiv1'): void {
  const buttons = document.querySelectorAll<HTMLElement>(`${parent} button`);
  Array.from(buttons)
    .find((button) => button.textContent === text || button.querySelector('img')?.alt === text)
    ?.click();
}
const isOpen = () => document.getElementById('calendarDiv1')?.style.visibility === 'visible';

test('it opens on the month of a date and gives the day that is picked', () => {
  popCalendar(new MouseEvent('click'), answer, '2024-03-05 00:00', 300, 20, 'paramDate_1');
  expect(rows().slice(1, 4)).toEqual(['Sun Mon Tue Wed Thu Fri Sat', '- - - - - 1 2', '3 4 5 6 7 8 9']);
  expect(document.querySelector('.calendar_today')?.textContent).toBe('5');
  press('9');
  expect([isOpen(), answer.mock.calls]).toEqual([false, [['2024-03-09', 'paramDate_1']]]);
});

test('a page says when weeks begin, maybe as a text', () => {
  const head = ['0', '1'].map((setting) => {
    Object.assign(page, { bMondayFirst: setting });
    popCalendar(null, answer, '2024-03-05');
    return rows().slice(1, 3);
  });
  expect(head).toEqual([
    ['Sun Mon Tue Wed Thu Fri Sat', '- - - - - 1 2'],
    ['Mon Tue Wed Thu Fri Sat Sun', '- - - - 1 2 3'],
  ]);
  page.bMondayFirst = false;
});

test('in the designer calendars are only looked at, but menus ask for days there too', () => {
  page.bDesigner = true;
  const isUsable = () => document.querySelector<HTMLElement>('#calendarDiv1 table')?.inert === false;
  popCalendar(null, answer, '2024-03-05');
  expect(isUsable()).toBe(false);
  popCalendar(null, answer, '2024-03-05', 300, 20, 'paramDate_1');
  expect(isUsable()).toBe(true);
  page.bDesigner = false;
});

test.each([
  ['2024-01-31', '<', 'December 2023', 31],
  ['2023-12-31', '>', 'January 2024', 31],
  ['2023-02-28', '>>', 'February 2024', 29],
  ['2101-02-01', '<<', 'February 2100', 28],
])('from %s, "%s" leads to %s', (date, step, month, days) => {
  popCalendar(null, answer, date);
  press(step);
  const shown = Array.from(document.querySelectorAll('select'), ({ selectedOptions }) => selectedOptions[0]?.text);
  expect([shown.join(' '), document.querySelectorAll('.calendar_day, .calendar_today').length]).toEqual([month, days]);
});

test('a click on nothing or Escape closes it, but not the click that opens it or one that shows another month', () => {
  const other = document.querySelector('button');
  const open = () => popCalendar(null, answer, '2024-03-05');
  other?.addEventListener('click', open, { once: true });
  other?.click();
  press('<');
  expect(isOpen()).toBe(true);
  document.querySelector<HTMLElement>('#calendarDiv1 td:empty')?.click();
  expect(isOpen()).toBe(false);
  open();
  other?.click();
  expect(isOpen()).toBe(true); // the end of the press that opened it
  other?.click();
  expect(isOpen()).toBe(false);
  const tapInMenu = (event: Event) => {
    event.preventDefault();
    open();
  };
  other?.addEventListener('touchend', tapInMenu, { once: true });
  other?.dispatchEvent(new TouchEvent('touchend', { cancelable: true }));
  other?.click();
  expect(isOpen(), 'no click had followed').toBe(false);
  open();
  document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  expect([isOpen(), answer.mock.calls]).toEqual([false, []]);
});

test('on the page of a dialog, Escape closes the calendar first, and then the dialog', () => {
  const cancel = vi.fn();
  whenEscaped(window as unknown as StagePage, cancel);
  popCalendar(null, answer, '2024-03-05');
  const press = () => document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  press();
  expect([isOpen(), cancel.mock.calls.length]).toEqual([false, 0]);
  press();
  expect(cancel).toHaveBeenCalledOnce();
});

test('in an element of the page it stays, and finds months by year and decade', () => {
  popCalendar(null, answer, '2024-03-05', null, null, '', 'CAL1', 'background-color:#103050;color:#fff', '', 'e07020');
  press('March 2024', '#CAL1');
  press('2024', '#CAL1');
  expect(rows('#CAL1')).toEqual(['< 2019-2030 >', '2019 2020 2021 2022', '2023 2024 2025 2026', '2027 2028 2029 2030']);
  press('<', '#CAL1');
  expect(rows('#CAL1')[0]).toBe('< 2009-2020 >');
  press('2012', '#CAL1');
  press('Feb', '#CAL1');
  press('29', '#CAL1');
  press('>', '#CAL1');
  press('<', '#CAL1');
  expect(answer.mock.calls).toEqual([['2012-02-29', '']]);
  expect(document.querySelector('#CAL1 .new_calendar_today')?.textContent).toBe('29');
});

test.each([
  ['YYYY-MM-DD', '2005-03-02'],
  [undefined, '02-Mar-05'],
  ['DDDD, d MMMM Y', 'Wednesday, 2nd March 5'],
  ['D/M hh:mm:ss tt H h t', '2/3 12:07:09 PM 12 12 P'],
])('the mask %s writes %s', (mask, text) => {
  expect(dateText(new Date(2005, 2, 2, 12, 7, 9), mask)).toBe(text);
});
