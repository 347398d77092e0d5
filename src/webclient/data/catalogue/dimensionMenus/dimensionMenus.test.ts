import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { getMenuDescAtts, getMenuDescToolBar } from './dimensionMenu';
import { OnlyDimsPresents, PopDimsPresents } from './offered';
import { getOrderAtts, getOrderDims } from './ordering';

/** Fills cube 3 with dimensions from key 1, each written "group/name". */
function catalogue(...dimensions: string[]): void {
  page.aDimKeys[3] = dimensions.map((_, index) => index + 1);
  page.aDimGroups[3] = dimensions.map((dimension) => dimension.split('/')[0] ?? '');
  page.aDimNames[3] = dimensions.map((dimension) => dimension.split('/')[1] ?? '');
}

/** Without the icons. */
function plain(labels: unknown): unknown {
  return Array.isArray(labels) ? labels.map(plain) : String(labels).replace(/_XWSep_.*/, '');
}

beforeEach(() => Object.assign(window, { bHaveColWithPeriodTable: false }));

test('dimensions are ordered by group and name', () => {
  catalogue('B/x', 'B/y', 'A/z', '/w');
  const order = (...keys: (string | number)[]) => getOrderDims([keys, 'other'], 3);
  expect(order(1, '2', 3, 4, 99)).toEqual([[4, 3, 1, 2]]);
  expect(order(999999999, 1, 3)).toEqual([[999999999, 3, 1]]);
  expect(order(99), 'there is nothing to order').toEqual([[99], 'other']);
  expect(getOrderAtts([1, 4], 3, [7, 8], ['a', 'b'], ['B', ''])).toEqual(['I8', 'D4', 'I7', 'D1']);
  Object.assign(parent, { cf_USE_ORIGINAL_DIM_ORDER: true });
  expect(order(4, 3, 1)).toEqual([[1, 3, 4]]);
  Object.assign(parent, { cf_USE_ORIGINAL_DIM_ORDER: false });

  catalogue('/b', '/b', '/a');
  expect(order(1, 2, 3), 'equal texts change places').toEqual([[3, 2, 1]]);
});

test('a menu leaves out what the table shows and what the analysis forbids', () => {
  expect(PopDimsPresents([1, 12, '15', 125], '12,15')).toEqual([1, 125]);
  expect(OnlyDimsPresents([1, 2])).toEqual([1, 2]);
  Object.assign(window, { nDims: 2, LMK2: [['2', 3]] });
  expect(OnlyDimsPresents([1, 2, 3])).toEqual([2, 3]);
});

test('groups are submenus, and hierarchies are submenus in them', () => {
  catalogue('/Product', 'Geo.Country/Land', 'Geo.City/Town', 'Geo.City/Street', 'Geo/Area', 'Geo.Sea/Coast');
  const keys = [1, '2', 99, 3, 4, 5, 6];
  const [, labels] = getMenuDescToolBar(keys, 3, 0, 0);
  expect(plain(labels)).toEqual([
    'Add Dimension',
    'Product',
    ['Geo', ['Country', 'Land'], ['City', 'Town', 'Street']],
    ['Geo', 'Area'],
    ['Geo', ['Sea', 'Coast']],
  ]);
  expect(keys[0]).toEqual(['DIM,1', [['DIM,2'], ['DIM,3', 'DIM,4']], ['DIM,5'], [['DIM,6']]]);
});

test('a pivot dimension can be taken away, and dates can be one', () => {
  catalogue('/Region', '/Product');
  const menu = (pivots: number, isChronological: boolean): [unknown, unknown] => {
    const keys = [1];
    const [, labels] = getMenuDescToolBar(keys, 3, 1, pivots, isChronological);
    return [plain(labels), keys[0]];
  };
  expect(menu(1, false)).toEqual([
    ['Add Pivot Dimension', 'Delete Pivot Dimension', '---', 'Date Pivot', '---', 'Region'],
    ['DPD,', -1, 'PDD,', -1, 'PIV,1'],
  ]);
  Object.assign(window, { bHaveColWithPeriodTable: true });
  expect(menu(2, true)).toEqual([
    ['Add Pivot Dimension', '_XWSReplaceML_Subtotal', '---', 'Delete Pivot Dimension', '---', 'Region'],
    ['DPS,', -1, 'DPD,', -1, 'PIV,1'],
  ]);
});

test('without a dimension there is only a title', () => {
  for (const [key, labels] of [
    [-1, ['Dimensions']],
    [-101, ['Dimensions', 'Collapse']],
  ] as const) {
    const keys = [key];
    expect(getMenuDescToolBar(keys, 3, -1, 0)).toEqual([0, labels]);
    expect(keys).toEqual([key]);
  }
});

test('attributes of indicators stand among the dimensions', () => {
  catalogue('Time/Season');
  Object.assign(page, { aAttrIndsK: [7], aAttrIndsN: ['Age'], aAttrIndsG: ['Time'] });
  const keys = ['D1', 'I7'];
  const [, labels] = getMenuDescAtts(keys, 3);
  expect(plain(labels)).toEqual(['Add Dimension', ['Time', 'Season', 'Age']]);
  expect(keys[0]).toEqual([['DIM,1', 7]]);
});
