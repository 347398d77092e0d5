import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { cPBar } from '../../cells/progressBars/progressBar';
import { cPBarElement } from '../../cells/progressBars/side';
import type { DrawingRequest } from '../../chart/requests/drawingRequest';
import { placeChart } from '../../chart/requests/placing';
import { tableOf } from '../../table/model/testTable';
import { getPosSlider } from '../chartSliders/slidersBelowCharts';
import { ExecTabObj } from './tabObject';

beforeEach(() => {
  Object.assign(page, { bTabObjs: false, bSyncStage: true, nTabObjMove: 200, aTabObjsHide: [], aTabObjsMove: [] });
  page.oEASJovrelTable = { TD3: Object.assign(tableOf(), { GraphMD: '500,10,300,200,1,1|POS|' }) };
});

/** Places elements at 500 pixels, or where their ids say so: "CELL1@250". */
function place(...ids: string[]): void {
  const elements = ids.map((each) => {
    const [id, left = '500'] = each.split('@');
    return `<div id="${id}" style="position: absolute; left: ${left}px"></div>`;
  });
  document.body.innerHTML = elements.join('');
}
const leftOf = (id: string) => Number.parseInt(document.getElementById(id)?.style.left ?? '', 10);

test.each([
  { listed: 'DTD3', moved: ['DTD3', 'jovrelTable_TD3_mainDiv', 'DTD3_FreezeDims', 'DTD3_3_2_0_11'] },
  { listed: 'DTD3_CHART', moved: ['DTD3_CHART', 'DTD3_3_2_0_11_CHART', 'div_graphicsTD3'] },
  { listed: 'CHARTTD3', moved: ['CHARTTD3', 'CHARTTD3_label', 'div_graphicsTD3'] },
  { listed: 'CHARTTD3', moved: ['DTD3_CHART', 'DTD3_3_2_0_11_CHART', 'div_graphicsTD3'] },
  { listed: 'MAP3', moved: ['MapReg3', 'MapRegReset_3', 'DRAW'] },
  { listed: 'GAU4', moved: ['imgGauge4', 'gauge_4_back'] },
  { listed: 'BAN2', moved: ['banner_parent_1'] },
  { listed: 'ENL5_T', moved: ['ENL5', 'ENL5_T', 'ENL5_IMG'] },
  { listed: 'DIM6', moved: ['DIM6', 'DataDiv6', 'ifrmdim_DIM6'] },
])('the tab object moves all of $listed, and back', ({ listed, moved }) => {
  place(...moved);
  document.body.insertAdjacentHTML('beforeend', '<p id="TD3_CDI">3_2_0_11</p>');
  page.aTabObjsMove = [listed];
  ExecTabObj();
  expect(moved.map(leftOf)).toEqual(moved.map(() => 300));
  ExecTabObj();
  expect(moved.map(leftOf)).toEqual(moved.map(() => 500));
});

test('parts that stand in one block move it once; a chart to come moves from its defined place', () => {
  document.body.innerHTML = `
    <div id="DFI_1" style="left: 500px"><span id="DFI_1_LB"></span><span id="DFI_1_RB"></span></div>
    <div id="DTD3_CHART"></div>`;
  page.aTabObjsMove = ['DFI_1', 'DTD3_CHART'];
  ExecTabObj();
  expect([leftOf('DFI_1'), leftOf('DTD3_CHART')]).toEqual([300, 300]);
});

test('what is drawn anew, or for the first time, stands where the tab object moves it', () => {
  document.body.innerHTML = '<div id="DTD3_CHART"></div><div id="DTD3_3_2_0_11_CHART"></div><div id="PGB1"></div>';
  const side = () => new cPBarElement(0, '', '#,##0', '');
  const flags = [false, false, false, true, false, false] as const;
  const bar = new cPBar('PGB1', true, side(), side(), '', 200, 500, 5, 24, ...flags, 100, -1, '');
  page.aTabObjsMove = ['DTD3_CHART', 'PGB1'];
  const drawn = () => {
    const request = () => ({ options: { left: -1, top: -1 } }) as DrawingRequest;
    for (const id of ['DTD3_CHART', 'DTD3_3_2_0_11_CHART']) placeChart(id, '500,10,300,200,1,1|POS|', request());
    bar._Paint();
    return [leftOf('DTD3_CHART'), leftOf('DTD3_3_2_0_11_CHART'), leftOf('PGB1_2'), getPosSlider('TD3').left];
  };
  ExecTabObj();
  expect(drawn()).toEqual([300, 300, 300, 300]);
  ExecTabObj();
  expect(drawn()).toEqual([500, 500, 500, 500]);
});

test('while components slide, a second click does nothing', async () => {
  place('CELL1', 'CELL2');
  Object.assign(page, { bSyncStage: false, aTabObjsMove: ['CELL1'], aTabObjsHide: ['CELL2'] });
  ExecTabObj();
  ExecTabObj();
  expect([page.bTabObjs, document.getElementById('CELL2')?.style.visibility]).toEqual([true, 'hidden']);
  await Promise.all(document.getAnimations().map(({ finished }) => finished));
  await expect.poll(() => page.countTabObs).toBe(0);
  ExecTabObj();
  expect([leftOf('CELL1'), document.getElementById('CELL2')?.style.visibility]).toEqual([500, 'visible']);
});
