/*
 * Turns a design into the dashboard that readers open, with one list of components for the page
 * and another in columns from `onPhone`.
 */
import type { Dashboard } from '../dashboards/dashboard';
import { componentsForReaders, filtersAtFirst, periodsAtFirst } from './components';
import type { Designed } from './design';
import { filterNote } from './filterNote';
import { onPhone } from './onPhone';

/** What readers see of a designed dashboard: always as it was saved last. */
export function forReaders({ key, design }: Designed): Dashboard {
  const { name, width, height, colour, filters: popupFilters = '' } = design;
  const note = filterNote(design);
  const components = [...componentsForReaders(design), ...note];
  const atFirst = { ...periodsAtFirst(design), filtersAtFirst: filtersAtFirst(design) };
  const columns = onPhone(design);
  // The columns are made from the design alone, so the filter note has to be added here a second
  // time.
  const inColumns = { ...columns, components: [...columns.components, ...note] };
  const look = { name, width, height, colour, inColumns };
  return { key, refillsInPlace: true, asksFreely: true, ...atFirst, ...look, popupFilters, components };
}
