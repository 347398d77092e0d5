/** What a label repeats or leads to, and how the values of other elements are displayed. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { choice, type MenuEntry, SEPARATOR, when } from '../../common/menus/entries';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { enabledOrNot, entry } from '../../designer/menus/table/entries';
import { keysIn } from '../../table/model/keyList';
import { isOneOf } from '../elementTypes';
import { dimensionNameIn } from '../sectionData';
import { bandKind, elementOfMenu } from './target';

export function displaySwitch(type: Key): MenuEntry {
  const { ML } = page;
  const { node } = elementOfMenu();
  if (isOneOf(type, 'RepLabel')) return entry('SHOWPIVVAL', ML[656], 'show_pivot_value.gif', node.Rep_bPivotValue);
  if (isOneOf(type, 'RepPBar')) return entry('SHOWDEC', ML[652], 'show_dec.gif', node.Rep_ShowDecimals);
  return entry('VIEWASIMG', ML[647], 'seeasimage.gif', node.Rep_bShowAsImage);
}

/** In a section whose columns are repeated for the members of dimensions, and above groups of rows. */
export function repetitions(): MenuEntry[] {
  const { ML } = page;
  const { node, section } = elementOfMenu();
  if (!section) return [];
  const isOnce = node.Rep_bPivotValue && !node.Rep_sPivotGroup;
  const isAroundRows = !['body', 'footer'].includes(bandKind());
  return [
    ...when(
      section.divSection.sPivots,
      displaySwitch(node.Rep_type),
      enabledOrNot(entry('REPEATPIVOT', ML[812], 'eachpivot.gif', node.Rep_bEachPivot), isOnce),
      pivotGroupMenu(section),
    ),
    ...when(isAroundRows && section.getTotCuts() > 0, entry('REPEATCUT', ML[815], 'eachcut.gif', node.Rep_bEachCut)),
  ];
}

/** Only a label that shows the members can be one for each member of a single dimension. */
function pivotGroupMenu(section: Section): MenuEntry {
  const { ML } = page;
  const { node } = elementOfMenu();
  const isDisabled = !node.Rep_bPivotValue;
  const group = (key: string, name: string) => choice(`GRPP,${key}`, name, node.Rep_sPivotGroup === key, isDisabled);
  const groups = keysIn(section.divSection.sPivots).map((key) => group(key, dimensionNameIn(section, key)));
  const title = withIcon(ML[813], 'group_piv.gif') + (isDisabled ? '_XWSep_1' : '');
  return { title, entries: [group('', ML[245]), SEPARATOR, ...groups] };
}
