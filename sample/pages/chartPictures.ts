/**
 * Charts as pictures, for dashboards whose tables the server paints. A picture's name says what it shows: "TD1_26" the
 * 26th month, "TD1_26_C255_L1_R2" only its second row, as a line in red. Beside it there are its hot points.
 */
import { type GroupSales, groupSales } from '../business/groupSales';
import { type Language, languageOf, numberText } from '../server/language';
import { type Finished, html } from '../server/markup';
import { notFound, type PageRequest, type Reply } from '../server/request';

/**
 * Pictures and hot points are both measured in this size, so the areas of a page stay over the
 * bars.
 */
export const PICTURE = { width: 520, height: 300 };
/**
 * Top of the tallest bar. The 30 above it leave room for its amount, written 6 above the bar.
 */
const TOP = 30;
/**
 * Line on which the bars stand. The names below it are written at 288, still within the height of
 * 300.
 */
const FOOT = 270;

/**
 * The name is the last part of the path without ".png". A path of another form gives an empty
 * name, which draws the base line and no bars.
 */
export function keptPicture(request: PageRequest): Reply {
  return picture(/([^/]*)\.png$/.exec(request.path)?.[1] ?? '', languageOf(request));
}

/**
 * Puts the row at the end of a name that comes without one: "TD1_26_C255_L1" and 2 become
 * "TD1_26_C255_L1_R2".
 */
export function pictureOfRows(request: PageRequest): Reply {
  const { query } = request;
  return picture(`${query.get('filenameimg')}_R${query.get('trNoF')}`, languageOf(request));
}

export function hotPointsPage(request: PageRequest): Finished | Reply {
  const name = /^temp\/(\w+)\.inf$/.exec(request.query.get('File') ?? '')?.[1];
  return name ? hotPoints(name, languageOf(request)) : notFound;
}

/** Where the pointer names a bar. The second chart has its table come up there. */
export function hotPoints(name: string, language: Language): Finished {
  const isForTooltip = name.startsWith('TD2');
  // Counts lines of the table, where a group takes one for each product and one more. It grows
  // before the tip is written, so it names the last line of the group: groups of 3 and 2 products
  // get 4 and 7.
  let row = 0;
  return html`${barsOf(name).map(({ sales, left, width }) => {
    row += sales.products.length + 1;
    const coords = [left, TOP, left + width, FOOT].join();
    const tip = (shows: 0 | 1) => `SHTableTooltip(event,'TD2',${row},${shows})`;
    return isForTooltip
      ? html`<area shape="rect" coords="${coords}" alt="${sales.name}" onmouseover="${tip(1)}" onmouseout="${tip(0)}">`
      : html`<area shape="rect" coords="${coords}" alt="${sales.name}" title="${sales.name}: ${whole(sales.amount, language)}">`;
  })}`;
}

/**
 * Gives picture and hot points the same bars. Four groups get places of 130 each and bars of 78,
 * the first from 26 to 104. A name without a month, or with a row that doesn't exist, gives none.
 */
function barsOf(name: string): { sales: GroupSales; left: number; width: number; height: number }[] {
  const [month, row] = [/^TD\d_(-?\d+)/, /_R(\d+)$/].map((part) => part.exec(name)?.[1]);
  const all = month === undefined ? [] : groupSales(Number(month));
  // Rows count from 1, so "_R2" takes the slice from 1 to 2. The largest amount is then sought
  // among what is shown, and a single bar has the full height of 240.
  const shown = row ? all.slice(Number(row) - 1, Number(row)) : all;
  const place = PICTURE.width / shown.length;
  const largest = Math.max(...shown.map(({ amount }) => amount));
  return shown.map((sales, at) => {
    const width = Math.min(place * 0.6, 90);
    const height = ((FOOT - TOP) * sales.amount) / largest;
    return { sales, left: Math.round(place * (at + 0.5) - width / 2), width: Math.round(width), height };
  });
}

function picture(name: string, language: Language): Reply {
  const { width, height } = PICTURE;
  // A name without a colour is drawn in black.
  const colour = shownColour(/_C(\d+)/.exec(name)?.[1] ?? '0');
  const bars = barsOf(name).map((bar) => ({ ...bar, middle: bar.left + bar.width / 2, top: FOOT - bar.height }));
  const line = bars.map(({ middle, top }) => `${middle},${top}`).join(' ');
  const shapes = name.includes('_L1')
    ? html`<polyline points="${line}" fill="none" stroke="${colour}" stroke-width="2"/>`
    : html`${bars.map(({ left, top, width, height }) => html`<rect x="${left}" y="${top}" width="${width}" height="${height}" fill="${colour}"/>`)}`;
  const texts = bars.map(
    ({ sales, middle, top }) =>
      html`<text x="${middle}" y="${top - 6}">${whole(sales.amount, language)}</text><text x="${middle}" y="${FOOT + 18}">${sales.name}</text>`,
  );
  const { text } =
    html`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" font-family="Carlito, Calibri, sans-serif" font-size="13" text-anchor="middle" fill="#344054">
<path d="M0 ${FOOT}.5H${width}" stroke="#e4e7ec"/>${shapes}${texts}</svg>`;
  return { status: 200, headers: { 'Content-Type': 'image/svg+xml' }, body: text };
}

/** Red stands in the lowest byte. */
function shownColour(stored: string): string {
  // Each shift brings one byte down to the lowest place: 255 gives rgb(255,0,0), and 16711680
  // gives rgb(0,0,255).
  const [red, green, blue] = [0, 8, 16].map((bits) => (Number(stored) >> bits) & 255);
  return `rgb(${red},${green},${blue})`;
}

export function whole(amount: number, language: Language): string {
  return numberText(Math.round(amount), language);
}
