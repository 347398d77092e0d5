/** What the server's page tells of periods, for trees that offer their dates. */
import { page } from '../../../../page';
import type { ByCube, Key } from '../../../data/catalogue/cubes';
import '../../../data/periods/settings';
import { takeSwitchesAsTexts } from '../../../common/values/flags';

/** What a period counts in. The periods that every cube has are named by the same numbers. */
export const HOUR = 0;
export const DAY = 1;
export const WEEK = 2;
export const FORTNIGHT = 3;
export const MONTH = 4;
export const YEAR = 5;
export const WEEK_OF_MONTH = 8;

type PeriodInfo = readonly [
  type: number | string,
  /** How many of them one period spans: a quarter is three months. */
  base: number | string,
  /** Not 0: the server lists the dates one by one. */
  isListed: number | string,
  /** "2024-01-31", from where longer periods are counted. */
  reference: string,
];

/** The dates of a listed period: years; in the entry of a year its months or weeks; in that of a month its days. */
export interface ListedDates {
  Y?: Key[];
  M?: Key[];
  D?: Key[];
  /** Their names for the server, in parallel. What has one is not divided further. */
  I?: Key[];
  [part: number]: ListedDates | undefined;
}

declare module '../../../../page' {
  interface PageState {
    /** By period key. */
    aPeriodInfo: Record<Key, PeriodInfo | undefined>;
    aDateInfo: Record<Key, ListedDates | undefined>;
    /** How many years after this one, and before it, are offered. */
    EASPeriodFuture: number;
    EASPeriodHistory: number;
    /** By cube, the kind of database that it is in; 0 for the system's own. */
    aTCubes: ByCube<number>;
    /** The current period and a range are offered before the dates. */
    bShowCurRelRange: boolean;
  }
}
page.aPeriodInfo ??= {};
page.aDateInfo ??= {};
page.EASPeriodFuture ??= 0;
page.EASPeriodHistory ??= 0;
page.aTCubes ??= {};
page.bShowCurRelRange ??= true;
takeSwitchesAsTexts('bShowCurRelRange');
