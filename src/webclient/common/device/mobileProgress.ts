/** The loading indicator that the server's pages bring along for phones. */
import { GetElementWithId } from '../elements';

export function hideProgressPageMobile(): void {
  stopSpinning(GetElementWithId('span_load_mobile'));
  const indicator = GetElementWithId('div_load_mobile');
  if (!indicator) return;
  const boxes = document.querySelectorAll<HTMLElement>('div.load-ui-loader.load-ui-body-a.load-ui-corner-all');
  for (const box of [indicator, ...boxes]) box.style.display = 'none';
  for (const box of boxes) box.querySelectorAll('span').forEach(stopSpinning);
}

/** Pages call this when something starts to load; only the server's page shows the indicator. */
export function showProgressPageMobile(): void {}

function stopSpinning(icon: Element | null): void {
  icon?.removeAttribute('class');
}
