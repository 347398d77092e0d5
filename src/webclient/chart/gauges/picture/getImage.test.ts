import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../../page';
import { drawing } from '../../../../surroundings/drawing/drawing';
import type { DrawnChart, PointRecord } from '../../../../surroundings/drawing/surface';
import { drawGauge } from '../drawGauge';
import { oGauge } from '../gauge';
import { writeNeedle } from '../needle';

beforeEach(() => {
  Object.assign(page, { gsNoDataMsg: 'No data', bIsWDScs: 1, oGauges: {} });
  const layers = ['gaugeAlarms_1', 'gaugeScale_1'].map(
    (id) => `<div id="${id}" style="width:200px;height:200px"></div>`,
  );
  document.body.innerHTML = `<div id="GAU1">${layers.join('')}</div>`;
});

interface Shown {
  values?: readonly number[];
  hidden?: readonly number[];
  mask?: string;
  bands?: string;
  settings?: Partial<oGauge>;
}

function draw({ values = [], hidden = [], mask: format = '', bands = '', settings }: Shown): {
  ring: DrawnChart;
  scale: DrawnChart;
} {
  const look = { index: 1, height: 200, bMedidor: true };
  const gauge = Object.assign(new oGauge(), look, settings);
  const needles = values.map((value, at) => {
    const tooltip = `<b>N${at + 1}</b><br>${value}<br>May`;
    const needle = { name: '', format, tooltip, color: 255, value, id: `Needle${at + 1}`, key: 11 + at };
    return writeNeedle({ ...needle, isVisible: !hidden.includes(at) });
  });
  gauge.setNeedles(needles.join('°'), true);
  gauge.setAlarms(bands);
  page.oGauges = { GAU1: gauge };
  expect(drawGauge('GAU1')).toBe(true);
  const ring = drawing.chartIn('gaugeAlarms_1');
  const scale = drawing.chartIn('gaugeScale_1');
  if (!ring || !scale) throw new Error('The gauge was not drawn.');
  return { ring, scale };
}

const labels = ({ scale }: ReturnType<typeof draw>) => scale.yAxis[0]?.ticks.map(({ text }) => text);
const needles = ({ scale }: ReturnType<typeof draw>) => scale.series[0]?.points.map(({ y }) => y);

test('a scale reaches beyond its needles, in numbers that stay short', () => {
  const fixed = { bMaxCalculado: false };
  const cases: [shown: Shown, labels: string[], needles: number[]][] = [
    [{ values: [17000] }, ['0', '5', '10', '15', '20'], [17]],
    [{ values: [0] }, ['0.00', '1.00', '2.00', '3.00', '4.00'], [0]],
    [{ values: [50, 200], settings: { ...fixed, max: 100 } }, ['0', '25', '50', '75', '100'], [50]],
    [{ values: [200, 50], settings: { bMedidor: false } }, ['0', '25%', '50%', '75%', '100%'], [25]],
    [{ values: [50], settings: { ...fixed, max: 100, Style: 360 } }, ['0', '25', '50', '75', '0'], [50]],
    [{ values: [7], settings: { ...fixed, max: 10, numSep: 3, chartEngine: 2 } }, ['0', '3', '7', '10'], [7]],
    [{ values: [7.3], settings: { iPorcInc: 0 } }, ['0', '2', '4', '6', '8'], [7.3]],
    [{ values: [50], settings: { ...fixed, numSep: 0 } }, ['0', '100'], []],
    [{ values: [1234], settings: { chartEngine: 2 } }, ['0.00', '0.35', '0.70', '1.05', '1.40'], [1.234]],
    [{ values: [0.8, 0.2], mask: '#0.00%', settings: { bMedidor: false } }, ['0', '25%', '50%', '75%', '100%'], [0.25]],
  ];
  for (const [shown, expectedLabels, expectedNeedles] of cases) {
    const drawn = draw(shown);
    expect([labels(drawn), needles(drawn)]).toEqual([expectedLabels, expectedNeedles]);
  }
});

test('numbers outside a scale are whole, and beside the ring, which makes room for them', () => {
  const look = { factorSize: 'outside', font: 'calibri|16|0|-1|0|F|', bMedidor: false, Style: 360 };
  const { ring, scale } = draw({ values: [10, 43_000], settings: { ...look, max: 430_000, bMaxCalculado: false } });
  const [, right, , left] = scale.yAxis[0]?.ticks.map(({ box }) => box) ?? [];
  if (!left || !right) throw new Error('The scale has no numbers.');
  const { outer = 0 } = ring.series[0]?.ring ?? {};
  const edges = [left.x, left.x + left.width, 100 - outer / 2, 100 + outer / 2, right.x, right.x + right.width, 200];
  expect(edges).toEqual(edges.toSorted((one, other) => one - other));
  expect(edges[0]).toBeGreaterThanOrEqual(0);
});

test('numbers never lie on each other: every second one shows, or those that find room', () => {
  const look = { factorSize: 'outside', bMaxCalculado: false, Style: 180, font: 'calibri|16|0|-1|0|F|' };
  const shown = (numSep: number, max: number) =>
    labels(draw({ values: [max], settings: { ...look, numSep, max } }))?.filter(Boolean);
  expect(shown(10, 800_000)).toEqual(['0', '160', '320', '480', '640', '800']);
  expect(shown(5, 800_000_000_000)).toEqual(['0', '160,000', '320,000', '640,000', '800,000']);
});

