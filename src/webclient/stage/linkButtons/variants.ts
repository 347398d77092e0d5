/** Tables that can show other dimensions and indicators: each choice, once loaded, has a block of its own. */
import type { StagePage } from '../../../page';
import { tableWithId } from '../../table/model/tablesOfPage';
import { textOf } from '../synchronisation/dimensionFilter';

/** The ids of these blocks; with the ending "_CHART", of their charts. */
export function variantBlocks(tableId: string, ending = ''): string[] {
  const keys = textOf(`${tableId}_CDI`).split(',').filter(Boolean);
  return keys.map((key) => blockOf(tableId, key) + ending);
}

/** The block of what the table was defined with, if it has been loaded as such a choice. */
export function loadedOwnVariant(tableId: string, ending = ''): string | undefined {
  const key = tableWithId(tableId)?._getExecOrigDimInd() ?? '';
  const { aDimsChangeLoaded } = window as unknown as StagePage;
  const isLoaded = aDimsChangeLoaded && `${tableId}_${key}` in aDimsChangeLoaded;
  return isLoaded && textOf(`${tableId}_CDI`) ? blockOf(tableId, key) + ending : undefined;
}

function blockOf(tableId: string, key: string): string {
  return `D${tableId}_${key}`;
}
