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

/** The members that a text's buttons name, and the selectors of its style sheet, are no variables. */
const NO_VARIABLES = /(<style\b.*?<\/style|\[[^\]]*\](?:\.\[[^\]]*\])+)/is;

function writeTextsWithVariables(): void {
  for (const [id, text] of Object.entries(page.aHtml)) {
    const pieces = withShownVariables(text).split(NO_VARIABLES);
    const markup = pieces.map((piece, place) => (place % 2 === 0 ? subsVariablesInexis(piece) : piece)).join('');
    const element = GetElementWithId(id);
    if (element) element.innerHTML = withoutScripts(markup);
  }
}
