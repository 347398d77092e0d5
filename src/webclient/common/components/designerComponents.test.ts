import { expect, test, vi } from 'vitest';
import type { StagePage } from '../../../page';
import { GetPicPosition } from './borderAndPicture';
import { getXYCenterDashboard, setCSSMultisel } from './designerComponents';

const designer = window as unknown as StagePage;

test('a new component comes to the middle of what is visible, or of the open slide show', () => {
  vi.stubGlobal('screen', { availWidth: 1920, availHeight: 1080 });
  expect(getXYCenterDashboard(300, 150)).toEqual([0, 0]);
  const slideShow = Object.assign([], { objectdata: { left: 10, top: 20, width: 400, height: 300 } });
  designer.aCompsInfo = { INFO: { Stage: ['1024x768'], '335_1': slideShow }, SYNC: {}, FILTER: {}, BLOCKED: {} };
  expect(getXYCenterDashboard(300, 150)).toEqual([362, 309]);
  vi.stubGlobal('screen', { availWidth: 768, availHeight: 1024 });
  expect(getXYCenterDashboard(490, 250), 'wider than what is visible').toEqual([-71, 259]);
  vi.stubGlobal('parent', { sWDComp: '335_1' });
  expect(getXYCenterDashboard(300, 150)).toEqual([60, 95]);
  expect(getXYCenterDashboard(501, 150), 'wider than the slide show').toEqual([-41, 95]);
  vi.unstubAllGlobals();
});

test('a component takes the style of another, and among several keeps its own place in the stack', () => {
  const target = document.createElement('div');
  const source = document.createElement('div');
  source.style.cssText = 'color: red; z-index: 7;';
  target.style.cssText = 'left: 5px; z-index: 3;';
  designer.sCompOption = 'multiselwizprops';
  setCSSMultisel(target, source);
  expect(target.style.cssText).toBe('color: red; z-index: 3;');
  designer.sCompOption = '';
  setCSSMultisel(target, source);
  expect(target.style.cssText).toBe('color: red; z-index: 7;');
});

test('the place of a picture may be stored as a text', () => {
  expect(['9', '10'].map(GetPicPosition)).toEqual([9, 10].map(GetPicPosition));
  expect(GetPicPosition('10')).toBe('background-repeat: repeat;');
});
