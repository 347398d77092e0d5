/** What a page knows of its cubes. */
import { page } from '../../../page';

/** Keys arrive as numbers and as texts: 5 and "5" are one key. */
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
    /** Dimensions that the user may not see. */
    aDimKeysNoVisible: ByCube<Key[]>;
    /** -99 stands for all periods. */
    aPeriodKeys: ByCube<Key[]>;
    aPeriodDescs: ByCube<string[]>;
    /** Date masks. */
    aPeriodFormats: ByCube<string[]>;
    /** Periods whose ranges the server lists one by one. */
    aPeriodCatVars: ByCube<boolean[]>;
    /** Whether the cube has tables of totals that the server keeps ready, and the dimensions of each. */
    aUse_Agregation: ByCube<boolean>;
    aAGDims: ByCube<Key[][]>;
    /** Nobody reads these, but they go from window to window with the others. */
    aAG: ByCube<unknown>;
    aOCDims: ByCube<unknown>;
    aHNames: ByCube<unknown>;
    aHElems: ByCube<unknown>;
  }

  interface OfServerPages {
    /** By cube key, the types of period that its data come in. */
    aGbPerTypes: ByCube<unknown>;
  }
}
page.aCubeNames ??= {};
page.aDimKeys ??= {};
page.aDimNames ??= {};
page.aDimGroups ??= {};
page.aDimIsPeriod ??= {};
page.aDimFNames ??= {};
page.aDimKeysNoVisible ??= {};
page.aPeriodKeys ??= {};
page.aPeriodDescs ??= {};
page.aPeriodFormats ??= {};
page.aPeriodCatVars ??= {};
page.aUse_Agregation ??= {};
page.aAGDims ??= {};
page.aAG ??= {};
page.aOCDims ??= {};
page.aHNames ??= {};
page.aHElems ??= {};
