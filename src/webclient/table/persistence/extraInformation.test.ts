import { afterEach, expect, test } from 'vitest';
import { columnExtraFields, tableExtraFields } from '../definition/extraFields';
import { columnJoint, tableJoint, writeFields } from '../definition/fields';
import { LOADED } from '../model/arrival';
import * as codes from '../model/codes';
import { cJovrelTableColumn } from '../model/column';
import { cJovrelTableRow } from '../model/row';
import { columnsOf } from '../model/table/columns';
import { newColumn, setColumns } from '../model/table/newColumn';
import { columnOf, tableOf } from '../model/testTable';
import { shareSentColumn } from './sentInformation';

type Extra = Parameters<typeof writeFields<typeof columnExtraFields>>[2];

const sent = (id: number | string, values: Extra) => writeFields(columnExtraFields, columnJoint, values, id);
const saved = (values: Partial<cJovrelTableColumn>) => Object.assign(new cJovrelTableColumn(), values)._Save();

afterEach(() => Reflect.deleteProperty(window, 'sEASMoreInfoTD9'));

test('what the server worked out goes to the table and to the columns that exist', () => {
  const table = tableOf(
    { nType: codes.NFT_Dimension },
    { nType: codes.NFT_Indicator, sFormat: '0' },
    { nType: codes.NFT_Indicator, nMask: codes.NFM_Comparative },
  );
  const values = { bDimDates: true, memberDates: '4_7¬2024-03-01_XWSep_4_8¬2024-04-01', PardixURL: 'a|b', nTop: 30 };
  const columns = [
    `${sent(2, { nColumn: 1, bMustFillAlone: true, nGroup: 3 })}#aEASMD#1_XWSep_me#ColS1#home_XWSep_x#aTrendData#4_XWSep_1_val_2_XWSep_2023_val_2024`,
    sent(3, { nColumn: 2, bMustFillAlone: true, sFormat: '0.0%' }),
    sent(77, { nColumn: 5 }),
  ];
  const extra = writeFields(tableExtraFields, tableJoint, { ...values, unusedDivisor: 1000 });
  table._restoreMoreInfo(`${extra}#TabMD#${columns.join('#ColMD#')}#ColMD##ColsMD##RowsMD##PivsColsMD#`);
  expect(table).toMatchObject({ nTop: 30, nDivisor: 1, PardixURL: 'a|b', nTotGroup: 3 });
  expect(table._getDimDate('4_8')).toBe('2024-04-01');
  expect(columnOf(table, 2)).toMatchObject({
    bMustFillAlone: false, // nothing sets it apart from the others
    aEASMD: { 1: 'me@home_XWSep_x' },
    aTrendData: { 4: { aValues: ['1', '2'], aDates: ['2023', '2024'] } },
  });
  expect(columnOf(table, 3)).toMatchObject({ bMustFillAlone: true, sFormat: '0.0%' });
});

test('clones that the server made stand in the place of their source and follow its plotted periods', () => {
  const table = tableOf({ nType: codes.NFT_Dimension }, { nType: codes.NFT_Indicator });
  Object.assign(table, { nPivots: 1, sPivots: '-1' });
  Object.assign(columnOf(table, 2), { bPivoteDate: true, sPlotted: '0|1', bPlotted: false });
  const clones = ['7', '8', '9'].map((member, index) => {
    const id = `2\t${member}`;
    const text = saved({ nId: id, nType: codes.NFT_Indicator, bVisible: false });
    return `${text}#moreInfo#${sent(id, { nOriginalId: 2, nColumn: 2 + index, pivotDescriptions: `M${member}` })}#ColMD#`;
  });
  table._restoreMoreInfo(`#TabMD##ColsMD##RowsMD#${clones.join('')}#PivsColsMD#`);
  expect(table.aCoslIDs).toEqual([1, 2, '2\t7', '2\t8', '2\t9']);
  expect([columnOf(table, 2).bVisiblePivot, table.Table.ncols]).toEqual([false, 5]);
  expect(columnOf(table, '2\t8')).toMatchObject({ bVisible: true, nColumn: 3, aPivotDesc: ['M8'] });
  expect(['7', '8', '9'].map((member) => columnOf(table, `2\t${member}`).bPlotted)).toEqual([false, true, false]);
});

