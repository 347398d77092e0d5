/** Texts with live values in them: each has a cell of its own, "ENL1", and one for every further indicator, "ENL1_12". */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { withoutScripts } from '../../common/looks/withoutScripts';
import type { cCellFill } from '../declaration/cell';
import '../declaration/declaring';
import { getCELL_idx } from '../lookups';
import { setAdvTextData } from './writing';

/** Writes the texts whose values are all in. */
export function setAdvEnl(): void {
  for (const text of page.aCells) {
    if (!text.bFilled || !/^ENL[^_]*$/.test(text.sId)) continue;
    const cells = page.aCells.filter(({ sId }) => sId === text.sId || isPartOf(text, sId));
    if (cells.some(({ bFilled }) => !bFilled)) continue;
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
