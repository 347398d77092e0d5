/*
 * Builds the page of tools from the person's rights at its first opening, keeps it in
 * page.oDivPageToolsMM and shows it again later. Each possible section is a condition followed by
 * its arguments; the refused ones drop out, the others become markup, and the section shared with
 * the page of settings comes last.
 */
import { page } from '../../../../page';
import { isSet } from '../../../common/values/flags';
import '../../../common/device/browser';
import { isInApp } from '../../../common/pageContext';
import { parentPage } from '../../../common/windows/parentPage';
import '../../../common/texts/table';
import '../../../data/stageState/userValues';
import { hidePageToolsMM } from '../../../stage/menusInView/hidingIconMenu';
import { HavePrivileges } from '../../rights';
import { getSectionConfig, type SectionButton } from './sections';
import { aboutSection } from './settingsPage';
import { makeSheet, showSheet } from './sheet';

/** What was offered when the page was made stays as long as the dashboard. */
export function showPageToolsMM(): void {
  page.oDivPageToolsMM ??= makeSheet(page.ML.tools, sections(), hidePageToolsMM);
  showSheet(page.oDivPageToolsMM);
}

function sections(): string[] {
  const { ML, gbQTM_WMode, bIsMobile } = page;
  // An empty aMenuConf hides the section of models and the one of option 37, whatever the rights
  // say.
  const hasRights = Object.keys(page.aMenuConf).length > 0;
  const isAtDesk = !bIsMobile && !isInApp();
  const administers = isSet(parentPage()?.userxylaradmin);
  // Places 1 and 2 are the ones that menus 5 and 6 read in quickMenus.ts. Without a first entry
  // both are undefined, and their buttons are left out.
  const [, projectsToEdit, projectsToDelete] = (page.aKeysBPM[0] ?? []) as unknown[][];
  const projects: SectionButton[] = [
    ['BPM_NEW_-1', ML[50], 'new.gif'],
    ...(projectsToEdit?.length ? [[5, ML[81], 'edit16.gif', 'MainMenu2'] as const] : []),
    ...(projectsToDelete?.length ? [[6, ML[193], 'delete.gif', 'MainMenu2'] as const] : []),
  ];
  // The type borrows the parameters of getSectionConfig, so the order after the condition must be
  // title, description, image, options.
  const offered: [isOffered: unknown, ...section: Parameters<typeof getSectionConfig>][] = [
    [
      hasRights && HavePrivileges(1018) && !bIsMobile,
      ...([ML[786], ML[921], 'model_manager.gif', [[8, ML[758], 'metharg_obj.gif', 'MainMenu2']]] as const),
    ],
    [page.bChangePass && HavePrivileges(1016) && !gbQTM_WMode, ML[64], ML[64], 'changepass.gif', 15],
    [hasRights && HavePrivileges(1019) && !bIsMobile, ML[796], ML[922], 'tools_dim.gif', 37],
    [HavePrivileges(1012) && isSet(page.bSeg_NFPlantillas) && !bIsMobile, ML[201], ML[913], 'templates.gif', 23],
    [HavePrivileges(1007) && isAtDesk, ML[530], ML[915], 'aprendizaje.gif', 24],
    [administers, ML[526], ML[967], 'statistic.gif', 47],
    [administers && gbQTM_WMode, ML[560], ML[663], 'del_data.gif', [[49, ML[560], 'delete.gif']]],
    [
      HavePrivileges(1005) && isAtDesk && page.aKeysBPM.length > 0,
      ...([ML[412], ML[917], 'projectmanager.gif', projects] as const),
    ],
    [HavePrivileges(1006), ML[53], ML[918], 'printbook.gif', 7],
  ];
  // Markup is made only for what passes here.
  const shown = offered.filter(([isOffered]) => isOffered);
  return [...shown.map(([, ...section]) => getSectionConfig(...section)), aboutSection()];
}
