/** The first steps of a chart: which definition it is drawn from, and how large it is. */
import { pageWith, type StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { getChartDefault } from '../definition/defaults';
import { EFFECT, savedVersion } from '../definition/effects';
import { cutDefinition } from '../definition/sections';
import '../model/drawingState';
import type { Construction } from './construction';

/** Without a definition, charts start with the default one; older ones are brought to the present words. */
export function chooseDefinition(construction: Construction): void {
  const { chart, packet, srcChartGUI } = construction;
  chart.sSparklingType = packet.sparklingType ?? '';
  if (chart.sSparklingType === 'bullet') construction.srcChartGUI = getChartDefault();
  else if (!srcChartGUI.includes('|EFFECTS|')) {
    construction.bAnimatedThisChart = Number.parseInt(srcChartGUI, 10) > 0;
    construction.srcChartGUI = defaultDefinition(construction);
  }
  construction.srcChartGUI = construction.srcChartGUI.replaceAll('barDepth#pareto,', 'pareto#pareto,');
  construction.srcChartGUI_Orig = construction.srcChartGUI;
}

function defaultDefinition({ packet, EASOption, EASNewValue }: Construction): string {
  const definition = getChartDefault();
  if (packet.sparklingType === 'trend') return definition.replaceAll('barSide', 'line');
  if (EASOption !== 'Gallery' || EASNewValue === 'redrawChart') return definition;
  return definition.replace('barSide#barSide', () => `${EASNewValue}#${EASNewValue}`);
}

/** Takes the definition apart. Behind its parts there may be commands to the chart. */
export function cutIntoParts(construction: Construction): void {
  const [parts, trailer] = cutDefinition(construction.srcChartGUI);
  const [, source = ''] = trailer.split(/\|CHARTGUI\|(.*)/s);
  const end = source.indexOf('|thisIsTheEnd|');
  construction.aMetaChart = { ...parts, cmds: source.slice(0, Math.max(0, end)) };
  construction.source = end < 0 ? source : source.slice(end + '|thisIsTheEnd|'.length);
}

/** A chart that fills the phone's screen is stretched to it. */
export function fillScreen({ indexDIV, aMetaChart }: Construction): void {
  if (!indexDIV.startsWith('graphCont_')) return;
  const position = aMetaChart.pos.split(',');
  const [width, height] = screenSize();
  const size = [stretched(position[2], width), stretched(position[3], height)] as const;
  position.splice(2, 2, ...size.map(String));
  aMetaChart.pos = position.join(',');

  const element = GetElementWithId(indexDIV);
  if (!element) return;
  Object.assign(element.style, { width: `${size[0]}px`, height: `${size[1]}px`, margin: '0 auto' });
  Object.assign(element.dataset, { defaultWidth: size[0], defaultHeight: size[1] });
}

/** As the phone is held: a chart made for the other way would be cut at its side. */
function screenSize(): [width: number, height: number] {
  const screen = pageWith<StagePage>(window, 'getParentDeviceScreen')?.getParentDeviceScreen();
  if (!screen) return [innerWidth, innerHeight];
  return [screen.offsetWidth, screen.offsetHeight];
}

/** The ratio has two decimals. */
function stretched(length: string | undefined, available: number): number {
  const pixels = Number(length);
  return pixels > 0 ? Math.round((pixels * Math.round((available / pixels) * 100)) / 100) : available;
}

/** The size that the definition says. The chart of an analysis has the page's. */
export function takeSize({ chart, indexDIV, aMetaChart }: Construction): void {
  const [, , width = '', height = ''] = aMetaChart.pos.split(',');
  if (!(Number.parseInt(width, 10) > 0)) return;
  const isAnalysis = indexDIV === 'TDN0_CHART';
  chart.width = isAnalysis ? chart.usualWidth : Number.parseInt(width, 10);
  chart.height = isAnalysis ? chart.usualHeight : Number.parseInt(height, 10) || 0;
}

/** In older stacked charts all bars belong to the stack, whatever their own words say. */
export function stackOldBars({ aMetaChart }: Construction): void {
  const effects = aMetaChart.effects.split(',');
  const gallery = effects[EFFECT.gallery] ?? '';
  const version = Number.parseInt(savedVersion(aMetaChart.effects), 10);
  if (!gallery.includes('Stack') || !(version <= 20190501)) return;

  const [main = ''] = gallery.split('#');
  const [, ...others] = gallery.split('@');
  const stacked = others.map((word) => (/bar|gantt/.test(word) ? main : word));
  if (stacked.every((word, at) => word === others[at])) return;
  effects[EFFECT.gallery] = [`${main}#${main}`, ...stacked].join('@');
  aMetaChart.effects = effects.join(',');
}

/** How much the definition widens or scales the chart. A request to do so brings its own factor. */
export function takeZoom({ chart, aMetaChart, EASOption }: Construction): void {
  if (EASOption === 'Expand' || EASOption === 'Zoom') return;
  const zoom = Number.parseInt(aMetaChart.effects.split(',')[EFFECT.Zoom] ?? '', 10);
  if (zoom < 0) chart.expand = zoom / -100;
  if (zoom > 0) chart.zoom = zoom / 100;
}

/** Indicators in rows cannot be dots between two axes. */
export function replaceScatter(construction: Construction): void {
  const { chart, aMetaChart, bIsCrono, srcChartGUI } = construction;
  if (!bIsCrono || !srcChartGUI.includes('scatter#scatter')) return;
  construction.srcChartGUI = srcChartGUI.replaceAll('scatter', 'line');
  aMetaChart.effects = aMetaChart.effects.replaceAll('scatter', 'line');
  chart.cmd = 'IWasScatter';
}
