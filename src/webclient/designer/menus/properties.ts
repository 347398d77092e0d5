/** Reads what menus show of a component. Readers' pages may know nothing of it. */
import type { StagePage } from '../../../page';

/** A number, however the server writes it; not a number where it is missing. */
export function numberAt(properties: readonly unknown[], place: number): number {
  return Number.parseInt(String(properties[place]), 10);
}

/** The component's own filter, or that of one of its indicators: "100_1_2". */
export function hasFilter(component: string): boolean {
  const filter = (window as unknown as StagePage).aCompsInfo?.FILTER?.[component];
  return filter !== undefined && filter !== null;
}
