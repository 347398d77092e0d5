/*
 * Times the filling, calculating and painting of a long table, and the time until its first rows
 * are laid out, against plain markup of the same table as the measure. The benchmarks share one
 * table and one container, so that they differ only in the work they do.
 */
import { bench, describe } from 'vitest';
import '../../../look/styles/tables.css';
import { page } from '../../../page';
import { longTable, plainMarkup } from '../filling/testFilling';
import { completeTable } from './longTables/longTables';

document.body.innerHTML = `<div id="TD1"></div>
  <div id="DTD1" style="position:absolute;left:0;top:0;width:900px;height:500px;overflow:auto"></div>`;
Object.assign(page, { bSeg_NF: true, bSeg_TBDrillDown: true });

const fill = longTable(2000);
const table = Object.assign(fill(), { bMayCellDrillDown: true, bShowGrid: true });
const container = document.getElementById('DTD1');

/** With all its rows, of which those near the view are laid out. */
function isThere(): void {
  completeTable('TableTD1');
  // Reading the box makes the browser lay out the page now, so that this work falls within the
  // measured time.
  container?.getBoundingClientRect();
}

describe('a table of 2,000 rows and 12 columns', () => {
  bench('plain markup', plainMarkup(table));
  bench('filled, calculated and painted, at most 1.5 times', () => {
    fill();
    table._refresh();
    table._paintTable();
    isThere();
  });
  bench('painted until a person sees the first rows, at most 0.4 times', () => {
    table._paintTable();
    container?.getBoundingClientRect();
  });
});
