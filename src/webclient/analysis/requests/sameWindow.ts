/**
 * Every change of an analysis is a word and a value. What the chart can't do by itself, the server does: its answer is
 * this page anew, with the changed analysis.
 */

import { type AnalysisFramesPage, type AnalysisToolbarPage, page, pageWith } from '../../../page';
import { EASParamsJS } from '../../chart/requests/requests';
import { closeOpenedDialogs, processDialogFunction } from '../../common/dialogs/opening';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { isInEdition } from '../../common/pageKind';
import { AddChildURL } from '../../common/requests/addresses';
import { formWithId, sendWith, submitForm } from '../../common/requests/forms';
import { isSet } from '../../common/values/flags';
import { takeRuleBack } from '../../table/commands/visibility';
import { analysisTable } from '../../table/model/tablesOfPage';
import { frameSet } from '../page/frameSet';
import '../page/singlePageValues';
import '../page/sharedValues';
import { renewPathEntry } from '../tableBuilding/pathEntry';
import { toolbar } from '../toolbar/buttonState/toolbarButtons';
import { keepExplorer } from '../workspace/explorerTree/asItWas';
import { keepPanel } from '../workspace/propertiesPanel/asItWas';
import { hidePogressPage, showLoadingEAS } from './busySign';

/** The server's page for single tables answers into another frame, and this page goes on meanwhile. */
export const FOR_TABLES = 'eassolo.php';

const DIALOG = 'wizardEASOpen';

export function EASParams(word: string, value: string | number = ''): void {
  if (word === 'DelCol' && page.objWDDialog?.close && DIALOG in page.aWinsIdLoaded) page.aWinsIdLoaded[DIALOG] = 0;
  if (word === 'AddFilter') keepClickFromTable();
  if (!page.IsReport && EASParamsJS(word, value)) return;
  if (!page.bLoading || page.bClicked) return;
  if (isSet(frameSet()?.bAsReport) && isInEdition()) takeReportDefinition();
  page.bClicked = page.DestPage !== FOR_TABLES;
  showLoadingEAS();
  setFieldValue('RealCellDD', String(Boolean(page.bCellDrillDown)));
  postWord(word, String(value));
}

/** Asks for the analysis, as it is now, with this change. */
export function postWord(word: string, value: string): void {
  setFieldValue('EASMD', fieldWithId('EASMDBack')?.value ?? '');
  sendWith({ EASOption: word, EASNewValue: value }, postAnalysis);
}

/** The frames around the page outlive it: they know when no answer comes, and keep the last analysis. */
export function postAnalysis(): void {
  const form = formWithId('ScenForm');
  const address = AddChildURL(page.DestPage);
  const around = pageWith<AnalysisFramesPage>(frameSet(), 'postAnalysis');
  if (around && page.sTarget === '_self') {
    keepExplorer();
    keepPanel();
    renewPathEntry();
    around.postAnalysis(form, address);
  } else submitForm(form, page.sTarget, address);
}

/** Takes back what the latest request has changed on this page. Its answer is the next page, which has none yet. */
let takeBack: (() => void) | undefined;

/** For a change that holds before its answer has come. */
export function ifRequestFails(run: () => void): void {
  takeBack = run;
}

/** The frames around the page have found out that no answer came: the analysis is as it was and takes commands again. */
export function requestFailed(): void {
  page.bClicked = false;
  takeBack?.();
  takeBack = undefined;
  const table = analysisTable();
  if (table) takeRuleBack(table);
  if (page.IsReport) setFieldValue('editMode', isInEdition() ? '1' : '0'); // the request may have been to change it
  hidePogressPage();
}

function keepClickFromTable(): void {
  window.event?.stopPropagation();
  window.event?.preventDefault();
}

/**
 * The toolbar puts a report together of its parts. The page will go, so nobody can answer its dialogs any more: a new chart
 * whose dialog still asks what it shows is taken back, and stays out of the report.
 */
export function takeReportDefinition(): void {
  closeOpenedDialogs();
  processDialogFunction();
  const definition = pageWith<AnalysisToolbarPage>(toolbar(), 'GetReportMD')?.GetReportMD();
  if (definition !== undefined) setFieldValue('EASMDBack', definition);
}
