import type { oJovrelData } from '../../data/resultSet/cell';
import { type Arrival, NOT_REQUESTED } from '../../table/model/arrival';
import type { CellSettings } from './settings';
import { applyStyle, opacityIn, readStyle, type Style } from './style';

/** A value that the dashboard shows: what the page declares of it, and how far its data are. */
export interface cCellFill extends CellSettings {}
export class cCellFill {
  readonly aStyle: Style;
  readonly aTitleStyle: Style;
  /** Of the element's background. The colours of alarms take it on. */
  opacity = 1;
  /** The dimensions by which the value is filtered now, "1,2". */
  LevelsF: string;
  /** The value has been shown since the last filter change. */
  bFilled: boolean;
  /** Data have reached the cell at least once. */
  bLoadedData: boolean;
  nDataFromGJD: Arrival = NOT_REQUESTED;
  /** A reply has brought what shows: the data here are older. */
  isPainted = false;
  /** The id of the data frame that the value is read from: "GC1", or a table's. */
  compID = '';
  /** The step of a period control that the element shows, "_paramDate_1_-2"; empty for the dashboard's own period. */
  sCurrentParamDate = '';
  /** The period that the dashboard showed when the cell was declared; not known before it shows another one. */
  declaredFor: string | undefined;

  /** The data request that the cell shares with others; 0 before they are grouped. */
  nGroup = 0;
  /** The request was made for this cell first. */
  bGrouped = false;
  /** The dimensions that the request must carry, "1,2", and how many they are. */
  sAllDims = '';
  nAllDims = 0;
  /** The part of the filter that the server applies, and the dimensions in it. */
  gjdFilter = '';
  gjdLevels = '';
  /** The terms of that part by their dimensions, where it can be joined with others, and how many there were. */
  aFilter: Record<string, string> = {};
  nDims = 0;
  /** The filter and its dimensions as they were declared. */
  sOriginalFilter: string | undefined;
  OriginalLevels: string | undefined;
  /** The requests that have served the cell, by their filters. */
  aFiltersRef: Record<string, number> = {};
  /** The request may carry other dates besides, and other filters. */
  bMayPeriods = false;
  bMayFilter = false;

  /** The rows of a rich text, by the keys of their members. The cells of its indicators fill them. */
  aResult: Record<string, (oJovrelData | undefined)[]> = {};

  constructor(settings: CellSettings) {
    Object.assign(this, settings);
    this.aStyle = this._setStyleToArray(settings.sStyle, true);
    this.aTitleStyle = this._setStyleToArray(settings.sTitleStyle);
    this.LevelsF = settings.Levels;
    this.bFilled = settings.oFillInfo !== undefined;
    this.bLoadedData = this.bFilled;
  }

  /** With the flag, the cell takes over how see-through the background is. */
  _setStyleToArray(sStyle: string, bEvalOpacity = false): Style {
    const style = readStyle(sStyle);
    if (bEvalOpacity) this.opacity = opacityIn(style) ?? this.opacity;
    return style;
  }

  _setDefStyle(): void {
    applyStyle(this._getHTMLCellId(), this.aStyle, this.aTitleStyle);
  }

  /** The element that shows the value: the same for all steps of a period control. */
  _getHTMLCellId(): string {
    return this.sId.replace(this.sCurrentParamDate, '');
  }

  /** Names the sub-result that serves the value: its dimensions, ascending, "1_2". */
  _getLevelsF(): string {
    const keys = new Set([...this.LevelsF.split(','), ...this.sDims.split(',')].filter(Boolean));
    return [...keys].sort((one, other) => Number(one) - Number(other)).join('_');
  }
}
