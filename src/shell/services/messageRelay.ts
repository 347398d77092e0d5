import { device } from '../device';
import { modeKey } from '../signIn/mode';
import { stageFrame } from '../stages/frames';

/** Passes on to the dashboard what the signed-in server's pages tell it; messages of others are dropped. */
export function handlerPostMessage(event: MessageEvent): void {
  const checkAddress = localStorage.getItem(modeKey('fullCheckURL'));
  if (!checkAddress || device.web.senderOf(event) !== new URL(checkAddress).origin) return;
  stageFrame()?.contentWindow?.postMessage(event.data, device.files.pageOrigin);
}
