/** Items of a process that belong to a value: "BPM_NEW_" and the item; "BPM_EDIT_" or "BPM_DEL_", item and process. */

import { fromThisPage } from '../../common/requests/addresses';
import { postBeside } from '../requests/besideAnalysis';

const WINDOW = 'width=600,height=400,menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=yes,location=no';

export function ProcessBPM(choice: string): void {
  const [, verb, i = '', p = ''] = choice.split('_');
  if (verb === 'NEW') openItem(choice, { a: '0', p: '0', i });
  if (verb === 'EDIT') openItem(choice, { a: '1', i, p });
  if (verb === 'DEL') postBeside(addressOf({ a: '7', p }), { expects: 'confirmation' });
}

function openItem(choice: string, query: Record<string, string>): void {
  window.open(fromThisPage(`${addressOf(query)}&_child=:child:`), `bpm${choice}`, WINDOW);
}

function addressOf(query: Record<string, string>): string {
  return `bpm/bpmMain.php?${new URLSearchParams(query)}`;
}
