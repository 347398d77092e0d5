/** The server's page and its answers bring the templates for the top and the foot of a report as finished menus. */
import { page } from '../../../page';
import type { FinishedMenu } from '../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';

declare module '../../../page' {
  interface PageState {
    aKeysREPSTmp_0: MenuKeys;
    aNamsREPSTmp_0: MenuLabels;
    aKeysREPSTmp_3: MenuKeys;
    aNamsREPSTmp_3: MenuLabels;
  }
}
page.aKeysREPSTmp_0 ??= [];
page.aNamsREPSTmp_0 ??= [];
page.aKeysREPSTmp_3 ??= [];
page.aNamsREPSTmp_3 ??= [];

/** Other parts have none. */
export function templateLists(part: string): FinishedMenu {
  if (part === 'ReportHeader') return { keys: page.aKeysREPSTmp_0, labels: page.aNamsREPSTmp_0 };
  if (part === 'ReportFoot') return { keys: page.aKeysREPSTmp_3, labels: page.aNamsREPSTmp_3 };
  return { keys: [], labels: [] };
}

/** Where a list of templates has the submenu that deletes them: a key for each, and behind the title a name. */
const DELETION = 2;

/** The template that this key of the menu deletes. The list "0" is that of the top. */
export function getNameTemplate(menuKey: string, list: string | number): string {
  const { keys, labels } = templateLists(String(list) === '0' ? 'ReportHeader' : 'ReportFoot');
  const deletions = keys[DELETION];
  const names = labels[DELETION + 1];
  const place = Array.isArray(deletions) ? deletions.indexOf(menuKey) : -1;
  return place >= 0 && Array.isArray(names) ? String(names[place + 1]) : '';
}
