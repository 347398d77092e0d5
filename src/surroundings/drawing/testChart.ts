import { drawing } from './drawing';
import type { Box, ChartSettings, ChartSpec, DrawnChart, DrawnText } from './surface';

type Described = Omit<ChartSpec, 'chart'> & { chart?: Partial<ChartSettings> };

/** Draws a chart whose plot is 400 pixels wide and 300 high, with 50 around it. */
export function drawTestChart({ chart, ...spec }: Described, created?: (chart: DrawnChart) => void): DrawnChart {
  document.body.innerHTML = '<div id="D1" style="width:500px;height:400px"></div>';
  const settings = { renderTo: 'D1', type: 'column', margin: [50, 50, 50, 50], ...chart } as const;
  return drawing.draw({ ...spec, chart: settings }, created);
}

export const paintedTexts = (selector = 'text') =>
  [...document.querySelectorAll(`#D1 ${selector}`)].map(({ textContent }) => textContent);

/** Texts along axes and at points that the edge cuts, and those at points that lie on the texts of an axis. */
export function spoiltTexts({ width, height, plot, xAxis, yAxis, series, totals }: DrawnChart): string[] {
  const labels = series.flatMap(({ points }) => points.flatMap(({ label }) => label ?? []));
  const atPoints = [...totals, ...labels].map((text) => [text.text, lettersOf(text, plot)] as const);
  const ofAxes = [xAxis, ...yAxis].flatMap(({ ticks }) => ticks.map((tick) => [tick.text, lettersOf(tick)] as const));
  const isWhole = (box: Box) => isBetween(box.x, box.width, width) && isBetween(box.y, box.height, height);
  const isOnAxis = (one: Box) =>
    ofAxes.some(
      ([, other]) => meet(one.x, one.width, other.x, other.width) && meet(one.y, one.height, other.y, other.height),
    );
  const spoilt = [
    ...ofAxes.filter(([, box]) => !isWhole(box)),
    ...atPoints.filter(([, box]) => !isWhole(box) || isOnAxis(box)),
  ];
  return spoilt.map(([text]) => text);
}

/** Lines are higher than their letters. */
function lettersOf({ box, rotation }: DrawnText, { x, y } = { x: 0, y: 0 }): Box {
  const [aside, down] = rotation % 180 === 0 ? [0, 0.25 * box.height] : [0.25 * box.width, 0];
  return { x: x + box.x + aside, y: y + box.y + down, width: box.width - 2 * aside, height: box.height - 2 * down };
}

function isBetween(start: number, length: number, end: number): boolean {
  return start > -1 && start + length < end + 1;
}

function meet(one: number, length: number, other: number, otherLength: number): boolean {
  return one + length > other + 1 && other + otherLength > one + 1;
}
