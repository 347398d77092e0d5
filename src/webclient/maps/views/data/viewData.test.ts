import { expect, test } from 'vitest';
import { oCG_SerieData, writeSeriesData } from '../../../chart/data/seriesData';
import { clsMapRegion } from '../../model/map';
import type { ViewPacket } from './grid';
import { getNodeSourceLevel_X } from './tree';
import { buildViewData } from './viewData';

type Row = readonly [path: string, ...values: (number | string)[]];

/** Of rows such as ["North/Tea", 5]. The value of a subtotal is written as "1*5". */
function packetOf(columns: readonly string[], rows: readonly Row[], more: ViewPacket = {}): ViewPacket {
  const series = columns.map((name, column) => {
    const texts = rows.map((row) => String(row[column + 1]));
    return Object.assign(new oCG_SerieData(), {
      name,
      dataValues: texts.map((text) => text.split('*').at(-1) ?? ''),
      dataTooltip: texts.map((text) => (text.includes('*') ? `subtotal_${text}` : text)),
      dataAlarmColor: `${rows.map((_, row) => (row === 0 ? '#00FF00' : '#')).join()}X${rows.map(() => '#').join()}`,
    });
  });
  return {
    srcPoints: rows.map(([path]) => path.replaceAll('/', '_DSep_')).join('_XWSSep_'),
    srcChartData: writeSeriesData(series),
    srcColID: columns.map((_, column) => column + 1).join('@'),
    ...more,
  };
}

const mapOf = (settings: Partial<clsMapRegion>) =>
  Object.assign(new clsMapRegion(), { colorSel: '#0000FF', colorIni: '#FFFFFF' }, settings);

test('members hang from their subtotals, also those of one name or of equal sums; what is worth 0 has no item', () => {
  const map = mapOf({ effect: 'TreeMap', iColAlarm: 2, bViewAlarms: false });
  const rows: Row[] = [
    ['North/Tea', 5, -2],
    ['North/Coffee', 0, 9],
    ['South/Tea', '', ''],
    ['South/Tea', 3, 4],
    ['North/', '1*5', '1*7'],
    ['South/', '1*5', '1*4'],
  ];
  const data = buildViewData(map, packetOf(['Sales', 'Profit'], rows));
  const members = getNodeSourceLevel_X(data, 0)?.map(({ desc, children }) => [
    desc,
    children?.map(({ desc, val, color, title }) => [desc, val, color, title]),
  ]);
  expect(members).toEqual([
    ['North', [['North_DSep_Tea', 5, null, '<b>Sales<br>North<br>Tea<br>5</b>']]],
    [
      'South',
      [
        ['South_DSep_Tea', null, '#0000FF', '<b>Sales<br>South<br>Tea<br></b>'],
        ['South_DSep_Tea', 3, null, '<b>Sales<br>South<br>Tea<br>3</b>'],
      ],
    ],
  ]);
  expect([map.valMin, map.valMax]).toEqual([-2, 9]);
});

test('groups of one name have their own members and sums, in whatever order the table has them', () => {
  const rows: Row[] = [
    ['Madrid/Tea', 5],
    ['Madrid/Total', '1*7'],
    ['Madrid/Tea', 9],
    ['Madrid/Total', '1*9'],
    ['Madrid/Total', '1*4'], // its members are folded away
    ['Madrid/Milk', 2],
  ];
  const srcPointsIDRow = ['13_XWSep_1', '13', '14_XWSep_1', '14', '15', '13_XWSep_2'].map((keys) => `1,3_0\t${keys}`);
  const packet = packetOf(['Sales'], rows, { srcPointsIDRow: srcPointsIDRow.join('_XWSSep_') });
  const data = buildViewData(mapOf({ effect: 'Tree' }), packet);
  const groups = getNodeSourceLevel_X(data, 0)?.map(({ val, children }) => [val, children?.map(({ val }) => val)]);
  expect(groups).toEqual([
    ['7', [5, 2]],
    ['9', [9]],
    ['4', undefined],
  ]);
});

test('the row that gathers what a rule hides stands beside the groups', () => {
  const rows: Row[] = [
    ['North/Tea', 5],
    ['North/Total', '1*5'],
    ['Others/ ', 40],
  ];
  const data = buildViewData(mapOf({ effect: 'TreeMap' }), packetOf(['Sales'], rows, { bVisibility: 1 }));
  const members = getNodeSourceLevel_X(data, 0)?.map(({ desc, val, title }) => [desc, val, title]);
  expect(members).toEqual([
    ['Others', 40, '<b>Sales<br>Others<br>40</b>'],
    ['North', 0, '<b>Sales<br>North<br>5</b>'],
  ]);
});

test.each([
  ['as in the table', '', '', ['10 b', '9 a'], ['North', 'East']],
  ['by name, where these are numbers', 1, 1, ['9 a', '10 b'], ['North', 'East']],
  ['by key', 2, 2, ['10 b', '9 a'], ['East', 'North']],
  ['by the number of the key', 3, 3, ['9 a', '10 b'], ['North', 'East']],
])('a heat map is sorted %s', (_, sCercasKeyDim, sCercasKeyAna, columns, rows) => {
  const bAlarmForeColor = '0' as unknown as 0; // as pages may write it
  const map = mapOf({ effect: 'HeatMap', sCercasKeyDim, sCercasKeyAna, bAlarmForeColor });
  const packet = packetOf(
    ['10 b', '9 a'],
    [
      ['North', 1, 2],
      ['East', 3, ''],
    ],
    { srcChartDataDesc: '10&XWSSep&9', srcChartDataKey: '10&XWSSep&9', srcPointsIDKey: '2_XWSSep_10' },
  );
  const { nodes } = buildViewData(map, packet);
  expect([map.colLabels, map.rowLabels?.map(({ text }) => text)]).toEqual([columns, rows]);
  const cells = nodes.map(({ title, color, col = 0, row = 0 }) => [title, color, columns[col - 1], rows[row - 1]]);
  expect(cells).toContainEqual(['<b>10 b<br>North<br>1', '#00FF00', '10 b', 'North']);
  expect(cells).toContainEqual(['<b>10 b<br>East<br>3', '#FFFFFF', '10 b', 'East']);
  expect(cells).toContainEqual(['<b>9 a<br>East<br>0', '#0000FF', '9 a', 'East']);
});

test('a Venn diagram counts the rows in which its columns have a value, without subtotals', () => {
  const rows: Row[] = [
    ['North/Tea', 0, 2, 1, '', 1, 1],
    ['North/Milk', 4, '', 1, '', 1, 1],
    ['North/', '1*4', '1*2', '1*2', '', '1*2', '1*2'],
  ];
  const { sets = [], overlaps = [] } = buildViewData(
    mapOf({ effect: 'Venn' }),
    packetOf(['A', 'B', 'C', 'D', 'E', 'F'], rows, { srcParam: 'first_XWSep_second' }),
  );
  expect(sets.map(({ label, size }) => `${label}${size}`)).toEqual(['A2', 'B1', 'C2', 'D0', 'E2']);
  expect(sets[1]).toMatchObject({ eas: 'second', color: '#CC0099' });
  expect(sets[0]?.title.split('<br>').slice(0, 3)).toEqual(['<b>A', '2 (4.0)', '1 50.0 % (0.0 0.0 %) in B']);
  expect(overlaps.slice(0, 3)).toEqual([
    { sets: [0, 1], size: 1 },
    { sets: [0, 2], size: 2 },
    { sets: [0, 3], size: 0 },
  ]);
});
