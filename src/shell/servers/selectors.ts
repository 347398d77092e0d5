/** Where the login page has the user choose a server and a project on it. */
import { CallbackError } from '../../surroundings/device/device';
import { server } from '../addresses';
import { device } from '../device';
import { showAlert } from '../messages/alerts';
import { clearSteadyMobileMsg, coverWith } from '../messages/wait';
import { ableToContact } from '../reachability';
import { jovrelLoginService } from '../signIn/signInService';
import { addressOf, makeDefault, readServers } from './serverList';

interface ProjectsReply {
  error?: boolean;
  projectList?: { projectName: string }[];
}

/** The project that is chosen when a list arrives: that of the last sign-in. */
export const remembered = { VQprojectName: '' };

const ANSWER_WITHIN_MS = 30_000;

let request = new AbortController();

export function provideSelectors(): void {
  const servers = selector('comboServerJovrel');
  servers.addEventListener('change', onComboServerJovrelChange);
  servers.addEventListener('pointerdown', () => {
    if (selector('comboProjectJovrel').length === 0) jovrelBloatComboProjects(); // the server may answer by now
  });
}

/** Lists the servers, with the default one chosen. Resolves when its projects are there too, if they are wanted. */
export async function jovrelBloatComboServers(comboProjectsToo = false): Promise<void> {
  const servers = readServers();
  fill('comboServerJovrel', servers, addressOf);
  if (servers.length === 0) fill('comboProjectJovrel', []);
  else if (comboProjectsToo) await jovrelBloatComboProjects();
}

/** Lists the projects of the chosen server. A server that can't be reached has none, and may be asked again. */
async function jovrelBloatComboProjects(): Promise<void> {
  request.abort();
  request = new AbortController();
  const { signal } = request;
  fill('comboProjectJovrel', []);
  server.XWsourceDirPath = selector('comboServerJovrel').value;
  coverWith('Contacting Xylar Web Server');
  const isThere = await ableToContact(server.XWserverItem);
  if (signal.aborted) return; // another server has been chosen since
  if (!isThere) return clearSteadyMobileMsg();
  coverWith('Retrieving List of Projects from Server');
  const reply = await askForProjects(signal);
  if (signal.aborted) return;
  clearSteadyMobileMsg();
  if (reply instanceof CallbackError) showAlert(`\nConnection Error: ${reply.reason}`);
  else if (reply.error) {
    showAlert('There was an error retrieving project names from server', 'WEB SERVICE ERROR');
  } else {
    const names = (reply.projectList ?? []).map(({ projectName }) => projectName);
    fill('comboProjectJovrel', names);
    selector('comboProjectJovrel').disabled = false;
    if (names.includes(remembered.VQprojectName)) selector('comboProjectJovrel').value = remembered.VQprojectName;
  }
}

function askForProjects(signal: AbortSignal): Promise<ProjectsReply | CallbackError> {
  const options = { fields: { getProjectsList: '' }, timeoutMs: ANSWER_WITHIN_MS, signal };
  const address = server.XWsourceDirPath + jovrelLoginService;
  const reply = device.web.callback(address, 'jovrelBloatComboProjectsCallback', options) as Promise<ProjectsReply>;
  return reply.catch((error: CallbackError) => error);
}

/** The server that is chosen becomes the default one, whose projects are listed already. */
async function onComboServerJovrelChange(): Promise<void> {
  const chosen = selector('comboServerJovrel').value;
  const at = readServers().findIndex((entry) => addressOf(entry) === chosen);
  if (at <= 0) return;
  makeDefault(at);
  await jovrelBloatComboProjects();
}

function fill(id: string, texts: readonly string[], valueFor = (text: string) => text): void {
  const list = selector(id);
  list.replaceChildren(...texts.map((text) => new Option(text, valueFor(text))));
  list.disabled = texts.length === 0;
}

function selector(id: string): HTMLSelectElement {
  return document.getElementById(id) as HTMLSelectElement;
}
