import { server } from '../../addresses';
import { device } from '../../device';
import { tellOffline, tellWrongAnswer } from '../../messages/alerts';
import { readReply } from '../../reply';

/** What the server says of a dashboard that the app asks for. Paths are those below the client's base. */
export interface ExportedStage {
  bFound?: boolean;
  /** The page shown until the dashboard is ready, and what it needs. */
  skeletonStage?: string;
  stageVersion?: number;
  fileList?: string[];
}

/** Asks whether the server has a dashboard for the app. Undefined when there is no usable answer; the user knows. */
export function askForStage(address: string): ExportedStage | undefined {
  const { status, text } = device.web.request('POST', `${server.XWsourceDirPath}checkappstage.php`, {
    appstage: address,
  });
  const reply = status === 200 ? readReply(text) : undefined;
  if (reply) return reply;
  if (status) tellWrongAnswer();
  else tellOffline();
  return undefined;
}
