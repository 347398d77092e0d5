import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { EASParamsJS } from '../../chart/requests/requests';
import { clsMapRegion } from '../model/map';
import '../../../look/styles/regions.css';

const square = '0,0,90,0,90,90,0,90';

beforeEach(() => {
  document.body.innerHTML = '<div id="MAP1"><div id="MAP1_paint"></div><img id="MAP1_imgClear" alt=""></div>';
});

function draw(settings: Partial<clsMapRegion>, values: readonly (number | null)[], format = '#,##0') {
  const map = Object.assign(new clsMapRegion(), { index: 1, colorIni: '#000000', colorFin: '#646464' }, settings);
  page.oXylarMaps = { MAP1: map };
  const Rgns = values.map((val, id) => ({
    id,
    name: `R${id}`,
    points: square,
    color: 255,
    val,
    keyGpoScs: '',
    scsRes: '',
  }));
  expect(EASParamsJS('XMF', map, { index: 1, cubeKey: 3, dimKey: 1, borderColor: 0, format, Rgns })).toBe(true);
  const shown = (selector: string) => [...document.querySelectorAll(`#MAP1_paint ${selector}`)];
  return {
    map,
    fills: shown('path.region').map((path) => path.getAttribute('fill')),
    legend: shown('li').map(({ textContent }) => textContent.replace('\u00a0', '')),
  };
}

test('regions have the colours of the ranges that their values fall into', () => {
  const first = '#000000';
  const second = '#323232';
  const last = '#646464';
  const cases: [settings: Partial<clsMapRegion>, values: (number | null)[], fills: string[], legend: string[]][] = [
    [
      { cuts: 4, dMaxVal: 1000 },
      [null, 250, 251, 1000, 1200],
      [first, first, second, last, last],
      ['0 - 250', '251 - 500', '501 - 750', '751 - 1,000'],
    ],
    [{ cuts: 3, dMaxVal: 3 }, [2], ['#434343'], ['0 - 1', '2 - 2', '3 - 3']],
    [{ cuts: 1, dMaxVal: 5 }, [null, 5], [first, first], ['0 - 5']],
    [{ cuts: 2, dMaxVal: 0 }, [null], [first], []],
    [{ cuts: 0, dMaxVal: 5 }, [null, 5], ['#ff0000', '#ff0000'], []],
    [{ cuts: 2, dMinVal: -100, dMaxVal: -10 }, [-100, -50, -10], [first, first, last], ['-100 - -50', '-49 - 0']],
    [{ cuts: 2, dMinVal: -100, dMaxVal: 0 }, [-100, -10, 0], [first, last, last], ['-100 - -50', '-49 - 0']],
    [{ cuts: 2, dMinVal: -70, dMaxVal: 100 }, [-70, 50, 100], [first, first, last], ['-70 - 50', '51 - 100']],
  ];
  for (const [settings, values, fills, legend] of cases)
    expect(draw(settings, values)).toMatchObject({ fills, legend });
  draw({ cuts: 2, dMaxVal: 100, bVerCortes: false }, [-70, 100]);
  expect(document.querySelector('.regionColours')?.textContent).toBe('-70100');
  expect(draw({ cuts: 2, dMaxVal: 5 }, [], '#,##0.0').legend).toEqual(['0 - 2.5', '2.6 - 5.0']);
  expect(draw({ cuts: 3, dMaxVal: 0.003 }, [0.0008, 0.0015, 0.003], '#0%')).toMatchObject({
    fills: [first, '#434343', last],
    legend: ['0 - 0.10%', '0.11% - 0.20%', '0.21% - 0.30%'],
  });
});

test('no range is cut, neither at the side nor in the last line', () => {
  const cases: [settings: Partial<clsMapRegion>, format: string, lines: number][] = [
    [{ width: 400, cuts: 6, dMaxVal: 3_000_000 }, '#,##0 €', 3],
    [{ width: 300, cuts: 8, dMaxVal: 900_000_000 }, '#,##0.00', 8],
    [{ width: 400, cuts: 3, dMaxVal: 300 }, '#,##0', 1],
  ];
  for (const [settings, format, lines] of cases) {
    draw(settings, [1], format);
    const box = document.getElementById('MAP1_paint_cuts') as HTMLElement;
    expect([box.scrollWidth - box.clientWidth, box.scrollHeight - box.clientHeight]).toEqual([0, 0]);
    const heights = new Set([...box.querySelectorAll('li')].map((range) => range.offsetTop));
    expect(heights.size).toBe(lines);
  }
});

test('where the legend has many lines, regions get smaller rather than leave the map', () => {
  const paint = document.getElementById('MAP1_paint') as HTMLElement;
  paint.style.height = '130px';
  draw({ width: 300, cuts: 4, dMaxVal: 900_000_000 }, [1], '#,##0.00');
  const [region, legend] = ['path.region', '#MAP1_paint_cuts'].map((part) =>
    document.querySelector(part)?.getBoundingClientRect(),
  );
  expect(region?.top).toBeGreaterThan((legend?.bottom ?? 0) - 2);
  expect(region?.bottom).toBeLessThanOrEqual(paint.getBoundingClientRect().bottom + 1);
});

test('what a page switches off by "0" is off', () => {
  const off: object = { bVerCortes: '0', sync: '0' };
  const { legend } = draw({ cuts: 2, dMaxVal: 5, ...off }, [1]);
  expect([legend, document.getElementById('MAP1_imgClear')?.style.visibility]).toEqual([[], '']);
});

test('an icon takes the filter of the map back, once, however often that was drawn', () => {
  let removed = 0;
  const RemoveFilterOnMap = () => removed++;
  for (let times = 0; times < 2; times++) draw({ sync: true, RemoveFilterOnMap }, [1]);
  document.getElementById('MAP1_imgClear')?.click();
  expect([removed, document.getElementById('MAP1_imgClear')?.style.visibility]).toEqual([1, 'inherit']);
});

test('what fails leaves the rest of the dashboard alone', () => {
  expect(new clsMapRegion().getImage('oMAP9')).toBeUndefined();
});
