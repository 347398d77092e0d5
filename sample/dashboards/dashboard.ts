import { getBorderStyle } from '../../src/webclient/common/components/borderAndPicture';
import type { Dimension } from '../business/cube';
import type { Finished } from '../server/markup';
import type { View } from './view';

/** A dashboard as a value. The pages that show it are written from this. */
export interface Dashboard {
  key: number;
  name: string;
  width: number;
  height: number;
  /** Of its background: six digits. */
  colour?: string | undefined;
  /** A filter refills the components in the page; without this the whole dashboard is loaded again. */
  refillsInPlace: boolean;
  /** The page has its data with it, also for other periods: filters and periods need no server. */
  worksOffline?: boolean;
  /** What is chosen in one component filters the others, and each choice takes the place of the one before. */
  hasMasterFilter?: boolean;
  /** What its page asks for, in this order, when every filter loads it again. The app keeps the answers. */
  questions?: readonly PageQuestion[];
  /** Its components ask for so different data that nobody knows in advance what its page asks for. */
  asksFreely?: boolean;
  /** The kind of period that it begins with; without one, months. */
  periodKey?: number;
  /** Its filter of periods has an end of its own: it shows all from one to the other together. */
  showsRange?: boolean;
  /** The filters that it opens with, by the keys of their dimensions. */
  filtersAtFirst?: Readonly<Record<number, string>>;
  /** What people can filter it by without a filter in sight, as the client names it: "3_2,3_7". */
  popupFilters?: string;
  /** It is about a month: no other kinds of periods are offered. */
  showsMonths?: boolean;
  components: readonly Component[];
  /** Stands in the phone app and on phones instead of these. */
  inColumns?: ColumnLayout;
  /** What stands in it has places on a phone too. */
  fitsPhones?: boolean;
  /** There, the first of these tables is as high as its rows, and this element stands right below it. */
  followsTable?: string;
  /** Stand there instead of these, with fewer columns. */
  componentsOnPhone?: readonly Component[];
  /** It has been made for the narrow screen of a phone. */
  isOnPhone?: boolean;
  isInApp?: boolean;
}

/** Columns are as wide as a phone. They lie side by side as far as the screen has room for them, the others below. */
export interface ColumnLayout {
  columnHeights: readonly number[];
  /**
   * The tables with which columns end, by the number of their column. Such a table is as high as its rows, and what lies
   * below the column follows it: a filter leaves no gap.
   */
  endsWith?: Readonly<Record<number, string>>;
  /** Tablets have room for the dashboard as it is. */
  isForPhonesOnly?: boolean;
  /** The same ones, in the same order. */
  components: readonly Component[];
}

/** Months count from the one that the dashboard is made for: -1 is the month before. */
export interface PageQuestion {
  dimensions: readonly Dimension[];
  months: readonly number[];
}

/** One part of a dashboard: what it adds to the page, and to the reply when only the data change. */
export interface Component {
  /** The id that the client knows it by. */
  id: string;
  /** Shows data: it follows every filter, and the client waits until it is painted. */
  showsData?: boolean;
  /** Follows every filter, too, but comes painted: there is nothing to wait for. */
  isPainted?: boolean;
  /** It asks for so many of them, up to the chosen one, each number on its own; for one where it doesn't say. */
  months?: readonly number[];
  /** Is a street map. The phone app keeps a picture of it, for when there is no connection. */
  isStreetMap?: boolean;
  /** The pictures that its markup names, as seen from the page. The phone app keeps them with the dashboard. */
  pictures?(view: View): readonly string[];
  /** Is a filter: the id under which it tells the others of a change. */
  filters?: string;
  /** The ids of what it filters; without them all that shows data. */
  reaches?: readonly string[];
  /** The ids of what it doesn't filter all the same. */
  spares?: readonly string[];
  /** The ids of what follows this one alone: filters that go back to all members, and texts that say what is chosen. */
  narrows?: readonly string[];
  /** Page-wide values and calls that come before the markup. */
  declare?(view: View): Finished;
  markup(view: View): Finished;
  /** Hidden inputs of the stage form, by name. */
  inputs?(view: View): Readonly<Record<string, string>>;
  /** Calls that need the markup. */
  afterMarkup?(view: View): Finished;
  /** Brings the open page up to date; `objUpd` is its window. */
  refill?(view: View): Finished;
  /** Brings the page what somebody has asked it for, where that is no change of its definition. */
  answer?(view: View, word: string, value: string): Finished | undefined;
}

