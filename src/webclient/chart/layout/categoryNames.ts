/** The names of the categories along their axis: how far they reach, and how many lines they take. */
import { type Construction, versionOf } from '../construction/construction';
import { widthOf } from '../model/size';
import { FontWidthPixel } from '../model/textSizes';
import { hasText, isSliced, letterHeight, type Rooms, showsCategories } from './rooms';

interface Names {
  readonly width: number; // of the longest
  readonly breaks: number; // how often one may break
}

/** Names that stand in a legend have numbers along the axis. */
function measureNames({ chart, bHasGantt }: Construction): Names {
  const { categories, labels, bWordWrap, maxDescLng = 0, maxWordWrap = 0 } = chart.AxisX;
  const measure = (text: string) => FontWidthPixel(text, labels.common.style);
  if (chart.legendPoint?.enabled) return { width: 2 * measure(` ${categories.length} `), breaks: 1 };

  const width = measure('1'.repeat(maxDescLng));
  if (!bWordWrap) return { width: bHasGantt ? 1.25 * width : width, breaks: 1 };
  if (!bHasGantt) return { width, breaks: maxWordWrap };
  const space = (widthOf(chart) > 200 ? 10 : 0) + (maxWordWrap === 0 ? measure('X') : 0);
  return { width: width + space, breaks: maxWordWrap };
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
  if (!showsCategories(construction) || isSliced(construction)) return;

  if (bHasGantt) {
    rooms.leftAxis = names.width + (hasText(AxisY.title) ? letterHeight(AxisY.title) + 5 : 5);
    chart.marginLeft = Math.max(chart.marginLeft, rooms.leftAxis);
  } else if (!legendPoint?.enabled) {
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
