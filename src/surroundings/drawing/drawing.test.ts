import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { drawing } from './drawing';
import type { DataLabelSettings, DrawnChart, SeriesSpec, TickInfo } from './surface';
import { drawTestChart, paintedTexts, spoiltTexts } from './testChart';

const upTo200 = { min: 0, max: 200, tickInterval: 50 };

test('a chart can be read and changed before it is painted, and what was moved stands there', () => {
  const chart = drawTestChart(
    {
      xAxis: { categories: ['Tea', 'Coffee'] },
      series: [{ name: 'Amount', data: [20, 150], dataLabels: { enabled: true } }],
    },
    (created) => {
      const [axis] = created.yAxis;
      expect([axis?.dataMin, axis?.dataMax]).toEqual([0, 150]);
      axis?.update(upTo200);
      const place = 300 - (axis?.toPixels(50) ?? 0);
      for (const { label } of created.series[0]?.points ?? []) label?.change({ y: place });
      expect(document.querySelector('#D1 svg')).toBeNull();
    },
  );
  const labels = [...document.querySelectorAll('#D1 .chartLabels text')];
  expect(labels.map((label) => [label.textContent, label.getAttribute('y')])).toEqual([
    ['20', '225'],
    ['150', '225'],
  ]);
  expect(chart.xAxis.toValue(300)).toBe(1);
  expect(drawing.chartIn('D1')).toBe(chart);
});

test('changes after the drawing are painted together', async () => {
  const chart = drawTestChart({ yAxis: [upTo200], series: [{ name: 'Amount', data: [20] }], title: { text: 'Sales' } });
  chart.title?.change({ text: 'Sales of the year' });
  chart.yAxis[0]?.update({ max: 100 });
  await Promise.resolve();
  expect(paintedTexts()).toEqual(['0', '50', '100', 'Sales of the year']);
});

test('0 has a label, whichever other values have none, but is never the only one', () => {
  const series = [{ name: 'Amount', data: [20] }];
  drawTestChart({ yAxis: [{ min: -50, max: 1250, tickInterval: 50 }], series });
  expect(paintedTexts().slice(0, 3)).toEqual(['0', '100', '200']);
  const labels = { text: ({ value }: TickInfo) => `${value} units in all of our shops at home and abroad` };
  const { yAxis } = drawTestChart({
    chart: { type: 'bar' },
    yAxis: [{ min: -50, max: 50, tickInterval: 50, labels }],
    series,
  });
  expect(yAxis[0]?.ticks.map(({ text }) => Number.parseInt(text, 10))).toEqual([-50, 50]);
});

test('titles are formatted by their markup, which does nothing else', () => {
  const text =
    'Tea &amp; <b>coffee</b><br><span style="color:red" onclick="alert()">R&D</span><script>alert()</script> &lt;b>';
  drawTestChart({ yAxis: [upTo200], series: [], title: { text }, sideTitles: { left: { text, distance: 20 } } });
  const titles = [...document.querySelectorAll('#D1 [id^=mainTitle] text, #D1 [id^=leftTitle] text')];
  expect(titles.map(({ textContent }) => textContent)).toEqual(Array(2).fill('Tea & coffeeR&D <b>'));
  const looks = [...(titles[0]?.querySelectorAll('tspan tspan') ?? [])].map((part) => {
    return `${part.textContent} ${part.getAttribute('font-weight') ?? part.getAttribute('fill')}`;
  });
  expect(looks).toEqual(['coffee bold', 'R&D red']);
  expect(document.querySelector('#D1 script, #D1 [onclick]')).toBeNull();
});

test('months below a chart break alike, though some would fit on one line', () => {
  const labels = { whenTooWide: 'break' as const };
  const names = ['Ill 2023', 'Wow 2023', 'Ill 2024'];
  const categories = Array.from({ length: 9 }, (_, at) => names[at % 3] ?? '');
  drawTestChart({ xAxis: { categories, labels }, yAxis: [upTo200], series: [{ name: 'Amount', data: [20] }] });
  const months = [...document.querySelectorAll('#D1 text')].filter(({ textContent }) => textContent?.includes('20'));
  expect(new Set(months.slice(0, 9).map(({ childElementCount }) => childElementCount))).toEqual(new Set([2]));
});

test('a title over a plot at one side stays inside the chart', () => {
  const title = { text: 'Units by customer group', x: 220 };
  const { title: drawn, container } = drawTestChart({ yAxis: [upTo200], series: [], title });
  const { x = 0, width = 0 } = drawn?.box ?? {};
  expect(x + width).toBeCloseTo(container.clientWidth);
});

