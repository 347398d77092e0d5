/** From the login page, or from what the device has kept, to the repository that the user works in. */
import { CallbackError } from '../../surroundings/device/device';
import { logFailure } from '../../webclient/common/log';
import { baseOf, server } from '../addresses';
import { fsXWGetUpdateFileList, takeClientOfServer } from '../foundation/clientUpdates';
import { requireWebClient, WebClientTooOld } from '../foundation/oldestWebClient';
import { copyPackagedClient } from '../foundation/packagedClient';
import { showAlert } from '../messages/alerts';
import { appText, language } from '../messages/texts';
import { clearSteadyMobileMsg, coverWith } from '../messages/wait';
import { recovery } from '../preparation/recovery';
import { ableToContact, contactServer, network } from '../reachability';
import { askServerOrDevice, enterRepository, tryToFireInitialStage } from '../repository/start';
import { hasProjectList, jovrelBloatComboProjects, remembered } from '../servers/selectors';
import { forgetRequest } from '../stages/opened';
import { lastCommand } from '../tabs/runCommands';
import {
  askForRepositories,
  gatherServicesInfo,
  type OfferedRepository,
  readRepositories,
  type SignedIn,
  type SignInReply,
} from './accountCheck';
import { agreesWith, emptyPassword, typedAccount } from './loginFields';
import { openLoginPage } from './loginPage';
import { mode } from './mode';
import { askForRepository } from './repositoryChoice';
import type { Account, SavedSignIn } from './savedSignIn';
import { beginStart, session } from './session';
import { endStart, StartFailure } from './startFailure';

/** Signs in with what the login page says, or, where it says nothing else, as the user whom the device has kept. */
export async function doSignIn(): Promise<void> {
  lastCommand.tabBarLastHit = 'refresh';
  forgetRequest();
  coverWith(appText('validating'));
  await start(async (signal) => {
    await requirePackagedClient();
    signal.throwIfAborted();
    const { saved } = session;
    session.autoLogin = saved !== undefined && agreesWith(saved.account);
    if (saved && session.autoLogin) await signInAgain(saved, signal);
    else {
      if (mode.appJovrelMode && !hasProjectList()) {
        if (await jovrelBloatComboProjects()) return; // the server may answer by now
        signal.throwIfAborted();
        coverWith(appText('validating'));
      }
      await signInAs(typedAccount(), signal);
    }
  });
}

/** Whatever ends it, the user learns why and can sign in again. */
export async function start(steps: (signal: AbortSignal) => Promise<void>): Promise<void> {
  const signal = beginStart();
  try {
    await steps(signal);
  } catch (error) {
    if (signal.aborted) return; // the user has gone on
    logFailure('signIn', error);
    endStart(error);
  }
}

/** The device knows what the service would answer. */
async function signInAgain(saved: SavedSignIn, signal: AbortSignal): Promise<void> {
  language.currAppLang = saved.language || 'EN';
  remembered.VQprojectName = saved.account.project;
  enterRepository(saved);
  const isOnline = await contactServer();
  const missing = isOnline ? await askServerOrDevice(fsXWGetUpdateFileList) : undefined;
  await open(saved, signal, missing !== undefined);
}

async function signInAs(account: Account, signal: AbortSignal): Promise<void> {
  remembered.VQprojectName = account.project || remembered.VQprojectName; // a silent server offers none
  const missing = firstMissing(account);
  if (missing) throw new StartFailure(missing);
  server.XWsourceDirPath = account.server;
  gatherServicesInfo();
  const isThere = await ableToContact(server.fullLoginService);
  signal.throwIfAborted();
  if (!isThere) {
    throw network.isServerThere
      ? new CallbackError('error')
      : new StartFailure(appText('noConnection'), appText('devOffline'));
  }
  await goOnWith(account, await askForRepositories(account, signal), signal);
}

/** Goes on as if the sign-in service had answered so to what the login page says. */
export function buildUserRepositoriesList(reply: SignInReply): Promise<void> {
  return start((signal) => goOnWith(typedAccount(), reply, signal));
}

async function goOnWith(account: Account, reply: SignInReply, signal: AbortSignal): Promise<void> {
  const signedIn = readRepositories(reply);
  coverWith('Getting additional User info and XylarWeb foundation files');
  await fsXWtryToFireInitialStage(account, signedIn, signal);
}

/** What to tell who has not said enough to sign in. A server that does not answer offers no project to select. */
function firstMissing({ server: address, project, userName }: Account): string | undefined {
  if (!mode.appJovrelMode) return userName ? undefined : '\nPlease enter your Email';
  if (!address) return '\nPlease select an Xylar Web server';
  if (!project) return hasProjectList() ? '\nPlease select a Project' : '\nUnable to contact Server';
  return userName ? undefined : '\nPlease enter your User Name';
}

async function fsXWtryToFireInitialStage(
  account: Account,
  { repositories, language: code }: SignedIn,
  signal: AbortSignal,
): Promise<void> {
  language.currAppLang = code;
  const offered = repositories.filter(({ mayUse }) => mayUse);
  const repository = repositories.length > 1 && offered.length > 0 ? await chooseUsable(offered) : offered[0];
  signal.throwIfAborted();
  if (repository) {
    server.XWsourceDirPath = baseOf(repository.fullCheckURL);
    if (repositories.length === 1) {
      await requireWebClient(server.XWsourceDirPath);
      await fsXWGetUpdateFileList();
    } else await takeClientOfServer();
    return open({ account, repository, language: code }, signal);
  }
  clearSteadyMobileMsg();
  if (offered.length === 0) showAlert('You do not have permission to use', '');
}

/** One that the app can't work with leaves the choice open. */
async function chooseUsable(offered: readonly OfferedRepository[]): Promise<OfferedRepository | undefined> {
  clearSteadyMobileMsg();
  for (;;) {
    const repository = await askForRepository(offered);
    try {
      if (repository) await requireWebClient(baseOf(repository.fullCheckURL));
      return repository;
    } catch (error) {
      if (!(error instanceof WebClientTooOld)) throw error;
      await showAlert(error.message, error.title);
    }
  }
}

/** The device may have had no room for it when the app started. */
async function requirePackagedClient(): Promise<void> {
  try {
    await copyPackagedClient();
  } catch (error) {
    logFailure('requirePackagedClient', error);
    throw new StartFailure('\nUnable to get required XylarWeb foundation files');
  }
}

/** Opens a repository for who is signed in. Only those that the user may work in are asked for, so that `_canLogin` is 0. */
export function openRepository(
  _canLogin: number | string,
  userKey: number | string,
  fullCheckURL: string,
  name: string,
  projectName = '',
  endingGenPath = '',
): Promise<void> {
  const account = session.saved?.account ?? typedAccount();
  const repository = { name, projectName, userKey: String(userKey), fullCheckURL, endingGenPath };
  return start((signal) => open({ account, repository, language: language.currAppLang }, signal));
}

async function open(signIn: SavedSignIn, signal: AbortSignal, isOnline?: boolean): Promise<void> {
  signal.throwIfAborted(); // nobody who has logged out meanwhile is kept
  emptyPassword();
  recovery.XWlastFnCalled = () => start((again) => open(signIn, again));
  if (!(await tryToFireInitialStage(signIn, signal, isOnline))) await openLoginPage();
}
