/** The menu of a component: what its type has to offer, then what all have. */
import { page } from '../../../../page';
import { getObjectHaveGoParent, goToParentObject } from '../../../common/components/componentElement';
import {
  FT_ANF,
  FT_BANNER,
  FT_CELDAPLUS,
  FT_CHART,
  FT_DIMENSION,
  FT_ENLAZADOR,
  FT_GAUGE,
  FT_IMAGE,
  FT_LINE,
  FT_MAP,
  FT_OPERANDO,
  FT_OPERANDO_DIVISOR,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_REPORT,
  FT_SPINPERIODO,
  FT_TEXT,
  FT_URL,
} from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import { choice, type MenuEntry, openMenu, SEPARATOR, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import '../../../menus/hoverToolbars/toolbar';
import { isLocked, typeIn } from '../../layout/components';
import { isDashboardLayout } from '../../layout/mode';
import { isRightPress } from '../../layout/pointer';
import { selectForMenu } from '../../layout/selection/again';
import { setWDMenuComp } from '../../menuChoices/choosing';
import { dimensionFilterMenu } from '../filters/dimensionFilter';
import { operandMenu } from '../filters/operand';
import { periodFilterMenu } from '../filters/periodFilter';
import '../opened';
import { chronologicalTableMenu } from '../table/chronologicalTableMenu';
import { pivotTableMenu } from '../table/pivotTableMenu';
import { imageMenu } from '../texts/image';
import { linkerMenu } from '../texts/linker';
import { textMenu } from '../texts/text';
import { bannerMenu } from '../values/banner';
import { gaugeMenu } from '../values/gauge';
import { mapMenu } from '../values/map';
import { progressBarMenu } from '../values/progressBar';
import { valueMenu } from '../values/value';

/** The other types have no menu. */
const ENTRIES: Partial<Record<number, (component: string) => MenuEntry[]>> = {
  [FT_ANF]: pivotTableMenu,
  [FT_PHYS_TABLE]: chronologicalTableMenu,
  [FT_CELDAPLUS]: valueMenu,
  [FT_PROGRESSBAR]: progressBarMenu,
  [FT_BANNER]: bannerMenu,
  [FT_GAUGE]: gaugeMenu,
  [FT_MAP]: mapMenu,
  // A function, like the other entries, so that the label is read from page.ML when the menu opens
  // and not while the module loads.
  [FT_LINE]: () => [choice('WIZARD_Line', page.ML[101])],
  [FT_CHART]: () => [choice('WIZARD_Chart', page.ML[100])],
  [FT_DIMENSION]: dimensionFilterMenu,
  [FT_SPINPERIODO]: periodFilterMenu,
  [FT_OPERANDO]: operandMenu,
  [FT_OPERANDO_DIVISOR]: operandMenu,
  [FT_TEXT]: textMenu,
  [FT_ENLAZADOR]: linkerMenu,
  [FT_IMAGE]: imageMenu,
  [FT_REPORT]: () => [choice('PROPS', page.ML[101])],
  [FT_URL]: () => [choice('PROPS', page.ML[101])],
};

/** They filter others, or follow filters. Values have the choice among their own. */
const SYNCHRONISED = [FT_DIMENSION, FT_OPERANDO, FT_OPERANDO_DIVISOR, FT_SPINPERIODO, FT_ANF];

/** `oSrcComp`: the component of a button that was pressed elsewhere. */
export function GetWDComponentMenu(evt: MouseEvent | null | undefined, oSrcComp?: Element | null): void {
  // Noted before the search for a component, so it is replaced even by a press that opens no menu.
  page.currentEvent = evt ?? null;
  // A component under the press goes before oSrcComp, which counts only when the press was outside
  // all components, as on a toolbar button.
  const pressed = getObjectHaveGoParent((evt?.target ?? null) as Element | null);
  const element = goToParentObject(pressed ?? oSrcComp ?? null);
  if (!element) return;
  // In the dashboard layout the component is selected before its menu opens, so that what is
  // chosen applies to it. A right press skips this step, and so do readers; a call without an
  // event does select.
  if (isDashboardLayout() && !(evt && isRightPress(evt))) selectForMenu(element as HTMLElement);
  page.oComponentMenu = element;
  page.oComponentMenuSet = element;
  // The menu is built from the id of the element that was found, and setWDMenuComp receives the
  // choice. An empty list is passed on too.
  openMenu(evt, componentMenu(getFT_Component(element.id)), setWDMenuComp);
}

/**
 * Joins the type's own entries, the synchronising entry where it applies, and the entries for all
 * components. A line gets its properties, a separator, then block, copy and delete; a dimension
 * filter has a further separator and SYNC before those.
 */
function componentMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const type = typeIn(component);
  const entries = ENTRIES[type]?.(component) ?? [];
  // Without entries of its own a type doesn't get the common ones either: for panels such as 331_1
  // the result is an empty list, not a menu with only copy and delete.
  if (entries.length === 0) return [];
  return [
    ...entries,
    ...when(SYNCHRONISED.includes(type), SEPARATOR, choice('SYNC', ML[707])),
    SEPARATOR,
    choice('SETBLOCKED', ML[765], isLocked(component)),
    choice('COPY', ML[529]),
    choice('DEL', ML[193]),
  ];
}
