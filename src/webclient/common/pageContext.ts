/** Who works on this page, where, and whether it waits for an answer. The server's page sets what differs. */
import { page } from '../../page';
import { takeSwitchesAsTexts } from './values/flags';

declare module '../../page' {
  interface PageState {
    /**
     * A desktop browser, the phone app, or the app's list of analyses without a connection. Empty for an analysis until
     * the frames around it tell.
     */
    sLogginFrom: '' | 'XYLAR' | 'appDashboards' | 'appEASOffline';
    /** "projects/" and the name of the repository that the user works in. */
    repository: string;
    /** The signed-in user's key, -1 until the page sets it. */
    CurrentUserKey: number;
    /** The user may change the password. */
    bChangePass: boolean;
    /** The user has unread messages. */
    bHaveNewMsgs: boolean;
    /** The client runs inside the hosted service's portal. */
    gbQTM_WMode: boolean;
    /** A background request is outstanding; others of its kind are not sent meanwhile. */
    bWaitAjax: boolean;
    /** A logging option for the server, passed on with charts and to the report administration; empty for none. */
    sSwitchLogOpt: string;
  }
}
page.sLogginFrom ??= 'XYLAR';
page.repository ??= '';
page.CurrentUserKey ??= -1;
page.bChangePass ??= true;
page.bHaveNewMsgs ??= false;
page.gbQTM_WMode ??= false;
page.bWaitAjax ??= false;
takeSwitchesAsTexts('bChangePass', 'bHaveNewMsgs', 'gbQTM_WMode');
page.sSwitchLogOpt ??= '';

/** In the phone app, whichever way the user came in: there menus answer to the finger, and pages close through it. */
export function isInApp(): boolean {
  return page.sLogginFrom === 'appDashboards' || page.sLogginFrom === 'appEASOffline';
}

/** The page stands in the phone app, between other dashboards that the device keeps. */
export function isInPhoneApp(): boolean {
  return page.sLogginFrom === 'appDashboards';
}
