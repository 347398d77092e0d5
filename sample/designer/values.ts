/** Values of designed dashboards: the total of an indicator, or what a formula makes of the others; and their charts. */
import type { Indicator } from '../business/cube';
import { endsOf } from '../business/periods';
import { chartDefinition } from '../dashboards/chartLook';
import { calculatedCell, cellToFill } from '../dashboards/components/cellToFill';
import { type Box, type Component, styleOf } from '../dashboards/dashboard';
import { rangeIn } from '../dashboards/periodRange';
import type { View } from '../dashboards/view';
import { translated } from '../server/language';
import { call, html, lines } from '../server/markup';
import { describedChart } from './chartLooks';
import { shownId } from './componentIds';
import type { DesignedBox } from './design';
import { wayFromValue } from './linkButtons';
import { chosenIn } from './menuChoices';

/** How its chart is called, which has its number. */
export const chartOfValue = (value: string): string => value.replace(/^115_/, '171_');

/** `chart`: what shows its chart, if it has one. */
export function designedValue(
  component: DesignedBox,
  place: Box,
  indicator: Indicator,
  { chart, isInDesigner }: { chart: DesignedBox | undefined; isInDesigner: boolean },
): Component {
  const { text, formula, format, looks = '', filter = '', period, reaches = [] } = component;
  const id = elementOf(component.id);
  // In the designer a value leads nowhere when pressed.
  const action = (!isInDesigner && wayFromValue(component)) || '';
  const showsAlarms = chosenIn(component, 'ViewAlarm') === 1;
  // The value itself comes first, then those that share its chart: 115_1 with 115_2 gives
  // "CELL1-;CELL2-", so describedChart is told of 2.
  const charted = [component.id, ...(component.charted ?? [])].map((each) => `${elementOf(each)}-`).join(';');
  // Two empty texts keep the later arguments of AddCellCol in their places when there is no chart.
  const chartLooks = chart ? [chartDefinition(describedChart(chart, charted.split(';').length)), charted] : ['', ''];
  // Serves both the first filling and each refill, so that the two can't differ.
  const values = (view: View) => {
    const variable = text ?? indicator.name;
    // A formula comes before all else: the indicator, the filter and the component's own period
    // play no part in it.
    if (formula) return calculatedCell(view, { id, formula, format: format || '#,##0', variable });
    // The component's own filter takes the place of any that the indicator has, even when it is
    // empty.
    const shown = {
      id,
      variable,
      indicator: { ...indicator, filter },
      switches: isInDesigner ? [] : reaches.flatMap((each) => shownId(each) ?? []),
    };
    // Its own period wins over the one that the view has, and over UseFF, which narrows the view
    // to the last period that endsOf gives.
    if (period) return cellToFill(view, { ...shown, range: rangeIn(period), hasOwnPeriod: true });
    const [, last] = endsOf(view.period);
    return cellToFill(chosenIn(component, 'UseFF') === 1 ? { ...view, period: last } : view, shown);
  };
  return {
    id,
    showsData: true,
    // The cell is declared first, then filled.
    declare: (view) =>
      lines([
        call('AddCellCol', id, showsAlarms, showsAlarms, false, 0, false, ...chartLooks, action, looks, 0, '', '', ''),
        values(view),
      ]),
    // A hidden value keeps its element and its declaration, and is only not displayed, so removing
    // one that formulas know can leave it in the design.
    markup: ({ language }) => html`
<div class="value" style="${styleOf(place)}${component.isHidden ? ';display:none' : ''}"><div id="${id}_name">${text ?? translated(indicator.name, language)}</div>${formula ? html`<table id="${id}"><tr><td></td></tr></table>` : html`<span id="${id}"></span>`}</div>`,
    refill: values,
  };
}

/** Where the client draws the chart of a value. */
export function chartPlaceOfValue({ id }: DesignedBox, place: Box): Component {
  // A chart has the number of its value: 171_3 becomes 115_3, then CELL3, and is drawn in
  // divChartCELL3.
  const value = elementOf(id.replace(/^171_/, '115_'));
  const look = 'box-sizing:border-box;border:1px solid var(--line);border-radius:10px;background:var(--ground)';
  return { id, markup: () => html`<div id="divChart${value}" style="${styleOf(place)};${look}"></div>` };
}

/**
 * Only the number after the underscore counts, so 115_3 gives CELL3. Declaration, markup and chart
 * must all use this name to meet in the client.
 */
function elementOf(id: string): string {
  return `CELL${id.split('_')[1]}`;
}