/** Dashboards are designed for a window this wide. In a wider or narrower one, their blocks share the difference. */
export const DESIGN_WIDTH = 1280;
/** In one narrower than that, people scroll. */
const LEAST_WIDTH = 744;
/** On a page that is scaled to its window, there is as much more or less of it. */
const WINDOW_HEIGHT = 'var(--window-height, 100vh)';
/** Around everything, and between the blocks. */
export const MARGIN = 24;
export const GAP = 16;

/** The size of a dashboard that fills its window, and needs no more than a small one. */
export const onWindow = { width: DESIGN_WIDTH, height: 640 };

export interface Place {
  left: number;
  top: number;
  /** The code of the border that a designer has chosen. */
  border?: number | undefined;
  /** Counted from 0, which needs not be said. The place is one in this column. */
  column?: number;
  /** The part of the window's additional width that goes to what stands left of this, from 0 to 1. */
  shift?: number;
  /** The part of it that this gets itself. */
  stretch?: number;
  /** Where it stands instead in a window with little more than half the width. */
  onTablet?: Place & Partial<Box>;
  /** Where it stands instead on a screen as narrow as a phone. */
  onPhone?: Place & Partial<Box>;
}
export interface Box extends Place {
  width: number;
  height: number;
  /** It goes down to the end of the window, and is at least as high as it says. A number leaves room below. */
  reachesDown?: boolean | number;
  /** It stands at the end of the window, and at least as low as it says. */
  standsLow?: boolean;
}

/** So many of the columns that share the width of a window. */
export function across(from: number, count: number, columns = 12) {
  const column = (DESIGN_WIDTH - 2 * MARGIN + GAP) / columns;
  return { left: MARGIN + from * column, width: count * column - GAP, shift: from / columns, stretch: count / columns };
}

/** The style that puts an element there. */
export function styleOf(place: Place & Partial<Box>): string {
  const sizes = (['left', 'top', 'width', 'height'] as const).flatMap((name) => {
    const size = sizeOf(place, name);
    return size === undefined ? [] : [`${name}:${size}`];
  });
  const border = place.border ? [`box-sizing:border-box;${getBorderStyle(String(place.border))}`] : [];
  const { column } = place;
  return ['position:absolute', ...sizes, ...(column ? [`margin:var(--column${column})`] : []), ...border].join(';');
}

/** For a filter that its author made higher than others; fingers may need it higher still. */
export function heightOfFilter(height = 0): string {
  return height > 0 ? `;--designed:${height - 2}px` : '';
}

/** One of the style's sizes, for all screens. */
export function sizeOf(place: Place & Partial<Box>, name: 'left' | 'top' | 'width' | 'height'): string | undefined {
  const { column, onTablet, onPhone } = place;
  const length = lengthOf(place, name);
  if (length === undefined) return undefined;
  if (column && name === 'top') return `calc(${length} + var(--top${column}, 0px))`;
  const others = [
    { length: onTablet && lengthOf(onTablet, name), isUsed: 'var(--tablet, 0)' },
    { length: onPhone && lengthOf(onPhone, name), isUsed: 'var(--phone, 0)' },
  ].filter((other) => other.length !== undefined && other.length !== length);
  if (others.length === 0) return length;
  const isOwn = `(1 - ${others.map(({ isUsed }) => isUsed).join(' - ')})`;
  const terms = [`${length} * ${isOwn}`, ...others.map((other) => `${other.length} * ${other.isUsed}`)];
  return `calc(${terms.join(' + ')})`;
}

function lengthOf(place: Place & Partial<Box>, name: 'left' | 'top' | 'width' | 'height'): string | undefined {
  const length = place[name];
  if (length === undefined) return undefined;
  const { top, height = 0, reachesDown, standsLow } = place;
  if (name === 'top' && standsLow) return `max(${top}px, ${WINDOW_HEIGHT} - ${height + MARGIN}px)`;
  const below = reachesDown === true ? MARGIN : MARGIN + Number(reachesDown);
  if (name === 'height' && reachesDown) return `max(${height}px, ${WINDOW_HEIGHT} - ${top + below}px)`;
  const share = { left: place.shift, width: place.stretch, top: 0, height: 0 }[name];
  return share ? `calc(${length}px + (max(100%, ${LEAST_WIDTH}px) - ${DESIGN_WIDTH}px) * ${share})` : `${length}px`;
}
