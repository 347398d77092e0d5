/** The menu that applies operands, a template or a language to the analysis. */
import { page } from '../../../../page';
import { type FinishedMenu, keysOf, labelsOf, type MenuEntry, when } from '../../../common/menus/entries';
import { type MenuKeys, type MenuLabels, popUpQuickMenu } from '../../../common/menus/quickMenu';
import { isInApp } from '../../../common/pageContext';
import '../../../data/stageState/userValues';
import { analysisTable } from '../../../table/model/tablesOfPage';
import { openBelowToolbar } from '../../menus/belowToolbar';
import { frameSet } from '../../page/frameSet';
import '../../page/sharedValues';
import { setMenuArrays } from '../../properties/lists';
import { siteEntries } from '../../properties/menu';
import { setProperties } from '../../properties/setProperties';

/**
 * Without a table nothing opens. setMenuArrays has to come before the menu is put together,
 * because entries() reads its lists from the page state.
 */
export function PropertiesApply(press: MouseEvent): void {
  const table = analysisTable();
  if (!table) return;
  setMenuArrays(table.nOperandKey, table.nDivisor, frameSet()?.userlangkey ?? page.userlangkey);
  // An element of another frame belongs to another document and isn't a Node of this window, so a
  // press from there opens the menu below the toolbar.
  const isOnThisPage = press.target instanceof Node && press.target.ownerDocument === document;
  const open = isOnThisPage ? popUpQuickMenu : openBelowToolbar;
  open(press, (key) => setProperties(String(key)), getPropertiesApplyKeyMenu(), getPropertiesApplyDescMenu());
}

export function getPropertiesApplyKeyMenu(_table?: object): MenuKeys {
  return keysOf(entries());
}

/**
 * Keys and labels come from the same entries(), which keeps their positions matched. Change the
 * groups there, not in one of the two getters.
 */
export function getPropertiesApplyDescMenu(_table?: object): MenuLabels {
  // The first label is dropped and the number 0 takes its place; the groups' labels begin at index
  // 1.
  const [, ...labels] = labelsOf('', entries());
  return [0, ...labels];
}

/**
 * Operands, divisors and templates keep their place even when empty; languages are left out if
 * there are none, in the app, or with gbQTM_WMode.
 */
function entries(): MenuEntry[] {
  const { aOpsKeysMenu, aOpsDescsMenu, aOpsDKeysMenu, aOpsDDescsMenu } = page;
  const { aTplKeysMenu, aTplDescMenu, aLangKeysMenu, aLangDescMenu } = page;
  return [
    withPicture('operands', aOpsKeysMenu, aOpsDescsMenu),
    withPicture('operandsdivisor', aOpsDKeysMenu, aOpsDDescsMenu),
    withPicture('templates', aTplKeysMenu, aTplDescMenu),
    ...when(
      !page.gbQTM_WMode && !isInApp() && aLangKeysMenu?.length,
      withPicture('changelang', aLangKeysMenu, aLangDescMenu),
    ),
    ...siteEntries('Bexlor_XWSep_bexlor.gif'),
  ];
}

/**
 * The first label is the group's title and alone gets the picture: 'Operand', '*Thousands' becomes
 * 'Operand_XWSep_operands.gif', '*Thousands'. Lists that are null give an empty title and no keys.
 */
function withPicture(picture: string, keys: unknown[] | null, labels: unknown[] | null): FinishedMenu {
  const [title = '', ...names] = (labels ?? []) as MenuLabels;
  return { keys: keys ?? [], labels: [`${title}_XWSep_${picture}.gif`, ...names] };
}
