/** What pages call of the masks by name. */
import { abbreviateNumber } from './abbreviation';
import { DateAsDateString, DateAsDateTimeString, DateFromDateString, DateFromDateTimeString } from './date-objects';
import { getDecimals, getNumDecimals, precisionRound } from './decimals';
import { checkExponentFormat } from './exponent-form';
import { formatDateTime } from './format-date-time';
import { formatNumber } from './format-number';
import { ReplaceInterFormat } from './language';
import { indexOfChar, removeChar } from './mask-pieces';
import { formatPositions } from './number-layout';
import { GetFormatDate } from './period-dates';
import {
  monthFromAbbr,
  monthFromName,
  privateUnformatDateTime,
  unformatDate,
  unformatDateTime,
} from './read-date-time';
import {
  formatString,
  formatStringRegExpStr,
  unformatString,
  unformatStringRegExpStr,
  validateFormat,
} from './text-masks';
import {
  NumberFromNumberString,
  privateUnformatNumber,
  unformatNumber,
  unformatNumberRegExpStr,
} from './unformat-number';

export const masks = {
  DateAsDateString,
  DateAsDateTimeString,
  DateFromDateString,
  DateFromDateTimeString,
  GetFormatDate,
  NumberAsNumberString: formatNumber,
  NumberFromNumberString,
  ReplaceInterFormat,
  abbreviateNumber,
  checkExponentFormat,
  formatDateTime,
  formatNumber,
  formatPositions,
  formatString,
  formatStringRegExpStr,
  getDecimals,
  getNumDecimals,
  indexOfChar,
  monthFromAbbr,
  monthFromName,
  precisionRound,
  privateUnformatDateTime,
  privateUnformatNumber,
  removeChar,
  unformatDate,
  unformatDateTime,
  unformatNumber,
  unformatNumberRegExpStr,
  unformatString,
  unformatStringRegExpStr,
  validateFormat,
};
