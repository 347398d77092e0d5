/** How a chart is put together: from its definition and data, step by step, to what is drawn. */
import type { ChartPacket } from '../data/packet';
import { furnishPlot, placeLegends, readAxes, readTitles, takeMargins } from '../layout/aroundPlot';
import { bareChart, chooseBehaviour, drawQuadrants } from '../layout/behaviourAndFrame';
import { fitLabels } from '../layout/crowdedLabels';
import { measureAxes } from '../layout/extents';
import { finishMargins } from '../layout/finalMargins';
import { fitMargins } from '../layout/margins';
import { widenForNames } from '../layout/roomOfNames';
import { leaveRoomForPlot } from '../layout/smallCharts';
import type { oChart } from '../model/chart';
import { buildSeries } from '../points/buildSeries';
import { readDisplaySettings } from '../points/displaySettings';
import { limitSeries } from '../points/limits';
import { readSeries } from '../points/readSeries';
import { completeColours } from '../points/seriesColours';
import { arrangeSeries, chooseKind } from '../series/gallery';
import { paintPlainLines } from '../series/marks';
import { mirrorBars, orderSeries, putSmallestInFront } from '../series/seriesAndLegendOrder';
import { drawStretches, nameStretches } from '../series/stretches';
import { styleSeries } from '../series/styleSeries';
import { chooseMasks, scalePareto } from '../series/valueAxes';
import { chooseView } from '../series/view';
import { applyRequest, readRequest, widenChart } from './applyRequest';
import { type Construction, startConstruction } from './construction';
import { writeDecisions } from './decisions';
import {
  chooseDefinition,
  cutIntoParts,
  fillScreen,
  replaceScatter,
  stackOldBars,
  takeSize,
  takeZoom,
} from './definitionAndSize';
import { guarded } from './guarded';
import { linkColours } from './linkedColours';
import { readDefinition, rejoinDefinition } from './readDefinition';
import { shapeSparkline } from './sparklines';
import { readColours, takePalette } from './startingColours';
import { markTime, startTimes, writeTimes } from './timing';

type Step = (construction: Construction) => void;

/** Steps that belong together: the first that fails leaves out the others. */
interface Stage {
  /** How the log entry of a failure begins. Without one, a failure ends the chart. */
  readonly failure?: string;
  readonly steps: readonly Step[];
}

const STAGES: readonly Stage[] = [
  {
    // default and old definitions, sparklines, what is asked of the chart, the definition as drawn, colours
    failure: 'Error, function:cChart - Setting Data,  ',
    steps: [
      chooseDefinition,
      readRequest,
      cutIntoParts,
      fillScreen,
      takeSize,
      widenChart,
      stackOldBars,
      takeZoom,
      shapeSparkline,
      replaceScatter,
      applyRequest,
      rejoinDefinition,
      readDefinition,
      readColours,
      takePalette,
      linkColours,
    ],
  },
  {
    // categories, transposition, limits, missing colours
    failure: 'Error, function:cChart - Setting Categories on Chart,  ',
    steps: [readSeries, completeColours, limitSeries, readDisplaySettings],
  },
  {
    // series and their points
    failure: 'Error, function:cChart - Setting Data on Chart,  ',
    steps: [buildSeries],
  },
  {
    // stacking and three dimensions; legends, frame, bands, grid, first margins, titles
    failure: 'Error, function:cChart Before Set Gallery,  ',
    steps: [arrangeSeries, chooseView, placeLegends, takeMargins, furnishPlot, readTitles, readAxes],
  },
  {
    // kind of the chart, settings of the series
    failure: 'Error, function:cChart BeforeEnd 1,  ',
    steps: [chooseKind, scalePareto],
  },
  {
    // kind, axis, labels and markers of each series, which is guarded by itself ("BeforeEnd 2" to "4")
    steps: [styleSeries],
  },
  {
    // order of the series, alarms along lines, closing switches
    failure: 'Error, function:cChart End,  ',
    steps: [drawStretches, orderSeries, chooseMasks, chooseBehaviour, bareChart, drawQuadrants, mirrorBars],
  },
  {
    // extents and widest labels of the axes, margins from measured texts
    failure: 'Error, function:cChart ChequeoMargenes,  ',
    steps: [measureAxes, fitMargins, leaveRoomForPlot],
  },
  {
    // final margins, finished series, turned labels
    steps: [finishMargins, paintPlainLines, nameStretches, putSmallestInFront, fitLabels, widenForNames],
  },
];

/** The chart as it is drawn, also when some of it failed. The packet keeps the definition that it was drawn from. */
export function constructChart(packet: ChartPacket, indexDIV: string): oChart {
  const construction = startConstruction(packet, indexDIV);
  startTimes();
  for (const stage of STAGES) {
    if (stage.failure) guarded(stage.failure, () => run(stage.steps, construction));
    else run(stage.steps, construction);
    markTime();
  }
  writeTimes();
  writeDecisions(construction.chart);
  return construction.chart;
}

function run(steps: readonly Step[], construction: Construction): void {
  for (const step of steps) if (!construction.isOver) step(construction);
}
