import type { Dashboard } from '../dashboards/dashboard';
import { componentsForReaders, filtersAtFirst, periodsAtFirst } from './components';
import type { Designed } from './design';
import { onPhone } from './onPhone';

/** What readers see of a designed dashboard: always as it was saved last. */
export function forReaders({ key, design }: Designed): Dashboard {
  const { name, width, height, colour, filters: popupFilters = '' } = design;
  const components = componentsForReaders(design);
  const atFirst = { ...periodsAtFirst(design), filtersAtFirst: filtersAtFirst(design) };
  const look = { name, width, height, colour, inColumns: onPhone(design) };
  return { key, refillsInPlace: true, asksFreely: true, ...atFirst, ...look, popupFilters, components };
}
