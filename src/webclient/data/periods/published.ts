/** What pages offer by name of periods and their dates. */
import {
  GetAbrMonthDate,
  GetMonthDate,
  getWeek,
  IsBimester,
  IsQuarter,
  IsSemestral,
  IsTrimestral,
  IsValidDate,
  sDate,
  sortNumber2,
} from './calendarDates';
import { getPeriodDescription } from './description';
import { formatDate } from './periodValue';

export const periods = {
  GetAbrMonthDate,
  GetMonthDate,
  IsBimester,
  IsQuarter,
  IsSemestral,
  IsTrimestral,
  IsValidDate,
  formatDate,
  getPeriodDescription,
  getWeek,
  sDate,
  sortNumber2,
};
