/** The menu of an element of the report: what its type can do on the band where it lies. */
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { type MenuEntry, numberedChoices, openMenu, SEPARATOR, when } from '../../common/menus/entries';
import { pressedElement } from '../../common/menus/quickMenu';
import '../../common/texts/table';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { getLength } from '../../designer/layout/selection/releasing';
import '../../designer/layout/selectionState';
import '../../designer/menus/opened';
import { entry } from '../../designer/menus/table/entries';
import { setMenuComp } from '../choices/choosing';
import '../menuState';
import { editMenu, isMeasured } from './editMenu';
import { functionMenus } from './functionMenus';
import { displaySwitch, repetitions } from './labelEntries';
import { orderMenus } from './orderMenus';
import { propertiesMenu } from './propertiesMenu';
import { adjustmentOfSeveral, alignmentOfSeveral } from './severalElements';
import { copyEntry, deleteEntry, filterEntry, groupBreakEntry, linkEntry } from './singleEntries';
import { isNumericIndicator, isOfCube, isOneOf, menuTarget, report } from './target';
import { addTotalMenu, totalMenu } from './totalMenus';

/** Without an element there is no menu, and none that its choices would change. */
export function GetComponentMenu(event: MouseEvent): void {
  page.oElementMenu = null;
  page.currentEvent = event;
  const node = pressedElement(event);
  const record = node && findElement(node);
  if (!record) return;
  page.oElementMenu = record;
  const entries = getLength(page.aMovingObject) > 1 ? entriesForSeveral() : entriesForOne();
  openMenu(event, entries, setMenuComp);
}

/** Notes where it lies, too. */
function findElement(node: Element): ReportElement | null {
  const kind = node.parentElement?.id ?? '';
  const section = report.GetSection(node.parentElement?.getAttribute('sectionId') ?? null);
  const band = report.getSecPart(kind, node);
  Object.assign(page, { oSectionMenu: section, oSubSectionMenu: band });
  const record = band?.arrElements[report.GetConsecElement(band, node.id)];
  const shown = isReportPart(kind) ? record?.element.Rep_subtype : section?.divSection.subtype;
  if (!record || shown === undefined) return null;
  page.sReportTypeMenu = shown;
  return record;
}

/** One of those around the sections. */
function isReportPart(bandKind: string): boolean {
  return bandKind.startsWith('Report');
}

function entriesForSeveral(): MenuEntry[] {
  const { Rep_type } = menuTarget().element;
  const together = [propertiesMenu(Rep_type, true), alignmentOfSeveral(), adjustmentOfSeveral()];
  return [...together, SEPARATOR, deleteEntry()];
}

function entriesForOne(): MenuEntry[] {
  const groups = [ownEntries(), dataEntries(), variableEntry(), copies(), [deleteEntry()], displayEntries()];
  return groups.filter((group) => group.length > 0).flatMap((group, at) => (at > 0 ? [SEPARATOR, ...group] : group));
}

function ownEntries(): MenuEntry[] {
  const { element, section } = menuTarget();
  const { Rep_type: type } = element;
  const hasContents = !isOneOf(type, 'RepLabel', 'RepVariable', 'RepImage', 'RepLine', 'RepPBar');
  const isSorting = section && bandKind() !== 'after' && isOneOf(type, 'RepDimension', 'RepIndicator');
  return [
    ...when(hasContents, editMenu(type)),
    propertiesMenu(type),
    ...(isSorting ? orderMenus(type) : []),
    ...(isOneOf(type, 'RepTotal') ? totalMenu(bandKind()) : []),
    ...when(isMeasured(type), filterEntry()),
  ];
}

/** What brings others like it, or makes groups by it. */
function dataEntries(): MenuEntry[] {
  const { element, section } = menuTarget();
  const { Rep_type: type, Rep_key } = element;
  const isInBody = bandKind() === 'body';
  const isNumeric = isNumericIndicator(type);
  const isDimension = isOneOf(type, 'RepDimension');
  const isCalculated = isOneOf(type, 'RepTotal', 'RepCalculated');
  const canMakeGroups = isDimension && section && !section.getCutLevels().split(',').includes(`${Rep_key}`);
  const hasFunctions = isNumeric
    ? !['before', 'after'].includes(bandKind())
    : isInBody && (isDimension || isCalculated);
  return [
    ...when(canMakeGroups, groupBreakEntry()),
    ...when(isInBody && (isNumeric || isCalculated), addTotalMenu(type)),
    ...(hasFunctions ? functionMenus(type) : []),
    ...when(isInBody && isNumeric, visibilityMenu()),
    ...when(isOneOf(type, 'RepDimension', 'RepIndicator'), linkEntry()),
  ];
}

/** Which rows show by the values of this indicator. */
function visibilityMenu(): MenuEntry {
  const { ML } = page;
  const rules = [
    withIcon(ML[333], 'Visibility-All.gif'),
    withIcon(ML[334], 'Visibility-80-20Rule.gif'),
    withIcon(ML[335], 'Visibility-80-20RuleRev.gif'),
    withIcon(ML[336], 'Visibility-Customized.gif'),
    withIcon(ML[337], 'Visibility-HigherAverage.gif'),
    withIcon(ML[338], 'Visibility-LowerAverage.gif'),
  ];
  const entries = numberedChoices('VDynProp_', rules, menuTarget().element.Rep_nVisibility);
  return { title: withIcon(ML[125], 'visibility.gif'), entries };
}

/** Formulas can name what has one value, or one for each group. */
function variableEntry(): MenuEntry[] {
  const { Rep_type, Rep_bAsVariable } = menuTarget().element;
  const isSingle = isOneOf(Rep_type, 'RepTotal')
    ? bandKind() !== 'body'
    : isOneOf(Rep_type, 'RepDimension') && ['before', 'after'].includes(bandKind());
  return when(isSingle, entry('VarName', page.ML[808], 'gadget_variation.png', Rep_bAsVariable));
}

function copies(): MenuEntry[] {
  const { Rep_type: type } = menuTarget().element;
  const isOfRow = isOneOf(type, 'RepDimension', 'RepIndicator') && bandKind() === 'body';
  return when(isOfRow || isOneOf(type, 'RepLabel', 'RepVariable', 'RepImage', 'RepLine'), copyEntry());
}

function displayEntries(): MenuEntry[] {
  const { ML } = page;
  const { element, section } = menuTarget();
  const { Rep_type: type } = element;
  if (isOneOf(type, 'RepLabel')) {
    const leadsTo = entry('LinkSect', ML[800], 'link_section.gif', element.Rep_sLinkerSec !== '');
    return [...repetitions(), ...when(isReportPart(bandKind()), leadsTo)];
  }
  const hasSwitch = isOneOf(type, 'RepDimension', 'RepDimensionAtt', 'RepIndicator', 'RepPBar');
  const hasKeys = isOneOf(type, 'RepDimension') && section && isOfCube(section);
  return [
    ...when(hasSwitch, displaySwitch(type)),
    ...when(hasKeys, entry('ShowKeys', ML[807], 'Column-ShowKeyCol.gif', element.Rep_bShowKeys)),
  ];
}

function bandKind(): string {
  return menuTarget().band?.divPart.id ?? '';
}
