/*
 * Checks what follows a component whose box has changed: its entry in the designer's list, the
 * open page of its properties and the parts that stand beside a filter. The tests place elements
 * in the document, fill INFO and then call the functions directly. INFO is the same object that
 * the window's aCompsInfo holds, so an entry set in a test is the one that gets changed. Entries,
 * tables, elements and the dialog are cleared before each test, so that none finds what another
 * has left.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { parentPage } from '../../../common/windows/parentPage';
import { cJovrelTable } from '../../../table/model/table';
import { setTableWithId } from '../../../table/model/tablesOfPage';
import { assignNewValsLine } from './commit';
import { setNewPosAllComponent } from './filterParts';
import { updateSizePositionInMD } from './metadata';

/**
 * Some components have their properties joined by underscores, others as a list, which may carry a
 * record with the box as objectdata.
 */
type Entry = string | (unknown[] & { objectdata?: object });
let INFO: Record<string, Entry>;

beforeEach(() => {
  INFO = {};
  Object.assign(window, { aCompsInfo: { INFO }, oEASJovrelTable: {} });
  document.body.replaceChildren();
  Object.assign(parentPage() ?? {}, { objWDDialog: null });
});

function place(id: string, style: string): HTMLElement {
  const element = document.createElement('div');
  element.id = id;
  element.style.cssText = `position:absolute;${style}`;
  document.body.append(element);
  return element;
}

/**
 * Registers the table under its id, where updateSizePositionInMD looks it up.
 */
function table(id: string, fields: Partial<cJovrelTable>): cJovrelTable {
  const made = Object.assign(new cJovrelTable(), fields);
  setTableWithId(id, made);
  return made;
}

// In the entry of 175_1 the '1' reads as a number and gives way to left; 'Profit' does not, so
// nothing is written there.
test.each([
  ['176_1', '1_2_3_4_0_0_line', '10_20_30_40_0_0_line'],
  ['20_1', [0, 0, '', 0, 1, 2, 3, 4, 'x'], [0, 0, '', 0, 10, 20, 30, 40, 'x']],
  ['175_1', ['needles', '1', 2, 3, 4], ['needles', 10, 20, 30, 40]],
  ['175_2', ['needles', 'Profit'], ['needles', 'Profit']], // its name stands where the box would go
])('the box of %s goes where its type has it', (component, before, after) => {
  INFO[component] = before;
  updateSizePositionInMD(10, 20, 30, 40, component);
  expect(INFO[component]).toEqual(after);
});

test('a group has its box in a record of its own', () => {
  INFO['334_1'] = Object.assign(['name'], { objectdata: { left: 1, top: 2, width: 3, height: 4, sGroup: '' } });
  updateSizePositionInMD(10, 20, 30, 40, '334_1');
  expect(INFO['334_1']).toMatchObject({ objectdata: { left: 10, top: 20, width: 30, height: 40, sGroup: '' } });
});

// 170_7 finds its table as TD7. The first four values change and the rest of the definition stays;
// TD8 has no definition yet and starts from the default.
test('a chart has its box in the definition that its table keeps', () => {
  const { GraphMD } = table('TD7', { GraphMD: '1,2,3,4,0,0|POS|barSide,1' });
  const ofDefault = table('TD8', {});
  updateSizePositionInMD(10, 20, 30, 40, '170_7');
  updateSizePositionInMD(10, 20, 30, 40, '170_8');
  expect(page.oEASJovrelTable).toMatchObject({ TD7: { GraphMD: GraphMD.replace('1,2,3,4', '10,20,30,40') } });
  expect(ofDefault.GraphMD).toMatch(/^10,20,30,40,.*\|POS\|/);
});

test('the page of its properties follows a table, which stops fitting its content once it is resized', () => {
  const frame = document.createElement('iframe');
  document.body.append(frame);
  const shown = frame.contentWindow as Window & { bAdjustTable?: boolean };
  shown.document.body.innerHTML = ['Left', 'Top', 'Width', 'Height'].map((name) => `<input name="b${name}">`).join('');
  const said: unknown[] = [];
  const frmColors = { value: (...set: unknown[]) => said.push(set), enable: (field: string) => said.push(field) };
  Object.assign(shown, { aCompId: [82, 4], bAdjustTable: true, frmColors });
  Object.assign(parentPage() ?? {}, { objWDDialog: { close() {}, frame } });
  const values = () => Array.from(shown.document.querySelectorAll('input'), ({ value }) => value);
  const chronological = table('TD104', { bAdjustTable: true });
  INFO['82_4'] = Array(36).fill(1);
  // Without this entry the open page would be taken for the filter's own, and the filter's box
  // would go to 82_4.
  INFO['140_1'] = Array(36).fill(1);
  const element = place('82_4', 'left:10px;top:20px;width:30px;height:40px');

  assignNewValsLine(element, true, false);
  // A move alone leaves the fields for width and height empty and the table fitting its content.
  expect([values(), shown.bAdjustTable, INFO['82_4']?.[35]]).toEqual([['10', '20', '', ''], true, 1]);
  assignNewValsLine(element, true, true);
  expect([values(), shown.bAdjustTable, chronological.bAdjustTable]).toEqual([['10', '20', '30', '40'], false, false]);
  // The slice begins at 28: the box stands at 29 to 32, and the 0 at 35 says that the table no
  // longer fits its content.
  expect(INFO['82_4']?.slice(28)).toEqual([1, 10, 20, 30, 40, 1, 1, 0]);
  expect(said).toEqual([['ckAdjustTable', false], 'bWidth', 'bHeight']);

  // The page may still be that of another component.
  assignNewValsLine(place('HFD_1', 'left:50px;top:60px;width:70px;height:80px'), true, false);
  expect([values(), INFO['140_1']?.slice(18, 22)]).toEqual([
    ['10', '20', '30', '40'],
    [50, 60, 70, 80],
  ]);
});

test('the list and the icons of a dimension filter stay with it, unless it shows as a table', () => {
  const filter = place('HFD_3', 'left:100px;top:50px;width:200px;height:25px');
  const parts = ['DataDiv3', 'IMFD_3', 'ILFD_3', 'DDFD_3'].map((id) => place(id, ''));
  const places = () => parts.map(({ style }) => `${style.left} ${style.top}`);
  // The 1 at index 3 says that the filter shows as a table, so its parts are not moved.
  INFO['140_3'] = [0, 0, 0, 1];
  setNewPosAllComponent(filter);
  expect(places()).toEqual([' ', ' ', ' ', ' ']);
  INFO['140_3'] = [0, 0, 0, 0];
  setNewPosAllComponent(filter);
  // The list goes below the filter, at 50 + 25 = 75. The icons count from its right edge at 300,
  // so 300 - 41 = 259 and 300 - 18 = 282, one pixel below its top.
  expect(places()).toEqual(['100px 75px', '259px 51px', '282px 51px', '100px 75px']);
});
