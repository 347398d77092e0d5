/*
 * Checks text measuring in a real browser, where canvas widths can be compared with a laid-out
 * element. `width` covers the common case, calibri at 12 pixels, and later tests use it to say
 * what markup and grid cells should come to. Measured characters stay in `page.aFontsWidths`,
 * which the tests share.
 */
import { beforeAll, expect, test } from 'vitest';
import { page } from '../../../page';
import { cBIFLXTable } from './grid';
import { get_Width_String, getWidthPix, provideMeasuring } from './textWidths';

const width = (text: string, isBold = false) => getWidthPix('calibri', 12, text, isBold);

beforeAll(provideMeasuring);

test('a text is as wide as the browser shows it', () => {
  const element = document.createElement('span');
  element.style.font = 'bold 12px calibri';
  element.textContent = 'Northern Region 1,234,567';
  document.body.append(element);
  // Each character is rounded to whole pixels and 2 more are added, so the sum only comes near the
  // laid-out width.
  expect(Math.abs(width(element.textContent, true) - element.offsetWidth)).toBeLessThan(6);
  element.remove();
});

test('other scripts may know the widths of characters', () => {
  page.aFontsWidths.font_Own_12_true_x = 7;
  // Two known characters of 7 pixels and the fixed 2 make 16.
  expect(getWidthPix('Own', 12, 'xx', true)).toBe(16);
  expect(width('m') - 2).toBe(page.aFontsWidths.font_calibri_12_false_m);
});

test('the longest line counts, and in a header that wraps the longest word', () => {
  const cases: [markup: string, row: number, wraps: boolean, measured: string][] = [
    ['  ', 1, false, ''],
    ['a&nbsp;', 1, false, 'a '],
    ['a  ', 1, false, 'a'],
    ['abc<BR>de', 1, false, 'abc'],
    ['Total of months', 0, true, 'months'],
    ['Total of months', 0, false, 'Total of months'],
    ['O&#39;Hara &amp; Co', 1, false, "O'Hara & Co"],
  ];
  for (const [markup, row, wraps, measured] of cases) {
    // Longest means most characters, not most pixels. Blank markup still gets the fixed 2 pixels,
    // while '' below gives 1.
    expect(get_Width_String(markup, 12, 'calibri', row, false, wraps), markup).toBe(width(measured));
  }
  expect(get_Width_String('', 12, 'calibri', 1)).toBe(1);
});

test('what is measured of a cell', () => {
  const grid = new cBIFLXTable();
  grid._set_rows(2);
  const [header, row] = grid.cells;
  Object.assign(header?.Col[0] ?? {}, { Text: 'Sales' });
  Object.assign(row?.Col[0] ?? {}, { Text: '&nbsp;Spain_XWSep_Madrid', SoloKeyValue: '28' });
  expect(grid._get_width(0, 0, '', false, false, true)).toBe(width('Sales')); // the header's format says whether it is bold
  expect(grid._get_width(0, 0, 'Costs')).toBe(width('Costs'));
  expect(grid._get_width(1, 0, '', true, false, true)).toBe(width('28', true));
  expect(grid._get_width(7, 0)).toBe(1);
  grid.bPreloadedRows = true;
  grid._set_RowPreLoadedLevel(1, 3);
  // At level 3 six spaces go before the name, and only the part behind `_XWSep_` counts.
  expect(grid._get_width(1, 0)).toBe(width('      Madrid'));
});
