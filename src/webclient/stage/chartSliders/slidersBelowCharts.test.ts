import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '../../../look/styles/periods.css';
import { page } from '../../../page';
import type { DrawnChart } from '../../../surroundings/drawing/surface';
import { initializeSliders, updateSliders } from './slidersBelowCharts';

const MONTHS = ['2024-01-01', '2024-02-01', '2024-03-01', '2024-04-01', '2024-05-01'];
const NAMES = ['January', 'February', 'March', 'April', 'May'];
const updated = vi.fn();

/** What the server is told: the table, the command and its value. */
let commands: string[][];
vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
  commands.push(Array.from(new FormData(this).values(), String));
  document.getElementById(this.target)?.remove(); // or the next command would wait for the answer to this one
});

/** By place, as the server's page says it. */
const periods = { 38: 4, 71: 1, 72: MONTHS, 73: NAMES, 74: MONTHS[1], 75: MONTHS[3], 76: 0 };
const rows = (count: number, step: number, chosen = 0) => {
  const stops = Array.from({ length: count }, (_, at) => at + 1);
  return { 72: stops, 73: stops.map((row) => `Row ${row}`), 80: 1, 81: step, 82: stops[chosen] };
};

/** A chart 216 pixels wide, whose thumbs can go 200 pixels. */
function start(settings: object, categories = 10, dataRC: string[] = []) {
  page.aMetaTD = { TD1: Object.assign([], settings) };
  const axis = { spec: { categories: Array(categories).fill('') }, update: updated };
  page.oCharts = {
    DTD1_CHART: { spec: { model: { Series: { oData: [{ dataRC }] } } }, xAxis: axis } as unknown as DrawnChart,
  };
  initializeSliders('TD1');
}

const thumb = (end: 'ini' | 'fin') => document.getElementById(`img_select_${end}TD1`) as HTMLImageElement;
const visibleRows = () =>
  [...document.querySelectorAll('tr')].flatMap((row) => (row.style.display === 'none' ? [] : row.id));

function drag(end: 'ini' | 'fin', to: number): void {
  const { left, top } = thumb(end).getBoundingClientRect();
  const box = document.getElementById('HSTableTD1')?.getBoundingClientRect().left ?? 0;
  const at = { clientY: top + 8, bubbles: true, cancelable: true };
  thumb(end).dispatchEvent(new MouseEvent('mousedown', { ...at, clientX: left + 8 }));
  document.dispatchEvent(new MouseEvent('mousemove', { ...at, clientX: box + to + 8 }));
  document.dispatchEvent(new MouseEvent('mouseup', at));
}

beforeEach(() => {
  const numbered = Array.from({ length: 10 }, (_, at) => `<tr id="${at + 1}" trNoF="${at + 1}"><td></td></tr>`);
  const fields = ['EASTD', 'TD1Option', 'TD1Value'].map((id) => `<input id="${id}" name="${id}">`);
  document.body.innerHTML = `
    <div id="DTD1_CHART" style="position:absolute;left:20px;top:10px;width:216px;height:100px"></div>
    <table id="TableTD1"><tbody id="BTTD1">${numbered.join('')}</tbody></table>
    <form id="ScenForm">${fields.join('')}</form>`;
  Object.assign(page, { sWhatOpt: 'stage', oSliderRanges: {}, oSliderDatesSaved: {}, bLoading: 1 });
  commands = [];
});
afterEach(() => vi.clearAllMocks());

test('the server shows the periods between the thumbs, whichever of them comes first', () => {
  start(periods);
  const block = document.getElementById('div_graphicsTD1');
  expect([block?.offsetLeft, block?.offsetTop]).toEqual([20, 102]);
  expect([thumb('ini').title, thumb('fin').title]).toEqual(['February', 'April']);
  drag('fin', 151); // a little beside April
  expect(commands).toEqual([]);
  drag('ini', 500);
  expect(thumb('ini').title).toBe('May');
  expect(commands).toEqual([['TD1', 'SetPerActRelSlider', '0_XWSep_4_XWSep_2024-04-01_XWSep_2024-05-01']]);
  const line = document.getElementById('div_line_rangeTD1')?.style;
  expect([line?.left, line?.width]).toEqual(['161px', '45px']);
});

test('a table that has all its rows shows only those of the range, and so does its chart after it is drawn again', () => {
  page.oSliderDatesSaved = { TD1: Object.fromEntries(MONTHS.slice(1).map((month) => [month, month])) };
  start({ ...periods, 76: 1 }, 4);
  expect(thumb('ini').title).toBe('February');
  drag('ini', 67);
  expect(visibleRows()).toEqual(['2', '3']);
  initializeSliders('TD1');
  expect(updated.mock.calls).toEqual([[{ min: 0, max: 2 }], [{ min: 1, max: 2 }], [{ min: 1, max: 2 }]]);
  updateSliders(); // the table was calculated again: it shows its own periods
  expect(thumb('ini').title).toBe('February');
  expect(commands).toEqual([]);
});

