/** Deletes an element, and all that is selected with it. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { releaseaMovObjs } from '../../designer/layout/selection/releasing';
import { selectedElements } from '../selection/selectedElements';

export function DelElement({ element }: ReportElement, band: Band): void {
  // Listed before the selection is released, since the loop below still needs it. The element of
  // the menu is left out, as it is deleted on its own.
  const others = selectedElements().filter((other) => other.element.element !== element);
  page.bCtrlPressed = false; // with it frames stay
  page.oMovingObject?.releaseMovingObject();
  page.oMovingObject = null;
  releaseaMovObjs(true);
  band.delElement(element.id);
  // What is selected may lie on several bands, so each goes from its own.
  for (const other of others) other.band.delElement(other.element.element.id);
}
