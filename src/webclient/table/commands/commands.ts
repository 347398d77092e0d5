import { pageWith, type StagePage } from '../../../page';
import { call } from '../../common/attempt';
import { followColumns } from '../calculation/calculatedRows/columnPlaces';
import { hasManyRows } from '../filling/answer';
import { LOADED } from '../model/arrival';
import { NFT_Dimension } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { columnsById } from '../model/table/columns';
import { tableWithId } from '../model/tablesOfPage';
import { calculations } from './calculations';
import { columns } from './columns';
import type { Command } from './command';
import { conditionalFormats } from './conditionalFormats';
import { dimensionsAndPivots } from './dimensionsAndPivots';
import { finish } from './finishing';
import { offerSaving } from './hoverToolbar';
import { indicators } from './indicators';
import { order } from './order';
import { refill } from './refill';
import { rows } from './rows';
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
    ...rows,
    ...order,
    ...seeAs,
    ...visibility,
    ...conditionalFormats,
  }),
);

const stage = window as unknown as StagePage;

export const commands = {
  /** Carries out a command here, where the page has the data for it; else the server does. */
  _easdrop(this: cJovrelTable, option: string, value: string): void {
    const moveFormulas = followColumns(this);
    const outcome = isForServer(this, option) ? 'server' : carryOut(this, option, value);
    if (outcome === 'server') stage.EASParams?.(option, value);
    if (outcome === 'server' || outcome === 'refused') return;
    if (outcome === 'reorder' && reorderLater(this)) return;
    if (outcome === 'refill' || outcome === 'reorder') refill(this, moveFormulas);
    finish(this, outcome !== 'done');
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
  return (bStartSetCells === 0 && option !== 'ShowFilter') || (sRanges + sCutRanges).trim() !== '';
}

/** The dashboard fills a long table anew while it goes on answering. False for all others. */
function reorderLater(table: cJovrelTable): boolean {
  const isReady = table.nDataFromGJD === LOADED && tableWithId(table.EscId) === table;
  if (!isReady || table.bEAS || !hasManyRows(table)) return false;
  const dashboard = pageWith<StagePage>(window, 'setJovrelTable2');
  if (!dashboard) return false;
  offerSaving(table);
  table._updateInputMD(); // what is sent meanwhile takes the new order along
  dashboard.setJovrelTable2(table.EscId);
  return true;
}

function carryOut(table: cJovrelTable, option: string, value: string) {
  const hasOpenChartWizard = table.bEAS && stage.currenWizardID?.includes('editchartwiz');
  if (hasOpenChartWizard) call(window, { showEasPropsLayout: ['', '', '', true] });
  return known.get(option)?.(table, value) ?? 'done';
}