test('missing data are said, and a value of 0 has its needle', () => {
  const cases: [shown: Shown, title: string | undefined, needles: number][] = [
    [{ values: [0], hidden: [0] }, 'No data', 0],
    [{ values: [0] }, undefined, 1],
    [{ values: [0, 50], hidden: [0], settings: { bMedidor: false } }, 'No data', 0],
    [{ values: [5000] }, 'x1K', 1],
  ];
  for (const [shown, title, count] of cases) {
    const drawn = draw(shown);
    expect([drawn.scale.title?.text, needles(drawn)?.length]).toEqual([title, count]);
  }
});

test('the ring shows the bands where their values lie', () => {
  const scale100 = { bMaxCalculado: false, max: 100 };
  const bad = 'Bad@@#ff0000@50@<';
  const cases: [shown: Shown, parts: [width: number, colour: string][]][] = [
    [
      { bands: `${bad}°Good@@#00ff00@80@>=°Target@@#0000ff@65@=` },
      [
        [50, '#ff0000'],
        [15, 'transparent'],
        [1, '#0000ff'],
        [15, 'transparent'],
        [20, '#00ff00'],
        [101, 'transparent'],
      ],
    ],
    // a mark for a single value counts less than a band before it
    [
      { bands: `${bad}°Target@@#0000ff@30@=` },
      [
        [50, '#ff0000'],
        [50, 'transparent'],
        [100, 'transparent'],
      ],
    ],
    [
      { bands: `Target@@#0000ff@30@=°${bad}` },
      [
        [30, '#ff0000'],
        [1, '#0000ff'],
        [20, '#ff0000'],
        [50, 'transparent'],
        [101, 'transparent'],
      ],
    ],
    [
      { bands: 'Off@@#ff0000@50@<>', settings: { Style: 360 } },
      [
        [50, '#ff0000'],
        [0, 'transparent'],
        [50, '#ff0000'],
      ],
    ],
    [
      { bands: 'Low@@#ff0000@-5@>=°Never@@#00ff00@20@<', settings: { Style: 270 } },
      [
        [100, '#ff0000'],
        [33, 'transparent'],
      ],
    ],
    [
      { bands: 'Low@@#ff0000@30@<', settings: { min: -50, max: 50 } },
      [
        [80, '#ff0000'],
        [20, 'transparent'],
        [100, 'transparent'],
      ],
    ],
    // what finds no room left changes nothing
    [
      { bands: `${bad}°Good@@#00ff00@50@>°Late@@#0000ff@20@>` },
      [
        [50, '#ff0000'],
        [0, 'transparent'],
        [50, '#00ff00'],
        [100, 'transparent'],
      ],
    ],
    [{ bands: bad, settings: { bHideAlarmsTmp: true } }, []],
    // a scale up to 2,000 % is written in thousands
    [
      { values: [200, 50], bands: 'Good@@#00ff00@2000@>=', settings: { bMedidor: false, max: 2000 } },
      [
        [1, 'transparent'],
        [1, '#00ff00'],
        [2, 'transparent'],
      ],
    ],
    [
      { values: [0.2], bands: 'Target@@#0000ff@0.5@=°All@@#ff0000@0@>=', settings: { max: 1 } },
      [
        [0.5, '#ff0000'],
        [0.05, '#0000ff'],
        [0.5, '#ff0000'],
        [1.05, 'transparent'],
      ],
    ],
  ];
  for (const [shown, parts] of cases) {
    const { ring } = draw({ values: [10], ...shown, settings: { ...scale100, ...shown.settings } });
    const drawn = ring.series[0]?.points.map(({ y, data }) => [y, (data as PointRecord).color]);
    expect(drawn).toEqual(parts.map(([width, colour]) => [expect.closeTo(width, width > 2 ? -0.3 : 2), colour]));
  }
});

test('needles have the colours of their columns, and are compared with the one that stands for all', () => {
  const texts = (shown: Shown) =>
    draw(shown).scale.series[0]?.points.map(({ data }) => {
      const { color, needle } = data as PointRecord;
      return [color, needle?.tooltip];
    });
  expect(texts({ values: [30, 40], settings: { NeedleColors: '65280|255*0|37' } })).toEqual([
    ['rgba(0,255,0,0.5)', '<b>N1</b><br>30<br>May'],
  ]);
  expect(texts({ values: [200, 50], settings: { bMedidor: false } })).toEqual([
    ['rgba(255,0,0,0.5)', '<b>N2</b> (50) Vs <b>N1</b> (200)<br>May / May<br>25.0%'],
  ]);
  const ofMeter = { iIndicadorMax: 11, bIgnoreAjustMaxMin: true, max: 2000 };
  expect(texts({ values: [2000, 500], settings: ofMeter })).toEqual([
    ['rgba(255,0,0,0.5)', '<b>N2</b> (500) Vs <b>N1</b> (2000)<br>May / May<br>25.0%'],
  ]);
  expect(texts({ values: [200, 50], settings: { chartEngine: 2, iIndicadorMax: 11 } })).toEqual([
    ['rgba(255,0,0,0.5)', '<b>N2</b><br>50<br>May<br> Vs <br><b>N1</b><br>200<br>May<br>25.0%'],
  ]);
});
