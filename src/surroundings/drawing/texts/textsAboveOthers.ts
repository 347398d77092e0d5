import type { Series } from '../series';
import type { ChartText } from './text';
import { meet } from './wholeTexts';

/** Between two texts. */
const GAP = 2;

/**
 * Where a line touches the tips of bars, its texts would lie on theirs. They move above them, up to this place in the
 * plot; what then finds no room moves down into its bar. Gives those that have moved.
 */
export function putAboveOthers(series: readonly Series[], highest: number): ChartText[] {
  const moved: ChartText[] = [];
  for (const one of series.filter(({ settings }) => settings.dataLabels?.isAboveOthers))
    for (const { text, index } of one.points) {
      const texts = series.map((other) => (other === one ? undefined : other.points[index]?.text));
      const other = text && texts.find((other) => other && meet(other.letters, text.letters));
      if (!other) continue;
      const upper = text.letters;
      const lower = other.letters;
      const top = Math.max(lower.y - GAP - upper.height, highest);
      text.y += top - upper.y;
      other.y += Math.max(top + upper.height + GAP - lower.y, 0);
      moved.push(text, other);
    }
  return moved;
}
