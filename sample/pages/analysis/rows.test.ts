import { expect, test } from 'vitest';
import { RemoveHtmlNonChar } from '../../../src/webclient/common/requests/escapeCodes';
import { NFM_Comparative, NFV_Previous_Year } from '../../../src/webclient/table/model/codes';
import { amount, cost, customerGroup, memberTerm, region, units } from '../../business/cube';
import {
  type ColumnSettings,
  columnsIn,
  type TableSettings,
  tableIn,
  withColumns,
} from '../../dashboards/tableDefinition';
import { languages } from '../../server/language';
import type { PageRequest } from '../../server/request';
import { askedAnalysis, defined } from './asked';
import { pivotDates } from './pivots';
import { shownAnalysis } from './rows';
import { changedBy } from './words';

test('where years make columns, a saved calculated column keeps its name and its formula', () => {
  const calculated = changedBy(
    defined([region], [amount]),
    'CalcCol',
    '0_XWSep_1_XWSep_With tax_XWSep_{(2) Amount} * 1.21',
  );
  const pivoted = changedBy(calculated, 'PivPer', '_XWSep_5_XWSep_2023-01-01_XWSep_2024-01-01');
  const form = new URLSearchParams({ EASMD: RemoveHtmlNonChar(pivoted) });
  const { definition } = askedAnalysis({ form, headers: {} } as PageRequest);
  const { extra } = shownAnalysis(definition, languages[0]);
  expect(extra.match(/With tax@[^@]*@\d@\d@\{\(2\) Amount\} \* 1\.21@/g)).toHaveLength(2);
});

const CELLS = 12;
const VALUE = 5;
const PIVOTED = 2; // behind the regions and the column itself
type Pivots = [word: string, value: string];

/** The amounts by region, as the columns show them that pivots make of one with these settings. */
function amounts(date: string, column: ColumnSettings, [word, value]: Pivots, table: TableSettings = {}) {
  const month = defined([region], [amount], { oFI: date, oFF: date, ...table });
  const columns = withColumns(month, ([names, values]) => (names && values ? [names, values.with(column)] : []));
  const { rows, earlier } = shownAnalysis(changedBy(columns, word, value), languages[0]);
  const cells = rows.slice(1).map((row) => row[CELLS] as unknown[][]);
  return {
    shown: cells.map((row) => row.slice(PIVOTED).map((cell) => cell[VALUE])),
    compared: cells.map((_, row) =>
      Object.values(earlier)
        .slice(1)
        .map((series) => series[row + 1]?.aValues[0]),
    ),
  };
}

const members: Pivots = ['AddPiv', `4,${customerGroup.key}`];
const months = (...dates: string[]): Pivots => ['PivPer', `_XWSep_4_XWSep_${dates.join('_XWSep_')}`];
const febAndMar = months('2024-02-01', '2024-03-01');
const janAndFeb = months('2024-01-01', '2024-02-01');

test.each([
  { moved: -1, date: '2024-02-01', now: members, before: members },
  { moved: -12, date: '2023-03-01', now: members, before: members, table: { bShowRowTotalAbove: true } },
  { moved: -1, date: '2024-02-01', now: febAndMar, before: janAndFeb },
])('with pivots $now, columns moved by $moved months show what was then', ({ moved, date, now, before, table }) => {
  const { shown } = amounts(date, {}, before, table);
  expect(shown.flat()).toContainEqual(expect.any(Number));
  expect(amounts('2024-03-01', { nMovePeriods: moved }, now, table).shown).toEqual(shown);
  const comparison = { nMask: NFM_Comparative, nVariationType: moved === -12 ? NFV_Previous_Year : 0 };
  expect(amounts('2024-03-01', comparison, now, table).compared).toEqual(shown);
});

test('a range is set against the one before it, and an operand changes the values of both', () => {
  const [now, before] = [
    ['2024-02-01', '2024-03-01'],
    ['2023-12-01', '2024-01-01'],
  ].map(([oFI, oFF]) => ({ oFI, oFF, nOperandKey: 1 }));
  const { compared } = amounts('', { nMask: NFM_Comparative }, members, now);
  expect(compared).toEqual(amounts('', {}, members, before).shown);
  expect(amounts('', { nMovePeriods: -1 }, members, now).shown).toEqual(amounts('', {}, members, before).shown);
});

