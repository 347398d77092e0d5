import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { chartClasses } from '../../../surroundings/drawing/surface';
import { LOADED, LOADING } from '../../table/model/arrival';
import * as codes from '../../table/model/codes';
import type { cJovrelTable } from '../../table/model/table';
import { addRow, tableOf } from '../../table/model/testTable';
import { oCG_SerieData } from '../data/seriesData';
import { oChartGeneric } from '../definition/chartDefinition';
import { getChartDefault } from '../definition/defaults';
import { EASParamsJS, easdrop_chart } from './requests';
import '../data/tableChart';

/** The sales of two regions, with a chart that has its place on the page. */
function sales(EscId = 'TD1', place = '40,30,400,180'): cJovrelTable {
  const table = Object.assign(
    tableOf({ nType: codes.NFT_Dimension, sName: 'Region' }, { nType: codes.NFT_Indicator, sName: 'Sales' }),
    { EscId, GraphMD: new oChartGeneric()._strSave().replace(/^[^|]*/, `${place},0,0`) },
  );
  addRow(table, { nLevel: 1 }, 'North', 1200);
  addRow(table, { nLevel: 1 }, 'South', 700);
  page.oEASJovrelTable = { ...page.oEASJovrelTable, [EscId]: table };
  return table;
}

const valuesOf = (id: string) => page.aChartsHC[id]?.series.map(({ points }) => points.map(({ y }) => y));

beforeEach(() => {
  document.body.innerHTML = '<div id="DTD1_CHART" style="position:absolute"></div>';
  Object.assign(page, { oEASJovrelTable: {}, aChartsHC: {}, oCharts: {}, sExecutingClickOnChart: '', bOffline: false });
});

test("a table's chart is drawn in its place, and everybody can find it", () => {
  const table = sales();
  expect(easdrop_chart('CHARTGallery', 'redrawChart', table)).toBe(true);
  expect(valuesOf('DTD1_CHART')).toEqual([[1200, 700]]);
  expect(page.oCharts.DTD1_CHART).toBe(page.aChartsHC.DTD1_CHART);
  const { left, top, width, height } = page.aChartsHC.DTD1_CHART?.element.style ?? {};
  expect([left, top, width, height]).toEqual(['40px', '30px', '400px', '180px']);
  expect(document.getElementById('CHART_DTD1_CHART_MDWzd')?.textContent).toContain('Sales');
  expect(table.bChart).toBe(true);
});

test('a chart without a size keeps the place and size that the page gives it', () => {
  document.body.innerHTML = '<div id="DTD1_CHART" style="position:absolute;left:70px;width:300px;height:200px"></div>';
  easdrop_chart('CHARTGallery', 'redrawChart', sales('TD1', '0,0,0,0'));
  const { style } = document.getElementById('DTD1_CHART') as HTMLElement;
  expect([style.left, style.width, style.height]).toEqual(['70px', '300px', '200px']);
});

test('a chart with a smaller one below it keeps to its place, until it stands there alone', () => {
  document.body.innerHTML = '<div id="DTD1_CHART" style="position:absolute;width:300px;height:200px"></div>';
  const table = sales('TD1', '0,0,0,0');
  const heights = (masterDetail: number) => {
    const definition = new oChartGeneric(table.GraphMD);
    definition.objEffects.objPyramid.masterDetail = masterDetail;
    table.GraphMD = definition._strSave();
    easdrop_chart('CHARTGallery', 'redrawChart', table);
    return ['DTD1_CHART', 'DTD1_CHART_master'].map((id) => document.getElementById(id)?.offsetHeight);
  };
  expect([heights(1), heights(1), heights(0)]).toEqual([
    [140, 60],
    [140, 60],
    [200, undefined],
  ]);
});

test('a change that chooses other rows shows at once', () => {
  const table = Object.assign(sales(), { nDataFromGJD: 1, bShowTotal: true });
  addRow(table, { nLevel: 0 }, '', 1900);
  const after = (word: string, value: string) => {
    EASParamsJS(word, value, table);
    return valuesOf('DTD1_CHART')?.[0];
  };
  expect(after('CHARTCommandScs', 'DrawTotal|@|1')).toEqual([1200, 700, 1900]);
  expect(after('CHARTGalleryScs', 'ganttStack')).toEqual([1900, 700, 1200]); // from the bottom upwards
  expect(after('CHARTGalleryScs', 'line')).toEqual([1200, 700, 1900]);
});

test('while its table waits for new data, a chart keeps its picture, and changes with the data', () => {
  const table = sales();
  easdrop_chart('CHARTGallery', 'redrawChart', table);
  const [header, ...rows] = table.Table.cells.splice(0);
  if (header) table.Table.cells.push(header);
  table.nDataFromGJD = LOADING;
  EASParamsJS('CHARTGalleryScs', 'line', table);
  expect(valuesOf('DTD1_CHART')).toEqual([[1200, 700]]);
  table.Table.cells.push(...rows);
  table.nDataFromGJD = LOADED;
  easdrop_chart('CHARTGallery', 'redrawChart', table);
  expect(page.aChartsHC.DTD1_CHART?.series[0]?.spec.type).toBe('line');
});

