/** The names of the categories along their axis: how far they reach, and how many lines they take. */
import { type Construction, versionOf } from '../construction/construction';
import { widthOf } from '../model/size';
import { FontWidthPixel, shortenedLines, widest } from '../model/textSizes';
import { hasText, isSliced, letterHeight, type Rooms, showsCategories } from './rooms';

/** Between names and their axis. */
const BESIDE_AXIS = 8;

interface Names {
  readonly width: number; // of the longest
  readonly breaks: number; // how often one may break
}

/** Names that stand in a legend have numbers along the axis. */
function measureNames({ chart, bHasGantt }: Construction): Names {
  const { categories, labels, bWordWrap, maxDescLng = 0, maxWordWrap = 0 } = chart.AxisX;
  const { style } = labels.common;
  const measure = (text: string) => FontWidthPixel(text, style);
  if (chart.legendPoint?.enabled) return { width: 2 * measure(` ${categories.length} `), breaks: 1 };
  if (bHasGantt) return { width: measure(widest(categories, style)) + BESIDE_AXIS, breaks: 1 };
  return { width: measure('1'.repeat(maxDescLng)), breaks: bWordWrap ? maxWordWrap : 1 };
}

/** Makes room for names that are turned. */
export function fitTurnedNames(construction: Construction, rooms: Rooms): void {
  if (!showsCategories(construction) || isSliced(construction)) return;
  const { chart, bHasGantt } = construction;
  chart.marginBottom = Math.max(chart.marginBottom, rooms.lowerAxis);
  if (!(Number(chart.AxisX.rotation) > 5)) return;

  const { width } = measureNames(construction);
  if (bHasGantt) chart.marginLeft = Math.max(chart.marginLeft, width);
  else if (chart.marginBottom < width + 5) {
    rooms.lowerAxis = width + 5;
    chart.marginBottom = width + 5;
  }
}

/** Makes room for all lines of the names, between the margins that stand by now. */
export function fitNames(construction: Construction, rooms: Rooms): void {
  const { chart, bHasGantt } = construction;
  const { AxisX, AxisY, legendPoint } = chart;
  const names = measureNames(construction);
  AxisX.iRowsCalculated = linesOf(names, construction);
  if (!AxisX.enabled || isSliced(construction)) return;

  if (bHasGantt) {
    rooms.leftAxis = names.width + (hasText(AxisY.title) ? letterHeight(AxisY.title) + 5 : 5);
    chart.marginLeft = Math.max(chart.marginLeft, rooms.leftAxis);
  }
  if (!showsCategories(construction)) return;
  if (!bHasGantt && !legendPoint?.enabled) {
    const lines = AxisX.iRowsCalculated * letterHeight(AxisX.labels) * 1.25;
    rooms.lowerAxis = Math.max(rooms.lowerAxis, lines);
  }
  chart.marginBottom = Math.max(chart.marginBottom, rooms.lowerAxis + rooms.categoryTitle);
}

/** One line more than the names need, since words leave room at the ends of theirs. Older charts took another one. */
function linesOf({ width, breaks }: Names, construction: Construction): number {
  const { chart } = construction;
  const { categories, labelStep, bWordWrap, maxWordWrap = 0 } = chart.AxisX;
  if (!bWordWrap) return 2;
  const labels = Math.max(1, Math.ceil(categories.length / (labelStep > 0 ? labelStep : 1)));
  const room = Math.max(1, ((widthOf(chart) - chart.marginLeft - chart.marginRight) / labels) * 0.95);
  const isOld = !(versionOf(construction) > 20200101);
  const estimate = isOld ? Math.floor(width / room) : Math.max(1, Math.round(width / room + 0.35));
  const lines = Math.min(estimate, maxWordWrap);
  if (lines > 1) return Math.min(Math.round((width / room) * 1.15 + 0.35), breaks) + 1;
  return isOld && lines === 1 ? 3 : 2;
}

/** Names beside lying bars stay on one line. What has no room there ends early. */
export function shortenLyingNames({ chart, bHasGantt }: Construction): void {
  const { AxisX, legendPoint, marginLeft } = chart;
  if (!bHasGantt || !AxisX.enabled || legendPoint?.enabled) return;
  const { style } = AxisX.labels.common;
  AxisX.categories = AxisX.categories.map((name) => shortenedLines(name, marginLeft - BESIDE_AXIS, style));
}
