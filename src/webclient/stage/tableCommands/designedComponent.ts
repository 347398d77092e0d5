import { FT_ANF, FT_PHYS_TABLE } from '../../common/componentTypes';
import { LAST_PIVOT_TABLE } from '../../table/model/ids';

const FT_CELDAPLUS = 115; // a value cell

/** What the designer calls a table or value cell: "TD7_2", the table 7 with another indicator, is "155_7" there. */
export function designedComponent(id: string): string {
  const [, kind, digits] = /^(TD|CELLP)(\d+)/.exec(id) ?? [];
  if (!kind) return id;
  const number = Number(digits);
  if (kind === 'CELLP') return `${FT_CELDAPLUS}_${number}`;
  return number > LAST_PIVOT_TABLE ? `${FT_PHYS_TABLE}_${number - LAST_PIVOT_TABLE}` : `${FT_ANF}_${number}`;
}
