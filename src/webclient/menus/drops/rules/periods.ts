/** A period that is dropped becomes that of a column or of the table, or splits the table by its dates. */
import { page } from '../../../../page';
import { isAnalysis } from '../../../common/pageKind';
import '../../../common/texts/table';
import '../../../data/periods/settings';
import { isSet } from '../../../data/stageState/tableSettings';
import { NFT_Dimension, NFT_Indicator, NFT_Indicator_Column } from '../../../table/model/codes';
import { GetPeriodDrop } from '../../columnDialogs/droppedPeriod';
import { rememberSubject, sendCommand } from '../../columnDialogs/openDialog';
import '../../menuTarget';
import { type Drop, type DropColumn, type Phase, REFUSED, refused, showTitle } from '../drop';
import { WHOLE_TABLE } from '../targets';
import { isPivotTable } from './adding';

const ALL_PERIODS = '-99';

/** What the period is for. */
const OF_COLUMN = 1;
const AS_COLUMNS = 2;
const OF_TABLE = 3;
const DIALOG_KINDS = { [OF_COLUMN]: 'PeriodCol', [AS_COLUMNS]: 'PivPeriodTable', [OF_TABLE]: 'PeriodTable' };
type Use = keyof typeof DIALOG_KINDS;

/** Is told whether the drop was refused; gets itself back with all that came with it. */
export type DropEnd = readonly [end: (isRefused: boolean, context: DropEnd) => void, ...more: unknown[]];

type Kept = readonly [
  taker: (period: string | null, kept: Kept) => void,
  use: Use,
  word: string,
  column: DropColumn,
  phase: Phase,
  end: DropEnd | undefined,
];

/**
 * "_XWSep_4_XWSep_2024-03-01" is a period with its date, behind which others may stand, and "-99" stands for all
 * periods. "Current_4" and "Range_4_mmmm yyyy" name only a kind: a dialog asks for the dates.
 */
export function changePeriod(
  data: string,
  column: DropColumn,
  type: number,
  word: string,
  title?: string,
  end?: DropEnd,
): Drop {
  const use = useOf(data, type, word);
  if (!use) return refused;
  return {
    title: titleOf(use, title),
    refusal: refusalOf(use, data),
    carryOut() {
      const kept: Kept = [cb_mayColPer_easdragdrop, use, word, column, 1, end];
      rememberSubject(kept);
      if (/Current|Range/.test(data)) GetPeriodDrop(data, DIALOG_KINDS[use], word, column, kept as never);
      else if (use === OF_TABLE)
        sendCommand(kept, 'ChangePer', column + (data === ALL_PERIODS ? `_XWSep_${data}` : data));
      else sendPeriod(kept, data);
    },
  };
}

/** The dialog's answer; none when it was cancelled. */
export function cb_mayColPer_easdragdrop(period: string | null, kept: Kept): void {
  const [, , , , phase, end] = kept;
  if (period) sendPeriod(kept, period);
  else showTitle(document.title);
  end?.[0](period ? !phase : true, end);
}

function sendPeriod(kept: Kept, period: string): void {
  const [, use, word, column] = kept;
  const ofTable = isPivotTable() ? 'SetPerActRel' : 'ChangePer';
  const words = { [OF_COLUMN]: word, [AS_COLUMNS]: 'PivPer', [OF_TABLE]: ofTable };
  sendCommand(kept, words[use], `${column}${period}`);
}

function useOf(data: string, type: number, word: string): Use | undefined {
  const changes = word === 'DDColPer';
  if (type === WHOLE_TABLE) return changes ? OF_TABLE : undefined;
  if (data === ALL_PERIODS) return undefined;
  if (type === NFT_Indicator || type === NFT_Indicator_Column) return OF_COLUMN;
  return type === NFT_Dimension && changes ? AS_COLUMNS : undefined;
}

function titleOf(use: Use, title: string | undefined): string | undefined {
  if (use === OF_COLUMN) return title;
  if (use === AS_COLUMNS) return page.ML[41];
  return page.ML[isPivotTable() ? 374 : 562];
}

/** Columns beside one of periods must be of the same kind of period, and dates make columns only once. */
function refusalOf(use: Use, data: string): Drop['refusal'] {
  if (use === AS_COLUMNS) return isAnalysis() && isSet(page.bHaveColWithPeriod ?? false) ? REFUSED : undefined;
  if (use === OF_TABLE) return undefined;
  const period = Number.parseInt(data.split('_XWSep_')[1] ?? '', 10);
  const isOther = isSet(page.bNFTPeriod) && period !== Number(page.sTBPeriod_Key);
  return isOther || (isAnalysis() && isSet(page.bPivoteDates)) ? { answer: true } : undefined;
}
