/** What a single element offers: what its type can do on the band where it lies. */
import { page } from '../../../page';
import { type MenuEntry, numberedChoices, SEPARATOR, when } from '../../common/menus/entries';
import '../../common/texts/table';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { isGroupBand, isPart } from '../bandMenus/target';
import { isOneOf } from '../elementTypes';
import { isOfCube } from '../sectionData';
import { editMenu, isMeasured } from './editMenu';
import { functionMenus } from './functionMenus';
import { displaySwitch, repetitions } from './labelEntries';
import { orderMenus } from './orderMenus';
import { propertiesMenu } from './propertiesMenu';
import { copyEntry, deleteEntry, filterEntry, groupBreakEntry, linkEntry } from './singleEntries';
import { bandKind, elementOfMenu, isNumericIndicator } from './target';
import { addTotalMenu, totalMenu } from './totalMenus';

export function entriesForOne(): MenuEntry[] {
  const groups = [ownEntries(), dataEntries(), variableEntry(), copies(), [deleteEntry()], displayEntries()];
  return groups.filter((group) => group.length > 0).flatMap((group, at) => (at > 0 ? [SEPARATOR, ...group] : group));
}

function ownEntries(): MenuEntry[] {
  const { node, section } = elementOfMenu();
  const { Rep_type: type } = node;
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
  const { node, section } = elementOfMenu();
  const { Rep_type: type, Rep_key } = node;
  const isInBody = bandKind() === 'body';
  const isNumeric = isNumericIndicator(type);
  const isDimension = isOneOf(type, 'RepDimension');
  const isCalculated = isOneOf(type, 'RepTotal', 'RepCalculated');
  const canMakeGroups = isDimension && section && !section.getCutLevels().split(',').includes(`${Rep_key}`);
  const hasFunctions = isNumeric ? !isGroupBand(bandKind()) : isInBody && (isDimension || isCalculated);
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
  const entries = numberedChoices('VDynProp_', rules, elementOfMenu().node.Rep_nVisibility);
  return { title: withIcon(ML[125], 'visibility.gif'), entries };
}

/** Formulas can name what has one value, or one for each group. */
function variableEntry(): MenuEntry[] {
  const { Rep_type, Rep_bAsVariable } = elementOfMenu().node;
  const isSingle = isOneOf(Rep_type, 'RepTotal')
    ? bandKind() !== 'body'
    : isOneOf(Rep_type, 'RepDimension') && isGroupBand(bandKind());
  return when(isSingle, entry('VarName', page.ML[808], 'gadget_variation.png', Rep_bAsVariable));
}

function copies(): MenuEntry[] {
  const { Rep_type: type } = elementOfMenu().node;
  const isOfRow = isOneOf(type, 'RepDimension', 'RepIndicator') && bandKind() === 'body';
  return when(isOfRow || isOneOf(type, 'RepLabel', 'RepVariable', 'RepImage', 'RepLine'), copyEntry());
}

function displayEntries(): MenuEntry[] {
  const { ML } = page;
  const { node, section } = elementOfMenu();
  const { Rep_type: type } = node;
  if (isOneOf(type, 'RepLabel')) {
    const leadsTo = entry('LinkSect', ML[800], 'link_section.gif', Boolean(node.Rep_sLinkerSec));
    return [...repetitions(), ...when(isPart(bandKind()), leadsTo)];
  }
  const hasSwitch = isOneOf(type, 'RepDimension', 'RepDimensionAtt', 'RepIndicator', 'RepPBar');
  const hasKeys = isOneOf(type, 'RepDimension') && section && isOfCube(section);
  return [
    ...when(hasSwitch, displaySwitch(type)),
    ...when(hasKeys, entry('ShowKeys', ML[807], 'Column-ShowKeyCol.gif', node.Rep_bShowKeys)),
  ];
}
