import { page } from '../../../../../page';
import type { MenuRow } from '../../../../common/menus/entries';
import '../../../../common/texts/table';
import { entry } from '../entries';

/** As the project says, yes or no. Settings have numbers of their own for yes and no, behind the word. */
export function oneOfThree(
  word: string,
  numbers: { yes: 1 | 2; no: 1 | 2 },
  isChosen: (value: number) => boolean,
): MenuRow[] {
  const { 455: standard, 698: yes, 699: no } = page.ML;
  return [
    entry(`${word}0`, standard, 'imgDefault.gif', isChosen(0)),
    entry(word + numbers.yes, yes, 'imgYes.gif', isChosen(numbers.yes)),
    entry(word + numbers.no, no, 'imgNo.gif', isChosen(numbers.no)),
  ];
}
