/** The workspace's tabs: the design, and what belongs to the dashboard that is open. */
import { page } from '../../../../page';
import type { RadioList } from '../../../../surroundings/ui/radioList';
import { isInWorkspace } from '../../../common/pageKind';
import '../detailTabs';
import { showLayoutDiv } from '../../mainPage/layoutParts';
import '../../mainPage/designedStageName';
import { markHead } from '../tabs/heads';

declare module '../../../../page' {
  interface PageState {
    /** What the tabs hold while they are open: the dashboard's guests, and its details. */
    objUsersForm: object | null;
    objUserGroupsForm: object | null;
    listDashSize: RadioList | null;
    listDashCache: RadioList | null;
  }
}

page.objUsersForm ??= null;
page.objUserGroupsForm ??= null;
page.listDashSize ??= null;
page.listDashCache ??= null;

const DESIGN = 'design';
const TOOLBAR = 'divDesignTBG9';

const FORMS = {
  users: ['objUsersForm'],
  details: ['listDashSize', 'listDashCache', 'formDashProperties', 'detailTabbar'],
  usergroups: ['objUserGroupsForm'],
} as const;

/** Another dashboard shows, or the same one anew: only the design stays. `fromRefresh`: it may show already. */
export function resetObjFormTabs(fromRefresh = false): void {
  const { objFormTabs: tabs } = page;
  if (!tabs) return;
  const showsDesign = tabs.active === DESIGN;
  for (const id of tabs.ids().filter((tab) => tab !== DESIGN)) {
    for (const form of FORMS[id as keyof typeof FORMS] ?? []) page[form] = null;
    tabs.close(id);
  }
  if (fromRefresh && showsDesign) return;
  if (fromRefresh && isInWorkspace()) showLayoutDiv(TOOLBAR); // the other tabs have none
  tabs.activate(DESIGN);
  markHead(DESIGN);
}
