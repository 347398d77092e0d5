import { page, type StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { analysisDefinition, FIELDS, isStagePage, withFields } from '../../stage/tableCommands/definition';
import { getVisibleTable } from '../../stage/tableCommands/shownCopy';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import { SHOWEAS } from '../drillChoices/analysisWindow';

const NO_VARIABLES = '#RowsMD##VarsMD#';

/** The analysis opens on the table, also where the dashboard shows its chart. */
export function openAsAnalysis(tableId: string): void {
  const definition = definitionFor(tableId, { [FIELDS.asChart]: '0' });
  if (definition !== undefined) SHOWEAS(isStagePage() ? withVariables(definition, tableId) : definition);
}

export function openChartAsAnalysis(tableId: string): void {
  const definition = definitionFor(tableId, { [FIELDS.asChart]: '1', [FIELDS.chartView]: '1' });
  if (definition !== undefined) SHOWEAS(definition);
}

/** Of what the table shows now. Nothing where the page lacks that. */
function definitionFor(tableId: string, view: Readonly<Record<number, string>>): string | undefined {
  const shownId = getVisibleTable(tableId);
  if (!GetElementWithId(shownId)) return undefined;
  const isCopy = shownId !== tableId || shownId.includes('_');
  const changes = { ...view, ...(isStagePage() && isCopy ? { [FIELDS.editionMode]: '0' } : {}) };
  return withFields(analysisDefinition(shownId), changes);
}

/** A dashboard without a connection hands its variables over, since the server can't fill them in. */
function withVariables(definition: string, tableId: string): string {
  const table = tableWithId(tableId);
  if (!page.bOffline || table?.nDataFromGJD !== LOADED) return definition;
  const own = Object.entries(table.aVariables);
  const variables = own.length > 0 ? own : Object.entries((window as unknown as StagePage).aVariables ?? {});
  const texts = variables.map(([name, value]) => `${name}|${value}|`);
  return definition.replace(NO_VARIABLES, () => `#RowsMD#${texts.join('')}#VarsMD#`);
}
