import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { oChart } from '../../model/chart';
import { oChartGeneric } from '../chartDefinition';
import { getChartDefault } from '../defaults';
import { read_MetaDataWizard } from './reading';
import { getChart_MetaDesignerToWizard } from './writing';

const font = 'calibri-.ttf|9|0|-1|0_F_';

function drawn(model: Partial<oChart>, ...names: string[]): oChart {
  const chart = Object.assign(new oChart(), model);
  chart.Series.oData = names.map((name) => ({ name }));
  return chart;
}

function definitionWith(gallery: string, ...changes: [text: string, replacement: string][]): string {
  const definition = getChartDefault().replace('barSide#barSide@barSide', gallery);
  return changes.reduce((changed, change) => changed.replace(...change), definition);
}

function sent(definition: string, chart: oChart): string {
  return getChart_MetaDesignerToWizard(definition, chart) ?? '';
}

/** The fields that the wizard gets for each series. */
function seriesOf(definition: string, chart: oChart): string[] {
  return (
    sent(definition, chart)
      .split(/\|GENERAL\||\|SERIES\|/)[1]
      ?.split('*SerSEP*') ?? []
  );
}

beforeEach(() => {
  page.jsonChart = {};
  page.bHC_Edited_From_Old_Wizard = 0;
  document.body.innerHTML = '<div id="waitDiv"></div>';
});

test('the wizard opens with the chart as it is', () => {
  const chart = drawn({}, 'Sales', 'Costs');
  const text = getChart_MetaDesignerToWizard(definitionWith('barSide#barSide@line', ['|TInf|', 'Months|TInf|']), chart);
  expect(text).toBe(
    [
      `calibri-.ttf|15|0|-1|0_F__TitSup_${font}_TitDer_${font}Months_TitInf_${font}_TitIzq_`,
      '0_0_3,14737632,1,14737632,1,4,4,-1,0,0_|UserColors|-1_-1_20_30_0_0_0_0_00FF00_40@20@30@10_0_0_1_0_0_-1_1_0_barSide_0_',
      `${font}none|0|0_${font}none|0|0_100_0@0_0_|Exp||Depth||Icons||Texture|layCIR!Text!5,35,0,0,0,3|Layout||Fmt|RoundedEdge|Style||Rot|0|StartAngle|0|TwoLinesText|_`,
      '1_1_0__2|1_0_0_pyr|Style|none|Labels|0|Angle|0|Gap|soft|Ilum|0|Pyramid|_0_-1.none_3__0|GENERAL|',
      `Sales_Name_S0_7770368_-1_0_bar@circle_${font}1_0_0_0_7770368_0.7_0_0_-1__1Y*SerSEP*`,
      `Costs_Name_S1_2830038_-1_0_line@circle@3@2@0@0_${font}1_0_0_0_2830038_0.7_0_0_-1__1Y|SERIES|`,
      `0_14737632_1_0_0_1_0_0_1_0_1_0_1_0_0___outside_1___${font}*1_14737632_0_0_0_1_0_0_1_0_1_0_1_0_0___outside_1___${font}*`,
      `2_14737632_1_0_1_1_0_0_1_0_1_1_0_0_0___outside_1___${font}|EJES|`,
      'INF|@||UserColors|-1,-1|ChartColors|7770368,2830038,13434879,16777164,6684774,8421631,13395456,16764108,8388608,16711935,65535,16776960,8388736|SeriesColor||Colors||PARAMS|',
    ].join(''),
  );
  const short = getChartDefault().replace(/,none,.*(?=\|EFFECTS\|)/, '');
  expect(sent(short, chart)).not.toContain('undefined'); // what it lacks is empty
});

