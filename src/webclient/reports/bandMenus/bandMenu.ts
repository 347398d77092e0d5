/** The menu of a section, of one of its bands or of a part around the sections. */
import { page } from '../../../page';
import { SEPARATOR, when } from '../../common/menus/entries';
import { type MenuLabels, popUpQuickMenu } from '../../common/menus/quickMenu';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import '../../designer/menus/opened';
import { append, entry } from '../../designer/menus/table/entries';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import { setMenuComp } from '../choices/choosing';
import '../menuState';
import { reportPage } from '../reportPage';
import { bandEntries } from './bandEntries';
import { sectionEntries } from './sectionEntries';
import { findTarget, isPart } from './target';

/** `kind` names the band. Without it the menu is that of the section as a whole. */
export function GetSectionTitleMenu(event: MouseEvent | null, section: string, kind?: string): void {
  const target = findTarget(event, section, kind);
  page.oElementMenu = null;
  page.oSectionMenu = target?.section ?? null;
  page.oSubSectionMenu = target?.band ?? null;
  page.oCutMenu = target?.groupBreak ?? null;
  if (!target) {
    page.jovrelRootMenu?.close();
    return;
  }
  page.currentEvent = event;
  page.sSubSectionTypeMenu = kind ?? '';
  const keys: unknown[] = [];
  const labels: unknown[] = [''];
  GetMiscMenuST(keys, labels, GetSTMenu(keys, labels, 0, section, kind), section, kind);
  popUpQuickMenu(event, setMenuComp, keys, labels as MenuLabels);
}

/** Adds to a menu as `append` does; so does the next one. */
export function GetSTMenu(keys: unknown[], labels: unknown[], count: number, sectionId: string, kind?: string): number {
  const section = sectionOfMenu();
  if (section && !kind) return append(keys, labels, count, sectionEntries(section, false));
  const ofSection = section
    ? [{ title: withIcon(page.ML[578], 'rep_seccion_16.gif'), entries: sectionEntries(section, true) }]
    : [];
  return append(keys, labels, count, [...ofSection, ...bandEntries(sectionId, kind)]);
}

/** What was copied. Members and values need the rows that only the body has. */
export function GetMiscMenuST(
  keys: unknown[],
  labels: unknown[],
  count: number,
  section: string,
  kind?: string,
): number {
  const needsRows = [reportPage.RepDimension, reportPage.RepIndicator].some((type) => sameKey(page.sTypeCopy, type));
  const canPaste = page.sMetaCopy !== '' && (kind || isPart(section)) && (kind === 'body' || !needsRows);
  return append(keys, labels, count, when(canPaste, SEPARATOR, entry('PASTEELEM', page.ML[660], 'paste.gif')));
}
