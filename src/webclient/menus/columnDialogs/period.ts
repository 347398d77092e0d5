/** The period of a column, or of the table itself. */
import { page } from '../../../page';
import { getArrayMultLanFrase } from '../../common/values/translatedNames';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/periods';
import '../../data/periods/settings';
import type { ColumnId } from '../../table/model/ids';
import '../menuTarget';
import { clientPage, isLoading, openDialog, sendCommand } from './openDialog';

/** For the columns of chronological tables, a wizard chooses the period. */
const OF_CHRONOLOGICAL_TABLE = '_TCPeriod_';

/** The server knows the wizard's answers by whether they are about a cube. */
const NO_CUBE = -1;

type Kept = readonly [column: ColumnId, form: unknown, cube: Key];

/** The period is a text: its key, start and end, whether the table's dates hold, and by which and how many it is moved. */
export function ColPerDialog(
  column: ColumnId,
  period: string,
  descriptions: string[],
  keys: readonly Key[],
  formats: readonly string[],
  haveRanges: readonly boolean[],
  cube: Key,
  chosenInWizard: number,
  types: unknown,
  form: unknown,
  isSplitByPeriod: boolean,
  isChronological: boolean,
  usesOnlyStart: boolean,
): void {
  if (isLoading()) return;
  const { ML } = page;
  const labels = [ML[83], ML[69], ML[70], ML[71], ML[72], ML[84], ML[73], ML[85], ML[86]];
  openDialog({
    address: clientPage(hasWizard(form) ? 'colperwiz.php' : 'colper.htm'),
    size: [450, 485],
    given: [
      ...labels,
      window,
      period,
      getArrayMultLanFrase(descriptions),
      keys,
      formats,
      ML[87],
      ML,
      page.sTBPeriod_Key,
      page.bNFTPeriod,
      page.sTBPeriod_Format,
      page.sTBPeriod_Name,
      '',
      haveRanges,
      page.aPeriodData,
      cube,
      chosenInWizard,
      types,
      isSplitByPeriod,
      column,
      isChronological,
      `${ML[86]} (${ML.inicial})`,
      usesOnlyStart,
    ],
    kept: [column, form, cube] as Kept,
    onAnswer: dcb_ColPerDialog_utils,
  });
}

export function dcb_ColPerDialog_utils(answer: string, kept: Kept): void {
  const [column, form, cube] = kept;
  if (!hasWizard(form)) sendCommand(kept, 'ColPer', `${column}_XWSep_${answer}`);
  else sendCommand(kept, Number(cube) === NO_CUBE ? 'ColPerWizTC' : 'ColPerWiz', `${column}${answer}`);
}

function hasWizard(form: unknown): boolean {
  return String(form).includes(OF_CHRONOLOGICAL_TABLE);
}