test('what stands at points leaves the title alone', () => {
  const dataLabels = { enabled: true, rotation: 270, text: () => 'a long text' };
  const totals = { enabled: true, rotation: 270, text: () => 'a long total' };
  const series = [
    { name: 'One', data: [195], stacking: 'normal' as const, dataLabels: { ...dataLabels, verticalAlign: 'top' } },
  ];
  const chart = drawTestChart({ yAxis: [{ ...upTo200, totals }], series, title: { text: 'Sales', y: 40 } });
  const { y = 0, height = 0 } = chart.title?.box ?? {};
  const tops = [chart.totals[0], chart.series[0]?.points[0]?.label].map((text) => 50 + (text?.box.y ?? 0));
  expect(Math.min(...tops)).toBeCloseTo(y + height);
});

// two pixels for each unit, and 0 at 200
test.each<[string, Partial<SeriesSpec>, number[], string]>([
  ['beside one another', {}, [30, 50], '140-200 100-200'],
  ['on one another, the last below', { stacking: 'normal' }, [30, 50], '100-200 40-100'],
  ['below 0 by themselves', { stacking: 'normal' }, [-15, 50, -10], '200-220 100-200 220-250'],
  ['as shares', { stacking: 'percent' }, [30, 90], '50-200 0-50'],
])('bars stand %s', (_, settings, values, painted) => {
  const series = values.map((value) => ({ name: 'One', data: [value], ...settings }));
  drawTestChart({ yAxis: [{ min: -50, max: 100 }], series });
  expect(paintedBars()).toBe(painted);
});

test('steps begin where the one before ended, and sums stand on 0', () => {
  const data = [{ y: 30 }, { y: 50 }, { y: -20 }, { y: 60, isSum: true }];
  drawTestChart({ yAxis: [{ min: -50, max: 100 }], series: [{ name: 'Amount', type: 'waterfall', data }] });
  expect(paintedBars()).toBe('140-200 40-140 40-80 80-200');
});

test('bars stand at values of their own, however far these reach', () => {
  const series = [3e6, 12e6].map((x) => ({ name: 'One', data: [{ x, y: 50 }] }));
  const { xAxis } = drawTestChart({ xAxis: { min: 0, max: 16e6 }, yAxis: [{ min: 0, max: 100 }], series });
  expect(xAxis.ticks.map(({ text }) => text)).toEqual(['0', '5000000', '10000000', '15000000']);
  const middles = [...document.querySelectorAll('#D1 .chartSeries path')].map((bar) => {
    const { x, width } = (bar as SVGPathElement).getBBox();
    return x + width / 2;
  });
  expect(middles).toEqual([75, 300]);
});

function paintedBars(): string {
  const bars = [...document.querySelectorAll('#D1 .chartSeries path')].map((bar) => bar.getAttribute('d') ?? '');
  return bars.map((outline) => outline.replace(/^M\d+ (\d+)H\d+V(\d+).*/, '$1-$2')).join(' ');
}

test('a donut tells its diameters, and takes another hole', () => {
  const { series } = drawTestChart({
    chart: { type: 'pie' },
    series: [
      {
        name: 'Amount',
        data: [
          { name: 'Tea', y: 1 },
          { name: 'Coffee', y: 3 },
        ],
        innerSize: '50%',
      },
    ],
  });
  expect(series[0]?.ring).toEqual({ outer: 300, inner: 150 });
  series[0]?.update({ innerSize: '60%' });
  expect(series[0]?.ring?.inner).toBeCloseTo(180);
  expect(series[0]?.points.map(({ percentage }) => percentage)).toEqual([25, 75]);
});

test('where a pie has too many names, its largest slices keep theirs', () => {
  const slices = Array.from({ length: 60 }, (_, at) => ({ name: `S${at}`, y: 60 - at }));
  const dataLabels = { enabled: true, text: ({ name }: { name: string }) => name };
  drawTestChart({ chart: { type: 'pie' }, series: [{ name: 'Amount', data: slices, dataLabels }] });
  const names = paintedTexts('.chartLabels text');
  expect(names).toContain('S0');
  expect(names).not.toContain('S59');
  const heights = [...document.querySelectorAll('#D1 .chartLabels text')].map((text) => Number(text.getAttribute('y')));
  expect([Math.min(...heights) >= 0, Math.max(...heights) <= 300]).toEqual([true, true]); // none leaves the plot
});