test('a change of one series is for that one, also where a line stands beside a stack', () => {
  const table = tableOf(
    { nType: codes.NFT_Dimension },
    ...['Sales', 'Costs', 'Units'].map((sName) => ({ nType: codes.NFT_Indicator, sName })),
  );
  addRow(table, { nLevel: 1 }, 'North', 1200, 700, 30);
  const GraphMD = getChartDefault().replace('barSide#barSide@barSide', 'barStack#barStack@barStack@line');
  easdrop_chart('CHARTGallery', 'redrawChart', Object.assign(table, { EscId: 'TD1', GraphMD }));
  const settings = document.getElementById('CHART_DTD1_CHART_MDWzd')?.textContent ?? '';
  const names = [...settings.matchAll(/(?:\|GENERAL\||SEP\*)(\w+?)_Name_/g)].map(([, name]) => name);
  EASParamsJS('CHARTSeriesItemEffectsMenuScs', `${names.indexOf('Units')},labels,not`, table);
  const labelled = page.aChartsHC.DTD1_CHART?.spec.model?.Series.oData.filter(({ dataLabels }) => dataLabels?.enabled);
  expect(labelled?.map(({ name }) => name)).toEqual(['Units']);
});

test('the colour of a row that is shown alone is not for all rows', () => {
  const table = Object.assign(sales(), { nCubeKey: 3 });
  for (const row of table.Table.cells.slice(1)) row.sDimData = `1_0\t${row.Col[0]?.KeyValue}`;
  page.aColorsByDimension = { 3: { 1: { South: '12' } } };
  const coloursAfter = (word: string, value: string) => {
    easdrop_chart(word, value, table);
    return new oChartGeneric(table.GraphMD).objColors.aSeriesColors;
  };
  const ofAll = coloursAfter('CHARTGalleryScs', 'pie');
  expect(ofAll[1]).toBe('12');
  expect(coloursAfter('CHARTRowFilter', '2')).toEqual(ofAll);
  page.aColorsByDimension = {};
});

test('what was said with one request does not hold for the next', () => {
  document.body.innerHTML += '<div id="graphCont_DTD1_CHART"></div>';
  const table = sales();
  easdrop_chart('CHARTGallery', 'redrawChart', table);
  const definition = table.GraphMD;
  const fullScreen = { indexDIV: 'graphCont_DTD1_CHART', indexCHART: 'DTD1_CHART' };
  expect(EASParamsJS('ShowChart', 'NoMatter', null, fullScreen)).toBe(true);
  expect(table.GraphMD).toBe(definition); // the size of the screen is not saved
  expect(valuesOf('graphCont_DTD1_CHART')).toEqual([[1200, 700]]);

  addRow(table, { nLevel: 1 }, 'West', 300);
  easdrop_chart('CHARTGallery', 'redrawChart', table);
  expect(valuesOf('DTD1_CHART')).toEqual([[1200, 700, 300]]);
});

test('an open dashboard is saved with its charts from the second drawing on', () => {
  const table = Object.assign(sales(), { _updateInputMD: vi.fn() });
  for (const times of [0, 1, 2]) {
    easdrop_chart('CHARTGallery', 'redrawChart', table);
    expect(table._updateInputMD).toHaveBeenCalledTimes(times);
  }
});

test('a click on a row shows only that row', () => {
  expect(EASParamsJS('CHARTRowFilter', 2, sales())).toBe(true);
  expect(valuesOf('DTD1_CHART')).toEqual([[700]]);
});

test('a chart whose click filters the dashboard stays as it is', () => {
  const clicked = sales('TD1');
  const other = sales('TD2');
  document.body.innerHTML += '<div id="DTD2_CHART"></div>';
  page.sExecutingClickOnChart = 'DTD1_CHART';
  const redraw = () => [clicked, other].map((table) => easdrop_chart('CHARTGallery', 'redrawChart', table));
  expect(redraw()).toEqual([undefined, true]);
  page.bOffline = true;
  expect(redraw()).toEqual([true, true]);
});

test('unless the click has also taken back a filter of its own data', () => {
  const table = sales();
  const redraw = () => easdrop_chart('CHARTGallery', 'redrawChart', table);
  redraw();
  page.sExecutingClickOnChart = 'DTD1_CHART';
  expect(redraw()).toBeUndefined();
  addRow(table, { nLevel: 1 }, 'East', 300);
  expect(redraw()).toBe(true);
  expect(valuesOf('DTD1_CHART')).toEqual([[1200, 700, 300]]);
});

