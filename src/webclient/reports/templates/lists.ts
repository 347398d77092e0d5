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
