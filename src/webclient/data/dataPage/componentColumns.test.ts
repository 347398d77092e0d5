/*
 * Checks how a component's columns are matched to the page's columns and to the cells of its rows.
 * Each case fills the page, then passes the component's keys through `ask`, which turns the
 * parallel lists of `getColsInfoGJD` into one object with names. Cells count members first and
 * values after them.
 */
import { expect, test } from 'vitest';
import { type ColumnKeys, getColsInfoGJD } from './componentColumns';
import { fillDataPage } from './testPage';

// The full names of dimensions are asked of the surrounding page; without this function they would
// come out as null.
Object.assign(parent, { getDimFName: (cube: number, dimension: string) => `[${cube}].[${dimension}]` });

/** What a component asks for, and the cells that its columns read. */
function ask(dimensions: string, indicators: string, keys: ColumnKeys = []) {
  const [numbers, result, shown, groupedBy, slots, infos, values, names, ids, dates] = getColsInfoGJD(
    dimensions,
    indicators,
    keys,
    3,
  );
  // Slots lead to cells only through `result`, which may have gaps, so the two are compared
  // together.
  const cells = slots.map((slot) => result[slot]);
  return { numbers, ids, shown, groupedBy, cells, types: infos.map(({ type }) => type), values, names, dates };
}

test('a component finds its dimensions in its own order, and indicators in that of the page', () => {
  fillDataPage([]);
  const keys: ColumnKeys = [
    { Dim_1: 4, Dim_2: 5, Ind_11: [6, 8], Ind_12: [7] },
    { Dim_1: 'a', Dim_2: 'b', Ind_11: ['c', 'e'], Ind_12: ['d'] },
  ];
  // Dimension 9 is unknown and drops out. Both columns of indicator 11 share cell 2, as there are
  // no dates to tell them apart.
  expect(ask(',2,9,1,', ',12,11,', keys)).toEqual({
    numbers: [5, 4, 6, 8, 7],
    ids: ['b', 'a', 'c', 'e', 'd'],
    shown: ['2', '1'],
    groupedBy: [1, 0],
    cells: [0, 1, 2, 2, 3],
    types: [4, 4, 1, 1, 1],
    values: [2, 3],
    names: ['[3].[1]', '[3].[2]'],
    dates: [],
  });
  // Blank dimensions show no member but still give the full names, while "," gives none.
  expect(ask('', '')).toMatchObject({ groupedBy: [], cells: [0], values: [2], names: ['[3].[1]', '[3].[2]'] });
});

test('where rows start with their period, an indicator has a cell for each date', () => {
  fillDataPage([], { aDims: ['1'], bTendencia: 1 });
  const keys: ColumnKeys = [
    { Per_4: 0, Dim_1: 1, Ind_11: [2], Ind_12: [3, 4] },
    {},
    { Ind_11: ['March', 'February', 'January'], Ind_12: ['March', 'January'] },
  ];
  // Indicator 11 has one column but three dates, so it takes cells 2 to 4 and indicator 12 starts
  // at 5.
  expect(ask('1,-1', ',11,12,', keys)).toMatchObject({
    groupedBy: [1],
    cells: [0, 1, 2, 5, 6],
    types: [4, 5, 1, 1, 1],
    values: [2, 2, 2, 3, 3],
    names: [null, '[3].[1]'],
    dates: ['March', 'February', 'January', 'March', 'January'],
  });
  expect(ask(',', ',12,', keys)).toMatchObject({ types: [5, 1, 1], names: [] });
  expect(ask('1', ',11,'), 'a list of members asks for no date').toMatchObject({ values: [2], dates: [] });
});

test('compound columns stand after the weights and go by their formulas', () => {
  fillDataPage([], { aIndTypes: [1, 0], aCompFormulas: ['x', '', 'y'] });
  const keys: ColumnKeys = [{ Ind_0: [8, 9] }, {}, {}, { Ind_0: ['z', 'y'] }];
  // Only "y" is in both lists: second in the component's, hence number 9, and third in the page's,
  // hence column 5 + 2 = 7.
  expect(ask('1', ',12,0,', keys)).toMatchObject({ numbers: [9], cells: [0, 1, 2], types: [4, 1, 3], values: [3, 7] });
});
