/** The menu with the properties of an analysis, ticked as its table is now. */
import { page } from '../../../page';
import {
  choice,
  type FinishedMenu,
  keysOf,
  labelsOf,
  type MenuEntry,
  SEPARATOR,
  when,
} from '../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';
import { isInApp } from '../../common/pageContext';
import '../../common/texts/table';
import '../../data/stageState/userValues';
import type { cJovrelTable } from '../../table/model/table';
import { analysisTable, hasRanges } from '../../table/model/tablesOfPage';
import { openBelowToolbar } from '../menus/belowToolbar';
import { frameSet } from '../page/frameSet';
import '../page/sharedValues';
import { setMenuArrays } from './lists';
import { openReportProperties } from './reportMenu';
import { setProperties } from './setProperties';

declare module '../../../page' {
  interface PageState {
    /** The site for initiatives and tasks. An empty text: there is none. */
    ghBexlorSite?: string;
  }
}

export function Properties(press?: MouseEvent | null): void {
  if (page.IsReport) {
    openReportProperties(press);
    return;
  }
  const table = analysisTable();
  if (!table) return;
  setMenuArrays(table.nOperandKey, table.nDivisor, frameSet()?.userlangkey ?? page.userlangkey);
  const choose = (key: unknown) => setProperties(String(key));
  openBelowToolbar(press, choose, getPropertiesKeyMenu(table), getPropertiesDescMenu(table));
}

export function getPropertiesKeyMenu(table: cJovrelTable): MenuKeys {
  return keysOf(entriesFor(table));
}

/** They begin with an empty title. */
export function getPropertiesDescMenu(table: cJovrelTable): MenuLabels {
  return labelsOf('', entriesFor(table));
}

function entriesFor(table: cJovrelTable): MenuEntry[] {
  const { ML, gbQTM_WMode } = page;
  const { aOpsKeysMenu, aOpsDescsMenu, aOpsDKeysMenu, aOpsDDescsMenu } = page;
  const { aTplKeysMenu, aTplDescMenu, aLangKeysMenu, aLangDescMenu } = page;
  return [
    { title: ML[78], entries: formats(table) },
    { title: ML[434], entries: shownParts(table) },
    { title: ML[407], entries: orders(table) },
    ...when(!isInApp() && !(table.bDDSameTable && table.bIndent), choice('Ranges', ML[508], hasRanges(table))),
    SEPARATOR,
    listed(aOpsKeysMenu, aOpsDescsMenu),
    listed(aOpsDKeysMenu, aOpsDDescsMenu),
    listed(aTplKeysMenu, aTplDescMenu),
    ...when(!gbQTM_WMode && !isInApp() && aLangKeysMenu?.length, listed(aLangKeysMenu, aLangDescMenu)),
    ...siteEntries('Bexlor'),
    SEPARATOR,
    choice('Duplicate', ML[682]),
  ];
}

/** Initiatives and tasks, for those who have the site for them. */
export function siteEntries(title: string): MenuEntry[] {
  const entries = [choice('BEXLORI', page.ML[485]), choice('BEXLORT', page.ML[145])];
  return when(frameSet()?.ghBexlorSite !== '', SEPARATOR, { title, entries });
}

function formats(table: cJovrelTable): MenuEntry[] {
  const { ML } = page;
  const showsTable = table.GraphMD === '' || !table.bChart;
  return [
    choice('ShowAlarms', ML[114], table.bShowAlarms),
    ...when(
      !isInApp() && showsTable,
      choice('bFreezeDims', ML.freeze_dims, table.bFreezeDims),
      choice('Colors', ML[340]),
    ),
  ];
}

function shownParts(table: cJovrelTable): MenuEntry[] {
  const { ML } = page;
  return [
    choice('ShowZeros', ML[349], table.bShowZeros),
    choice('ShowHiddenCols', ML[313]),
    choice('ShowRowSubtotal', ML[116], table.bShowRowSubtotal),
    ...when(table.nPivots > 1, choice('ShowColSubtotal', ML[117], table.bShowColSubtotal)),
    choice('ShowRowTotalAbove', ML[115], table.bShowRowTotalAbove),
    choice('ShowTotalVis', ML[388], table.bShowTotalVis),
    choice('ShowIndGpos', ML[760], table.bShowIndGroups),
    choice('ShowSubPorc', ML[397], table.bShowPercSup),
    choice('ShowCalcPivRight', ML[492], table.bCalcPivRight),
    choice('ShowDetail', ML[511], table.bShowDetail),
    choice('ShowHeaderComms', ML[572], table.bShowHeaderComms),
    choice('ShowHorBubbleUp', ML[678], table.bShowHorBubbleUp),
    SEPARATOR,
    choice('ShowIndent', ML[357], table.bIndent),
    ...when(mayDrillInSameTable(table), choice('bDDSameTable', ML[406], table.bDDSameTable)),
    { title: ML[766], entries: oneOf('GrpR', { standard: 0, yes: 2, no: 1 }, table.nGroupRows) },
  ];
}

/** A click on a row can open it in the table itself, where nothing else groups the rows. */
function mayDrillInSameTable(table: cJovrelTable): boolean {
  const hasOneLevel = table._countDimensions(true, true) === 1 || table.bIndent;
  return !table.bTDRowInd && hasOneLevel && table.nPivots === 0 && !(hasRanges(table) && table.bIndent);
}

function orders(table: cJovrelTable): MenuEntry[] {
  const { ML } = page;
  const { sPivots, bPivDateRange, bPivOrderKey, sAdvancedOrder, nSortBySubtotals } = table;
  const hasFixedColumns = table.aRowsIDs.length > 0 && !table.bIndRows && !table.bDDSameTable;
  return [
    choice('ColsOrder', ML[398], false, isInApp() || table.bIndent || hasFixedColumns),
    choice('AdvOrder', ML[395], sAdvancedOrder.trim() !== '', isInApp() || table._mayRefreshSubtotalsInRows()),
    ...when(sPivots === PERIODS, choice('OrdColPiv', ML[376], false, bPivDateRange)),
    ...when(
      sPivots !== '' && sPivots !== PERIODS,
      choice('OrdColDPiv', ML[408]),
      choice('OrdColDPivKey', `${ML[408]} - ${ML[282]}`, bPivOrderKey),
    ),
    { title: ML[697], entries: oneOf('SrtS', { standard: 0, yes: 1, no: 2 }, nSortBySubtotals) },
  ];
}

/** In the place of pivot dimensions: the columns are periods. */
const PERIODS = '-1';

/** As the project says, yes or no: each setting has its own numbers for them. */
function oneOf(word: string, numbers: Record<'standard' | 'yes' | 'no', number>, current: number): MenuEntry[] {
  const { 455: standard, 698: yes, 699: no } = page.ML;
  return Object.entries({ standard, yes, no }).map(([answer, name]) => {
    const number = numbers[answer as keyof typeof numbers];
    return choice(word + number, name, number === current);
  });
}

function listed(keys: unknown[] | null, labels: unknown[] | null): FinishedMenu {
  return { keys: keys ?? [], labels: (labels ?? ['']) as MenuLabels };
}
