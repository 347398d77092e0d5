/**
 * The dialogs that edit columns and rows, called by name. The menus leave out what the page has no dialog for. Whoever
 * builds one publishes it and takes it out here.
 */
import { pageWith, type StagePage } from '../../../page';
import type { Key } from '../../data/catalogue/cubes';
import type { ColumnId } from '../../table/model/ids';

export interface ColumnDialogs {
  AddVisibility(tableId: string, column: ColumnId, rule: string): void;
  BubbleUp(column: ColumnId): void;
  ColFilter(column: ColumnId): void;
  ColPerDialog(
    column: ColumnId,
    period: string,
    descriptions: readonly string[],
    keys: readonly Key[],
    formats: readonly string[],
    haveRanges: readonly boolean[],
    cube: Key,
    chosenInWizard: number,
    types: unknown,
    form: '' | '_TCPeriod_',
    isSplitByPeriod: boolean,
    isChronological: boolean,
    usesOnlyStart: boolean,
  ): void;
  EditColFormat(column: ColumnId): void;
  EditColorCol(column: ColumnId, columnType: number, colours: string, componentType: number): void;
  SetColMinWidth(): void;
  SetConfigAdvance(choice: string): void;
  SetFilter(id: ColumnId, filter: string, command: string, cube: Key): void;
  addCalColumn(
    id: ColumnId,
    name: string,
    formulaKind: number,
    formula: string,
    format: string,
    worksAcrossPivots: boolean,
    command?: 'CalcRow',
  ): void;
  addDynProp(column: ColumnId, componentType: number, formats: unknown, variables: readonly string[]): void;
  editInd(
    column: ColumnId,
    name: string,
    format: string,
    showsPeriodTitle: string,
    usesOwnFormat: string,
    group: string,
  ): void;
}

export function hasDialog(name: keyof ColumnDialogs): boolean {
  return pageWith<StagePage>(window, name) !== undefined;
}
