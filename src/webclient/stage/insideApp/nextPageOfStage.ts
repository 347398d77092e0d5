/**
 * In the phone app, each change of a filter or a period opens a new page of the dashboard. Which rows and regions people
 * have chosen, and what they made a table show, the old page alone knows: the new one takes that over, by way of the main
 * page, which outlives both.
 */
import { page } from '../../../page';
import '../../cells/periodControl/periodControl';
import { call } from '../../common/attempt';
import { fieldWithId } from '../../common/elements';
import { parentPage } from '../../common/windows/parentPage';
import { changeDivisor } from '../../table/calculation/typedNumbers';
import { LOADED } from '../../table/model/arrival';
import { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';
import { tableWithId } from '../../table/model/tablesOfPage';
import { onceComplete } from '../dataFrames/awaitedData';
import { type Clicks, clicksHere, takeOverClicks } from '../lifeCycle/clicks';
import { isFirstPicture } from '../lifeCycle/thisStage';
import { allPeriodsField } from '../periods/sending';
import { awaitsApp, settleChoices } from '../posts/partialUpdates';
import { sourcesOf } from '../synchronisation/followers';
import { hasFirstData } from '../tables/creating';
import { setJovrelTable2 } from '../tables/dataArrival';

declare module '../../../page' {
  interface PageState {
    /** On the main page: what a dashboard leaves to the next page of itself, as JSON. */
    sLeftByStage: string;
  }
}
page.sLeftByStage ??= '';

interface Left extends Clicks {
  /** By table. */
  views: Record<string, View>;
  /** Where people have gone from the periods that the page was made for. */
  periods: [field: string, date: string][];
}

/** What a table shows: its definition, and which data of the page it shows in place of its first. */
type View = { definition: string } & Pick<cJovrelTable, 'indexTableID' | 'aEscIdEnlReplDim'>;

/**
 * The next page comes. `goesOn`: with what people choose in this one until then. Some pages only bring this one up to date,
 * which then stays until the one after them.
 */
export function leaveToNextPage(goesOn: boolean): void {
  if (goesOn) window.addEventListener('pagehide', leaveChoices);
  else window.removeEventListener('pagehide', leaveChoices);
}

function leaveChoices(): void {
  const main = parentPage();
  if (!main || main.sLeftByStage) return; // this page goes before it has begun: the next takes over from the one before
  const periods = chosenPeriods();
  settleChoices(true); // the next page shows them, and filters have taken the place of what was clicked before
  // A table that the server has changed is as it was designed again, and may lack the chosen dimension.
  const left: Left = { ...clicksHere(hasFirstData), views: {}, periods };
  for (const tableId of Object.keys(page.aMetaTD)) {
    const table = tableWithId(tableId);
    const definition = fieldWithId(`${tableId}_${page.nAuxStage}`)?.value;
    if (!table || !hasFirstData(tableId)) continue;
    const { indexTableID, aEscIdEnlReplDim } = table;
    if (definition) left.views[tableId] = { definition, indexTableID, aEscIdEnlReplDim };
  }
  main.sLeftByStage = JSON.stringify(left);
}

/** Periods that this page has from the last one. */
const takenOver = new Map<string, string>();

/** One that was asked for because of the last page, and has not come, is not asked for again and again. */
function chosenPeriods(): Left['periods'] {
  return Object.values(page.aParamDates).flatMap((control) => {
    const date = control?._getDateKeyActual();
    if (!control || !date || control.isAtStart()) return [];
    return takenOver.get(control.sId) === date && awaitsApp(control.sId) ? [] : [[control.sId, date]];
  });
}

/** The tables have just been made. Their data come later, and follow the choices. */
export function takeOverFromLastPage(): void {
  const main = parentPage();
  const text = main?.sLeftByStage;
  if (!main || !text || isFirstPicture()) return;
  main.sLeftByStage = '';
  const left: Left = JSON.parse(text);
  if (left.stage !== String(page.nAuxStage)) return;
  takeOverClicks(left);
  const { views, periods } = left;
  onceComplete(() => {
    for (const [tableId, view] of Object.entries(views)) takeOverView(tableId, view);
    for (const [field, date] of periods) {
      const control = page.aParamDates[field.replace('paramDate_', '')];
      if (!control || control._getDateKeyActual() === date) continue;
      // This page shows them already. Chosen once more, they would make way for a month.
      if (date === 'ALL' && fieldWithId(allPeriodsField(field))?.value === '1') continue;
      takenOver.set(field, date);
      call(window, { SetDataDate: [date, field] });
    }
  });
}

/** As if people changed the table once more. */
function takeOverView(tableId: string, { definition, indexTableID, aEscIdEnlReplDim }: View): void {
  const table = tableWithId(tableId);
  if (table?.nDataFromGJD !== LOADED) return;
  const designed = table._Save();
  const view = forThisPage(definition, designed, table);
  if (!view || view === forThisPage(designed, designed, table)) return;
  table._restore(view);
  Object.assign(table, { indexTableID, aEscIdEnlReplDim });
  table._updateInputMD();
  setJovrelTable2(tableId);
}

/** The same view with the period, the filters and the units of the page that the server has made now. */
function forThisPage(definition: string, designed: string, { EscId, aColumns }: cJovrelTable): string | undefined {
  const table = tableFrom(definition);
  const now = tableFrom(designed);
  if (table.bIndRows || columnsOf(table).some(({ nId }) => !now.aColumns[nId])) return undefined;
  const { oFI: before } = table;
  const { oFI, oFF, sFilter, sLevels, nOperandKey, nDivisor } = now;
  for (const part of [table, ...columnsOf(table)]) if (part.oFI === before) Object.assign(part, { oFI, oFF });
  for (const column of columnsOf(table)) {
    const made = now.aColumns[column.nId];
    const followsFilter = sourcesOf(`${EscId}Col${column.nId}`).length > 0;
    if (followsFilter) Object.assign(column, { sFilter: made?.sFilter, sLevels: made?.sLevels });
    column.is_divisor = aColumns[column.nId]?.is_divisor ?? column.is_divisor;
  }
  changeDivisor(table, nDivisor);
  return Object.assign(table, { sFilter, sLevels, nOperandKey })._Save();
}

function tableFrom(definition: string): cJovrelTable {
  const table = new cJovrelTable();
  table._restore(definition);
  return table;
}
