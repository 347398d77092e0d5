/** The commands of the main menu that go by a number. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { IsThatVersion, isGoogleChrome } from '../../common/device/browser';
import { openWindowDialog } from '../../common/dialogs/opening';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { isInPhoneApp } from '../../common/pageContext';
import { isDesigning } from '../../common/pageKind';
import { getckIdparam } from '../../common/requests/addresses';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import '../../data/catalogue/users';
import '../../data/stageState/userValues';
import { getGlobalDimsFilters } from '../../stage/insideApp/currentFilters';
import { hidePageConfigMM } from '../../stage/menusInView/hidingIconMenu';
import '../../stage/lifeCycle/inheritedValues';
import { GetStageKey } from '../../stage/lifeCycle/stageNumber';
import { Stage } from '../../stage/opening/stages';
import { SetMiniOpAction } from '../../stage/posts/explorerOption';
import { StageNW, StageNW_Opt } from '../../stage/posts/newWindows';
import { StageSubmit } from '../../stage/posts/wholeStage';
import { SetFilter } from '../columnDialogs/filter';
import { CopyDash } from '../dashboards/copying';
import { dcb_openWebDesigner, OpenNewDashGroup, OpenNewStg } from '../dashboards/designing';
import { SetConfig } from '../dashboards/keepSettings';
import { dcb_newEAS } from '../drillChoices/analysisWindow';
import { mayUse, type Right } from '../rights';
import { TDEAS } from '../tableToolbar/tableToolbar';
import { clearAllFilters } from './clearFilters';
import { deleteCache } from './deleteCache';
import { FIRST_LANGUAGE } from './languageMenu';
import { exit, returnToPortal } from './leaving';
import { showWindowSendMail } from './mailWindow';
import { openSmall, openTab, openTool, openWindow, type WindowSize } from './serverPages';
import { openTask } from './tasks';

/** The number is that of the dashboard, where the designer's workspace asks for its command. */
type Command = (stage?: number) => void;

const PUBLISH: WindowSize = [550, 360];
const FORUM: WindowSize = [750, 500];
const LAST_LANGUAGE = 920;

/**
 * A lookup can give undefined, as for 5, 13 or 21, so the caller must check before it calls. The
 * arrow functions read `page` when a command runs, not when this module loads, so later changes of
 * the settings count.
 */
