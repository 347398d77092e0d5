/**
 * What kind of page this is. The server answers each of these questions with a value of its own: ask the function that
 * stands for the question that you have.
 */
import { page } from '../../page';
import { takeSwitchesAsTexts } from './values/flags';

declare module '../../page' {
  interface PageState {
    /** 1 on the page of an analysis. */
    IsEAS: 0 | 1;
    /** "stage" on a dashboard, where the designer's scripts change it to "webdesigner"; empty elsewhere. */
    sWhatOpt: '' | 'stage' | 'webdesigner';
    /** The three sides of the designer: see the functions below. */
    bDesigner: boolean;
    bWebDesigner: boolean;
    bIsWDScs: boolean | 0 | 1;
    /** An analysis or a report is being edited. Reports write it as a text, "0" or "1". */
    bEditionMode: boolean | '0' | '1';
    bGotoExportPDF: boolean;
    bGotoExportPPT: boolean;
  }
}
page.IsEAS ??= 0;
page.sWhatOpt ??= '';
page.bDesigner ??= false;
page.bWebDesigner ??= false;
page.bIsWDScs ??= false;
page.bEditionMode ??= false;
page.bGotoExportPDF ??= false;
page.bGotoExportPPT ??= false;
takeSwitchesAsTexts('IsEAS', 'bDesigner', 'bWebDesigner', 'bIsWDScs', 'bGotoExportPDF', 'bGotoExportPPT');

/** The page shows an analysis, and its one table is the analysis'. */
export function isAnalysis(): boolean {
  return Boolean(page.IsEAS);
}

/** The page shows a dashboard to somebody who reads it. */
export function isReadDashboard(): boolean {
  return page.sWhatOpt === 'stage';
}

/** The designer's scripts run on this page: its components can be selected, and are edited in panels around it. */
export function hasDesignerScripts(): boolean {
  return page.sWhatOpt === 'webdesigner';
}

/** Changes are for everybody: what is chosen in a menu becomes a command that changes the dashboard's design. */
export function isDesigning(): boolean {
  return page.bDesigner;
}

/** The main page is the designer's workspace, with its bars and panels; so is the one around a page that it opened. */
export function isInWorkspace(): boolean {
  return page.bWebDesigner;
}

/** The dashboard was made with this designer, not with the older one for desktops: its markup differs. */
export function isFromWebDesigner(): boolean {
  return Boolean(page.bIsWDScs);
}

/** Its analysis or report is being edited. */
export function isInEdition(): boolean {
  return Number(page.bEditionMode) === 1;
}

/** The page was opened to be exported as a document, not to be looked at. */
export function isForExport(): boolean {
  return page.bGotoExportPDF || page.bGotoExportPPT;
}