test('series have the kinds, names and colours that the chart shows', () => {
  const stacked = drawn({ stacking: 'percent', type: 'bar' }, 'C', 'B', 'A');
  for (const [at, entry] of stacked.Series.oData.entries()) entry.iSerDesplazaLabel = 2 - at;
  const fields = seriesOf(definitionWith('ganttStack100V10#ganttStack100V10'), stacked).map((entry) =>
    entry.split('_'),
  );
  expect(fields.map(([name, , , , , , kind]) => `${name} ${kind}`)).toEqual([
    'A ganttVganttStack100@circle',
    'B gantt@circle',
    'C gantt@circle',
  ]);
  const besideLine = drawn({ stacking: 'normal', type: 'column' }, 'Costs', 'Sales', 'Units');
  for (const [at, entry] of besideLine.Series.oData.entries()) entry.iSerDesplazaLabel = [1, 0, 2][at] ?? 0;
  const names = seriesOf(definitionWith('barStack#barStack@barStack@line'), besideLine).map(
    (text) => text.split('_')[0],
  );
  expect(names).toEqual(['Sales', 'Costs', 'Units']);
  const pareto = drawn({ bIWasParetto: true }, 'Sales', 'Sales');
  expect(seriesOf(definitionWith('barSide#barSide@line'), pareto)).toHaveLength(1);
  const many = drawn({ aSerColor: Array.from({ length: 14 }, (_, at) => at) }, ...'abcdefghijklmn');
  expect(seriesOf(getChartDefault(), many)[13]).toMatch('n_Name_S13_13_');
});

test('the template of a tooltip stays on the page, where none of it runs', () => {
  const template = '<img src="x" onerror="steal()"><b>Sales:RTF-COMA: costs</b>';
  const definition = definitionWith('line#line', ['Ilum|0|', `Ilum|0.0.0.0.0.1.rtf.${template}.0.0|SingleOpts||`]);
  for (const _ of [1, 2]) {
    expect(getChart_MetaDesignerToWizard(definition, drawn({ renderTo: 'DTD1_CHART' }))).toContain(
      '.rtf.ReadDataOn-inpDTD1CHART.0.0|SingleOpts|',
    );
  }
  expect(document.querySelectorAll('#ReadDataOn-inpDTD1CHART')).toHaveLength(1);
  expect(document.getElementById('ReadDataOn-inpDTD1CHART')?.innerHTML).toBe(template);
  expect(document.images).toHaveLength(0);

  const definitionWithIt = definition.split(/\|POS\||\|EFFECTS\|/)[1]?.split(',')[35];
  read_MetaDataWizard(sent(definition, drawn({ renderTo: 'DTD1_CHART' }, 'Sales')));
  expect(String(page.jsonChart.Efectos).split(',')[35]).toBe(definitionWithIt); // what is saved needs no page
});

const axis = `0_255_1_45_0_1_0_0_1_2_1_40_1_0_5_0,1,0,50%_#0.0_outside_1___${font}`;

function answer(general: string, series: string[], params = ''): string {
  const titles = `${font}Sales_TitSup_${font}_TitDer_${font}_TitInf_${font}_TitIzq_`;
  return `${titles}${general}|GENERAL|${series.join('*SerSEP*')}|SERIES|${axis}*${axis}*${axis}|EJES|${params}|PARAMS|`;
}

const general = (first: string, main: string, last = '') =>
  `${first}_1T3_3,1,2,3,4,5,6,7,8,9_|UserColors|16777215_-1_20_30_0_1_0_0_00FF00_1@2@3@4_0_0_1_0_0_-1_1_0_${main}_0_${font}top|1|0_${font}none|0|0_100_0@1_0_|Exp||PIE|_1_0${last}`;

const serie = (kind: string, colour: number) =>
  `Any name_Name_S9_${colour}_-1_0_${kind}_${font}1_0_0_1_0@5_0.7__0_2_3;4_1Y`;

