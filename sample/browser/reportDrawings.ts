/** Draws the charts and gauges of a report with the client's own means, as the report has saved their looks. */

import { page } from '../../src/page';
import { drawing } from '../../src/surroundings/drawing/drawing';
import { oCG_SerieData } from '../../src/webclient/chart/data/seriesData';
import { getChartDefault } from '../../src/webclient/chart/definition/defaults';
import { read_MetaDataWizard } from '../../src/webclient/chart/definition/wizard/reading';
import { wizardSections, wizardTitles } from '../../src/webclient/chart/definition/wizard/settingsOrder';
import { drawGauge } from '../../src/webclient/chart/gauges/drawGauge';
import { oGauge } from '../../src/webclient/chart/gauges/gauge';
import { needleTooltip, writeNeedle } from '../../src/webclient/chart/gauges/needle';
import { BETWEEN_RECORDS, fieldsOf } from '../../src/webclient/chart/gauges/recordTexts';
import { addNeighbours } from '../../src/webclient/chart/neighbours/neighbours';
import { makeHighChart } from '../../src/webclient/chart/options/chartOptions';
import { decimalColorToHTMLcolor } from '../../src/webclient/common/colours/conversions';
import { formatNumber } from '../../src/webclient/common/masks/formatNumber';
import { withLooks } from '../../src/webclient/reports/charts/newChart';
import type { Drawing } from '../pages/reports/charts/plottedData';

/** Below the ends of a half circle, for their numbers. In pixels. */
const MARGIN = 30;
/** The height of the line that names the needles. */
const NAMES = 20;
const DRAWERS = { chart: drawChart, gauge: drawReportGauge };

// The position in the document makes the ids of the element and of its gauge, so that several
// drawings on a page don't collide.
for (const [at, home] of document.querySelectorAll<HTMLElement>('[data-drawing]').entries()) {
  const described = JSON.parse(home.dataset.drawing ?? '') as Drawing;
  home.id = `Drawing${at}`;
  // A drawing without series gets its id but stays empty.
  if (described.series.length > 0) DRAWERS[described.kind](home, described, at);
}

function drawChart(home: HTMLElement, { settings, names, series }: Drawing): void {
  const whole = withLooks(settings);
  // The steps below share this object: it is emptied first so that nothing of an earlier chart
  // remains, its colours are read after the wizard, and it is emptied again at the end.
  page.jsonChart = {};
  read_MetaDataWizard(whole);
  const colours = String(page.jsonChart.Colors ?? '');
  // The report's own colours go in front of those that were there, so they come first in the list.
  page.jsonChart.Colors = ownColours(whole) + colours;
  // A value that is null or undefined becomes an empty text and not a zero, so the point keeps its
  // place among the names.
  const data = series.map(({ name, format, values }) =>
    Object.assign(new oCG_SerieData(), {
      name,
      format,
      dataValues: values.map((value) => String(value ?? '')),
    })._strSave(),
  );
  // An element of 600 by 400 pixels gives "0,0,600,400", which replaces the zeros at the start of
  // the default definition. The element must have its size by now.
  const place = `0,0,${home.clientWidth},${home.clientHeight}`;
  const packet = {
    srcChartGUI: getChartDefault().replace(/^0,0,0,0/, place),
    srcChartData: data.join('&XWSSep&'),
    srcPoints: names.join('_XWSSep_'),
  };
  drawing.draw(makeHighChart(packet, home.id), addNeighbours);
  page.jsonChart = {};
}

/** Behind the titles, the fourth setting begins with them. */
function ownColours(settings: string): string {
  const { general } = wizardSections.read(settings);
  const { top, right, bottom, left } = wizardTitles.read(general);
  // The titles are written again only to learn their length. The cut is right as long as writing
  // gives as many characters as were read.
  const behind = general.slice(wizardTitles.write({ top, right, bottom, left }).length);
  // Of "a_b_c_X|UserColors|Y" this keeps "X". With fewer than four parts there are no own colours.
  return behind.split('_')[3]?.split('|UserColors|')[0] ?? '';
}

/** Behind the needles stand the angle of the scale and where it ends: "270@1000". */
function drawReportGauge(home: HTMLElement, { settings, series }: Drawing, index: number): void {
  const [needles = '', look = ''] = settings.split('_#needles#_');
  // Without a look the angle is 0 and the end undefined, and the gauge below falls back to 180
  // degrees and 100.
  const [angle, end] = look.split('@').map(Number);
  const isHalf = !angle || angle <= 180;
  const height = home.clientHeight - NAMES;
  // A half circle needs only half of its square, so the square may be nearly twice as high as the
  // room: 200 pixels allow 370, if the element is wide enough.
  const size = Math.min(home.clientWidth, isHalf ? height * 2 - MARGIN : height);
  const stored = needles.split(BETWEEN_RECORDS).map(fieldsOf);
  const names = document.createElement('div');
  Object.assign(names.style, { position: 'absolute', inset: 'auto 0 0', textAlign: 'center' });
  const shown = series.map(({ id, name, format, values: [value = 0] }, at) => {
    // The saved record is found by the id at the end of its first field. A needle without a record
    // gets the colour -1.
    const [, colour = -1] = stored.find(([needle]) => needle?.endsWith(`_#ID#_${id}`)) ?? [];
    const named = Object.assign(document.createElement('span'), { textContent: name });
    Object.assign(named.style, { margin: '0 6px', color: decimalColorToHTMLcolor(colour) });
    names.append(named);
    const tooltip = needleTooltip(name, formatNumber(String(value), format), '');
    return writeNeedle({ name, tooltip, color: colour, value, id: `Needle${at + 1}`, format, isVisible: true });
  });
  // An end of 0 counts as none, just like a missing one.
  const gauge = Object.assign(new oGauge(), {
    index,
    width: size,
    height: size,
    Style: angle || 180,
    bMedidor: true,
    bTransparent: true,
    aNeedlesColor: shown.map(() => 0),
    bMaxCalculado: !end,
    max: end || 100,
  });
  gauge.setNeedles(shown.join(BETWEEN_RECORDS), true);
  const place = document.createElement('div');
  place.id = `Gauge${index}`;
  Object.assign(place.style, { position: 'relative', width: `${size}px`, margin: 'auto' });
  // The gauge is drawn by id alone, so its element must be in the document and the object
  // registered under the same id before the last call.
  home.append(place, names);
  page.oGauges[place.id] = gauge;
  drawGauge(place.id);
}
