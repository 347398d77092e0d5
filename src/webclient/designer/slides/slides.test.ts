import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import { startSlideShows } from '../../stage/lifeCycle/slideShows';
import { setVisibility } from '../../stage/linkButtons/visibility';
import { shSlideComps } from './slides';

const slideTo = vi.fn();

/** Of slide "a" a text and the charts of two indicators, and the chart of another table; of slide "b" a picture. */
beforeEach(() => {
  const on = (slide: string) => `data-slide="335_1" data-activeslide="${slide}"`;
  document.body.innerHTML = `
    <div id="335_1" data-indexslide-a="0" data-indexslide-b="1"></div>
    <div id="10_1" ${on('a')}></div> <img id="20_1" ${on('b')} alt="">
    <div id="DTD1_7_CHART" ${on('a')}></div> <div id="170_8" ${on('a')}><div id="DTD1_8_CHART"></div></div> <div id="DTD2_CHART" ${on('a')}></div>`;
  const charts = Object.fromEntries(['DTD1_7_CHART', 'DTD1_8_CHART', 'DTD2_CHART'].map((id) => [id, {}]));
  Object.assign(page, {
    aChartsHC: charts,
    aSwipers: { '335_1': { slideTo } },
    lastChangeIndDim: '',
    bDesigner: false,
  });
  slideTo.mockReset();
});

const visible = () =>
  Array.from(document.querySelectorAll<HTMLElement>('[data-slide]'))
    .filter(({ style }) => style.visibility === 'visible')
    .map(({ id }) => id);

test('people who read see what belongs to the slide, which comes into sight', () => {
  shSlideComps('335_1', 'b');
  expect(visible()).toEqual(['20_1']);
  expect(slideTo).toHaveBeenCalledWith(1);
  page.lastChangeIndDim = '_8_';
  shSlideComps('335_1', 'a', undefined, true);
  expect(visible()).toEqual(['10_1', '20_1', '170_8', 'DTD2_CHART']);
  expect(slideTo).toHaveBeenCalledTimes(1);
  const inside = document.getElementById('DTD1_8_CHART') as HTMLElement;
  const isSeen = (chosen: string) => {
    page.lastChangeIndDim = chosen;
    shSlideComps('335_1', 'a', undefined, true);
    return getComputedStyle(inside).visibility;
  };
  expect([isSeen('_7_'), isSeen('_8_')]).toEqual(['hidden', 'visible']);
});

test('a chart stays away while another one of its table shows in its place', () => {
  page.aChartActive = { TD2: 'TD2_3_1_0_12' };
  shSlideComps('335_1', 'a');
  page.aChartActive = {};
  expect(visible()).not.toContain('DTD2_CHART');
});

test('what a tab has hidden comes back with the tab alone, what waits for its slide comes with that', () => {
  setVisibility('hidden', ['10_1', '170_8']); // as the page loads
  startSlideShows();
  setVisibility('hidden', ['10_1']);
  shSlideComps('335_1', 'a');
  expect(visible()).toEqual(['DTD1_7_CHART', '170_8', 'DTD2_CHART']);
  setVisibility('visible', ['10_1']);
  expect(visible()).toContain('10_1');
});

test('what is chosen for one table changes no chart of another one', () => {
  const ids = ['DTD1_7_CHART', 'DTD1_8_CHART', 'DTD2_7_CHART', 'DTD2_8_CHART', 'DTD3_CHART', 'DTD3_8_CHART'];
  const onSlide = (id: string) => `<div id="${id}" data-slide="335_1" data-activeslide="a"></div>`;
  document.body.innerHTML = ids.map(onSlide).join('');
  page.aChartsHC = Object.fromEntries(ids.map((id) => [id, {}])) as typeof page.aChartsHC;
  page.aChartActive = { TD1: 'TD1_7', TD2: 'TD2_8' };
  page.lastChangeIndDim = '_8_';
  shSlideComps('335_1', 'a');
  page.aChartActive = {};
  expect(visible()).toEqual(['DTD1_7_CHART', 'DTD2_8_CHART', 'DTD3_CHART']);
});

test('in the designer the components of the other slides give way, and nothing moves', () => {
  Object.assign(parentPage() ?? {}, { bDashEditionMode: true });
  page.bDesigner = true;
  shSlideComps('335_1', 'a');
  shSlideComps('335_1', 'b');
  expect(visible()).toEqual(['20_1']);
  shSlideComps('335_1', 'b', 'hidden');
  expect(visible()).toEqual([]);
  expect(slideTo).not.toHaveBeenCalled();
});