test('labels beside a pie never cover it; where those of a funnel are crowded, each has one line', () => {
  const data = Array.from({ length: 12 }, (_, at) => ({ name: `Region ${at}`, y: 12 + at }));
  const text = ({ name, y }: { name: string; y: number | null }) => `${name}\n${y}`;
  const series = [{ name: 'Amount', data, dataLabels: { enabled: true, distance: 5, text } }];
  const [pie] = drawTestChart({ chart: { type: 'pie' }, series }).series;
  const distances = (pie?.points ?? []).flatMap(({ label }) => {
    if (!label) return [];
    const { x, y, width, height } = label.box;
    return Math.hypot(Math.max(x - 200, 200 - x - width, 0), Math.max(y - 150, 150 - y - height, 0));
  });
  expect(Math.min(...distances)).toBeGreaterThan((pie?.ring?.outer ?? 0) / 2);
  drawTestChart({ chart: { type: 'funnel' }, series });
  expect(paintedTexts('.chartLabels text')).toEqual(data.map(({ name, y }) => `${name}  ${y}`));
});

test('labels below bars never stand in the names; where those in columns are too wide, not every column has one', () => {
  const draw = (settings: Partial<SeriesSpec>) => {
    const categories = Array.from({ length: 10 }, (_, at) => `Day ${at}`);
    const data = categories.map((_, at) => (at === 0 ? -200 : -100));
    const dataLabels = { enabled: true, text: () => 'one hundred' };
    const series = [{ name: 'Amount', data, dataLabels, ...settings }];
    return drawTestChart({ xAxis: { categories }, yAxis: [{ min: -200, max: 200 }], series }).series[0]?.points ?? [];
  };
  const [lowest, second] = draw({}).map(({ label }) => label?.y ?? 0);
  expect([lowest, second]).toEqual([expect.toSatisfy((y) => y < 150), expect.toSatisfy((y) => y > 225)]);
  expect(draw({ stacking: 'normal' }).map(({ label }) => Boolean(label))).toEqual(
    Array.from({ length: 10 }, (_, at) => at % 2 === 0),
  );
});

test.each<[string, DataLabelSettings, number[]]>([
  ['beside the longest of lying bars', {}, [-562_876, 9_000_000, 1]],
  ['turned above columns', { rotation: 270 }, [8_999_999, 7_000_000]],
  ['moved out of sight', { x: 900, y: -900 }, [5, 8_000_000]],
])('texts are whole, and leave those of the axes alone: %s', (name, settings, data) => {
  const dataLabels = { enabled: true, text: ({ y }: { y: number | null }) => `about ${y} euros`, ...settings };
  const categories = data.map((_, at) => `Comunidad ${at}`);
  const type = name.includes('lying') ? 'bar' : 'column';
  const series = [{ name: 'Amount', data, dataLabels }];
  const chart = drawTestChart({ chart: { type, margin: [4, 4, 20, 60] }, xAxis: { categories }, series });
  expect(spoiltTexts(chart)).toEqual([]);
});

test('where a line begins at the tip of a bar, its text stands above that of the bar, or that moves down', () => {
  for (const tip of [100, 199]) {
    const dataLabels = { enabled: true, text: () => 'text' };
    const line = {
      name: 'Share',
      type: 'line',
      data: [tip],
      dataLabels: { ...dataLabels, isAboveOthers: true },
    } as const;
    const spec = { chart: { margin: [10, 50, 50, 50] }, yAxis: [upTo200] } as const;
    const { series } = drawTestChart({ ...spec, series: [{ name: 'Amount', data: [tip], dataLabels }, line] });
    const [lower, upper] = series.map(({ points }) => points[0]?.label);
    expect([upper?.y ?? 0, (lower?.y ?? 0) - (upper?.y ?? 0)]).toEqual([
      expect.toSatisfy((y) => y > -5),
      expect.toSatisfy((y) => y > 8),
    ]);
  }
});

test('a chart without a size has the usual one, and a hidden one fills its place once it shows', async () => {
  document.body.innerHTML =
    '<div id="D1" style="width:500px"></div><div style="height:200px;display:none"><div id="D2" style="height:100%"></div></div>';
  const [open, hidden] = ['D1', 'D2'].map((renderTo) => drawing.draw({ chart: { renderTo }, series: [] }));
  expect([open?.width, open?.height, hidden?.height]).toEqual([500, 370, 370]);
  const place = hidden?.element.parentElement;
  if (place) place.style.display = '';
  await expect.poll(() => hidden?.height).toBe(200);
  expect([hidden?.width, open?.height]).toEqual([hidden?.element.clientWidth, 370]);
});

