/** The toolbar of a report in bands: it is exported and turned page by page. */

import { type AnalysisFramesPage, page, pageWith } from '../../../../page';
import { HaveModalWindow } from '../../../common/device/browser';
import { fieldWithId } from '../../../common/elements';
import { isInEdition } from '../../../common/pageKind';
import { isSet, takeSwitchesAsTexts } from '../../../common/values/flags';
import { setDisabled, setSource } from './elements';
import { buttonWithId, fEnableItemTB, frames, hasLargeButtons, toolbar } from './toolbarButtons';

declare module '../../../../page' {
  interface PageState {
    /** The report asks for its parameters first. */
    bParameters: boolean | 0 | 1;
    bHaveXMLCode: boolean | 0 | 1;
    /** All of the report is made of concepts, and one of its filters gives them their period. */
    bHaveOnlyConcepts: boolean | 0 | 1;
    bHaveConceptFilterPeriod: boolean | 0 | 1;
    /** The system that the server runs on; only "WIN" makes presentations. */
    sPHP_SO?: string;
  }
}
// Only a value that is null or undefined gets the default, so what the page has already set is
// kept.
page.bParameters ??= false;
page.bHaveXMLCode ??= false;
page.bHaveOnlyConcepts ??= false;
page.bHaveConceptFilterPeriod ??= false;
takeSwitchesAsTexts('bParameters', 'bHaveXMLCode', 'bHaveOnlyConcepts', 'bHaveConceptFilterPeriod');

/**
 * These are beginnings of file names: "pdf_html_" becomes pdf_html_on.png or pdf_html_off.png.
 */
const PDF = { botPDF: 'pdf', botPDFHTML: 'pdf_html_', botPDFImg: 'pdf_image_' };

/** What only an analysis can do. */
const ANALYSIS_ONLY = {
  botanalisiscolaborativo: 'easmessage_off.gif',
  botharlune: 'harlune_disabled.gif',
  botAddInd: 'indicator-tb_disabled.gif',
  botAddDim: 'dimension_disabled.gif',
  botAddIndCalc: 'addcalculatedcol_disabled.gif',
  botShowTable: 'tablechart_disabled.gif',
  botSumRows: 'sum_b_disabled.gif',
  botSumCols: 'sumpivot_b_disabled.gif',
  botHelp: 'anihelp_disabled.gif',
  pbShowFilter: 'showfilter_disabled.gif',
};

/**
 * Does nothing for an analysis. For a report it sets what can be pressed first and then what is
 * shown at all: printing is hidden, and botPPT appears only where presentations can be made. The
 * buttons botNewANF, botSaveANF and botmododeedicion are only ever turned off here, never on, so
 * their usable state has to come from elsewhere.
 */
export function DisReportPending(): void {
  if (!page.IsReport) return;
  set('botPrint', false, 'printdisabled.gif');
  setExports();
  if (isInEdition()) setForEdition();
  else setForReading();
  for (const [id, picture] of Object.entries(ANALYSIS_ONLY)) set(id, false, picture);
  const chart = hasLargeButtons() ? 'toolbar_propiedadesgrafica_transparente.png' : 'graphproperties_disabled.gif';
  set('botChartProp', false, chart);
  for (const id of ['pSep2', ...Object.keys(PDF)]) display(id, true);
  display('botPPT', makesPresentations());
  display('botPrint', false);
  if (isSet(page.ucfDISABLE_REPORT_EDITION) || isSet(frames()?.bCompServer)) {
    set('botNewANF', false, 'toolbar_nuevo_0.png');
    set('botSaveANF', false, 'toolbar_guardar_0.PNG');
    set('botmododeedicion', false, 'toolbar_lapiz_0.png');
  }
}

