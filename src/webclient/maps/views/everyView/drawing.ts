/** The drawing of a view: a new one each time, with what stands on it when there is nothing to show. */
import { select } from 'd3-selection';
import { page } from '../../../../page';
import { FontWidthPixel } from '../../../chart/model/textSizes';
import type { Colour } from '../../../common/colours/conversions';
import { GetElementWithId } from '../../../common/elements';
import '../../../common/texts/table';
import { hideTooltip } from './tooltip';

export function clearPreviousSVG(containerId: string): void {
  const container = GetElementWithId(containerId);
  if (!container?.querySelector('svg')) return;
  hideTooltip(); // the item that it belongs to may go
  for (const element of container.querySelectorAll(`svg, defs, g, #${CSS.escape(`${containerId}_LabelDiv`)}`))
    element.remove();
}

/** Takes the old drawing away and gives an empty one. */
export function newDrawing(containerId: string, width: number, height: number): SVGSVGElement {
  clearPreviousSVG(containerId);
  const drawing = document.createElementNS('http://www.w3.org/2000/svg', 'svg');
  drawing.setAttribute('width', String(width));
  drawing.setAttribute('height', String(height));
  drawing.style.display = 'block'; // in a line of text it would need room below it, and its box scroll
  const container = GetElementWithId(containerId);
  if (!container) throw new Error(`There is no element ${containerId} to draw into.`);
  container.append(drawing);
  return drawing;
}

const FONT = { fontFamily: 'Calibri', fontSize: '16px' };

/** Says that there are no data. Without a background, -1, the text stands on the page's own. */
export function showNoData(drawing: SVGElement, width: number, height: number, background: Colour): void {
  const text = page.ML.NoDatos;
  const textWidth = FontWidthPixel(text, FONT);
  const x = width / 2 - textWidth / 2 - 10;
  const group = select(drawing).append('g');
  if (Number(background) !== -1) {
    const ground = group
      .append('rect')
      .attr('x', x)
      .attr('y', height / 2 - 20);
    ground
      .attr('width', textWidth + 25)
      .attr('height', 30)
      .attr('fill', 'white');
  }
  const label = group
    .append('text')
    .attr('x', x)
    .attr('y', height / 2)
    .text(text);
  label.style('font-family', FONT.fontFamily).style('font-size', FONT.fontSize);
}
