/** Maps that are shown as a view. */
import { page } from '../../../../page';
import { isSet } from '../../../common/values/flags';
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

interface AlarmSettings {
  readonly bViewAlarms?: unknown;
  readonly bAlarmForeColor?: unknown;
}

export function showsAlarms({ bViewAlarms }: AlarmSettings): 0 | 1 {
  return bViewAlarms === true || Number(bViewAlarms) === 1 ? 1 : 0;
}

/** Items take the colour that their alarm gives to texts, not the one behind these. */
export function takesTextColour({ bAlarmForeColor }: AlarmSettings): boolean {
  return isSet(bAlarmForeColor);
}

/** The map with this id, if the page has any. */
export function mapWithId(id: string): clsMapRegion | undefined {
  return page.oXylarMaps?.[id];
}
