/** The name and format of an indicator's column, and the group that it stands in. */
import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import '../../common/texts/table';
import type { ColumnId } from '../../table/model/ids';
import { analysisTable } from '../../table/model/tablesOfPage';
import {
  carryOut,
  changeTable,
  clientPage,
  isLoading,
  openDialog,
  renewPropertiesPanel,
  sendCommand,
  subjectOf,
  tableOf,
} from './openDialog';

export function editInd(
  column: ColumnId,
  name: string,
  format: string,
  showsPeriodTitle: string,
  usesOwnFormat: string,
  group: string,
): void {
  if (isLoading()) return;
  const { ML } = page;
  openDialog({
    address: clientPage('editind.htm?_child=:child:'),
    size: [508, 350],
    given: [
      window,
      ML[81],
      ML[74],
      ML[78],
      ML[82],
      ML[69],
      ML[70],
      name,
      format,
      showsPeriodTitle,
      ML[493],
      usesOwnFormat,
      ML,
      'OTHER',
      page.lang,
      group,
    ],
    kept: [column] as const,
    onAnswer: editIndModalValues,
  });
}

/** Name, format, whether the period stands in the header, whether name and format are the indicator's own, group. */
export function editIndModalValues(answer: string | null | undefined, kept: readonly [column: ColumnId]): void {
  if (answer === undefined || answer === null) return;
  const value = `${kept[0]}_XWSep_${answer}`;
  const ofAnalysis = analysisTable();
  if (!isAnalysis()) changeTable(kept, tableOf(subjectOf(kept)), 'editInd', value);
  else if (ofAnalysis) {
    carryOut(kept, ofAnalysis, 'editInd', value);
    renewPropertiesPanel();
  } else sendCommand(kept, 'editInd', value);
}

/** A definition, "°", the column's id, "Æ" and the command. */
export function SetEditModalValues(answer: string, kept: readonly unknown[] = []): void {
  if (!answer) return;
  const [definition, column = ''] = answer.split('°');
  const [id, word = ''] = column.split('Æ');
  sendCommand(kept, word, `${id}_XWSep_${definition}`);
}
