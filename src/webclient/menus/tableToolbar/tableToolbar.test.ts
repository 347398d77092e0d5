/*
 * Sends commands through TDEAS, or through ShowTGMenu for charts, and reads what would be posted
 * to the server. The form's submit is replaced, so that each post ends up as one line of text in
 * `posts`. The definitions are mostly empty fields parted by bars, which lets a test find a
 * changed field by its place.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { LOADED } from '../../table/model/arrival';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { tableOf } from '../../table/model/testTable';
import { ShowTGMenu } from '../hoverToolbars/actions/chartActions';
import { TDEAS } from './tableToolbar';

/** "address EASOption EASMD" of each post. */
let posts: string[];

beforeEach(() => {
  posts = [];
  // Field 47 holds '1', the mark of a chart; opening as a table has to turn it into '0'.
  const definition = Array.from({ length: 50 }, (_, place) => (place === 47 ? '1' : '')).join('|');
  document.body.innerHTML = `
    <div id="TD1">2,3,${definition}#RowsMD##VarsMD#</div>
    <form id="ScenForm"><input id="EASOption" name="EASOption"><input id="EASMD" name="EASMD"></form>`;
  Object.assign(page, { bOffline: false, bDesigner: false, bSeg_NF: true, aMetaTD: {} });
  vi.spyOn(window, 'open').mockReturnValue(null);
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    // Read at the moment of submitting, because a later post fills the same form again.
    const values = ['EASOption', 'EASMD'].map((field) => new FormData(this).get(field));
    posts.push([this.getAttribute('action'), ...values].join(' '));
  });
});
afterEach(() => vi.restoreAllMocks());

test('a table that shows as a chart opens as a table, and takes its variables along without a connection', () => {
  TDEAS('TD1');
  expect(posts[0]).toMatch(/^\S*easmain2\.php {2}2,3,\|{47}0\|\|#RowsMD##VarsMD#$/);
  Object.assign(page, { bOffline: true });
  const table = Object.assign(tableOf(), { nDataFromGJD: LOADED, aVariables: { '[rate]': '$&' } });
  setTableWithId('TD1', table);
  TDEAS('TD1');
  // '$&' has to arrive as it is. In a plain replacement string it would insert the matched text
  // instead.
  expect(posts[1]).toMatch(/#RowsMD#\[rate\]\|\$&\|#VarsMD#$/);
});

test.each([
  ['a table', 'hidden', '1'],
  ['what shows in its place, which is not edited there,', 'visible', '0'],
])('the chart of %s opens as a chart', (_, copy, isEdited) => {
  // Field 20 starts as '1'. It stays so while the copy TD2_R1 is hidden and becomes '0' when the
  // copy is visible.
  const definition = Array.from({ length: 180 }, (_, place) => (place === 20 ? '1' : '')).join('|');
  document.body.insertAdjacentHTML(
    'beforeend',
    `<div id="TD2">2,3,${definition}</div><input id="TD2_R1" value="${definition}"><div id="DTD2_R1" style="visibility:${copy}"></div>`,
  );
  page.aMetaTD = { TD2: Object.assign([], { 44: 3, 79: 1 }) };
  ShowTGMenu('SHOWEASGraph_TD2');
  const fields = posts[0]?.split('|') ?? [];
  expect(fields[0]).toMatch(/ 2,3,$/);
  expect([fields[20], fields[47], fields[178]]).toEqual([isEdited, '1', '1']);
});

test('the original comes back only after a question', () => {
  TDEAS('Delete,TD1_12');
  // The command alone posts nothing; the post comes with the press on the dialog's button.
  expect(posts).toEqual([]);
  document.querySelector<HTMLElement>('dialog .ui-warning')?.click();
  expect(posts[0]).toMatch(/^\S*save_esc\.php Delete 2,3,/);
});

test('whoever may not export tables gets none', () => {
  Object.assign(page, { bSeg_Excel: false });
  TDEAS('ExcelTD1');
  expect(posts).toEqual([]);
});
