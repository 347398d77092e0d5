/** Requests about the dashboards of a group. The dashboard's cell shows that it waits. */
import { page } from '../../../page';
import { requestCallback } from '../../common/requests/callbackRequests';
import '../../common/windows/designerWindow';

interface StageRequest<Reply> {
  /** Named to people when it fails. */
  name: string;
  address: string;
  /** Takes the answer; the server calls it by its name. */
  handler: (reply: Reply) => void;
  handlerName: string;
  fields: Readonly<Record<string, string>>;
  failed?: () => void;
}

export async function requestAboutStage<Reply>(request: StageRequest<Reply>): Promise<void> {
  const { name, address, handler, handlerName, fields, failed } = request;
  queueMicrotask(() => setBusy(true)); // the dialog that this answers ends the sign as it closes
  let reply: Reply;
  try {
    reply = ((await requestCallback(address, handlerName, fields)) ?? {}) as Reply;
  } catch (error) {
    const { name: status, message } = error as Error;
    setBusy(false);
    failed?.();
    alert(`CONNECTION ERROR: ${name} | ${status} |ERROR| ${message}`);
    return;
  }
  handler(reply);
}

export function setBusy(isBusy: boolean): void {
  const stage = page.objMainLayout?.cells('b');
  if (isBusy) stage?.progressOn();
  else stage?.progressOff();
}
