import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { Initialize } from './initialize';

/** The names that the start calls, in order. */
const calls: string[] = [];
const ROOMS = [
  'initializeCellsWhatIf',
  'initializeJovrelTable',
  'GroupFillCells',
  'initializeCellFill',
  'initializeTableFilterMD',
  'Start',
];

beforeEach(() => {
  document.body.innerHTML = `
    <div id="nStage">JOVREL_STAGE_12.php</div>
    <form id="ScenForm"><input id="inpUsageStat"></form><iframe id="DIM1" SRCAS="about:blank#filter"></iframe>`;
  for (const name of ROOMS) {
    Reflect.set(window, name, () => {
      calls.push(name);
      throw new Error(`${name} fails`);
    });
  }
  page.componentList = 'TD1,,CELL1,TD1';
  page.bLoading = 0;
});
afterEach(() => {
  vi.restoreAllMocks();
  calls.length = 0;
  page.bReload = 0;
});

test('a dashboard starts although each of its components fails', () => {
  Initialize();
  expect(calls).toEqual(ROOMS);
  expect(page.aComponentList).toEqual({ TD1: false, CELL1: false });
  expect(page.bLoading).toBe(1);
  expect(document.querySelector('iframe')?.src).toBe('about:blank#filter');
});

test('a page that is to load again posts itself before it shows its frames', () => {
  const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(() => {});
  page.bReload = 1;
  Initialize();
  expect(submit).toHaveBeenCalledOnce();
  expect(document.forms[0]?.getAttribute('action')).toBe('JOVREL_STAGE_12.php');
  expect(document.querySelector('iframe')?.src).toBe('');
});
