/** Asks the sign-in service which repositories an account may use. */
import { isSet } from '../../webclient/common/values/flags';
import { server } from '../addresses';
import { device } from '../device';
import { appText } from '../messages/texts';
import { settings } from '../settings';
import { mode } from './mode';
import type { Account, Repository } from './savedSignIn';
import { StartFailure } from './startFailure';

/** On the user's own server, from the web client's base; it also lists the projects there. */
export const jovrelLoginService = 'Ipadg6/sbrDashboardServiceJSON.php';
export const sbrGeneration = 'genvi';
export const sbrLoginservice = 'dashboardsSumbraService.php';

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

/** The server writes some lists as objects with the places as names. */
type Entries<T> = readonly T[] | Readonly<Record<number, T>>;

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
    Entries<string | number>
  >
>;

export interface SignInReply {
  error?: unknown;
  errormsg?: string;
  repositoriesList?: Entries<RepositoryLists>;
}

/** Where the current mode signs in. */
export function gatherServicesInfo(): void {
  server.fullLoginService = mode.appJovrelMode
    ? server.XWsourceDirPath + jovrelLoginService
    : `${settings.sbrHostURL}/xylar/${sbrGeneration}/${sbrLoginservice}`;
}

/** Rejects with a `CallbackError` when there is no usable answer. */
export async function askForRepositories(account: Account, signal: AbortSignal): Promise<SignInReply> {
  const { userName, password, project } = account;
  const operation: Record<string, string> = mode.appJovrelMode
    ? { checkJovrelModeLogin: '', repository: project }
    : { getDashboardsUserProjects: '' };
  return device.web.callback(server.fullLoginService, 'buildUserRepositoriesList', {
    fields: { ...operation, UserID: userName, Password: password },
    timeoutMs: ANSWER_WITHIN_MS,
    signal,
  }) as Promise<SignInReply>;
}

/** Throws a `StartFailure` where the service refuses. */
export function readRepositories({ error, errormsg, repositoriesList }: SignInReply): SignedIn {
  if (isSet(error)) throw new StartFailure(errormsg ?? appText('wrongUser'), appText('SigninError'));
  if (!repositoriesList) {
    throw new StartFailure('\nAccount must be at least G8 or greater', 'Unable to use your account');
  }
  const [lists = {}] = Object.values(repositoriesList);
  const language = String(lists.idioma?.[0] ?? '@@');
  return {
    repositories: Object.values(lists.url ?? []).map((_, at) => repositoryAt(lists, at)),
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
