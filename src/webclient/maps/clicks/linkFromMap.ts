import type { StagePage } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import { choicesForLink } from '../../data/filterText/linkFilter';

/** What a link of a map passes on besides its member: in the phone app the period and the filter of the map's value. */
export function choicesOnMap(
  { sLogginFrom, aCells = [], aCellsIdsIndex = {} }: Partial<StagePage>,
  cellId: string,
  cube: Key,
): string {
  const cellWithId = (id: string) => aCells[aCellsIdsIndex[id] ?? -1];
  const declared = sLogginFrom === 'appDashboards' ? cellWithId(cellId) : undefined;
  const shown = declared && (cellWithId(cellId + declared.sCurrentParamDate) ?? declared);
  return shown ? choicesForLink(cube, [shown.InitialDate, shown.FinalDate, shown.PeriodKey], shown.sFilter) : '';
}
