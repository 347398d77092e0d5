/** Deletes a component that was asked for, and all that is selected besides. */
import { page, pageWith, type WorkspacePage } from '../../../page';
import { FT_CHART, FT_SLIDE } from '../../common/components/componentTypes';
import { elementOf, getFT_Component } from '../../common/components/designedIds';
import { parentPage } from '../../common/windows/parentPage';
import { tableWithId } from '../../table/model/tablesOfPage';
import { StgParams } from '../channel/commands';
import { componentUnderPointer } from '../drops/underPointer';
import { numberIn, typeIn } from '../layout/components';
import { showsColumnProperties } from '../layout/selection/propertyPages';
import { releaseaMovObjs } from '../layout/selection/releasing';
import type { MovingObject } from '../layout/selectionFrame/movingObject';
import { BETWEEN_IDS } from '../layout/selectionState';
import { showDeletion } from './hoverTitle';
import { deleteSlideComp } from './slideShows';
import { deleteComp } from './takingOffPage';

const APPLIES = 1;

/**
 * Phase 1 deletes; before that the pointer only hovers, and true refuses what can't be deleted so. Without a component it
 * is the one under the pointer.
 */
export function mayDelComp(phase: number | string, component?: string | null): boolean | undefined {
  const element = component ? elementOf(component) : componentUnderPointer();
  const id = component || (element && getFT_Component(element.id));
  if (!id) return undefined;
  if (Number(phase) !== APPLIES) return !showDeletion(typeIn(id));
  if (asksAboutSlideShow(id)) return undefined;
  if (typeIn(id) === FT_CHART) hideChart(id);
  deleteComp(null, element?.id ?? id);
  deleteSelected(id);
  return undefined;
}

/** The designer's toolbar deletes what is selected. A column of a table goes by its own menu alone. */
export function mayDelCompNotIE(): void {
  const selected = page.oMovingObject?.divOrig;
  if (selected && !showsColumnProperties()) mayDelComp(APPLIES, getFT_Component(selected.id));
}

/** The Delete key does the same. */
export function DelComponent(selection: MovingObject | null | undefined): void {
  if (!selection?.divOrig || showsColumnProperties()) return;
  const component = getFT_Component(selection.divOrig.id);
  if (asksAboutSlideShow(component)) return;
  deleteComp(selection);
  deleteSelected(component);
}

/** A component's own menu deletes it, and nothing of what is selected besides. */
export function deleteOnly(component: string): void {
  if (asksAboutSlideShow(component)) return;
  if (typeIn(component) === FT_CHART) hideChart(component);
  deleteComp(null, elementOf(component)?.id ?? component);
  StgParams(component, 'Delete', '', 1);
}

/** What lies in a slide show may stay. While people are asked, nothing is deleted. */
function asksAboutSlideShow(component: string): boolean {
  const main = typeIn(component) === FT_SLIDE ? pageWith<WorkspacePage>(parentPage(), 'removeSlideComp') : undefined;
  main?.removeSlideComp(component, deleteSlideComp);
  return main !== undefined;
}

/** With one command for all. */
function deleteSelected(first: string): void {
  const components = new Set([first]);
  for (const frame of Object.values(page.aMovingObject)) {
    if (!frame?.divOrig || frame.compHint) continue;
    components.add(getFT_Component(frame.divOrig.id));
    deleteComp(frame);
  }
  releaseaMovObjs(true); // what is left only pointed at components
  StgParams([...components].join(BETWEEN_IDS), 'Delete', '', 1);
}

function hideChart(component: string): void {
  const element = elementOf(component);
  if (element) element.style.display = 'none';
  const table = tableWithId(`TD${numberIn(component)}`);
  if (table) table.bChart = false;
}
