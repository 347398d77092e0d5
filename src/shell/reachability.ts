import { shareValues } from '../page';
import type { Web, WebAnswer } from '../surroundings/device/device';
import { addURLDate, server } from './addresses';
import { device } from './device';

export const network = {
  /** Debug switch: the app behaves as if its servers could not be reached. */
  TurnOffMyNet: false,
  /** Whether the server answered when the app last asked for it to open or list something. */
  bAlwaysOnline: true,
  /** Whether there is a way to the server that was asked last, even if it failed or stayed silent: the device is not offline. */
  isServerThere: false,
  /** Called each time that this has been found out. */
  contacted: (): unknown => undefined,
};
shareValues(network, 'TurnOffMyNet', 'bAlwaysOnline');

/** So long the server may work on what it was asked for. After that the person learns that nothing comes. */
export const LONGEST_WORK_MS = 120_000;

/** After a silence nobody waits for long again. An answer that comes later counts for whoever asks next. */
const SECOND_WAIT_MS = 3000;

const NO_ANSWER: WebAnswer = { status: 0, contentType: '', text: '' };

/** Whether the signed-in server can be reached; About tells the last answer. */
export async function contactServer(): Promise<boolean> {
  const answer = findOut();
  if (network.bAlwaysOnline) return answer;
  const silence = new Promise<boolean>((resolve) => setTimeout(() => resolve(false), SECOND_WAIT_MS));
  return Promise.race([answer, silence]);
}

/** When the question was asked that `bAlwaysOnline` answers. */
let askedAt = 0;

/** A silence is over late: by then the server may have answered whoever asked next. */
async function findOut(): Promise<boolean> {
  const now = performance.now();
  const isOnline = await ableToContact(server.XWserverItem);
  if (now < askedAt) return isOnline;
  askedAt = now;
  network.bAlwaysOnline = isOnline;
  network.contacted();
  return isOnline;
}

/** Asks a server for something, and notes whether there is a way to it. */
export async function askServer(...request: Parameters<Web['request']>): Promise<WebAnswer> {
  const answer = await device.web.request(...request);
  network.isServerThere = answer.status !== 0 || answer.isSilent === true;
  return answer;
}

/** Whether a server, or the device, has something at this address. */
export async function ableToContact(address: string): Promise<boolean> {
  if (!address) return false;
  if (address.startsWith(device.files.dataFolder)) return device.files.exists(address);
  const isOff = network.TurnOffMyNet && [server.XWserverItem, server.fullLoginService].includes(address);
  if (isOff) network.isServerThere = false;
  const { status, contentType } = isOff ? NO_ANSWER : await askServer('HEAD', address + addURLDate(address));
  // A server that is closed may say so at every address, as if all were well.
  const saysSomethingElse = /\.gif text\/|\.txt text\/html/i.test(`${address} ${contentType}`);
  return status === 200 && !saysSomethingElse;
}

/** What a dashboard learns about its connection: as the last check found it. Whoever asks next has the answer of a new one. */
export function checkServerConnection(): { is_online: boolean; server_url: string } {
  const isReached = network.bAlwaysOnline && !network.TurnOffMyNet;
  const is_online = navigator.onLine && isReached && server.XWserverItem !== '';
  contactServer();
  return { is_online, server_url: server.XWsourceDirPath };
}
