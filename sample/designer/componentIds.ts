/** "155_1" is the first component of type 155. */
import type { DesignedBox } from './design';

export function typeOf(id: string): number {
  return Number.parseInt(id, 10);
}

export function numberOf({ id }: Pick<DesignedBox, 'id'>): number {
  return Number(id.split('_')[1]);
}

/** A table and its chart share their number. */
export function nextId(type: number, all: readonly DesignedBox[]): string {
  const types = [155, 170].includes(type) ? [155, 170] : [type];
  const alike = all.filter(({ id }) => types.includes(typeOf(id)));
  return `${type}_${Math.max(0, ...alike.map(numberOf)) + 1}`;
}

/** Chronological tables are counted on from 100. */
export function tableIdOf(id: string): string {
  const number = numberOf({ id });
  return `TD${typeOf(id) === 82 ? 100 + number : number}`;
}

/** How the ids of what shows data begin on the page. */
const WITH_DATA: Partial<Record<number, string>> = { 100: 'PGB', 104: 'BAN', 115: 'CELL', 175: 'GAU', 180: 'MAP' };

/** By which the page knows it, if it shows data. */
export function shownId(id: string): string | undefined {
  const type = typeOf(id);
  if ([82, 155].includes(type)) return tableIdOf(id);
  return WITH_DATA[type] && `${WITH_DATA[type]}${numberOf({ id })}`;
}
