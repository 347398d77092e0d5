import { expect, test } from 'vitest';
import { english } from '../../src/webclient/common/texts/english';
import { MONTHLY, periodAt, spanning, YEARLY } from '../business/periods';
import { periodsOfColumn } from './columnPeriods';
import { spanOf } from './periodRange';
import { comparison } from './tableCommands';

const SO_FAR = '0';
const YEAR_BEFORE = '2';
const SO_FAR_THEN = '3';

test.each([
  { compared: YEAR_BEFORE, first: '2024-04-01', title: 'Apr 2023' }, // April has no data yet
  { compared: SO_FAR, first: '2024-02-01', last: '2024-03-01', title: 'Jan 2024 - Mar 2024' },
  { compared: SO_FAR, first: '2024-01-01', title: 'Jan 2024' },
  { compared: SO_FAR, kind: YEARLY, first: '2024-01-01', title: '2024' },
  { compared: SO_FAR_THEN, first: '2022-03-01', title: 'Jan 2021 - Mar 2021' }, // nor had that year
])('a column is about $title where its table begins with $first', (each) => {
  const { compared, kind = MONTHLY, first, last = first, title } = each;
  const period = spanning(periodAt(kind, first), periodAt(kind, last));
  expect(spanOf(periodsOfColumn({ period }, comparison(compared)).shown, english)).toBe(title);
});
