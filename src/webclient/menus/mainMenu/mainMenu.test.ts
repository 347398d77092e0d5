/*
 * Runs the main menu's commands against a small made-up dashboard page and checks what they open,
 * submit or refuse. Before each test the form and the shared `page` settings are set up again, and
 * a replaced `window.open` collects addresses in `opened` for the tests to read. What a test puts
 * on the window beyond that it has to take away itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { labelsOf } from '../../common/menus/entries';
import { HavePrivileges } from '../rights';
import { entriesOfMainMenu } from './classicMenu';
import { MainMenu } from './commands';
import { SetCheckLang } from './languageMenu';
import { parent_unload } from './leaving';

const opened: string[] = [];

beforeEach(() => {
  document.body.innerHTML = `<form id="ScenForm"><input id="Stage" name="Stage" value="JOVREL_STAGE_12.php"></form>
    <div id="nStage">JOVREL_STAGE_12.php</div>`;
  opened.length = 0;
  vi.spyOn(window, 'open').mockImplementation((address) => {
    opened.push(String(address));
    // A browser also returns null for a blocked window, so the commands have to do without a
    // window object.
    return null;
  });
  vi.spyOn(window, 'alert').mockReturnValue();
  Object.assign(page, { aMenuConf: {}, gbExpress: false, bSeg_NF: true, bSeg_PDF: true, lang: 'BE' });
});

test('nobody has the model manager by an omission, once there are any limits', () => {
  expect([1003, 1018].map(HavePrivileges)).toEqual([true, true]);
  // The text '0' counts as true in JavaScript, yet must refuse 1004; 1018 isn't listed and is
  // refused as soon as the list has entries.
  Object.assign(page, { aMenuConf: { 1003: false, 1004: '0', 1019: true } }); // the server's page may write texts
  expect([1001, 1003, 1004, 1018, 1019].map(HavePrivileges)).toEqual([true, false, false, false, true]);
});

test('the menu offers what the rights allow, and in express mode little', () => {
  const titles = () => labelsOf('', entriesOfMainMenu()).map((label) => (Array.isArray(label) ? label[0] : label));
  page.aMenuConf = { 1003: false, 1008: false, 1018: true };
  expect(titles()).toEqual(expect.arrayContaining(['Refresh', 'Model Manager', 'Help', 'Exit']));
  expect(titles()).not.toEqual(expect.arrayContaining(['Dashboard Explorer']));
  expect(titles()).not.toContain('Export');
  page.gbExpress = true;
  expect(titles()).not.toContain('Model Manager');
  expect(titles()).toContain('Exit');
});

test('a command opens its page, or says which right is missing', () => {
  MainMenu(17);
  // The text opens nothing, so `opened` still holds just the address from the number 17.
  MainMenu('17'); // no number
  expect(opened).toEqual([expect.stringContaining('about.php?aboutdash=')]);
  page.bSeg_PDF = false;
  MainMenu(8);
  expect(alert).toHaveBeenCalledExactlyOnceWith(page.ML[410]);
  expect(opened).toHaveLength(1);
});

test('a designed dashboard comes anew after it was saved, where the server kept it under another number', () => {
  const StgParams = vi.fn();
  Object.assign(window, { StgParams });
  MainMenu(29);
  page.nTmpAuxStage = 7;
  MainMenu(29);
  expect(StgParams.mock.calls).toEqual(['', 'Refresh'].map((step) => [step, 'DB', 'Save', 0]));
  // `beforeEach` doesn't reset these two, and a number left behind would turn later saves into
  // refreshes.
  for (const name of ['StgParams', 'nTmpAuxStage']) Reflect.deleteProperty(window, name);
});

test('deleting the cache waits for its answer, and no longer', async () => {
  const ap_showWaitMessage = vi.fn();
  vi.stubGlobal('ap_showWaitMessage', ap_showWaitMessage);
  MainMenu(49);
  [...document.querySelectorAll<HTMLButtonElement>('dialog button')].at(-1)?.click();
  expect(ap_showWaitMessage.mock.lastCall).toEqual(['waitDiv', 3]);
  // The answer arrives after the click has returned, so the end of the wait has to be polled for.
  await expect.poll(() => ap_showWaitMessage.mock.lastCall).toEqual(['waitDiv', 0]);
  vi.unstubAllGlobals();
});

test('the menu of languages ticks the one of the user', () => {
  page.aLanguageKeys = [901, 902];
  // Key 2 belongs to the second entry, 902. The labels begin with the menu's title, so the star
  // goes to the third text.
  Reflect.set(window, 'userlangkey', 2);
  expect(SetCheckLang(['Language', 'Español', 'English'])).toEqual(['Language', 'Español', '*English']);
});

test('a dashboard that loads again keeps the sign-in; who leaves one that stands alone is signed out', () => {
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
  parent_unload();
  expect(submit).not.toHaveBeenCalled();
  Object.assign(page, { jsDir: '../../', sLogginFrom: 'XYLAR' });
  MainMenu(18);
  expect(submit).toHaveBeenCalledOnce();
  expect(document.forms[0]?.getAttribute('action')).toBe('../../logout.php?closeWindow=1');
  Object.assign(page, { closeWindow: 0 });
});
