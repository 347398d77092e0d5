/** Which filters change which components: all of them, unless people have chosen otherwise. */
import { dimensionWith, region } from '../business/cube';
import { MONTHLY, nearestWithData, periodAt, startOf, today } from '../business/periods';
import type { Component } from '../dashboards/dashboard';
import type { View } from '../dashboards/view';
import type { DesignedBox } from './design';

const FILTER = /^(?:120|140)_/;
/** How their ids begin here, and on the page. */
const WITH_DATA: readonly (readonly [designed: string, shown: string])[] = [
  ['100_', 'PGB'],
  ['104_', 'BAN'],
  ['115_', 'CELL'],
  ['155_', 'TD'],
  ['175_', 'GAU'],
  ['180_', 'MAP'],
];

/** As the dialog reads it: the ids joined by commas. */
export function reachOfFilters(components: readonly DesignedBox[]): Record<string, string> {
  const all = components.filter(({ id }) => shownId(id)).map(({ id }) => id);
  const filters = components.filter(({ id }) => FILTER.test(id));
  return Object.fromEntries(filters.map(({ id, reaches = all }) => [id, reaches.join()]));
}

function shownId(component: string): string | undefined {
  const [designed, shown] = WITH_DATA.find(([each]) => component.startsWith(each)) ?? [];
  return designed && shown && component.replace(designed, shown);
}

/** A filter knows what it reaches; what shows data is as the filters have it that reach it. */
export function withReach(component: Component, { id, reaches }: DesignedBox, all: readonly DesignedBox[]): Component {
  if (component.filters && reaches) return { ...component, reaches: reaches.flatMap((each) => shownId(each) ?? []) };
  const others = all.filter(({ reaches }) => reaches && !reaches.includes(id));
  if (!component.showsData || others.length === 0) return component;
  const own = (view: View) => withoutFilters(view, others);
  const { declare, markup, afterMarkup, inputs, refill } = component;
  return {
    ...component,
    markup: (view) => markup(own(view)),
    ...(declare && { declare: (view: View) => declare(own(view)) }),
    ...(afterMarkup && { afterMarkup: (view: View) => afterMarkup(own(view)) }),
    ...(inputs && { inputs: (view: View) => inputs(own(view)) }),
    ...(refill && { refill: (view: View) => refill(own(view)) }),
  };
}

function withoutFilters(view: View, filters: readonly DesignedBox[]): View {
  const dimensions = filters.flatMap(({ id, dimension = region.key }) =>
    id.startsWith('140_') ? (dimensionWith(dimension) ?? []) : [],
  );
  const choices = view.choices.filter(({ dimension }) => !dimensions.includes(dimension));
  const chosen = choices.filter(({ filter }) => filter);
  const isDated = filters.some(({ id }) => id.startsWith('120_'));
  const period = isDated ? nearestWithData(periodAt(MONTHLY, today)) : view.period;
  return {
    ...{ ...view, choices, period, date: startOf(period) },
    filter: chosen.map(({ filter }) => filter).join(' AND '),
    levels: chosen.map(({ dimension }) => dimension.key).join(),
  };
}
