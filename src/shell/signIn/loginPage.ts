import { language } from '../messages/texts';
import { clearSteadyMobileMsg } from '../messages/wait';
import { showPage } from '../pages';
import { jovrelBloatComboServers } from '../servers/selectors';
import { dashboardsAbout } from '../tabs/about';
import { mode } from './mode';
import { lastUser } from './savedSignIn';
import { session } from './session';

/** Gives the page's controls what they do. */
export function provideLoginPage(signIn: () => void, switchMode: () => void): void {
  element('btnSwitchMode').addEventListener('click', switchMode);
  element('btnAbout').addEventListener('click', dashboardsAbout);
  element('loginForm').addEventListener('submit', (event) => {
    event.preventDefault();
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur(); // the phone's keyboard goes
    signIn();
  });
}

/** Offers this user to sign in; without a name, whom the page has named so far. */
export async function openLoginPage(userName = input('inputUserName').value): Promise<void> {
  input('inputUserName').value = userName;
  input('inputPassword').value = '';
  await tuneupLoginPage();
  showLoginPage();
}

/** Makes the page that of the current mode. Resolves when servers and projects can be chosen. */
export async function tuneupLoginPage(): Promise<void> {
  const { appJovrelMode } = mode;
  element('btnSwitchMode').textContent = appJovrelMode ? 'Sumbra' : 'Local Service';
  element('lblUserName').textContent = appJovrelMode ? 'User:' : 'Email:';
  element('divJovrelMode').hidden = !appJovrelMode;
  if (appJovrelMode) await jovrelBloatComboServers(true);
}

export function showLoginPage(): void {
  clearSteadyMobileMsg();
  language.currAppLang = 'EN';
  input('inputUserName').value ||= session.saved?.account.userName ?? lastUser();
  showPage('divLoginPage');
}

function element(id: string): HTMLElement {
  return document.getElementById(id) as HTMLElement;
}

function input(id: string): HTMLInputElement {
  return element(id) as HTMLInputElement;
}
