/*
 * Fits the inside of a table component to its box: first the parts that fill it, then the areas
 * within them, which scroll what is larger. The scrolling of the table is set last, when the areas
 * have their sizes.
 */
import { FT_PHYS_TABLE } from '../../../../common/components/componentTypes';
import { getID_Component } from '../../../../common/components/designedIds';
import { setStageTableScroll } from '../../../../table/frozen/scrolling';
import { tableWithId } from '../../../../table/model/tablesOfPage';
import { typeIn } from '../../components';
import type { Component } from './innerLayout';
import { fill, noted, partsOf } from './parts';

/** A table fills its component, and scrolls where it is larger. */
export function layTable({ id, element, box, change }: Component): void {
  const tableId = getID_Component(id);
  const table = tableWithId(tableId);
  if (!table) return;
  const boxes = partsOf(element);
  fill(boxes, box);
  const areas = boxes.flatMap(({ children }) => [...children]) as HTMLElement[];
  // A table that fits its content is left out. The others get back the widths that the server
  // noted; a missing one or 0 becomes undefined, which fill passes over.
  if (change === 'adjustmentsize' && !areas[0]?.style.width && !table.bAdjustTable) {
    for (const area of areas)
      fill(area.children, { width: Number.parseInt(noted(area, 'width') ?? '', 10) || undefined });
  }
  const isOfPeriods = typeIn(id) === FT_PHYS_TABLE;
  const isPageList = !isOfPeriods && table.sTableVCMD; // it has a height of its own
  for (const area of areas) {
    if (isPageList || area.style.height.endsWith('%')) continue; // or follows the box
    fill([area], isOfPeriods ? box : { height: box.height });
    area.style.overflow = 'auto';
  }
  setStageTableScroll(tableId);
}
