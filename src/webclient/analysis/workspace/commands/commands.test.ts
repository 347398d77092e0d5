import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { openWindowDialog } from '../../../common/dialogs/opening';
import { english } from '../../../common/texts/english';
import { tableOf } from '../../../table/model/testTable';
import { EASParams } from '../../requests/sameWindow';
import { saveFavModalValues } from '../../saving/saving';
import { getPropertiesApplyDescMenu, getPropertiesApplyKeyMenu } from './applyMenu';
import { showSaveDialog } from './saveDialog';
import { SetARSEspExpXLSModalValues, setARSEspExpXLS } from './spreadsheetGap';

const around = vi.hoisted(() => ({ ghBexlorSite: '' }));
vi.mock('../../page/frameSet', () => ({ frameSet: () => around, takeFrameSetValues: () => {} }));
vi.mock('../../../common/dialogs/opening');
vi.mock('../../saving/saving', () => ({ saveFavModalValues: vi.fn() }));
vi.mock('../../requests/sameWindow', () => ({ EASParams: vi.fn(), takeReportDefinition: vi.fn() }));

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(window, 'alert').mockReturnValue();
  Object.assign(page, { ML: english, bEditionMode: false, oEASJovrelTable: Object.assign(tableOf(), { nCubeKey: 3 }) });
});
afterEach(() => document.body.replaceChildren());

test.each([
  ['Sales', true, ['Sales', ['2,3,definition']], undefined],
  ['   ', false, undefined, undefined],
  ['', undefined, undefined, undefined],
  ['a+b\\c', undefined, undefined, 'Invalid Argument.The next simbols are not permitted:\\'],
  ['a+b', undefined, undefined, 'Invalid Argument.The next simbols are not permitted:+'],
])('the name "%s" is saved, refused or asked for again', async (name, isDone, saved, told) => {
  showSaveDialog('Favourites', name, '2,3,definition');
  document.querySelector<HTMLButtonElement>('dialog footer button')?.click();
  const isOpen = () => document.querySelector('dialog') !== null;
  await expect.poll(isOpen).toBe(isDone === undefined);
  expect([vi.mocked(saveFavModalValues).mock.lastCall, vi.mocked(alert).mock.lastCall?.[0]]).toEqual([saved, told]);
  expect(document.getElementById('save_eas_name_req')?.hidden ?? true).toBe(name !== '');
});

test.each([
  [`${','.repeat(22)}12,x_#XWRep#_${','.repeat(40)}`, '12'],
  [`${','.repeat(22)}wide_#XWRep#_`, '0'],
  ['1,2_#XWRep#_', '5'],
])('the gap between columns begins as the report has it', (settings, gap) => {
  document.body.innerHTML = `<input id="EASMD" value="${settings}"><input id="ckid" value="9">`;
  setARSEspExpXLS();
  expect(vi.mocked(openWindowDialog).mock.lastCall?.[1].slice(2)).toEqual(['Gap (px)', 'INP', gap, 'num']);
});

test('an answer that is no gap counts as none', () => {
  for (const answer of ['12\n7', '-3', 'wide', undefined]) SetARSEspExpXLSModalValues(answer);
  expect(vi.mocked(EASParams).mock.calls).toEqual([12, 0, 0].map((gap) => ['setXLSSep', gap]));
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
  around.ghBexlorSite = 'https://example.com';
  expect(getPropertiesApplyKeyMenu().slice(4)).toEqual([-1, ['BEXLORI', 'BEXLORT']]);
});
