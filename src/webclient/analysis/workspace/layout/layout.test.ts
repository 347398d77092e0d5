import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { page } from '../../../../page';
import '../../../../look/styles/client.css';
import '../../../chart/data/tableChart';
import { drawing } from '../../../../surroundings/drawing/drawing';
import { EASParamsJS } from '../../../chart/requests/requests';
import type { cJovrelTable } from '../../../table/model/table';
import { tableOf } from '../../../table/model/testTable';
import { setEASParamsJS } from '../../page/askedByOthers';
import { workspace } from '../published';
import { openWorkspace } from '../testWorkspace';

beforeEach(async () => {
  vi.spyOn(drawing, 'draw');
  Object.assign(window, workspace);
  await browser.viewport(1200, 700);
});
afterEach(() => {
  vi.restoreAllMocks();
  document.body.replaceChildren();
  document.body.className = '';
});

const shown = () => [page.cellEasWorkSpaceTabla, page.cellEasWorkSpaceGrafica].map((cell) => (cell?.height ?? 0) > 0);
const drawings = () => vi.mocked(drawing.draw).mock.calls.length;
/** The definition that goes to the server with the next request. */
function kept(): cJovrelTable {
  const table = tableOf();
  table._restore((document.getElementById('EASMDBack') as HTMLInputElement).value);
  return table;
}

test.each([
  [0, [true, false], '155'],
  [1, [false, true], '170'],
  [2, [true, true], '155'],
])('an analysis opens with the view %i that it was left with', (nEASView, cells, properties) => {
  const table = openWorkspace({ nEASView });
  expect([shown(), table.nEASView, page.lastWinViewId]).toEqual([cells, nEASView, properties]);
  expect(drawings()).toBe(nEASView === 0 ? 0 : 1);
});

test('the chosen view is kept in the definition, and the chart is only drawn when it shows something new', () => {
  openWorkspace();
  workspace.showTableGraph();
  expect([shown(), kept().nEASView, drawings()]).toEqual([[true, true], 2, 1]);
  workspace.showOnlyTable();
  workspace.showOnlyGraph();
  expect([shown(), kept().nEASView, drawings()]).toEqual([[false, true], 1, 1]);
  workspace.showOnlyTable();
  setEASParamsJS(); // the table has changed meanwhile
  workspace.showTableGraph();
  expect([shown(), drawings()]).toEqual([[true, true], 2]);
});

test('the kind that somebody chooses for the first chart is kept', () => {
  openWorkspace();
  EASParamsJS('CHARTGallery', 'pie');
  expect(kept().GraphMD).toContain('pie#pie');
});

test('a chart that somebody asks for comes into sight', () => {
  const table = openWorkspace();
  table._showTable(false);
  expect([shown(), table.nEASView]).toEqual([[true, true], 2]);
});

test.each([
  [200, 100],
  [400, 280],
])('in an explorer %i pixels wide, search boxes have %i', (explorer, expected) => {
  openWorkspace();
  const box = Object.assign(document.createElement('input'), { type: 'search' });
  page.cellEasExplorer?.content.append(box);
  if (page.cellEasExplorer) page.cellEasExplorer.width = explorer;
  workspace.finishResizeLayout();
  expect(box.offsetWidth).toBe(expected);
});

test('people without the explorer have the views all the same', () => {
  openWorkspace({ nEASView: 2 }, false);
  document.getElementById('TDN0_CHART')?.click();
  expect([shown(), page.tree, page.cellEasExplorer, page.lastWinViewId]).toEqual([[true, true], null, null, '155']);
});

test('a long description of the filter unfolds below the period, and folds again', () => {
  openWorkspace();
  const filter = document.getElementById('DivFilter') as HTMLElement;
  const bar = () => page.cellEasPeriodo?.height;
  filter.textContent = 'Region North';
  filter.click();
  expect(bar()).toBe(77);
  filter.textContent = 'Region North, '.repeat(60);
  filter.click();
  expect(bar()).toBe(57 + filter.offsetHeight);
  expect(filter.offsetHeight).toBeGreaterThan(20);
  filter.click();
  expect([bar(), filter.offsetHeight]).toEqual([77, 20]);
});
