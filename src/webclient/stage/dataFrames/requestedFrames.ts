/** The data that the page has asked for, so that who needs the same looks there first. */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** The requests by cube and period, then by their dimension list. */
    aGJDResult: Record<string, Record<string, DataRequest>>;
  }
}
page.aGJDResult ??= {};

export interface DataRequest {
  /** The id of who asked, and the name of the frame that holds the data. */
  compid: string;
  frameid: string;
  /** The asked indicators, joined by ",". */
  inds: string;
}

export function dataFrameName(componentId: string): string {
  return `frameAppCache${componentId}`;
}

export function rememberRequest(
  compid: string,
  cube: string | number,
  period: string,
  dimensions: string,
  inds: string,
): void {
  const key = `${cube}_${period}`;
  const request = { compid, frameid: dataFrameName(compid), inds };
  page.aGJDResult[key] = { ...page.aGJDResult[key], [dimensions]: request };
}

/** The frame whose data cover these dimensions and indicators, both joined by ","; empty for none. */
export function getFrameAppCacheId(
  cube: string | number,
  period: string,
  dimensions: string,
  indicators: string,
): string {
  const asked = dimensions.split(',').filter((key) => key !== '0');
  const requests = Object.entries(page.aGJDResult[`${cube}_${period}`] ?? {});
  const found = requests.find(([held, { inds }]) => covers(held, asked) && covers(inds, indicators.split(',')));
  return found?.[1].frameid ?? '';
}

function covers(list: string, keys: readonly string[]): boolean {
  const held = new Set(list.split(','));
  return keys.every((key) => key === '' || held.has(key));
}
