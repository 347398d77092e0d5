import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { getDashInfo, getScsInf, getScsName, setDashName } from './dashboards';

beforeEach(() => {
  Object.assign(page, {
    aEscKeys: [12, 13, 20],
    aEscGroupKeys: [1, 1, 2],
    aEscNames: ['Sales', 'Tea &amp; coffee', 'Costs'],
    aEscGroupNames: ['Shops', '', 'Office'],
    aUserGroups: [4, 5],
    aEscKeysGP: { 4: [40], 5: [30, 31] },
    aEscNamesGP: { 4: ['Rent'], 5: ['Stock', 'A &amp; B'] },
    aEscGroupNamesGP: { 4: [''], 5: ['Partners', ''] },
  });
});

test('a dashboard is found in the own groups, then in those of the user groups', () => {
  expect(getDashInfo('13')).toEqual(['Shops', 'Tea & coffee']);
  expect(getDashInfo(31)).toEqual(['Partners', 'A &amp; B']);
  expect(getDashInfo(40), 'in the group that the list before ends with').toEqual(['Office', 'Rent']);
  expect(getDashInfo(99)).toEqual(['', '']);
  expect(getScsName(13)).toBe('Tea &amp; coffee');
  expect(getScsInf(13)).toBe('ScsKey:13, ScsName:Tea &amp; coffee, ScsGpoKey:1, ScsGpoName:Shops');
  expect(getScsInf('13')).toBe('');
});

test('a new name reaches the open dashboard, where its list has the dashboard at the same place', () => {
  const frame = document.createElement('iframe');
  frame.name = 'mainFrame';
  document.body.append(frame);
  const open = { setDashName, aEscKeys: [12, 20], aEscNames: ['Sales', 'Costs'] };
  Object.assign(frame.contentWindow ?? {}, open);
  setDashName(12, 'Turnover');
  setDashName(20, 'Expenses');
  expect(page.aEscNames).toEqual(['Turnover', 'Tea &amp; coffee', 'Expenses']);
  expect(open.aEscNames).toEqual(['Turnover', 'Costs']);
});
