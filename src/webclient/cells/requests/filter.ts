import { membersIn } from '../../data/filterText/terms';
import type { cCellFill } from '../declaration/cell';

/**
 * The filter of a request that serves all these cells: every row that one of them needs passes. Each cell applies its
 * own filter again when it reads its value, so rows for others do no harm.
 */
export function requestFilter(cells: readonly cCellFill[]): string {
  const filters = [...new Set(cells.map(({ gjdFilter }) => gjdFilter))];
  if (filters.length <= 1) return filters[0] ?? '';
  if (filters.includes('') || !cells.every(({ bMayFilter }) => bMayFilter)) return '';
  const alternatives = new Map<string, string[]>();
  for (const filter of filters) {
    const [member, ...others] = membersIn(filter);
    const kind = others.length === 0 && member ? member.dimension : filter; // members of one dimension stand together
    alternatives.set(kind, [...(alternatives.get(kind) ?? []), filter]);
  }
  const texts = Array.from(alternatives.values(), (alternative) => alternative.join(' OR '));
  return texts.length === 1 ? texts.join() : `((${texts.join(') OR (')}))`;
}
