import type { Dimension } from '../business/cube';
import type { Finished } from '../server/markup';
import type { View } from './view';

/** A dashboard as a value. The pages that show it are written from this. */
export interface Dashboard {
  key: number;
  name: string;
  width: number;
  height: number;
  /** A filter refills the components in the page; without this the whole dashboard is loaded again. */
  refillsInPlace: boolean;
  /** The page has its data with it, also for other periods: filters and periods need no server. */
  worksOffline?: boolean;
  /** What is chosen in one component filters the others, and each choice takes the place of the one before. */
  hasMasterFilter?: boolean;
  /** What its page asks for, in this order, when every filter loads it again. The app keeps the answers. */
  questions?: readonly PageQuestion[];
  /** It is about a month: no other kinds of periods are offered. */
  showsMonths?: boolean;
  components: readonly Component[];
  /** Stands in the phone app and on phones instead of these. */
  inColumns?: ColumnLayout;
  /** What stands in it has places on a phone too. */
  fitsPhones?: boolean;
}

/** Columns are as wide as a phone. They lie side by side as far as the screen has room for them, the others below. */
export interface ColumnLayout {
  columnHeights: readonly number[];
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
  /** It asks for so many of them, up to the chosen one, each number on its own; for one where it doesn't say. */
  months?: readonly number[];
  /** Is a filter: the id under which it tells the others of a change. */
  filters?: string;
  /** The ids of filters that go back to all members when this one changes. */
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

export interface Place {
  left: number;
  top: number;
  /** Counted from 0, which needs not be said. The place is one in this column. */
  column?: number;
  /** Where it stands instead on a screen as narrow as a phone. */
  onPhone?: Place & Partial<Box>;
}
export interface Box extends Place {
  width: number;
  height: number;
}

/** The style that puts an element there. */
export function styleOf(place: Place & Partial<Box>): string {
  const { column, onPhone = place } = place;
  const sizes = (['left', 'top', 'width', 'height'] as const).flatMap((name) => {
    const [size, other = size] = [place[name], onPhone[name]];
    if (size === undefined || other === undefined) return [];
    return `${name}:${size === other ? `${size}px` : `calc(${size}px + ${other - size}px * var(--phone, 0))`}`;
  });
  return ['position:absolute', ...sizes, ...(column ? [`margin:var(--column${column})`] : [])].join(';');
}
