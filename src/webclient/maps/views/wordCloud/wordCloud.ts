/** Members as words, as large as their values, around the middle of the view. */
import cloud from 'd3-cloud';
import { scaleSqrt } from 'd3-scale';
import { select } from 'd3-selection';
import type { Colour } from '../../../common/colours/conversions';
import { plainText } from '../../../common/markup';
import type { MapViewItem } from '../data/items';
import { showClearFilter } from '../services/clearFilter';
import { gradually } from '../services/gradually';
import { markHovered } from '../services/hovering';
import { answerClick } from '../services/itemClick';
import { setLabelFont } from '../services/settings';
import { startView } from '../services/start';
import { showTitles } from '../services/tooltip';

const LONGEST = 15;
/** How long the words may be placed at a time, so that the page answers meanwhile. */
const SLICE = 10;
const GONE = 1e-6;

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
  const valueOf = ({ val }: MapViewItem) => Number(val) || 0;
  data.sort((one, other) => valueOf(other) - valueOf(one));
  const values = data.map(valueOf);
  const sizeOf = scaleSqrt([values.at(-1) || 1, values[0] ?? 1], [minFontSize, maxFontSize]);
  const words = data.slice(0, maxWords).map((item) => ({ data: item, text: plainText(item.key ?? '').slice(0, LONGEST) }));
  const angle = (maxAngle - minAngle) / (orientations - 1);
  const layout = cloud<Word>().size([width, height]).words(words).timeInterval(SLICE).spiral('rectangular');
  layout.font(`"${fontName}", "Arial Bold", sans-serif`).fontSize(({ data }) => sizeOf(valueOf(data)));
  layout.text(({ text }) => text);
  // The largest word lies level.
  layout.rotate((_word, at) => minAngle + ((at + (orientations >> 1)) % orientations) * angle);
  layout.random(() => 0.5); // from the middle outwards, and the same cloud each time
  layout.on('end', show).start();

  function show(placed: Word[], bounds?: Bounds): void {
    const centre = `translate(${width >> 1},${height >> 1})`;
    const field = select(drawing).append('g').attr('transform', `${centre}scale(${growth(width, height, bounds)})`);
    const shapes = field.selectAll<SVGTextElement, Word>('text').data(placed).join('text').attr('text-anchor', 'middle');
    setLabelFont(shapes, containerId).text(({ text }) => text);
    shapes.style('font-size', ({ size }) => `${size}px`).style('fill', ({ data }) => data.color ?? null);
    shapes.attr('transform', ({ x = 0, y = 0, rotate = 0 }) => `translate(${x},${y})rotate(${rotate})`);
    gradually(shapes.style('opacity', GONE), timeTransition).style('opacity', 1);
    showTitles(shapes);
    markHovered(shapes, shapes);
    shapes.on('click', (event: MouseEvent, { data }) => answerClick(containerId, data, event));
  }
}

/** The corners of the cloud on its board. */
type Bounds = readonly [{ x: number; y: number }, { x: number; y: number }];

/** How many times the cloud can grow from the middle until it reaches an edge. */
function growth(width: number, height: number, bounds?: Bounds): number {
  if (!bounds) return 1;
  const across = bounds.map(({ x }) => width / Math.abs(x - width / 2));
  const down = bounds.map(({ y }) => height / Math.abs(y - height / 2));
  return Math.min(...across, ...down) / 2;
}
