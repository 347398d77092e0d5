/** The tab object of a dashboard moves some components sideways. */
import { page } from '../../../page';

declare module '../../../page' {
  interface PageState {
    /** The tab object is on: what it moves stands `nTabObjMove` pixels further left. */
    bTabObjs: boolean;
    nTabObjMove: number;
    /** The ids of the components that it moves. */
    aTabObjsMove: string[];
  }
}
page.bTabObjs ??= false;
page.nTabObjMove ??= 0;
page.aTabObjsMove ??= [];

/** How far right of its defined place a component is to be drawn now, in pixels. */
export function movedByTabs(id: string): number {
  const [, tableId] = /^D(TD\d+).*_CHART$/.exec(id) ?? [];
  const names = tableId ? [`D${tableId}_CHART`, `CHART${tableId}`] : [id];
  const isMoved = page.bTabObjs && names.some((name) => page.aTabObjsMove.includes(name));
  return isMoved ? -Number(page.nTabObjMove) : 0;
}
