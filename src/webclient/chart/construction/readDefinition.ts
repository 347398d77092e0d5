import { isFromWebDesigner } from '../../common/pageKind';
import { clone } from '../../common/values/deepCopy';
import { EFFECT } from '../definition/effects';
import { type oCG_Pyramid, readPyramid } from '../definition/formerAnimation';
import { pie } from '../definition/parts';
import { joinDefinition, withOverrides } from '../definition/sections';
import { prepareGradientColorsOnChartSorSave_ForComponent, templateBehind } from '../definition/tooltipTemplates';
import { chartUpdateCtrl } from '../definition/version';
import { fitIntoPlace } from '../layout/aroundPlot';
import { masterChartHeight } from '../model/drawingState';
import { heightOf } from '../model/size';
import { type Construction, effectsOf } from './construction';

/** The packet keeps the definition as it is drawn. */
export function rejoinDefinition(construction: Construction): void {
  const { chart, packet, aMetaChart, source } = construction;
  const parts = withOverrides(aMetaChart, construction.overrides);
  chart.bIWasParetto = parts.effects.includes('pareto#pareto');
  // Bars, and a line of the share that they have reached.
  parts.effects = parts.effects.replaceAll('pareto#pareto', 'barSide#barSide@line');
  Object.assign(aMetaChart, parts);
  construction.srcChartGUI = joinDefinition(parts, source);
  packet.srcChartGUI = construction.srcChartGUI;
}

export function readDefinition(construction: Construction): void {
  const { chart, aMetaChart } = construction;
  construction.aEffects = aMetaChart.effects.split(',');
  construction.aTit = aMetaChart.tit;
  construction.sStripe = aMetaChart.stripes;
  construction.sAxisFrmt = aMetaChart.axis;
  construction.sGrid = aMetaChart.grid;
  construction.sSerProps = aMetaChart.ser;
  readPie(construction);

  const { MainGallery, colorTemplate, iChartG8 } = effectsOf(construction);
  chart.colorTemplate = integer(colorTemplate, -1);
  chart.iChartG8 = integer(iChartG8, 0);

  const options = readOptions(construction.aEffects[EFFECT.objPyramid]);
  if (!HAS_MASTER.some((word) => word.includes(MainGallery))) options.masterDetail = 0;
  construction.oPyramid = options;
  chart.oPyramid = { ...clone(options), chartUpdateCtrl: Number(options.chartUpdateCtrl) };
  if (options.masterDetail !== 1) return;
  fitIntoPlace(chart, construction.indexDIV);
  chart.height = heightOf(chart) - masterChartHeight;
}

/** Kinds of charts, and the beginnings of their words, that can have a small one below to choose what they show. */
const HAS_MASTER = [
  'barSide',
  'barDepth',
  'barStack100',
  'lineStep',
  'lineCurve',
  'column',
  'areaCurve',
  'areaStack100',
];

function readPie({ chart, aMetaChart }: Construction): void {
  const { explode, depth, icons, texture, layout, fmt, style, rot, startAngle, twoLinesText } = pie.read(
    aMetaChart.pie,
  );
  Object.assign(chart.PieInf, {
    Exp: explode.split(','),
    Depth: depth,
    Icons: icons,
    Texture: texture,
    Layout: layout.split(','),
    Fmt: fmt,
    Style: style,
    Rotation: rot,
    StartAngle: startAngle,
    TwoLines: twoLinesText,
  });
}

/** Charts without options look as they do today, those whose options say no version as they did in the beginning. */
function readOptions(saved: string | undefined): oCG_Pyramid {
  if (saved === undefined) return readPyramid('', chartUpdateCtrl);
  const options = readPyramid(saved, isFromWebDesigner() ? '20190500' : '-1');
  options.tooltip_RTF = templateBehind(options.tooltip_RTF);
  prepareGradientColorsOnChartSorSave_ForComponent(options, false);
  return options;
}

function integer(text: string, otherwise: number): number {
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? otherwise : number;
}
