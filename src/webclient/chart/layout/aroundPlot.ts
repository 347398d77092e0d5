/** What stands around the series of a chart, as its definition says: legends, bands, grid, margins, titles and axes. */
import { GetElementWithId } from '../../common/elements';
import { getMultLanFrase } from '../../common/values/translatedNames';
import { translateBorderStyle } from '../colours/effectChoice';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import { type Construction, effectsOf, overrideOr } from '../construction/construction';
import { USUAL_MARGINS } from '../definition/defaults';
import { EFFECT } from '../definition/effects';
import { getGenericFontStyle, setAxisFormat, setAxisSettings } from '../definition/fontStyles';
import { setSerieLegend } from '../definition/legends';
import { bands, grid } from '../definition/parts';
import { getValueForVariables } from '../definition/variables';
import type { oChart } from '../model/chart';
import { oLegend } from '../model/legend';
import { heightOf, widthOf } from '../model/size';

/** Pies, funnels and pyramids have one legend, that of their points. It stands where other charts have their second. */
export function placeLegends({ chart, aEffects, indexDIV }: Construction): void {
  const ofSeries = aEffects[EFFECT.objSeriesBox] ?? '';
  const ofPoints = aEffects[EFFECT.objLegendBox] ?? '';
  chart.bLegendFromLegendPoint = /^(pie|dona|funnel|pyramid)(#|$)/.test(chart.type);
  chart.Legend = new oLegend('seriesBox');
  chart.legendPoint = new oLegend('legendBox');
  fitIntoPlace(chart, indexDIV);
  setSerieLegend(chart.Legend, chart.bLegendFromLegendPoint ? ofPoints : ofSeries, chart, true);
  setSerieLegend(chart.legendPoint, ofPoints, chart, !chart.bLegendFromLegendPoint);
}

/** A chart without a size of its own has no more room than its place, also on a phone. */
export function fitIntoPlace(chart: oChart, id: string): void {
  const { clientWidth = 0, clientHeight = 0 } = GetElementWithId(id) ?? {};
  if (clientWidth && !chart.width) chart.usualWidth = Math.min(chart.usualWidth, clientWidth);
  if (clientHeight && !chart.height) chart.usualHeight = Math.min(chart.usualHeight, clientHeight);
}

/** Room for what the definition knows of. Later steps add what the texts need. */
export function takeMargins(construction: Construction): void {
  const { chart, aEffects } = construction;
  const defined = String(overrideOr(construction, 'Margenes', aEffects[EFFECT.objMargenes] ?? ''));
  const margins = chart.maximizar ? '10@5@5@5' : defined;
  const [top = 0, right = 0, bottom = 0, left = 0] = margins
    .split('@')
    .map((margin) => Number.parseInt(margin, 10) || 0);
  Object.assign(chart, { marginTop: top, marginRight: right, marginBottom: bottom, marginLeft: left });
  if (/^(bubble|scatter)/.test(chart.type) && chart.Legend?.enabled) keepHalfForCloud(construction);
  if (chart.maximizar || defined === USUAL_MARGINS) return;
  construction.chosenBeside = chart.marginLeft + chart.marginRight;
  construction.chosenAboveAndBelow = chart.marginTop + chart.marginBottom;
}

function keepHalfForCloud({ chart }: Construction): void {
  const { position = '', itemWidth = 0 } = chart.Legend ?? {};
  const halfWidth = widthOf(chart) / 2;
  const halfHeight = heightOf(chart) / 2;
  if (position === 'left' && chart.marginLeft > halfWidth) chart.marginLeft = 1.2 * itemWidth;
  if (position === 'right' && chart.marginRight > halfWidth) chart.marginRight = 1.2 * itemWidth;
  if (position !== 'top' && position !== 'bottom') return;
  chart.marginTop = Math.min(chart.marginTop, halfHeight);
  chart.marginBottom = Math.min(chart.marginBottom, halfHeight);
}

export function furnishPlot(construction: Construction): void {
  const { chart, packet, sStripe, sGrid } = construction;
  const { Border, OnlyChart, BubbleSizeFactor } = effectsOf(construction);
  GetElementWithId(packet.renderTo ?? '')?.classList.toggle('GraphicsShadow', Border !== 'none');
  chart.bOnlyChart = Number.parseInt(OnlyChart, 10) > 0;
  chart.BubbleSizeFactor = Number(BubbleSizeFactor) || 0;

  chart.AxisY.plotBands = bands.read(sStripe).map(({ iniVal, finVal, color }) => ({
    from: Number(getValueForVariables(iniVal) ?? 0),
    to: Number(getValueForVariables(finVal) ?? 0),
    color: decimalColorToHTMLcolor_HC(color),
  }));
  const { colorH, widthH, styleH, colorV, widthV, styleV } = grid.read(sGrid);
  Object.assign(chart.AxisY, gridLines(colorH, widthH, styleH));
  Object.assign(chart.AxisX, gridLines(colorV, widthV, styleV));
}

function gridLines(colour: string, width: string, style: string) {
  return {
    gridLineColor: decimalColorToHTMLcolor_HC(colour),
    gridLineWidth: Number(width) || 0,
    gridLineDashStyle: translateBorderStyle(style),
  };
}

/** The titles of the chart, of its categories and of both its axes of values, which read along them. */
export function readTitles({ chart, aTit }: Construction): void {
  const [top = '', bottom = '', left = '', right = ''] = aTit.split(/\|(?:TSup|TInf|TIzq|TDer)\|/);
  const [font = '', text = ''] = top.split('_F_');
  chart.Title.text = getMultLanFrase(text);
  chart.Title.enabled = text.trim() !== '';
  chart.Title.common.style = getGenericFontStyle(font);
  setAxisFormat(chart.AxisX, chart.marginBottom, bottom);
  setAxisFormat(chart.AxisY, chart.marginLeft, left);
  setAxisFormat(chart.AxisY2, chart.marginRight, right);
  chart.AxisY.title.rotation = 270;
  chart.AxisY2.title.rotation = 90;
}

export function readAxes({ chart, sAxisFrmt }: Construction): void {
  const [first = '', second = '', categories = ''] = sAxisFrmt.split('@');
  setAxisSettings(chart.AxisY, first);
  setAxisSettings(chart.AxisY2, second);
  setAxisSettings(chart.AxisX, categories);
  chart.AxisY2.opposite = true;
}
