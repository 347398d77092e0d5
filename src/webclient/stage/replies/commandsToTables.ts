/** Commands to a table that replies and other frames give. */
import type { StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { commandTable } from '../tableCommands/commandsForServer';

const stage = window as unknown as StagePage;

/** The reply to one step of a chart's animation asks for the next. */
export function EASParamsAnimationMain(): void {
  const step = (stage.animationSEC ?? 0) + 1;
  stage.animationSEC = step;
  call(window, { EASParamsAnimation: ['MovePeriod', (stage.animationMOVE ?? 1) * step, step] });
}

/** Filters a table that a map feeds, after a choice within a circle on the map. */
export function refreshTableRI(
  tableId: string,
  cube: string | number,
  dimension: string | number,
  members: string,
): void {
  commandTable(tableId, 'AddFilter', `_${cube}_${dimension}_XWSep_${members}`);
}
