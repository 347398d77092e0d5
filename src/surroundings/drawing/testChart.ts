import { drawing } from './drawing';
import type { ChartSettings, ChartSpec, DrawnChart } from './surface';

type Described = Omit<ChartSpec, 'chart'> & { chart?: Partial<ChartSettings> };

/** Draws a chart whose plot is 400 pixels wide and 300 high, with 50 around it. */
export function drawTestChart({ chart, ...spec }: Described, created?: (chart: DrawnChart) => void): DrawnChart {
  document.body.innerHTML = '<div id="D1" style="width:500px;height:400px"></div>';
  const settings = { renderTo: 'D1', type: 'column', margin: [50, 50, 50, 50], ...chart } as const;
  return drawing.draw({ ...spec, chart: settings }, created);
}

export const paintedTexts = (selector = 'text') =>
  [...document.querySelectorAll(`#D1 ${selector}`)].map(({ textContent }) => textContent);
