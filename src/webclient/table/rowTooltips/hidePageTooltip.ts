import { GetElementWithId } from '../../common/elements';

/** Puts away the tooltip of rows that a server's page may bring ("rowtt"). */
export function hiderowtt(): void {
  const tooltip = GetElementWithId('rowtt');
  if (!tooltip) return;
  tooltip.replaceChildren();
  Object.assign(tooltip.style, { top: '0px', left: '0px', visibility: 'hidden' });
}
