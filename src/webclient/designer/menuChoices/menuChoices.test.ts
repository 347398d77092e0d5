import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { LOADED } from '../../table/model/arrival';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { tableOf } from '../../table/model/testTable';
import { type Continuation, goOn } from '../dialogs/continuation';
import { layOut, select } from '../layout/testLayout';
import { setWDMenuComp } from './choosing';
import { setMenuArrays } from './templates';

let design: unknown[][];
let dialogs: ReturnType<typeof watchDialogs>;
const EASParams = vi.fn();
const at = (id: string) => document.getElementById(id) as HTMLElement;

/** What one choice in the menu of a component sends. */
function choose(id: string, key: string): unknown[] {
  design.length = 0;
  page.oComponentMenuSet = at(id);
  setWDMenuComp(key);
  return design.map((command) => command.slice(0, 3).join(' '));
}

test('the properties of a chart open, though the menu was asked for with the right button', () => {
  const asked = vi.fn(() => page.bRightClick);
  Object.assign(window, { showPropsLayout: asked });
  page.bRightClick = true;
  choose('155_1', 'WIZARD_Chart');
  expect(asked).toHaveReturnedWith(false);
  Reflect.deleteProperty(window, 'showPropsLayout');
});

const answer = (text: string) => dialogs.at(-1)?.answer(text);

/** What the dialog was opened with. */
const given = () => dialogs.at(-1)?.given ?? [];

beforeEach(() => {
  dialogs = watchDialogs();
  const ids = ['10_1', '20_1', '82_1', '100_1', '104_1', '110_4', '115_4', '120_2', '140_1', '155_1', '155_2', '175_1'];
  const INFO = {
    '110_4': [20, 'x'],
    '115_4': ['', '{(2) Costs}', 'Sales'],
    '175_1': ['needles'],
    '155_1': [0, 3],
    '155_2': [0, 0, 'Regions'],
  };
  design = layOut(Object.fromEntries(ids.map((id, index) => [id, [0, 40 * index, 30, 30]])), { INFO }).commands;
  const SYNC = { Variables: ['[Sales]', '[Costs]'], '110_4': 'stored' };
  Object.assign((window as { aCompsInfo?: object }).aCompsInfo ?? {}, {
    SYNC,
    FILTER: { '115_4_DP': '//*MySelft*// > 1' },
  });
  Object.assign(window, { EASParams, DefaultSourceForComponent: () => 'needles', oComponentMenu: null });
  Object.assign(page, {
    IsEAS: 0,
    bDesigner: true,
    oEASJovrelTable: {},
    aMetaTD: { TD2: Object.assign([], { 44: 3 }) },
  });
});

test.each([
  ['115_4', 'Border2', '115_4 BorderType 2'],
  ['20_1', 'IMAGE_POS9', '20_1 IMAGE_POS POS9'],
  ['20_1', 'IMAGE_DEL', '20_1 IMAGE_DEL '],
  ['104_1', 'Speed3', '104_1 Speed 3'],
  ['104_1', 'DelBanInd0', '104_1 DeleteInd 0'],
  ['115_4', 'CLINK0', '115_4 LINK 0,'],
  ['110_4', 'LINK17', '110_4 LINK 17,'],
  ['175_1', 'Delete3', '175_1 WIZARD_Gauge 2_#IdxRemove#_needles'],
  ['155_1', 'DIM,345', '155_1 AddDim -1,345_XWS_0_XWS_'],
  ['155_2', 'PIV,8', '155_2 AddPiv 3,8,'],
  ['155_2', 'TEM,7', '155_2 Template 7'],
  ['155_2', 'SrtS2', '155_2 SrtS 2'],
  ['155_1', 'TemplateObj', '155_1 TemplateObj '],
  ['120_2', 'ShowAsTable_0', '120_2 ShowAsTable 0|13'],
])('in the menu of %s, %s becomes a command', (id, key, command) => {
  expect(choose(id, key)).toEqual([command]);
});

test('what is selected takes on a setting together, unless the toolbar of another table asks for it', () => {
  select('155_1', '20_1', '115_4');
  Object.assign(page.aMovingObject.DivDash_XWSep_115_4 ?? {}, { compHint: true });
  expect(choose('155_1', 'COPY')).toEqual(['155_1_XWSepId_20_1 COPY ']);
  expect(choose('120_2', 'SETBLOCKED')).toEqual(['155_1_XWSepId_20_1 SETBLOCKED ']);
  at('155_2').insertAdjacentHTML('beforeend', '<div id="DTD2"></div>');
  expect(choose('DTD2', 'ShowAlarms')).toEqual(['155_2 ShowAlarms ']);
  expect(choose('DTD2', 'COPY'), 'by the workspace').toEqual(['155_1_XWSepId_20_1 COPY ']);
});

