import { addURLDate, server } from './addresses';
import { device } from './device';

export const network = {
  /** Debug switch: the app behaves as if its servers could not be reached. */
  TurnOffMyNet: false,
  /** Whether the server answered when the app last asked for it to open or list something. */
  bAlwaysOnline: true,
  /** Whether the server that was asked last has answered, if only with a failure: then the device is not offline. */
  hasAnswered: false,
  /** Called each time that this has been found out. */
  contacted: (): unknown => undefined,
};

/** So long the server may work on what it was asked for. After that the person learns that nothing comes. */
export const LONGEST_WORK_MS = 120_000;

const NO_ANSWER = { status: 0, contentType: '' };

/** Whether the signed-in server can be reached; About tells the last answer. */
export async function contactServer(): Promise<boolean> {
  network.bAlwaysOnline = await ableToContact(server.XWserverItem);
  network.contacted();
  return network.bAlwaysOnline;
}

/** Whether a server has something at this address. */
export async function ableToContact(address: string): Promise<boolean> {
  if (!address) return false;
  const isOff = network.TurnOffMyNet && [server.XWserverItem, server.fullLoginService].includes(address);
  const { status, contentType } = isOff ? NO_ANSWER : await device.web.request('HEAD', address + addURLDate(address));
  network.hasAnswered = status !== 0;
  const isPageInstead = /\.(txt|gif)$/.test(address) && /text\/html/i.test(contentType);
  return status === 200 && !isPageInstead;
}

/** What a dashboard learns about its connection: as the last check found it. Whoever asks next has the answer of a new one. */
export function checkServerConnection(): { is_online: boolean; server_url: string } {
  const isReached = network.bAlwaysOnline && !network.TurnOffMyNet;
  const is_online = navigator.onLine && isReached && server.XWserverItem !== '';
  contactServer();
  return { is_online, server_url: server.XWsourceDirPath };
}
