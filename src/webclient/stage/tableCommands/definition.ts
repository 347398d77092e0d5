/** What the page has of a table's definition, to hand it to an analysis. Its fields are joined by "|". */
import { page } from '../../../page';
import { componentOf } from '../../common/components/componentIds';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { isAnalysis, isDesigning } from '../../common/pageKind';
import '../../data/dataPage/sharedValues';
import { tableSetting } from '../../data/stageState/tableSettings';

/** Where a definition says how the analysis shows it. */
export const FIELDS = { editionMode: 20, asChart: 47, showsFilter: 74, chartView: 178 };

/** Behind the cube: "2,3,…". Nothing for a table that the page doesn't have. */
export function analysisDefinition(tableId: string): string {
  const field = fieldWithId(tableId);
  if (!field) return GetElementWithId(tableId)?.textContent ?? '';
  return `2,${tableSetting(componentOf(tableId), 'cube') ?? page.nCube},${field.value}`;
}

/** Changes single fields. A short definition stays as short as it is. */
export function withFields(definition: string, changes: Readonly<Record<number, string>>): string {
  return definition
    .split('|')
    .map((field, position) => changes[position] ?? field)
    .join('|');
}

/** Neither an analysis nor the designer. */
export function isStagePage(): boolean {
  return !isAnalysis() && !isDesigning();
}
