import { GetElementWithId } from '../../common/elements';
import { escapeMarkup } from '../../common/markup';
import type { Painting } from '../painting/painting';
import { tableMarkup } from '../painting/tableMarkup';
import { bodyStyle } from './body';

/** Writes the painted table into its container. */
export function placeTable(painting: Painting): void {
  const container = GetElementWithId(painting.containerId);
  const style = ` style="${escapeMarkup(bodyStyle(painting))}"`;
  if (container) container.innerHTML = tableMarkup(painting, painting.whole, '', style);
}
