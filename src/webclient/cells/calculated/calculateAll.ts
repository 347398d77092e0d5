import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { withoutScripts } from '../../common/looks/withoutScripts';
import { subsVariablesInexis } from '../../table/model/variables/substitution';
import '../declaration/declaring';
import { EvaluateCellDynProps } from '../conditionalLooks/conditions';
import { setAdvEnl } from '../richTexts/richTexts';
import { setCalcCellFill } from './calculatedCells';
import { withShownVariables } from './expression';

/**
 * Brings everything up to date that is made of other values: calculated cells, looks with a condition, texts. Data are
 * asked for and tables painted behind this, so a failure ends here.
 */
export function CalcCellFill(): void {
  for (const [place, { sId }] of page.aCalcCells.entries()) {
    if (page.aCalcCellsIdsIndex[sId] === place) setCalcCellFill(place);
  }
  for (const renew of [EvaluateCellDynProps, setAdvEnl, writeTextsWithVariables]) {
    try {
      renew();
    } catch (error) {
      logFailure('CalcCellFill', error);
    }
  }
}

function writeTextsWithVariables(): void {
  for (const [id, text] of Object.entries(page.aHtml)) {
    const element = GetElementWithId(id);
    if (element) element.innerHTML = withoutScripts(subsVariablesInexis(withShownVariables(text)));
  }
}
