/*
 * Builds the page of settings from rights and page flags at its first opening, keeps it in
 * page.oDivPageConfigMM and shows that same sheet from then on. The combo for transitions is found
 * by its id, so it can be made only after makeSheet has put the markup into the document.
 */
import { page } from '../../../../page';
import '../../../common/texts/table';
import { hidePageConfigMM } from '../../../stage/menusInView/hidingIconMenu';
import { HavePrivileges } from '../../rights';
import { getSectionConfigHTML } from './personalSettings';
import { getSectionConfig, type SectionButton } from './sections';
import { makeSheet, showSheet } from './sheet';
import { makeTransitionCombo } from './transitions';

/** What was offered when the page was made stays as long as the dashboard. */
export function showPageConfigMM(): void {
  if (!page.oDivPageConfigMM) {
    page.oDivPageConfigMM = makeSheet(page.ML[440], sections(), hidePageConfigMM);
    makeTransitionCombo();
  }
  showSheet(page.oDivPageConfigMM);
}

function sections(): string[] {
  const { ML, bSeg_NF, bShowRep } = page;
  // May stay empty; the section then shows its heading and description without buttons.
  const publishing: SectionButton[] = [
    ...(bSeg_NF ? [[10, ML[167], 'favorito16.gif'] as const] : []),
    ...(bShowRep ? [[12, ML[667], 'reporte16.gif'] as const] : []),
  ];
  return [
    ...(HavePrivileges(1009) ? [getSectionConfig(ML[57], ML[920], 'publish.gif', publishing)] : []),
    ...(HavePrivileges(1014) ? [getSectionConfigHTML()] : []),
    aboutSection(),
  ];
}

export function aboutSection(): string {
  return getSectionConfig(page.ML[66], page.ML[66], 'about.gif', 17);
}
