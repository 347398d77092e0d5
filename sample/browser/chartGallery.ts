/** The gallery of charts: draws every kind with the numbers of the business. */
import { drawing } from '../../src/surroundings/drawing/drawing';
import type { DrawnChart } from '../../src/surroundings/drawing/surface';
import { barCharts } from './barCharts';
import { closerCharts } from './closerCharts';
import { deepCharts } from './deepCharts';
import { dials } from './dials';
import { pointCharts } from './pointCharts';
import { type Example, tooltipWith } from './settings';
import { shareCharts } from './shareCharts';

const groups: Record<string, readonly Example[]> = {
  'Bars, lines and areas': barCharts,
  Shares: shareCharts,
  'Points and steps': pointCharts,
  'Looking closer': closerCharts,
  'With depth': deepCharts,
  Dials: dials,
};

const MARGIN = [34, 12, 26, 46] as const;

for (const [title, examples] of Object.entries(groups)) {
  const cards = element('div', 'charts');
  document.getElementById('gallery')?.append(element('h2', '', title), cards);
  for (const example of examples) {
    const card = element('section', example.isWide ? 'wide' : '');
    const home = element('div', 'chart');
    home.id = example.title;
    card.append(element('h3', '', example.title), element('p', '', example.about), home);
    cards.append(card);
    const spec = example.chart(home.clientWidth);
    const chart = { type: 'column', margin: MARGIN, animation: true, ...spec.chart, renderTo: home.id } as const;
    const drawn = drawing.draw({ tooltip: tooltipWith(), ...spec, chart }, makeRoomForLegend);
    example.also?.(drawn);
  }
}

/** On a phone the legend has more rows. */
function makeRoomForLegend(chart: DrawnChart): void {
  const [top = 0, right = 0, bottom = 0, left = 0] = chart.spec.chart.margin ?? [];
  const needed = chart.legend && chart.legend.y < top ? chart.legend.height + 12 : 0;
  if (needed > top) chart.update({ margin: [needed, right, bottom, left] });
}

function element(name: string, className: string, text = ''): HTMLElement {
  const created = document.createElement(name);
  created.className = className;
  created.textContent = text;
  return created;
}
