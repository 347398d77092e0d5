import type { cJovrelTableColumn } from './column';
import type { DataComponent } from './table/dataArrival';

/** Asked of a table already, built later: a line goes when the module that has the operation joins the table. */
export interface LaterOperations {
  _AdvSortTableCol(): void;
  _ChangeInd(from: number, to: number | string, clicked?: Element): void;
  _SetTrendData(column: cJovrelTableColumn): void;
  _SortCols(): void;
  _getInfoWindow(question: 'getLevels'): (number | string)[];
  _getInfoWindow(question: 'cellcompid', cell?: string): DataComponent | undefined;
  _getInfoWindow(question: 'sDims', count?: number): string;
  _order(): void;
  _setClonePivoteDate(makeClones?: boolean): void;
  _setShowZeros(whenLoaded?: boolean, writesZeros?: boolean): boolean;
  _updateInputMD(): void;
}
