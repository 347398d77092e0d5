/** Opens the menu of an element of the report. */
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { openMenu } from '../../common/menus/entries';
import { pressedElement } from '../../common/menus/quickMenu';
import { getLength } from '../../designer/layout/selection/releasing';
import '../../designer/layout/selectionState';
import '../../designer/menus/opened';
import { isPart } from '../bandMenus/target';
import { setMenuComp } from '../choices/choosing';
import { reportPage } from '../reportPage';
import '../menuState';
import { entriesForOne } from './oneElement';
import { entriesForSeveral } from './severalElements';

/** Where there is no element, nothing opens. */
export function GetComponentMenu(event: MouseEvent): void {
  // Cleared first, so that a press that finds no element doesn't leave the previous one as the
  // target.
  page.oElementMenu = null;
  page.currentEvent = event;
  const node = pressedElement(event);
  const element = node && findElement(node);
  if (!element) return;
  // Must be set before the entries are built, as their builders get no arguments and read the
  // element from the page.
  page.oElementMenu = element;
  const isOneOfSeveral = getLength(page.aMovingObject) > 1;
  openMenu(event, isOneOfSeveral ? entriesForSeveral() : entriesForOne(), setMenuComp);
}

/** Notes where it lies, too. */
function findElement(node: Element): ReportElement | null {
  // The parent node tells where the element lies: its id is the kind of band, and its sectionId
  // names the section.
  const { id: kind = '' } = node.parentElement ?? {};
  const section = reportPage.GetSection(node.parentElement?.getAttribute('sectionId') ?? null);
  const band = reportPage.getSecPart(kind, node);
  // Noted even if no element is found below.
  Object.assign(page, { oSectionMenu: section, oSubSectionMenu: band });
  const found = band?.arrElements[reportPage.GetConsecElement(band, node.id)];
  if (!found) return null;
  // Parts around the sections have no subtype of their own, so the element's counts: a total in
  // the summary with subtype 1 gets no filter.
  if (isPart(kind)) page.sReportTypeMenu = found.element.Rep_subtype;
  else if (section) page.sReportTypeMenu = section.divSection.subtype;
  else return null;
  return found;
}
