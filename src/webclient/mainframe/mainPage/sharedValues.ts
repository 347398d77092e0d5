/** What the main page's scripts and the pages in its frames tell each other through it. */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import type { Key } from '../../data/catalogue/cubes';
import type { LabelList } from '../../data/stageState/menuLabels';

/** Keys of a menu's entries; a list in it belongs to a submenu. */
type MenuKeys = (Key | MenuKeys)[];

declare module '../../../page' {
  interface PageState {
    /** The dashboard to mark in the explorer, and the group that is open in the designer. */
    nStageExpand: Key | undefined;
    nGroupStageExpand: Key;
    /** A dashboard is being edited, and all of its changes are saved. */
    bDashEditionMode: boolean;
    bDashSaved: boolean;
    /** The explorer shows the dashboards when it loads, not the cubes. */
    bRefreshStgs: boolean;
    /** The dashboards that the person may edit and delete, as submenus by group; the explorer fills them. */
    aDashsWDKeysOpen: MenuKeys;
    aDashsWDNamsOpen: LabelList;
    aDashsWDKeysDel: MenuKeys;
    aDashsWDNamsDel: LabelList;
    /** The map that waits for what lies around a place: "MAP" and its number. */
    MapStatus: string;
    /** The master filter in force, -1 for none. */
    ActiveMFKey: Key;
    /** The component that the designer works on. */
    sWDComp: string;
    /** The explorer has its view of groups and favourites. */
    bAttachGroupsDashCell: boolean;
    /** By "Stage_" and number: false while a dashboard that was clicked still loads. */
    aLoadedClickedStage: Record<string, boolean>;
    /** The one clicked last in the explorer, -1 for none. */
    currentStageClicked: string | -1;
  }
}
page.bRefreshStgs ??= true;
page.bLoading ??= 1;
page.aDashsWDKeysOpen ??= [];
page.aDashsWDNamsOpen ??= [];
page.aDashsWDKeysDel ??= [];
page.aDashsWDNamsDel ??= [];
page.MapStatus ??= '';
page.ActiveMFKey ??= -1;
page.sWDComp ??= '';
page.bAttachGroupsDashCell ??= false;
page.aLoadedClickedStage ??= {};
page.currentStageClicked ??= -1;
takeSwitchesAsTexts('bDashEditionMode', 'bDashSaved', 'bRefreshStgs', 'bAttachGroupsDashCell');