test('dimensions that the server preloads stay out of the definition', () => {
  const table = Object.assign(tableOf({ nType: codes.NFT_Indicator }), { sPreloadedDims: '4,5' });
  const columns = [codes.NFT_Dimension, codes.NFT_Period].map((nType, index) => {
    return `${saved({ nId: 8 + index, nType, nKey: 5 })}#moreInfo#${sent(8 + index, { nColumn: 1 + index })}#ColMD#`;
  });
  table._restoreMoreInfo(`#TabMD##ColsMD##RowsMD#${columns.join('')}#PivsColsMD#`);
  expect([8, 9].map((id) => columnOf(table, id).bVisible)).toEqual([false, true]);
  setColumns(table, columnsOf(table)); // as after each change by people
  table._restore(table._Save());
  expect(table.aCoslIDs).toEqual([1, 9]);
});

test('before a refill a table starts anew from its own definition and what the page has of it', () => {
  const table = tableOf(
    { nType: codes.NFT_Row_Indicator },
    { nType: codes.NFT_Indicator },
    { nId: '2\t7', nOriginalId: 2 },
  );
  Object.assign(table, { EscId: 'TD9', bIndRows: 1, sLevelsF: '4', aColsIdsOriginal: [1, 2] });
  const parents = { 1: -1, 2: -1, 3: 1, 4: 3, 5: 99 };
  for (const [id, nParentId] of Object.entries(parents)) {
    table.aRows[Number(id)] = Object.assign(new cJovrelTableRow(), { nId: Number(id), nType: 1, nParentId });
    table.aRowsIDs.push(Number(id));
  }
  Object.assign(table, { bChart: true }); // since the page was loaded people have chosen this, and a format
  columnOf(table, 2).sFormat = '0.0';
  Reflect.set(window, 'sEASMoreInfoTD9', `#0.0%|#TabMD#${sent(2, { sFormat: '0' })}#ColMD##ColsMD#`);
  table._restoreFromMD();
  expect(table).toMatchObject({ PorcFormat: '#0.0%', nDataFromGJD: LOADED, sLevelsF: '4', bChart: true });
  expect(columnOf(table, 2).sFormat).toBe('0.0');
  expect(table.aCoslIDs).toEqual([1, 2]);
  expect(table.aRowsIDs).toEqual([1, 3, 4, 2]); // each with all below it; one without its parent is lost
});

test('what the page says of a dimension or an indicator is not said of the one in its place', () => {
  const table = tableOf({ nType: codes.NFT_Dimension, nKey: 1 }, { nType: codes.NFT_Indicator, nKey: 11 });
  Object.assign(table, { EscId: 'TD9', aColsIdsOriginal: [1, 2] });
  const day = sent(1, { nKeyDataType: 2, dFechaIni: '2024-03-01' });
  const sales = sent(2, { indicatorName: 'Sales', is_divisor: true, nGroup: 3 });
  Reflect.set(window, 'sEASMoreInfoTD9', `#TabMD#${day}#ColMD#${sales}#ColMD##ColsMD##RowsMD##PivsColsMD#`);
  const shown = () => {
    table._restoreFromMD();
    const { nKeyDataType, dFechaIni } = columnOf(table, 1);
    const { indicatorName, is_divisor, nGroup } = columnOf(table, 2);
    return [nKeyDataType, dFechaIni, indicatorName, is_divisor, nGroup];
  };
  const asSent = shown();
  expect(asSent).toEqual([2, '2024-03-01', 'Sales', true, 3]);
  Object.assign(columnOf(table, 1), { nKey: 2 });
  Object.assign(columnOf(table, 2), { nKey: 12 });
  expect(shown()).toEqual([-1, '2024-03-01', '', false, 3]);
  shareSentColumn(table, 2, 3);
  setColumns(table, [...columnsOf(table), newColumn(table, { nType: codes.NFT_Indicator, nKey: 12 })]);
  shown();
  expect(columnOf(table, 3)).toMatchObject({ is_divisor: false, nGroup: 3 });
  Object.assign(columnOf(table, 1), { nKey: 1 });
  Object.assign(columnOf(table, 2), { nKey: 11 });
  expect(shown()).toEqual(asSent);
});
