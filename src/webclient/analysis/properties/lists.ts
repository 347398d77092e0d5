/** What the properties of an analysis can be set to: its operands, a template and a language, each list as a submenu. */
import { page } from '../../../page';
import { choice, keysOf, labelsOf } from '../../common/menus/entries';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/reports';
import { FIRST_LANGUAGE } from '../../menus/mainMenu/languageMenu';
import { frameSet } from '../page/frameSet';
import '../page/sharedValues';

/** The operands follow the table. Templates and languages stay as they are first. */
export function setMenuArrays(operand: Key, divisor: Key, language: Key): void {
  const { aOpsKeys = [], aOpsDescs = [], aOpsDKeys = [], aOpsDDescs = [] } = frameSet() ?? {};
  const current = Number(operand) === 0 ? -1 : operand;
  [page.aOpsKeysMenu, page.aOpsDescsMenu] = listOf(page.ML[539], 'OPE,', aOpsKeys, aOpsDescs, current);
  [page.aOpsDKeysMenu, page.aOpsDDescsMenu] = listOf(page.ML[540], 'OPD,', aOpsDKeys, aOpsDDescs, divisor);
  if (!page.aTplKeysMenu && !page.aTplDescMenu) {
    const { aTemplateKeys, aTemplateNames } = page;
    [page.aTplKeysMenu, page.aTplDescMenu] = listOf(page.ML[570], 'TEM,', aTemplateKeys, aTemplateNames);
  }
  if (!page.aLangKeysMenu && !page.aLangDescMenu) {
    const [title = '', ...names] = page.aLanguageDescs;
    const keys = page.aLanguageKeys.map((key) => key - FIRST_LANGUAGE);
    [page.aLangKeysMenu, page.aLangDescMenu] = listOf(title, 'LAN,', keys, names, language);
  }
}

function listOf(
  title: string,
  prefix: string,
  keys: readonly Key[],
  names: readonly string[],
  current?: Key,
): [keys: unknown[], labels: unknown[]] {
  const entries = keys.map((key, place) => {
    return choice(prefix + key, names[place] ?? '', current !== undefined && sameKey(key, current));
  });
  return [[...keysOf(entries)], [...labelsOf(title, entries)]];
}