export const numberedCommands: Partial<Record<number, Command>> = {
  1: () => Stage(GetElementWithId('nStageDefault')?.textContent ?? ''),
  2: () => Stage(fieldWithId('PrevStage')?.value ?? ''),
  // Where the browser names itself with this text the option is posted to the server; elsewhere
  // the main page shows or hides its tree itself.
  3: () => (IsThatVersion('pera Mini') ? SetMiniOpAction(3) : call(parentPage(), { showHideTree: [true] })),
  4: openNewAnalysis,
  6: unlessExpress(needing('bSeg_NF', () => openWindow(`rest_ana_fav.php?_child=:child:${getckIdparam()}`, [380, 95]))),
  7: () => {
    hidePageConfigMM();
    StageNW_Opt(`${page.jsDir}bookprinter.php?nStage=${GetStageKey()}`);
  },
  8: needing('bSeg_PDF', () => exportStage('export_pdf_book_phantom.php')),
  9: () => StageNW(`${page.jsDir}export_pdf_list.php?nStage=${GetStageKey()}`),
  10: needing('bSeg_NF', () => openSmall('publish_fav.php', PUBLISH)),
  11: () => openSmall('publish_esc.php', PUBLISH),
  12: needing('bShowRep', () => openSmall('publish_rep.php', PUBLISH)),
  15: () => {
    if (isInPhoneApp()) hidePageConfigMM();
    StageNW(`${page.jsDir}savepassword.php`);
  },
  16: () => openWindow(`help/${page.lang}/index.html?_child=:child:`, [800, 600]),
  17: openAbout,
  18: exit,
  19: () => print(),
  20: needing('bHarlune', () => openTask(true)),
  [-20]: needing('bHarlune', () => openTask(false)),
  22: unlessExpress(needing('bColaborativeAnalisis', openForum)),
  23: needing('bSeg_NFPlantillas', () => openSmall('ana_templates.php?tipo=0', FORUM, false)),
  24: () => openWindow(`indicators_by_user.php?_child=:child:${getckIdparam()}`, [275, 350]),
  25: () => openTab(`help/${page.lang}/video_help.html?_child=:child:`),
  26: needing('bSeg_PPT', () => exportStage('export_pdf_book_phantom.php', 'exportarPPT')),
  27: OpenNewStg,
  28: () => TDEAS(''),
  29: saveDesign,
  // Without a main page, or without a value there, `params` is sent empty instead of as the text
  // "undefined".
  30: () => openTool(`model_manager/loginjovrel.php?workingmode=1&params=${parentPage()?.sParams30 ?? ''}`),
  31: () => openTab('downloads/connector_manager_installer.rar'),
  // The second argument replaces the usual window name, except in the phone app, where the page
  // goes into the frame over the dashboard.
  32: () => openTab('downloads/saas_etl_install.htm?_child=:child:', '_blank'),
  33: () => openTool('xls_loader/ExcelFile.php'),
  34: () => openTool('xls_loader/uploads.php'),
  35: () => openTool('etl_manager/main.php?action=view_statistics'),
  36: () => openTool('etl_manager/main.php?action=delete'),
  37: () => openTool(`dimension_tools/loginjovrel.php?workingmode=1&params=${parentPage()?.sParams37 ?? ''}`),
  38: () => openTool('../../qtm/main.php?action=profile'),
  39: () => openTool('../../qtm/main.php?action=supportlogin'),
  40: openTaskProduct,
  41: returnToPortal,
  // The arrow function keeps the optional dashboard number from reaching `CopyDash`. A command
  // that is listed by its name, such as 29, receives it.
  42: () => CopyDash(),
  43: StageSubmit,
  44: OpenNewDashGroup,
  45: needing('bSeg_PDF', () => exportStage('export_pdf_book.php', 'exportarPDFHTML')),
  46: needing('bSeg_PDF', () => exportStage('export_pdf_book.php', 'exportarPDFHTML')),
  47: () => openTool('loadstatistics.php'),
  48: () => call(parentPage(), { showHideTree: [3] }),
  49: deleteCache,
  50: () => openWindow('xylarkpis.php', [450, 450], false),
  51: chooseStageToEdit,
  52: () => call(parentPage(), { showMasterFilterWindow: [page.sMasterFilter, page.aComCubeUserHier ?? {}] }),
  53: switchToDesigner,
  54: openNewReport,
  55: openNewAnalysis,
  56: openTaskProduct,
  57: showWindowSendMail,
  58: filterDimensions,
  59: clearAllFilters,
};

/**
 * Gives the key of the language that a menu number stands for, or undefined for other numbers. The
 * lower bound itself is no language and the upper one is, so 920 still counts and 921 doesn't. A
 * whole number thus never gives a key below 1.
 */
export function languageOf(option: number): number | undefined {
  return option > FIRST_LANGUAGE && option <= LAST_LANGUAGE ? option - FIRST_LANGUAGE : undefined;
}

/**
 * Wraps a command so that the right is looked up at each run, not when the table is built. Where
 * it is missing, `mayUse` has already told the person, and nothing else happens.
 */
function needing(right: Right, run: Command): Command {
  return (stage) => mayUse(right) && run(stage);
}

/**
 * Stands outside `needing` in the table, so in express mode the command ends silently, before a
 * missing right could be reported.
 */
function unlessExpress(run: Command): Command {
  return (stage) => !page.gbExpress && run(stage);
}

function openNewAnalysis(): void {
  // Express mode is tested first for the same reason as in `unlessExpress`: there no message about
  // rights should appear.
  if (page.gbExpress || !mayUse('bSeg_NF')) return;
  if (isInPhoneApp()) hidePageConfigMM();
  // The parameter comes first in this address, so it is asked for with "?" instead of the usual
  // "&".
  openWizard(`neweaswiz.php${getckIdparam('?')}`, page.ML.Dynamic_Table);
}

