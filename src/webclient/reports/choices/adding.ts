/** Sections, groups and elements come and go. */
import { page } from '../../../page';
import '../../common/menus/settings';
import { reportPage } from '../reportPage';
import type { ContainerChoice, ContainerTarget } from './target';

export const adding: Readonly<Record<string, ContainerChoice>> = {
  'SEC,ADD,*': (_, kind) => reportPage.mayAddSection(kind),
  'DEL,SEC': ({ section }) => section && reportPage.DelSection(section.divSection.id),
  'DEL,CUT': ({ section, groupBreak }) =>
    section && groupBreak && reportPage.mayDelCut(groupBreak.oCut.id, section.divSection.id),
};

/** Behind three letters for what is added to a band: "LBL,ADD". Sections have a choice of their own. */
export function isAddition(key: string): boolean {
  return key.slice(3, 7) === ',ADD' && !key.startsWith('SEC');
}

export function addToBand({ band, section }: ContainerTarget, key: string): void {
  if (!band) return;
  const { id } = band.divPart;
  reportPage.mayAddElement(section?.divSection.id ?? id, id, key, page.jovrelXPos, page.jovrelYPos);
}
