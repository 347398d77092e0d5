/** What a page knows of its cubes. */
import { page } from '../../../page';

/** Keys arrive as numbers and as texts. */
export type Key = number | string;

/** A cube that the page doesn't know has no entry. */
export type ByCube<Entry> = Record<Key, Entry | undefined>;

declare module '../../../page' {
  /** The server's page fills these, by cube key. The lists of a cube's dimensions run in parallel, and so do its periods'. */
  interface PageState {
    aCubeNames: ByCube<string>;
    aDimKeys: ByCube<Key[]>;
    aDimNames: ByCube<string[]>;
    /** The dimension's group, "group.hierarchy", or empty. */
    aDimGroups: ByCube<string[]>;
    aDimIsPeriod: ByCube<boolean[]>;
    /** How filter texts name the dimension: "[Region].[RegionKey]". */
    aDimFNames: ByCube<string[]>;
    aPeriodKeys: ByCube<Key[]>;
    aPeriodDescs: ByCube<string[]>;
    /** Date masks. */
    aPeriodFormats: ByCube<string[]>;
    /** Periods whose ranges the server lists one by one. */
    aPeriodCatVars: ByCube<boolean[]>;
  }
}
page.aCubeNames ??= {};
page.aDimKeys ??= {};
page.aDimNames ??= {};
page.aDimGroups ??= {};
page.aDimIsPeriod ??= {};
page.aDimFNames ??= {};
page.aPeriodKeys ??= {};
page.aPeriodDescs ??= {};
page.aPeriodFormats ??= {};
page.aPeriodCatVars ??= {};
