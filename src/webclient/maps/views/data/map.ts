/** Maps that are shown as a view. */
import { page } from '../../../../page';
import type { clsMapRegion } from '../../model/map';

/** The name of a row beside a heat map. */
export interface RowLabel {
  text: string;
  eas?: string; // what a click does, where alarms are shown
}

declare module '../../model/map' {
  interface clsMapRegion {
    /** What shows all members again in a wheel, where its table doesn't know. */
    resetFilterD3?: string;
    /** The smallest and largest value that colours a tree map; null without any. */
    valMin?: number | null;
    valMax?: number | null;
    /** What stands around a heat map. */
    rowLabels?: RowLabel[];
    colLabels?: string[];
  }
}

/** The server may write it as a text. */
export function showsAlarms({ bViewAlarms }: { readonly bViewAlarms?: unknown }): 0 | 1 {
  return bViewAlarms === true || Number(bViewAlarms) === 1 ? 1 : 0;
}

/** The map with this id, if the page has any. */
export function mapWithId(id: string): clsMapRegion | undefined {
  return page.oXylarMaps?.[id];
}
