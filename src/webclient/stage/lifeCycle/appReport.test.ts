import { afterEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { reportToApp } from './appReport';

const { name } = window;
afterEach(() => {
  window.name = name;
  Object.assign(page, { bSkeleton: false, bIsWDScs: 0 });
});

test('around a dashboard the app shows its background, or none, but never that of the dashboard before', () => {
  const setBackgroundStyleToPage = vi.fn();
  const resetToDefaultSettings = vi.fn();
  Object.assign(parent, { setBackgroundStyleToPage, resetToDefaultSettings });
  window.name = 'XWSkeletonFrame';
  Object.assign(page, { bSkeleton: true, bIsWDScs: 1 });
  document.body.innerHTML = '<div id="backimgstg"></div>';
  reportToApp();
  expect(setBackgroundStyleToPage).toHaveBeenCalledExactlyOnceWith(document.getElementById('backimgstg'));
  expect(resetToDefaultSettings).not.toHaveBeenCalled();
  document.body.innerHTML = '';
  reportToApp();
  expect(resetToDefaultSettings).toHaveBeenCalledOnce();
});
