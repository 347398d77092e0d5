/** What pages with dates to set offer by name: the calendar, and the menus of date fields. */
import { cancel } from '../../common/dialogs/answering';
import { popCalendar } from '../calendar/calendar';
import { hideCalendarDiv, showCalendarDiv } from '../calendar/popup';
import { showPopMenu, showPopMenuCalOpts } from './choiceMenu';
import { setInputDateHTM } from './dateField';

export const periodMenus = {
  cancelDates: cancel,
  hideCalendarDiv,
  popCalendar,
  setInputDateHTM,
  showCalendarDiv,
  showPopMenu,
  showPopMenuCalOpts,
};
