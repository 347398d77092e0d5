/**
 * Where on the page a chart stands, and how large it is. Tables that show another indicator have another chart, which
 * `stage/tableVariants/` puts in the place of their own.
 */
import { type DesignerPage, page, pageWith } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { inertElements } from '../../common/looks/withoutScripts';
import { isDesigning } from '../../common/pageKind';
import '../../data/stageState/components';
import { movedByTabs } from '../../data/stageState/movedByTabs';
import type { ChartRequestOptions } from '../model/drawingState';
import { removeOverview } from '../neighbours/overview';
import type { DrawingRequest } from './drawingRequest';
import { ANALYSIS_CHART } from './elementIds';

/** The element for the chart, in its place; none when the page has no room for such a chart. */
export function placeChart(id: string, definition: string, { table, options }: DrawingRequest): HTMLElement | null {
  const known = GetElementWithId(id);
  if (known) removeOverview(known);
  const isSent = !known && Boolean(options.divStyle);
  if (table && !isSent) table.bChart = true;
  if (id === ANALYSIS_CHART) return known ?? addBlock(id);
  const element = known ?? (isSent ? addSentBlock(id, options, table?.bChart) : page.bWD ? addBlock(id) : null);
  if (element) putInPlace(element, definition, options);
  return element;
}

/** Updates bring the markup of charts that are new on the page. Those that their tables don't show arrive hidden. */
function addSentBlock(id: string, options: ChartRequestOptions, isShown = true): HTMLElement | null {
  document.body.append(inertElements(options.divStyle ?? ''));
  options.divStyle = '';
  const element = GetElementWithId(id);
  if (element && !isShown) element.style.visibility = 'hidden';
  return element;
}

let preview: HTMLElement | undefined;

/** One element, away from what people see, serves the previews one after the other. */
export function placePreview(id: string, definition: string): HTMLElement {
  if (!preview?.isConnected) preview = addBlock(id);
  const [, , width, height] = placeIn(definition);
  Object.assign(preview, { id });
  Object.assign(preview.style, { left: '-1000px', top: '-1000px', width: `${width}px`, height: `${height}px` });
  return preview;
}

export function addBlock(id: string): HTMLElement {
  const element = document.createElement('div');
  element.id = id;
  element.style.position = 'absolute';
  document.body.append(element);
  return element;
}

/** The first part of a definition: left, top, width and height, and more. */
export function get_aPosSize(definition: string): string[] {
  return definition.split('|POS|', 1).join().split(',');
}

/** In pixels. */
export function placeIn(definition: string): readonly [left: number, top: number, width: number, height: number] {
  const [left = 0, top = 0, width = 0, height = 0] = get_aPosSize(definition).map(
    (length) => Number.parseInt(length, 10) || 0,
  );
  return [left, top, width, height];
}

/** What callers say who leave the place to the definition. */
const UNKNOWN = -1;

/** A definition without any place or size leaves the chart as the page has it. */
function putInPlace(element: HTMLElement, definition: string, options: ChartRequestOptions): void {
  const [definedLeft, definedTop, width, height] = placeIn(definition);
  const component = (isDesigning() && element.parentElement) || element;
  const isSized = width !== 0 && height !== 0;
  const isPlaced = isSized || definedLeft !== 0 || definedTop !== 0;
  // without a connection the page is as the person left it
  const isKept = (length: string) => page.bOffline && Number.parseFloat(length) > 0;
  const [left, top] = [options.left, options.top].map((length) => (length === UNKNOWN ? undefined : length));
  const { style } = component;
  if (!isKept(style.left) && (left !== undefined || isPlaced))
    style.left = `${left ?? definedLeft + movedByTabs(element.id)}px`;
  if (!isKept(style.top) && (top !== undefined || isPlaced)) style.top = `${top ?? definedTop}px`;
  Object.assign(options, { left: UNKNOWN, top: UNKNOWN }); // said for this drawing alone
  if (!isSized) return;
  for (const { style } of new Set([element, component])) {
    style.width = `${width}px`;
    style.height = `${height}px`;
  }
  if (isDesigning()) pageWith<DesignerPage>(window, 'selComponentUpdated')?.selComponentUpdated();
}
