/** The filters that were changed while a master filter holds: the menu of the dashboard clears them. */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import '../../data/masterFilter/entries';
import { tableWithId } from '../../table/model/tablesOfPage';

declare module '../../../page' {
  interface PageState {
    /** The names of their fields, joined by ",". A page without the menu has no such list. */
    sADims?: string;
  }
}

/** Notes a field, or those for the dimensions that a table shows; the keys count where there is no such table. */
export function addParamADims(componentId: string, cube: number | string, dimensions: number | string): void {
  if (page.bMasterFilter || page.bMasterFilterSyncAut) noteFields(fieldsOf(componentId, cube, dimensions));
}

export function noteFields(fields: readonly string[]): void {
  if (page.sADims === undefined) return;
  const noted = new Set(page.sADims.split(','));
  const added = fields.filter((field) => !noted.has(field));
  page.sADims = [page.sADims, ...new Set(added)].join();
}

function fieldsOf(componentId: string, cube: number | string, dimensions: number | string): string[] {
  if (componentId.includes('paramDim_')) return [componentId];
  const table = tableWithId(componentOf(componentId));
  const keys = table ? table._getInfoWindow('sDims') : String(dimensions);
  const fields = keys.split(',').filter(Boolean);
  return fields.map((key) => `paramDim_${table?.nCubeKey ?? cube}_${key}`);
}
