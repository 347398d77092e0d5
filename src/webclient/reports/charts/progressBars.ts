/** The look of a progress bar: its style, its colours, and whether its value has decimals. */
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { askForColour } from '../selection/colours';

const STYLE = 'PGB,STY,';
const COLOUR = 'PGB,COL,';

export function SetPGB({ element }: ReportElement, key: string): void {
  if (key === 'SHOWDEC') element.Rep_ShowDecimals = !element.Rep_ShowDecimals;
  else if (key.startsWith(STYLE)) element.Rep_BorderColor = key.slice(STYLE.length);
  else if (key.startsWith(COLOUR)) {
    const colour = key === `${COLOUR}Initial` ? element.Rep_color_I1 : element.Rep_color_I2;
    askForColour(colour === '' ? '-1' : colour, key);
  }
}
