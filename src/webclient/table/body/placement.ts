/** From the markup of a painting to the table on the page. */
import { type AnalysisPage, page, pageWith, type StagePage } from '../../../page';
import { actionAttributes } from '../../common/actions/painted';
import { markFailed } from '../../common/components/componentMarks';
import { GetElementWithId } from '../../common/elements';
import { escapeMarkup } from '../../common/markup';
import { isInApp } from '../../common/pageContext';
import { frozenBoxOf, HEIGHTS_SET } from '../frozen/frozenColumns';
import type { cJovrelTable } from '../model/table';
import { paintedId } from '../painting/paintedIds';
import type { Painting } from '../painting/painting';
import { tableMarkup } from '../painting/tableMarkup';
import { showChosenRows } from '../rowActions/chosenRows';
import { registerDropZones } from './dropZones';
import { emptyRow } from './emptyRow';
import { isLong, showLongTable, withFirstRows } from './longTables/showLongTable';
import { bodyStyle } from './prepareBody';
import { rowsComeAndGo } from './rowsToPaint';

/** Of the frame around frozen columns, in pixels. */
const FRAME = 15;

/**
 * Without a container nothing is filled, but the later steps still run. Drop zones are registered
 * once the markup is in the page.
 */
export function placeTable(painting: Painting): void {
  const container = GetElementWithId(painting.containerId);
  if (container) fill(container, painting);
  const { table } = painting;
  registerDropZones(painting);
  if (table.bEAS) finishAnalysis(table);
}

function fill(container: HTMLElement, painting: Painting): void {
  const { table, whole, frozen, size } = painting;
  // The row with the message goes into the whole table only, and before its markup is made.
  if (whole.body.length === 0) whole.body.push(emptyRow(painting));
  if (size.containerWidth !== undefined) container.style.width = `${size.containerWidth}px`;
  if (size.containerHeight !== undefined) container.style.height = `${size.containerHeight}px`;
  // With describing columns 200 pixels wide, this says 215.
  container.setAttribute('dimswidth', String(table.nWidthDims + FRAME));
  container.setAttribute(HEIGHTS_SET, '0');

  const header = headerActions(table);
  // The body's style comes unescaped and goes into an attribute here, so it is escaped at this
  // point.
  const body = ` style="${escapeMarkup(bodyStyle(painting))}"${bodyActions(table)}`;
  const copies = frozen ? [whole, frozen] : [whole];
  // In the order of the copies: the loop below pairs each box with its copy by index.
  const boxes = frozen ? [container, frozenBoxOf(container, table.bShowShadow)] : [container];
  boxes.forEach((box, index) => {
    const copy = copies[index] ?? whole;
    // Of 2,000 rows, 151 are written here: the first 150 and the last. Up to 500 rows, all are.
    box.innerHTML = tableMarkup(painting, isLong(copy) ? withFirstRows(copy) : copy, header, body);
  });
  // Only after the loop, as the tables are looked up in the boxes. The full copies are passed on,
  // since the rows left out above are taken from them. Where rows come and go, all are added at
  // once; the chosen rows are shown again when the adding is done.
  if (isLong(whole)) showLongTable(boxes, copies, rowsComeAndGo(table), () => showChosenRows(table));
  if (table.filled.hasMoreRows) markFailed([paintedId(table)], page.ML.rowsCut);
}

/** The toolbar of the table comes with the pointer, and goes when it leaves. A finger has no such moves. */
function headerActions({ OnClick, bEditionMode }: cJovrelTable): string {
  // A table without a click action gets no attributes, neither for entering nor for leaving.
  if (!OnClick) return '';
  const leave = actionAttributes('hideComment(); SetTimerRemoveChild_oDivTB();', 'mouseout');
  return leave + (isAppleTouch() && bEditionMode ? '' : actionAttributes(OnClick, 'mousemove'));
}

/**
 * Unlike the header, the body has no actions in an analysis, and on touch devices it does without
 * the move inside the app rather than while editing.
 */
function bodyActions({ OnClick, bEAS, bShowHeaders }: cJovrelTable): string {
  if (!OnClick || bEAS) return '';
  const leave = bShowHeaders ? 'removeChild_oDivTB();' : 'SetTimerRemoveChild_oDivTB();';
  return (
    (isAppleTouch() && isInApp() ? '' : actionAttributes(OnClick, 'mousemove')) + actionAttributes(leave, 'mouseout')
  );
}

function isAppleTouch(): boolean {
  return /iPhone|iPad/.test(navigator.userAgent);
}

/** The page of an analysis has rows, drop zones and a chart of its own to see to. */
function finishAnalysis(table: cJovrelTable): void {
  const analysis = window as unknown as StagePage;
  pageWith<AnalysisPage>(window, 'setEvesMouse')?.setEvesMouse();
  if (analysis.bNewEas) analysis.registerEASDndElements?.();
  // Needs both a table with a chart and a page that shows it; otherwise the table stays as
  // painted.
  if (!table.bChart || !page.bGraphEASVisible) return;
  table._showTable(false);
  analysis.easdrop_chart?.('CHARTGallery', 'redrawChart', table);
}
