/** Which filters change which components: all of them, unless people have chosen otherwise. */
import { MONTHLY, nearestWithData, periodAt, startOf, today } from '../business/periods';
import type { Component } from '../dashboards/dashboard';
import type { View } from '../dashboards/view';
import { shownId, typeOf } from './componentIds';
import type { DesignedBox } from './design';
import { dimensionsOfFilter } from './memberFilters';

const isFilter = ({ id }: DesignedBox): boolean => [120, 140].includes(typeOf(id));
const isValue = ({ id }: DesignedBox): boolean => typeOf(id) === 115;
const isTable = ({ id }: DesignedBox): boolean => typeOf(id) === 155;

/** What a person has chosen to go together with a component. What a filter doesn't spare follows it, also when it comes later. */
export function chooseReach(component: DesignedBox, chosen: readonly string[], all: readonly DesignedBox[]): void {
  const showing = all.filter(({ id }) => shownId(id)).map(({ id }) => id);
  if (isFilter(component)) {
    component.spares = showing.filter((id) => !chosen.includes(id));
    component.reaches = chosen.filter((id) => !showing.includes(id));
    return;
  }
  component.reaches = chosen.filter((id) => !isTable(component) || typeOf(id) === 155);
  if (!isTable(component)) return;
  for (const filter of all.filter(isFilter)) {
    const others = (filter.spares ?? []).filter((id) => id !== component.id);
    filter.spares = chosen.includes(filter.id) ? others : [...others, component.id];
  }
}

/** A copy goes together with all that its original does. */
export function reachCopy(original: string, copy: string, all: readonly DesignedBox[]): void {
  for (const each of all) {
    if (each.reaches?.includes(original)) each.reaches = [...each.reaches, copy];
    if (each.spares?.includes(original)) each.spares = [...each.spares, copy];
  }
}

/** As the dialog reads it: the ids joined by commas. A table has the filters that change it, too. */
export function reachOfAll(components: readonly DesignedBox[]): Record<string, string> {
  const showing = components.filter(({ id }) => shownId(id)).map(({ id }) => id);
  const filters = components.filter(isFilter);
  const filtersOf = (table: string) => filters.filter(({ spares }) => !spares?.includes(table)).map(({ id }) => id);
  return Object.fromEntries([
    ...filters.map(({ id, spares, reaches = [] }) => [
      id,
      [...showing.filter((each) => !spares?.includes(each)), ...reaches].join(),
    ]),
    ...components.filter(isTable).map(({ id, reaches = [] }) => [id, [...reaches, ...filtersOf(id)].join()]),
    ...components.filter(isValue).map(({ id, reaches = [] }) => [id, reaches.join()]),
  ]);
}

/** A filter knows what it spares, a table what it reaches; what shows data is as the filters have it that reach it. */
export function withReach(component: Component, box: DesignedBox, all: readonly DesignedBox[]): Component {
  const shownIds = (ids: readonly string[] = []) => ids.flatMap((id) => shownId(id) ?? []);
  const own = isFilter(box) ? { spares: shownIds(box.spares) } : box.reaches && { reaches: shownIds(box.reaches) };
  const reached = component.filters ? own : {};
  const others = all.filter((filter) => isFilter(filter) && filter.spares?.includes(box.id));
  if (!component.showsData || others.length === 0) return { ...component, ...reached };
  const seen = (view: View) => withoutFilters(view, others);
  const { declare, markup, afterMarkup, inputs, refill } = component;
  return {
    ...component,
    ...reached,
    markup: (view) => markup(seen(view)),
    ...(declare && { declare: (view: View) => declare(seen(view)) }),
    ...(afterMarkup && { afterMarkup: (view: View) => afterMarkup(seen(view)) }),
    ...(inputs && { inputs: (view: View) => inputs(seen(view)) }),
    ...(refill && { refill: (view: View) => refill(seen(view)) }),
  };
}

function withoutFilters(view: View, filters: readonly DesignedBox[]): View {
  const keys = filters.flatMap((filter) =>
    typeOf(filter.id) === 140 ? dimensionsOfFilter(filter).map(({ key }) => key) : [],
  );
  const choices = view.choices.filter(({ dimension }) => !keys.includes(dimension.key));
  const chosen = choices.filter(({ filter }) => filter);
  const isDated = filters.some(({ id }) => id.startsWith('120_'));
  const period = isDated ? nearestWithData(periodAt(MONTHLY, today)) : view.period;
  return {
    ...view,
    choices,
    period,
    date: startOf(period),
    filter: chosen.map(({ filter }) => filter).join(' AND '),
    levels: chosen.map(({ dimension }) => dimension.key).join(),
  };
}
