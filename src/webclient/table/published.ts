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
import { hiderowtt } from './model/rowTooltip';
import { setTDNewTemplate } from './painting/newTemplate';
import { styleTemplates } from './painting/styleTemplates';
import { setAdvTextDataForRowTooltip } from './rowTooltips/rowTooltips';

export const table = {
  JovrelTable,
  StageTableScroll,
  createTBHeader,
  hiderowtt,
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