test.each([
  ['2024-03-01', '2024-03-01', 'MovePeriod', '1', '2024-03-01', '2024-03-01'],
  ['2022-01-01', '2022-01-01', 'MovePeriod', '-1', '2022-01-01', '2022-01-01'],
  ['2023-12-01', '2024-02-01', 'MovePeriod', '1', '2024-03-01', '2024-05-01'], // March has data
  ['2024-06-01', '2024-06-01', 'MovePeriod', '-1', '2024-05-01', '2024-05-01'], // on the way back to them
  ['2024-02-01', '2024-03-01', 'AddForePer', '', '2024-02-01', '2024-03-01'],
  ['2022-01-01', '2022-02-01', 'AddBackPer', '', '2022-01-01', '2022-02-01'],
])('from %s to %s, %s %s leads no further than there are data', (oFI, oFF, word, value, first, last) => {
  const moved = changedBy(defined([region], [amount], { oFI, oFF }), word, value);
  expect(tableIn(moved)).toMatchObject({ oFI: first, oFF: last });
});

test('what is copied or added beside a column leaves its rule for rows to it', () => {
  const ruled = changedBy(defined([region], [amount]), 'Visibility', '2,3,2@20000');
  const commands = {
    DuplicateAs: '2,11,0,3',
    CompPeriods: '2,1,',
    AddInd: '12',
    CalcCol: '0_XWSep_1_XWSep_Half_XWSep_1',
  };
  for (const [word, value] of Object.entries(commands)) {
    expect(columnsIn(changedBy(ruled, word, value)).map(({ nVisibility }) => nVisibility)).toEqual([0, 3, 0]);
  }
});

test('an added indicator counts what all others do, and not what only one of them counts', () => {
  const andalusia = memberTerm(region, 1);
  const both = defined([region], [amount, units]);
  const ofOne = withColumns(both, (columns) =>
    columns.map((column) => (column.settings.nId === 2 ? column.with({ sFilter: andalusia }) : column)),
  );
  const added = (definition: string) => columnsIn(changedBy(definition, 'AddInd', `${cost.key}`)).at(-1);
  expect(added(ofOne)).toMatchObject({ nKey: cost.key, sFilter: '' });
  expect(added(changedBy(both, 'FilterTable', `0_XWSep_${andalusia}`))).toMatchObject({ sFilter: andalusia });
});

test('a table of a dashboard shows each month between its dates, as it says in which order', () => {
  const table = { oFI: '2024-01-01', oFF: '2024-03-01', sPivots: '-1', bPivDateDesc: true };
  expect(pivotDates(table)).toEqual(['2024-03-01', '2024-02-01', '2024-01-01']);
});

test('values bring the colours of their alarms where the table shows these, and how they do against their goals', () => {
  const ALARM = 7;
  const BACKGROUND = 8;
  const COLOUR = 9;
  const KPI = 22;
  const looks = (table: TableSettings) => {
    const { rows } = shownAnalysis(defined([region], [amount], table), languages[0]);
    const values = rows.map((row) => (row[CELLS] as unknown[][])[1]);
    return [values[1], values[3], values.at(-1)];
  };
  const [below, above, total] = looks({});
  expect([ALARM, BACKGROUND, COLOUR].map((field) => below?.[field])).toEqual(['1', 'FEF3F2', 'B42318']);
  expect([ALARM, BACKGROUND, COLOUR].map((field) => above?.[field])).toEqual(['2', 'ECFDF3', '067647']);
  expect([ALARM, BACKGROUND, COLOUR].map((field) => total?.[field])).toEqual(['1', 'FEF3F2', 'B42318']);
  expect(total?.[KPI]).toEqual([
    ['Value', 246549],
    ['Goal', 264163],
    ['Status', -17614],
  ]);
  for (const hidden of [{ bShowAlarms: false }, { sAllowedAlarms: '2' }]) {
    expect(looks(hidden)[0]?.[COLOUR]).not.toBe('B42318');
  }
});
