/** Dialogs about one element. */
import { page } from '../../../page';
import '../../common/texts/table';
import { VisCol } from '../../analysis/menus/shownRows';
import { tell } from '../../common/dialogs/tell';
import { sameKey } from '../../common/values/sameKey';
import '../../designer/menus/opened';
import { EditFormula } from '../formats/formula';
import { EditFormat } from '../formats/nameAndFormat';
import { EditPeriod } from '../formats/period';
import { noteVariable, variablesOfReport } from '../variables';
import { type ElementChoice, type ElementTarget, REFUSED } from './target';
import { askForTextAndPlace } from './textAndPlace';

/**
 * Stands for "no cube" both where there is no section and where the section has no cube key.
 */
const NO_CUBE = -1;

export const elementDialogs: Readonly<Record<string, ElementChoice>> = {
  EDITCALC: ({ element, band }) => band && EditFormula(element, band),
  EDITPROPS: ({ element, band }) => {
    askForTextAndPlace(element, band);
    page.currentEvent = null;
  },
  FORMAT: ({ element }) => EditFormat(element),
  PERIOD: ({ element, node, section }) => {
    const cube = section?.divSection.cubekey ?? NO_CUBE;
    // The cube of the section goes first; the element's own key is used where the section gives
    // none.
    EditPeriod(element, sameKey(cube, NO_CUBE) ? node.Rep_cubekey : cube);
  },
  VarName: useAsVariable,
  'VDynProp_*': ({ node }, rule) => VisCol(node.Rep_id, `VDynProp_${rule}`),
};

/** Formulas know it by its name, which no other variable may have. */
function useAsVariable({ element, node }: ElementTarget): unknown {
  // The name is checked just when the element is about to become a variable; turning it off again
  // needs no check.
  if (!node.Rep_bAsVariable && variablesOfReport().includes(node.Rep_name)) {
    tell(page.ML[929], () => EditFormat(element));
    // Tells `setMenuComp` to leave `page.bRightClick` as it is, since the name has to be changed
    // first.
    return REFUSED;
  }
  node.Rep_bAsVariable = !node.Rep_bAsVariable;
  // Comes after the flip, so that the node is noted with its new state.
  noteVariable(node);
  return undefined;
}
