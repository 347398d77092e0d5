import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import '../../../look/styles/client.css';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { addRow, columnOf, tableOf } from '../model/testTable';
import { stageSize } from './stageSize';
import { measureTable } from './tableWidth';

beforeEach(() => {
  document.body.innerHTML = '<div id="TD3" hidden></div><div id="DTD3" style="width: 400px"></div>';
});

function tableWith(values: Partial<cJovrelTable>): cJovrelTable {
  const table = Object.assign(tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator }), { EscId: 'TD3' }, values);
  addRow(table, { nLevel: 1 }, 'Tea', 7);
  return table;
}

test('a table has one style sheet of its own', () => {
  const styleOf = (element: string, values: Partial<cJovrelTable>) => {
    tableWith(values)._paintCSSTable();
    document.body.insertAdjacentHTML('beforeend', `<table class="stTable_TD3 stTableGrid_TD3"><td></td></table>`);
    const found = document.querySelector(element);
    return found && getComputedStyle(found);
  };
  const cell = styleOf('td', { bShowGrid: true, ColorGrid: 'FF0000', paddingCell: 7 });
  expect([cell?.borderTopColor, cell?.borderBottomWidth, cell?.paddingLeft]).toEqual(['rgb(255, 0, 0)', '0px', '7px']);
  styleOf('td', { bShowGrid: false, paddingCell: 9 });
  expect(document.querySelectorAll('style[id=idStyleGrid_TD3]').length).toBe(1);
  expect(cell?.paddingLeft).toBe('9px');

  const sheet = styleOf('table', { nKeyTableTemplate: 3, ColorGrid: '0000FF' });
  expect([sheet?.borderRight, sheet?.borderTop, sheet?.padding]).toEqual([
    '2px solid rgb(0, 0, 255)',
    '1px solid rgb(0, 0, 255)',
    '5px',
  ]);
});

test.each<[what: string, stored: Partial<cJovrelTable>]>([
  ['ends its rule', { ColorGrid: '0}td{opacity:0!important}x{' }],
  ['adds to it', { ColorGrid: '0;opacity:0!important' }],
  ['hides the next ones', { ColorGrid: '0/*' }],
  ['ends that of tooltips', { sTooltipRenglon: 'x', sTooltipBackColor: '#fff}td{opacity:0!important' }],
])('a stored colour that %s leaves the rest of the style sheet as it is', (_, stored) => {
  const table = tableWith({});
  table._restore(tableWith({ bShowGrid: true, paddingCell: 7, ...stored })._Save());
  table.EscId = 'TD3';
  table._paintCSSTable();
  document.body.insertAdjacentHTML('beforeend', '<table class="stTableGrid_TD3"><td></td></table>');
  const { opacity, paddingLeft } = getComputedStyle(document.querySelector('td') as HTMLElement);
  expect([opacity, paddingLeft]).toEqual(['1', '7px']);
});

test('what an analysis is filtered by looks the same when the table is painted again', () => {
  document.body.innerHTML = '<div id="backtool"></div><div id="TD3"></div>';
  const table = tableWith({ bEAS: true, bShowFilter: true, sFilterDIVEAS: 'Mar 2024' });
  const paint = () => {
    table._paintTable();
    const { color, font, padding } = getComputedStyle(document.getElementById('DivFilter') as HTMLElement);
    return [color, font, padding];
  };
  expect(paint()).toEqual(paint());
});

test('rows are as high as the images of members, until people hide these', () => {
  const table = tableWith({});
  const column = Object.assign(columnOf(table, 1), { bShowColImages: true });
  table._SeeDimImage(column);
  const heightOfRows = () => {
    table._paintTable();
    return document.querySelector<HTMLElement>('#BTTD3 tr')?.offsetHeight;
  };
  expect(heightOfRows()).toBeGreaterThanOrEqual(250);
  expect(document.querySelector('#BTTD3 td')?.textContent, 'a member without a picture').toBe('Tea');
  column.bShowColImages = false;
  expect(heightOfRows()).toBeLessThan(50);
});

test('a table and its container take the width of the wider one, as far as the stage goes', () => {
  const sizes = (nTableWidth: number, nLeft = 0) => {
    const table = tableWith({ bAdjustTable: true, nWidth: 400, nLeft, nStageW: 1000, nStageH: 800, nTableWidth });
    const margin = measureTable(table);
    const { containerWidth, tableWidth } = stageSize(table, margin);
    return [table.nTableWidth, document.getElementById('DTD3')?.style.width, containerWidth, tableWidth];
  };
  expect(sizes(300)).toEqual([400, '400px', undefined, undefined]);
  expect(sizes(500)).toEqual([500, '500px', 527, undefined]);
  expect(sizes(900, 200)).toEqual([900, '900px', 800, 900]);
});

test('the table gives way to its chart and comes back', () => {
  document.body.innerHTML += '<div id="155_3"></div><div id="DTD3_CHART"></div>';
  const table = tableWith({});
  const shown = () => ['DTD3', '155_3', 'DTD3_CHART'].map((id) => document.getElementById(id)?.style.display);
  table._showTable(false);
  table._showChart(true);
  expect(shown()).toEqual(['none', 'none', 'block']);
  table._showTable(true);
  table._showChart(false);
  expect(shown()).toEqual(['block', 'block', 'none']);
  expect(document.querySelector('#DTD3 tbody')?.textContent).toContain('Tea'); // it was painted for it

  document.body.innerHTML = '<div id="TDN0"></div><div id="TDN0_CHART"></div>';
  const analysis = tableWith({ EscId: '', bEAS: true, _updateInputMD: vi.fn() });
  analysis._showChart(true);
  expect([page.bGraphEASVisible, analysis.bChart]).toEqual([true, true]);
  expect(analysis._updateInputMD).toHaveBeenCalled();
  analysis._showTable(true);
  expect([page.bGraphEASVisible, analysis.bChart]).toEqual([false, true]);
});

test('a table that is not shown is not painted, but charts and maps get its values', () => {
  const divided = (values: Partial<cJovrelTable>) => {
    const table = tableWith({ Visible: false, nDivisor: 1000, _refresh: vi.fn(), ...values });
    table._paintTable();
    expect([table.bPainted, document.getElementById('DTD3')?.innerHTML]).toEqual([true, '']);
    return vi.mocked(table._refresh).mock.calls.length;
  };
  expect([divided({}), divided({ sMAP_ID: 'MAP1' }), divided({ bChart: true, nDivisor: 1 })]).toEqual([0, 1, 0]);
});
