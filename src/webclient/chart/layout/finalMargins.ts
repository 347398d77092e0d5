/** The last touches to the room around a plot. */
import { type Construction, MARGINS, versionOf } from '../construction/construction';
import type { oChart } from '../model/chart';
import { drawnHeight, drawnWidth, isSliced, MOST_AROUND } from './rooms';

export function finishMargins(construction: Construction): void {
  const { chart, indexDIV, table, chosenMargins } = construction;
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
  const leavePlot = MARGINS.some((margin) => chosenMargins[margin] > 0) ? leaveSome : leaveThird;
  [chart.marginTop, chart.marginBottom] = leavePlot(chart.marginTop, chart.marginBottom, drawnHeight(construction));
  [chart.marginLeft, chart.marginRight] = leavePlot(chart.marginLeft, chart.marginRight, drawnWidth(construction));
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

type Pair = [one: number, other: number];

function leaveThird(one: number, other: number, size: number): Pair {
  return within(MOST_AROUND * size, one, other);
}

/** Where somebody chose them, neither of two takes more than three quarters of a chart, nor both together all of it. */
function leaveSome(one: number, other: number, size: number): Pair {
  const most = 0.75 * size;
  return one + other <= most ? [one, other] : within(0.9 * size, Math.min(one, most), Math.min(other, most));
}

function within(room: number, one: number, other: number): Pair {
  const share = Math.min(1, room / (one + other || 1));
  return [one * share, other * share];
}
