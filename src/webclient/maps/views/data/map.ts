/** Maps that are shown as a view: the settings that views read, and what is worked out for them. */
import type { StagePage } from '../../../../page';
import type { Colour } from '../../../common/colours/conversions';
import type { Key } from '../../../data/catalogue/cubes';
import type { ViewSettings } from '../services/settings';

export interface RowLabel {
  text: string;
  eas?: string; // what a click does, where alarms are shown
}

export interface ViewMap {
  index: number;
  effect: string;
  width: number;
  height: number;
  /** The table that feeds it; empty for what a value cell feeds. */
  TableData: string;
  cube: Key;
  dimension: Key;
  /** A click filters other components. */
  sync: boolean;

  bTransparent: boolean;
  backimage: string;
  bgcolor: Colour;
  sBorder: string;
  colorSel: Colour; // of items without an alarm or a value
  colorIni: Colour; // from the smallest value …
  colorMedio: Colour;
  colorFin: Colour; // … to the largest
  bViewAlarms: boolean | number | string;
  bAlarmForeColor: boolean | number;
  iColAlarm: Key; // the column that colours a tree map
  iMarkerHeight: number; // of cells in a heat map
  /** A tree map has one level (0), two (1) or all (2); a heat map its row labels on the left (0) or on the right. */
  TreeMap: number | string;
  sCercasKeyAna: Key; // by what a heat map sorts its rows and …
  sCercasKeyDim: Key; // … its columns
  fontD3?: Partial<Record<keyof ViewSettings, string | number | boolean>>;

  /** First a packet of chart data, then what was made of it. Value cells bring a list. */
  data?: unknown;
  visible?: boolean;
  resetFilterD3?: string;
  valMin?: number | null;
  valMax?: number | null;
  rowLabels?: RowLabel[];
  colLabels?: string[];

  ExecuteClickOnGoogleMap?(member: string | number, name: string): void;
}

const stage = window as unknown as StagePage;

/** The maps of this page, by their ids. */
export function mapsOfPage(owner: Partial<Pick<StagePage, 'oXylarMaps'>> = stage): Record<string, ViewMap> {
  return (owner.oXylarMaps ?? {}) as unknown as Record<string, ViewMap>;
}
