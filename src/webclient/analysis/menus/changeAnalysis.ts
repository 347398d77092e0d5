import { holdsData } from '../../menus/columnDialogs/openDialog';
import { analysisTable } from '../../table/model/tablesOfPage';
import { EASParams } from '../requests/sameWindow';

/** A table that has its data carries the command out at once, or hands it on itself. */
export function changeAnalysis(word: string, value: string): void {
  const table = analysisTable();
  if (holdsData(table)) table._easdrop(word, value);
  else EASParams(word, value);
}
