/** Where the user keeps the list of servers. */
import { create } from '../../surroundings/ui/create';
import { server } from '../addresses';
import { device } from '../device';
import { showAlert } from '../messages/alerts';
import { confirmDialog, showPage } from '../pages';
import { allRemembered } from '../remember';
import { showLoginPage } from '../signIn/loginPage';
import { forgetSignIn } from '../signIn/savedSignIn';
import { jovrelBloatComboServers } from './selectors';
import {
  addressOf,
  addServer,
  changeServer,
  makeDefault,
  readServers,
  removeServer,
  serverList,
  storedServers,
} from './serverList';

export function provideServersPage(): void {
  onClick('btnConfigServers', onButtonConfigServersClick);
  onClick('btnBackToLogin', onButtonBackToLoginClick);
  onClick('btnAddNewServer', onButtonAddNewServerClick);
  onClick('btnEditServer', () => onButtonEditServerClick(serverList.VQserverSelected));
  onClick('btnDeleteServer', onButtonDeleteServerClick);
  onClick('btnSetDefaultServer', onButtonSetDefaultServerClick);
}

export function onButtonConfigServersClick(): void {
  onListviewServerSelected(readServers().length > 0 ? 0 : -1);
  showPage('divServersPage');
}

export function onListviewServerSelected(idx: number): void {
  serverList.VQserverSelected = idx;
  jovrelBloatServersListContent();
  jovrelServersFooterButtonsEnable(idx >= 0);
  input('inputEditJovrelServerName').value = readServers()[idx] ?? '';
}

/** What needs a chosen row. */
export function jovrelServersFooterButtonsEnable(enable: boolean): void {
  for (const id of ['btnEditServer', 'btnDeleteServer', 'btnSetDefaultServer']) {
    (element(id) as HTMLButtonElement).disabled = !enable;
  }
}

export function jovrelBloatServersListContent(): void {
  const content = element('divServersListContent');
  content.replaceChildren();
  try {
    const list = create('ul', '', ...storedServers().map(paintServer));
    list.id = 'ulServersList';
    if (list.firstChild) content.append(list);
  } catch (error) {
    showAlert(`INTERNAL ERROR :: vqBloatServersListContent() :: ${error instanceof Error ? error.message : error}`);
  }
}

function paintServer(address: string, at: number): HTMLElement {
  const choose = create('button', 'serverAddress', address);
  choose.ariaPressed = String(at === serverList.VQserverSelected);
  choose.addEventListener('click', () => onListviewServerSelected(at));
  const edit = create('button', 'withGear');
  edit.ariaLabel = `Edit Server ${address}`;
  edit.addEventListener('click', () => onButtonEditServerClick(at));
  return create('li', '', choose, edit);
}

/** A cancelled dialog keeps what was typed. */
export async function onButtonAddNewServerClick(): Promise<void> {
  if (await confirmDialog('divDialogAddNewServer')) onButtonDlgAddNewServerClick();
}

export function onButtonDlgAddNewServerClick(): void {
  const typed = takeText('inputNewJovrelServerName');
  const at = addServer(typed);
  if (at === undefined) {
    input('inputNewJovrelServerName').value = typed.trim(); // there may be room for it later
    return;
  }
  onListviewServerSelected(at);
  jovrelBloatComboServers();
}

export async function onButtonEditServerClick(idx: number): Promise<void> {
  onListviewServerSelected(idx);
  if (!(idx in readServers())) return;
  if (await confirmDialog('divDialogEditServer')) onButtonDlgEditServerClick();
}

export function onButtonDlgEditServerClick(): void {
  const { VQserverSelected } = serverList;
  const typed = takeText('inputEditJovrelServerName');
  if (typed.trim() === readServers()[VQserverSelected]) return;
  if (changeServer(VQserverSelected, typed) === undefined) return;
  onListviewServerSelected(VQserverSelected);
  jovrelBloatComboServers();
}

export async function onButtonDeleteServerClick(): Promise<void> {
  const question = 'Are you sure you want to delete this entry?';
  const chosen = readServers()[serverList.VQserverSelected];
  if (chosen === undefined) return;
  const address = `\n${chosen}`;
  await onButtonDeleteServerConfirm(await device.confirm(address, question, ['OK', 'Cancel']));
}

export async function onButtonDeleteServerConfirm(buttonIndex: number): Promise<void> {
  if (buttonIndex !== 1 || !(serverList.VQserverSelected in readServers())) return;
  removeServer(serverList.VQserverSelected);
  onListviewServerSelected(readServers().length > 0 ? 0 : -1);
  jovrelBloatComboServers();
  await forgetSignIn({ appJovrelMode: true });
}

export function onButtonSetDefaultServerClick(): void {
  if (serverList.VQserverSelected <= 0) return;
  makeDefault(serverList.VQserverSelected);
  onListviewServerSelected(0);
}

/** The login page lists the servers as they are now, with the projects of the default one. */
export async function onButtonBackToLoginClick(): Promise<void> {
  await allRemembered();
  showLoginPage();
  const [first] = readServers();
  if (first && addressOf(first) !== server.XWsourceDirPath) await onButtonBackToLoginContinue();
}

export function onButtonBackToLoginContinue(): Promise<void> {
  return jovrelBloatComboServers(true);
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
