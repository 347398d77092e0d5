/** Asks the sign-in service which repositories an account may use. */
import { server } from '../addresses';
import { device } from '../device';
import { appText } from '../messages/texts';
import { settings } from '../settings';
import { mode } from './mode';
import type { Account, Repository } from './savedSignIn';
import { StartFailure } from './startFailure';

/** On the user's own server, from the web client's base; it also lists the projects there. */
export const jovrelLoginService = 'Ipadg6/sbrDashboardServiceJSON.php';
const sbrGeneration = 'genvi';
const sbrLoginservice = 'dashboardsSumbraService.php';

export const ANSWER_WITHIN_MS = 30_000;

export interface OfferedRepository extends Repository {
  mayUse: boolean;
  isAdministrator: boolean;
  /** The account's e-mail address in the repository. */
  mail: string;
}

export interface SignedIn {
  repositories: OfferedRepository[];
  language: string;
}

/** One list for each property, with an entry for each repository. */
type RepositoryLists = Partial<
  Record<
    | 'url'
    | 'repositoriesNames'
    | 'projectsNames'
    | 'cla_usuario'
    | 'xylarpath'
    | 'idioma'
    | 'canLogin'
    | 'usertype'
    | 'mails',
    (string | number)[]
  >
>;

interface Reply {
  error?: boolean;
  errormsg?: string;
  repositoriesList?: RepositoryLists[];
}

/** Where the current mode signs in. */
export function gatherServicesInfo(): void {
  server.fullLoginService = mode.appJovrelMode
    ? server.XWsourceDirPath + jovrelLoginService
    : `${settings.sbrHostURL}/xylar/${sbrGeneration}/${sbrLoginservice}`;
}

/** Rejects with a `StartFailure`, or with a `CallbackError` when there is no usable answer. */
export async function askForRepositories(account: Account, signal: AbortSignal): Promise<SignedIn> {
  const { userName, password, project } = account;
  const operation: Record<string, string> = mode.appJovrelMode
    ? { checkJovrelModeLogin: '', repository: project }
    : { getDashboardsUserProjects: '' };
  const reply = await device.web.callback(server.fullLoginService, 'buildUserRepositoriesList', {
    fields: { ...operation, UserID: userName, Password: password },
    timeoutMs: ANSWER_WITHIN_MS,
    signal,
  });
  return buildUserRepositoriesList(reply as Reply);
}

function buildUserRepositoriesList({ error, errormsg, repositoriesList }: Reply): SignedIn {
  if (error) throw new StartFailure(errormsg ?? appText('wrongUser'), appText('SigninError'));
  if (!repositoriesList) {
    throw new StartFailure('\nAccount must be at least G8 or greater', 'Unable to use your account');
  }
  const [lists = {}] = repositoriesList;
  const language = String(lists.idioma?.[0] ?? '@@');
  return {
    repositories: (lists.url ?? []).map((_, at) => repositoryAt(lists, at)),
    language: language === '@@' ? 'EN' : language,
  };
}

function repositoryAt(lists: RepositoryLists, at: number): OfferedRepository {
  const text = (list: keyof RepositoryLists) => String(lists[list]?.[at] ?? '');
  return {
    name: text('repositoriesNames'),
    projectName: text('projectsNames'),
    userKey: text('cla_usuario'),
    fullCheckURL: text('url'),
    endingGenPath: text('xylarpath'),
    mayUse: text('canLogin') === '0',
    isAdministrator: text('usertype') === '1',
    mail: text('mails'),
  };
}
