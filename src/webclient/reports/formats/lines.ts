/** How a line of a report looks: its style, the direction of its gradient, and the two colours of that. */
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { askForColour } from '../selection/colours';

/** "STY," and a style, "DEG," and a direction, or "COL,Initial" and "COL,Final". */
export function SetLine(line: ReportElement, option: string): void {
  const { element } = line;
  const [kind, value = ''] = option.split(',');
  if (kind === 'COL') {
    askForColour(value === 'Initial' ? element.Rep_BackColor : element.Rep_ForeColor, option);
    return;
  }
  const [style = '', direction] = (element.Rep_FontName ?? '').split('@');
  if (kind === 'STY') element.Rep_FontName = direction === undefined ? value : `${value}@${direction}`;
  if (kind === 'DEG') element.Rep_FontName = `${style}@${value}`;
  line.makeImage();
}
