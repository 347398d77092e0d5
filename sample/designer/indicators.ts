/** The indicators that a component shows. Each can have a filter of its own. */
import { amount, indicatorWith } from '../business/cube';
import type { ShownPart } from '../dashboards/components/cellToFill';
import type { DesignedBox } from './design';

export function indicatorsOf({ indicators = [], indicatorFilters = [] }: DesignedBox): [ShownPart, ...ShownPart[]] {
  const shown = indicators.flatMap((key, place) => {
    const indicator = indicatorWith(key);
    const filter = indicatorFilters[place];
    return indicator ? [filter ? { ...indicator, filter } : indicator] : [];
  });
  const [first = { ...amount, ...(indicatorFilters[0] && { filter: indicatorFilters[0] }) }, ...others] = shown;
  return [first, ...others];
}

/** Somebody can take all away from a progress bar. */
export function hasIndicators({ indicators }: DesignedBox): boolean {
  return indicators?.length !== 0;
}

/** All that it shows from now on. What was there before keeps its filter. */
export function showIndicators(component: DesignedBox, keys: readonly number[]): void {
  const before = indicatorsOf(component);
  component.indicatorFilters = keys.map((key) => before.find((each) => each.key === key)?.filter ?? '');
  component.indicators = keys;
}

export function addIndicators(component: DesignedBox, keys: readonly number[]): void {
  keep(component, [...indicatorsOf(component), ...keys.map((key) => ({ key }))]);
}

/** One always stays. */
export function removeIndicator(component: DesignedBox, place: number): void {
  const left = indicatorsOf(component).filter((_, at) => at !== place);
  if (left.length > 0) keep(component, left);
}

/** In the place of the first one, with its filter. */
export function exchangeFirst(component: DesignedBox, key: number): void {
  const [{ filter }, ...others] = indicatorsOf(component);
  keep(component, [{ key, filter }, ...others]);
}

export function filterIndicator(component: DesignedBox, place: number, filter: string): void {
  keep(
    component,
    indicatorsOf(component).map((each, at) => (at === place ? { ...each, filter } : each)),
  );
}

function keep(component: DesignedBox, shown: readonly { key: number; filter?: string | undefined }[]): void {
  component.indicators = shown.map(({ key }) => key);
  component.indicatorFilters = shown.map(({ filter = '' }) => filter);
}
