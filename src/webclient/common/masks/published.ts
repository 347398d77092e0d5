/** What pages call of the masks by name. */
import { abbreviateNumber } from './abbreviation';
import { DateAsDateString, DateAsDateTimeString, DateFromDateString, DateFromDateTimeString } from './dateObjects';
import { getDecimals, getNumDecimals, precisionRound, roundPHP } from './decimals';
import { checkExponentFormat } from './exponentForm';
import { formatDateTime } from './formatDateTime';
import { formatNumber } from './formatNumber';
import { ReplaceInterFormat } from './language';
import { indexOfChar, removeChar } from './maskPieces';
import { formatPositions } from './numberLayout';
import { GetFormatDate } from './periodDates';
import {
  monthFromAbbr,
  monthFromName,
  privateUnformatDateTime,
  unformatDate,
  unformatDateTime,
  unformatDateTimeRegExpStr,
} from './readDateTime';
import {
  formatString,
  formatStringRegExpStr,
  unformatString,
  unformatStringRegExpStr,
  validateFormat,
} from './textMasks';
import {
  NumberFromNumberString,
  privateUnformatNumber,
  unformatNumber,
  unformatNumberRegExpStr,
} from './unformatNumber';

/**
 * Most entries are shorthand, so renaming an imported function also renames the key that callers
 * use. `NumberAsNumberString` and `formatNumber` are one function under two names and change
 * together. The two roundings aren't interchangeable: for -2.5 without decimals, `precisionRound`
 * gives -2 and `roundPHP` gives -3. Likewise `unformatDateTime` returns one joined text, while
 * `privateUnformatDateTime` returns six separate fields. `formatPositions` returns a plain list
 * whose order is its contract, so a new value can go nowhere but at its end.
 */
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
  roundPHP,
  unformatDate,
  unformatDateTime,
  unformatDateTimeRegExpStr,
  unformatNumber,
  unformatNumberRegExpStr,
  unformatString,
  unformatStringRegExpStr,
  validateFormat,
};
