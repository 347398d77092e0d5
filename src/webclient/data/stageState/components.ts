/** What the components of a dashboard share: filters, sliders, maps, and whether the page works on its own. */
import { page } from '../../../page';
import { textOf } from '../../common/elements';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../catalogue/cubes';

declare module '../../../page' {
  interface PageState {
    /** The page carries its data with it and asks the server for none. */
    bOffline: boolean;
    /** By the id of a filter that is shown as lists to tick, its settings by position. */
    aMetaFilters: Record<string, FilterSettings | undefined>;
    /** By component id, 1 where the master filter reaches the component. */
    aSyncFilterComp: Record<string, 1 | undefined>;
    /** By table id: the dates in the table, which its slider stops at, or the rows of the members that a map shows. */
    oSliderDatesSaved: Record<string, Record<string, string | number> | undefined>;
    /** By map id. Each map's frame writes its own settings. */
    aGoogleMapConfig: Record<string, { CurrentInd?: Key; MapTypeId?: string } | undefined>;
    /** The most markers that a map draws; 0 for all. */
    iGoogleMapMaxMarkers: number;
    /** The background image chosen in the designer. */
    sWDBackImgSel: string;
    /** Write what a gauge works out into the log, or stop the debugger in value cells and gauges. */
    debugGaugeScale: number;
    debugGaugeAlarms: number;
    debugGaugeAgujas: number;
    debugGaugeLabels: number;
    bDebugStop: number;
  }
}

/** Several dimensions are joined by ",". */
export type FilterSettings = [cube: Key, dimensions: Key, ...others: unknown[]];

/** Where these have the number of their dimension filter, 4 for "DIM4". */
export const NUMBER_OF_FILTER = 7;

page.bOffline ??= false;
page.aMetaFilters ??= {};
page.aSyncFilterComp ??= {};
page.oSliderDatesSaved ??= {};
page.aGoogleMapConfig ??= {};
page.iGoogleMapMaxMarkers ??= 1000;
page.sWDBackImgSel ??= '';
page.debugGaugeScale ??= 0;
page.debugGaugeAlarms ??= 0;
page.debugGaugeAgujas ??= 0;
page.debugGaugeLabels ??= 0;
page.bDebugStop ??= 0;
takeSwitchesAsTexts('bOffline');

/** The id of the lists that a dimension filter, "DIM4", is shown as. A page may leave out the element that names them. */
export function listsOf(filterId: string): string {
  const own = Object.entries(page.aMetaFilters).find(([, lists]) => `DIM${lists?.[NUMBER_OF_FILTER]}` === filterId);
  return textOf(`${filterId}_multiple`) || (own?.[0] ?? '');
}
