/*
 * Tries three commands of the analysis: the dialog that asks for a name, the gap between columns
 * for a spreadsheet, and the menu of what can be applied. Each test fills the page state or the
 * markup that its command reads, then looks at what reaches the surroundings: a submitted form, a
 * dialog, a command or the menu's lists.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { watchDialogs } from '../../../common/dialogs/testDialogs';
import { english } from '../../../common/texts/english';
import { tableOf } from '../../../table/model/testTable';
import { watchCommands } from '../../requests/testCommands';
import { getPropertiesApplyDescMenu, getPropertiesApplyKeyMenu } from './applyMenu';
import { showSaveDialog } from './saveDialog';
import { SetARSEspExpXLSModalValues, setARSEspExpXLS } from './spreadsheetGap';

beforeEach(() => {
  vi.spyOn(window, 'alert').mockReturnValue();
  const table = Object.assign(tableOf(), { nCubeKey: 3 });
  Object.assign(page, { ML: english, bLoading: 1, bEditionMode: false, oEASJovrelTable: table });
  // The parent window outlives a test, so the site is taken away again before each one.
  Object.assign(parent, { ghBexlorSite: '' });
});
afterEach(() => {
  vi.restoreAllMocks();
  document.body.replaceChildren();
});

// The columns are the name, whether the dialog is done, what is sent and what the alert says.
// Undefined in the second column means that the dialog stays open. Spaces alone close it but send
// nothing. In 'a+b\c' the backslash is named although the plus comes first, because it is looked
// for first.
test.each([
  ['Sales', true, ['Sales', '2,3,definition'], undefined],
  ['   ', false, undefined, undefined],
  ['', undefined, undefined, undefined],
  ['a+b\\c', undefined, undefined, 'Invalid Argument.The next simbols are not permitted:\\'],
  ['a+b', undefined, undefined, 'Invalid Argument.The next simbols are not permitted:+'],
])('the name "%s" is saved, refused or asked for again', async (name, isDone, saved, told) => {
  document.body.innerHTML =
    '<form id="ScenForm"><input id="sNameFav" name="name"><input id="EASMD" name="definition"></form>';
  let sent: unknown;
  // Takes the form's values in the order of its fields: name, then definition.
  Object.assign(parent, { saveAnalysis: (form: HTMLFormElement) => (sent = [...new FormData(form).values()]) });
  showSaveDialog('Favourites', name, '2,3,definition');
  document.querySelector<HTMLButtonElement>('dialog footer button')?.click();
  const isOpen = () => document.querySelector('dialog') !== null;
  await expect.poll(isOpen).toBe(isDone === undefined);
  expect([sent, vi.mocked(alert).mock.lastCall?.[0]]).toEqual([saved, told]);
  // A closed dialog has no note any more, which counts as hidden; only the empty name shows it.
  expect(document.getElementById('save_eas_name_req')?.hidden ?? true).toBe(name !== '');
});

// 22 commas put the value at index 22 of the first section, and the commas of the second don't
// matter. A word there gives 0; settings too short to have that place give the usual 5.
test.each([
  [`${','.repeat(22)}12,x_#XWRep#_${','.repeat(40)}`, '12'],
  [`${','.repeat(22)}wide_#XWRep#_`, '0'],
  ['1,2_#XWRep#_', '5'],
])('the gap between columns begins as the report has it', (settings, gap) => {
  document.body.innerHTML = `<input id="EASMD" value="${settings}"><input id="ckid" value="9">`;
  const dialogs = watchDialogs();
  setARSEspExpXLS();
  expect(dialogs[0]?.given.slice(2)).toEqual(['Gap (px)', 'INP', gap, 'num']);
});

test('an answer that is no gap counts as none', () => {
  const commands = watchCommands();
  // Four answers make three commands: undefined, a dialog left without an answer, sends nothing.
  // Of '12\n7' only the 12 counts.
  for (const answer of ['12\n7', '-3', 'wide', undefined]) SetARSEspExpXLSModalValues(answer);
  expect(commands).toEqual(['12', '0', '0'].map((gap) => ['setXLSSep', gap]));
});

test('the menu offers what can be applied, and the site for initiatives only where there is one', () => {
  const lists = {
    aOpsKeysMenu: ['OPE,1'],
    aOpsDescsMenu: ['Operand', '*Thousands'],
    aTplKeysMenu: [],
    aTplDescMenu: ['Template'],
  };
  const others = {
    aOpsDKeysMenu: [],
    aOpsDDescsMenu: ['Divisor'],
    aLangKeysMenu: ['LAN,1'],
    aLangDescMenu: ['Language', 'English'],
  };
  Object.assign(page, lists, others);
  expect([getPropertiesApplyKeyMenu(), getPropertiesApplyDescMenu()[1]]).toEqual([
    [['OPE,1'], [], [], ['LAN,1']],
    ['Operand_XWSep_operands.gif', '*Thousands'],
  ]);
  Object.assign(parent, { ghBexlorSite: 'https://example.com' });
  // The site's entries come behind the four groups, so the earlier positions stay as they were.
  expect(getPropertiesApplyKeyMenu().slice(4)).toEqual([-1, ['BEXLORI', 'BEXLORT']]);
});
