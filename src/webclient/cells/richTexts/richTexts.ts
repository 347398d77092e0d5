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

/** By the rows of a text, how it was written from them: with the variables of that time. */
const written = new WeakMap<cCellFill['aResult'], string>();

/** Writes the texts whose values are all in, and anew those whose variables have changed. */
export function setAdvEnl(): void {
  for (const text of page.aCells) {
    if (text.isPainted || !/^ENL[^_]*$/.test(text.sId) || !valuesOf(text).every(isFilled)) continue;
    const withVariables = subsVariables(text.sFormula);
    if (written.get(text.aResult) === withVariables) continue;
    written.set(text.aResult, withVariables);
    try {
      write(text);
    } catch (error) {
      logFailure('setAdvEnl', error);
    }
  }
}

/** Some of its values have come, and others are still to come. */
export function gathersValues(text: cCellFill): boolean {
  const values = valuesOf(text);
  return values.some(isFilled) && !values.every(isFilled);
}

/** The text stays as it is until all of its values have come again. */
export function expectAllValues(text: cCellFill): void {
  text.aResult = {};
  for (const value of valuesOf(text)) value.bFilled = false;
}

function valuesOf(text: cCellFill): cCellFill[] {
  return page.aCells.filter(({ sId }) => sId === text.sId || isPartOf(text, sId));
}

function isFilled({ bFilled }: cCellFill): boolean {
  return bFilled;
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
