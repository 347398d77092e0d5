import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { tableOf } from '../../table/model/testTable';
import { onoffEnlaz } from './looks';
import { ShowHideEnlFilterDimension } from './otherComponents';
import { ShowHideEnlAllCharts, ShowHideEnlAllTables } from './tablesAndCharts';

/** What the table was defined with, and what it can show instead. */
const OWN = '3_1_0_11';
const OTHER = '3_2_0_11';

const element = (id: string) => document.getElementById(id) as HTMLElement;
const isShown = (id: string) => element(id).checkVisibility({ visibilityProperty: true });

function show(...ids: string[]): void {
  document.body.innerHTML = ids.map((id) => `<div id="${id}">x</div>`).join('');
}

beforeEach(() => {
  const columns = [
    { nType: NFT_Dimension, nKey: 1 },
    { nType: NFT_Indicator, nKey: 11 },
  ];
  page.oEASJovrelTable = { TD3: Object.assign(tableOf(...columns), { nCubeKey: 3 }) };
  Object.assign(window, { aDimsChangeLoaded: {} });
});

test('a table goes with its fixed parts and all that it can show, and comes back as it was defined', () => {
  const fixed = ['jovrelTable_TD3_headerTable', 'DTD3_FreezeDims', 'jovrelTable_TD3_FreezeDims_headerTable'];
  const variants = [`DTD3_${OWN}`, `DTD3_${OTHER}`];
  show('DTD3', ...fixed, ...variants);
  document.body.insertAdjacentHTML('beforeend', `<p id="TD3_CDI" hidden>${OWN},${OTHER}</p>`);
  const shown = () => ['DTD3', ...fixed, ...variants].filter(isShown);

  ShowHideEnlAllTables('DTD3', 'hidden');
  expect(shown()).toEqual([]);
  expect(element('DTD3').offsetHeight, 'it takes no place').toBe(0);
  ShowHideEnlAllTables('DTD3', 'visible');
  expect(shown()).toEqual(['DTD3', ...fixed]);
  ShowHideEnlAllTables('DTD3', 'hidden');
  Object.assign(window, { aDimsChangeLoaded: { [`TD3_${OWN}`]: true } });
  ShowHideEnlAllTables('DTD3', 'visible');
  expect(shown()).toEqual([`DTD3_${OWN}`]);
});

test.each([
  { drawn: 'DTD3_CHART', named: 'CHARTTD3' },
  { drawn: 'CHART_TD3', named: 'DTD3_CHART' },
  { drawn: 'CHARTTD3', named: 'CHARTTD3' },
])('the chart $drawn answers to $named, and leaves tables alone', ({ drawn, named }) => {
  const chart = [drawn, `${drawn}_master`, 'div_graphicsTD3', `DTD3_${OTHER}_CHART`];
  show(...chart, 'DTD3', `DTD3_${OTHER}`);
  document.body.insertAdjacentHTML('beforeend', `<p id="TD3_CDI" hidden>${OTHER}</p>`);
  ShowHideEnlAllCharts(named, 'hidden');
  expect([...chart, 'DTD3', `DTD3_${OTHER}`].filter(isShown)).toEqual(['DTD3', `DTD3_${OTHER}`]);
  ShowHideEnlAllCharts(named, 'visible');
  expect(chart.map(isShown)).toEqual([true, true, true, false]);
});

test('a dimension filter keeps its place, and comes back with its list and its search closed', () => {
  const parts = ['DIM2', 'ifrmdim_DIM2', 'ILFD_2', 'DataDiv2', 'LikeDataDiv2'];
  show(...parts);
  const HideLikeDataDiv = (filter: string) => {
    element(`LikeDataDiv${filter}`).style.display = 'none';
    element(`ILFD_${filter}`).style.visibility = 'visible'; // the button that opens it
  };
  Object.assign(window, { HideLikeDataDiv });
  ShowHideEnlFilterDimension('DIM2', 'hidden');
  expect(parts.filter(isShown)).toEqual([]);
  expect(element('DIM2').offsetHeight).toBeGreaterThan(0);
  ShowHideEnlFilterDimension('DIM2', 'visible');
  expect(parts.filter(isShown)).toEqual(['DIM2', 'ifrmdim_DIM2', 'ILFD_2']);
});

test('one tab of a group is pressed; a link that shows and hides has two looks', () => {
  const ids = ['ENL1', 'ENL2', 'ENL3'];
  document.body.innerHTML = ids.map((id) => `<div><div id="${id}"><p><b><i></i></b></p></div></div>`).join('');
  const usual = ';Usual;0;0;Arial;12;0;0;0;white;transparent';
  const pressed = 'images/tab.png;<Pressed>;1;9;Arial;12;1;0;1;#eeeeee;FF0000;1;gray;4';
  page.enlazadores = ids.map((id) => `${id};${usual}`);
  const texts = () => ids.map((id) => element(id).textContent);

  onoffEnlaz('ENL1', pressed, '15', null, null, 'ENL1,ENL2');
  onoffEnlaz('ENL2', pressed, 15, null, null, 'ENL1,ENL2');
  expect(texts()).toEqual(['Usual', '<Pressed>', '']);
  const { color, fontWeight, textAlign, backgroundImage, backgroundSize } = element('ENL2').style;
  expect([color, fontWeight, textAlign, backgroundSize]).toEqual(['rgb(255, 0, 0)', 'bold', 'center', '100% 100%']);
  expect(backgroundImage).toContain('images/tab.png');
  expect(element('ENL2').parentElement?.style.boxShadow).toBe('gray 3px 3px 0px');
  expect([element('ENL1').style.textAlign, element('ENL1').style.borderWidth], 'a short look').toEqual(['center', '']);

  onoffEnlaz('ENL3', usual, '16', '1', pressed);
  expect(texts()[2]).toBe('<Pressed>');
  onoffEnlaz('ENL3', usual, '16', 0, pressed);
  expect(texts()[2]).toBe('Usual');
});
