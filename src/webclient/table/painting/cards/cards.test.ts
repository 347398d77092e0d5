import { expect, test } from 'vitest';
import '../../../../look/styles/tableCards.css';
import { page } from '../../../../page';
import { NFM_GraphTrend, NFM_Porcentage, NFT_Dimension, NFT_Indicator } from '../../model/codes';
import type { cJovrelTable } from '../../model/table';
import { addRow, tableOf } from '../../model/testTable';

function paint(rows: number, settings: Partial<cJovrelTable>): Element[][] {
  document.body.innerHTML = '<div id="TD3" hidden></div><div id="DTD3"></div>';
  const share = { nType: NFT_Indicator, nKey: 7, nMask: NFM_Porcentage };
  const trend = { nType: NFT_Indicator, nKey: 7, nMask: NFM_GraphTrend };
  const dimension = { nType: NFT_Dimension };
  const table = tableOf(dimension, dimension, { nType: NFT_Indicator, nKey: 7 }, share, trend, {
    nType: NFT_Indicator,
    nKey: 8,
  });
  for (let row = 0; row < rows; row++) addRow(table, { nLevel: 2 }, 'Spain', 'Tea', 70, '12%', '', 80);
  Object.assign(table, { EscId: 'TD3', nWidth: 900, ...settings })._paintTable();
  return [...document.querySelectorAll('#DTD3 > div > table > tbody > tr')].map((line) => [...line.children]);
}

test('cards stand in lines as wide as the component, the last one filled up', () => {
  const counts = (rows: number, settings: Partial<cJovrelTable> = {}) =>
    paint(rows, { nTableVC: 2, ...settings }).map((cards) =>
      cards.map((card) => Number(card.textContent?.trim() !== '')),
    );
  expect(counts(7)).toEqual([
    [1, 1, 1, 1, 1, 1],
    [1, 0, 0, 0, 0, 0],
  ]);
  expect(counts(3)).toEqual([[1, 1, 1]]);
  expect(counts(2, { nWidth: 50 })).toEqual([[1], [1]]);
  page.gsNoDataMsg = 'No data';
  expect(counts(0)).toEqual([[1]]);
});

test('a row has one card, or one for each indicator', () => {
  const textsOf = (nTableVC: number) =>
    paint(1, { nTableVC }).flatMap((cards) =>
      cards.map((card) => [...card.querySelectorAll('td')].map((cell) => cell.textContent?.trim())),
    );
  expect(textsOf(2)).toEqual([['Spain :: Tea', '70', '12%', '', '80']]);
  expect(textsOf(1)).toEqual([
    ['Spain :: Tea', '12%', '70', ''],
    ['Spain :: Tea', '80'],
  ]);
  expect(document.getElementById('TD3_R1_C5')?.style.width).toBe('140px'); // room for the trend chart
});

test.each([{}, { nKeyTableTemplate: 1 }, { bEAS: true, EscId: '' }])(
  'cards with long figures stand beside each other, and none covers another (%o)',
  (settings) => {
    document.body.innerHTML = '<div id="backtool"></div><div id="TD3"></div><div id="DTD3"></div><div id="TDN0"></div>';
    const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator, nKey: 7 });
    for (const value of ['7', '12,345,678,901,234', '8', '9', '10']) addRow(table, { nLevel: 1 }, 'Spain', value);
    Object.assign(table, {
      EscId: 'TD3',
      nWidth: 900,
      nRowHeight: 20,
      nTableVC: 1,
      sTableVCMD: '_____60',
      ...settings,
    });
    table._paintTable();
    const places = Array.from(document.querySelectorAll('.tableCard'), (card) => card.getBoundingClientRect());
    const [first, second, ...others] = places;
    expect(second?.top).toBe(first?.top);
    for (const [at, place] of [second, ...others].entries()) {
      const before = places[at];
      const isBeside = place && before && (place.left >= before.right || place.top >= before.bottom);
      expect(isBeside).toBe(true);
    }
  },
);
