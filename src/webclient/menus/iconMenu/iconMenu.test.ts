import { beforeEach, expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { page } from '../../../page';
import { hideMMCustDash } from '../mainMenu/ownDashboards';
import { ShowEscMenu2 } from './bar';
import { mouseOutNMM, mouseOverNMM } from './button';
import { showPageConfigMM } from './pages/settingsPage';
import { MainMenu2 } from './quickMenus';

let posts: string[];

beforeEach(() => {
  document.body.innerHTML = `<form id="ScenForm"></form><div id="nStage">JOVREL_STAGE_12.php</div>
    <div id="divmainmenu" bGenMenu="0" nWFrm="28" bCollapse="1" style="width:0"></div>
    <img id="mainmenu" src="images/mm_tb_expand.png" imgOver="images/over.png" imgOut="images/out.png" alt="">`;
  Object.assign(page, { bLoading: 1, jsDir: '', nTemplate: '', gbExpress: false, aMenuConf: {}, bSeg_NF: true });
  Object.assign(page, { sWhatOpt: 'stage', bShowRep: true, sLogginFrom: 'XYLAR', oDivPageConfigMM: null });
  posts = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(`${this.target} ${this.getAttribute('action')}`);
  });
});

const bar = () => document.getElementById('divmainmenu') as HTMLElement;
const idsOfBar = () => Array.from(bar().children, ({ id }) => id);
const lefts = () => Array.from(bar().children, (icon) => Number.parseInt((icon as HTMLElement).style.left, 10));

test('the bar has an icon for each right, and is as wide as they need', () => {
  page.aMenuConf = { 1001: false, 1002: false, 1008: false, 1017: false, 1023: false };
  page.bShowRep = false;
  ShowEscMenu2();
  expect(idsOfBar()).toEqual(['nmm_refresh', 'nmm_dashexpl', 'nmm_sep1', 'nmm_tools', 'nmm_config', 'nmm_close']);
  expect(lefts()).toEqual([10, 46, 72, 96, 132, 168]);
  expect(bar().getAttribute('nWFrm')).toBe(String(28 + 4 * 36 + 18 + 17));
  expect(bar().getAttribute('bCollapse')).toBe('0');
  document.getElementById('nmm_refresh')?.click();
  expect([posts, bar().getAttribute('bCollapse')]).toEqual([['_self JOVREL_STAGE_12.php'], '1']);
  ShowEscMenu2();
  expect([idsOfBar().length, bar().getAttribute('bCollapse')]).toEqual([6, '0']);
  ShowEscMenu2();
  expect(bar().getAttribute('bCollapse')).toBe('1');
});

test('in a narrow window it scrolls beside its button, and it closes by Escape and by a press beside it', async () => {
  const { innerWidth, innerHeight } = window;
  await browser.viewport(300, 500);
  ShowEscMenu2();
  const width = Number(bar().getAttribute('nWFrm'));
  const icons = Math.max(...lefts());
  expect([width <= 300, icons > 300, bar().style.overflowX]).toEqual([true, true, 'auto']);
  bar().dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
  expect(bar().getAttribute('bCollapse')).toBe('0');
  document.body.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
  expect(bar().getAttribute('bCollapse')).toBe('1');
  ShowEscMenu2();
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  expect(bar().getAttribute('bCollapse')).toBe('1');
  await browser.viewport(innerWidth, innerHeight);
});

test('it waits for the page, and stays away in the app', () => {
  page.bLoading = 0;
  ShowEscMenu2();
  Object.assign(page, { bLoading: 1, sLogginFrom: 'appDashboards' });
  ShowEscMenu2();
  expect(bar().getAttribute('bGenMenu')).toBe('0');
});

test("a dashboard's own style has its pictures on the button", () => {
  const button = document.querySelector<HTMLImageElement>('#mainmenu') as HTMLImageElement;
  mouseOverNMM(button);
  expect(button.getAttribute('src')).toBe('images/over.png');
  page.nTemplate = '_3';
  mouseOutNMM(button);
  mouseOverNMM(button);
  mouseOutNMM(button);
  expect(button.getAttribute('src')).toBe('images/out_3.png');
});

test('what can not be exported from here is grey', () => {
  Object.assign(page, { bSeg_PDF: true, bOffline: true });
  MainMenu2(new MouseEvent('click', { clientX: 5, clientY: 5 }), 2);
  const rows = document.querySelectorAll('[id^=menu_][aria-disabled]');
  expect(Array.from(rows, (row) => [row.textContent?.trim(), row.ariaDisabled])).toEqual([
    ['PDF', 'false'],
    ['PPT', 'true'],
    ['Mail', 'false'],
  ]);
  page.bOffline = false;
  page.jovrelRootMenu?.close();
});

test('the settings name the dashboard to start with, until there is none any more', () => {
  Object.assign(page, { aEscKeys: [12], aEscNames: ['Sales'], aEscGroupNames: ['Ours'] });
  showPageConfigMM();
  const start = () => document.querySelector('.mm_start')?.textContent;
  const isOffered = () => document.getElementById('btnMMSetCustDashWeb')?.style.display !== 'none';
  hideMMCustDash(12, 'Web');
  expect([start(), isOffered()]).toEqual(['Group: Ours. Dashboard: Sales.', false]);
  hideMMCustDash(-1, 'Web');
  expect([start(), isOffered()]).toEqual(['Group: . Dashboard: .', true]);
});

test('the page of settings opens once more as it was, and closes by keyboard', () => {
  showPageConfigMM();
  showPageConfigMM(); // the main page's button is still there
  const sheet = page.oDivPageConfigMM as HTMLElement;
  const box = sheet.querySelector<HTMLElement>('[optionval]') as HTMLElement;
  const before = box.getAttribute('optionval');
  box.dispatchEvent(new KeyboardEvent('keydown', { key: ' ', bubbles: true }));
  expect(posts).toEqual([expect.stringMatching(/ update_data\.php\?NOM_CONFIGURA=ucfShowChartMenu&.*=0$/)]);
  expect([before, box.getAttribute('optionval'), box.ariaChecked]).toEqual(['1', '0', 'false']);
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  expect([sheet.checkVisibility(), bar().inert]).toEqual([false, false]);
  showPageConfigMM();
  expect([page.oDivPageConfigMM === sheet, sheet.checkVisibility()]).toEqual([true, true]);
});
