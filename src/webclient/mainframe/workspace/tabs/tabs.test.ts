import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import { removeLayoutLeftBorder, resizeLayOut } from './sizes';
import { doChangeTab } from './switching';

beforeEach(() => {
  const heads = ['design', 'users'].map((tab) => `<button tabName="${tab}">${tab}</button>`).join('');
  document.body.innerHTML = `<iframe id="mainFrame"></iframe><div id="divDesignHeader">${heads}</div>
    <div id="divDesignTBG9"></div><div id="divBody" style="width:900px"></div><div id="tabs"></div>`;
  Object.assign(page, { bWebDesigner: true, objUsersForm: null, aUserKeys: [8], aUserDescs: ['', 'Ana'] });
  page.objFormTabs = ui.tabs(document.getElementById('tabs') as HTMLElement, { isUnnamed: true });
  page.objFormTabs.add('design', 'Design');
});

const state = () => [
  page.objFormTabs?.active,
  document.querySelector('.linktdSelected')?.textContent,
  document.getElementById('divDesignTBG9')?.style.display,
];

test('a tab is made once, its head is marked, and only the design has the toolbar', () => {
  doChangeTab('users');
  expect(state()).toEqual(['users', 'users', 'none']);
  const search = document.getElementById('txtSearchAvailUser') as HTMLInputElement;
  search.value = 'an';
  doChangeTab('design');
  expect(state()).toEqual(['design', 'design', 'block']);
  doChangeTab('users');
  expect(document.getElementById('txtSearchAvailUser')).toBe(search);
  doChangeTab('unknown');
  expect(state()).toEqual(['users', 'users', 'none']);
});

test('another dashboard that opens beside a tab has guests of its own', () => {
  const frame = document.querySelector('iframe') as HTMLIFrameElement;
  const invited = () => document.getElementById('grdAssocUsers')?.textContent;
  const open = (nAuxStage: number, aAssocUsers: Record<number, number>) => {
    Object.assign(frame.contentWindow ?? {}, { Stage: () => {}, nAuxStage });
    page.aAssocUsers = aAssocUsers;
    frame.dispatchEvent(new Event('load'));
  };
  open(70, { 8: 1 });
  doChangeTab('users');
  open(70, { 8: 1 }); // anew
  expect([state()[0], invited()]).toEqual(['users', 'Ana']);
  open(71, {});
  expect(state()).toEqual(['design', 'design', 'block']);
  doChangeTab('users');
  expect(invited()).toBe('');
});

test('a tab can be made ready while another one shows', () => {
  doChangeTab('design');
  doChangeTab('details', false);
  expect(state()).toEqual(['design', 'design', 'block']);
  expect(page.detailTabbar?.ids()).toHaveLength(6);
});

test('the workspace fits the window, and has no border where the explorer is away', () => {
  const body = document.getElementById('divBody') as HTMLElement;
  page.objMainLayout = ui.layout(body, { row: ['a', 'b'] }, { a: { size: 200 } });
  resizeLayOut();
  const { element } = page.objMainLayout.cells('b');
  expect([body.style.height, element.className]).toEqual([`${innerHeight - 50}px`, 'ui-cell ui-untitled']);
  page.objMainLayout.cells('a').hide();
  removeLayoutLeftBorder();
  expect(element.classList).toContain('no-left-border');
  page.objMainLayout = null;
});
