/*
 * Checks how users and groups are given a dashboard, from the lists on the tabs to the requests
 * that carry them. The fetch mock holds back its answers, so a test decides when and how a request
 * ends and can look at the lists in between. The tabs, the page's lists and the requests are set
 * up anew before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import { doChangeTab } from '../tabs/switching';

/** What each request sent, and how it is answered. */
let requests: { body: string; answer: (text: string) => void }[];
const alerted = vi.spyOn(window, 'alert').mockImplementation(() => {});

beforeEach(() => {
  requests = [];
  alerted.mockClear();
  document.body.innerHTML = '<iframe id="mainFrame"></iframe><div id="tabs"></div>';
  Object.assign(document.querySelector('iframe')?.contentWindow ?? {}, { Stage: () => {}, nAuxStage: 70 });
  // The names are one place after the keys: key 8 at place 2 is Noor at place 3. The lists leave
  // out the current user, key 7, and key 0.
  Object.assign(page, {
    objUsersForm: null,
    objUserGroupsForm: null,
    CurrentUserKey: 7,
    gbQTM_WMode: true,
    aUserKeys: { ...[7, 0, 8, 9, 10] },
    aUserDescs: ['', 'Me', 'Admin', 'Noor', '<b>Ana</b>', 'Mia'],
    aAssocUsers: { 10: 1 },
    aRolUser: { 1: 'Sales', 2: 'R&D' },
    aAssocGroups: { 2: 1, 5: 1 },
  });
  openTabs();
  vi.spyOn(window, 'fetch').mockImplementation(
    (_, request) =>
      new Promise((resolve) => {
        requests.push({ body: String(request?.body), answer: (text) => resolve(new Response(text)) });
      }),
  );
});
afterEach(() => vi.mocked(window.fetch).mockRestore());

function openTabs(): void {
  document.getElementById('tabs')?.replaceChildren();
  page.objFormTabs = ui.tabs(document.getElementById('tabs') as HTMLElement, { isUnnamed: true });
}

const rows = (list: string) => Array.from(document.querySelectorAll(`#${list} > li`), ({ textContent }) => textContent);
/**
 * Compares the shown text, so a name with markup is found only where it was written as text.
 */
const row = (name: string) => Array.from(document.querySelectorAll('li')).find((each) => each.textContent === name);
const press = (id: string) => document.getElementById(id)?.click();
/**
 * The keys of a list are joined by "|", which is %7C when encoded.
 */
const list = (keys: string) => `clafilter=70&keysupdate=${keys}&typeupdate=publish_users`;

test('whole lists go one after the other, also when one fails', async () => {
  doChangeTab('users');
  expect([rows('grdAvailUsers'), rows('grdAssocUsers')]).toEqual([['<b>Ana</b>', 'Noor'], ['Mia']]);
  // Nothing is chosen yet, so this press sends nothing.
  press('btnAssocUser');
  row('<b>Ana</b>')?.click();
  row('Noor')?.click();
  press('btnAssocUser');
  // Each double click takes one guest out again, so three shorter lists wait behind the first.
  for (const name of ['Mia', '<b>Ana</b>', 'Noor']) row(name)?.dispatchEvent(new MouseEvent('dblclick'));
  await expect.poll(() => requests).toHaveLength(1);
  requests[0]?.answer('no call');
  await expect.poll(() => requests).toHaveLength(2);
  requests[1]?.answer('retrievePURequest({"error":true})');
  await expect.poll(() => requests).toHaveLength(3);
  requests[2]?.answer('retrievePURequest({"error":"0"})'); // as some servers write that all went well
  await expect.poll(() => requests).toHaveLength(4);
  // What is sent is the whole list after each step: 10, 9 and 8, then without 10, then without 9,
  // and empty at last.
  expect(requests.map(({ body }) => body)).toEqual(['10%7C9%7C8', '9%7C8', '8', ''].map(list));
  expect(alerted.mock.calls).toEqual([
    [expect.stringMatching(/^CONNECTION ERROR: doUpdateProcessRequest \| /)],
    [page.ML[142]],
  ]);
  requests[3]?.answer('retrievePURequest({})');
  await expect.poll(() => page.aAssocUsers).toEqual({});
});

test('nobody looks invited whom the server does not know of', async () => {
  doChangeTab('users');
  for (const answer of ['<b>Fatal error</b>', 'retrievePURequest({"error":true})']) {
    row('Noor')?.dispatchEvent(new MouseEvent('dblclick'));
    expect(rows('grdAssocUsers')).toEqual(['Mia', 'Noor']);
    await expect.poll(() => requests).toHaveLength(1);
    // pop also empties the array, so the next round counts from one again.
    requests.pop()?.answer(answer);
    await expect.poll(() => [rows('grdAvailUsers'), rows('grdAssocUsers')]).toEqual([['<b>Ana</b>', 'Noor'], ['Mia']]);
  }
});

test('a page that was made before the last change brings nobody back', async () => {
  const openAgain = () => {
    openTabs();
    Object.assign(page, { aAssocUsers: { 10: 1 }, objUsersForm: null }); // as the next page of the designer does
    doChangeTab('users');
    return rows('grdAssocUsers');
  };
  doChangeTab('users');
  row('Mia')?.dispatchEvent(new MouseEvent('dblclick'));
  await expect.poll(() => requests).toHaveLength(1);
  // The old page still names Mia, but her removal is on its way and wins.
  expect(openAgain()).toEqual([]);
  requests[0]?.answer('retrievePURequest({})');
  await expect.poll(() => page.aAssocUsers).toEqual({});
  // With the request answered, nothing is pending and the page's list counts again.
  expect(openAgain()).toEqual(['Mia']);
});

test('groups that are no more are neither shown nor sent', async () => {
  doChangeTab('usergroups');
  expect([rows('grdAvailGroups'), rows('grdAssocGroups')]).toEqual([['Sales'], ['R&D']]);
  row('Sales')?.dispatchEvent(new MouseEvent('dblclick'));
  // Group 5 has no name in aRolUser, so the list is 2 and 1 without it.
  await expect.poll(() => requests[0]?.body).toBe('clafilter=70&keysupdate=2%7C1&typeupdate=publish_rol');
  requests[0]?.answer('retrievePURequest({})');
});