test('where the latest month stands first, the slider begins with it, too', () => {
  page.oSliderDatesSaved = { TD1: Object.fromEntries(MONTHS.toReversed().map((month) => [month, month])) };
  start({ ...periods, 76: 1 }, 5);
  expect([thumb('ini').title, thumb('fin').title]).toEqual(['April', 'February']);
  expect(updated).toHaveBeenLastCalledWith({ min: 1, max: 3 });
  drag('ini', 100);
  expect([thumb('ini').title, visibleRows()]).toEqual(['March', ['3', '4']]);
});

test.each([
  { count: 10, step: 3, chosen: 1, min: 0, max: 4 },
  { count: 10, step: 3, chosen: 7, min: 4, max: 8 },
  { count: 4, step: 5, chosen: 2, min: 0, max: 3 },
])('row $chosen of $count shows with those around it, $step more', ({ count, step, chosen, min, max }) => {
  start(rows(count, step, chosen), count);
  expect(updated).toHaveBeenCalledExactlyOnceWith({ min, max });
  expect(visibleRows()).toHaveLength(10);
});

test.each([
  ['without subtotals', [1, 2, 4, 5, 7, 8], [0, 2], [4, 5]],
  ['from the last row on', [9, 8, 7, 6, 5, 4, 3, 2, 1], [5, 8], [0, 2]],
])('a chart %s shows the bars of the rows in the window', (_, bars, first, last) => {
  const cells = bars.map((row) => `${row},2`);
  for (const [chosen, [min, max]] of [
    [0, first],
    [8, last],
  ] as const) {
    start(rows(9, 2, chosen), bars.length, cells);
    expect(updated).toHaveBeenLastCalledWith({ min, max });
  }
});

test('a cloud of points, which has no categories, shows all of them', () => {
  updated.mockClear();
  start(rows(9, 2), 0, ['1,2']);
  expect(updated).not.toHaveBeenCalled();
});

test('arrow keys move a thumb, and what it chose shows when the key comes up', () => {
  start(rows(10, 3));
  updated.mockClear();
  const press = (type: string, key: string) =>
    thumb('ini').dispatchEvent(new KeyboardEvent(type, { key, bubbles: true }));
  for (const key of ['End', 'ArrowLeft', 'ArrowLeft']) press('keydown', key);
  expect(updated).not.toHaveBeenCalled();
  press('keyup', 'ArrowLeft');
  expect(updated).toHaveBeenCalledExactlyOnceWith({ min: 4, max: 8 });
  expect(thumb('ini').ariaValueText).toBe('Row 8');
});

test('a thumb stays with the pointer on a dashboard that shows reduced', () => {
  document.body.style.transform = 'scale(0.5)';
  start(periods);
  drag('ini', 92);
  document.body.style.transform = '';
  expect(thumb('ini').title).toBe('May');
});

test('the slider of a chart on a slide stands there, and comes and goes with it', () => {
  const chart = document.getElementById('DTD1_CHART') as HTMLElement;
  chart.insertAdjacentHTML('beforebegin', '<div class="swiper-slide"></div>');
  chart.previousElementSibling?.append(chart);
  Object.assign(chart.dataset, { slide: '335_1', activeslide: 'b' });
  start(periods);
  const block = document.getElementById('div_graphicsTD1');
  expect([block?.parentElement?.className, { ...block?.dataset }]).toEqual(['swiper-slide', { ...chart.dataset }]);
});

test('nothing moves while a dashboard is designed, nor by mouse on what is made for fingers', () => {
  page.sWhatOpt = 'webdesigner';
  start(periods);
  drag('ini', 200);
  expect(thumb('ini').title).toBe('February');
  Object.assign(page, { sWhatOpt: 'stage', sLogginFrom: 'appDashboards' });
  initializeSliders();
  page.sLogginFrom = 'XYLAR';
  drag('ini', 200);
  expect(thumb('ini').title).toBe('February');
  const finger = new Touch({ identifier: 1, target: thumb('ini'), clientX: 1000, clientY: 0, pageX: 1000 });
  for (const type of ['touchstart', 'touchmove', 'touchend'])
    thumb('ini').dispatchEvent(new TouchEvent(type, { touches: [finger], bubbles: true, cancelable: true }));
  expect(thumb('ini').title).toBe('May');
  expect(commands).toHaveLength(1);
});