test('needles point to their values', () => {
  const { series } = drawTestChart({
    chart: { type: 'gauge', dial: { startAngle: -90, endAngle: 90 } },
    yAxis: [{ min: 0, max: 100 }],
    series: [{ name: 'Reached', data: [0, 50, 100] }],
  });
  const tips = series[0]?.points.map(({ place }) => place && [Math.sign(place.x - 200), Math.sign(place.y - 150)]);
  expect(tips).toEqual([
    [-1, 0],
    [0, -1],
    [1, 0],
  ]);
});

test('stacks have one total each, where they end', () => {
  const totals = { enabled: true, text: ({ stack, total }: { stack: string; total: number }) => `${stack}: ${total}` };
  const chart = drawTestChart({
    yAxis: [{ min: -50, max: 100, totals }],
    plot: { all: { stacking: 'normal' } },
    series: [
      [30, -10],
      [20, -5],
      [-10, null],
    ].map((data) => ({ name: 'One', stack: '1Y', data })),
  });
  expect(chart.totals.map(({ text, y }) => [text, y > 200])).toEqual([
    ['1Y: 40', false],
    ['1Y: -15', true],
  ]);
});

test('what a chart shows only a part of has its figures there, and none for what lies beyond', () => {
  const dataLabels = { enabled: true };
  const { series, totals } = drawTestChart({
    yAxis: [{ min: 100, max: 200, totals: { enabled: true } }],
    series: [
      [20, 150],
      [30, 30],
    ].map((data) => ({ name: 'One', stack: 'A', stacking: 'normal', data, dataLabels })),
  });
  const shown = [...totals, ...series.flatMap(({ points }) => points.flatMap(({ label }) => label ?? []))];
  expect(shown.map(({ text, y }) => [text, Math.round(y / 10) * 10])).toEqual([
    ['50', 290],
    ['180', 50],
    ['150', 180],
  ]);
});

test('the box of a turned text stands as it was turned', () => {
  const { xAxis } = drawTestChart({
    xAxis: { categories: ['Peppermint'], labels: { rotation: 270 } },
    series: [{ name: 'Amount', data: [1] }],
  });
  const { width = 0, box } = xAxis.ticks[0] ?? {};
  expect(width).toBeGreaterThan(40);
  expect(box?.height).toBeCloseTo(width);
  expect(box?.width).toBeLessThan(20);
});

test('a legend beside the plot begins another column rather than leaving the chart', () => {
  const series = Array.from({ length: 60 }, (_, at) => ({ name: `S${at}`, data: [1] }));
  const { legend } = drawTestChart({ series, legend: { layout: 'vertical', align: 'right', verticalAlign: 'top' } });
  expect(legend?.height).toBeLessThanOrEqual(400);
});

test.each([
  ['below the plot', { height: 60 }],
  ['beside the plot', { layout: 'vertical' }],
] as const)('a legend %s ends in how many more there are than have room', (_, legend) => {
  const series = Array.from({ length: 200 }, (_, at) => ({ name: `Customers ${at}`, data: [1] }));
  const chart = drawTestChart({ series, legend });
  const texts = paintedTexts('.chartSeriesLegend text');
  expect(texts.slice(0, -1)).toEqual(series.slice(0, texts.length - 1).map(({ name }) => name));
  expect(texts.at(-1)).toBe(`+${series.length - texts.length + 1}`);
  const behind = series.slice(texts.length - 1).map(({ name }) => name);
  expect(document.querySelector('.chartSeriesLegend title')?.textContent?.split('\n')).toEqual(behind);
  expect(chart.legend?.height).toBeLessThanOrEqual('height' in legend ? legend.height : chart.height);
});

test('a legend leaves half of the height also to a chart that has become lower', () => {
  const series = Array.from({ length: 200 }, (_, at) => ({ name: `Customers ${at}`, data: [1] }));
  const chart = drawTestChart({ series, legend: { height: 200 } });
  expect(chart.legend?.height).toBeGreaterThan(100);
  chart.resize(600, 160);
  expect(chart.legend?.height).toBeLessThanOrEqual(80);
});

test('in a narrower chart, a legend gets no higher than the room that was left for it', () => {
  const series = Array.from({ length: 12 }, (_, at) => ({ name: `Customers ${at}`, data: [1] }));
  const chart = drawTestChart({ series, legend: {} });
  const height = chart.legend?.height;
  // in between, fewer rows are enough
  for (const width of [300, 1200, 300]) chart.resize(width, 400);
  expect(chart.legend?.height).toBe(height);
});

