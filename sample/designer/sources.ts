/** What draws another component: the chart of a table or of a value, and a view that a table feeds. */
import { typeOf } from './componentIds';
import type { DesignedBox } from './design';

const SOURCES: Partial<Record<number, number>> = { 170: 155, 171: 115 };

/** The id of what it draws, or an empty text. */
export function sourceOf({ id, feeder }: Pick<DesignedBox, 'id' | 'feeder'>): string {
  const source = SOURCES[typeOf(id)];
  return feeder ?? (source ? `${source}_${id.split('_')[1]}` : '');
}
