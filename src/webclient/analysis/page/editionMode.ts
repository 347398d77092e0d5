import { page } from '../../../page';
import './sharedValues';

/** Whether the analysis is being edited. The page of a report writes it as a text, "0" or "1". */
export function isInEdition(): boolean {
  return Number(page.bEditionMode) === 1;
}
