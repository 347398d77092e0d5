/** What the frames around an analysis share by name. The server's page sets what differs. */
import { page } from '../../../page';
import '../../common/pageContext';
import '../../data/stageState/userValues';
import { takeSwitchesAsTexts } from '../../common/values/flags';

declare module '../../../page' {
  interface PageState {
    /** The toolbar's buttons are large pictures with captions, in rows that scroll. */
    bNewTB: boolean;
    /** The toolbar's page, without its ending. */
    sFrameToolbar: string;
    /** The analysis is a report in bands. */
    bAsReport?: boolean | 0 | 1;
    /** The person left the tree of the cube open the last time. */
    bInitTree: 0 | 1;
    /** The frames stand in a dashboard. */
    bInStage: 0 | 1;
    /** The name that the analysis was saved under. */
    sNameFav?: string;
    /** The app holds the analysis' data. */
    bUploadData?: boolean | 0 | 1;
    /** What is being dragged out of the tree. */
    sDragText: string;
    /** A hook of the server's page: the toolbar has loaded. */
    frametoolbar_load?: () => void;
  }
}
page.bNewTB ??= true;
page.sFrameToolbar ??= 'xylartoolbarN';
page.bAsReport ??= 0;
page.bInitTree ??= 0;
page.bInStage ??= 0;
page.sNameFav ??= '';
page.bUploadData ??= false;
page.sDragText ??= '';

// As on a dashboard, whose page lies deeper.
page.jsDir ??= '';
page.bAllDashCompsLoaded ??= false;
page.aFilesManifest ??= [];
takeSwitchesAsTexts('bNewTB', 'bAsReport', 'bInitTree', 'bInStage', 'bUploadData');
page.bLoading ??= 1; // its menus and dialogs open at once
