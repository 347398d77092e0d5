/** The panel beside the dashboard shows the properties of what is selected. */
import { page, type StagePage } from '../../../../page';
import { FT_CHART, FT_CHARTCELL } from '../../../common/components/componentTypes';
import { getFT_Component } from '../../../common/components/designedIds';
import type { DesignerWindow } from '../../../common/windows/designerWindow';
import { parentPage } from '../../../common/windows/parentPage';
import { selectedWith, typeIn } from '../components';
import '../selectionState';

/** Stands for all that is selected together. */
const SEVERAL = 'multi_sel';
/** Which column of a table an element belongs to. */
const COLUMN = ['col_nType', 'col_originalId', 'col_EscId'];

/** The function of the designer's page, which asks the main page for the panel. */
interface Designer {
  showPropsLayout?(component: string, column: readonly string[]): void;
}

export function showProperties(component: string, column: readonly string[] = []): void {
  const { activeElement } = document;
  (window as unknown as Designer).showPropsLayout?.(component, column);
  window.focus(); // the keys stay with the selection, also when the panel opens
  if (activeElement?.hasAttribute('multiselect')) (activeElement as HTMLElement).focus({ preventScroll: true });
}

export function showPropertiesOfSeveral(): void {
  showProperties(SEVERAL);
  const panel = propertiesPanel();
  const frames = [page.oMovingObject, ...Object.values(page.aMovingObject)];
  if (panel) panel.selected = frames.flatMap((frame) => (frame?.divOrig ? selectedWith(frame.divOrig.id) : [])).join();
}

/** Those of the component, or of the column that was pressed in it. Components that the server doesn't list have none. */
export function showPropertiesOf(element: Element, pressed: Element): void {
  const component = getFT_Component(element.id);
  const { BLOCKED } = (window as unknown as StagePage).aCompsInfo ?? {};
  if (!BLOCKED) return;
  if ([FT_CHART, FT_CHARTCELL].includes(typeIn(component))) BLOCKED[component] ??= 0;
  if (BLOCKED[component] === undefined) return;
  const column = COLUMN.flatMap((name) => pressed.getAttribute(name) ?? []);
  showProperties(component, column.length === COLUMN.length ? column : []);
}

/** The main page tells here that the panel has closed. Every press measures anew, so there is nothing to correct. */
export function resetOffset(): void {}

/** None before it has been opened for the first time. */
export function propertiesPanel(): DesignerWindow | null | undefined {
  return parentPage()?.objWDDialog;
}

/** The panel is about a column or a row of a table, also while it is folded: four details tell which. */
export function showsColumnProperties(): boolean {
  return /(?:_XWColInfo_.*){4}/s.test(parentPage()?.sWDComp ?? '');
}
