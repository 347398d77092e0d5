/** What views show. */

/** A circle, box, node or word: a member of a dimension with its value. */
export interface MapViewItem {
  i: number; // its number within the view; -1 for a root
  x?: number;
  y?: number;
  sDimKey?: string | number; // the names of its members from the first level down, joined by "_DSep_"; in lists its key
  desc?: string;
  text?: string; // what it is called where it has no `desc`
  key?: string;
  val?: number | string | null; // what gives it its size; null: its cell was empty
  value?: number | null;
  valAlarm?: number | null; // what gives it its colour in a tree map
  isNull?: boolean;
  title: string; // of its tooltip, with "<b>" and "<br>"
  eas?: string; // what a click does, for `executeDrillDown`
  color?: string | null; // null: by `valAlarm`
  colorBC?: string; // of its alarm, in lists that the server makes
  colorFC?: string;
  col?: number; // of a cell in a heat map, from 1
  row?: number; // of its table, from 1
  children?: MapViewItem[];
}

/** From a member to one below it, as positions among the items. */
export interface MapViewLink {
  source: number;
  target: number;
}

/** A column in a Venn diagram: a circle around the rows in which it has a value. */
export interface VennSet {
  i: number;
  label: string;
  eas: string;
  size: number;
  title: string;
  color: string;
}

/** How many rows two sets share, the one with the lower number first. */
export interface VennOverlap {
  sets: [number, number];
  size: number;
}

export interface MapViewData {
  nodes: MapViewItem[];
  links: MapViewLink[];
  bNoPlot: 0 | 1; // 1: it must not be drawn
  sets?: VennSet[];
  overlaps?: VennOverlap[];
}
