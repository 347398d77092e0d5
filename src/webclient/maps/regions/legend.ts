/** What the colours of regions mean: a list of ranges, or a bar that goes from the smallest value to the largest. */

import { create } from '../../../surroundings/ui/create';
import { FontWidthPixel } from '../../chart/model/textSizes';
import { decimalColorToHTMLcolor } from '../../common/colours/conversions';
import { GetElementWithId } from '../../common/elements';
import { formatNumber } from '../../common/masks/formatNumber';
import { maskForSteps, shownStep } from '../../common/masks/shownSteps';
import { isSet } from '../../common/values/flags';
import type { clsMapRegion } from '../model/map';
import { spanOf } from './ranges';

interface Room {
  /** Of the longest number. */
  textWidth: number;
  columns: number;
  height: number;
}

const BAR_ROWS = 1.25;
/** Below the last row, in rows. */
const GAP = 0.25;
/** The colour in front of a range. */
const COLOUR_WIDTH = 13;

export function legendRoom(map: clsMapRegion, format: string): Room {
  const { width, cuts, bVerCortes } = map;
  const font = fontStyle(map);
  const mask = maskOf(map, format);
  const ends = [startOfLegend(map, mask), formatNumber(spanOf(map)[1], mask)];
  const textWidth = Math.max(...ends.map((end) => FontWidthPixel(end, font))) + 7;
  const columns = columnsFor(map, mask, Math.ceil((width / (2 * textWidth + 30)) * 0.9));
  const rows = (isSet(bVerCortes) ? Math.ceil(cuts / columns) + GAP : BAR_ROWS) + (Number(cuts) === columns ? 1 : 0);
  return { textWidth, columns, height: rows * lineHeight(map) };
}

/** As many as wanted, unless ranges would be cut. Those that fit into one line may be narrower than the widest. */
function columnsFor(map: clsMapRegion, mask: string, wanted: number): number {
  const widths = rangesOf(map, mask).map((range) => COLOUR_WIDTH + FontWidthPixel(range, fontStyle(map)));
  const isOneLine = widths.length <= wanted && widths.reduce((sum, width) => sum + width, 0) <= map.width;
  return isOneLine ? wanted : Math.max(Math.min(wanted, Math.floor(map.width / Math.max(...widths))), 1);
}

function lineHeight(map: clsMapRegion): number {
  return FontWidthPixel('9', fontStyle(map), true);
}

/** Ranges may be narrower than what the mask of the values shows. */
function maskOf(map: clsMapRegion, format: string): string {
  const [start, end] = spanOf(map);
  const width = (end - start) / (isSet(map.bVerCortes) ? map.cuts : 1);
  const mask = maskForSteps(format, width);
  const step = shownStep(mask);
  return step < 1 && step > 0.7 * width ? maskForSteps(mask, width / 2) : mask; // else a range would be one number
}

export function listRanges(map: clsMapRegion, format: string): void {
  const { index, width, cutColors } = map;
  const { columns, height } = legendRoom(map, format);
  const id = `MAP${index}_paint`;
  const items = rangesOf(map, maskOf(map, format)).map((range, place) => {
    const item = create('li', '', range);
    item.style.borderLeftColor = String(decimalColorToHTMLcolor(cutColors[place]));
    return item;
  });
  const list = create('ul', 'regionLegend', ...items);
  list.id = `${id}_cut`;
  const shared = Math.min(columns, items.length || 1);
  const lines = { lineHeight: `${lineHeight(map)}px`, gridTemplateColumns: `repeat(${shared}, 1fr)` };
  Object.assign(list.style, fontStyle(map), lines);
  const box = create('div', 'regionLegendBox', list);
  box.id = `${id}_cuts`;
  Object.assign(box.style, { width: `${width}px`, height: `${height + 1}px` });
  GetElementWithId(box.id)?.remove();
  GetElementWithId(id)?.append(box);
}

/** Without values there are none. */
function rangesOf(map: clsMapRegion, mask: string): string[] {
  const [least, most] = spanOf(map);
  const ends = least < most ? map.cutVals : [];
  return ends.map((end, place) => `\u00a0${startOf(map, place, mask)} - ${formatNumber(end, mask)}`);
}

/** Losses have the first colour, so the legend begins with the largest of them. */
function startOfLegend(map: clsMapRegion, mask: string): string {
  const [start] = spanOf(map);
  const values = map.oXMF?.Rgns.map(({ val }) => val ?? start) ?? [];
  const least = Math.min(start, ...values);
  return least === 0 ? '0' : formatNumber(least, mask);
}

/** A range begins where the one before ends, and the smallest step that the mask shows. */
function startOf(map: clsMapRegion, place: number, format: string): string {
  const before = map.cutVals[place - 1];
  return before === undefined ? startOfLegend(map, format) : formatNumber(before + shownStep(format), format);
}

export function addColourBar(home: HTMLElement, map: clsMapRegion, format: string): void {
  const [, end] = spanOf(map);
  const mask = maskOf(map, format);
  const texts = [startOfLegend(map, mask), formatNumber(end, mask)].map((text) => create('div', '', text));
  const { textWidth } = legendRoom(map, format);
  const bar = create('div', 'regionColourBar');
  const colours = [map.colorIni, map.colorFin].map((colour) => decimalColorToHTMLcolor(colour));
  bar.style.background = `linear-gradient(to right, ${colours.join()})`;
  const box = create('div', 'regionColours', texts[0] ?? '', bar, texts[1] ?? '');
  Object.assign(box.style, fontStyle(map), {
    width: `${map.width}px`,
    gridTemplateColumns: `${textWidth}px 1fr ${textWidth}px`,
  });
  home.append(box);
}

function fontStyle({ font }: clsMapRegion) {
  const { fontName: fontFamily, fontSize, fontWeight, color } = font;
  return { fontFamily, fontSize, fontWeight, color: String(decimalColorToHTMLcolor(color)) };
}
