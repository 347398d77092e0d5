/**
 * Small pictures for the cells of tables that the server paints. What the name of a table's pictures begins with says
 * what the table shows; then come the kind of the picture and its row.
 */
import { amount, type Dimension, dimensionWith } from '../business/cube';
import { MONTHLY, type Period, periodNumber } from '../business/periods';
import { ask, type Result } from '../business/query';
import { type Finished, html } from '../server/markup';
import { notFound, type PageRequest, type Reply } from '../server/request';

/** This one and those since the same one a year ago. */
const MONTHS = 13;
const LINE = '#475467';
const BAR = '#2563eb';
const MARK = '#1d2939';
const MISSED = '#b42318';
const GROUND = '#e4e7ec';

export function picturesName({ key }: Dimension, { period, filter }: { period: Period; filter: string }): string {
  return Buffer.from(JSON.stringify([key, period, filter])).toString('base64url');
}

/** This server draws a picture when it is asked for it, so all of them are there. */
export function drawnCellPictures({ query }: PageRequest): Reply {
  const body = `${query.get('jsonpCallback')?.replace(/\W/g, '')}({});`;
  return { status: 200, headers: { 'Content-Type': 'text/javascript' }, body };
}

export function cellPicture({ parts }: PageRequest): Reply {
  const [, name = '', kind, row] =
    /^(.*)_(trend|gauge|bullet)(?:_ColC\d+)?_R(\d+)C\d+$/.exec(parts.cellPicture ?? '') ?? [];
  const [dimensionKey, period, filter] = JSON.parse(Buffer.from(name, 'base64url').toString()) as [
    number,
    Period,
    string,
  ];
  const dimension = dimensionWith(dimensionKey);
  if (!dimension) return notFound;
  const rowsIn = (asked: Period) => ask({ dimensions: [dimension], filter, periods: [asked] });
  const shown = rowsIn(period);
  const own = shown[Number(row) - 1];
  if (!own) return notFound;
  if (kind === 'gauge') return picture(64, 36, gauge(own));
  if (kind === 'bullet') return picture(140, 20, bullet(own, shown));
  const months = Array.from({ length: MONTHS }, (_, at) => periodNumber(MONTHLY, period.to - MONTHS + 1 + at));
  const isOwn = ({ members }: Result) => members[0]?.key === own.members[0]?.key;
  return picture(115, 39, trend(months.map((month) => rowsIn(month).find(isOwn)?.totals[amount.measure] ?? 0)));
}

function picture(width: number, height: number, content: Finished): Reply {
  const { text } = html`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${content}</svg>`;
  return { status: 200, headers: { 'Content-Type': 'image/svg+xml' }, body: text };
}

function trend(values: readonly number[]): Finished {
  const least = Math.min(...values);
  const largest = Math.max(...values);
  const points = values.map((value, at) => {
    const height = (value - least) / (largest - least || 1);
    return [5 + (105 * at) / (values.length - 1), 34 - 29 * height].map((length) => length.toFixed(1));
  });
  const [x, y] = points.at(-1) ?? [];
  return html`<polyline points="${points.join(' ')}" fill="none" stroke="${LINE}" stroke-width="1.5" stroke-linejoin="round"/>\
<circle cx="${x}" cy="${y}" r="2.5" fill="${BAR}"/>`;
}

/** Its middle is the target. */
function gauge({ totals }: Result): Finished {
  const share = Math.min(totals.amount / totals.target / 2, 1);
  const arc = (colour: string, part: number) =>
    html`<path d="M6 32a26 26 0 0 1 52 0" pathLength="1" stroke-dasharray="${part} 2" fill="none" stroke="${colour}" stroke-width="8"/>`;
  return html`${arc(GROUND, 1)}${arc(colourOf(totals), share)}<path d="M32 1V12" stroke="${MARK}" stroke-width="2"/>`;
}

/** All rows have one scale. */
function bullet({ totals }: Result, rows: readonly Result[]): Finished {
  const largest = Math.max(...rows.flatMap((row) => [row.totals.amount, row.totals.target]));
  const [sold, wanted] = [totals.amount, totals.target].map((value) => Math.round((136 * value) / largest));
  return html`<path d="M2 10h136" stroke="${GROUND}" stroke-width="14"/>\
<path d="M2 10h${sold}" stroke="${colourOf(totals)}" stroke-width="7"/><path d="M${wanted} 1v18" stroke="${MARK}" stroke-width="2"/>`;
}

/** Red is for what misses its target by more than a tenth. */
function colourOf({ amount: sold, target }: Result['totals']): string {
  return sold < target * 0.9 ? MISSED : BAR;
}
