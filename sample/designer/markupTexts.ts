/** People may write a text as markup, with places for values. The page puts these in, and leaves out scripts. */
import { type Finished, script } from '../server/markup';

export function hasTags(text: string): boolean {
  return /<\/?[a-z]/i.test(text);
}

/** To be called once the element is there. Where values are still to come, the text is written with them. */
export function writeMarkup(elementId: string, text: string): Finished {
  return script`aHtml[${elementId}] = ${text};
if (isAllCellFilled()) CalcCellFill();`;
}
