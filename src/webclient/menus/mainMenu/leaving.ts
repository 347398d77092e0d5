/** The end of the sign-in, by the menu's exit or with the page. */
import { type MainPage, page, pageWith } from '../../../page';
import { call } from '../../common/attempt';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { isInPhoneApp } from '../../common/pageContext';
import { fromThisPage } from '../../common/requests/addresses';
import { formWithId, submitForm } from '../../common/requests/forms';
import { pagesAround } from '../../common/windows/otherPages';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { setInputUsageStats } from '../../common/requests/usageStatistics';
import '../../stage/lifeCycle/thisStage';
import { isSet, takeSwitchesAsTexts } from '../../common/values/flags';
import { askToSaveTyped } from '../../stage/typedValues/unsaved';

declare module '../../../page' {
  interface PageState {
    /** Leaving the page may end the sign-in; not on the way back to the portal that the person came from. */
    bEndSession: 0 | 1;
    /** The person has chosen to leave: the server may close what it keeps open. */
    closeWindow: 0 | 1;
    /** The server's page that ends the sign-in, below the client's folder. */
    endSessionPage: string;
  }
}
page.bEndSession ??= 1;
page.closeWindow ??= 0;
takeSwitchesAsTexts('bEndSession', 'closeWindow');
page.endSessionPage ??= 'logout.php';

export function exit(): void {
  const main = parentPage();
  if (isInPhoneApp()) {
    location.href = 'app:logout';
    return;
  }
  const isUnsaved = main?.bDashEditionMode && !main.bDashSaved;
  if (!isUnsaved) {
    askToSaveTyped(
      () => leave(main),
      () => {},
    );
    return;
  }
  const save = () => {
    endEditing(main);
    call(window, { StgParams: ['Close', 'DB', 'Save', 0] });
  };
  askYesNo({ title: page.ML.Stage, message: page.ML[745] }, save, () => leave(main));
}

function endEditing(main: MainPage | undefined): void {
  if (main?.bDashEditionMode) call(main, { showhideToolbarG9: [false] });
  if (main) Object.assign(main, { bDashEditionMode: false, bDashSaved: true });
}

function leave(main: MainPage | undefined): void {
  endEditing(main);
  page.closeWindow = 1;
  hideOnceLeft(pagesAround(window).at(-1) ?? window);
  const around = pageWith<MainPage>(main, 'window_unload');
  if (around) around.window_unload?.(false);
  else if (window.opener) window.close();
  else endSession(); // the dashboard stands alone in its window
}

/** Browsers keep a page that is left, and Back shows it as it was, whoever is there by then. So it comes anew. */
function hideOnceLeft(outermost: Window): void {
  const { document, location } = outermost;
  const hide = () => document.documentElement.style.setProperty('display', 'none', 'important');
  outermost.addEventListener('pagehide', hide);
  outermost.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) location.replace(location.pathname + location.search); // `reload` would post a form again
  });
}

/** Goes back to the portal, where the person stays signed in. */
export function returnToPortal(): void {
  page.bEndSession = 0;
  (parentPage() ?? window).location.href = fromThisPage(`${page.jsDir}../../qtm/home.php`);
}

/** The page goes. Only the exit ends the sign-in: a dashboard also goes when it loads itself again. */
export function parent_unload(): void {
  if (Number(page.closeWindow) === 1) endSession();
}

export function endSession(): void {
  if (!isSet(page.bEndSession)) return;
  setInputUsageStats();
  const target = page.sLogginFrom === 'XYLAR' ? '_top' : '';
  submitForm(formWithId('ScenForm'), target, `${page.jsDir}${page.endSessionPage}?closeWindow=${page.closeWindow}`);
  setInputUsageStats(true);
}
