/*
 * Paints a table of 3000 rows and a total, then checks that scrolling, hiding, searching,
 * printing, copying and keys work as if the whole table were displayed. The tests need a browser
 * with real layout, since they measure heights and ask what stands at a point of the screen. Each
 * starts from a fresh table and paints it first; those that scroll then call setStageTableScroll
 * and wait for frames. The texts of a row follow from its number, so what is seen in one column
 * can be checked against another.
 */
import { beforeEach, expect, test } from 'vitest';
import '../../../../look/styles/tables.css';
import { page } from '../../../../page';
import { setStageTableScroll } from '../../frozen/scrolling';
import { NFT_Dimension, NFT_Indicator } from '../../model/codes';
import type { cJovrelTable } from '../../model/table';
import { addRow, columnOf, tableOf } from '../../model/testTable';
import { markupWithAllRows, tableWithAllRows } from './longTables';

const ROWS = 3000;
let table: cJovrelTable;

beforeEach(() => {
  // The box shows about 15 rows of 20 pixels. Its top of 10 pixels comes back in `seen`.
  document.body.innerHTML = `<div id="TD1"></div>
    <div id="DTD1" style="position:absolute;left:20px;top:10px;width:300px;height:300px;overflow:auto"></div>`;
  table = tableOf({ nType: NFT_Dimension, nKey: 1 }, { nType: NFT_Dimension, nKey: 2 }, { nType: NFT_Indicator });
  Object.assign(table, { EscId: 'TD1', nRowHeight: 20, bFixedTotal: 1, bShowTotal: true });
  // Shifting makes groups: 1024 rows share a region and 4 share a product. Row 1500 is in Region 1
  // and Product 375.
  for (let row = 0; row < ROWS; row++) addRow(table, { nLevel: 2 }, `Region ${row >> 10}`, `Product ${row >> 2}`, row);
  addRow(table, { nLevel: 0 }, 'Total', '', 'all');
  page.oEASJovrelTable = { TD1: table };
  // Vitest runs the returned function after each test. With the table out of the page, the next
  // scroll or resize makes keepRowsInView drop its listeners.
  return () => document.body.replaceChildren();
});

const block = () => document.getElementById('DivScrollHTD1') as HTMLElement;
const rows = () => (document.getElementById('BTTD1') as HTMLTableSectionElement).rows;

async function scroll(top: number): Promise<void> {
  block().scrollTop = top;
  // The browser sends the scroll event with the next frame; the second one leaves time for what
  // follows from it.
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
}

/** What a person reads in each column, so far below the top of the table's box. */
function seen(below: number): (string | undefined)[] {
  return Array.from(document.querySelectorAll('#HTD1 th'), (heading) => {
    const { left, width } = heading.getBoundingClientRect();
    // Finds the cell on top at this point, so a total that covers other rows is what counts, as
    // for a person.
    return document.elementFromPoint(left + width / 2, 10 + below)?.closest('td')?.textContent;
  });
}

test('wherever a long table is scrolled, each row stands below its members, and the total at the end', async () => {
  table._paintTable();
  setStageTableScroll('TD1');
  const { scrollHeight } = block();
  expect(scrollHeight).toBeGreaterThan(ROWS * 20);
  // Goes down, up, down again and back to the start, as rows have to come into view from both
  // directions.
  for (const part of [0.5, 0.2, 0.9, 0]) {
    await scroll(scrollHeight * part);
    const [region, product, value] = seen(150);
    expect([region, product]).toEqual([`Region ${Number(value) >> 10}`, `Product ${Number(value) >> 2}`]);
    // One digit allows a difference below 0.05, which is 150 of the 3000 rows.
    expect(Number(value) / ROWS).toBeCloseTo(part, 1);
    // The height must stay the same, or the scroll bar would jump while rows are exchanged.
    expect([seen(290)[0], block().scrollHeight]).toEqual(['Total', scrollHeight]);
  }
});

