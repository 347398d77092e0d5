/** How a page in the designer differs from the dashboard that readers get. It lies in the client's own folder. */
import { page } from '../../../page';
import '../../common/menus/settings';
import '../../common/pageKind';
import '../../common/valuesOfEveryPage';
import '../../stage/lifeCycle/thisStage';
import '../layout/mode';
import { takeSwitchesAsTexts } from '../../common/values/flags';

declare module '../../../page' {
  interface PageState {
    /** The keys of the cubes that the dashboard reads, joined by ",". */
    sCubes: string;
    /** The explorer's list of dashboards is older than this page. */
    bTreeReload: boolean | 0 | 1;
    /** The page has not started yet. */
    bFromEAS: boolean;
    /** The font of what has none of its own. */
    sFontDefault: string;
    /** The key of the map whose settings were asked for last: "MapReg3". */
    sCurrentMapToConfig: string;
    /** For the dialogs of the server's pages: the place in their trees. */
    Tree_row: number;
    Tree_col: number;
  }
}
page.sCubes ??= '';
page.bTreeReload ??= 0;
page.bFromEAS ??= true;
page.sFontDefault ??= 'calibri';
page.sCurrentMapToConfig ??= '';
page.Tree_row ??= 0;
page.Tree_col ??= 0;
takeSwitchesAsTexts('bTreeReload');

page.sWhatOpt = 'webdesigner';
page.sWhatSource = 'webdesigner';
page.bAddBodyEvtReportTB = false;
page.jsDir = '';
page.proyDir = '';
page.jovrelCalculatedPos = true; // menus keep where in a component they were opened
page.image_folder = 'images/';
page.checkMenuImage = 'images/tick.gif';
page.transparentImage = 'images/blankimage.gif';
page.subMenuImage = 'images/newoption.gif';
