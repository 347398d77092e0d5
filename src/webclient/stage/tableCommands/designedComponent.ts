import { getFT_Component } from '../../common/components/designedIds';

const FT_CELDAPLUS = 115; // a value cell

/** What the designer calls a table or value cell: "TD7_2", the table 7 with another indicator, is "155_7" there. */
export function designedComponent(id: string): string {
  const [, cell] = /^CELLP(\d+)/.exec(id) ?? [];
  if (cell) return `${FT_CELDAPLUS}_${Number(cell)}`;
  return id.startsWith('TD') ? getFT_Component(`D${id}`) : id;
}