test('rows that others hide leave no gap', async () => {
  table.sTableFilterMD = 'panel';
  table._paintTable();
  const laidOut = () => Array.from(rows()).filter(({ offsetHeight }) => offsetHeight > 0);
  // Five rows stay at each end, the total among them: 10 rows of about 20 pixels, well below the
  // 400 expected.
  for (const row of Array.from(rows()).slice(5, -5)) row.style.display = 'none';
  setStageTableScroll('TD1');
  await scroll(0);
  expect(block().scrollHeight).toBeLessThan(400);
  expect(laidOut()).toHaveLength(10);

  // Who shows rows again may say so on each.
  for (const row of rows()) row.style.display = 'table-row';
  setStageTableScroll('TD1');
  await scroll(0);
  // Though no row is hidden by others now, only those near the view may be laid out, while the
  // height counts them all.
  expect(laidOut().length).toBeLessThan(200);
  expect(block().scrollHeight).toBeGreaterThan(ROWS * 20);
});

test('who changes or searches a table that was painted just now finds all its rows', () => {
  table._paintTable();
  // Nothing is awaited in this test, so no timer can add the missing rows: hiding the column has
  // to bring them in itself.
  expect(rows().length).toBeLessThan(ROWS);
  table._hideColumn(columnOf(table, 3));
  expect(document.querySelectorAll('#BTTD1 td[colid="3"]:not([style*="none"])')).toHaveLength(0);
  // The browser's search skips what isn't displayed, so the keys that open it must display row
  // 1500 too. The first cell then reaches over its whole region again, rows 0 to 1023.
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'f', ctrlKey: true, bubbles: true }));
  expect([rows()[ROWS / 2]?.offsetHeight, rows()[0]?.cells[0]?.rowSpan]).toEqual([expect.any(Number), 1024]);
  expect(rows()[ROWS / 2]?.offsetHeight).toBeGreaterThan(0);
});

test('a page that prints the table gets all its rows', () => {
  table._paintTable();
  // The copy has the same ids as the table in the page, so its rows are read from the copy itself
  // and not through `rows`.
  const copy = document.body.appendChild(tableWithAllRows('TableTD1') as HTMLTableElement);
  const printed = Array.from(copy.tBodies[0]?.rows ?? []);
  expect(printed.filter(({ offsetHeight }) => offsetHeight > 0)).toHaveLength(ROWS + 1);
  expect(printed[0]?.cells[0]?.rowSpan).toBe(1024);
});

test('a page that is made into a document has all rows in its markup', () => {
  table._paintTable();
  const taken = new DOMParser().parseFromString(markupWithAllRows(), 'text/html');
  expect(taken.querySelectorAll('#BTTD1 > tr')).toHaveLength(ROWS + 1);
  expect(taken.querySelector('.longTable')).toBeNull();
});

test('what a person selects while the table scrolls is copied from the first row to the last', async () => {
  table._paintTable();
  setStageTableScroll('TD1');
  const selection = getSelection() as Selection;
  selection.setPosition(rows()[5]?.cells[0] as Node);
  await scroll(block().scrollHeight / 2);
  // Row 5 may no longer be displayed when the selection is extended, and the text of a selection
  // leaves out hidden rows. The copy event has to display them before `toString` runs.
  selection.extend(rows()[1500]?.lastElementChild as Node, 1);
  document.body.dispatchEvent(new ClipboardEvent('copy', { bubbles: true }));
  // Takes the numbers that fill the last cell of a line. Those of regions and products follow a
  // space and don't match. Rows 5 to 1500 give 1496 values.
  const values = selection.toString().match(/(?<=^|\t)\d+$/gm);
  expect(values).toEqual(Array.from({ length: 1496 }, (_, place) => String(5 + place)));
});

test('keys lead to the last row, and the Tab key finds it also after the table was scrolled away from it', async () => {
  table._paintTable();
  setStageTableScroll('TD1');
  const [cell] = rows()[0]?.cells ?? [];
  // A table cell can't take the focus without this.
  cell?.setAttribute('tabindex', '0');
  cell?.focus();
  cell?.dispatchEvent(new KeyboardEvent('keydown', { key: 'End', ctrlKey: true, bubbles: true }));
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  expect(document.activeElement?.closest('tr')).toBe(rows()[rows().length - 1]);
  await scroll(0);
  // An element that is no longer displayed loses the focus, so the row that has it must stay
  // displayed far outside the view.
  expect(document.activeElement?.closest('tr')).toBe(rows()[rows().length - 1]);
});
