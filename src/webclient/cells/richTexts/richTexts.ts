/** Texts with live values in them: each has a cell of its own, "ENL1", and one for every further indicator, "ENL1_12". */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { withoutScripts } from '../../common/looks/withoutScripts';
import { subsVariables } from '../../table/model/variables/substitution';
import type { cCellFill } from '../declaration/cell';
import '../declaration/declaring';
import { getCELL_idx } from '../lookups';
import { setAdvTextData } from './writing';

/** What each text was written with: its rows, and the variables in it as they were then. */
const written = new WeakMap<cCellFill, { rows: cCellFill['aResult']; withVariables: string }>();

/** Writes the texts whose values are all in, and anew those whose variables have changed. */
export function setAdvEnl(): void {
  for (const text of page.aCells) {
    if (text.isPainted || !/^ENL[^_]*$/.test(text.sId)) continue;
    const cells = page.aCells.filter(({ sId }) => sId === text.sId || isPartOf(text, sId));
    const withVariables = subsVariables(text.sFormula);
    if (cells.some(({ bFilled }) => !bFilled)) {
      const before = written.get(text);
      const isAwaited = cells.some(({ bFilled }) => bFilled);
      if (!before || isAwaited || before.withVariables === withVariables) continue;
      text.aResult = before.rows;
    }
    written.set(text, { rows: text.aResult, withVariables });
    try {
      write(text);
    } catch (error) {
      logFailure('setAdvEnl', error);
    }
    // The next text waits for all of its values again.
    for (const cell of cells) cell.bFilled = false;
    text.aResult = {};
  }
}

function isPartOf(text: cCellFill, id: string): boolean {
  return id.startsWith(`${text.sId}_`) && !id.includes('_paramDate_');
}

function write(text: cCellFill): void {
  const holder = GetElementWithId(`${text.sId}_td`);
  if (!holder) return;
  const [columns = '', template = '', coloursText, coloursBackground] = text.sFormula.split('_XWSep_');
  const colours = [coloursText === '1', coloursBackground === '1'] as const;
  const markup = setAdvTextData(getCELL_idx(text.sId), template, columns, text.nCube, true, ...colours);
  holder.innerHTML = withoutScripts(markup);
}
