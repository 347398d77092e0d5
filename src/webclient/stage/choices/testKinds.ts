/** Dashboards differ in how choices reach their figures. */
import type { page } from '../../../page';
import type { Rules } from './testExpected';
import type { Painter } from './testTypedTable';

export interface Kind extends Rules {
  name: string;
  /** What the server's page says of itself. */
  modes?: Partial<typeof page>;
  /** Who paints the table that people type into, if there is one. */
  typedTable?: Painter;
  /** It stands beside the filter of regions, and both say what their field holds. */
  hasListOfRegions?: boolean;
}

const plain = { clicks: 'for followers', followsAtOnce: false } as const;

export const KINDS: readonly Kind[] = [
  { name: 'plain', ...plain },
  { name: 'with a filter and a list of regions', ...plain, hasListOfRegions: true },
  { name: 'with a table to type into', ...plain, typedTable: 'page' },
  { name: 'with a painted table to type into', ...plain, typedTable: 'server' },
  { name: 'lists and periods are applied later', ...plain, modes: { bApplyFilters: 1 } },
  { name: 'all is applied later', ...plain, modes: { bApplyFilters: 1, bMaySincFilters: false } },
  { name: 'each choice loads it anew', ...plain, modes: { bMaySincFilters: false } },
  { name: "the server's master filter", ...plain, modes: { bMasterFilter: true } },
  { name: 'a master filter', clicks: 'for all', followsAtOnce: true, modes: { bOffline: true, bMasterFilter: true } },
  {
    name: 'a master filter with one click at a time',
    clicks: 'one at a time',
    followsAtOnce: true,
    modes: { bOffline: true, bMasterFilterSyncAut: true },
  },
  { name: 'filters side by side', clicks: 'for all', followsAtOnce: false, modes: { bHaveMultiFilter: true } },
];
