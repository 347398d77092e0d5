/** What pages with dates to set offer by name: the calendar, and the menus of date fields. */
import { cancel } from '../../common/dialogs/answering';
import { popCalendar } from '../calendar/openCalendar';
import { hideCalendarDiv, showCalendarDiv } from '../calendar/popup';
import {
  applyChoiceOption,
  prompt,
  SetPromptModalValues,
  setDate1,
  setDate2,
  setParamDateIDIM,
  showCalendar,
  showPopMenu,
  showPopMenuCalOpts,
} from './choiceMenu';
import { setInputDateHTM } from './dateField';

export const dateFields = {
  SetPromptModalValues,
  applyChoiceOption,
  cancelDates: cancel,
  hideCalendarDiv,
  popCalendar,
  prompt,
  setDate1,
  setDate2,
  setInputDateHTM,
  setParamDateIDIM,
  showCalendar,
  showCalendarDiv,
  showPopMenu,
  showPopMenuCalOpts,
};
