import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import '../../common/texts/table';
import { getEASName } from '../page/askedByOthers';
import { SaveFav, saveFavModalValues, setEASName } from './saving';
import { saveFavWOpen } from './withoutConnection';

const { href } = location;
let posts: string[];
let answer: string;

beforeEach(() => {
  posts = [];
  answer = '<script></script>';
  Object.assign(page, { IsReport: false });
  const names = ['EASMD', 'EASOption', 'sNameFav', 'MOObjectName'];
  document.body.innerHTML = `
    <form id="ScenForm" method="get">${names.map((name) => `<input id="${name}" name="${name}">`).join('')}</form>
    <input id="EASMDBack" value="own"><iframe id="frameUpdate" name="frameUpdate"></iframe>`;
  (document.getElementById('sNameFav') as HTMLInputElement).value = 'Old';
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push(`${this.method} ${this.getAttribute('action')} ${[...new FormData(this).values()].join('|')}`);
    (document.getElementById('frameUpdate') as HTMLIFrameElement).srcdoc = answer;
  });
});
afterEach(() => {
  setEASName('Old');
  vi.restoreAllMocks();
  history.replaceState(null, '', href);
});

const told = () => document.querySelector('dialog')?.textContent ?? '';

test('an analysis has its new name when the server has saved it', async () => {
  saveFavModalValues('', ['2,3,DEFINITION']);
  saveFavModalValues('New', ['2,3,DEFINITION']);
  expect([getEASName(), (document.getElementById('EASMD') as HTMLInputElement).value]).toEqual(['Old', 'own']);
  await expect.poll(getEASName).toBe('New');
  expect(posts).toEqual([expect.stringMatching(/saveas2\.php 2,3,DEFINITION\|\|New\|New$/)]);

  const refuse = async () => {
    saveFavModalValues('Newer', ['2,3,DEFINITION']);
    await expect.poll(told).not.toBe('');
    document.querySelector<HTMLElement>('dialog button')?.click();
    await expect.poll(told).toBe('');
    expect(getEASName()).toBe('New');
  };
  answer = '<input type=password>';
  await refuse();

  history.replaceState(null, '', '/eas.php'); // the server's page reads what it answers
  document.forms[0]?.setAttribute('method', 'post');
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response('Database is not available'));
  await refuse();
});

test('an analysis of the data on the device is posted, and has its old name back when that fails', async () => {
  answer = '<input type=password>';
  saveFavWOpen('7', 'New', '2,3,DEFINITION');
  expect(getEASName(), 'the answer asks for it').toBe('New');
  await expect.poll(getEASName).toBe('Old');
  expect(posts).toEqual(['post save_easoffline.php 2,3,DEFINITION|7|New|New']);
  expect(document.forms[0]?.method).toBe('get');
});

test('until the server has taken a name, it is offered again', () => {
  answer = '<input type=password>';
  saveFavModalValues('New', ['2,3,DEFINITION']);
  const showWOpen = vi.fn();
  vi.stubGlobal('parent', { name: '', sNameFav: 'Old', bUploadData: true, showWOpen });
  Object.assign(page, { sLogginFrom: 'appEASOffline', bNewEas: false, IsReport: true });
  SaveFav();
  vi.unstubAllGlobals();
  page.IsReport = false;
  expect(showWOpen.mock.lastCall?.[1]).toContain('New');
});

test.each([
  [true, 'the window in the frames around the analysis'],
  [false, 'a dialog'],
])('without a connection, and with uploads allowed (%s), %s asks for the name', (bUploadData) => {
  const showWOpen = vi.fn();
  const open = vi.spyOn(window, 'open').mockReturnValue({ closed: true } as Window);
  vi.stubGlobal('parent', { name: '', sNameFav: 'Old', bUploadData, showWOpen, screenX: 0, screenY: 0 });
  const table = { aCoslIDs: [], nCubeKey: 12, _Save: () => 'DEFINITION' };
  Object.assign(page, { sLogginFrom: 'appEASOffline', bNewEas: false, oEASJovrelTable: table });
  SaveFav();
  vi.unstubAllGlobals();
  const asked = ['saveas.html?', [null, 'Old', 'Favourites'], ['2,12,DEFINITION'], 393, 140, 'saveFavModalValues'];
  expect(showWOpen.mock.calls).toEqual(bUploadData ? [asked] : []);
  expect(open.mock.calls.length).toBe(bUploadData ? 0 : 1);
});
