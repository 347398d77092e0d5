/** Where the user keeps the list of servers. */
import { create } from '../../surroundings/ui/create';
import { server } from '../addresses';
import { device } from '../device';
import { confirmDialog, showPage } from '../pages';
import { showLoginPage } from '../signIn/loginPage';
import { forgetSignIn } from '../signIn/savedSignIn';
import { jovrelBloatComboServers } from './selectors';
import { addressOf, addServer, changeServer, makeDefault, readServers, removeServer } from './serverList';

/** The row that is chosen; -1 for none. */
let VQserverSelected = -1;

export function provideServersPage(): void {
  onClick('btnConfigServers', onButtonConfigServersClick);
  onClick('btnBackToLogin', onButtonBackToLoginClick);
  onClick('btnAddNewServer', onButtonAddNewServerClick);
  onClick('btnEditServer', () => onButtonEditServerClick(VQserverSelected));
  onClick('btnDeleteServer', onButtonDeleteServerClick);
  onClick('btnSetDefaultServer', onButtonSetDefaultServerClick);
}

function onButtonConfigServersClick(): void {
  onListviewServerSelected(readServers().length > 0 ? 0 : -1);
  showPage('divServersPage');
}

function onListviewServerSelected(idx: number): void {
  VQserverSelected = idx;
  jovrelBloatServersListContent();
  jovrelServersFooterButtonsEnable(idx >= 0);
}

/** What needs a chosen row. */
function jovrelServersFooterButtonsEnable(enable: boolean): void {
  for (const id of ['btnEditServer', 'btnDeleteServer', 'btnSetDefaultServer']) {
    (element(id) as HTMLButtonElement).disabled = !enable;
  }
}

function jovrelBloatServersListContent(): void {
  const rows = readServers().map((address, at) => {
    const choose = create('button', 'serverAddress', address);
    choose.ariaPressed = String(at === VQserverSelected);
    choose.addEventListener('click', () => onListviewServerSelected(at));
    const edit = create('button', 'withGear');
    edit.ariaLabel = `Edit Server ${address}`;
    edit.addEventListener('click', () => onButtonEditServerClick(at));
    return create('li', '', choose, edit);
  });
  element('ulServersList').replaceChildren(...rows);
}

/** A cancelled dialog keeps what was typed. */
async function onButtonAddNewServerClick(): Promise<void> {
  if (await confirmDialog('divDialogAddNewServer')) onButtonDlgAddNewServerClick();
}

function onButtonDlgAddNewServerClick(): void {
  const at = addServer(takeText('inputNewJovrelServerName'));
  if (at === undefined) return;
  onListviewServerSelected(at);
  jovrelBloatComboServers();
}

async function onButtonEditServerClick(idx: number): Promise<void> {
  onListviewServerSelected(idx);
  input('inputEditJovrelServerName').value = readServers()[idx] ?? '';
  if (await confirmDialog('divDialogEditServer')) onButtonDlgEditServerClick();
}

function onButtonDlgEditServerClick(): void {
  changeServer(VQserverSelected, takeText('inputEditJovrelServerName'));
  onListviewServerSelected(VQserverSelected);
  jovrelBloatComboServers();
}

async function onButtonDeleteServerClick(): Promise<void> {
  const question = 'Are you sure you want to delete this entry?';
  const address = `\n${readServers()[VQserverSelected]}`;
  await onButtonDeleteServerConfirm(await device.confirm(address, question, ['OK', 'Cancel']));
}

async function onButtonDeleteServerConfirm(buttonIndex: number): Promise<void> {
  if (buttonIndex !== 1) return;
  removeServer(VQserverSelected);
  onListviewServerSelected(readServers().length > 0 ? 0 : -1);
  jovrelBloatComboServers();
  await forgetSignIn({ appJovrelMode: true });
}

function onButtonSetDefaultServerClick(): void {
  if (VQserverSelected <= 0) return;
  makeDefault(VQserverSelected);
  onListviewServerSelected(0);
}

/** The login page lists the servers as they are now, with the projects of the default one. */
async function onButtonBackToLoginClick(): Promise<void> {
  showLoginPage();
  const [first] = readServers();
  if (first && addressOf(first) !== server.XWsourceDirPath) await jovrelBloatComboServers(true);
}

function takeText(id: string): string {
  const { value } = input(id);
  input(id).value = '';
  return value;
}

function onClick(id: string, act: () => unknown): void {
  element(id).addEventListener('click', act);
}

const element = (id: string) => document.getElementById(id) as HTMLElement;
const input = (id: string) => element(id) as HTMLInputElement;
