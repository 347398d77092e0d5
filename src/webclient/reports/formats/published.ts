/** The dialogs for formats, periods and formulas, and the look of lines. */

import { dcb_editFormulaMenuComp, EditFormula } from './formula';
import { SetLine } from './lines';
import { EditFormat, editFormatModalValues } from './nameAndFormat';
import { dcb_editPeriod_menucomponent, EditPeriod } from './period';
import { describeValues } from './valueNote';

export const formats = {
  EditFormat,
  EditFormula,
  EditPeriod,
  SetLine,
  dcb_editFormulaMenuComp,
  dcb_editPeriod_menucomponent,
  describeValues,
  editFormatModalValues,
};
