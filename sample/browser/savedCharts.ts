/** Charts as dashboards keep them: a saved definition, and data with the texts of its cells. */

import type { ChartPacket } from '../../src/webclient/chart/data/packet';
import { oCG_SerieData } from '../../src/webclient/chart/data/seriesData';
import { oChartGeneric } from '../../src/webclient/chart/definition/chartDefinition';
import { serie as serieFormat } from '../../src/webclient/chart/definition/series';
import { customerGroup, type Measure, product, region } from '../business/cube';
import { stored } from '../dashboards/storedColour';
import { allMonths, type MemberFigures, MONTHS, members, months, of } from './figures';

/**
 * One entry of the gallery: the texts to show with it, and the packet with definition, data and
 * points already written as strings.
 */
export interface SavedChart {
  readonly title: string;
  readonly about: string;
  readonly isWide?: true;
  readonly packet: ChartPacket;
}

/**
 * Six hex digits without a hash. The second and the fifth also serve as green and red below, so a
 * new order would change the alarm and increment colours too.
 */
const PALETTE = ['1d4ed8', '0d9488', 'f59e0b', '7c3aed', 'e11d48', '0ea5e9', '84cc16', 'ea580c'];
const GREEN = PALETTE[1] ?? '';
const RED = PALETTE[4] ?? '';
/**
 * Compared with rounded values. One that equals the limit counts as green.
 */
const LIMIT = 230_000;

/** The words for the kinds of the chart and its series, and what else differs from a new chart. */
function saved(
  gallery: string,
  points: readonly string[],
  series: readonly oCG_SerieData[],
  change?: (definition: oChartGeneric) => void,
): ChartPacket {
  const definition = new oChartGeneric();
  const { objColors, objEffects, objSeries } = definition;
  // "barSide#barSide@lineCurve" gives the main kind "barSide" and the words "barSide" and
  // "lineCurve", one for each series. Whatever follows a kind behind a bar sign stays in its word,
  // as the increments need it.
  const [main = '', words = ''] = gallery.split('#');
  Object.assign(objEffects, { MainGallery: main, aGallery: words.split('@') });
  Object.assign(objEffects.objPyramid, { chartUpdateCtrl: '20200401' });
  objColors.aSeriesColors = PALETTE.map(stored);
  // Each series gets its settings before the change runs, because several changes loop over them
  // or take them by position. Later they would find an empty list.
  objSeries.push(...series.map(() => serieFormat.read(undefined)));
  // Runs after the common settings, so it can override them, and before the definition is written,
  // so its edits are in the packet.
  change?.(definition);
  // Series and points are joined with different separators. The points must stand in the same
  // order as the values in each series.
  return {
    srcChartGUI: definition._strSave(),
    srcChartData: series.map((one) => one._strSave()).join('&XWSSep&'),
    srcPoints: points.join('_XWSSep_'),
  };
}

function values(name: string, numbers: readonly number[]): oCG_SerieData {
  // Whole numbers as plain texts: 1234.6 becomes "1235". The format is stored beside them and not
  // applied here.
  const dataValues = numbers.map((number) => String(Math.round(number)));
  return Object.assign(new oCG_SerieData(), { name, format: '#,##0', dataValues });
}

/** Texts are green, or red below the limit. */
function withAlarms(serie: oCG_SerieData): oCG_SerieData {
  // Reads back the rounded texts, so the colour fits the number that is stored.
  const colours = serie.dataValues.map((value) => (Number(value) < LIMIT ? RED : GREEN));
  // Two lists with an X between them, each with one colour per value: 200000 and 250000 give
  // "ffffff,ffffffXe11d48,0d9488". The series itself is changed and returned, so a shared one such
  // as the amounts below must not be passed, or its colours would turn up in the other charts.
  return Object.assign(serie, { dataAlarmColor: `${colours.map(() => 'ffffff').join()}X${colours.join()}` });
}

/** Points show their values, turned where these don't fit beside each other. */
function showValues({ objSeries }: oChartGeneric): void {
  // Works on the settings that were added for each series, so it has to be called from within a
  // change.
  for (const settings of objSeries) {
    settings.showLabels = '1';
    settings.objFont.rot = '';
  }
}

