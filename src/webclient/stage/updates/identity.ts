/** What the names of a dashboard and its components say. */
import { fieldWithId } from '../../common/elements';

/** Tables up to this number are pivot tables, those above show periods in a fixed order. */
export const LAST_PIVOT_TABLE = 100;

/** The number of the dashboard, -1 on a page that shows no saved one. */
export function GetStageKey(): number {
  const name = (fieldWithId('Stage')?.value ?? '').replace('JOVREL_STAGE_', '').replace('.php', '');
  return name === 'blank' || name === '' ? -1 : Number(name);
}

/** Whether the id of a table, or of its field for commands, means a pivot table. */
export function Is_TD(id: string): boolean {
  if (id === '') return true;
  return Number.parseInt(id.replace('Option', '').replace('TD', ''), 10) <= LAST_PIVOT_TABLE;
}
