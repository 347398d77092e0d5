/** What pages with tables offer by name to the server's pages. */
import { JovrelTable } from './frozen/fixedHeader';
import { setFixedTotalRow } from './frozen/fixedTotal';
import { setTableHeaderHeight, setTableHeightsRows } from './frozen/frozenColumns';
import { createTBHeader, StageTableScroll, setStageAllTableScroll, setStageTableScroll } from './frozen/scrolling';
import { setTableHeaderHeightResize } from './frozen/zoom';
import { cBIFLXCell } from './grid/cell';
import { cBIFLXTable } from './grid/grid';
import { cBIFLXRow } from './grid/row';
import { get_Width_String, getWidthPix } from './grid/textWidths';
import * as codes from './model/codes';
import { cJovrelTableColumn } from './model/column';
import { cDynProp } from './model/conditionalFormat';
import { Is_TD } from './model/ids';
import { getNextId, getNextRowId } from './model/nextIds';
import { Regresion } from './model/regression';
import { cJovrelTableRow } from './model/row';
import { JOVRELColor } from './model/rowColour';
import { cJovrelTable } from './model/table';
import { getInputVariables } from './model/variables/inputVariables';
import { getRegExpVariables, isVarKeyValid } from './model/variables/keys';
import { subsVariables, subsVariablesInexis } from './model/variables/substitution';
import { addHeaderLineCSS } from './painting/header/closingRow';
import { getImgOrder } from './painting/header/coloursAndSortArrow';
import { InsertMatrixHeader } from './painting/header/headerMatrix';
import { setTDNewTemplate } from './painting/newTemplate';
import { styleTemplates } from './painting/styleTemplates';
import { hiderowtt } from './rowTooltips/hidePageTooltip';
import { setAdvTextDataForRowTooltip } from './rowTooltips/rowTooltips';
import { getAppTooltip, onShowTooltip } from './rowTooltips/showing';

// Scripts of the server's pages write the codes of definitions by their names.
Object.assign(window, Object.fromEntries(Object.entries(codes).filter(([name]) => /^(NF|sSep)/.test(name))));

export const table = {
  Is_TD,
  InsertMatrixHeader,
  InsertMatrixHeaderFreeze: InsertMatrixHeader,
  JOVRELColor,
  JovrelTable,
  Regresion,
  StageTableScroll,
  addHeaderLineCSS,
  cBIFLXCell,
  cBIFLXRow,
  cBIFLXTable,
  cDynProp,
  cJovrelTable,
  cJovrelTableColumn,
  cJovrelTableRow,
  createTBHeader,
  getAppTooltip,
  getImgOrder,
  getInputVariables,
  getNextId,
  getNextRowId,
  getRegExpVariables,
  getWidthPix,
  get_Width_String,
  hiderowtt,
  isVarKeyValid,
  onShowTooltip,
  setAdvTextDataForRowTooltip,
  setFixedTotalRow,
  setStageAllTableScroll,
  setStageTableScroll,
  setTDNewTemplate,
  setTableHeaderHeight,
  setTableHeaderHeightResize,
  setTableHeightsRows,
  subsVariables,
  subsVariablesInexis,
  ...styleTemplates,
};