/**
 * Made once and used by several charts below, which only read it.
 */
const amounts = values('Amount', months('amount'));
/**
 * A series for each customer group, in the order of the dimension and not by amount. The stacked
 * charts share them, so a group has the same place in all of these.
 */
const byGroup = customerGroup.members.map(({ name }) =>
  values(name, months('amount', { only: of(customerGroup, name) })),
);
/**
 * Goes over all the months there are, where the other monthly series have twelve.
 */
const history = allMonths('amount');
/**
 * Members come sorted by amount, so this keeps the eight greatest regions, and the next line the
 * seven greatest products.
 */
const regions = members(region).slice(0, 8);
const products = members(product).slice(0, 7);
/**
 * Keeps the order of its list. Given the same list as the function for the measures, names and
 * numbers belong together point by point.
 */
const namesOf = (all: readonly MemberFigures[]) => all.map(({ name }) => name);

/**
 * One measure of each member as a series. Two or three calls with the same list make the series of
 * charts that compare measures, such as dots and bubbles.
 */
function measured(name: string, measure: Measure, all: readonly MemberFigures[]): oCG_SerieData {
  const numbers = all.map((member) => member[measure]);
  return values(name, numbers);
}

/**
 * The packets are built as the module loads, not when a chart is shown. Each call of the builder
 * starts from a new definition, so a change to one chart can't reach another.
 */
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
    packet: saved('barStack#barStack', MONTHS, byGroup, ({ objEffects }) => {
      objEffects.showTotalStacked = '1';
      objEffects.objSeriesBox.pos = 'bottom';
    }),
  },
  {
    title: 'Stacks of 100 %',
    about: 'Their totals stand between them and the title',
    packet: saved('barStack100#barStack100', MONTHS, byGroup, ({ objEffects, objTitles }) => {
      objEffects.showTotalStacked = '1';
      objEffects.objSeriesBox.pos = 'bottom';
      objTitles.objTSup.Titulo = 'Shares &amp; <b>totals</b>';
    }),
  },
  {
    title: 'Lying stacks of 100 %',
    about: 'The legend is on the right',
    packet: saved('ganttStack100#ganttStack100', MONTHS, byGroup, ({ objEffects }) => {
      objEffects.objSeriesBox.pos = 'right';
    }),
  },
  {
    title: 'Lying bars',
    about: 'With their values',
    packet: saved('gantt#gantt', namesOf(regions), [measured('Amount', 'amount', regions)], showValues),
  },
  {
    title: 'Two axes',
    about: 'Columns with turned labels, and a line',
    packet: saved('barSide#barSide@lineCurve', MONTHS, [amounts, values('Units', months('units'))], (definition) => {
      const { objSeries, objAxis, objTitles, objEffects } = definition;
      // In the order of the data: amounts as columns, units as the line. The checks below satisfy
      // the types, since two series are passed and both settings exist.
      const [columns, line] = objSeries;
      // The font is copied with only its rotation replaced, which keeps its other settings.
      if (columns) Object.assign(columns, { showLabels: '1', objFont: { ...columns.objFont, rot: '90' } });
      if (line) line.axis = '1';
      // The line was moved to the second axis above, and this makes that axis visible. The two
      // settings belong together.
      objAxis.objAxisY2.visible = '1';
      objTitles.objTIzq.Titulo = 'Amount';
      objTitles.objTDer.Titulo = 'Units';
      objEffects.objSeriesBox.pos = 'top';
    }),
  },
  {
    title: 'Numbers',
    about: 'A list below says which number is which region',
    packet: saved(
      'barSide#barSide@barSide',
      namesOf(regions),
      [measured('Amount', 'amount', regions), measured('Cost', 'cost', regions)],
      ({ objEffects }) => {
        objEffects.objSeriesBox.pos = 'top';
        objEffects.objLegendBox.pos = 'bottom';
        objEffects.objPyramid.tooltip = 'multiple';
      },
    ),
  },
  {
    title: 'Numbers aside',
    about: 'The list stands on the right',
    packet: saved('barSide#barSide', MONTHS, [amounts], ({ objEffects }) => {
      objEffects.objLegendBox.pos = 'right';
    }),
  },
  {
    title: 'All months',
    about: 'Drag over the small chart to choose those of the large one',
    packet: saved('barSide#barSide', history.names, [values('Amount', history.values)], ({ objEffects }) => {
      objEffects.objPyramid.masterDetail = 1;
    }),
  },
  {
    title: 'Values in one line',
    about: 'They stand at nine tenths of the axis',
    packet: saved('barSide#barSide', MONTHS, [amounts], (definition) => {
      // The labels are switched on first, then each series is told where they stand.
      showValues(definition);
      for (const settings of definition.objSeries) settings.desplazaLabel = '90%';
    }),
  },
  {
    title: 'Areas',
    about: 'Half transparent, with totals',
    packet: saved('areaStack#areaStack', MONTHS, byGroup, ({ objEffects }) => {
      objEffects.SemiTransparentColors = '1';
      objEffects.showTotalStacked = '2';
    }),
  },
  {
    title: 'Areas behind each other',
    about: 'The lowest stands in front',
    packet: saved('area#area@area', MONTHS, [amounts, values('Cost', months('cost'))], ({ objEffects }) => {
      objEffects.objSeriesBox.pos = 'top';
    }),
  },
  {
    title: 'Pie',
    about: 'Each slice with its name and share',
    packet: saved('pie#pie', namesOf(products), [measured('Amount', 'amount', products)], (definition) => {
      definition.objPIE.layout = 'layCIR!line!8,35,1,0,0';
      showValues(definition);
    }),
  },
  {
    title: 'Donut',
    about: 'Its legend names the slices',
    packet: saved(
      'dona#dona',
      namesOf(products),
      [measured('Amount', 'amount', products)],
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
      [measured('Amount', 'amount', regions.toReversed())],
      (definition) => {
        // Names and numbers are both taken from the reversed list, so they still match, now with
        // the smallest first. Reversing makes a copy, and the shared regions keep their order for
        // the charts below.
        definition.objEffects.objPyramid.style = 'funnel';
        showValues(definition);
      },
    ),
  },
  {
    title: 'Dots',
    about: 'Units and amounts of regions, in quadrants',
    packet: saved(
      'scatter#scatter',
      namesOf(regions),
      [measured('Amount', 'amount', regions), measured('Units', 'units', regions)],
      ({ objEffects }) => {
        objEffects.Cuadrantes = '1';
      },
    ),
  },
  {
    title: 'Bubbles',
    about: 'Units, amounts and costs',
    packet: saved('bubble#bubble', namesOf(regions), [
      measured('Amount', 'amount', regions),
      measured('Units', 'units', regions),
      measured('Cost', 'cost', regions),
    ]),
  },
  {
    title: 'Pareto',
    about: 'Which regions make the sales',
    packet: saved('pareto#pareto', namesOf(regions), [measured('Amount', 'amount', regions)], ({ objAxis }) => {
      objAxis.objAxisY2.visible = '1';
    }),
  },
  {
    title: 'Increments',
    about: 'From month to month',
    isWide: true,
    packet: saved(
      'barSide#barSide|barIncSettings|1|255|65280|0|Total|0|barIncSettings|',
      MONTHS,
      [amounts],
      (definition) => {
        // Both colours go into one text with an at sign between them, green before red, each
        // converted as the palette is.
        for (const settings of definition.objSeries) settings.barIncColors = `${stored(GREEN)}@${stored(RED)}`;
        showValues(definition);
      },
    ),
  },
  {
    title: 'An alarmed line',
    about: 'Months below the limit are red',
    packet: saved('line#line', MONTHS, [withAlarms(values('Amount', months('amount')))], (definition) => {
      // The switch is in the definition, while the colours travel with the data. This chart
      // therefore makes its own series instead of taking the shared amounts.
      definition.objEffects.AlarmChart = '1';
      showValues(definition);
    }),
  },
  {
    title: 'Deep columns',
    about: 'Seen from above',
    packet: saved('barSide#barSide', MONTHS, [amounts], ({ objEffects }) => {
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
