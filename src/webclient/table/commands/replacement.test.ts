import { expect, test } from 'vitest';
import { page } from '../../../page';
import { declareCell, forgetCells } from '../../cells/testCells';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import { columnOf, tableOf } from '../model/testTable';

const SALES = { nType: NFT_Indicator, nKey: 11, sName: 'Sales', nTotal: 5 };

test('an indicator takes the place of another in all its columns, with the name that its data bring', () => {
  forgetCells();
  Object.assign(declareCell('TD1Col1_12'), { compID: 'GC1' });
  const data = {
    getsubData: () => {},
    aIndKeys: ['11', '12'],
    aIndNames: ['Sales', 'Costs'],
    aIndFormats: ['0', '0.0'],
  };
  Object.assign(hiddenFrame('frameAppCacheGC1').contentWindow ?? {}, data);
  const table = tableOf(SALES, { ...SALES, nId: '1\tTea', nOriginalId: 1 }, SALES, {
    ...SALES,
    bUseOriginalFormat: false,
  });
  table.EscId = 'TD1';
  expect(table._ExecIndsChange('12')).toBe(true);
  expect(table.aCoslIDs.map((id) => [columnOf(table, id).sName, columnOf(table, id).sFormat])).toEqual([
    ['Costs', '0.0'],
    ['Costs', '0.0'],
    ['Ind 12', '#,##0.00'],
    ['Sales', ''],
  ]);
  expect(columnOf(table, 1)).toMatchObject({ nKey: 12, nTotal: 0 });
  const clicked = document.createElement('b');
  clicked.setAttribute('celltitle', 'Mine');
  clicked.setAttribute('bUseOriginalFormat', '0');
  table._ChangeInd(12, 13, clicked);
  expect(columnOf(table, 1)).toMatchObject({ sName: 'Mine', bUseOriginalFormat: false });
});

test('a column that shows the chosen indicator already keeps it when the next one is chosen', () => {
  const table = Object.assign(tableOf(SALES, { ...SALES, nKey: 12 }), { EscId: 'TD7' });
  const shown = ['12', '13', '12', '11'].map((indicator) => {
    table._ExecIndsChange(indicator);
    return [1, 2].map((id) => columnOf(table, id).nKey);
  });
  expect(shown).toEqual([
    [12, 12],
    [13, 12],
    [12, 12],
    [11, 12],
  ]);
});

test('a dimension takes the place of the first one or of the first pivot, unless a column shows it', () => {
  const cases: [variant: string, pivots: string, changed: boolean, first: number, pivotsAfter: string][] = [
    ['3_5', '4,-1', true, 5, '4,-1'],
    ['3_7', '4,-1', true, 7, '4,-1'],
    ['3_7_1', '4,-1', true, 5, '7,-1'],
    ['3_7_1', '', true, 7, ''],
    ['3_6', '4,-1', false, 5, '4,-1'],
    ['3_4', '4,-1', true, 4, '4,-1'],
    ['9_7', '4,-1', false, 5, '4,-1'],
  ];
  for (const [variant, sPivots, changed, first, pivotsAfter] of cases) {
    const table = tableOf({ nType: NFT_Dimension, nKey: 5 }, { nType: NFT_Dimension, nKey: 6 });
    Object.assign(table, { nCubeKey: 3, sPivots });
    expect([table._ExecDimsChange(variant), table._getFirstDim(), table.sPivots]).toEqual([
      changed,
      first,
      pivotsAfter,
    ]);
  }
});

test('a changed table is written wherever the page keeps it', () => {
  page.nAuxStage = 12;
  const table = Object.assign(tableOf(SALES), { EscId: 'TD1', nCubeKey: 3, aColsIdsOriginal: [1] });
  document.body.innerHTML = '<input id="TD1Solo_12"><input id="TD1_12"><div id="TD1"></div><input id="EASMDBack">';
  table._updateInputMD();
  const [solo, posted, back] = [...document.querySelectorAll('input')].map(({ value }) => value);
  expect(solo).toBe(table._Save());
  expect([posted, back, document.getElementById('TD1')?.textContent]).toEqual([solo, '', `2,3,${solo}`]);
  table.bEAS = true;
  table._updateInputMD();
  expect(document.querySelector<HTMLInputElement>('#EASMDBack')?.value).toBe(solo);
});
