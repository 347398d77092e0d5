/** The menu of a section, of one of its bands or of a part around the sections. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { choice, keysOf, labelsOf, type MenuEntry, SEPARATOR, when } from '../../common/menus/entries';
import { type MenuLabels, popUpQuickMenu } from '../../common/menus/quickMenu';
import { sameKey } from '../../common/sameKey';
import '../../common/texts/table';
import '../../designer/menus/opened';
import '../menuState';
import { reportPage } from '../reportPage';
import { bandEntries } from './bandEntries';
import { sectionEntries } from './sectionEntries';
import { findTarget, isPart, sectionOfMenu } from './target';

/** `kind` names the band. Without it the menu is that of the section as a whole. */
export function GetSectionTitleMenu(event: MouseEvent, section: string, kind?: string): void {
  const target = findTarget(event, section, kind);
  page.oElementMenu = null;
  page.oSectionMenu = (target?.section ?? null) as typeof page.oSectionMenu;
  page.oSubSectionMenu = target?.band ?? null;
  page.oCutMenu = target?.groupBreak ?? null;
  if (!target) {
    page.jovrelRootMenu?.close();
    return;
  }
  page.currentEvent = event;
  page.sSubSectionTypeMenu = kind ?? '';
  const keys: unknown[] = [];
  const labels: MenuLabels[number][] = [''];
  GetMiscMenuST(keys, labels, GetSTMenu(keys, labels, 0, section, kind), section, kind);
  popUpQuickMenu(event, (key: string) => call(window, { setMenuComp: [key] }), keys, labels);
}

/** Like the next one it adds to a menu under construction, whose labels begin with a title, and tells the next place. */
export function GetSTMenu(
  keys: unknown[],
  labels: MenuLabels[number][],
  place: number,
  sectionId: string,
  kind?: string,
): number {
  const section = sectionOfMenu();
  if (section && !kind) return add(sectionEntries(section, false), keys, labels, place);
  const ofSection = when(section, { title: page.ML[578], entries: section ? sectionEntries(section, true) : [] });
  return add([...ofSection, ...bandEntries(sectionId, kind)], keys, labels, place);
}

/** What was copied. Members and values need the rows that only the body has. */
export function GetMiscMenuST(
  keys: unknown[],
  labels: MenuLabels[number][],
  place: number,
  section: string,
  kind?: string,
): number {
  const needsRows = [reportPage.RepDimension, reportPage.RepIndicator].some((type) => sameKey(page.sTypeCopy, type));
  const canPaste = page.sMetaCopy !== '' && (kind || isPart(section)) && (kind === 'body' || !needsRows);
  return add(when(canPaste, SEPARATOR, choice('PASTEELEM', page.ML[660])), keys, labels, place);
}

function add(entries: readonly MenuEntry[], keys: unknown[], labels: MenuLabels[number][], place: number): number {
  keys.splice(place, entries.length, ...keysOf(entries));
  labels.splice(place + 1, entries.length, ...labelsOf('', entries).slice(1));
  return place + entries.length;
}
