/** Filters of a designed dashboard show as such, as a table of what can be chosen, or plain like a value. */
import { periodsOf, startOf } from '../business/periods';
import { periodFilter } from '../dashboards/components/periodFilter';
import { type Box, type Component, styleOf } from '../dashboards/dashboard';
import { nameBy } from '../dashboards/periodFormat';
import type { View } from '../dashboards/view';
import { call, type Finished, html, lines } from '../server/markup';
import type { DesignedBox } from './design';
import { chosenIn, USUAL_PERIODS } from './menuChoices';

const NORMAL = '0';
const PLAIN = '2';
export const AS_TABLE = '1';
/** How high they are then, in pixels. */
const TABLE_HEIGHT = 210;
const LINE_HEIGHT = 30;

/** "1|13": as a table with 13 rows. */
export function heightOfForm(value = ''): number {
  return value.startsWith(AS_TABLE) ? TABLE_HEIGHT : LINE_HEIGHT;
}

export function designedPeriodFilter(component: DesignedBox, place: Box, number: number): Component {
  const [form, rows] = formOf(component);
  const hasTitle = chosenIn(component, 'ShowTitle') === 1;
  const { width, height, ...corner } = place;
  const chosenFormat = String(chosenIn(component, 'Format'));
  const format = chosenFormat === USUAL_PERIODS ? '' : chosenFormat; // years have another
  const filter = periodFilter({ ...corner, width: width - 2 }, number, { format, height });
  if (form !== AS_TABLE) return { ...filter, markup: (view) => plain(form, filter.markup(view)) };
  const table = (view: View) => periodTable(view, place, `DFI_${number}`, { count: Number(rows), format, hasTitle });
  return {
    ...filter,
    markup: table,
    refill: (view) => lines([filter.refill?.(view), call('UpdateOuterHtml', `DFI_${number}`, table(view).text)]),
  };
}

export function formOf(component: DesignedBox): string[] {
  return String(chosenIn(component, 'ShowAsTable')).split('|');
}

export function plain(form: string | undefined, filter: Finished): Finished {
  return form === PLAIN ? html`<div class="plainFilter">${filter}</div>` : filter;
}

/** The start and the end of what the dashboard shows have a control each. */
export function showsRange(component: DesignedBox): boolean {
  const [form] = formOf(component);
  return form === NORMAL && chosenIn(component, 'ShowRange') === 1;
}

interface PeriodList {
  count: number;
  format: string;
  hasTitle: boolean;
}

/** The latest first. */
function periodTable({ period, language }: View, place: Box, id: string, list: PeriodList): Finished {
  const { count, format, hasTitle } = list;
  const title = hasTitle ? html`<caption>${language.texts[83]}</caption>` : undefined;
  const rows = periodsOf(period.key)
    .toReversed()
    .slice(0, count)
    .map((each) => {
      const mark = each.from === period.from ? html` aria-current="date"` : '';
      return html`<tr><td onclick="${call('SetDataDate', startOf(each), 'paramDate_1').text}"${mark}>${nameBy(format, each, language.texts)}</td></tr>`;
    });
  return html`<div id="${id}" class="periods" style="${styleOf(place)};box-sizing:border-box;margin:0;overflow:auto"><table role="grid" style="width:100%">${title}${rows}</table></div>`;
}
