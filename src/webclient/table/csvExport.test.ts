import { afterEach, expect, test, vi } from 'vitest';
import { NFM_Comparative, NFT_Dimension, NFT_Indicator, NFT_Property } from './model/codes';
import type { cJovrelTable } from './model/table';
import { addRow, tableOf } from './model/testTable';

afterEach(() => vi.restoreAllMocks());

async function exported(table: cJovrelTable): Promise<string> {
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => {});
  table._ExportCSV();
  const link = click.mock.contexts[0] as HTMLAnchorElement;
  expect(link.download).toBe('eas_export.csv');
  const bytes = new Uint8Array(await (await fetch(link.href)).arrayBuffer());
  expect(Array.from(bytes.slice(0, 3))).toEqual([0xef, 0xbb, 0xbf]);
  return new TextDecoder().decode(bytes);
}

test('the file holds what the table shows', async () => {
  const table = tableOf(
    { nType: NFT_Dimension, bShowKeys: true },
    { nType: NFT_Indicator, sGroup: 'Retail' },
    { nType: NFT_Indicator, bVisible: false },
    { nType: NFT_Indicator, nMask: NFM_Comparative },
    { nType: NFT_Indicator, sName: 'Units <net>', aPivotDesc: ['Tea', '\u00ff'] },
  );
  table.bShowIndGroups = true;
  for (const [column, name] of ['City', 'Sales<BR>2024', 'Hidden', 'Change'].entries()) {
    table.Table._set_Textmatrix(0, column, name);
  }
  addRow(table, { nLevel: 1 }, '007', '1,250', 'x', '<img src="up.png">', '5');
  addRow(table, { nLevel: 1, bVisible: false }, 'Hidden', '1', 'x', '', '');
  addRow(table, { nLevel: 1 }, '=1+1, &quot;O&#39;Hara &amp; Co&quot;', '', 'x', '', '');
  Object.assign(table.Table.cells[1]?.Col[3] ?? {}, { MaskValueToChart: 0.5, FormatCell: '0.0%' });
  expect((await exported(table)).split('\n')).toEqual([
    '="",="City",Retail Sales 2024,Change,Units <net> Tea Total',
    '="k007",="007","1,250",50.0%,5',
    `"k=1+1, ""O'Hara & Co""","=""=1+1, """"O'Hara & Co""""""",,,`,
    '',
  ]);
});

test('no text that others wrote runs as a formula, and figures stay figures', async () => {
  const table = tableOf({ nType: NFT_Indicator }, { nType: NFT_Indicator }, { nType: NFT_Property });
  for (const [column, name] of ["=cmd|' /C calc'!A0", '-Returns, net', 'Note'].entries()) {
    table.Table._set_Textmatrix(0, column, name);
  }
  addRow(table, { nLevel: 1 }, '-5', '-1,250.5 €', '-1+cmd|x!A0');
  addRow(table, { nLevel: 1 }, '+5%', '7', '@SUM(1)');
  expect((await exported(table)).split('\n')).toEqual([
    `="=cmd|' /C calc'!A0","=""-Returns, net""",Note`,
    '-5,"-1,250.5 €",="-1+cmd|x!A0"',
    '+5%,7,="@SUM(1)"',
    '',
  ]);
});

test('no part of a text runs as a formula where ";" or a tab parts the fields, and others stay as they are', async () => {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Property, aPivotDesc: ['Tea;@SUM(1)'] });
  for (const [column, name] of ['Shop', 'Note'].entries()) table.Table._set_Textmatrix(0, column, name);
  addRow(table, { nLevel: 1 }, 'North;=1+41;x', 'Late\t-SUM(1)');
  addRow(table, { nLevel: 1 }, 'North; "=1+41&"', 'Late, again_XWNL_+cmd|x!A0');
  addRow(table, { nLevel: 1 }, 'North\r\n=1+41', 'Late\r=1+41');
  addRow(table, { nLevel: 1 }, 'Shoes; 20 - 30 cm', 'Late;-5 days;all (3)_XWNL_- again');
  expect((await exported(table)).split('\n')).toEqual([
    `="Shop",Note Tea;'@SUM(1)`,
    `="North;'=1+41;x",Late\t'-SUM(1)`,
    `="North; ""'=1+41&""","Late, again`,
    `'+cmd|x!A0"`,
    '="North =1+41",Late =1+41',
    '="Shoes; 20 - 30 cm","Late;-5 days;all (3)',
    '- again"',
    '',
  ]);
});
