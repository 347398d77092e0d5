/** Shows and hides columns of a table that is painted already, also of one that the server has painted. */
import { tableSetting } from '../../data/stageState/tableSettings';
import { completeTable } from '../../table/body/longTables/longTables';
import { showPart } from '../../table/calculation/visibility/paintedColumns';

/** Pivot clones have it between their column and their members. */
export const JOINT = '_XWTab_';

/** Says by the id of a column, as it was painted, whether it shows; undefined leaves it as it is. */
export type IsShown = (column: string) => boolean | undefined;

/** The table, and its copies with other indicators and dimensions. */
export function paintedCopies(tableId: string): string[] {
  const variants = String(tableSetting(tableId, 'variants') ?? '').split(',');
  return [tableId, ...variants.filter(Boolean).map((variant) => `${tableId}_${variant}`)];
}

/** In the table and the copy of its frozen columns. The head that stays in view has to be made again from them. */
export function showColumns(paintedId: string, isShown: IsShown): void {
  const known = new Map<string, boolean | undefined>();
  for (const copy of ['', '_FreezeDims']) {
    for (const part of partsIn(`Table${paintedId}${copy}`, '[colid]')) {
      const column = columnOf(part);
      if (!known.has(column)) known.set(column, isShown(column));
      const shown = known.get(column);
      if (shown !== undefined) showPart(part, shown);
    }
  }
}

export function partsIn(id: string, selector: string): Iterable<HTMLElement> {
  return completeTable(id)?.querySelectorAll<HTMLElement>(selector) ?? [];
}

/** The server may write tabs as joints, and another joint behind the members. */
export function columnOf(part: Element): string {
  const id = part.getAttribute('colid')?.replaceAll('\t', JOINT) ?? '';
  return id.endsWith(JOINT) ? id.slice(0, -JOINT.length) : id;
}

/** The column that a pivot clone was made from; any other column itself. */
export function sourceOf(column: string): string {
  return column.split(JOINT, 1)[0] ?? '';
}
