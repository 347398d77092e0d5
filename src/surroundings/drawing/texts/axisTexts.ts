/** The labels along an axis. */
import type { Axis } from '../axis';
import { isSeen, plain } from '../paint';
import type { AxisLabels } from '../surface';
import { type Font, fontOf, HALF_DIGIT, widthOf } from './fonts';
import { type Anchor, ChartText, cut, LINE_HEIGHT, linesOf, wrapped } from './text';

/** From the axis to its labels. */
const GAP = 8;
/** Free room between two labels. */
const BETWEEN = 5;

export type Side = 'left' | 'right' | 'top' | 'bottom' | 'round' | 'dial';

/** From the line of a dial to the middle of its labels. */
const INSIDE = -20;

export function labelAxis(axis: Axis): ChartText[] {
  const { labels = {}, visible } = axis.spec;
  if (visible === false || labels.enabled === false) return [];
  const font = fontOf(labels.style);
  const { ticks } = axis.fitted;
  const texts = ticks.map((at, index) => {
    const value = axis.nameAt(at);
    const ends = { isFirst: index === 0, isLast: index === ticks.length - 1 };
    return labels.text?.({ value, at, ...ends, axis }) ?? `${value}`;
  });
  const side = sideOf(axis);
  const wanted = labels.step || (axis.isNamed && axis.spec.tickInterval);
  const fitted = fitterFor(axis, font);
  const alone = () => texts.map((text) => fitted(text, 1));
  const step = wanted ? Math.ceil(wanted) : stepThatFits(axis, side, alone, font);
  const zero = ticks.indexOf(0);
  // 0 has a label, whichever others have none, unless it would be the only one
  const first = !wanted && texts[zero] && (zero >= step || zero + step < ticks.length) ? zero % step : 0;
  // around a centre, the outermost value would stand in the first name
  const end = side === 'round' && axis.role === 'values' ? ticks.length - 1 : ticks.length;
  const shown = ticks.slice(0, end).flatMap((tick, at) => {
    const text = at % step === first && texts[at];
    return text ? [{ place: axis.toPixels(tick), text: fitted(text, step) }] : [];
  });
  const names = brokenAlike(shown.map(({ text }) => text));
  return shown.map(({ place }, at) => labelAt(axis, side, place, names[at] ?? '', font));
}

/** Among months, "May 2024" breaks where "April 2024" had to, though it is narrower. */
function brokenAlike(names: readonly string[]): readonly string[] {
  const wordsOf = (name: string) => name.split(/[ \n]/);
  const most = names.reduce((most, name) => (linesOf(name).length > linesOf(most).length ? name : most), '');
  const words = wordsOf(most).length;
  if (linesOf(most).length < 2 || names.some((name) => wordsOf(name).length !== words)) return names;
  const breaks = most.replace(/[^ \n]/g, '');
  return names.map((name) => wordsOf(name).reduce((line, word, at) => line + breaks[at - 1] + word));
}

/** Fits level texts into the room of so many categories. */
function fitterFor({ spec: { labels = {} }, band }: Axis, font: Font): (text: string, categories: number) => string {
  if (!labels.whenTooWide || labels.rotation) return (text) => text;
  const narrow = { break: wrapped, cut }[labels.whenTooWide];
  return (text, categories) => narrow(text, band * categories - BETWEEN, font);
}

export function sideOf({ chart, role, spec }: Axis): Side {
  const { kind } = chart.frame;
  if (kind === 'round' || kind === 'dial') return kind;
  if ((role === 'values') === (kind === 'upright')) return spec.opposite ? 'right' : 'left';
  return spec.opposite ? 'top' : 'bottom';
}

/** Labels never run into each other: where there are too many, every second has one, or every third. */
function stepThatFits(axis: Axis, side: Side, texts: () => readonly string[], font: Font): number {
  const [first = 0, second] = axis.fitted.ticks;
  if (second === undefined || side === 'round' || side === 'dial') return 1;
  const { rotation = 0 } = axis.spec.labels ?? {};
  const lineHeight = font.ascent + font.descent;
  const isLevel = rotation % 180 === 0;
  const distance = Math.abs(axis.toPixels(second) - axis.toPixels(first));
  if (side === 'left' || side === 'right' || !isLevel) return Math.max(Math.ceil(lineHeight / distance), 1);
  return stepBeside(texts(), distance, font);
}

/** Every how many texts have a label when they stand beside each other. */
function stepBeside(texts: readonly string[], distance: number, font: Font): number {
  let step = Math.max(Math.ceil((widthOfLongest(texts, font) + BETWEEN) / distance), 1);
  const widths = texts.map((text) => Math.max(...linesOf(text).map((line) => widthOf(line, font))));
  const touch = (width: number, at: number) =>
    at % step === 0 && at >= step && (width + (widths[at - step] ?? 0)) / 2 > distance * step - 2;
  while (widths.some(touch)) step++;
  return step;
}

