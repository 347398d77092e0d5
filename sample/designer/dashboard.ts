import type { Dashboard } from '../dashboards/dashboard';
import { componentsForReaders, periodKeyOf } from './components';
import type { Designed } from './design';

/** What readers see of a designed dashboard: always as it was saved last. */
export function forReaders({ key, design }: Designed): Dashboard {
  const { name, width, height, colour } = design;
  const components = componentsForReaders(design);
  return { key, refillsInPlace: true, ...periodKeyOf(design), name, width, height, colour, components };
}
