import { device } from '../device';
import { signedInAt } from '../signIn/savedSignIn';
import { stageFrame } from '../stages/frames';

/** Passes on to the dashboard what the signed-in server's pages tell it; messages of others are dropped. */
export function handlerPostMessage(event: MessageEvent): void {
  const checkAddress = signedInAt();
  if (!checkAddress || device.web.senderOf(event) !== new URL(checkAddress).origin) return;
  stageFrame()?.contentWindow?.postMessage(event.data, device.files.pageOrigin);
}
