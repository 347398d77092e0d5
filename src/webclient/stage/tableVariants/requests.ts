/** Asks the server for what a table can show instead, and shows it once it is there. */
import { page, pageWith, type StagePage } from '../../../page';
import { clearFailure, markFailed } from '../../common/components/componentMarks';
import { callOwn } from '../../common/components/ownFunctions';
import { tell } from '../../common/dialogs/tell';
import { fieldWithId, GetElementWithId, setFieldValue } from '../../common/elements';
import { logFailure } from '../../common/log';
import { failureOf } from '../../common/requests/failureText';
import { formWithId } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { NOT_REQUESTED } from '../../table/model/arrival';
import type { cJovrelTable } from '../../table/model/table';
import { tableWithId } from '../../table/model/tablesOfPage';
import { sentInformation } from '../../table/persistence/sentInformation';
import { fillAnew, openChoices } from '../choices/openChoices';
import { awaitsData } from '../posts/partialUpdates';
import { GetTargetName } from '../posts/updateFrame';
import { onclickTable_CI } from './copies';
import { showHideEnlTableFilter } from './filterPanels';
import { bringRowsBack } from './lastRows';
import { showMapsFor } from './maps';
import './variants';

declare module '../../../page' {
  interface PageState {
    /** What tables wait for: which of their variants, and in a list beside it, which tables. */
    changeInd_nInd: readonly Key[] | null;
    changeInd_aComps: readonly string[] | null;
  }
}
page.changeInd_nInd ??= null;
page.changeInd_aComps ??= null;

/** Asks for each variant once. One that is there already only takes its maps and views along. */
export function setChangeInd(variants: readonly Key[], tableIds: readonly string[]): void {
  try {
    const posted = tableIds.map((tableId, place) => prepare(tableId, String(variants[place] ?? '')));
    if (!posted.includes(true)) return;
    const others = waitingTables().filter(([id]) => !tableIds.includes(id));
    page.changeInd_nInd = [...others.map(([, variant]) => variant), ...variants];
    page.changeInd_aComps = [...others.map(([id]) => id), ...tableIds];
  } catch (error) {
    logFailure('setChangeInd', error);
  }
}

/** Whether the server was asked. */
function prepare(tableId: string, variant: string): boolean {
  const id = `${tableId}_${variant}`;
  const table = tableWithId(tableId);
  const isMadeAnew = table !== undefined && followsActionsOffline(table);
  if (page.aDimsChangeLoaded[id] && !isMadeAnew) {
    if (page.bOffline) return false;
    showMapsFor(tableId, variant);
    pageWith<StagePage>(window, 'MakeMultiDimensionCharts')?.MakeMultiDimensionCharts?.(id, true);
    return false;
  }
  page.aDimsChangeLoaded[id] = 1;
  const definition = fieldWithId(`${tableId}Solo_${page.nAuxStage}`);
  if (!definition) return false;
  if (isMadeAnew) {
    const [cube, dimension] = variant.split('_');
    if (dimension) table._ExecDimsChange(`${cube}_${dimension}`);
    definition.value = table._Save();
  }
  announceLoading(id, isMadeAnew);
  post(tableId, variant);
  showMapsFor(tableId, variant);
  return true;
}

/** Several actions change such a table, so the server paints what has become of it each time. */
function followsActionsOffline({ nDataFromGJD, bSyncActions }: cJovrelTable): boolean {
  return page.bOffline && nDataFromGJD === NOT_REQUESTED && bSyncActions;
}

/** Where there is nothing to look at yet, or what there is no longer holds. */
function announceLoading(id: string, isOutdated: boolean): void {
  page.oCharts[`D${id}_CHART`]?.title?.change({ text: page.ML[231] });
  const copy = GetElementWithId(`D${id}`);
  if (copy && (isOutdated || copy.childElementCount === 0)) copy.textContent = page.ML[231];
}

function post(tableId: string, variant: string): void {
  const id = `${tableId}_${variant}`;
  const fields = { EASTD: tableId, [`${tableId}Option`]: 'ChangeDimInd', [`${tableId}Value`]: variant };
  for (const [field, value] of Object.entries(fields)) setFieldValue(field, value);
  const own = `frameUpd${tableId}`;
  const frame = GetElementWithId(own) ? own : GetTargetName();
  clearFailure([`D${id}`]);
  const choices = openChoices();
  // An answer that brings new figures asks, too, for copies with these. What people are still to apply waits.
  const asked = awaitsData() ? choices : [];
  postIntoFrame(formWithId('ScenForm'), frame, `${page.jsDir}eassolo.php`, {
    expects: 'change',
    goes: (form) => fillAnew(form, choices, asked),
    answered: () => checkArrival(tableId, variant),
    failed: (message) => checkArrival(tableId, variant, message),
  });
}

/**
 * What didn't come is asked for again when it is chosen again. Until then the table has its last rows, unless something
 * else has been chosen since.
 */
function checkArrival(tableId: string, variant: string, message = failureOf()): void {
  const id = `${tableId}_${variant}`;
  const copy = GetElementWithId(`D${id}`);
  if (copy && copy.childElementCount > 0) return;
  copy?.replaceChildren();
  const isStillChosen = tableWithId(tableId)?._getExecOrigDimInd() === variant;
  if (isStillChosen && bringRowsBack(tableId)) tell(message);
  else markFailed([`D${id}`], message);
  delete page.aDimsChangeLoaded[id];
}

/** Each with the variant that it waits for. */
function waitingTables(): (readonly [tableId: string, variant: Key])[] {
  return page.changeInd_aComps?.map((id, place) => [id, page.changeInd_nInd?.[place] ?? ''] as const) ?? [];
}

/** An answer has come: the tables that waited for it, or the one, show it. */
export function ChangeIndEASSOLO(tableId?: string): void {
  const waiting = waitingTables();
  const isArrived = (id: string) => id.startsWith('TD') && (tableId === undefined || id === tableId);
  const others = waiting.filter(([id]) => !isArrived(id));
  page.changeInd_aComps = others.length > 0 ? others.map(([id]) => id) : null;
  page.changeInd_nInd = others.length > 0 ? others.map(([, variant]) => variant) : null;
  for (const [id, variant] of waiting) if (isArrived(id)) showArrived(id, variant);
}

/** The person may have chosen something else since: the table knows what was chosen last. */
function showArrived(tableId: string, variant: Key): void {
  const table = tableWithId(tableId);
  if (!table || table.nDataFromGJD !== NOT_REQUESTED) return;
  if (table.bHaveGraphTrend) drawCellCharts(table, `${tableId}_${variant}`);
  const chosen = table._getExecOrigDimInd();
  onclickTable_CI(tableId, chosen, chosen);
  showHideEnlTableFilter(tableId, chosen);
}

/** The server's page has what the small charts in the cells of a copy are drawn from. */
export function drawCellCharts(table: cJovrelTable, copyId: string): void {
  const sent = sentInformation(copyId);
  if (sent !== undefined) table._restoreMoreInfo(sent);
  callOwn(`StartSetCells${copyId}`);
  table.EscId2 = copyId;
  table._SparklingCols();
}
