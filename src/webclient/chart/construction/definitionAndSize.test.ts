import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { cJovrelTable } from '../../table/model/table';
import type { ChartPacket } from '../data/packet';
import { oChartGeneric } from '../definition/chartDefinition';
import { getChartDefault } from '../definition/defaults';
import type { oChart } from '../model/chart';
import { type Construction, startConstruction } from './construction';
import * as steps from './definitionAndSize';

beforeEach(() => {
  document.body.innerHTML = '';
  page.oEASJovrelTable = {};
});

function resolved(packet: Partial<ChartPacket>, indexDIV = 'DTD1_CHART'): Construction {
  const construction = startConstruction({ srcChartGUI: '', srcChartData: '', ...packet }, indexDIV);
  steps.chooseDefinition(construction);
  steps.cutIntoParts(construction);
  steps.fillScreen(construction);
  steps.takeSize(construction);
  steps.stackOldBars(construction);
  steps.takeZoom(construction);
  steps.replaceScatter(construction);
  return construction;
}

function galleryOf({ aMetaChart }: Construction): string | undefined {
  return aMetaChart.effects.split(',')[0];
}

/** The default definition with another gallery and other texts in it. */
function definitionWith(gallery: string, ...changes: [text: string, replacement: string][]): string {
  const definition = getChartDefault().replace('barSide#barSide@barSide', gallery);
  return changes.reduce((changed, change) => changed.replace(...change), definition);
}

test('a chart without a definition has bars, or what is asked for', () => {
  expect(galleryOf(resolved({}))).toBe('barSide#barSide@barSide');
  expect(galleryOf(resolved({ sparklingType: 'trend' }))).toBe('line#line@line');
  expect(galleryOf(resolved({ srcEASOption: 'Gallery', srcEASNewValue: 'pie' }))).toBe('pie#pie@barSide');
  expect(galleryOf(resolved({ srcEASOption: 'Gallery', srcEASNewValue: 'redrawChart' }))).toMatch('barSide#barSide');
  expect(['1,2', '0'].map((srcChartGUI) => resolved({ srcChartGUI }).bAnimatedThisChart)).toEqual([true, false]);
  expect(resolved({ srcChartGUI: '9,V,255', sparklingType: 'bullet' }).bAnimatedThisChart).toBe(false);
});

test('an analysis shows trends in its cells as plain lines', () => {
  page.oEASJovrelTable = Object.assign(new cJovrelTable(), { bEAS: true });
  const { objEffects, objAxis } = new oChartGeneric(resolved({ sparklingType: 'trend' }).srcChartGUI);
  expect(objEffects).toMatchObject({ MainGallery: 'line', OnlyChart: '1', Zoom: '100', ChartSubtotal: '1' });
  expect(objAxis.objAxisY.visible).toBe('0');
});

test('commands behind a definition are told from the rest', () => {
  const srcChartGUI = `${definitionWith('line#line')}|CHARTGUI|SeriesColor|@|255|thisIsTheEnd|more`;
  expect(resolved({ srcChartGUI })).toMatchObject({ aMetaChart: { cmds: 'SeriesColor|@|255' }, source: 'more' });
});

test('a chart has the size of its definition, that of an analysis the size of its page', () => {
  const size = ({ width, height }: oChart) => [width, height];
  const srcChartGUI = definitionWith('line#line', ['0,0,0,0,0,0', '84,274,321,181,8,1']);
  expect(size(resolved({ srcChartGUI }).chart)).toEqual([321, 181]);
  expect(size(resolved({ srcChartGUI }, 'TDN0_CHART').chart)).toEqual([700, 370]);
  expect(size(resolved({}).chart)).toEqual([0, 0]);
});

test('a chart that fills the phone is stretched to its screen', () => {
  document.body.innerHTML = '<div id="graphCont_1"></div><div id="screen" style="width:768px;height:1024px"></div>';
  Object.assign(window, { getParentDeviceScreen: () => document.getElementById('screen') });
  const srcChartGUI = definitionWith('line#line', ['0,0,0,0,0,0', '0,0,320,180,1,1']);
  expect(resolved({ srcChartGUI }, 'graphCont_1').chart).toMatchObject({ width: 768, height: 1024 });
  expect(document.getElementById('graphCont_1')?.style.width).toBe('768px');
});

test('old stacked bars stay in their stack; newer ones go their own ways', () => {
  const stackOf = (version: number) =>
    galleryOf(
      resolved({
        srcChartGUI: definitionWith('barStack#barStack@barSide@line', [
          'Ilum|0|',
          `Ilum|0.0.${version}.0|SingleOpts||`,
        ]),
      }),
    );
  expect(stackOf(20190501)).toBe('barStack#barStack@barStack@line');
  expect(stackOf(20190502)).toBe('barStack#barStack@barSide@line');
});

test('the definition widens or scales the chart', () => {
  const zoomed = (zoom: string) =>
    resolved({ srcChartGUI: definitionWith('line#line', [',0,0,100,', `,0,0,${zoom},`]) });
  expect([zoomed('-300').chart.expand, zoomed('125').chart.zoom]).toEqual([3, 1.25]);
});

test('dots of indicators in rows become lines', () => {
  const construction = resolved({ srcChartGUI: definitionWith('scatter#scatter'), srcCrono: 1 });
  expect([galleryOf(construction), construction.chart.cmd]).toEqual(['line#line', 'IWasScatter']);
});
