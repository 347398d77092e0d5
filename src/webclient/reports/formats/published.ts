/** The dialogs for formats, periods and formulas. */
import { EditFormat, editFormatModalValues } from './format';
import { dcb_editFormulaMenuComp, EditFormula } from './formula';
import { dcb_editPeriod_menucomponent, EditPeriod } from './period';
import { describeValues } from './valueNote';

export const formats = {
  EditFormat,
  EditFormula,
  EditPeriod,
  dcb_editFormulaMenuComp,
  dcb_editPeriod_menucomponent,
  describeValues,
  editFormatModalValues,
};
