/** Which effects and dashes the settings of a chart ask for. */
import { EFFECT } from '../definition/effects';
import type { oChart } from '../model/chart';

const MARKER_EFFECTS = {
  '/soft': 'radial',
  '/glass': 'bubble',
  '/gradient': 'brightenGra',
  '/semiTrans': 'semiTrans50',
};

/** The effect that the marker of a series ("32/soft;3;2;0;0") gives to its colour, if any. */
export function getColorEffect(marker: string, kind: string): string | undefined {
  if (marker.includes('32/')) return kind.includes('gantt') ? 'cilGantt' : 'cil';
  return Object.entries(MARKER_EFFECTS).find(([word]) => marker.indexOf(word) > 0)?.[1];
}

const PIE_EFFECTS: Readonly<Record<string, string>> = {
  globalGra: 'brighten',
  concaveGra: 'brightenGra',
  radialGra: 'brightenInv',
  roundedEdge: 'darken',
  ringShading: 'bubble',
  slides: 'semiTrans',
  semiTrans: 'semiTrans',
  transparent: 'transparent',
  pieInOutGrad: 'pieInOutGrad',
  pieInOutGradDark: 'pieInOutGradDark',
  pieInOutGradBrigten: 'pieInOutGradBrigten',
  donaEffect: 'donaEffect',
};

/** The effect on slices and steps of a pyramid. Asked while the chart's type is still its gallery text. */
export function getColorForPieDonaPyramid(chart?: Pick<oChart, 'type' | 'PieInf' | 'bSemiTrans'>): string {
  if (!chart || !/pyramid|pie|dona/.test(chart.type)) return '';
  const { Style } = chart.PieInf;
  if (Style === 'normal') return chart.bSemiTrans ? 'semiTrans40' : '';
  return PIE_EFFECTS[Style] ?? '';
}

/** The dash of a border or grid line. Charts of the web designer, which their effects tell, count them differently. */
export function translateBorderStyle(code: string | number | undefined, effects: readonly string[] = []): string {
  const isWebDesigned = Number(effects[EFFECT.iChartG8]) === 3;
  const dashes = ['Solid', isWebDesigned ? 'Dot' : 'Dash', isWebDesigned ? 'Dash' : 'DashDot', 'DashDot', 'Dot'];
  return dashes[Number.parseInt(String(code), 10)] ?? 'Solid';
}
