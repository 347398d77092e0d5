/** The elements that are selected, as the layout of the report has them. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { MovingObject } from '../../designer/layout/selectionFrame/movingObject';
import '../../designer/layout/selectionState';
import { reportPage } from '../reportPage';

export interface SelectedElement {
  readonly element: ReportElement;
  readonly band: Band;
  readonly frame: MovingObject;
}

/** In the order in which they were selected. One that was deleted meanwhile is left out. */
export function selectedElements(): SelectedElement[] {
  return Object.values(page.aMovingObject).flatMap((frame) => {
    const node = frame?.divOrig;
    const band = node?.parentElement && reportPage.getSecPart(node.parentElement.id, node);
    const element = node && band?.arrElements[reportPage.GetConsecElement(band, node.id)];
    return frame && band && element ? { element, band, frame } : [];
  });
}
