import type { Painting } from '../painting/painting';

export function paintBodyRows({ table: { Table: grid }, columns, whole }: Painting): void {
  const shown = columns.filter(({ isShown, column }) => isShown && column.nColumn !== -1);
  for (const row of grid.cells.slice(grid.nfixedrows)) {
    if (!row.bVisible) continue;
    const cells = shown.map(
      ({ column, attribute }) => `<td${attribute}>${row.Col[column.nColumn]?.Text || '&nbsp;'}</td>`,
    );
    whole.body.push('<tr>', ...cells, '</tr>\n');
  }
}
