/** What the views of a page share. A view goes by the id of the element that it is drawn into, such as "MAP4_paint". */
import type { BaseType, Selection } from 'd3-selection';
import { page } from '../../../../page';
import { FontWidthPixel } from '../../../chart/model/textSizes';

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

/** Gives labels the font of their view. Styles, such as that of a label under the pointer, count more. */
export function setLabelFont<Label extends BaseType, Item, Parent extends BaseType, Above>(
  labels: Selection<Label, Item, Parent, Above>,
  containerId: string,
): Selection<Label, Item, Parent, Above> {
  const { name = '', fc = '', size, bold, italic, underline } = page.fontD3[containerId] ?? {};
  return labels
    .attr('font-family', `${name || 'Calibri'}, Calibri, sans-serif`)
    .attr('fill', fc)
    .attr('font-weight', bold === 1 ? 'bold' : 'normal')
    .attr('font-style', italic === 1 ? 'italic' : 'normal')
    .attr('font-size', `${size ?? 10}px`)
    .attr('text-decoration', underline === 1 ? 'underline' : 'none');
}

/** What becomes of the labels of a wheel: they stay on one line, as they are. */
export function wrap<Label>(label: Label): Label {
  return label;
}

/** How wide a label of the view is, in whole pixels. */
export function labelWidth(text: string, containerId: string): number {
  const { fontFamily = 'Calibri', fontSize = '10px', fontStyle = 'normal', bold } = page.fontD3[containerId] ?? {};
  return FontWidthPixel(text, { fontFamily, fontSize, fontStyle, fontWeight: bold === 1 ? 'bold' : 'normal' });
}
