/*
 * Paints small tables into a page with one positioned container and reads from the elements where
 * they landed. Each case builds its table in the model, names it TD1 so that the painting finds
 * the container DTD1, and calls the painting itself. What is checked are the copy of the first
 * columns, its position, the escaping of a colour, and drops on the painted cells.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { DropEvent, dropZoneAt } from '../../common/dragging/dropEvent';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import { addRow, tableOf } from '../model/testTable';

beforeEach(() => {
  document.body.innerHTML = '<div id="TD1"></div><div id="DTD1" style="position:absolute;left:20px;top:10px"></div>';
  page.gsNoDataMsg = 'No data';
});
afterEach(() => document.body.replaceChildren());

const textOf = (id: string) => document.getElementById(id)?.textContent.replace(/\s+/g, ' ').trim();

test('a table stands in its container, and its first columns in a copy beside that', () => {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator });
  Object.assign(table, { EscId: 'TD1', bEditionMode: false });
  table._paintTable();
  // Without rows the body gets one row, whose message spans both columns; the copy stays without
  // text.
  const message = document.querySelector<HTMLTableCellElement>('#BTTD1 td');
  expect([message?.textContent, message?.colSpan, textOf('BTTD1_FreezeDims')]).toEqual(['No data', 2, '']);

  addRow(table, { nLevel: 1 }, 'North', 5);
  table._paintTable();
  expect([textOf('BTTD1'), textOf('BTTD1_FreezeDims')]).toEqual(['North5', 'North']);
  // The table was painted twice by now, so a second painting has to use the box of the first.
  expect(document.querySelectorAll('#DTD1_FreezeDims')).toHaveLength(1);
});

test('a stored colour adds no elements to a table', () => {
  const table = tableOf({ nType: NFT_Dimension }, { nType: NFT_Indicator });
  // Written into a style without escaping, the quote would end the attribute and the rest would
  // become an image.
  Object.assign(table, { EscId: 'TD1', nKeyTableTemplate: 1, ColorGrid: '0"><img>' });
  for (const name of ['North', 'South']) addRow(table, { nLevel: 1 }, name, 5);
  table._paintTable();
  expect(document.querySelectorAll('#BTTD1 td > img')).toHaveLength(0);
});

test('the copy stands out at the left for the shadow of its table', () => {
  const leftFor = (left: string) => {
    // The box of the case before goes first, so that its position can't pass for a new one.
    document.getElementById('DTD1_FreezeDims')?.remove();
    Object.assign(document.getElementById('DTD1')?.style ?? {}, { left });
    Object.assign(tableOf({ nType: NFT_Dimension }), { EscId: 'TD1', bShowShadow: true })._paintTable();
    return document.getElementById('DTD1_FreezeDims')?.style.left;
  };
  // 20px less 10 gives 10px. A percentage can't be reckoned in pixels beforehand, so it stays a
  // calculation for the browser.
  expect(['20px', '', '5%'].map(leftFor)).toEqual(['10px', '-10px', 'calc(5% - 10px)']);
});

test.each([
  ['', '', 1],
  [undefined, '', 0],
  ['appDashboards', '', 0],
  ['', 'appDashboards', 0],
])('what is dropped on a table goes to the rules of its page, but not in the app (%o, %o)', (made, opened, drops) => {
  const dropped: unknown[][] = [];
  Reflect.set(parent, 'DropEvent', DropEvent);
  Object.assign(window, {
    sLogginFromForApp: made,
    sLogginFrom: opened,
    hDDTD1: (_: Event, place: unknown, value: string) => dropped.push([place, value]),
  });
  const table = tableOf({ nType: NFT_Dimension });
  table.EscId = 'TD1';
  addRow(table, { nLevel: 1 }, 'North');
  table._paintTable();
  const { left = 0, top = 0 } = document.getElementById('BTTD1')?.getBoundingClientRect() ?? {};
  dropZoneAt({ x: left + 5, y: top + 5 })?.performDropAction(new MouseEvent('mouseup'), 'DIM,1,5');
  // With 0 drops the expected list is cut to nothing, so the same line proves that the page's
  // handler wasn't called.
  expect(dropped).toEqual([[[1, 1, 0, 0], 'DIM,1,5']].slice(0, drops));
});
