import { shareValues } from '../../../page';
import { isSet } from '../../../webclient/common/values/flags';
import { server } from '../../addresses';
import { askServer } from '../../reachability';
import { type ReplyList, readReply } from '../../reply';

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

/** Asks whether the server has a dashboard for the app. */
export async function askForStage(address: string): Promise<ExportedStage | 'wrongAnswer' | 'noAnswer'> {
  lastQuestion.unableContactServer = false;
  const { status, text } = await askServer('POST', `${server.XWsourceDirPath}checkappstage.php`, {
    fields: { appstage: address },
    timeoutMs: ANSWER_WITHIN_MS,
  });
  const reply: ExportedStage | undefined = status === 200 ? readReply(text) : undefined;
  if (reply) return { ...reply, bFound: isSet(reply.bFound) };
  lastQuestion.unableContactServer = true;
  return status ? 'wrongAnswer' : 'noAnswer';
}
