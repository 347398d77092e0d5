/** A small dialog that asks for a whole number. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { GetElementWithId } from '../../common/elements';
import '../../common/menus/settings';
import '../../common/texts/table';

/** The answer is what was typed, never empty. A cancelled dialog gives none. */
export function askNumber(title: string, start: number, answer: (number: string) => void): void {
  const texts = [title, page.sVal ?? page.ML[73], String(start)];
  const buttons = [buttonText('okButton', page.ML[69]), buttonText('cancelButton', page.ML[70])];
  openWindowDialog(
    `${page.jsDir ?? ''}jovrelpromptdialog.htm?_child=:child:`,
    [window, ...texts, true, ...buttons],
    null,
    300,
    150,
    (number) => number && answer(number),
  );
}

/** Dialog pages have these buttons too; the words are to be the same. */
function buttonText(id: string, usual: string): string {
  const button = GetElementWithId(id);
  return (button instanceof HTMLInputElement ? button.value : button?.textContent) || usual;
}
