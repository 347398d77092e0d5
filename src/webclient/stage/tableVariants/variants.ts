/** Tables that can show other dimensions and indicators: each choice, once loaded, has a block of its own. */
import { page } from '../../../page';
import { textOf } from '../../common/elements';
import { tableWithId } from '../../table/model/tablesOfPage';

declare module '../../../page' {
  interface PageState {
    /** By the id of a table, "_" and what it can show, whether the server has been asked for that. */
    aDimsChangeLoaded: Record<string, unknown>;
  }
}
page.aDimsChangeLoaded ??= {};

/** What the table can show, each as its cube, dimension, pivot and indicator: "3_1_0_11". */
export function variantsOf(tableId: string): string[] {
  return textOf(`${tableId}_CDI`).split(',').filter(Boolean);
}

/** The ids of these blocks; with the ending "_CHART", of their charts. */
export function variantBlocks(tableId: string, ending = ''): string[] {
  return variantsOf(tableId).map((key) => blockOf(tableId, key) + ending);
}

/** The block of what the table was defined with, if it has been loaded as such a choice. */
export function loadedOwnVariant(tableId: string, ending = ''): string | undefined {
  const key = tableWithId(tableId)?._getExecOrigDimInd() ?? '';
  const isLoaded = `${tableId}_${key}` in page.aDimsChangeLoaded;
  return isLoaded && textOf(`${tableId}_CDI`) ? blockOf(tableId, key) + ending : undefined;
}

function blockOf(tableId: string, key: string): string {
  return `D${tableId}_${key}`;
}
