/** The last sign-in of each mode, kept so that the next start needs no login page. Its password lies with the device's secrets. */
import { shareValues } from '../../page';
import { logFailure } from '../../webclient/common/log';
import { device } from '../device';
import { tellFull } from '../messages/alerts';
import { allRemembered, forget, remember } from '../remember';
import { emptyLoginFields } from './loginFields';
import { mode, modeKey } from './mode';
import { session } from './session';

/** Who signs in, and where. */
export interface Account {
  userName: string;
  password: string;
  /** The base address of the user's own server, and the project there; empty for the hosted service. */
  server: string;
  project: string;
}

/** A repository that the user may work in, as the sign-in service names it. */
export interface Repository {
  name: string;
  projectName: string;
  userKey: string;
  /** The server's page that tells what the repository needs on the device. */
  fullCheckURL: string;
  /** The web client's path on the server. */
  endingGenPath: string;
}

export interface SavedSignIn {
  account: Account;
  repository: Repository;
  language: string;
}

const RECORD = 'userLoginData';
const SEPARATOR = '_XWSEP_';
const LAST_USER = 'lastLoginUser';

/** The sign-in in force, for pages. Its password is none of their business. */
const inForce = {
  get strUserLoginData(): string | null {
    return session.saved ? localStorage.getItem(modeKey(RECORD)) : null;
  },
  get userName(): string {
    return session.saved?.account.userName ?? '';
  },
};
shareValues(inForce, 'strUserLoginData', 'userName');

/** Who is kept. Only earlier versions of the app had the password in the record. */
export function keptAccount(): Account | undefined {
  const record = localStorage.getItem(modeKey(RECORD));
  if (!record) return undefined;
  const [userName = '', password = '', server = '', project = ''] = record.split(SEPARATOR);
  return { userName, password, ...(mode.appJovrelMode ? { server, project } : { server: '', project: '' }) };
}

/** Takes up who is kept for the current mode; the login page is to say nothing else. */
export async function retrieveLocalStorageUserData(): Promise<SavedSignIn | undefined> {
  emptyLoginFields();
  session.saved = await readSignIn();
  session.autoLogin = session.saved !== undefined;
  return session.saved;
}

async function readSignIn(): Promise<SavedSignIn | undefined> {
  const account = keptAccount();
  if (!account) {
    await removePassword(modeKey(RECORD)); // the device may have refused that at the logout
    return undefined;
  }
  const password = account.password || (await device.credentials.get(modeKey(RECORD)));
  if (password === undefined) {
    forget(modeKey(RECORD)); // a logout on a full device leaves no more than this: its record can come back
    return undefined;
  }
  account.password = password;
  return {
    account,
    repository: {
      name: stored('repositoryName'),
      projectName: stored('projectName'),
      userKey: stored('userKey'),
      fullCheckURL: stored('fullCheckURL'),
      endingGenPath: stored('endingGenPath'),
    },
    language: stored('language'),
  };
}

/** The one that each mode is to keep: while its password is stored, the user may log out, and somebody else sign in. */
const wanted = new Map<string, SavedSignIn>();

/**
 * Keeps all of it or nothing: half of it would mix with what was kept of another user. Without it the user works on and
 * signs in again at the next start. The password is there before the record, which never stands beside another's; one that
 * is there already is not written anew, as a full device would refuse it.
 */
export async function saveSignIn(signIn: SavedSignIn): Promise<void> {
  const key = modeKey(RECORD);
  const values = Object.entries(valuesOf(signIn)).map(([name, value]) => [modeKey(name), value] as const);
  const { password } = signIn.account;
  const isWanted = () => wanted.get(key) === signIn;
  wanted.set(key, signIn);
  try {
    if ((await device.credentials.get(key)) !== password) {
      forget(key);
      if (!(await allRemembered())) throw new Error('The record of the last user could come back');
      await device.credentials.set(key, password);
    }
    if (isWanted() && !values.every(([name, value]) => remember(name, value))) {
      forget(key);
      tellFull();
    }
  } catch (error) {
    logFailure('saveSignIn', error);
    if (isWanted()) forget(key);
  }
  await allRemembered();
  if (localStorage.getItem(key) === null && (isWanted() || !wanted.has(key))) await removePassword(key);
}

function valuesOf({ account, repository, language }: SavedSignIn): Record<string, string> {
  const { userName, server, project } = account;
  const place = mode.appJovrelMode ? [server, project] : [];
  return {
    [RECORD]: [userName, '', ...place, 'EOF'].join(SEPARATOR),
    userKey: repository.userKey,
    fullCheckURL: repository.fullCheckURL,
    repositoryName: repository.name,
    projectName: repository.projectName,
    endingGenPath: repository.endingGenPath,
    language,
  };
}

/** Signs nobody in at the next start, from the moment of the call. Never rejects. */
export async function forgetSignIn(ofMode = mode): Promise<void> {
  if (ofMode.appJovrelMode === mode.appJovrelMode) session.saved = undefined;
  const key = modeKey(RECORD, ofMode);
  wanted.delete(key);
  forget(key);
  await allRemembered();
  await removePassword(key);
}

async function removePassword(entry: string): Promise<void> {
  await device.credentials.remove(entry).catch((error) => logFailure('removePassword', error));
}

/** The check page of the repository that the user works in, also where the device could not keep it. */
export function signedInAt(): string {
  return session.saved?.repository.fullCheckURL ?? stored('fullCheckURL');
}

/** Whom the login page offers to sign in again. */
export function rememberUser(userName: string): void {
  remember(LAST_USER, userName);
}

export function lastUser(): string {
  return localStorage.getItem(LAST_USER) ?? '';
}

function stored(name: string): string {
  return localStorage.getItem(modeKey(name)) ?? '';
}
