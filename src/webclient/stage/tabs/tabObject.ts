/** The tab object: a switch that hides some components of the dashboard and makes room by moving others. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import '../../data/stageState/movedByTabs';
import { kindOf } from './kinds';
import { moveElementFilter } from './moving';

declare module '../../../page' {
  interface PageState {
    /** The ids of the components that the tab object hides. */
    aTabObjsHide: string[];
  }
}
page.aTabObjsHide ??= [];

/** Switches the tab object, unless components are still sliding from the last time. */
export function ExecTabObj(): void {
  if (page.countTabObs > 0) return;
  page.bTabObjs = !page.bTabObjs;
  const visibility = page.bTabObjs ? 'hidden' : 'visible';
  for (const id of page.aTabObjsHide.map(presentId)) kindOf(id).show(id, visibility);
  const moved = page.aTabObjsMove.map(presentId);
  for (const id of moved) kindOf(id).move(id);
  if (moved.some((id) => /^map/i.test(id) && GetElementWithId(id))) moveElementFilter('DRAW');
}

/** A map can go by another name. */
function presentId(id: string): string {
  return GetElementWithId(id) ? id : id.replace(/^MAP/, 'MapReg');
}
