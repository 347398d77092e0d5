/** Shows an analysis in thousands, millions … */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { changeDivisor } from '../../table/calculation/typedNumbers';
import { analysisTable } from '../../table/model/tablesOfPage';
import '../page/sharedValues';
import { EASParams } from '../requests/sameWindow';

/** What people have typed about its values goes along in the new units. This page keeps the old: perhaps no other comes. */
export function setDivisor(divisor: string): void {
  const table = page.IsReport ? undefined : analysisTable();
  const definition = fieldWithId('EASMDBack')?.value ?? '';
  if (table) {
    const { nDivisor } = table;
    changeDivisor(table, Number(divisor));
    setFieldValue('EASMDBack', table._Save());
    changeDivisor(table, nDivisor);
  }
  EASParams('OPD', divisor);
  setFieldValue('EASMDBack', definition);
}
