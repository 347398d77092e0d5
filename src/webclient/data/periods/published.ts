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
  getWeek,
  sDate,
  sortNumber2,
};
