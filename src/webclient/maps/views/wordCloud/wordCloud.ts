/** Members as words, as large as their values, around the middle of the view. */
import cloud from 'd3-cloud';
import { scaleSqrt } from 'd3-scale';
import { select } from 'd3-selection';
import type { Colour } from '../../../common/colours/conversions';
import type { MapViewItem } from '../data/items';
import { roomFor, showClearFilter } from '../everyView/clearFilter';
import { type Extent, fillingOf } from '../everyView/filling';
import { gradually } from '../everyView/gradually';
import { markHovered } from '../everyView/hovering';
import { answerClick } from '../everyView/itemClick';
import { setLabelFont } from '../everyView/settings';
import { startView } from '../everyView/start';
import { nameText } from '../everyView/texts';
import { showTitles } from '../everyView/tooltip';

const LONGEST = 15;
/** How long the words may be placed at a time, so that the page answers meanwhile. */
const SLICE = 10;
const GONE = 1e-6;
/** What a letter takes of the board, with the gaps around its word, in squares of its size. */
const ROOM = 1.6;

/** The corners of the cloud on its board. */
type Bounds = readonly [{ x: number; y: number }, { x: number; y: number }];

interface Word extends cloud.Word {
  data: MapViewItem;
  text: string;
  size: number;
}

export function WordCloud(
  containerId: string,
  width: number,
  height: number,
  data: MapViewItem[] | null,
  background: Colour,
  minAngle: number,
  maxAngle: number,
  orientations: number,
  fontName: string,
  maxWords: number,
  minFontSize: number,
  maxFontSize: number,
  clearFilter: string,
  timeTransition: number,
): void {
  const drawing = startView(containerId, width, height, background, Boolean(data?.length))?.node();
  if (!drawing || !data) return;
  showClearFilter(drawing, clearFilter);
  const amountOf = ({ val }: MapViewItem) => Number(val) || 0;
  data.sort((one, other) => amountOf(other) - amountOf(one));
  const [largest = 0, smallest = 0] = [data[0], data.at(-1)].map((item) => (item && amountOf(item)) || 1);
  const range = [smallest, largest > smallest ? largest : smallest + 1]; // words of one size are small, before the cloud grows
  const sizeOf = scaleSqrt(range, [minFontSize, maxFontSize]).clamp(true);
  const words = data.slice(0, maxWords).map((item) => {
    return { data: item, text: nameText(item.key ?? '').slice(0, LONGEST), size: sizeOf(amountOf(item)) };
  });
  const board = boardFor(words, width, height);
  const show = (placed: Word[], bounds?: Bounds) => {
    const field = select(drawing).append('g').attr('class', 'wordCloud');
    const shapes = field
      .selectAll<SVGTextElement, Word>('text')
      .data(placed)
      .join('text')
      .attr('text-anchor', 'middle');
    setLabelFont(shapes, containerId).text(({ text }) => text);
    shapes.style('font-size', ({ size }) => `${size}px`).style('fill', ({ data }) => data.color ?? null);
    shapes.attr('transform', ({ x = 0, y = 0, rotate = 0 }) => `translate(${x},${y})rotate(${rotate})`);
    if (bounds) {
      const room = roomFor(width, height, clearFilter);
      const { scale, x, y } = fillingOf(room, extentOf(field.node() as SVGGElement, board, bounds));
      field.attr('transform', `translate(${x},${y})scale(${scale})`);
    }
    gradually(shapes.style('opacity', GONE), timeTransition).style('opacity', 1);
    showTitles(shapes);
    markHovered(shapes, shapes);
    shapes.on('click', (event: MouseEvent, { data, text }) => answerClick(containerId, { text, ...data }, event));
  };

  const angle = (maxAngle - minAngle) / Math.max(1, orientations - 1);
  const layout = cloud<Word>().size(board).words(words).timeInterval(SLICE).spiral('rectangular');
  layout.font(`"${fontName}", "Arial Bold", sans-serif`).fontSize(({ size }) => size);
  layout.text(({ text }) => text);
  // The largest word lies level.
  layout.rotate((_word, at) => minAngle + ((at + (orientations >> 1)) % orientations) * angle);
  layout.random(() => 0.5); // from the middle outwards, and the same cloud each time
  layout.on('end', show).start();
}

/** As wide for its height as the view, and large enough for all words. */
function boardFor(words: readonly { text: string; size: number }[], width: number, height: number): [number, number] {
  const area = words.reduce((sum, { text, size }) => sum + text.length * size * size * ROOM, 0);
  const scale = Math.max(1, Math.sqrt(area / (width * height)));
  return [Math.ceil(width * scale), Math.ceil(height * scale)];
}

/** The layout knows it less exactly than the browser, which doesn't where the view is hidden. */
function extentOf(words: SVGGElement, board: readonly [number, number], [start, end]: Bounds): Extent {
  const box = words.getBBox();
  if (box.width > 0) return box;
  return { x: start.x - board[0] / 2, y: start.y - board[1] / 2, width: end.x - start.x, height: end.y - start.y };
}
