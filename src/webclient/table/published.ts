/** What pages with tables offer by name to the server's pages. */
import { JovrelTable } from './frozen/fixedHeader';
import { setTableHeaderHeight, setTableHeightsRows } from './frozen/frozenColumns';
import {
  createTBHeader,
  StageTableScroll,
  setFixedTotalRow,
  setStageAllTableScroll,
  setStageTableScroll,
} from './frozen/scrolling';
import { setTableHeaderHeightResize } from './frozen/zoom';
import { cBIFLXCell } from './grid/cell';
import { cBIFLXTable } from './grid/grid';
import { cBIFLXRow } from './grid/row';
import { get_Width_String, getWidthPix } from './grid/textWidths';
import { getNextId, getNextRowId } from './model/nextIds';
import { hiderowtt } from './model/rowTooltip';
import { addHeaderLineCSS } from './painting/header/closingRow';
import { InsertMatrixHeader } from './painting/header/headerMatrix';
import { getImgOrder } from './painting/header/styles';
import { setTDNewTemplate } from './painting/newTemplate';
import { styleTemplates } from './painting/styleTemplates';
import { setAdvTextDataForRowTooltip } from './rowTooltips/rowTooltips';
import { getAppTooltip, onShowTooltip } from './rowTooltips/showing';

export const table = {
  InsertMatrixHeader,
  InsertMatrixHeaderFreeze: InsertMatrixHeader,
  JovrelTable,
  StageTableScroll,
  addHeaderLineCSS,
  cBIFLXCell,
  cBIFLXRow,
  cBIFLXTable,
  createTBHeader,
  getAppTooltip,
  getImgOrder,
  getNextId,
  getNextRowId,
  getWidthPix,
  get_Width_String,
  hiderowtt,
  onShowTooltip,
  setAdvTextDataForRowTooltip,
  setFixedTotalRow,
  setStageAllTableScroll,
  setStageTableScroll,
  setTDNewTemplate,
  setTableHeaderHeight,
  setTableHeaderHeightResize,
  setTableHeightsRows,
  ...styleTemplates,
};
