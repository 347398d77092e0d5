/*
 * Pins down the texts that `_getName` and `_getCalcPivoteDesc` build from a column's fields.
 * `column` lays the given values over a new column named Sales, so what a case leaves out keeps
 * its default. Those defaults matter: without `nPivots` a clone is named like one made by the
 * server, and without `TempPK` date tokens stay as written.
 */
import { expect, test } from 'vitest';
import { page } from '../../../../page';
import { NFM_Alarm, NFM_Average, NFM_Previous_Periods, NFT_Row_Indicator, NFV_80_20, NFV_Alarm } from '../codes';
import { cJovrelTableColumn } from '../column';

const column = (values: Partial<cJovrelTableColumn>) =>
  Object.assign(new cJovrelTableColumn(), { sName: 'Sales' }, values);

// The name stands at index 1. Alarm 8 has no entry, so its case expects no suffix.
page.aProperties = { 7: [0, 'Late', '', '', 0, 0, false, false, false, ''] };

test('a header says what values are seen as, which rows are shown and the period', () => {
  const cases: [Partial<cJovrelTableColumn>, string][] = [
    [{ nMask: NFM_Average, nVisibility: NFV_80_20 }, 'Sales<BR>(Average)<BR>(80/20 Rule)'],
    [{ nMask: NFM_Alarm, nVisibility: NFV_Alarm, nAlarm: 7 }, 'Sales<BR>(Late)<BR>[Late]'],
    [{ nMask: NFM_Alarm, nAlarm: 8 }, 'Sales'],
    [{ nMask: NFM_Previous_Periods, nPreviousPeriods: 3 }, 'Sales<BR>(Previous periods - 3)'],
    [{ nMask: NFM_Previous_Periods, nPreviousPeriods: 0 }, 'Sales<BR>(Previous periods)'],
    [{ nPeriodKey: 4, dFechaIni: '2024-01-01', periodTitle: 'Jan 2024' }, 'Sales Jan 2024'],
    [{ nMask: NFM_Average, bShowPeriodTitle: false, sOpName: 'Sum' }, 'Sales<BR>(Sum)'],
    [{ sName: 'Net_XWEnter_sales' }, 'Net<BR>sales'],
  ];
  for (const [values, text] of cases) expect(column(values)._getName()).toBe(text);
});

test('names hold the dates of the period, the earlier one first', () => {
  // The begin lies after the end, so `_AddDateBegin` swaps them; dates in this form compare
  // correctly as strings.
  const period = { TempPK: 4, TempFI: '2024-03-01', TempFF: '2024-01-01' };
  const cases: [string, string][] = [
    ['Since @date_begin(MM/YYYY) on', 'Since 01/2024 on'],
    ['@DATE_BEGIN to @FECHA_FIN (MM)', '2024-01-01 to 03'],
    ['@DATE_END (net', '2024-03-01net'],
  ];
  // In the last case the bracket never closes: the token swallows the space and the bracket, falls
  // back to YYYY-MM-DD and leaves "net" right behind the date.
  for (const [sName, text] of cases) expect(column({ ...period, sName })._getName()).toBe(text);
  expect(column({ sName: '@DATE_BEGIN' })._getName()).toBe('@DATE_BEGIN');
  const rowNames = column({ ...period, sName: '@DATE_END', nType: NFT_Row_Indicator });
  // While `bSetHFormatDate` is off, row names get their dates in kind 2 but not in kind 1.
  expect([1, 2].map((kind) => rowNames._getName(true, false, '', kind as 1 | 2))).toEqual(['@DATE_END', '2024-03-01']);
});

test('a pivot clone is named by its members', () => {
  const clone = column({ nPivots: 2, aPivotDesc: ['Spain', 'Tea'], periodTitle: 'Jan' });
  const sent = column({ aPivotDesc: ['Spain', ''], sPivotKey: '3\t' });
  expect(clone._getName(true, true)).toBe('Sales<BR>Spain<BR>Tea');
  expect(clone._getName(true, true, 'NoFirst')).toBe('<BR>Spain<BR>Tea');
  expect(clone._getName(true, true, 'OnlyLastWP')).toBe('Tea Jan');
  expect(sent._getName(false, true)).toBe('Sales');
  // The empty second member is dropped, so no separator trails.
  expect(sent._getName(false, true, 'allElements')).toBe('Sales Spain');
  expect(sent._getName(false, true, 'allElementsCalc')).toBe('Sales [Spain]');
});

test('formulas find a clone by its members, its periods and its totals', () => {
  const clone = column({ nPivots: 2, sPivotKey: '2024-01-15\tXylarColPivTotal', aPivotDesc: ['January', '\u00ff'] });
  // The key has no hour, so the mask "YYYY-MM-DD hh" leaves a space behind the day.
  expect(clone._getCalcPivoteDesc('-1,5')).toBe('2024-01-15 \u001eTotal');
  expect(clone._getCalcPivoteDesc('-1,5', true)).toBe('January\u001eTotal');
});
