import { addURLDate, server } from './addresses';
import { device } from './device';

export const network = {
  /** Debug switch: the app behaves as if its servers could not be reached. */
  TurnOffMyNet: false,
  /** Whether the server answered when the app last asked for it to open or list something. */
  bAlwaysOnline: true,
  /** Whether the server that was asked last has answered, if only with a failure: then the device is not offline. */
  hasAnswered: false,
};

/** Whether the signed-in server can be reached; About tells the last answer. */
export function contactServer(): boolean {
  network.bAlwaysOnline = ableToContact(server.XWserverItem);
  return network.bAlwaysOnline;
}

/** Whether a server has something at this address. The page waits for the answer. */
export function ableToContact(address: string): boolean {
  if (!address) return false;
  network.hasAnswered = false;
  if (network.TurnOffMyNet && [server.XWserverItem, server.fullLoginService].includes(address)) return false;
  const { status, contentType } = device.web.request('HEAD', address + addURLDate(address));
  network.hasAnswered = status !== 0;
  const isPageInstead = /\.(txt|gif)$/.test(address) && /text\/html/i.test(contentType);
  return status === 200 && !isPageInstead;
}

/** What a dashboard learns about its connection. */
export function checkServerConnection(): { is_online: boolean; server_url: string } {
  return { is_online: ableToContact(server.XWserverItem), server_url: server.XWsourceDirPath };
}
