/** Variables go by "[name]" or "@name". */
import { escapePattern } from '../../../common/masks/maskPieces';

/** Only variables with such a key are saved with a table. */
export function isVarKeyValid(key: string): boolean {
  return key.startsWith('@') || /^\[.*\]$/.test(key);
}

/** Finds the key wherever it stands in a text, in any letter case. The parts of "[Region].[Key].[7]" name a member. */
export function getRegExpVariables(key: string): RegExp {
  return new RegExp(`(?<!\\]\\.)${escapePattern(key)}(?!\\.\\[)`, 'gi');
}
