/** Reads what menus show of a component. Readers' pages may know nothing of it. */
import type { StagePage } from '../../../page';

/** A number, however the server writes it; not a number where it is missing. */
export function numberOf(setting: unknown): number {
  return Number.parseInt(String(setting), 10);
}

/** The component's own filter, or that of one of its indicators: "100_1_2". */
export function hasFilter(component: string): boolean {
  const filter = (window as unknown as StagePage).aCompsInfo?.FILTER?.[component];
  return filter !== undefined && filter !== null;
}
