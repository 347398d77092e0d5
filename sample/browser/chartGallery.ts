/** The gallery of charts: draws every kind with the numbers of the business. */
import { drawing } from '../../src/surroundings/drawing/drawing';
import type { DrawnChart } from '../../src/surroundings/drawing/surface';
import { addNeighbours } from '../../src/webclient/chart/neighbours/neighbours';
import { makeHighChart } from '../../src/webclient/chart/options/chartOptions';
import { barCharts } from './barCharts';
import { closerCharts } from './closerCharts';
import { deepCharts } from './deepCharts';
import { dials } from './dials';
import { pointCharts } from './pointCharts';
import { savedCharts } from './savedCharts';
import { type Example, tooltipWith } from './settings';
import { shareCharts } from './shareCharts';

/**
 * The keys become the headings, and their order here is the order on the page.
 */
const groups: Record<string, readonly Example[]> = {
  'Bars, lines and areas': barCharts,
  Shares: shareCharts,
  'Points and steps': pointCharts,
  'Looking closer': closerCharts,
  'With depth': deepCharts,
  Dials: dials,
};

/**
 * Top, right, bottom and left, for examples that bring no margin of their own.
 */
const MARGIN = [34, 12, 26, 46] as const;

for (const [title, examples] of Object.entries(groups)) {
  const cards = addGroup(title);
  for (const example of examples) {
    const home = addCard(cards, example);
    // The card is already in the page at this point, so its width can be measured and handed to
    // the example.
    const spec = example.chart(home.clientWidth);
    // Later entries win: an example may override type, margin and animation, but not the element
    // that it is drawn into.
    const chart = { type: 'column', margin: MARGIN, animation: true, ...spec.chart, renderTo: home.id } as const;
    const drawn = drawing.draw({ tooltip: tooltipWith(), ...spec, chart }, makeRoomForLegend);
    // Comes after the drawing because it works on the finished chart, for instance to put a second
    // one below it.
    example.also?.(drawn);
  }
}

/** On a phone the legend has more rows. */
function makeRoomForLegend(chart: DrawnChart): void {
  const [top = 0, right = 0, bottom = 0, left = 0] = chart.spec.chart.margin ?? [];
  // A legend that begins within the top margin needs its height and 12 more: 30 high needs 42 and
  // widens a margin of 34, while 20 high needs 32 and changes nothing. A legend further down asks
  // for 0.
  const needed = chart.legend && chart.legend.y < top ? chart.legend.height + 12 : 0;
  if (needed > top) chart.update({ margin: [needed, right, bottom, left] });
}

const cards = addGroup('As dashboards keep them');
for (const { packet, ...about } of savedCharts) {
  const home = addCard(cards, about);
  // Saved charts begin with an empty place, 0,0,0,0. It is replaced by the measured size, such as
  // 0,0,400,300, before the options are made.
  const place = `0,0,${home.clientWidth},${home.clientHeight}`;
  const srcChartGUI = packet.srcChartGUI.replace(/^0,0,0,0/, place);
  drawing.draw(makeHighChart({ ...packet, srcChartGUI }, home.id), addNeighbours);
}

function addGroup(title: string): HTMLElement {
  const cards = element('div', 'charts');
  document.getElementById('gallery')?.append(element('h2', '', title), cards);
  return cards;
}

/** Returns the element for its chart. */
function addCard(
  cards: HTMLElement,
  { title, about, isWide }: Pick<Example, 'title' | 'about' | 'isWide'>,
): HTMLElement {
  const card = element('section', isWide ? 'wide' : '');
  const home = element('div', 'chart');
  // The title serves as the id by which a chart is found again, so titles must differ across the
  // whole gallery.
  home.id = title;
  card.append(element('h3', '', title), element('p', '', about), home);
  cards.append(card);
  return home;
}

function element(name: string, className: string, text = ''): HTMLElement {
  const created = document.createElement(name);
  created.className = className;
  created.textContent = text;
  return created;
}
