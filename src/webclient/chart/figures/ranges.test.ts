import { expect, test } from 'vitest';
import { changeDivisor } from '../../table/calculation/typedNumbers';
import * as codes from '../../table/model/codes';
import { newSeries } from './testSeries';
import { inTable, openTable, reopen } from './testShown';

const TABLES = 100;
const COLUMNS = [
  { nType: codes.NFT_Dimension, nKey: 1 },
  { nType: codes.NFT_Indicator, nKey: 11, sFormat: '0', sent: { is_divisor: true } },
];

test('rows stand in the ranges that people have typed for them, whatever the units', () => {
  for (let seed = Date.now(), last = seed + TABLES; seed < last; seed++) {
    const { pick, number } = newSeries(seed);
    const amounts = Array.from({ length: 6 }, number).sort((one, other) => one - other);
    const cuts = [pick([1, 2]), pick([3, 4, 5])];
    const nDivisor = pick([1, 10, 1000]);
    const bounds = cuts.map((cut) => ((amounts[cut - 1] ?? 0) + (amounts[cut] ?? 0)) / 2 / nDivisor);
    const look = { sRanges: `2_XWSep_${bounds.join('_')}_XWSep_1`, nDivisor, bShowColRanges: false };
    const rows = amounts.map((amount, place) => [`${place} ${place}`, amount]);
    const table = openTable(COLUMNS, look, rows, { aDims: ['1'], aIndTypes: [0] });
    const expected = [...amounts.keys()].flatMap((place) =>
      cuts.includes(place) ? ['range', `${place}`] : `${place}`,
    );
    const shown = () => inTable(table).map(([name = '']) => name.replace(/^\D.* .*/, 'range'));
    expect(shown(), `seed ${seed}`).toEqual([...expected, 'range', 'All']);
    changeDivisor(table, pick([1, 10, 1000]));
    reopen(table);
    expect(shown(), `seed ${seed}, in other units`).toEqual([...expected, 'range', 'All']);
  }
});
