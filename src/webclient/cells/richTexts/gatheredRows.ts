import { sameKey } from '../../common/values/sameKey';
import { calculateWhenFilled } from '../filledState';
import { get_CalCellForID } from '../lookups';
import type { Painting } from '../painting/painting';
import { expectAllValues, gathersValues } from './richTexts';

/**
 * Adds the values of one indicator to the rows of a rich text. The text is written once all of its indicators are in.
 * Its columns are dimensions ("2_Product"), then indicators ("11").
 */
export function addRichTextRows({ cell, elementId, data }: Painting): void {
  const [id = ''] = elementId.split('_', 1);
  const text = get_CalCellForID(id);
  if (!text) return;
  if (!gathersValues(text)) expectAllValues(text); // the rows that it has are from before
  // The one for the dashboard's own period stands for those of all steps of a period control.
  const part = get_CalCellForID(elementId);
  if (part) part.bFilled = true;
  const columns = cell.sFormula.split('_XWSep_', 1).join().split(',');
  const indicator = columns.findIndex((column) => sameKey(column, cell.nIndicator));
  const dimensions = columns.slice(0, indicator).filter((column) => column.indexOf('_') > 0).length;
  for (const { Data } of data.result.Rows) {
    const members = Data.slice(0, dimensions);
    const key = members.map(({ Key }) => Key).join('_XWSep_');
    const row = text.aResult[key] ?? [...members];
    row[indicator] = Data[dimensions];
    text.aResult[key] = row;
  }
  calculateWhenFilled(); // which writes the text too, with variables that are up to date
}
