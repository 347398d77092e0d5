/** The calendar in which a person picks a day: it pops up at a press, or stands in an element of the page. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { isDesigning } from '../../common/pageKind';
import { dateText } from './dateText';
import { showDays } from './daysAndMonths';
import { type CalendarLook, readLook } from './look';
import { hideCalendarDiv, placeCalendar, popupLayer, showCalendarDiv } from './popup';

declare module '../../../page' {
  interface PageState {
    /** The calendar that popped up last, and those in elements of the page, by the ids of these. */
    calendar_inst: Calendar | null;
    aCalendar_inst: Record<string, Calendar>;
  }
}
page.calendar_inst ??= null;
page.aCalendar_inst ??= {};

export interface Calendar {
  /** The chosen day. */
  selected: Date;
  element: HTMLElement;
  /** It stands in the page and stays. */
  isEmbedded: boolean;
  /** In the designer a calendar shows only how it looks, unless a menu has opened it for one of the page's fields. */
  isLookedAt: boolean;
  look: CalendarLook;
  pick(day: Date): void;
  /** Shows another month, or something to find one by. */
  show(view: HTMLElement): void;
}

/**
 * Opens a calendar on a day, "2024-03-05", or on today. The answer gets the picked day in the same form, and the tag.
 * With the id of an element it stands in that, in a look of its own; else it pops up at the press or at a point of the
 * window.
 */
export function popCalendar(
  press: MouseEvent | null | undefined,
  answer: (date: string, tag: string) => void,
  date?: string | null,
  x?: number | null,
  y?: number | null,
  tag = '',
  elementId?: string | null,
  ...look: Parameters<typeof readLook>
): void {
  const own = elementId ? GetElementWithId(elementId) : null;
  const calendar: Calendar = {
    selected: dayIn(date),
    element: own ?? popupLayer(),
    isEmbedded: own !== null,
    isLookedAt: isDesigning() && (own !== null || !tag),
    look: readLook(...look),
    pick(day) {
      if (own) this.selected = day;
      else hideCalendarDiv();
      answer(dateText(day, 'YYYY-MM-DD'), tag);
    },
    show(view) {
      const controls = () => Array.from(this.element.querySelectorAll<HTMLElement>('button, select'));
      const focused = controls().indexOf(document.activeElement as HTMLElement);
      this.element.replaceChildren(view);
      controls()[focused]?.focus({ preventScroll: true }); // the same step leads on to the month after
      if (!own) placeCalendar(x ?? press?.clientX ?? 0, y ?? press?.clientY ?? 0);
    },
  };
  if (own) page.aCalendar_inst[own.id] = calendar;
  else page.calendar_inst = calendar;
  showDays(calendar, calendar.selected.getFullYear(), calendar.selected.getMonth());
  if (!own) showCalendarDiv();
}

/** A time may follow. */
function dayIn(date: string | null | undefined): Date {
  const [year, month, day] = (date ?? '').split(' ', 1)[0]?.split('-').map(Number) ?? [];
  return year && month && day ? new Date(year, month - 1, day) : new Date();
}
