import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import { isSet, keepTableSetting, tableSetting } from '../../data/stageState/tableSettings';
import { cJovrelTable } from '../../table/model/table';
import { watchCommands } from '../channel/testCommands';
import { isAMovingObjectEmpty } from '../layout/selection/releasing';
import { layOut, select } from '../layout/testLayout';
import { DelComponent, deleteOnly, mayDelComp, mayDelCompNotIE } from './deletion';
import { deleteSlideComp } from './slideShows';

let commands: ReturnType<typeof watchCommands>;

/** Places components, tells the page of them, and selects some. */
function design(ids: string, selected = '') {
  const components = ids.split(' ');
  layOut(Object.fromEntries(components.map((id, index) => [id, [0, 50 * index, 40, 40]])));
  const entries = () => Object.fromEntries(components.map((id) => [id, []]));
  const aCompsInfo = { INFO: entries(), BLOCKED: entries(), SYNC: {}, FILTER: {} };
  Object.assign(window, { aCompsStg: [...components], aCompsInfo, oEASJovrelTable: {} });
  commands = watchCommands();
  return selected ? select(...selected.split(' ')) : null;
}

const left = () => Array.from(document.querySelectorAll('[multiselect]'), ({ id }) => id).join(' ');
const sent = () => commands().map(([components]) => components);
const table = (fields: object) => Object.assign(new cJovrelTable(), { Visible: true }, fields);

test('everything selected goes with one command, but not what a hint points at', () => {
  const main = design('115_1 115_2 115_3 115_4', '115_2 115_1 115_3');
  Object.assign(page.aMovingObject.DivDash_XWSep_115_3 ?? {}, { compHint: true });
  if (main) DelComponent(main);
  expect([left(), page.aCompsStg, page.oMovingObject]).toEqual(['115_3 115_4', ['115_3', '115_4'], null]);
  expect(commands()).toEqual([['115_2_XWSep_115_1', 'Delete', '', 1]]);
  expect(document.querySelector('.selectionFrame')).toBeNull();
});

test('while a column of it shows its properties, a table stays', () => {
  const main = design('155_1', '155_1');
  const sWDComp = ['155_1', 1, 2, 'TD1', 'nCol=2&nInd=11'].join('_XWColInfo_');
  Object.assign(parentPage() ?? {}, { sWDComp });
  DelComponent(main);
  mayDelCompNotIE();
  expect([left(), sent()]).toEqual(['155_1', []]);
  Object.assign(parentPage() ?? {}, { sWDComp: '155_1' });
});

test('a component that is not selected can be deleted, and the main selection stays', () => {
  design('115_1 115_2', '115_1');
  mayDelComp(1, '115_2');
  expect([left(), sent(), page.oMovingObject?.divOrig?.id]).toEqual(['115_1', ['115_2'], '115_1']);
});

test('the pressed delete item takes what is clicked, though the click ends on a copy of it', () => {
  const PaintComponent = (currentEvent: Event) => {
    Object.assign(window, { currentEvent });
    mayDelComp(1);
  };
  design('115_1 115_2', '115_2');
  Object.assign(window, { PaintComponent });
  const press = (name: string, target: Element | null) =>
    target?.dispatchEvent(new MouseEvent(name, { clientX: 20, clientY: 70, bubbles: true, cancelable: true }));
  press('mousedown', document.getElementById('115_2'));
  press('mouseup', document.querySelector('.layoutCopy'));
  Reflect.deleteProperty(window, 'PaintComponent');
  expect([left(), sent()]).toEqual(['115_1', ['115_2']]);
});

test("a component's own menu deletes it alone", () => {
  design('115_1 115_2 115_3', '115_1 115_2');
  deleteOnly('115_2');
  expect([left(), sent(), page.oMovingObject?.divOrig?.id]).toEqual(['115_1 115_3', ['115_2'], '115_1']);
  expect([isAMovingObjectEmpty(), document.querySelectorAll('.selectionFrame').length]).toEqual([true, 1]);
});

