/*
 * Checks how chosenOn turns a posted form into a period and a filter, without a server or a
 * dashboard.
 */
import { expect, test } from 'vitest';
import { languages } from '../server/language';
import { chosenOn } from './view';

// The year's last month is December; for 2024 the nearest month with data is March.
test('a dashboard about a month shows the last one of the year that was open before', () => {
  const dateAfter = (year: string) => {
    const form = new URLSearchParams({ paramDate_1_PK: '5', paramDate_1: `${year}-01-01` });
    return chosenOn(form, languages[0], { showsMonths: true }).date;
  };
  expect(['2023', '2024'].map(dateAfter)).toEqual(['2023-12-01', '2024-03-01']);
});

// The second dimension has nothing ticked, so levels names only the first.
test('what is ticked in a list over several dimensions filters the dashboard', () => {
  const madrid = '[Region].[RegionKey].[13]';
  const form = new URLSearchParams({ 'paramDim_3_1,2': `DIC ${madrid}_XWSep_XWSREMOVE` });
  expect(chosenOn(form, languages[0])).toMatchObject({ filter: madrid, levels: '1' });
});
