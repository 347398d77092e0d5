/** What an element shows, and in which format. */
import { page } from '../../../page';
import { type MenuEntry, when } from '../../common/menus/entries';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { isOneOf } from '../elementTypes';
import { reportPage } from '../reportPage';
import { isNumericIndicator } from './target';

/**
 * Charts and gauges share a text but send different keys. A type that none of the conditions
 * covers gets the title with no entries below it.
 */
export function editMenu(type: Key): MenuEntry {
  const { ML } = page;
  const isFormatted = isOneOf(type, 'RepDimension', 'RepDimensionAtt', 'RepIndicator', 'RepTotal', 'RepCalculated');
  const entries = [
    ...when(isOneOf(type, 'RepChart'), entry('EDELEMSGRP', ML[604], 'component.gif')),
    ...when(isOneOf(type, 'RepGauge'), entry('EDELEMSGAU', ML[604], 'component.gif')),
    ...when(isFormatted, entry('FORMAT', ML[78], 'format_number.gif')),
    ...when(isMeasured(type), entry('PERIOD', ML[83], 'period.gif')),
    ...when(isOneOf(type, 'RepCalculated'), entry('EDITCALC', ML[79], 'formula.gif')),
  ];
  return { title: withIcon(ML[81], 'edit16.gif'), entries };
}

/** Its numbers come from a cube, which knows periods and filters. */
export function isMeasured(type: Key): boolean {
  // This relies on sReportTypeMenu, which GetComponentMenu notes before it builds the entries, so
  // it holds for the element of the open menu. A total needs no further check, but an indicator
  // must be numeric: one with Rep_bNotNumeric is offered no filter.
  return (
    sameKey(page.sReportTypeMenu, reportPage.JovrelCube) && (isNumericIndicator(type) || isOneOf(type, 'RepTotal'))
  );
}
