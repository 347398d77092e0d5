import { showPage } from '../pages';
import { onButtonDlgAddNewServerClick, onButtonDlgEditServerClick } from '../servers/serversPage';
import { doSignIn } from './signInSteps';

const ENTER = 13;

/** Does what Enter does in a field of the login page, or in the one for a server's address. */
export function onKeyDownCheckEnter(source: string, key: number | string): void {
  if (Number(key) !== ENTER) return;
  document.getElementById(source)?.blur();
  if (source === 'inputUserName' || source === 'inputPassword') {
    doSignIn();
    return;
  }
  if (source === 'inputNewJovrelServerName') onButtonDlgAddNewServerClick();
  if (source === 'inputEditJovrelServerName') onButtonDlgEditServerClick();
  showPage('divServersPage');
}
