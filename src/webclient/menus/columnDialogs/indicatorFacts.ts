/** What the server's page tells of indicators: a dashboard's for each table, that of an analysis once. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/tables';
import type { MenuTarget } from '../menuTarget';
import { indicatorOf } from '../tableContents';
import { tableOf } from './openDialog';

/** Of the indicator that the column shows. */
export function dimensionsOfIndicator(target: MenuTarget): readonly Key[] | undefined {
  return factsOf(page.aDimsInd, target) as readonly Key[] | undefined;
}

export function alarmsOfIndicator(target: MenuTarget): unknown {
  return factsOf(page.aIndAlarms, target);
}

function factsOf(facts: object, target: MenuTarget): unknown {
  const indicator = isAnalysis() ? tableOf(target)?.aColumns[target.id]?.nKey : indicatorOf(target);
  if (indicator === undefined) return undefined;
  const ofTable: unknown = isAnalysis() ? facts : Reflect.get(facts, target.tableId);
  return Reflect.get(ofTable ?? {}, String(indicator));
}