test('a map shows and hides the table that feeds it', () => {
  at('10_1').id = '180_4';
  Object.assign(window, { oXylarMaps: { MapReg4: { TableData: 'TD2' } } });
  expect(choose('180_4', 'ShowHideTable')).toEqual(['155_2 ShowHideTable ']);
  select('180_4');
  expect(choose('180_4', 'ShowHideTable')).toEqual(['180_4 ShowHideTable ']);
  expect(page.aMetaTD.TD2?.[88]).toBe(0);
  Object.assign(window, { oXylarMaps: {} });
  expect(choose('180_4', 'ShowHideTable')).toEqual([]);
});

test('for readers a table changes by itself where it can, and the design stays', () => {
  page.bDesigner = false;
  const table = Object.assign(tableOf({}), { EscId: 'TD2', nDataFromGJD: LOADED, bShowZeros: false });
  setTableWithId('TD2', table);
  const carriedOut = vi.spyOn(table, '_easdrop').mockReturnValue(undefined);
  const paint = vi.spyOn(table, '_paintCSSTable');
  for (const key of ['ShowZeros', 'SumRows', 'SHOWCOL_5']) expect(choose('155_2', key)).toEqual([]);
  expect(table.bShowZeros).toBe(true);
  expect(paint).toHaveBeenCalledOnce();
  expect(carriedOut.mock.calls).toEqual([
    ['SumRows', ''],
    ['SHOWCOL', '5'],
  ]);
});

test('a dialog answers the component that it was opened for', () => {
  choose('155_2', 'Name');
  expect(given()[1]).toBe('Regions');
  choose('20_1', 'Border1');
  answer('Countries');
  expect(design.at(-1)?.slice(0, 3)).toEqual(['155_2', 'Name', 'Countries']);

  choose('115_4', 'CalcCell');
  expect([given()[2], page.ccOperators]).toEqual([['[Costs]'], []]);
  page.oComponentMenuSet = at('20_1');
  answer('1_XWSep_Margin');
  expect(design.at(-1)).toEqual(['115_4', 'CalcCell', '0_XWSep_1_XWSep_Margin']);

  choose('115_4', 'DynProps');
  expect(given()[2]).toEqual([['4', 'Sales', '', '{(4) Sales} > 1', undefined]]);
  answer('{(4) Sales} > 2');
  expect(design.at(-1)?.slice(0, 3)).toEqual(['115_4', 'DynProps', '//*MySelft*// > 2']);
});

test('wizards start with what the table has, and an empty answer changes nothing', () => {
  const wizard = vi.fn();
  Object.assign(window, { getNewEntAna: wizard, getTDWizard: wizard });
  const end = (text: string | null) => {
    goOn(wizard.mock.lastCall?.at(-1) as Continuation, text);
  };
  choose('155_2', 'ADDINDSTD');
  expect(wizard.mock.lastCall?.slice(0, 4)).toEqual([4, 'ADDINDSTD_Cube=3', 82, false]);
  end('');
  end('11_XW_12');
  choose('104_1', 'ADDINDSBAN');
  end(null);
  end('4,5,6');
  expect(design).toEqual([['104_1', 'ADDINDSBAN', '4_#XWComa#_5_#XWComa#_6', 1]]);
});

test('a button that leads to an address gets the variables of the dashboard', () => {
  const OpenWDDialog = vi.fn();
  Object.assign(window, { OpenWDDialog, sCubes: '3,5,7' });
  choose('110_4', 'LINK20');
  const [id, address, , option, prefix, definition] = OpenWDDialog.mock.lastCall ?? [];
  expect([id, address, option]).toEqual(['110_4', 'urlprops.php?cubes=3c5,7', 'ENLCOMP']);
  expect([prefix, definition]).toEqual(['20_XWSep_0_XWSep_', 'stored_XWSep2_[Sales]_XWSep2_[Costs]']);
});

test('the calendar of a period filter that follows the calendar opens on today', () => {
  const popCalendar = vi.fn();
  Object.assign(window, { popCalendar, currentEvent: new MouseEvent('contextmenu', { clientX: 30, clientY: 40 }) });
  page.aDFDate = { paramDate_2: 'ActRel,-1' };
  choose('120_2', 'ShowCalendar');
  const now = new Date();
  const today = [now.getFullYear(), now.getMonth() + 1, now.getDate()].map((part) => String(part).padStart(2, '0'));
  expect(popCalendar.mock.lastCall?.slice(2)).toEqual([today.join('-'), 30, 40, 'paramDate_2']);
});

test('templates are offered as they were at first', () => {
  Object.assign(page, { aTplKeysMenu: null, aTplDescMenu: null, aTemplateKeys: [], aTemplateNames: [] });
  setMenuArrays();
  page.aTemplateKeys = [4];
  setMenuArrays();
  expect(page.aTplKeysMenu).toEqual([-1, 'TEM,More']);
  expect(page.aTplDescMenu).toEqual(['Template_XWSep_templates.gif', '---', 'More...']);
});
