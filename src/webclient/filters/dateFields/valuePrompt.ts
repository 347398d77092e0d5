/** A small dialog that asks for a text or a whole number. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { GetElementWithId } from '../../common/elements';
import '../../common/menus/settings';
import '../../common/texts/table';

/** The answer is what was typed, never empty. A cancelled dialog gives none. */
export function ask(
  label: string,
  title: string,
  start: string | number,
  isNumber: boolean,
  answer: (typed: string) => void,
): void {
  const texts = [title, label, String(start)];
  const buttons = [buttonText('okButton', page.ML[69]), buttonText('cancelButton', page.ML[70])];
  openWindowDialog(
    `${page.jsDir ?? ''}jovrelpromptdialog.htm?_child=:child:`,
    [window, ...texts, isNumber, ...buttons],
    null,
    300,
    150,
    (typed) => typed && answer(typed),
  );
}

/** Dialog pages have these buttons too; the words are to be the same. */
function buttonText(id: string, usual: string): string {
  const button = GetElementWithId(id);
  return (button instanceof HTMLInputElement ? button.value : button?.textContent) || usual;
}
