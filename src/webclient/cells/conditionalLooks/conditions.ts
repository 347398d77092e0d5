// Conditions decide how an element looks: "//*MySelft*// < [target]" compares its own value with a variable.
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { evaluateCellExpression, withVariables } from '../calculated/expression';
import '../declaration/declaring';
import '../declaration/elementOptions';
import { isOutOfDate } from '../lookups';
import { conditionalLooks } from '../painting/passingLooks';
import { applyCellDynProp } from './conditionalLook';

const OWN_VALUE = '//*MySelft*//';

/** Gives every element the look of the first of its conditions that holds. */
export function EvaluateCellDynProps(): void {
  for (const [elementId, options] of Object.entries(page.aCellCol)) {
    if (!options || options.aDynamicProps.length === 0) continue;
    takeOffConditionalLook(elementId);
    const looks = isOutOfDate(elementId) ? [] : options.aDynamicProps;
    options.nEvaluatedDynProp = looks.findIndex(({ sFormula }) => holds(sFormula, options.nValue));
    applyCellDynProp(options, elementId);
  }
}

/** Values from cubes get their declared look with each painting, calculated ones here. */
function takeOffConditionalLook(elementId: string): void {
  const element = GetElementWithId(elementId);
  if (element) conditionalLooks.takeOff(element);
  page.aCalcCells[page.aCalcCellsIdsIndex[elementId] ?? -1]?._setDefStyle();
}

function holds(condition: string, ownValue: number): boolean {
  try {
    const text = condition.replaceAll('_XWPipe_', '|').replaceAll(OWN_VALUE, String(ownValue));
    return Boolean(evaluateCellExpression(withSignsOfFormulas(withVariables(text))));
  } catch (error) {
    logFailure('EvaluateCellDynProps', error);
    return false;
  }
}

/** People may write "=" and "<>" here. */
function withSignsOfFormulas(condition: string): string {
  return condition.replace(/(?<![<>=!])=(?!=)/g, '==').replaceAll('<>', '!=');
}
