/** Templates for the look of a table: those that its menus list, and all others in a dialog. */
import { page } from '../../../page';
import { getFT_Component, getID_Component } from '../../common/components/designedIds';
import { openWindowDialog } from '../../common/dialogs/opening';
import { choice, keysOf, labelsOf, SEPARATOR } from '../../common/menus/entries';
import { isDesigning } from '../../common/pageKind';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/texts/table';
import '../../data/catalogue/reports';
import { commandTable } from '../../stage/tableCommands/commandsForServer';
import { type Choice, changeDesign } from './changeComponent';

/**
 * Handed to openWindowDialog with the address and given back beside the answer, so
 * SetTableTemplateModalValues needs no state of its own.
 */
type Kept = readonly [component: string, isDesigned: boolean, element: Element];

/** The submenu that the menus of tables take over. */
export function setMenuArrays(): void {
  // The lists are built once for the page: as soon as either is set, later calls leave both as
  // they are.
  if (page.aTplKeysMenu || page.aTplDescMenu) return;
  const { ML, aTemplateKeys, aTemplateNames } = page;
  // Keys and names belong together by position; a key without a name keeps its entry, with an
  // empty label.
  const templates = aTemplateKeys.map((key, place) => choice(`TEM,${key}`, aTemplateNames[place] ?? ''));
  const entries = [...templates, SEPARATOR, { key: 'TEM,More', label: `${ML[859]}...` }];
  page.aTplKeysMenu = [...keysOf(entries)];
  page.aTplDescMenu = [...labelsOf(`${ML[570]}_XWSep_templates.gif`, entries)];
}

export const templateDialog: Readonly<Record<string, Choice>> = {
  'TEM,More'({ element, id }) {
    // The mode is noted when the dialog opens, so the answer is handled by that mode even if it
    // arrives much later.
    const kept: Kept = [id, isDesigning(), element];
    const address = `${page.jsDir}set_table_template.php${getckIdparam('?')}`;
    openWindowDialog<Kept, string>(address, [window, page.ML], kept, 500, 550, SetTableTemplateModalValues);
  },
};

export function SetTableTemplateModalValues(answer: string | null | undefined, kept: Kept): void {
  // Null and undefined change nothing, but an empty string counts as an answer and is passed on.
  if (answer === undefined || answer === null) return;
  const [component, isDesigned, element] = kept;
  if (isDesigned) changeDesign(component, 'NewTemplate', answer);
  else commandTable(getID_Component(getFT_Component(element.id)), 'NewTemplate', answer);
}
