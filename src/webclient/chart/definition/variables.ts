import { page } from '../../../page';
import { logCaught } from '../../common/log';

/**
 * A value as it is given, or that of the variable which it names, "[goal]". Without such a variable, value cells are asked
 * by their names in small letters: 0 when none has it, nothing when the page has no value cells.
 */
export function getValueForVariables(given: number | string): number | string | undefined {
  try {
    const text = String(given);
    const isName = text.includes('[') && text.indexOf(']') > 0;
    return page.aVariables?.[text.toLowerCase()] ?? (isName ? valueNamed(text) : given);
  } catch (error) {
    logCaught('Error, function:getValueForVariables,', error);
    return undefined;
  }
}

function valueNamed(text: string): number | undefined {
  if (!page.aCells?.length) return undefined;
  const cell = page.aCells.find(({ sVarName }) => `[${sVarName}]` === text);
  return cell ? (page.aCellCol[cell.sId]?.nValue ?? 0) : 0;
}
