import { GetElementWithId } from '../../common/elements';
import type { Painting } from '../painting/painting';
import { tableMarkup } from '../painting/tableMarkup';

/** Writes the painted table into its container. */
export function placeTable(painting: Painting): void {
  const container = GetElementWithId(painting.containerId);
  if (container) container.innerHTML = tableMarkup(painting, painting.whole, '', '');
}
