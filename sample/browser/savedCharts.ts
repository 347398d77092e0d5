/** Charts as dashboards keep them: a saved definition, and data with the texts of its cells. */

import type { ChartPacket } from '../../src/webclient/chart/data/packet';
import { oCG_SerieData } from '../../src/webclient/chart/data/seriesData';
import { oChartGeneric } from '../../src/webclient/chart/definition/chartDefinition';
import { serie as serieFormat } from '../../src/webclient/chart/definition/series';
import { customerGroup, product, region } from '../business/cube';
import { stored } from '../dashboards/storedColour';
import { MONTHS, members, months, of } from './figures';

export interface SavedChart {
  readonly title: string;
  readonly about: string;
  readonly isWide?: true;
  readonly packet: ChartPacket;
}

/** The words for the kinds of the chart and its series, then what else differs from a new chart. */
function saved(
  gallery: string,
  points: readonly string[],
  series: readonly oCG_SerieData[],
  change = nothing,
): ChartPacket {
  const definition = new oChartGeneric();
  const [main = '', words = ''] = gallery.split('#');
  const { objColors, objEffects, objSeries } = definition;
  objColors.aSeriesColors = PALETTE.map(stored);
  Object.assign(objEffects, { MainGallery: main, aGallery: words.split('@') });
  Object.assign(objEffects.objPyramid, { chartUpdateCtrl: '20200401', roundedBorders: 0 });
  for (const _ of series) objSeries.push(serieFormat.read(undefined));
  change(definition);
  return {
    srcChartGUI: definition._strSave(),
    srcChartData: series.map((one) => one._strSave()).join('&XWSSep&'),
    srcPoints: points.join('_XWSSep_'),
  };
}

const PALETTE = ['1d4ed8', '0d9488', 'f59e0b', '7c3aed', 'e11d48', '0ea5e9', '84cc16', 'ea580c'];

/** Texts are green, or red below the limit. */
function withAlarms(serie: oCG_SerieData, limit: number): oCG_SerieData {
  const colours = serie.dataValues.map((value) => (Number(value) < limit ? 'e11d48' : '0d9488'));
  return Object.assign(serie, { dataAlarmColor: `${colours.map(() => 'ffffff').join()}X${colours.join()}` });
}

function nothing(_: oChartGeneric): void {}

function values(name: string, numbers: readonly number[], format = '#,##0'): oCG_SerieData {
  return Object.assign(new oCG_SerieData(), {
    name,
    format,
    dataValues: numbers.map((number) => String(Math.round(number))),
  });
}

const groups = customerGroup.members.map(({ name }) =>
  values(name, months('amount', { only: of(customerGroup, name) })),
);
const regions = members(region).slice(0, 8);
const products = members(product).slice(0, 7);
const namesOf = (all: readonly { name: string }[]) => all.map(({ name }) => name);

