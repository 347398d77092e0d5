import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, type StagePage } from '../../../page';
import '../../data/stageState/userValues';
import { ChartMenuOfEAS, ShowChartMenuOfEAS } from './effectsMenu';

const sent = vi.fn();

/** As the wizard opens with it: titles and legends bring separators of their own. */
function settings(kinds: readonly string[], { main = 'barSide', grid = '1,14737632,1,-1,0,4', zoom = '100' } = {}) {
  const general = ['0', '0', grid, ...Array(18).fill('0'), main, ...Array(7).fill('0'), zoom, '0'].join('_');
  const series = kinds.map((kind, at) => `Serie ${at}_Name_S${at}_255_-1_0_${kind}@circle_font_F_1_${at}_0_${at}_0`);
  const axes = ['0_0_1_0_0_1', '1_0_0_0_1_1', '2_0_1_0_1_1'];
  return `T_TitSup__TitDer__TitInf__TitIzq_${general}|GENERAL|${series.join('*SerSEP*')}|SERIES|${axes.join('*')}|EJES|`;
}

function open(text: string, chart = 'DTD3') {
  Object.assign(page, { ChartTableID: chart, TDId: chart });
  ShowChartMenuOfEAS(new MouseEvent('click'), text, chart);
}

/** Opens the submenus that lead there, and tells the rows of the last menu, ticked ones with a star. */
function rowsBelow(...titles: string[]): string[] {
  const menus = () => [...document.querySelectorAll<HTMLElement>('[id^=menuDiv_]')];
  const rows = () => [...(menus().at(-1)?.querySelectorAll('tr') ?? [])];
  for (const title of titles)
    rows()
      .find(({ textContent }) => textContent?.trim() === title)
      ?.dispatchEvent(new MouseEvent('mouseenter'));
  return rows().map((row) => `${row.querySelector('img')?.src.includes('tick') ? '*' : ''}${row.textContent?.trim()}`);
}

beforeEach(() => {
  page.bLoading = 1;
  (window as unknown as Partial<StagePage>).EASParams = sent;
  document.body.innerHTML = '<input id="TD3Menu">';
});
afterEach(() => {
  page.jovrelRootMenu?.close();
  sent.mockClear();
});

test('the menu says how the chart is', () => {
  open(settings(['bar', 'lineCurve'], { zoom: '102' }));
  expect(rowsBelow()).toEqual(['Series', 'Axis', 'Grid', 'Zoom XY', '*MultiSelect', 'Effects', 'Custom colours']);
  expect(rowsBelow('Grid')).toEqual(['Both', 'Vertical', '*Horizontal', 'None']);
  open(settings(['bar', 'lineCurve']), 'TD3');
  expect(rowsBelow()).toHaveLength(5); // a picture of the server can't be dragged over
  expect(rowsBelow('Series', 'Serie 1')).toEqual(['*Show point labels', 'Gallery', 'Axis']);
  expect(rowsBelow('Gallery')).toEqual(['Line', '*Line curve', 'Step', 'Bar', 'Area']);
  open(settings([]));
  expect(rowsBelow('Axis', 'Y2', 'Scale')).toEqual(['*Calculated Minimum', '*Calculated Maximum']);
});

test.each([
  ['Label12', 'SeriesItem', '12,labels,not'],
  ['Y2Axi0', 'SeriesItem', '0,Y2Axi,1'],
  ['ShowY2', 'AxisItem', 'Y2,visible,not'],
  ['MaxCalX', 'AxisItem', 'X,maxCalc,not'],
  ['GVer', 'GV', '14737632,1,-1,0,4'],
  ['GNone', 'G', '14737632,1,-1,0,4'],
  ['zoomXY', 'ZoomXY', 'zoomXY'],
  ['Line1', 'GalleryMultiple', 'barSide#barSide@line@area'],
  ['Area1', 'GalleryMultiple', 'barStack#barStack@area', settings(['bar', 'line'], { main: 'barStack' })],
  ['Bar0', 'Gallery', 'barSide', settings(['bar', 'pie'])],
])(
  '%s changes the chart, whose table can be saved then',
  (key, word, value, text = settings(['bar', 'bar', 'area'])) => {
    open(text, 'DTD3_2');
    ChartMenuOfEAS(key);
    expect(sent).toHaveBeenCalledExactlyOnceWith(`CHART${word}EffectsMenuScs`, value, undefined, {
      indexDIV: 'DTD3_2_CHART',
    });
    expect(document.querySelector('input')?.value).toBe('RS');
  },
);