test('a table that feeds a chart only hides; without its chart it goes, and others keep their definitions', () => {
  design('155_1 170_1', '155_1');
  const feeding = table({ bChart: true, GraphMD: '1,2,3,4|POS|' });
  Object.assign(window, { oEASJovrelTable: { TD1: feeding }, aMetaTD: { TD1: [], TD12: [] } });
  document.body.insertAdjacentHTML('beforeend', '<input id="TD1Solo_70" value="x"><input id="TD12Solo_70" value="x">');
  mayDelCompNotIE();
  expect([left(), feeding.Visible, sent()]).toEqual(['155_1 170_1', false, ['155_1']]);
  feeding.Visible = true;
  mayDelComp(1, '170_1');
  expect([left(), feeding.bChart, feeding.GraphMD]).toEqual(['155_1', false, '']);
  mayDelComp(1, '155_1');
  const fields = Array.from(document.querySelectorAll('input'), ({ value }) => value);
  expect([left(), fields, Object.keys(page.aMetaTD)]).toEqual(['', ['', 'x'], ['TD12']]);
});

test.each(['170_1', '180_3'])('without %s, which drew it, a table can not be hidden for good', (drawing) => {
  design(`155_1 ${drawing}`);
  Object.assign(window, { oEASJovrelTable: { TD1: table({}) }, aMetaTD: { TD1: [] } });
  keepTableSetting('TD1', 'hasChart', 1);
  if (drawing === '180_3') keepTableSetting('TD1', 'view', 'MapReg3');
  deleteOnly(drawing);
  expect([isSet(tableSetting('TD1', 'hasChart')), tableSetting('TD1', 'view')]).toEqual([false, '']);
});

test('with a map goes the table that only feeds it; one that shows stays', () => {
  const tablesAfter = (shown: object) => {
    design('155_1 180_3');
    Object.assign(window, {
      oEASJovrelTable: { TD1: table({ Visible: false, bChart: false, ...shown }) },
      aMetaTD: { TD1: [] },
    });
    Object.assign(page.aCompsInfo.INFO['180_3'] ?? [], { 5: 'TD1' });
    deleteOnly('180_3');
    return Object.keys(Object(page.oEASJovrelTable));
  };
  expect([{}, { Visible: true }, { bChart: true }].map(tablesAfter)).toEqual([[], ['TD1'], ['TD1']]);
});

test('a slide show asks first, and its components go or stay', () => {
  const removeSlideComp = vi.fn();
  Object.assign(parentPage() ?? {}, { removeSlideComp });
  const place = () => {
    const selected = design('335_1 115_1 115_2', '335_1');
    Object.assign(document.getElementById('335_1')?.dataset ?? {}, { groupcomponents: '115_1,PGB2' });
    const hidden = document.getElementById('115_2') as HTMLElement;
    hidden.id = 'PGB2'; // of the progress bar 100_2
    Object.assign(hidden.dataset, { slide: '335_1', activeslide: 'b' });
    hidden.style.visibility = 'hidden';
    return selected;
  };
  const selected = place();
  if (selected) DelComponent(selected);
  expect(removeSlideComp).toHaveBeenCalledWith('335_1', deleteSlideComp);
  expect([left(), sent()]).toEqual(['335_1 115_1 PGB2', []]);
  deleteSlideComp(2, '335_1');
  const { dataset, style } = document.getElementById('PGB2') as HTMLElement;
  expect([left(), sent(), { ...dataset }, style.visibility]).toEqual(['115_1 PGB2', ['335_1'], {}, '']);
  place();
  select('115_1');
  deleteSlideComp(1, '335_1');
  expect([left(), sent(), page.oMovingObject]).toEqual(['', ['115_1_XWSep_100_2_XWSep_335_1'], null]);
});

test('while the delete item hovers, the title tells what it would delete', () => {
  design('115_1 334_1');
  const before = top?.document.title;
  expect([mayDelComp(0, '115_1'), top?.document.title]).toEqual([false, 'Delete - Plus Cell']);
  expect([mayDelComp(0, '334_1'), top?.document.title]).toEqual([true, document.title]);
  if (top && before !== undefined) top.document.title = before;
});
