/** A click on a point does what its table cell says. */
import { page } from '../../../page';
import type { ChartEvents, DrawnPoint } from '../../../surroundings/drawing/surface';
import { quoted } from '../../common/actions/callText';
import { readAction, writeDrillText } from '../../common/actions/drillText';
import '../../data/stageState/charts';
import { getChartMD } from '../definition/oneSeries';
import { pickUpThisChart } from '../inCells/pickUp';
import type { oChart } from '../model/chart';
import { clickTextOf } from '../model/clickTexts';
import { runPointAction } from './pointAction';

export function getPointClick(model: oChart): ChartEvents['pointClick'] {
  if (model.parentChart) return pickUpThisChart;
  return (point, event) => {
    page.sExecutingClickOnChart = model.renderTo;
    runPointAction(getEAS(model, point), point, event);
    page.sExecutingClickOnChart = '';
  };
}

/** What opens shows a chart too: it is told how the clicked series looks. */
export function getEAS(model: oChart, point: DrawnPoint): string {
  const text = clickTextOf(model, point);
  if (!/\b(DDCell|EASMenu)\(/.test(text)) return text;
  const { index } = point.series; // stacks are drawn from their last series on
  const definition = getChartMD(model.Series.oData[index]?.iSerDesplazaLabel ?? index, model.renderTo);
  if (!definition) return text;
  const { onclick = '', ...others } = readAction(text);
  const written = writeDrillText({ ...others, onclick: withDefinition(onclick, definition) }).trim();
  return text.startsWith('"') ? written.replace('onclick=', '') : written; // charts drop the name
}

/** Drills into cells take it as one more argument, the menu as part of the last one. */
function withDefinition(call: string, definition: string): string {
  const end = call.lastIndexOf(')');
  if (call.includes('DDCell(')) return `${call.slice(0, end)},${quoted(definition)}${call.slice(end)}`;
  const lastQuote = call.lastIndexOf("'", end);
  return `${call.slice(0, lastQuote)}_CompSep_${quoted(definition).slice(1, -1)}${call.slice(lastQuote)}`;
}
