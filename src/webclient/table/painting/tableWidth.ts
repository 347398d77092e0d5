import { GetElementWithId } from '../../common/elements';
import type { cJovrelTable } from '../model/table';
import { containerId } from './paintedIds';
import { hasRowNumbers } from './preparation';
import { isSheet } from './sheet';

/** Edges, lines and padding of a table that looks like a sheet of paper. */
const SHEET = 57;
const SHADOW = 15;
const SHADOW_IN_CONTAINER = 10;
/** The box that ticks a row. */
const TICK = 16;
/** What a stage's container is wider than a table that fills it. */
const MARGIN = 27;

/**
 * Finds out how wide the table is with what stands around its columns, which have been measured. Returns the margin of its
 * container.
 */
export function measureTable(table: cJovrelTable): number {
  widen(table, frameWidth(table));
  if (hasRowNumbers(table) || table.filled.bPreloadedDims) widen(table, TICK);
  return table.bEAS || table.bAdjustTable ? fitContainer(table) : MARGIN; // the others follow their containers
}

function widen(table: cJovrelTable, width: number): void {
  table.nTableWidth += width;
  table.nWidthDims += width;
}

function frameWidth(table: cJovrelTable): number {
  if (isSheet(table)) return SHEET;
  if (!table.bShowShadow) return 0;
  return table.bAdjustTable ? SHADOW + SHADOW_IN_CONTAINER : SHADOW;
}

/** The wider of table and container decides. */
function fitContainer(table: cJovrelTable): number {
  const container = GetElementWithId(containerId(table));
  const width = (container && Number.parseFloat(getComputedStyle(container).width)) || 0;
  if (table.nTableWidth < width) {
    table.nTableWidth = width;
    return 0;
  }
  if (container) container.style.width = `${table.nTableWidth}px`;
  return MARGIN;
}
