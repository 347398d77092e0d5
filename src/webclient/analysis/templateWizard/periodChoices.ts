import { page } from '../../../page';
import '../../common/texts/table';
import { OWN_PERIOD } from './columnEntry';
import { formField } from './template';

/** Fills the list of periods that a column can have beside that of its table. */
export function Periods(): void {
  const { 83: own, 345: accumulated, 346: previous, 347: yearBefore, 348: accumulatedBefore, 374: ofTable } = page.ML;
  const choices = { '-2': ofTable, [OWN_PERIOD]: own };
  const compared = [accumulated, previous, yearBefore, accumulatedBefore].map((text, key) => [String(key), text]);
  const list = formField<HTMLSelectElement>('period');
  for (const [key = '', text] of [...Object.entries(choices), ...compared]) list?.add(new Option(text, key));
}
