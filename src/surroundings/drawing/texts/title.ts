import type { Chart } from '../chart';
import { element } from '../painting/markup';
import type { Box, SideTitle, TextPlace } from '../surface';
import { fontOf, HALF_DIGIT } from './fonts';
import { FormattedText } from './formattedText';
import type { ChartText } from './text';

/** The text over a chart. What others make of it stays, also when the chart is arranged again. */
export class Title extends FormattedText {
  constructor(readonly chart: Chart) {
    const { text = '', style, x = 0, y } = chart.spec.title ?? {};
    super(chart, style, { text, x: chart.width / 2 + x, y: y ?? fontOf(style).ascent });
    Object.assign(this, chart.kept.title);
    this.#stayInside();
  }

  /** Over a plot that lies to one side, a text may reach beyond the edge although the chart has room for it. */
  #stayInside(): void {
    const { x: left, width } = this.box;
    const room = this.chart.width - width;
    if (room > 0) this.x += Math.min(Math.max(left, 0), room) - left;
  }

  override change(to: Partial<TextPlace>): void {
    Object.assign(this.chart.kept.title, to);
    super.change(to);
  }
}

/** Texts at points that would stand in the title move down, into their bars. */
export function clearTitle({ box: title }: Title, texts: readonly ChartText[], { x: left, y: top }: Box): void {
  for (const text of texts) {
    const { x, y, width } = text.box;
    const isBelow = title.x < left + x + width && title.x + title.width > left + x;
    if (isBelow) text.y += Math.max(title.y + title.height - top - y, 0);
  }
}

/** The texts of a chart as a whole, which are found by their ids: "mainTitle3" in the third chart of the page. */
export function paintTitles(chart: Chart): string {
  const titles = { main: chart.title, ...titlesBeside(chart) };
  return Object.entries(titles)
    .map(([side, title]) => {
      if (!title?.text) return '';
      return element('g', { id: `${side}Title${chart.number}`, ...title.font.attributes }, title.paint());
    })
    .join('');
}

/** The texts at the sides of the plot, and below it. */
function titlesBeside(chart: Chart) {
  const { left, right, bottom } = chart.spec.sideTitles ?? {};
  const { x, y, width, height } = chart.plot;
  const centre = x + width / 2;
  const middle = y + height / 2;
  const write = ({ text, style }: SideTitle, place: Omit<TextPlace, 'text'>) => {
    const turn = (place.rotation * Math.PI) / 180;
    const fall = fontOf(style).size * HALF_DIGIT; // from the middle of the letters to their foot
    const foot = { x: place.x - Math.sin(turn) * fall, y: place.y + Math.cos(turn) * fall };
    return new FormattedText(chart, style, { text, rotation: place.rotation, ...foot });
  };
  return {
    left: left && write(left, { x: x - left.distance, y: middle, rotation: 270 }),
    right: right && write(right, { x: x + width + right.distance, y: middle, rotation: 90 }),
    bottom: bottom && write(bottom, { x: centre, y: aboveLegend(bottom, chart), rotation: 0 }),
  };
}

/** The middle of the text below the plot. Legends may be higher than the room that was left for them. */
function aboveLegend({ distance, style }: SideTitle, { plot, legend }: Chart): number {
  const foot = plot.y + plot.height;
  const usual = foot + distance;
  return legend && legend.y > foot ? Math.min(usual, legend.top - fontOf(style).size / 2) : usual;
}
