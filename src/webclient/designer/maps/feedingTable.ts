import type { StagePage } from '../../../page';
import { FT_ANF } from '../../common/components/componentTypes';

/** The table that feeds a map, both by their component ids; empty for none. */
export function getMapReg_TableID(component: string): string {
  const { oXylarMaps } = window as unknown as StagePage;
  const table = oXylarMaps?.[`MapReg${component.split('_')[1]}`]?.TableData;
  return table ? `${FT_ANF}_${table.replace(/^TD/, '')}` : '';
}
