import type { Dashboard } from '../dashboards/dashboard';
import { componentsForReaders, filtersAtFirst, periodsAtFirst } from './components';
import type { Designed } from './design';

/** What readers see of a designed dashboard: always as it was saved last. */
export function forReaders({ key, design }: Designed): Dashboard {
  const { name, width, height, colour } = design;
  const components = componentsForReaders(design);
  const atFirst = { ...periodsAtFirst(design), filtersAtFirst: filtersAtFirst(design) };
  return { key, refillsInPlace: true, asksFreely: true, ...atFirst, name, width, height, colour, components };
}