test("an answer of the wizard takes the place of the definition's parts", () => {
  const kept = 'INF|@|1@255|UserColors|-1,-1|ChartColors|1,2,3,4|SeriesColor|a:5|LinkedColor||Colors|';
  read_MetaDataWizard(answer(general('0', 'barSide'), [serie('bar@square/soft', 7), serie('area', 8)], kept));
  expect(page.jsonChart).toMatchObject({
    Titulos: `${font}Sales|TSup|${font}|TInf|${font}|TIzq|${font}|TDer|`,
    Colors: '|UserColors|16777215,-1|ChartColors|7,8,3,4|SeriesColor|a:5|LinkedColor|',
    Grid: '1,2,3,4,5,6,7,8,9',
    PieSrc: '|Exp|',
    Series: `${font},-1,0/soft;,1,0,1,0@5,0,0.7,,0,2,3;4,1Y#S#${font},-1,,1,0,1,0@5,0,0.7,,0,2,3;4,1Y`,
    Efectos: `barSide#bar@area,0,20,30,0,${font}top|1|0,${font}none|0|0,0,0,1,1,none,1,1,0,3,0,0,00FF00,1@2@3@4,0,0,-1,1,0,0,100,0,1,0,,,,,,,0,0,3,0,`,
    HideAllZeros: '1',
    showTotalStacked: '3',
    OnlyChart: '1',
    border: 'none',
    iChartG8: '3',
    sIncDecWW: '0',
  });
  expect(String(page.jsonChart.Ejes).split('@')[2]).toBe(
    'calibri-.ttf|9|0|-1|45_F_1|255|1|0|1|0|0|1|2|40|#0.0|1|0|0,1,0,50%|5|outside|1||',
  );
  expect(page.bHC_Edited_From_Old_Wizard).toBe(false);
});

test('the answer names the kinds of the chart and its series', () => {
  const galleryOf = (first: string, main: string, ...kinds: string[]) => {
    read_MetaDataWizard(
      answer(
        general(first, main),
        kinds.map((kind) => serie(kind, 1)),
        '|1|HC|',
      ),
    );
    return String(page.jsonChart.Efectos).split(',')[0];
  };
  expect(galleryOf('0', 'pareto', 'pareto@circle@3@2@0@0')).toBe('pareto#pareto');
  expect(galleryOf('1CLUSTER', 'barSide', 'barSide', 'bar')).toBe('barDepth#barDepth@barDepth');
  expect(galleryOf('0', 'barStack100V10', 'barVbarStack100@circle', 'bar@circle', 'line@circle@3@2@0@0')).toBe(
    'barStack100V10#barStack100V10@barStack100V10@line',
  );
  const steps = '|barIncSettings|1|255|0|0|Whole!XWUnders!year|1|barIncSettings|';
  expect(galleryOf('0', 'barSide', `bar${steps}@circle`, 'bar')).toBe(
    'barSide#barSide@barSide|barIncSettings|1|255|0|0|Whole_year|1|barIncSettings|',
  );
  expect(page.bHC_Edited_From_Old_Wizard).toBe(true);
});

test('the wizard gets no damaged definition, and what is no answer changes nothing', () => {
  for (const part of ['#', '|ChartColors|', '|AXIS|']) {
    const damaged = getChartDefault().replace(part, '');
    expect(getChart_MetaDesignerToWizard(damaged, drawn({}, 'A'))).toBeUndefined();
  }
  read_MetaDataWizard('CommandScs');
  expect(page.jsonChart).toEqual({});
});

test('a chart goes through the wizard and stays what it is', () => {
  const definition = new oChartGeneric(getChartDefault())._strSave();
  read_MetaDataWizard(sent(definition, drawn({ marginTop: 5 }, 'A', 'B')));
  expect(page.jsonChart.Margenes).toBe('40@20@30@10');
  expect(page.jsonChart.Colors).toBe(definition.split(/\|TIT\||\|COLORS\|/)[1]);
  expect(page.jsonChart.Ejes).toBe(definition.split(/\|STRIPES\||\|AXIS\|/)[1]);
});
