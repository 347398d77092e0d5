/** Sections, groups and elements come and go. */
import { page } from '../../../page';
import '../../common/menus/settings';
import { reportPage } from '../reportPage';
import type { ContainerChoice } from './target';

/** In the words of the menu, from a label to a page number. */
const ADDED = [
  ...['LBL', 'DIM', 'DMA', 'IND', 'CAL', 'TTL', 'FEC', 'ORA', 'NOP'],
  ...['IMG', 'LIN', 'GRP', 'VEL', 'PGB', 'CUT'],
];

export const adding: Readonly<Record<string, ContainerChoice>> = {
  ...Object.fromEntries(ADDED.map((kind) => [`${kind},ADD`, add(`${kind},ADD`)])),
  'SEC,ADD,*': (_, kind) => reportPage.mayAddSection(kind),
  'DEL,SEC': ({ section }) => section && reportPage.DelSection(section.divSection.id),
  'DEL,CUT': ({ section, groupBreak }) =>
    section && groupBreak && reportPage.mayDelCut(groupBreak.oCut.id, section.divSection.id),
};

function add(key: string): ContainerChoice {
  return ({ band, section }) => {
    if (!band) return;
    const { id } = band.divPart;
    reportPage.mayAddElement(section?.divSection.id ?? id, id, key, page.jovrelXPos, page.jovrelYPos);
  };
}
