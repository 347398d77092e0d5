/** What the views of a page share. A view goes by the id of the element that it is drawn into, such as "MAP4_paint". */
import type { Selection } from 'd3-selection';
import { page } from '../../../../page';

/** How a view writes its labels, and what is kept with it. */
export interface ViewSettings {
  name: string;
  fc: string;
  size: number;
  bold: 0 | 1;
  italic: 0 | 1;
  underline: 0 | 1;
  stroke: 0 | 1;
  /** The same font, as `FontWidthPixel` takes it. */
  fontSize: string;
  fontFamily: string;
  fontWeight: 0 | 1;
  fontStyle: string;
  /** What shows all members again: the middle of a wheel does it. */
  resetFilterD3: string;
  /** How deep the field lies that is in the middle of a wheel. */
  currentDepth: number;
  /** The table behind the view filters other components. */
  bSyncComps: boolean;
}

declare module '../../../../page' {
  interface PageState {
    fontD3: Record<string, ViewSettings>;
    /** 1: the page is being designed, and views answer less. */
    bWD_Mode: 0 | 1;
    /** What takes back the filter of the view that is being drawn. */
    resetFilterD3: string;
    /** The views that have been drawn. */
    aSVGs: Record<string, ''>;
  }
}
page.fontD3 ??= {};
page.bWD_Mode ??= 0;
page.resetFilterD3 ??= '';
page.aSVGs ??= {};

/** Gives labels the font of their view. */
export function setLabelFont<Label extends SVGElement, Item, Parent extends Element | null, Above>(
  labels: Selection<Label, Item, Parent, Above>,
  containerId: string,
): Selection<Label, Item, Parent, Above> {
  const { name = '', fc = '', size, bold, italic, underline } = page.fontD3[containerId] ?? {};
  return labels
    .style('font-family', name)
    .style('fill', fc)
    .style('font-weight', bold === 1 ? 'bold' : 'normal')
    .style('font-style', italic === 1 ? 'italic' : 'normal')
    .style('font-size', `${size ?? 10}px`)
    .style('text-decoration', underline === 1 ? 'underline' : 'none');
}

/** What becomes of the labels of a wheel: they stay on one line, as they are. */
export function wrap<Label>(label: Label): Label {
  return label;
}
