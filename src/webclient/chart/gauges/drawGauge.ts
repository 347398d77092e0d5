import { page } from '../../../page';
import { drawing } from '../../../surroundings/drawing/drawing';
import { plain } from '../../../surroundings/drawing/paint';
import type { DrawnChart, DrawnText } from '../../../surroundings/drawing/surface';
import { meet } from '../../../surroundings/drawing/texts/wholeTexts';
import { attempt } from '../../common/attempt';
import { markPainted } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import '../model/drawingState';
import { placePreview } from '../requests/placing';
import { isHalfCircle, type oGauge } from './gauge';
import { addLayers, IN_CELL, sizeLayers } from './layers';

/** False when there is no such gauge, no place for it, or nothing to draw of it. */
export function drawGauge(id: string): boolean {
  const gauge = page.oGauges[id];
  const home = gauge && (homeInCell(id, gauge) ?? GetElementWithId(id));
  if (!home || !draw(gauge, home)) return false;
  const { classList } = home;
  if (gauge.border === 'none') classList.remove('GraphicsShadow');
  else if (classList.length === 0) classList.add('GraphicsShadow');
  markPainted(id);
  return true;
}

/** Where nobody sees it, for the picture of a template. */
export function drawGaugePreview(id: string): boolean {
  const gauge = page.oGauges[id];
  if (!gauge) return false;
  const home = placePreview(`ktmpl_${id}`, `0,0,${gauge.width},${gauge.height}`);
  beginPreview(home, gauge);
  return draw(gauge, home);
}

/** Whatever the element showed before goes. So far the layers stand from its edge. */
function beginPreview(home: HTMLElement, gauge: oGauge): void {
  home.replaceChildren();
  addLayers(home, gauge, home.style.width, '2px');
}

interface Asked {
  srcChartGUI?: string;
  gauge_id?: string;
}

/** For pages that draw into it themselves: gets the element of a gauge ready, or the one that nobody sees for a preview. */
export function checkDinamicDiv({ srcChartGUI = '', gauge_id = '' }: Asked, EASOption: string, indexDIV: string): void {
  attempt({
    checkDinamicDiv() {
      if (!/^(CHART_DYNAMIC|GAUGE_DYNAMIC|Gauge)$/.test(EASOption)) return;
      const home = EASOption === 'Gauge' ? GetElementWithId(indexDIV) : placePreview(indexDIV, srcChartGUI);
      page.divChart = home;
      const gauge = EASOption === 'CHART_DYNAMIC' ? undefined : page.oGauges[gauge_id];
      if (!gauge || !home) return;
      if (EASOption === 'GAUGE_DYNAMIC') beginPreview(home, gauge);
      sizeLayers(gauge, home);
    },
  });
}

/** "GAUGE_TD1_R5_C3" stands in the cell with the element "TD1_R5_C3". */
function homeInCell(id: string, gauge: oGauge): HTMLElement | null {
  const [, table, cell] = /^GAUGE_(.+)_(R\d+_C.+)$/.exec(id) ?? [];
  const home = cell === undefined ? null : GetElementWithId(`${table}_${cell}`);
  if (!home || cell === undefined) return null;
  gauge.index = cell;
  Object.assign(home.style, { position: 'relative', margin: 'auto', width: IN_CELL });
  return home;
}

function draw(gauge: oGauge, home: HTMLElement): boolean {
  addLayers(home, gauge);
  sizeLayers(gauge, home);
  const component = GetElementWithId(`GAU${gauge.index}`);
  const background = gauge.bTransparent ? '' : plain(decimalColorToHTMLcolor_HC(gauge.bgColor));
  if (component) component.style.background = background;
  const [ring, scale] = gauge.getImage() ?? [];
  if (!ring || !scale) return false;
  if (GetElementWithId(ring.chart.renderTo)) drawing.draw(ring);
  drawing.draw(scale, (chart) => {
    if (isHalfCircle(gauge)) setDownEnds(chart);
    thinOut(chart.yAxis[0]?.ticks ?? []);
  });
  return true;
}

/** Beside a number there is at least so much room, in pixels. */
const BETWEEN = 4;

/** Numbers never lie on each other: where there are too many, every second one shows, or whichever find room. */
function thinOut(numbers: readonly DrawnText[]): void {
  const parts = numbers.length - 1;
  const steps = numbers.map((_, at) => at + 1).filter((step) => step < parts && parts % step === 0);
  const even = steps.map((step) => numbers.filter((_, at) => at % step === 0));
  const shown = even.find((some) => withRoom(some).length === some.length) ?? withRoom(numbers);
  for (const number of numbers) if (!shown.includes(number)) number.change({ text: '' });
}

/** The ends tell most: from there to the middle, each stays that finds room. Around a full circle they are the same. */
function withRoom(numbers: readonly DrawnText[]): DrawnText[] {
  const fromEnds = numbers.flatMap((_, at) => numbers.at(at % 2 === 0 ? at / 2 : -(at + 1) / 2) ?? []);
  const staying: DrawnText[] = [];
  for (const number of fromEnds) {
    const { x, width, ...others } = number.letters;
    const taken = { x: x - BETWEEN, width: width + 2 * BETWEEN, ...others };
    if (!staying.some(({ text, letters }) => text !== number.text && meet(letters, taken))) staying.push(number);
  }
  return staying;
}

/** The first and the last number of a half circle stand below its ends, one opposite the other. */
function setDownEnds({ yAxis, width, height }: DrawnChart): void {
  const ticks = yAxis[0]?.ticks ?? [];
  const first = ticks[0];
  const last = ticks.at(-1);
  if (!first || !last || first === last) return;
  const y = height / 2 - 12;
  const away = Math.max(last.x - width / 2, width / 2 - first.x);
  const placeOf = (text: DrawnText) => Math.min(away, (width - text.width) / 2);
  first.change({ x: width / 2 - placeOf(first), y });
  last.change({ x: width / 2 + placeOf(last), y });
}