/** None while its parts are being moved or its parameters asked for. */
function setExports(): void {
  // Each export needs this as well as its own condition. With bSeg_PPT at 1 on a server other than
  // "WIN", botPPT still stays off.
  const isFinished = !isInEdition() && !isSet(page.bParameters);
  const excel = isFinished && Number(page.bSeg_Excel) === 1;
  set('botExcel', excel, `toolbar_exportar${excel ? '' : '_0'}.png`);
  set('botCSV', excel, `toolbar_exportar_csv${excel ? '' : '_0'}.png`);
  const pdf = isFinished && Number(page.bSeg_PDF) === 1;
  for (const [id, name] of Object.entries(PDF)) set(id, pdf, `${name}${onOrOff(pdf)}`);
  const presentation = isFinished && Number(page.bSeg_PPT) === 1 && makesPresentations();
  set('botPPT', presentation, `ppt${onOrOff(presentation)}`);
  const xml = isFinished && isSet(page.bHaveXMLCode);
  set('botXML', xml, `xml${onOrOff(xml)}`);
}

function setForEdition(): void {
  set('botFilter', false, 'toolbar_filtro_0.png');
  set('botNewOpenTree', true, 'toolbar_ver_menu.png');
  set('botEliminar', false, 'toolbar_eliminar_0.png');
  const hasWindows = HaveModalWindow();
  // The third value means off here, the reverse of what set takes. So this undoes the line that
  // has just turned the tree's button on.
  if (!hasWindows) fEnableItemTB(toolbar()?.document, 'botNewOpenTree', true, 'toolbar_ver_menu_0.PNG');
  showTree(hasWindows);
}

function setForReading(): void {
  set('botNewOpenTree', false, 'toolbar_ver_menu_0.PNG');
  set('botEliminar', false, 'toolbar_eliminar_0.png');
  showTree(false);
  set('botFilter', true, 'toolbar_filtro.png');
}

/** The person has not chosen this, so it isn't kept. */
function showTree(isShown: boolean): void {
  const around = pageWith<AnalysisFramesPage>(frames(), 'showTree');
  // The call gets false whether the tree is to appear or to go, so the comparison decides whether
  // there is anything to change. Without it, a tree that is already right would be switched as
  // well. An unset bXShowTree counts as hidden.
  if (around && Boolean(around.bXShowTree) !== isShown) around.showTree(false);
}

/** Turning pages. */
export function DisNavPage(): void {
  if (!page.IsReport) return;
  const [shown, last, ended] = ['ReportPageNo', 'nLastPageNo', 'bEndPDF'].map(numberIn);
  const mayTurn = !isInEdition() && !isSet(page.bParameters);
  // The last page number closes the way forward only once bEndPDF is 1. On page 3 of 3 with
  // bEndPDF at 0 the button stays on; with 1 it goes off.
  const hasNext = mayTurn && !(ended === 1 && Number(shown) >= Number(last));
  const hasBefore = mayTurn && shown !== 1;
  set('botPageIni', hasBefore, `backend${onOrOff(hasBefore)}`);
  set('botPageBack', hasBefore, `back${onOrOff(hasBefore)}`);
  set('botPageNext', hasNext, `forward${onOrOff(hasNext)}`);
  for (const id of ['pSep1', 'botPageIni', 'botPageBack', 'botPageNext']) display(id, true);
}

/**
 * A missing or empty field gives NaN, which equals nothing and makes every comparison of size
 * false.
 */
function numberIn(id: string): number {
  return Number.parseInt(fieldWithId(id)?.value ?? '', 10);
}

function onOrOff(isOn: boolean): string {
  return isOn ? 'on.png' : 'off.png';
}

function makesPresentations(): boolean {
  // Without a page of frames around this one the answer is false.
  return frames()?.sPHP_SO === 'WIN';
}

/** These buttons are pictures. */
function set(id: string, isOn: boolean, picture: string): void {
  // A toolbar needn't have all the buttons, so one that is missing is passed over. The picture is
  // used as given, which is why callers write the "toolbar_" prefix themselves.
  const button = buttonWithId(id);
  if (!button) return;
  setDisabled(button, !isOn);
  setSource(button, picture);
}

function display(id: string, isShown: boolean): void {
  buttonWithId(id)?.style.setProperty('display', isShown ? 'inline' : 'none');
}
