/** Components that filter the dashboard side by side: each holds a filter of its own. */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';

declare module '../../../page' {
  interface PageState {
    /** By the id of the component, a table or a map. The page fills it. */
    aMultiFilter: Record<string, cMultiFilter | undefined>;
    bHaveMultiFilter: boolean;
  }
}
page.aMultiFilter ??= {};
page.bHaveMultiFilter ??= false;
takeSwitchesAsTexts('bHaveMultiFilter');

export class cMultiFilter {
  constructor(
    readonly nCube: Key,
    readonly nDim: Key,
    readonly sFilterID: string,
    /**
     * What is to be taken away before the next filter: nothing, "XWSREMOVE" for the component's own dimension, or a
     * cube and dimensions, "3_XWSep2_1,2_XWSep2_XWSREMOVE".
     */
    public sRemove: string,
  ) {
    page.bHaveMultiFilter = true;
  }
}