test('what cannot be drawn here is left to the server', () => {
  const fed = Object.assign(sales(), { sMAP_ID: 'MAP1' });
  const homeless = sales('TD3');
  expect([
    EASParamsJS('SetPerActRelSlider', '1', sales()), // no word for charts
    EASParamsJS('RowNavEASChart', 'any'), // no table
    EASParamsJS('CHARTCOLGallery', 'barSide_XWSep_2'),
    EASParamsJS('CHARTGallery', 'redrawChart', fed), // shows as a map
    EASParamsJS('CHARTGallery', 'redrawChart', homeless), // has no place on the page
  ]).toEqual(Array(5).fill(false));
});

test('an update brings the place of a new chart, and nothing that runs', () => {
  const divStyle = '<div id="DTD2_CHART" style="position:absolute" onclick="alert()"><script>alert()</script></div>';
  expect(EASParamsJS('CHARTGallery', 'redrawChart', sales('TD2'), { divStyle })).toBe(true);
  const element = document.getElementById('DTD2_CHART');
  expect(element?.getAttribute('onclick')).toBeNull();
  expect(element?.querySelector('script')).toBeNull();
  expect(valuesOf('DTD2_CHART')).toEqual([[1200, 700]]);
});

test('callers can bring data of their own, for an element that they name', () => {
  document.body.innerHTML = '<div id="CELLP1_Trend" style="width:200px;height:100px"></div><div id="CELLP2"></div>';
  const serie = Object.assign(new oCG_SerieData(), { dataValues: ['3', '4'], format: '#024;0' })._strSave();
  const packet = (id: string, place: string) => {
    return { id, srcChartData: serie, srcPoints: 'A_XWSSep_B', srcChartGUI: sales('TD1', place).GraphMD };
  };
  expect(EASParamsJS('CHARTGallery', 'Quiltan', null, packet('CELLP1_Trend', '0,0,0,0'))).toBe(true);
  expect(EASParamsJS('CHART_CELL', JSON.stringify({ ...packet('CELLP2', '5,5,300,150'), srcCrono: '0' }))).toBe(true);
  expect([valuesOf('CELLP1_Trend'), valuesOf('CELLP2')]).toEqual([[[3, 4]], [[3, 4]]]);
  expect(page.aChartsHC.CELLP2?.width).toBe(300);

  const sizes = ['400,300', '200,100'].map((size, at) => {
    EASParamsJS('CHART_DYNAMIC', JSON.stringify(packet(`ktmpl${at}`, `0,0,${size}`)));
    const { width, height, element } = page.aChartsHC[`ktmpl${at}`] ?? {};
    return [width, height, element?.id];
  });
  expect(sizes).toEqual([
    [400, 300, 'ktmpl0'],
    [200, 100, 'ktmpl1'],
  ]);
  expect(document.getElementById('ktmpl0')).toBeNull(); // one element serves them all
});

test('a chart with another indicator looks like the one that it takes the place of', () => {
  const table = sales();
  document.body.innerHTML = '<div id="DTD1_7_CHART"></div>';
  const word = 'CHART_Redraw_NoCompatibility_ChangeIndDim';
  const srcChartData = Object.assign(new oCG_SerieData(), { dataValues: ['5'] })._strSave();
  const exchanged = { id: 'DTD1_7_CHART', srcChartGUI: '', srcChartData, srcPoints: 'A' };
  expect(EASParamsJS(word, exchanged)).toBe(true);
  expect(page.aChartsHC.DTD1_7_CHART?.element.style.left).toBe('40px');
  expect(page.oCharts.DTD1_CHART).toBeUndefined();
  expect(table.GraphMD).toMatch(/^40,30,400,180/);
  expect(EASParamsJS(word, { ...exchanged, srcChartData: '' })).toBe(false);
});

test('zooming into the chart of an analysis does not add up', () => {
  const table = Object.assign(sales(''), { bEAS: true, _updateInputMD: () => {} });
  page.oEASJovrelTable = table;
  const sizes = ['Zoom150', 'Zoom150', 'Zoom100'].map((value) => {
    expect(EASParamsJS('CHARTZoom', value)).toBe(true);
    const { width, height } = document.getElementById('TDN0_CHART')?.style ?? {};
    return [width, height];
  });
  expect(sizes).toEqual([
    ['1050px', '555px'],
    ['1050px', '555px'],
    ['700px', '370px'],
  ]);
});

test('in the designer, labels hide together with their component', async () => {
  Object.assign(page, { bIsWDScs: 1, bWD: 1 });
  parent.location.hash = 'xylarMainF';
  try {
    easdrop_chart('CHARTGallery', 'redrawChart', sales());
    const labels = page.aChartsHC.DTD1_CHART?.element.querySelector<SVGElement>(
      `.${chartClasses.labels}`,
    ) as SVGElement;
    labels.style.visibility = 'visible';
    await expect.poll(() => labels.style.visibility).toBe('inherit');
  } finally {
    Object.assign(page, { bIsWDScs: false, bWD: 0 });
    parent.location.hash = '';
  }
});
