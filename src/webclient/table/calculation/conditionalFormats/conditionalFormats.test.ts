import { expect, test } from 'vitest';
import { NFM_Count, NFM_Icon, NFT_Dimension, NFT_Indicator, NFT_Row_Indicator } from '../../model/codes';
import type { cJovrelTableColumn } from '../../model/column';
import { cDynProp } from '../../model/conditionalFormat';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';
import { removeFormats } from './conditionalFormats';

const HIGH = '0|High|{(2) Sales} > 100||high.gif|1|0|1|#AA0000|FFEEEE';
const MEDIUM = '0|Medium|{(2) Sales} > 50 _XWPipe__XWPipe_ 0||||||AAAA00|Transparent';

function sales(column: Partial<cJovrelTableColumn> = {}, settings: Partial<cJovrelTable> = {}): cJovrelTable {
  const aDynamicProps = [HIGH, MEDIUM].map((format) => new cDynProp(format));
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator, nTotal: 210, aDynamicProps, ...column });
  for (const value of [120, 70, 20, '']) addRow(table, { nLevel: 1 }, 'Tea', value);
  addRow(table, { nLevel: 0 }, 'Total', 210);
  return Object.assign(table, settings);
}

function looks(table: cJovrelTable): string[] {
  return table.Table.cells.slice(1).map(({ Col }) => {
    const { BackColor = '', ForeColor = '', FontBold, FontItalic, PicDynProp } = Col[1] ?? {};
    return [ForeColor, BackColor, FontBold ? 'bold' : '', FontItalic ? 'italic' : '', PicDynProp].join(' ').trim();
  });
}

const PLAIN = '000000 FFFFFF';

test('a cell has the format of the first condition that holds, and none once it holds no more', () => {
  const table = sales({ sPathImgDPDef: 'low.gif' });
  const formatted = [
    'AA0000 FFEEEE bold italic high.gif',
    'AAAA00 FFFFFF',
    `${PLAIN}   low.gif`,
    PLAIN,
    'AA0000 FFEEEE  italic high.gif',
  ];
  table._EvaluateDynProps();
  expect(looks(table)).toEqual(formatted);
  table.Table._set_KeyValue(1, 1, 70);
  removeFormats(table);
  expect(looks(table)).toEqual(formatted.map(() => PLAIN));
  table._EvaluateDynProps();
  expect(looks(table)[0]).toBe('AAAA00 FFFFFF');
});

test('stripes keep their colours in totals; without alarms only icons have formats', () => {
  const striped = sales({}, { bPautado: true });
  striped._EvaluateDynProps();
  expect([looks(striped)[0], looks(striped)[4]]).toEqual([
    'AA0000 FFEEEE bold italic high.gif',
    'AA0000 FFFFFF  italic high.gif',
  ]);
  const quiet = sales({}, { bShowAlarms: false });
  quiet._EvaluateDynProps();
  expect(looks(quiet)[0]).toBe(PLAIN);
  const icons = sales({ nMask: NFM_Icon, sPathImgDPDef: 'low.gif' }, { bShowAlarms: false });
  icons._EvaluateDynProps();
  const shown = icons.Table.cells.slice(1).map(({ Col }) => `${Col[1]?.Text}${Col[1]?.Picture}`);
  expect(shown).toEqual(['high.gif', '', 'low.gif', '', 'high.gif']);
});

test('the total is compared with what a hidden column adds up to, whatever that is seen as', () => {
  const table = tableOf(
    { nType: NFT_Dimension },
    { nType: NFT_Indicator, aDynamicProps: [new cDynProp('0|Low|{(3) Units} < 5||||||AA0000|')] },
    { nType: NFT_Indicator, bVisible: false, nMask: NFM_Count },
  );
  for (const units of [6, 7]) addRow(table, { nLevel: 1 }, 'Tea', 50, units);
  addRow(table, { nLevel: 0 }, 'Total', 100, 13);
  Object.assign(table, { bShowTotal: true })._refresh();
  expect(looks(table)).toEqual([PLAIN, PLAIN, PLAIN]);
});

test('a rule shows the rows that have a format', () => {
  const visible = (nVisibility: number, ...formats: string[]) => {
    const table = sales({ nVisibility });
    if (formats.length > 0) columnOf(table, 2).aDynamicProps = formats.map((format) => new cDynProp(format));
    table._DynPropFilter(columnOf(table, 2));
    return table.Table.cells.slice(1, 5).map(({ bVisible }) => Number(bVisible));
  };
  expect(visible(7)).toEqual([1, 0, 0, 0]);
  expect(visible(8)).toEqual([0, 1, 0, 0]);
  expect(visible(9)).toEqual([1, 1, 1, 1]);
  expect(visible(7, '0|Old|2Æ Indicador 1Æ >Æ 50Æ ANDÆ Indicador 1Æ <Æ 100Æ Æ ')).toEqual([0, 1, 0, 0]);
  expect(visible(7, '0|Wrong|sales > 5')).toEqual([0, 0, 0, 0]);
});

test('in a chronological table a condition may ask for the name of the row and for single periods', () => {
  const condition = "0|Sales|{(1) Indicator} = 'Sales' AND {(2\t@2) Sales} > 5||||||AA0000|";
  const month = { nType: NFT_Indicator, nOriginalId: 2, aDynamicProps: [new cDynProp(condition)] };
  const table = tableOf(
    { nType: NFT_Row_Indicator },
    { nType: NFT_Indicator },
    { ...month, nId: '2\tJan', sPivotKey: 'Jan' },
    { ...month, nId: '2\tFeb', sPivotKey: 'Feb' },
  );
  for (const name of ['Sales', 'Costs']) addRow(table, { nLevel: 0 }, name, '', 1, 9);
  Object.assign(table, { bIndRows: 1 })._EvaluateDynProps();
  expect(table.Table.cells.slice(1).map(({ Col }) => Col[2]?.ForeColor)).toEqual(['AA0000', '000000']);
});
