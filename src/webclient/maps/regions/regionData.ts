/** The regions of a map, as the dashboard's page outlines them and its value cell fills them. */
import type { Colour } from '../../common/colours/conversions';
import type { Key } from '../../data/catalogue/cubes';

/** Stands on the page as "oMAP1". */
export interface RegionMapData {
  /** The map's number. */
  index: number;
  cubeKey: Key;
  /** The dimension whose members the regions are. */
  dimKey: Key;
  /** Of all outlines. */
  borderColor: Colour;
  /** How a region moves at a click; without one it doesn't. */
  effect?: string;
  /** The mask of the values. */
  format?: string;
  /** The place of the map's value cell. */
  indexCell?: number;
  Rgns: RegionItem[];
}

/** One outline. A member with islands has several. */
export interface RegionItem {
  /** The member's key. */
  id: Key;
  name: string;
  /** "62,232,232,228,215,268": x and y of each corner. */
  points: string;
  color: Colour;
  /** The page's own colour, kept as others take its place. */
  colorBack?: Colour;
  /** Null without data. */
  val?: number | null;
  /** Lines: indicator, member, period, value and where it leads. */
  tooltip?: string;
  action?: string;
  /** The dashboard that it opens: group, key and 1 for a window of its own, "5|12|1", with the size of that window. */
  keyGpoScs?: string;
  scsRes?: string;
}
