/** Pages that the server builds when the app asks for them, which then shows them from the device. */
import { kindOfText } from '../../webclient/common/requests/kindOfAnswer';
import { server } from '../addresses';
import { device } from '../device';
import { downloadTogether } from '../foundation/download';
import { space } from '../foundation/space';
import { tellNoAnswer, tellNotFetched, tellWrongAnswer } from '../messages/alerts';
import { clearSteadyMobileMsg } from '../messages/wait';
import { askServer, LONGEST_WORK_MS } from '../reachability';
import { readAnswer } from '../reply';
import { repository } from '../repository/repository';
import { signInHolds, startServerSideSession } from '../signIn/endedSignIn';
import { session } from '../signIn/session';
import { addressInside } from '../stages/kept/cacheAddresses';
import { copyNote, newCopy, ownCopy } from '../stages/kept/whoseCopy';
import { beginMenu } from '../stages/opened';

/** Where the page lies on the server, and where it belongs on the device. */
interface BuiltPage {
  fileurl?: string;
  filelocal?: string;
}

/**
 * Asks for something that the server has for the app. Undefined when that gives nothing to show: without a usable
 * answer the user is told, and after an ended sign-in `repeat` asks again. Otherwise the wait goes on.
 */
export async function askForInfo(fields: Record<string, string>, repeat: () => unknown): Promise<object | undefined> {
  const { signal } = session.start;
  const options = { fields, timeoutMs: LONGEST_WORK_MS };
  const answer = await askServer('POST', `${server.XWsourceDirPath}getInfoForApp.php`, options);
  if (signal.aborted) return undefined; // whoever asked has logged out
  const reply = readAnswer(answer);
  if (reply === 'signIn') {
    startServerSideSession(repeat);
    return undefined;
  }
  if (reply) {
    signInHolds();
    return reply;
  }
  clearSteadyMobileMsg();
  if (answer.status === 0) tellNoAnswer();
  else tellWrongAnswer();
  return undefined;
}

let latest = {};

/** Says whether a page is still to show: it was the last to be asked for, and nothing has been opened since. */
function beginPage(): () => boolean {
  const isOnTop = beginMenu();
  const page = {};
  latest = page;
  return () => page === latest && isOnTop();
}

/**
 * The page's address on the device; undefined when nobody wants it any more. One that can't be fetched is shown as it was
 * fetched last, if that was for the same question: servers may give all such pages one name.
 */
export async function fetchBuiltPage(
  fields: Record<string, string>,
  repeat: () => unknown,
): Promise<string | undefined> {
  const isWanted = beginPage();
  const page: BuiltPage | undefined = await askForInfo(fields, repeat);
  if (!page || !isWanted()) return undefined;
  const { fileurl = '', filelocal } = page;
  const address = filelocal ? addressInside(filelocal) : undefined;
  const copy = newCopy(questionIn(fields));
  space.isFull = false;
  if (address) {
    const notesOn = (missing: readonly string[]) =>
      missing.length === 0 ? new Map([copyNote(address, copy)]) : undefined;
    const isRight = (text: string) => kindOfText(text, 'page', fileurl) === 'answer';
    await downloadTogether([fileurl], [filelocal ?? ''], notesOn, new Map([[address, isRight]]));
  }
  if (!isWanted()) return undefined;
  clearSteadyMobileMsg();
  if (address && device.files.exists(address) && ownCopy(address)?.request === copy.request) return address;
  tellNotFetched(tellWrongAnswer);
  return undefined;
}

/** What decides on the page, apart from the device's screen. Repositories of one server count their analyses each for itself. */
function questionIn({ key, FILTERS, params, defauldimid }: Record<string, string>): string {
  return JSON.stringify({ repository: repository.XWrepositoryName, key, FILTERS, params, defauldimid });
}
