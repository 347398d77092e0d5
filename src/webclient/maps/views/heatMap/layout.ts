/** How large the cells of a heat map are, and how much room the names around them have. */
import type { RowLabel } from '../data/map';
import { labelWidth } from '../everyView/settings';

export interface HeatMapLayout {
  /** Of a cell, which is a square. */
  size: number;
  /** Around the cells. */
  top: number;
  left: number;
  /** What the names of rows get. */
  nameWidth: number;
  /** As far as there is room for them. */
  rowNames: string[];
  columnNames: string[];
}

interface Room {
  containerId: string;
  width: number;
  height: number;
  leastSize: number;
  /** Names of columns stand upright, and get no more height than this. */
  mostHeight: number;
}

const LEAST_NAME = 50;
const EDGE = 10;
export const RIGHT = 5;

/** Cells never get smaller than they may: then the heat map is larger than its place, which scrolls. */
export function layoutOf(columns: readonly string[], rows: readonly RowLabel[], room: Room): HeatMapLayout {
  const { containerId, width, height, leastSize, mostHeight } = room;
  const widthOf = (text: string) => labelWidth(text, containerId);
  const top = Math.min(mostHeight, Math.max(0, ...columns.map((name) => widthOf(`${name}00`))));
  const wanted = Math.max(0, ...rows.map(({ text }) => widthOf(`00${text}`)));
  const leastWidth = leastSize * columns.length + EDGE;
  const isNarrow = width < leastWidth + wanted;
  const nameWidth = isNarrow ? Math.max(LEAST_NAME, width - leastWidth) : wanted;
  const sizes = [
    isNarrow ? leastSize : Math.floor((width - nameWidth) / columns.length),
    height < leastSize * rows.length + EDGE + top ? leastSize : Math.floor((height - EDGE - top) / rows.length),
  ];
  const letters = Math.floor(top / widthOf('1')) + 1;
  const size = Math.min(...sizes);
  return {
    size,
    top: mostHeight > 0 ? top : 3,
    left: isNarrow ? nameWidth : Math.min(nameWidth, width - size * columns.length - RIGHT),
    nameWidth,
    rowNames: rows.map(({ text }) => (widthOf(text) > nameWidth ? shortened(text, nameWidth, widthOf) : text)),
    columnNames: columns.map((name) => (name.length > letters ? `${name.slice(0, letters)}...` : name)),
  };
}

/** Cut behind the letter with which it gets too wide. */
function shortened(text: string, width: number, widthOf: (text: string) => number): string {
  for (let end = 1; end < text.length; end++) {
    const start = text.slice(0, end);
    if (widthOf(start) > width) return `${start}...`;
  }
  return text;
}
