/** Which dashboard this page shows, and how. The server's page sets what differs. */
import { page, type StagePage } from '../../../page';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/menus/settings';
import '../../common/pageKind';
import '../../common/pageContext';

declare module '../../../page' {
  interface PageState {
    /** The dashboard's number; none on a page that shows no saved one. */
    nAuxStage: number | null;
    /** In front of the address of a page that opens in a window of its own. */
    proyDir: string;
    /** The page runs alone as a server of components and leaves the page around it as it is. */
    bCompServer: boolean;
    /** The page is made as the fast first picture of a dashboard (`isFirstPicture`). */
    bSkeleton: boolean;
    /** A changed filter refills what depends on it; otherwise the whole dashboard loads again. */
    bMaySincFilters: boolean;
    /** "appDashboards" on a page that was made for the phone app. Tables take drops only where the server says it at all. */
    sLogginFromForApp?: string;
    /** Whether menus leave out what needs a connection, as it is while the device has one. */
    gbExpressOnline: boolean;
    /** In a reply, which is the dashboard's page rendered again: the page that it brings up to date. */
    objUpd: StagePage | null;
    /** The page's own part of the start. */
    Start?: () => void;
    /** Shows the tab that the field `paramTab` names. */
    ExecTab?: () => void;
    /** Exports the dashboard. */
    Export?: () => void;
    /** Shows (3) or hides (0) the sign that the dashboard is busy. */
    ap_showWaitMessage?: (elementId: 'waitDiv', mode: 0 | 3) => void;
  }
}
page.nAuxStage ??= null;
page.proyDir ??= '';
page.sWhatOpt ||= 'stage';
page.bCompServer ??= false;
page.bSkeleton ??= false;
page.bMaySincFilters ??= false;
takeSwitchesAsTexts('bCompServer', 'bSkeleton', 'bMaySincFilters');
page.gbExpressOnline ??= false;
page.objUpd ??= null;
page.bLoading ??= 0;
page.jsDir ??= '../../';
page.image_folder = `${page.jsDir}images/`;
page.checkMenuImage = `${page.image_folder}tick.gif`;
page.subMenuImage = `${page.image_folder}newoption.gif`;
page.transparentImage = `${page.image_folder}blankimage.gif`;

/** Pixels by which toolbars slide on a phone: so many that one step is enough. */
export const WHOLE_TOOLBAR = 360;

/** The address of the dashboard's page, as it names itself. */
export function stageAddress(): string {
  return document.getElementById('nStage')?.textContent?.trim() ?? '';
}

/** Whether this page only stands for the dashboard until that shows. In the main page, the same file is the dashboard. */
export function isFirstPicture(): boolean {
  return page.bSkeleton && !parentPage()?.location.href.includes('appcache_xylarmain_');
}

/**
 * Whether this page is a reply inside the dashboard that it brings up to date, or inside the check of it. In the app
 * such a page asks for no data.
 */
export function isInsideOwnStage(): boolean {
  const around = parentPage()?.location.href ?? '';
  return around.includes(`JOVREL_STAGE_${page.nAuxStage}.php`) || around.includes(`${page.repository}/checkstage.php`);
}
