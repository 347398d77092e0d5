import { FT_PHYS_TABLE } from '../../../../common/componentTypes';
import { getID_Component } from '../../../../common/designedIds';
import { tableWithId } from '../../../../table/model/tablesOfPage';
import { typeIn } from '../../components';
import type { Component } from './innerLayout';
import { fill, noted } from './parts';

/** A table fills its component, and scrolls where it is larger. */
export function layTable({ id, element, box, change }: Component): void {
  const table = tableWithId(getID_Component(id));
  if (!table) return;
  fill(element.children, box);
  const areas = Array.from(element.children, ({ children }) => [...children]).flat() as HTMLElement[];
  if (change === 'adjustmentsize' && !areas[0]?.style.width && !table.bAdjustTable)
    for (const area of areas)
      fill(area.children, { width: Number.parseInt(noted(area, 'width') ?? '', 10) || undefined });
  const isOfPeriods = typeIn(id) === FT_PHYS_TABLE;
  if (!isOfPeriods && table.sTableVCMD) return; // a list of pages has its own height
  fill(areas, isOfPeriods ? box : { height: box.height });
  for (const { style } of areas) style.overflow = 'auto';
}
