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
