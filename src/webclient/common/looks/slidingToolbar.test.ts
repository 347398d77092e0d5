import { beforeEach, expect, test, vi } from 'vitest';
import { page, type StagePage } from '../../../page';
import { ExpCol, TimerCollapse } from './slidingToolbar';

beforeEach(() => {
  vi.useFakeTimers();
  page.nStepCollapse = 20;
  (window as unknown as StagePage).bLoading = 1;
  document.body.innerHTML = `
    <div id="bar" style="width:190px;z-index:5"></div><div id="frameeastoolbar" style="z-index:9"></div>
    <img id="button" style="position:absolute;left:190px" nLeftMinPos="3" nLeftMaxPos="195" alt="">`;
  return () => vi.useRealTimers();
});

const state = () => {
  const [bar, frame, button] = ['bar', 'frameeastoolbar', 'button'].map(
    (id) => document.getElementById(id) as HTMLElement,
  );
  return [bar?.style.width, bar?.style.zIndex, frame?.style.zIndex, button?.style.left, button?.getAttribute('imgOut')];
};

test('the toolbar slides shut and open again, its button offering the other direction', () => {
  ExpCol('bar', '', 'button');
  vi.advanceTimersByTime(1);
  expect(state()).toEqual(['170px', '5', '9', '170px', null]);
  vi.advanceTimersByTime(50);
  expect(state()).toEqual(['0px', '5', '9', '3px', 'images/wd_tb_expand.png']);
  ExpCol('bar', '', 'button');
  vi.advanceTimersByTime(50);
  expect(state()).toEqual(['190px', '9', '5', '195px', 'images/wd_tb_collapse.png']);
  expect(vi.getTimerCount()).toBe(0);
  ExpCol('bar', '', 'button');
  vi.advanceTimersByTime(50);
  expect(state().slice(0, 3)).toEqual(['0px', '5', '9']);
});

test('it stays as it is while the page loads', () => {
  (window as unknown as StagePage).bLoading = 0;
  ExpCol('bar', '', 'button');
  expect(vi.getTimerCount()).toBe(0);
});

test('in the app one step is enough', () => {
  page.nStepCollapse = 360;
  document.getElementById('bar')?.setAttribute('bCollapse', '1');
  TimerCollapse('bar', '', 'button');
  expect(state()[0]).toBe('0px');
});
