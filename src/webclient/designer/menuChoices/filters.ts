/** The dialog for what a component shows only. Gauges, banners and progress bars have a filter for each indicator. */
import { tableSetting } from '../../data/stageState/tableSettings';
import { SetFilter } from '../../menus/columnDialogs/filter';
import { aimAt } from '../../stage/tableCommands/target';
import { type Choice, designer, type MenuComponent, tableOf } from './changeComponent';

export const filters: Readonly<Record<string, Choice>> = {
  Filter: (component) => ask(component, designer.aCompsInfo?.FILTER[component.id], 'Filter'),
  FilterTable(component) {
    aimAt(tableOf(component));
    ask(component, tableSetting(tableOf(component), 'filters'), 'FilterTable');
  },
};

export const filtersOfIndicators: Readonly<Record<string, Choice>> = {
  Filter: (component, indicator) =>
    ask(component, designer.aCompsInfo?.FILTER[`${component.id}_${indicator}`], `Filter${indicator}`),
};

function ask({ id }: MenuComponent, filter: unknown, option: string): void {
  if (filter !== undefined && filter !== null) SetFilter(id, String(filter), option);
}
