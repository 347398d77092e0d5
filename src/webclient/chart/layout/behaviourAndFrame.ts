/** Settings of the chart as a whole: what people can do with it, and how bare it is. */
import { translateBorderStyle } from '../colours/effectChoice';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import { type Construction, effectsOf } from '../construction/construction';
import { axes } from '../definition/axes';
import type { PlotLine } from '../model/axis';

export function chooseBehaviour(construction: Construction): void {
  const { chart, oPyramid, bAnimatedThisChart } = construction;
  const { Zoom, doAnimation } = effectsOf(construction);
  chart.ZoomXY = Zoom === '101';
  chart.MultiSelect = Zoom === '102';
  const moves = bAnimatedThisChart || Number.parseInt(doAnimation, 10) > 0;
  if (moves && oPyramid.masterDetail === 0) chart.animation = { enabled: true, duration: 1200, easing: 'linear' };
}

/** Small charts in cells, and others that ask for it, are only a plot. */
export function bareChart({ chart, aPlotLines }: Construction): void {
  if (!chart.bOnlyChart && !chart.sSparklingType) return;
  Object.assign(chart.Title, { enabled: false, text: '' });
  for (const axis of [chart.AxisX, chart.AxisY, chart.AxisY2]) {
    axis.enabled = false;
    axis.gridLineWidth = 0;
    axis.title.text = '';
  }
  if (!chart.sSparklingType) return;
  const [top, bottom] = chart.sSparklingType === 'bullet' ? [8, 8] : [0, 3]; // a bullet is thinner than its cell
  Object.assign(chart, { marginTop: top, marginRight: 0, marginBottom: bottom, marginLeft: 0 });
  chart.AxisY.plotLines = aPlotLines;
}

/** Lines through a cloud part its points into four groups, in the middle unless the definition says where. */
export function drawQuadrants(construction: Construction): void {
  const { chart, sAxisFrmt } = construction;
  const isCloud = chart.type === 'scatter' || chart.type === 'bubble';
  if (!isCloud || chart.sSparklingType || Number(effectsOf(construction).Cuadrantes) !== 1) return;
  const { objAxisX, objAxisY } = axes.read(sAxisFrmt);
  chart.AxisX.plotLines = quadrantLine(objAxisX.valorMedio);
  chart.AxisY.plotLines = quadrantLine(objAxisY.valorMedio);
}

function quadrantLine(setting: string): PlotLine[] | null {
  const [colour, width = '1', style, value = ''] = (setting || '0,1,0,50%').split(',');
  if (value === '') return null;
  const color = decimalColorToHTMLcolor_HC(colour);
  return [{ value, color, width, dashStyle: translateBorderStyle(style), zIndex: 100 }];
}
