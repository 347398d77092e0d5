/** What happens with a clicked value: somebody has chosen it in the drill menu. */
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import { fromThisPage, getckIdparam } from '../../common/requests/addresses';
import { formWithId, submitForm } from '../../common/requests/forms';
import { windowName } from '../../common/windows/windowName';
import { SUGGESTION } from '../../data/catalogue/dimensionMenus/ordering';
import { getFilterToARS, readClickedValue } from '../../data/clickedValue';
import '../../stage/lifeCycle/thisStage';
import { StageNW, StageNW_Opt } from '../../stage/posts/newWindows';
import '../../stage/tableCommands/analysisPage';
import { aimAt } from '../../stage/tableCommands/target';
import { Is_TD } from '../../table/model/ids';
import { tableWithId } from '../../table/model/tablesOfPage';
import { isValueCell, ownerIn } from '../clickedPlace';
import '../clickState';
import { Ranges } from '../columnDialogs/ranges';
import { setMenuTarget } from '../menuTarget';
import { OpenReport } from '../reports/openReport';
import { ProcessComms } from './comments';
import { ProcessBPM } from './projectItems';

/** Other choices open the analysis of the value: by a dimension, in another period, as a template, as a report. */
const CHOICES: readonly [beginning: RegExp, choose: (rest: string, choice: string) => void][] = [
  [/^Ranges$/, askForRanges],
  [/^REP/, (dimension) => openAnalysis(`REPDSSxDIM,${dimension}`)],
  [/^IL/, () => openPage('ind_linea.php')],
  [/^COM/, (_, choice) => ProcessComms(choice)],
  [/^_MENULINK_/, () => submitForm(formWithId('ScenForm'), '_blank', `${page.jsDir}menulink.php`)],
  [/^BPM/, (_, choice) => ProcessBPM(choice)],
  [/^VIEW_CAUSES$/, showCauses],
  [/^LEARNING$/, showLearning],
  [/^T7$/, () => openPage('cause_effect.php')],
  [/^GENINFO_DESCR$/, () => openPage('gen_info.php')],
  [/^PAP_/, openProcessReport],
  [/^ARS_/, (report) => OpenReport('', report, getFilterToARS(page.EASCube, page.EASMD))],
];

/**
 * The form is filled before the choice is looked up, because most handlers send it as it stands;
 * those for REP and PAP_ write EASMD once more. The first pattern that fits wins and gets the
 * choice without its beginning, so "REP5" arrives as "5". Keys that fit none, such as 5 or "D6",
 * open the analysis page.
 */
export function EASNav(choice: string | number): void {
  describeValue(`DSSxDIM,${choice}`);
  takeLookAlong();
  // The menu gives it as a number; as a text it would be a dimension.
  if (choice === SUGGESTION) {
    openPage('suggest.php');
    return;
  }
  const key = String(choice);
  const [beginning, choose] = CHOICES.find(([pattern]) => pattern.test(key)) ?? [];
  if (beginning && choose) choose(key.replace(beginning, ''), key);
  else openPage(page.sEASmain);
}

/** Gives the form the value, and how it is asked for. */
function describeValue(request: string): void {
  // With cube 3 and the request "DSSxDIM,5" this gives "2,3,DSSxDIM,5," and then the clicked
  // value.
  setFieldValue('EASMD', `2,${page.EASCube},${request},${page.EASMD}`);
}

/** An analysis looks like the table that it comes from. */
function takeLookAlong(): void {
  // "TD101_CompSep_line" is a table and the kind of its chart; without the separator the chart is
  // empty.
  const [component = '', chart = ''] = page.EASComp.split('_CompSep_');
  // The chart's part is cut off for good, as askForRanges uses page.EASComp as the id of a table.
  if (component.startsWith('TD')) page.EASComp = component;
  const table = component.startsWith('TD') ? tableWithId(component) : undefined;
  // Without a table the look is empty, which also overwrites one left in the field.
  const look = table ? table._getDesignMD() + (Is_TD(component) ? '' : `_ChartMD_${chart}`) : '';
  setFieldValue('EASColors', look);
}

/**
 * Replaces the request that EASNav has already written to the form.
 */
function openAnalysis(request: string): void {
  describeValue(request);
  openPage(page.sEASmain);
}

/** The form goes along. */
function openPage(address: string, open: (address: string) => void = StageNW): void {
  // The look is cleared only after the form has gone; the other way round the page would open
  // without it.
  open(page.jsDir + address);
  setFieldValue('EASColors', '');
}

/**
 * Ranges takes no arguments, so the table has to be set as the target first.
 */
function askForRanges(): void {
  setMenuTarget({ type: -1, id: -1, tableId: page.EASComp });
  aimAt(page.EASComp);
  Ranges();
}

/**
 * A value cell is named by cBPM alone. For a cell in a table, iBPM is the cell and cBPM its table,
 * the same split that newTask makes for tasks.
 */
function showCauses(): void {
  if (page.sLogginFrom === 'appEASOffline') return;
  const owner = ownerIn(page.IdCell);
  const [iBPM, cBPM] = isValueCell(owner) ? ['', owner] : [owner, page.IdTD];
  const query = new URLSearchParams({ iBPM, eBPM: String(page.nAuxStage), cBPM, only_view: '1' });
  openPage(`view_causes.php?${query}`, (address) => StageNW_Opt(address, 0));
}

/**
 * This page gets everything in its address, such as "3|11" for cube and indicator, and no form.
 * The :child: mark is added outside URLSearchParams, which would encode its colons.
 */
function showLearning(): void {
  const EASMD = `${page.EASCube}|${readClickedValue(page.EASMD).indicator}`;
  const query = `${new URLSearchParams({ EASMD, only_view: '0' })}&_child=:child:${getckIdparam()}`;
  window.open(
    fromThisPage(`${page.jsDir}view_causes.php?${query}`),
    windowName(),
    'menubar=no,toolbar=no,status=no,resizable=no,scrollbars=no',
  );
}

/**
 * Here EASMD has neither the leading "2," nor a request: report 8 of cube 3 becomes "3,8," and the
 * value.
 */
function openProcessReport(report: string): void {
  setFieldValue('EASMD', `${page.EASCube},${report},${page.EASMD}`);
  openPage('vadize.php', (address) => StageNW(address, 'yes'));
}
