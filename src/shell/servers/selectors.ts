/** Where the login page has the user choose a server and a project on it. */
import { shareValues } from '../../page';
import { CallbackError } from '../../surroundings/device/device';
import { isSet } from '../../webclient/common/values/flags';
import { server } from '../addresses';
import { device } from '../device';
import { showAlert } from '../messages/alerts';
import { clearSteadyMobileMsg, coverWith } from '../messages/wait';
import { ableToContact } from '../reachability';
import { jovrelLoginService } from '../signIn/accountCheck';
import { addressOf, makeDefault, readServers, serverList } from './serverList';

interface Project {
  projectName: string;
}

interface ProjectsReply {
  error?: unknown;
  /** Null where there are none. */
  projectList?: Project[] | Record<number, Project> | null;
}

/** The project that is chosen when a list arrives: that of the last sign-in. */
export const remembered = { VQprojectName: '' };
shareValues(remembered, 'VQprojectName');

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
  fill('comboServerJovrel', 'server', servers, addressOf);
  if (servers.length === 0) fill('comboProjectJovrel', 'proj', []);
  else if (comboProjectsToo) await jovrelBloatComboProjects();
}

/**
 * Lists the projects of the chosen server. A server that can't be reached has none, and may be asked again. True: it was
 * reached and has failed, as people have been told.
 */
export async function jovrelBloatComboProjects(): Promise<boolean> {
  request.abort();
  request = new AbortController();
  const { signal } = request;
  fill('comboProjectJovrel', 'proj', []);
  server.XWsourceDirPath = selector('comboServerJovrel').value;
  if (!server.XWsourceDirPath) return false;
  coverWith('Contacting Xylar Web Server');
  const isThere = await ableToContact(server.XWserverItem);
  if (signal.aborted) return false; // another server has been chosen since
  if (!isThere) {
    clearSteadyMobileMsg();
    return false;
  }
  coverWith('Retrieving List of Projects from Server');
  const reply = await askForProjects(signal);
  if (signal.aborted) return false;
  if (reply instanceof CallbackError) {
    clearSteadyMobileMsg();
    showAlert(`\nConnection Error: ${reply.reason}`);
  } else jovrelBloatComboProjectsCallback(reply);
  return !hasProjectList();
}

/** Takes what a server says of its projects. */
export function jovrelBloatComboProjectsCallback(reply: ProjectsReply | null): void {
  const { error, projectList } = reply ?? { error: true };
  clearSteadyMobileMsg();
  if (isSet(error)) {
    showAlert('There was an error retrieving project names from server', 'WEB SERVICE ERROR');
    return;
  }
  const names = Object.values(projectList ?? []).map(({ projectName }) => projectName);
  fill('comboProjectJovrel', 'proj', names);
  selector('comboProjectJovrel').disabled = false;
  if (names.includes(remembered.VQprojectName)) selector('comboProjectJovrel').value = remembered.VQprojectName;
}

/** Whether the chosen server has said which projects there are. */
export function hasProjectList(): boolean {
  return !selector('comboProjectJovrel').disabled;
}

function askForProjects(signal: AbortSignal): Promise<ProjectsReply | CallbackError> {
  const options = { fields: { getProjectsList: '' }, timeoutMs: ANSWER_WITHIN_MS, signal };
  const address = server.XWsourceDirPath + jovrelLoginService;
  const reply = device.web.callback(address, 'jovrelBloatComboProjectsCallback', options) as Promise<ProjectsReply>;
  return reply.catch((error: CallbackError) => error);
}

/** The server that is chosen becomes the default one, whose projects are listed already. */
export async function onComboServerJovrelChange(): Promise<void> {
  const chosen = selector('comboServerJovrel').value;
  const at = readServers().findIndex((entry) => addressOf(entry) === chosen);
  serverList.VQserverSelected = at;
  if (at <= 0) return;
  makeDefault(at);
  await jovrelBloatComboProjects();
}

/** The options have ids of their places, such as "server0". */
function fill(id: string, name: string, texts: readonly string[], valueFor = (text: string) => text): void {
  const list = selector(id);
  const options = texts.map((text, at) => Object.assign(new Option(text, valueFor(text)), { id: `${name}${at}` }));
  list.replaceChildren(...options);
  list.disabled = texts.length === 0;
}

function selector(id: string): HTMLSelectElement {
  return document.getElementById(id) as HTMLSelectElement;
}
