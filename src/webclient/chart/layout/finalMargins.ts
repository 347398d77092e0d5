/** The last touches to the room around a plot. */
import { type Construction, versionOf } from '../construction/construction';
import type { oChart } from '../model/chart';
import { drawnHeight, drawnWidth, isSliced, mostAround } from './rooms';

const MARGINS = ['marginTop', 'marginRight', 'marginBottom', 'marginLeft'] as const;
type Margin = (typeof MARGINS)[number];

export function finishMargins(construction: Construction): void {
  const { chart, indexDIV, table, chosenBeside, chosenAboveAndBelow } = construction;
  if (chart.sSparklingType) return;
  const version = versionOf(construction);
  const isInCell = indexDIV.includes('divCELL') && indexDIV.includes('_Trend');
  const tenths = chart.type === 'pie' ? (version < 20190505 ? 8 : 11) : 10;
  const inAnalysis = table?.bEAS && version > 20190502 ? 10 : 0;
  if (chart.maximizar) loosen(construction);
  for (const margin of MARGINS) {
    chart[margin] = isInCell ? 0 : Math.ceil((chart[margin] * tenths) / 10) + inAnalysis;
  }
  if (isInCell) return;
  leavePlot(chart, 'marginTop', 'marginBottom', chosenAboveAndBelow, drawnHeight(construction));
  leavePlot(chart, 'marginLeft', 'marginRight', chosenBeside, drawnWidth(construction));
  if (chart.bIWasParetto) chart.marginTop += 5;
}

/** A plot that is to be large was drawn close to its texts. */
function loosen(construction: Construction): void {
  const { chart, indexDIV } = construction;
  const { AxisY, Legend, Series } = chart;
  const hasLongLabels = AxisY.format !== 'Notation' || Math.abs(AxisY.maxData2) < 1000;
  chart.marginRight += 5;
  chart.marginBottom += 5;
  chart.marginLeft += versionOf(construction) >= 20190600 && AxisY.enabled && hasLongLabels ? 10 : 2;
  if (!isSliced(construction)) return;

  chart.marginTop *= 1.05;
  if (Legend?.enabled && Legend.position === 'top' && Legend.common.heightCalculated > 15) chart.marginTop += 10;
  const isTemplate = indexDIV.startsWith('ktmpl') && Series.oData[0]?.dataLabels;
  const [beside, above] = hasTextsAround(chart) ? [20, 10] : isTemplate ? [10, 10] : [0, 0];
  chart.marginTop += above;
  chart.marginBottom += above;
  chart.marginLeft += beside;
  chart.marginRight += beside;
}

/** Whether slices have their names beside them, which depends on all that a pie can say. */
function hasTextsAround({ PieInf, Legend }: oChart): boolean {
  const [, , percentages, values, hidesNames, mode, hole] = PieInf.Layout;
  const hasLegend = Boolean(Legend?.enabled);
  const hasPlainNames = values === '0' && hidesNames === '0';
  if (mode !== '0' && percentages === '0' && (hasPlainNames || (values === '1' && hasLegend))) return true;
  if (mode === '0' || (hidesNames === '1' && percentages === '1')) return false;
  if ((hasPlainNames && hole === '3') || (values === '1' && percentages === '0')) return true;
  return hidesNames !== '1' && !hasLegend;
}

/** One margin alone leaves a quarter of the chart. */
function leavePlot(chart: oChart, one: Margin, other: Margin, chosen: number, size: number): void {
  const share = Math.min(1, mostAround(chosen, size) / (chart[one] + chart[other] || 1));
  for (const margin of [one, other]) chart[margin] = Math.min(share * chart[margin], 0.75 * size);
}
