import { pageWith, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { doAtOnce, type Slices } from '../../common/doInSlices';
import { isSet } from '../../common/values/flags';
import { followColumns } from '../calculation/calculatedRows/columnPlaces';
import { LOADED } from '../model/arrival';
import { NFT_Dimension } from '../model/codes';
import type { ColumnId } from '../model/ids';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import { paintedId } from '../painting/paintedIds';
import { isOnPage, takesLong, workInSlices } from '../painting/slicedWork';
import { calculations } from './calculations';
import { columns } from './columns';
import type { Command } from './commandParts';
import { conditionalFormats } from './conditionalFormats';
import { dimensionsAndPivots } from './dimensionsAndPivots';
import { finishing } from './finishing';
import { offerSaving } from './hoverToolbar';
import { indicators } from './indicators';
import { order } from './order';
import { refilling } from './refill';
import { rowSwitches } from './rowSwitches';
import { seeAs } from './seeAs';
import { visibility } from './visibility';

/**
 * What menus, drops and dialogs can do with a table, by the word that they send. Most only change its definition: the
 * table is filled from it afterwards.
 */
const known = new Map<string, Command>(
  Object.entries({
    ...dimensionsAndPivots,
    ...indicators,
    ...calculations,
    ...columns,
    ...rowSwitches,
    ...order,
    ...seeAs,
    ...visibility,
    ...conditionalFormats,
  }),
);

const stage = window as unknown as StagePage;

export const commands = {
  /** Carries out a command here, where the page has the data for it; else the server does. */
  _easdrop(this: cJovrelTable, option: string, given: ColumnId | null = ''): void {
    const value = String(given ?? ''); // pages may name a column by its number
    const moveFormulas = followColumns(this);
    const outcome = isForServer(this, option) ? 'server' : carryOut(this, option, value);
    if (outcome === 'server') stage.EASParams?.(option, value);
    if (outcome === 'server' || outcome === 'refused') return;
    if (outcome === 'refill') {
      refill(this, moveFormulas);
      return;
    }
    doAtOnce(finishing(this, outcome !== 'done'));
    // The panel beside the table stayed, so what is ticked there holds for the new rows too.
    if (outcome === 'repaint') pageWith<StagePage>(window, 'SHTF')?.SHTF(this.EscId, null);
  },

  /** Whether a drop can be carried out here. Only the server can move a dimension among subtotals. */
  _isdrop(this: cJovrelTable, option: string, targetId: string): boolean {
    const [word = '', movedId = ''] = option.split(',');
    const { [movedId]: moved, [targetId]: target } = this.aColumns;
    if (!word.startsWith('MOVEC') || !moved || !target || moved === target) return true;
    const hasSubtotals =
      this.bShowRowSubtotal &&
      !this.bTDRowInd &&
      this._countDimensions(true, true) > 1 &&
      columnsById(this).some((column) => column.bShowRowSubtotal && column._IsDimensionDesc());
    return !(hasSubtotals && [moved, target].some(({ nType }) => nType === NFT_Dimension));
  },
};

/** It has made the rows itself, or value ranges. */
function isForServer({ bStartSetCells, sRanges, sCutRanges }: cJovrelTable, option: string): boolean {
  return (!isSet(bStartSetCells) && option !== 'ShowFilter') || (sRanges + sCutRanges).trim() !== '';
}

function refill(table: cJovrelTable, moveFormulas: () => void): void {
  const work = changing(table, moveFormulas);
  if (!mayComeLater(table)) {
    doAtOnce(work);
    return;
  }
  if (!table.bEAS) offerSaving(table);
  table._updateInputMD(); // what is sent meanwhile takes the change along
  void workInSlices(table, paintedId(table), work);
}

function* changing(table: cJovrelTable, moveFormulas: () => void): Slices {
  yield* refilling(table, moveFormulas);
  yield* finishing(table, true);
}

/** Formulas for single columns would be lost if other work took the place of this before they have moved. */
function mayComeLater(table: cJovrelTable): boolean {
  const isReady = table.nDataFromGJD === LOADED && isOnPage(table, paintedId(table));
  const hasColumnFormulas = Object.values(table.aRows).some((row) => row && Object.keys(row.aColFormulas).length > 0);
  return isReady && !hasColumnFormulas && takesLong(table);
}

function carryOut(table: cJovrelTable, option: string, value: string) {
  const hasOpenChartWizard = table.bEAS && stage.currenWizardID?.includes('editchartwiz');
  if (hasOpenChartWizard) call(window, { showEasPropsLayout: ['', '', '', true] });
  return known.get(option)?.(table, value) ?? 'done';
}