test('texts from the data stay texts', () => {
  const name = '<img src="x" onerror="alert(1)">';
  drawTestChart({
    title: { text: name },
    legend: {},
    xAxis: { categories: [`Tea<br>${name}`] },
    series: [{ name, data: [1], color: '"><script>', dataLabels: { enabled: true, text: () => name } }],
  });
  expect(document.querySelector('#D1 :is(img, script)')).toBeNull();
  expect(paintedTexts('.chartLabels text')).toEqual([name]);
});

test('a pointer shows the point that it means, and a click on it is told', () => {
  const text = vi.fn(({ name, y }) => `<b>${name}</b> ${y}`);
  const pointClick = vi.fn();
  const chart = drawTestChart({
    xAxis: { categories: ['Tea', 'Coffee'] },
    yAxis: [{ min: 0, max: 100 }],
    series: [{ name: 'Amount', data: [20, 80] }],
    tooltip: { text },
    on: { pointClick },
  });
  point(chart, 'pointermove', 90, 20); // far above the first bar
  point(chart, 'click', 90, 20);
  expect(document.querySelector('#D1 .chartTooltip')?.textContent).toBe('Tea 20');
  expect(pointClick).not.toHaveBeenCalled();
  point(chart, 'click', 310, 200);
  expect(pointClick.mock.calls.map(([clicked]) => clicked)).toEqual([chart.series[0]?.points[1]]);
  chart.hideTooltip();
  expect(document.querySelector('#D1 .chartTooltip:popover-open')).toBeNull();
});

test('a chart that is taken as a whole takes clicks anywhere, also beside its plot', () => {
  const pointClick = vi.fn();
  const chart = drawTestChart({
    chart: { isWhollyClickable: true, margin: [0, 0, 10, 0] },
    yAxis: [{ min: 0, max: 100 }],
    series: [{ name: 'Amount', data: [20, 80] }],
    on: { pointClick },
  });
  point(chart, 'click', 90, 20);
  point(chart, 'click', 390, chart.plot.height + 5);
  expect(pointClick.mock.calls.map(([clicked]) => clicked)).toEqual(chart.series[0]?.points);
});

test('dragging tells what was selected, and zooms unless that was all', async () => {
  const select = vi.fn<() => boolean | undefined>(() => false);
  const chart = drawTestChart({
    chart: { zoom: 'xy' },
    xAxis: { categories: ['Tea', 'Coffee', 'Cocoa', 'Honey'] },
    yAxis: [{ min: 0, max: 100 }, {}],
    series: [
      { name: 'Amount', data: [20, 80, 30, 40] },
      { name: 'Units', data: [400, 1, 1, 1], yAxis: 1 },
    ],
    on: { select },
  });
  const drag = () => {
    point(chart, 'pointerdown', 100, 0);
    point(chart, 'pointermove', 300, 150);
    point(chart, 'pointerup', 300, 150);
  };
  drag();
  const [, coffee] = chart.series[0]?.points ?? [];
  expect(select).toHaveBeenCalledWith({ x: { min: 0.5, max: 2.5 }, y: { min: 50, max: 100 }, points: [coffee] }, chart);
  expect(chart.xAxis.max).toBe(3);
  select.mockReturnValue(undefined);
  drag();
  expect([chart.xAxis, ...chart.yAxis].map(({ min, max }) => [min, max])).toEqual([
    [1, 2],
    [50, 100],
    [250, 500],
  ]);
  await Promise.resolve();
  await userEvent.click(document.querySelector('#D1 button') as Element);
  expect([chart.xAxis.max, chart.yAxis[0]?.min]).toEqual([3, 0]);
});

/** Sends an event to this place in the plot. */
function point({ container }: DrawnChart, type: string, x: number, y: number): void {
  const { left, top } = container.getBoundingClientRect();
  const place = { clientX: left + 50 + x, clientY: top + 50 + y, pointerId: 1, pointerType: 'mouse', bubbles: true };
  container.dispatchEvent(new PointerEvent(type, place));
}

test('of areas that begin at the same axis none hides a lower one', () => {
  const colours = ['#000001', '#000002', '#000003'];
  const series = [
    [20, 30],
    [90, 150],
    [50, 10],
  ].map((data, at) => ({ name: `${at}`, data, color: colours[at] }));
  const fills = (stacking: 'normal' | null) => {
    drawTestChart({ chart: { type: 'area' }, yAxis: [upTo200], plot: { all: { stacking } }, series });
    const painted = [...document.querySelectorAll('#D1 .chartSeries path[fill-opacity]')];
    return painted.map((path) => path.getAttribute('fill')?.at(-1)).join('');
  };
  expect(fills(null)).toBe('231');
  expect(fills('normal')).toBe('321');
});