/** How many lines names take below a plot, where each category has so much room. Every how many are shown may be given. */
export function linesOfNames(names: readonly string[], band: number, font: Font, wanted = 0): number {
  const broken = (name: string, categories: number) => wrapped(name, band * categories - BETWEEN, font);
  const alone = names.map((name) => broken(name, 1));
  const step = wanted || stepBeside(alone, band, font);
  const shown = names.filter((_, at) => at % step === 0);
  return shown.reduce((lines, name) => Math.max(lines, linesOf(broken(name, step)).length), 1);
}

/** Of the text with the most letters. Others may be a little wider. */
function widthOfLongest(texts: readonly string[], font: Font): number {
  let longest = '';
  for (const text of texts) for (const line of linesOf(text)) if (line.length > longest.length) longest = line;
  return widthOf(longest, font);
}

function labelAt(axis: Axis, side: Side, place: number, text: string, font: Font): ChartText {
  const { plot, frame } = axis.chart;
  const { labels = {} } = axis.spec;
  const { x: shift, y = 0, rotation = 0 } = labels;
  const middle = font.size * HALF_DIGIT - ((linesOf(text).length - 1) / 2) * font.size * LINE_HEIGHT;
  const backgroundColor = isSeen(labels.backgroundColor) ? plain(labels.backgroundColor) : undefined;
  const label = (x: number, foot: number, anchor: Anchor) =>
    new ChartText(axis.chart, 'axes', {
      text,
      font,
      rotation,
      backgroundColor,
      x,
      y: foot + y,
      anchor: anchorOf(labels) ?? anchor,
    });
  switch (side) {
    case 'left':
      return label(plot.x + (shift ?? -GAP), plot.y + upOrDown(axis, place) + middle, 'end');
    case 'right':
      return label(plot.x + plot.width + (shift ?? GAP), plot.y + upOrDown(axis, place) + middle, 'start');
    case 'top':
      return label(plot.x + place + (shift ?? 0), plot.y - GAP, 'middle');
    case 'bottom': {
      const turned = Math.sin((rotation * Math.PI) / 180);
      // turned texts begin or end at the axis, and their middle stands below the tick
      const x = plot.x + place + (shift ?? 0) - turned * font.size * HALF_DIGIT;
      const foot = plot.y + plot.height + GAP + (turned ? 0 : font.size * 0.8);
      return label(x, foot, turned > 0 ? 'start' : turned < 0 ? 'end' : 'middle');
    }
    case 'dial': {
      const angle = (axis.chart.spec.chart.dial?.startAngle ?? 0) + place;
      const distance = clearOfArc(shift ?? INSIDE, angle, widthOf(text, font), font, axis.spec.lineWidth);
      const spot = frame.spot(-distance, place);
      return label(plot.x + spot.x, plot.y + spot.y + middle, 'middle');
    }
    case 'round': {
      if (axis.role === 'values') {
        const spot = frame.spot(0, place);
        return label(plot.x + spot.x - GAP / 2, plot.y + spot.y + middle, 'end');
      }
      const spot = frame.spot(place, frame.height + GAP);
      const lean = Math.sin((place * Math.PI) / 180);
      const foot = plot.y + spot.y + middle - Math.cos((place * Math.PI) / 180) * font.size * HALF_DIGIT;
      return label(plot.x + spot.x, foot, Math.abs(lean) < 0.1 ? 'middle' : lean > 0 ? 'start' : 'end');
    }
  }
}

/** Outside of a dial, numbers stand beside its line, not on it. The angle is counted from the top. */
export function clearOfArc(distance: number, degrees: number, width: number, font: Font, lineWidth = 1): number {
  if (distance <= 0) return distance;
  const angle = (degrees * Math.PI) / 180;
  const aside = Math.abs(Math.sin(angle));
  const upwards = Math.abs(Math.cos(angle));
  const reach = (aside * width) / 2 + upwards * font.size * HALF_DIGIT;
  return Math.max(distance, reach + lineWidth / 2 + 3);
}

/** From the top of the plot: categories count downwards, values upwards. */
function upOrDown(axis: Axis, place: number): number {
  return axis.role === 'values' ? axis.length - place : place;
}

function anchorOf({ align, rotation }: AxisLabels): Anchor | undefined {
  if (!align || rotation) return undefined;
  return align === 'left' ? 'start' : align === 'right' ? 'end' : 'middle';
}
