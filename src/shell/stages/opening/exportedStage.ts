import { shareValues } from '../../../page';
import { isSet } from '../../../webclient/common/values/flags';
import { server } from '../../addresses';
import { askServer } from '../../reachability';
import { type ReplyList, readAnswer } from '../../reply';

const ANSWER_WITHIN_MS = 15_000;

/** What the server says of a dashboard that the app asks for. Paths are those below the client's base. */
export interface ExportedStage {
  bFound?: boolean;
  /** The page shown until the dashboard is ready, and what it needs. */
  skeletonStage?: string;
  stageVersion?: number;
  fileList?: ReplyList;
}

const lastQuestion = {
  /** It has got no usable answer. */
  unableContactServer: false,
};
shareValues(lastQuestion, 'unableContactServer');

/** Asks whether the server has a dashboard for the app. `signIn`: it no longer knows the user. */
export async function askForStage(address: string): Promise<ExportedStage | 'signIn' | 'wrongAnswer' | 'noAnswer'> {
  lastQuestion.unableContactServer = false;
  const answer = await askServer('POST', `${server.XWsourceDirPath}checkappstage.php`, {
    fields: { appstage: address },
    timeoutMs: ANSWER_WITHIN_MS,
  });
  const reply: ExportedStage | 'signIn' | undefined = readAnswer(answer);
  if (typeof reply === 'object') return { ...reply, bFound: isSet(reply.bFound) };
  lastQuestion.unableContactServer = true;
  return reply ?? (answer.status ? 'wrongAnswer' : 'noAnswer');
}