export const savedCharts: readonly SavedChart[] = [
  {
    title: 'Columns',
    about: 'With titles at three sides, and a legend',
    packet: saved(
      'barSide#barSide@barSide',
      MONTHS,
      [values('2022', months('amount', { year: 0 })), values('2023', months('amount'))],
      ({ objTitles, objEffects }) => {
        objTitles.objTSup.Titulo = 'Sales by month';
        objTitles.objTIzq.Titulo = 'Amount';
        objTitles.objTInf.Titulo = 'Month';
        objEffects.objSeriesBox.pos = 'top';
      },
    ),
  },
  {
    title: 'Stacks with totals',
    about: 'The legend is below',
    packet: saved('barStack#barStack', MONTHS, groups, ({ objEffects }) => {
      objEffects.showTotalStacked = '1';
      objEffects.objSeriesBox.pos = 'bottom';
    }),
  },
  {
    title: 'Lying stacks of 100 %',
    about: 'The legend is on the right',
    packet: saved('ganttStack100#ganttStack100', MONTHS, groups, ({ objEffects }) => {
      objEffects.objSeriesBox.pos = 'right';
    }),
  },
  {
    title: 'Lying bars',
    about: 'With their values',
    packet: saved(
      'gantt#gantt',
      namesOf(regions),
      [
        values(
          'Amount',
          regions.map(({ amount }) => amount),
        ),
      ],
      (one) => {
        for (const settings of one.objSeries) settings.showLabels = '1';
      },
    ),
  },
  {
    title: 'Two axes',
    about: 'Columns and a line, with turned labels',
    packet: saved(
      'barSide#barSide@lineCurve',
      MONTHS,
      [values('Amount', months('amount')), values('Units', months('units'))],
      ({ objSeries, objAxis, objTitles, objEffects }) => {
        const [columns, line] = objSeries;
        if (columns) Object.assign(columns, { showLabels: '1', objFont: { ...columns.objFont, rot: '90' } });
        if (line) line.axis = '1';
        objAxis.objAxisY2.visible = '1';
        objTitles.objTIzq.Titulo = 'Amount';
        objTitles.objTDer.Titulo = 'Units';
        objEffects.objSeriesBox.pos = 'top';
      },
    ),
  },
  {
    title: 'Areas',
    about: 'Half transparent',
    packet: saved('areaStack#areaStack', MONTHS, groups, ({ objEffects }) => {
      objEffects.SemiTransparentColors = '1';
      objEffects.showTotalStacked = '2';
    }),
  },
  {
    title: 'Pie',
    about: 'Each slice with its name and share',
    packet: saved(
      'pie#pie',
      namesOf(products),
      [
        values(
          'Amount',
          products.map(({ amount }) => amount),
        ),
      ],
      ({ objPIE, objSeries }) => {
        objPIE.layout = 'layCIR!line!8,35,1,0,0';
        for (const settings of objSeries) settings.showLabels = '1';
      },
    ),
  },
  {
    title: 'Donut',
    about: 'Its legend names the slices',
    packet: saved(
      'dona#dona',
      namesOf(products),
      [
        values(
          'Amount',
          products.map(({ amount }) => amount),
        ),
      ],
      ({ objPIE, objEffects }) => {
        objPIE.layout = 'layCIR!Text!5,35,0,0,0,3,70,3';
        objEffects.objLegendBox.pos = 'right';
      },
    ),
  },
  {
    title: 'Funnel',
    about: 'From the greatest to the smallest',
    packet: saved(
      'pyramid#pyramid',
      namesOf(regions.toReversed()),
      [
        values(
          'Amount',
          regions.toReversed().map(({ amount }) => amount),
        ),
      ],
      ({ objEffects, objSeries }) => {
        objEffects.objPyramid.style = 'funnel';
        for (const settings of objSeries) settings.showLabels = '1';
      },
    ),
  },
  {
    title: 'Dots',
    about: 'Units and amounts of regions, in quadrants',
    packet: saved(
      'scatter#scatter',
      namesOf(regions),
      [
        values(
          'Amount',
          regions.map(({ amount }) => amount),
        ),
        values(
          'Units',
          regions.map(({ units }) => units),
        ),
      ],
      ({ objEffects }) => {
        objEffects.Cuadrantes = '1';
      },
    ),
  },
  {
    title: 'Bubbles',
    about: 'Units, amounts and costs',
    packet: saved('bubble#bubble', namesOf(regions), [
      values(
        'Amount',
        regions.map(({ amount }) => amount),
      ),
      values(
        'Units',
        regions.map(({ units }) => units),
      ),
      values(
        'Cost',
        regions.map(({ cost }) => cost),
      ),
    ]),
  },
  {
    title: 'Pareto',
    about: 'Which regions make the sales',
    packet: saved('pareto#pareto', namesOf(regions), [
      values(
        'Amount',
        regions.map(({ amount }) => amount),
      ),
    ]),
  },
  {
    title: 'Increments',
    about: 'From month to month',
    isWide: true,
    packet: saved(
      'barSide#barSide|barIncSettings|1|255|65280|0|Total|0|barIncSettings|',
      MONTHS,
      [values('Amount', months('amount'))],
      ({ objSeries }) => {
        for (const settings of objSeries)
          Object.assign(settings, {
            showLabels: '1',
            barIncColors: `${stored('0d9488')}@${stored('e11d48')}`,
          });
      },
    ),
  },
  {
    title: 'Alarms',
    about: 'Months below 230,000 are red',
    packet: saved('line#line', MONTHS, [withAlarms(values('Amount', months('amount')), 230_000)], (one) => {
      one.objEffects.AlarmChart = '1';
      for (const settings of one.objSeries) settings.showLabels = '1';
    }),
  },
  {
    title: 'Alarmed areas',
    about: 'Months below 230,000 are red',
    packet: saved('area#area', MONTHS, [withAlarms(values('Amount', months('amount')), 230_000)], (one) => {
      one.objEffects.AlarmChart = '1';
      for (const settings of one.objSeries) settings.showLabels = '1';
    }),
  },
  {
    title: 'Deep columns',
    about: 'Seen from above',
    packet: saved('barSide#barSide', MONTHS, [values('Amount', months('amount'))], ({ objEffects }) => {
      Object.assign(objEffects, { Chart3D: '1', Depth: '50' });
    }),
  },
  {
    title: 'Radar',
    about: 'Two years around a centre',
    packet: saved('radar#radar', MONTHS, [
      values('2022', months('amount', { year: 0 })),
      values('2023', months('amount')),
    ]),
  },
];
