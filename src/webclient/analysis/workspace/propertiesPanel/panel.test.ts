import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { progressBar } from '../../../../surroundings/ui/progressBar';
import { NFT_Dimension, NFT_Indicator } from '../../../table/model/codes';
import { frameSet } from '../../page/frameSet';
import { workspace } from '../published';
import { openWorkspace, REGION, SALES } from '../testWorkspace';

const { showEasPropsLayout, expandPropsLayout, updatePropValues } = workspace;
const CONTROLS = `<details id="accShow"><select id="cmbOrder"><option>0<option>1<option>2</select>
  <select id="cmbOrderByKey"><option>0<option>1</select><select id="cmbShowAs"><option>0<option>128</select>
  <select id="cmbShowAs2"><option>0<option>26</select></details><details id="accDyn"><i id="tbDyn"></i></details>`;
/** The pages that were asked for, by a form into a frame of the panel. */
const asked: string[] = [];

beforeEach(() => {
  Object.assign(window, workspace);
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    asked.push(this.action.replace(/.*\//, ''));
    const frame = document.querySelector<HTMLIFrameElement>(`iframe[name="${this.target}"]`);
    if (frame) frame.srcdoc = CONTROLS;
  });
});
afterEach(() => {
  asked.length = 0;
  vi.restoreAllMocks();
  document.body.replaceChildren();
});
const arrived = () => expect.poll(() => progressBar.isRunning()).toBe(false);
const control = (id: string) =>
  page.objWindows?.get(page.lastWinViewId)?.frame?.contentDocument?.getElementById(id) as HTMLElement;
const chosenIn = (id: string) => (control(id) as HTMLSelectElement).value;

test('a page is asked for when its window is first seen, and then kept', async () => {
  openWorkspace();
  showEasPropsLayout('155', NFT_Indicator, SALES);
  expect([asked, page.cellEasProps?.collapsedText]).toEqual([[], 'Properties - Column - Sales']);
  page.cellEasProps?.expand();
  expect(asked).toEqual(['edittdcolwiz.php?eas=1&Cube=3&nInd=11&nCol=2&lvls=4&ckid=9']);
  showEasPropsLayout('155', NFT_Dimension, REGION); // ignored: the other one still loads
  await arrived();
  showEasPropsLayout('155', NFT_Dimension, REGION);
  await arrived();
  for (const [type, id] of [
    [NFT_Indicator, SALES],
    [NFT_Dimension, REGION],
  ] as const)
    showEasPropsLayout('155', type, id);
  expect(asked.slice(1)).toEqual(['edittdcolDwiz.php?eas=1&Cube=3&nCol=1&ckid=9']);
  showEasPropsLayout('', '', '', true);
  await arrived();
  expect(asked).toHaveLength(3);
});

test("choices in a column's menu show in its open page", async () => {
  openWorkspace();
  page.nColAction = SALES;
  showEasPropsLayout('155', NFT_Indicator, SALES);
  page.cellEasProps?.expand();
  await arrived();
  updatePropValues('Order2');
  updatePropValues('SEE,26');
  expect(['cmbOrder', 'cmbOrderByKey', 'cmbShowAs', 'cmbShowAs2'].map(chosenIn)).toEqual(['1', '1', '128', '26']);

  updatePropValues('HIDE');
  await arrived();
  expect([page.lastWinViewId, page.cellEasProps?.isCollapsed(), asked.at(-1)]).toEqual([
    '155',
    false,
    'edittdwiz.php?eas=1&Cube=3&ckid=9',
  ]);
});

test('the panel comes back with the page for the column that has the id now', async () => {
  const around = frameSet();
  if (around) around.panelState = { comptype: '155', nType: NFT_Dimension, nColumnId: SALES };
  openWorkspace();
  expect(asked).toEqual(['edittdcolwiz.php?eas=1&Cube=3&nInd=11&nCol=2&lvls=4&ckid=9']);
  await arrived();
  if (around) around.panelState = undefined;
});

test('a column that is hidden while its page loads makes way for the table', async () => {
  openWorkspace();
  showEasPropsLayout('155', NFT_Indicator, SALES);
  page.cellEasProps?.expand();
  updatePropValues('HIDE');
  expect(asked.at(-1)).toBe('edittdwiz.php?eas=1&Cube=3&ckid=9');
  await arrived();
});

test('a section opens, or the page that still loads learns which one is asked for', async () => {
  openWorkspace();
  expandPropsLayout(2);
  expandPropsLayout(7);
  expect([page.lastAccordionNameOpened, page.lastSubAccordionNameOpened]).toEqual(['accAdvanced', 'accCorte']);
  await arrived();
  expandPropsLayout(4);
  expect((control('accDyn') as HTMLDetailsElement).open).toBe(true);
});

test('a page that fails is told of, and asked for again the next time', async () => {
  openWorkspace();
  vi.mocked(HTMLFormElement.prototype.submit).mockImplementation(function (this: HTMLFormElement) {
    asked.push(this.action);
    const frame = document.querySelector<HTMLIFrameElement>(`iframe[name="${this.target}"]`);
    if (frame) frame.srcdoc = '<input type="password">'; // the sign-in has ended
  });
  page.cellEasProps?.expand();
  await arrived();
  expect(document.querySelector('dialog .ui-message')?.textContent).toMatch(/^Dynamic Table: ./);
  showEasPropsLayout();
  await arrived();
  page.cellEasProps?.collapse();
  page.cellEasProps?.expand();
  await arrived();
  expect(asked).toHaveLength(3);
});
