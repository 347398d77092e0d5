/**
 * What the scripts of an analysis share by name. Each answer of the server is a new page, so all of it begins anew: the
 * server's page then sets what differs, and `initializeEASVars` what the table tells.
 */
import { type PageState, page } from '../../../page';
import '../../chart/construction/startingColours';
import '../../common/pageKind';
import '../../common/pageContext';
import '../../data/catalogue/cubes';
import '../../data/catalogue/reports';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/periods/settings';
import '../../data/stageState/userValues';
import '../../menus/columnDialogs/reportPage';
import '../../menus/menuTarget';
import '../../stage/lifeCycle/inheritedValues';
import '../../stage/lifeCycle/thisStage';
import '../../stage/tableCommands/analysisPage';
import '../../table/painting/tableOrChart';
import { takeSwitchesAsTexts } from '../../common/values/flags';

type MenuList = unknown[] | null;

declare module '../../../page' {
  interface PageState {
    /** The report of this page stands in a dashboard. */
    bReportInStage: boolean;
    /** The page has its explorer, its chart and panels for properties beside the table. Without them it is "classic". */
    bNewEas: boolean;
    /** A request is on its way; its answer replaces this page, or else `requestFailed` ends the wait. */
    bClicked: boolean;
    /** The server's page that requests go to, and the frame for its answers. */
    DestPage: string;
    sTarget: string;
    /** The page of frames that opens in a window of its own. */
    sEASMain: string;
    /** What the names of the toolbar's pictures begin with. */
    sPreToolbarImgs: string;
    sRepository: string;

    /** Of the table: the kind of its cube. */
    nCubeType: number;
    nDims: number;
    nInds: number;
    nPivots: number;
    bShowFilterDims: boolean;
    /** The columns of which one shows, and which that is. */
    sShowHideCols: string;
    nShowHideCons: number;
    /** Some column has a period of its own, or the table has all periods. */
    bHaveColWithPeriod: boolean;
    /** The table has a column of periods. */
    bNFTPeriodInTable: boolean | number;
    bAllPeriod: boolean;
    /** A click on a value may open its menu. The first goes along with each request. */
    bCellDrillDown: boolean;
    bMayCellDrillDown: boolean;
    /** The page holds a table or its chart, and not a report. */
    bF: boolean;
    /** Where the table begins, in pixels. */
    nTableTop: number;

    /** What menus offer, as labels and keys. They are made at their first use; null has them made anew. */
    aDescMenu: MenuList;
    aKeysMenu: MenuList;
    aDimDescMenu: MenuList;
    aDimKeysMenu: MenuList;
    aPivDimDescMenu: MenuList;
    aPivDimKeysMenu: MenuList;
    aOpsDescsMenu: MenuList;
    aOpsKeysMenu: MenuList;
    aOpsDDescsMenu: MenuList;
    aOpsDKeysMenu: MenuList;
    aLangDescMenu: MenuList;
    aLangKeysMenu: MenuList;
    /** The indicators that can be added, as menus of keys and of labels; the server's page tells them. */
    aIndKeysMenu?: [keys: Key[]] | null;
    aIndNamsMenu?: [title: 0, labels: string[]] | null;

    bChartIsStacked: boolean;
    sDateTitle: string;
  }
}

// In these it differs from a dashboard, whose modules it shares.
Object.assign(page, {
  IsEAS: 1,
  IsReport: false,
  sWhatOpt: '',
  sEASmain: 'easmain.php',
  oEASJovrelTable: null,
  bLoading: 0,
  jsDir: '',
  image_folder: 'images/',
  checkMenuImage: 'images/tick.gif',
  subMenuImage: 'images/newoption.gif',
  transparentImage: 'images/blankimage.gif',
  gbExpress: false,
  nColAction: 0,
  nCube: 0,
  sDims: '',
  sTBPeriod_Key: -99,
  sTBPeriod_Format: 'mmmm yyyy',
  sLogginFrom: '',
  bMultipleWindows: 0,
  bNFTPeriod: 0,
  bPivoteDates: false,
  aFilesManifest: [],
} satisfies Partial<PageState>);

page.bReportInStage ??= false;
page.bNewEas ??= false;
takeSwitchesAsTexts(
  'IsReport',
  'bNewEas',
  'bReportInStage',
  'bShowFilterDims',
  'bAllPeriod',
  'bCellDrillDown',
  'bMayCellDrillDown',
  'bF',
  'bChartIsStacked',
  'bHaveColWithPeriod',
);
page.bClicked ??= false;
page.DestPage ??= 'eas.php';
page.sTarget ??= '_self';
page.sEASMain ??= 'easmain.php';
page.sPreToolbarImgs ??= 'toolbar_';
page.sRepository ??= '';

page.nCubeType ??= 0;
page.nDims ??= 0;
page.nInds ??= 0;
page.nPivots ??= 0;
page.bShowFilterDims ??= false;
page.sShowHideCols ??= '';
page.nShowHideCons ??= 0;
page.bHaveColWithPeriod ??= false;
page.bNFTPeriodInTable ??= false;
page.bAllPeriod ??= false;
page.bCellDrillDown ??= true;
page.bMayCellDrillDown ??= true;
page.bF ??= false;
page.nTableTop ??= 0;

page.aDescMenu ??= null;
page.aKeysMenu ??= null;
page.aDimDescMenu ??= null;
page.aDimKeysMenu ??= null;
page.aPivDimDescMenu ??= null;
page.aPivDimKeysMenu ??= null;
page.aOpsDescsMenu ??= null;
page.aOpsKeysMenu ??= null;
page.aOpsDDescsMenu ??= null;
page.aOpsDKeysMenu ??= null;
page.aLangDescMenu ??= null;
page.aLangKeysMenu ??= null;

page.bChartIsStacked ??= false;
page.sDateTitle ??= '';
