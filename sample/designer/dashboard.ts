import type { Dashboard } from '../dashboards/dashboard';
import { componentsForReaders } from './components';
import type { Designed } from './design';

/** What readers see of a designed dashboard: always as it was saved last. */
export function forReaders({ key, design }: Designed): Dashboard {
  const { name, width, height, colour } = design;
  return { key, refillsInPlace: true, name, width, height, colour, components: componentsForReaders(design) };
}