function openNewReport(): void {
  if (!page.ucfDISABLE_REPORT_EDITION) openWizard(`neweaswiz.php?bRep=1${getckIdparam()}`, page.ML[1086]);
}

/**
 * Shared by new analyses and new reports, which differ only in address and title. What the wizard
 * yields goes on to `dcb_newEAS`.
 */
function openWizard(address: string, what: string): void {
  openWindowDialog(page.jsDir + address, [`${page.ML[157]} - ${what}`], null, 700, 580, dcb_newEAS);
}

function exportStage(address: string, operation = ''): void {
  // An empty operation adds nothing: command 8 ends with "hfilterperiod=1", while command 26 goes
  // on with "&operacion=exportarPPT".
  const query = `escenarios=${GetStageKey()}&hfilter=1&hfilterperiod=1${operation && `&operacion=${operation}`}`;
  StageNW(`${page.jsDir}${address}?${query}`);
}

function openAbout(): void {
  // `openSmall` adds the "ck" parameter only outside the app, so here the address goes out as
  // written, without the dashboard's number.
  if (isInPhoneApp()) openSmall(`about.php?lang=${page.lang}`, [498, 505]);
  else openWindow(`about.php?aboutdash=${page.nAuxStage}&lang=${page.lang}`, [498, 505]);
}

function openForum(): void {
  const main = parentPage();
  // The mark for new messages is kept both here and on the main page, so both are cleared;
  // otherwise one of them would go on announcing messages.
  page.bHaveNewMsgs = false;
  if (main) main.bHaveNewMsgs = false;
  openSmall('collab_ana.php?tipo=0', FORUM, false);
}

function openTaskProduct(): void {
  openTool(`harlune6/index.php${parentPage()?.sParams40 ?? ''}`);
}

function chooseStageToEdit(): void {
  // In production the command does nothing and gives no message, as does `switchToDesigner`.
  if (page.ghProduction) return;
  const address = `${page.jsDir}new_stage.php?type=2${getckIdparam()}`;
  openWindowDialog(address, [window], null, 405, 255, dcb_openWebDesigner);
}

/** The dashboard comes anew then where somebody asks for that, and where the server kept it under another number. */
function saveDesign(refresh?: number): void {
  // The test is against undefined, so a dashboard number of 0 also asks for a refresh. Called
  // without a number, and with no `nTmpAuxStage`, it passes an empty first step and the dashboard
  // stays as it is.
  const comesAnew = refresh !== undefined || page.nTmpAuxStage !== undefined;
  call(window, { StgParams: [comesAnew ? 'Refresh' : '', 'DB', 'Save', 0] });
}

function switchToDesigner(): void {
  if (page.ghProduction) return;
  if (isGoogleChrome()) SetConfig('checkXylarDesigner', -31, 1);
  else alert(page.ML.only_chrome);
}

/** Asks for the filters that hold for the whole dashboard. */
function filterDimensions(): void {
  // Needs dimensions for the whole dashboard, and isn't available while designing; in either case
  // no dialog opens.
  if (!page.sGDims || isDesigning()) return;
  // The filters in force now are sent along at the end of the text, after the dimensions they
  // belong to.
  SetFilter(page.ML.Stage, `GDIMS:${page.sGDims}|-99|0|${getGlobalDimsFilters()}`, 'GDims', -1);
}

declare module '../../../page' {
  // These declarations add types but no values. The fields are optional, so whoever reads one must
  // provide for undefined, as the commands 30, 37 and 40 do with an empty text.
  interface PageState {
    /** In the designer: the number under which the server keeps the dashboard until it is saved. */
    nTmpAuxStage?: number;
    /** What the pages of the administration get from the main page. */
    sParams30?: string;
    sParams37?: string;
    sParams40?: string;
  }
}
