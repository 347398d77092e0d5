import { expect, test, vi } from 'vitest';
import { page } from '../../page';
import { activePage, showPage } from '../pages';
import { switchToXWFrame } from '../services/stageReport';
import { innerFrame, stageFrame } from '../stages/frames';
import { showBusy } from '../stages/skeletons/display';
import { openTestApp } from '../stages/testApp';
import { addCommands } from '../tabs/runCommands';
import { applyStageFilters, getPopupFiltersContent } from './popupFilters';

const member = (key: number, value: string, checked = '') => ({ checked, key: `[R].[${key}]`, value });

test('the dashboard gets what is ticked in each dimension, once it has loaded', async () => {
  const { stage } = openTestApp();
  const readyState = vi.spyOn(stage.document, 'readyState', 'get').mockReturnValue('loading');
  const setFiltersParamDims = vi.fn();
  Object.assign(stage, { setFiltersParamDims });
  const filters = document.querySelector<HTMLIFrameElement>('#popupfiltersframe')?.contentWindow as Window;
  applyStageFilters(); // before the page has loaded
  Object.assign(filters, {
    elements: [
      { cube: 3, dim: '1', data: [member(1, 'North'), member(2, 'South', 'checked')] },
      { cube: 3, dim: '2', data: [member(1, 'Tea', 'checked'), member(2, 'Cocoa', 'checked')] },
      { cube: 3, dim: '12', data: [member(1, 'Shops')] },
      { cube: 4, dim: '3', data: null, filterkey: '[EXCEPT][D].[1]', filterdesc: 'Not 1' },
    ],
  });
  const applied = applyStageFilters();
  expect(setFiltersParamDims).not.toHaveBeenCalled();
  readyState.mockReturnValue('complete');
  stageFrame()?.dispatchEvent(new Event('load'));
  await applied;
  expect(setFiltersParamDims).toHaveBeenCalledExactlyOnceWith(
    [
      'DIM_3_01_[R].[2]_XWFDesc_South',
      'DIM_3_02_[R].[1] OR [R].[2]_XWFDesc_Customized',
      'DIM_3_12_XWSREMOVE_XWFDesc_',
      'DIM_4_03_[EXCEPT][D].[1]_XWFDesc_Not 1',
    ].join('_XWSep_'),
  );

  showBusy(); // a new copy comes, perhaps in another month
  const appliedLater = applyStageFilters();
  await new Promise((resolve) => setTimeout(resolve));
  expect(setFiltersParamDims).toHaveBeenCalledOnce();
  innerFrame()?.removeAttribute('aria-busy');
  await appliedLater;
  expect(setFiltersParamDims).toHaveBeenCalledTimes(2);
});

test('filters that were asked for while the next dashboard loaded are not applied to that: it brings its own', async () => {
  const app = openTestApp();
  const setFiltersParamDims = vi.fn();
  const popupfilters = vi.fn();
  addCommands({ popupfilters });
  Object.assign(app.stage, { nAuxStage: 12, setFiltersParamDims });
  app.answers = { 'transparent.gif': {}, 'getInfoForApp.php': { fileurl: 'a.php', filelocal: 'filters.html' } };
  page.currentDimsFilters = '|GDIMS:3_1|-99|0|';
  await getPopupFiltersContent();
  const filters = document.querySelector<HTMLIFrameElement>('#popupfiltersframe');
  await new Promise((loaded) => filters?.addEventListener('load', loaded, { once: true }));
  Object.assign(filters?.contentWindow ?? {}, { elements: [{ cube: 3, dim: '1', data: [member(1, 'North')] }] });
  switchToXWFrame(); // the same one, with newer figures
  expect(popupfilters).not.toHaveBeenCalled();
  Object.assign(app.stage, { nAuxStage: 13 });
  await applyStageFilters();
  expect(setFiltersParamDims).not.toHaveBeenCalled();
  switchToXWFrame();
  expect(popupfilters).toHaveBeenCalledOnce();
});

test('filters that come late do not cover a menu that people have opened since', async () => {
  openTestApp().answers = { 'transparent.gif': {} };
  page.currentDimsFilters = '|GDIMS:3_1|-99|0|';
  showPage('xylarf');
  const asked = getPopupFiltersContent();
  showPage('explorer');
  await asked;
  expect(activePage()).toBe('explorer');
});
