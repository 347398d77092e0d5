/*
 * Makes a button that leaves the closing to its callback, labelled "Close" without text 67.
 */
import { page } from '../../page';
import { create } from './create';

export function closeButton(close: () => void): HTMLButtonElement {
  const button = create('button', 'ui-close');
  button.type = 'button';
  button.ariaLabel = page.ML?.[67] ?? 'Close';
  button.addEventListener('click', close);
  return button;
}
