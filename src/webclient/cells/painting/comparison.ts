/** What an element's value is compared with: the change from there is shown beside the value. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { formatNumber } from '../../common/masks/formatNumber';
import type { Painting } from './painting';
import { takeOffLooks, valueLooks } from './passingLooks';

const RISE = { arrow: '↑', color: '#537F32' };
const FALL = { arrow: '↓', color: '#9d0101' };

export function paintComparison({ cell, elementId, number }: Painting): void {
  cell.bFilled = true;
  cell.bLoadedData = true;
  const [shownIn = ''] = elementId.split('_C', 1);
  const options = page.aCellCol[shownIn];
  if (!options) return;
  options.nAdvValue = number;
  if (options.bFilled || number === undefined) showVariation(shownIn, number, options.nValue);
}

/** The change from one value to another, as a part of the first; nothing where that is missing. */
export function showVariation(elementId: string, before: number | undefined, now: number): void {
  const element = GetElementWithId(`${elementId}_Adv`);
  if (!element) return;
  takeOffLooks(element);
  element.replaceChildren();
  if (before === undefined) return;
  const variation = before === 0 ? 0 : (now - before) / before;
  const look = variation > 0 ? RISE : variation < 0 ? FALL : undefined;
  element.replaceChildren(...(look ? [arrow(look.arrow)] : []), formatNumber(variation, '0%'));
  if (look) valueLooks.putOnStyle(element, element, { color: look.color });
}

function arrow(sign: string): HTMLElement {
  const element = document.createElement('span');
  element.ariaHidden = 'true';
  element.style.marginRight = '5px';
  element.textContent = sign;
  return element;
}
