/** The page's field `Variables`: "[Sales]_XWDim_100_XWSep_[Cost]_XWDim_40". It is posted with the page, and comes back. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { readAnyNumber } from '../../common/masks/typedNumber';
import { getInputVariables } from '../../table/model/variables/inputVariables';
import { mayNameVariables } from '../../table/persistence/stageVariables';
import '../declaration/declaring';
import '../declaration/elementOptions';

/** Takes over what people have typed into cells for it, and notes which calculated cells use which variables. */
export function initializeCellsWhatIf(): void {
  const typed = new Map(Object.entries(getInputVariables()).map(([name, value]) => [name.toLowerCase(), value]));
  for (const [id, options] of Object.entries(page.aCellCol)) {
    if (!options?.componentName || !/^(?!.*CELLP).*CELL/.test(id)) continue;
    const variable = `[${options.componentName.toLowerCase()}]`;
    const value = typed.get(variable);
    if (value === undefined) continue;
    page.aVariables[variable] = asNumber(value);
    page.aVariablesFilled[variable] = 1;
  }
  for (const { sId, sFormula } of page.aCalcCells) {
    if (!mayNameVariables(sFormula)) continue;
    for (const variable of Object.keys(page.aVariables)) {
      if (!sFormula.includes(variable)) continue;
      page.aVariablesSync[variable] ??= {};
      page.aVariablesSync[variable][sId] = 1;
    }
  }
}

const TYPED_AMOUNT = /^[+-]?\p{Sc}?\s*\d[\d.,\s]*[\p{Sc}%]?$/u;

/** The page itself writes a decimal point in any language; people may have typed "1,290 €". Maps also write names. */
function asNumber(value: string): string | number {
  return Number.isNaN(Number(value)) && TYPED_AMOUNT.test(value.trim()) ? readAnyNumber(value) : value;
}

/** Writes the values as they are now. What the field doesn't name is not posted. */
export function updateInputVariables(): void {
  const posted = fieldWithId('Variables')?.value;
  if (!posted) return;
  const entries = posted.split('_XWSep_').map((entry) => {
    const [name = ''] = entry.split('_XWDim_', 1);
    const value = page.aVariables[name.toLowerCase()];
    return value === undefined ? entry : `${name}_XWDim_${value}`;
  });
  setFieldValue('Variables', entries.join('_XWSep_'));
}
