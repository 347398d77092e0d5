/** The dates of periods that the server lists one by one, such as seasons. */

import { page } from '../../../../page';
import { specialhtmltochars } from '../../../common/markup';
import type { Key } from '../../../data/catalogue/cubes';
import { twoDigits } from '../../../data/periods/calendarDates';
import type { TreeNodeRow } from '../node/nodeRow';
import { dateRow, dateWriter, type PeriodBranch, partRow } from './branch';
import { type ListedDates, WEEK } from './catalogue';

export function listedRows(branch: PeriodBranch): TreeNodeRow[] | undefined {
  const { part, year, month, type } = branch;
  const dates = page.aDateInfo[branch.period];
  const ofYear = dates?.[year];
  if (part === 'period') {
    const write = dateWriter(branch, 'year');
    const letter = type === WEEK ? 'W' : 'Y';
    return rowsOf(branch, 'YEAR', dates, dates?.Y, (key) => partRow(branch, write(`${key}0101`), letter + key));
  }
  if (part === 'Y') {
    const write = dateWriter(branch, 'month');
    return rowsOf(branch, 'MONTH', ofYear, ofYear?.M, (key) =>
      partRow(branch, write(`${year}${twoDigits(key)}01`), `M${key}`),
    );
  }
  if (part === 'W') return ofYear?.I && rowsOf(branch, 'WEEK', ofYear, ofYear.M);
  if (part === 'D') return undefined;
  const ofMonth = ofYear?.[month];
  const write = dateWriter(branch, 'day');
  return rowsOf(branch, 'DAY', ofMonth, ofMonth?.D, (key) =>
    partRow(branch, write(`${year}${twoDigits(month)}${twoDigits(key)}`), `D${key}`),
  );
}

/** What the server has a name for is a date. The rest opens. */
function rowsOf(
  branch: PeriodBranch,
  word: string,
  dates: ListedDates | undefined,
  entries: readonly Key[] | undefined,
  divided: (key: Key) => TreeNodeRow = (key) => dateRow(branch, word, String(key), key),
): TreeNodeRow[] | undefined {
  const names = dates?.I;
  if (!names) return entries?.map(divided);
  return entries?.map((entry, index) => dateRow(branch, word, specialhtmltochars(String(entry)), names[index] ?? ''));
}
