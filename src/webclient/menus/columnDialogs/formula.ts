/** The formula of a calculated column, of a row in a chronological table, or of a value that stands alone. */
import { page, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { getFT_Component } from '../../common/components/designedIds';
import { isAnalysis, isDesigning } from '../../common/pageKind';
import '../../common/texts/table';
import '../../common/valuesOfEveryPage';
import '../../data/stageState/tables';
import { tableSetting } from '../../data/stageState/tableSettings';
import type { ColumnId } from '../../table/model/ids';
import type { cJovrelTable } from '../../table/model/table';
import { analysisTable } from '../../table/model/tablesOfPage';
import {
  carryOut,
  clientPage,
  holdsData,
  isLoading,
  mayComeAnew,
  openDialog,
  renewPropertiesPanel,
  sendCommand,
  subjectOf,
  tableOf,
} from './openDialog';

const stage = window as unknown as StagePage;

/** What the formula is for; a column when missing. */
type Command = 'CalcCol' | 'CalcRow' | 'CalcCell';
/** Of a value that stands alone: its component, as another menu may open before the answer. */
type Kept = readonly [command: Command | undefined, id: ColumnId, component?: string];

/** The id 0 makes a new one. */
export function addCalColumn(
  id: ColumnId,
  name: string,
  formulaKind: number | '',
  formula: string,
  format: string,
  worksAcrossPivots: boolean,
  command?: Command,
): void {
  if (isLoading()) return;
  const { ML } = page;
  // A value that stands alone has no table, though the last command may have been for one.
  const isForValue = command === 'CalcCell';
  const kept: Kept = isForValue ? [command, id, menuComponent()] : [command, id];
  const commandedId = isForValue ? '' : subjectOf(kept).commandedId;
  const table = isForValue ? undefined : tableOf({ tableId: commandedId });
  if (table) offerOperands(table, id, command);
  const edited = [name, formulaKind, formula, format];
  const labels = [ML[74], ML[75], ML[76], ML[77], ML[78], ML[79], ML[69], ML[70], ...edited, ML[683], ML[408], ML];
  const isForRules = false;
  openDialog({
    address: clientPage('calculatedcolumn.htm'),
    size: [508, 450],
    given: [
      titleFor(command),
      page.ccOperators,
      page.ccVariables,
      labels,
      window,
      ...edited,
      isForRules,
      page.lang,
      worksAcrossPivots,
      ...pivotMembers(commandedId, table),
    ],
    kept,
    onAnswer: dcb_addCalColumnUtils,
  });
}

/** Kind, name, formula, format and whether the column is calculated across pivot members. */
export function dcb_addCalColumnUtils(answer: string, kept: Kept): void {
  const [command, id, component = menuComponent()] = kept;
  const word = command || 'CalcCol';
  const value = `${id}_XWSep_${answer}`;
  if (word === 'CalcCell') {
    call(window, { StgParams: [component, word, value] });
    return;
  }
  const { commandedId } = subjectOf(kept);
  const table = tableOf({ tableId: commandedId });
  const canBeDoneHere = isAnalysis() ? table?.nPivots === 0 : holdsData(table) && !mayComeAnew();
  const isDoneHere = table && !isDesigning() && canBeDoneHere;
  if (!isDoneHere) {
    sendCommand(kept, word, value);
    return;
  }
  carryOut(kept, table, word, value);
  if (!isAnalysis() && table.nPivots > 0) call(window, { setJovrelTable2: [commandedId] });
  if (isAnalysis() && stage.nFromOpened === -1) renewPropertiesPanel();
}

function menuComponent(): string {
  return getFT_Component(stage.oComponentMenuSet?.id ?? '');
}

function titleFor(command: Command | undefined): string {
  if (!command) return page.ML[96];
  return command === 'CalcCell' ? page.ML[838] : page.ML[774];
}

/** Where the table can't tell, those stay that the caller has put there. */
function offerOperands(table: cJovrelTable, id: ColumnId, command: Command | undefined): void {
  if (isAnalysis()) page.ccVariables = table._getVariables();
  else if (!holdsData(table)) return;
  const isRow = !isAnalysis() && command === 'CalcRow';
  page.ccOperators = isRow ? table._getInfoWindow('calrow') : table._getInfoWindow('calcolumn', id);
}

/** How many dimensions make columns; then, for each, the names of its members. */
function pivotMembers(tableId: string, table: cJovrelTable | undefined): unknown[] {
  if (isAnalysis()) {
    const { nPivots = 0 } = analysisTable() ?? {};
    return nPivots > 0 ? [nPivots, structuredClone(page.aDimsPivsN)] : [nPivots];
  }
  if (holdsData(table)) {
    const [, names] = table._getDimsPivsNames();
    return table.nPivots > 0 ? [table.nPivots, names] : [table.nPivots];
  }
  const pivots = tableSetting(tableId, 'nPivots');
  if (pivots === undefined) return [];
  const names = page.arrDimsPivsN[tableId];
  return Number(pivots) > 0 && names ? [pivots, structuredClone(names)] : [pivots];
}
