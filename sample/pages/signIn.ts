/** Where the phone app signs in: to the hosted service, or to this server as one of the user's own. */
import { type Account, accounts, PASSWORD } from '../business/accounts';
import { callbackReply } from '../server/callbackReply';
import { languageOf } from '../server/language';
import type { PageRequest, Reply } from '../server/request';
import { repository } from './catalogue';

const ACCESS = { open: 0, denied: 1, expired: 2 };
const project = repository.replace('projects/', '');

export function signInReply(request: PageRequest): Reply {
  const { method, query, headers } = request;
  if (method === 'HEAD') return { status: 200, headers: {}, body: '' }; // the app asks whether anybody is there
  const answer = query.has('getProjectsList')
    ? { error: false, projectList: [{ projectName: project }] }
    : repositoriesFor(query, `http://${headers.host}`, languageOf(request).locale.toUpperCase());
  return callbackReply(request, answer);
}

/** The version of the web client here. */
export const versionReply = (): Reply => ({ status: 200, headers: { 'Content-Type': 'text/plain' }, body: '9.30' });

function repositoriesFor(query: URLSearchParams, address: string, ofDevice: string) {
  const name = query.get('UserID')?.toLowerCase().replace('@example.com', '');
  const account = accounts.find((each) => each.name === name);
  const isKnown = account && query.get('Password') === PASSWORD;
  return isKnown
    ? { error: false, repositoriesList: [listsOf({ language: ofDevice, ...account }, address)], logintime: 0 }
    : { error: true };
}

/** A list for each property, with an entry for each repository. */
function listsOf({ person, repositories, language }: Account, address: string) {
  const forEach = <Value>(value: Value) => repositories.map(() => value);
  return {
    url: forEach(`${address}/check.php?user=${person}`),
    repositoriesNames: forEach(project),
    projectsNames: forEach(project),
    cla_usuario: forEach(person),
    xylarpath: forEach('/'),
    idioma: forEach(language),
    canLogin: repositories.map(({ access }) => ACCESS[access]),
    usertype: repositories.map(({ isAdministrator }) => (isAdministrator ? 1 : 0)),
    mails: repositories.map(({ mail }) => mail),
  };
}
