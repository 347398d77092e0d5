/** Copies, and what is turned on and off: choices that reach all selected components. */
import type { DesignerPage } from '../../../page';
import { FT_MAP } from '../../common/components/componentTypes';
import { getFT_Component } from '../../common/components/designedIds';
import { isDesigning } from '../../common/pageKind';
import { isSet, keepTableSetting, tableSetting } from '../../data/stageState/tableSettings';
import { isTable } from '../layout/committing/metadata';
import { typeIn } from '../layout/components';
import { getMapReg_TableID } from '../maps/feedingTable';
import { type Choice, change, changeDesign, type MenuComponent, tableOf } from './changeComponent';

/** In the menu of every component. The toolbar of the workspace asks for them, too, whatever menu was open before. */
const FOR_EVERY_COMPONENT = ['SETBLOCKED', 'COPY', 'Duplicate'];

const KEYS = [
  ...FOR_EVERY_COMPONENT,
  // Tables.
  'SumCols',
  'ShowAlarms',
  'ShowHiddenRows',
  'ShowColSubtotal',
  'ShowRowTotalAbove',
  'ShowTotalVis',
  'ShowIndGpos',
  'ShowColNumber',
  'ShowSubPorc',
  'ShowCalcPivRight',
  'ShowHeaderComms',
  'ShowHorBubbleUp',
  'ShowIndent',
  'bDDSameTable',
  'ShowSubtotalLine',
  'CalcRowsFirst',
  'CalcColsFirst',
  'OrdColDPivKey',
  'ShowHideTable',
  'TBCapturable',
  'TBSyncToCompsWithJS',
  'TBShowChartRowTotalWithJS',
  'ChartTable',
  'Grafo',
  'Wheel',
  'Tree',
  'TreeMap',
  'HeatMap',
  'Venn',
  // Progress bars, values, banners, filters and texts.
  'SHOWTEXT',
  'SHOWDEC',
  'SHOWIMP',
  'Horizontal',
  'DELINDS',
  'ViewAlarm',
  'ViewPeriod',
  'ABSearch',
  'One',
  'ShowRange',
  'ShowTitle',
  'TRANSPARENT',
  'ShowAsTable',
];

const BETWEEN_COMPONENTS = '_XWSepId_';

export const forSelection: Readonly<Record<string, Choice>> = Object.fromEntries(
  KEYS.map((key) => [key, (component) => changeSelection(component, key)]),
);

function changeSelection(component: MenuComponent, option: string): void {
  if (!isDesigning()) {
    change(component, option);
    return;
  }
  const target = option === 'ShowHideTable' ? turnTable(component.id) : component.id;
  if (!target) return;
  const selected = selectedComponents();
  const isForTableAlone =
    isOfToolbar(component) && !FOR_EVERY_COMPONENT.includes(option) && !selected.includes(component.id);
  changeDesign(isForTableAlone ? target : selected.join(BETWEEN_COMPONENTS) || target, option);
}

/** The toolbar of a table doesn't select it, as a press does, and opens its menus for an element inside. */
function isOfToolbar({ element, id }: MenuComponent): boolean {
  return isTable(typeIn(id)) && element.id !== id;
}

/** The page knows at once whether the table shows. Of a map it is the one that feeds it; answers with its component. */
function turnTable(component: string): string {
  const table = typeIn(component) === FT_MAP ? getMapReg_TableID(component) : component;
  const tableId = tableOf({ id: table });
  keepTableSetting(tableId, 'isShown', isSet(tableSetting(tableId, 'isShown')) ? 0 : 1);
  return table;
}

/** The main selection comes first. */
function selectedComponents(): string[] {
  const { oMovingObject, aMovingObject = {} } = window as unknown as DesignerPage;
  if (!oMovingObject?.divOrig) return [];
  const others = Object.values(aMovingObject).flatMap((frame) =>
    frame?.divOrig && !frame.compHint ? getFT_Component(frame.divOrig.id) : [],
  );
  return [...new Set([getFT_Component(oMovingObject.divOrig.id), ...others])];
}
