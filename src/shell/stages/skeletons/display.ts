/**
 * The skeleton stands in front of the main page until the dashboard there can be seen. Both frames keep their size and
 * place all the time, so that neither has to be laid out, or shows empty, when they change places.
 */
import { device } from '../../device';
import { clearSteadyMobileMsg } from '../../messages/wait';
import { innerFrame, mainPageWith, stageFrame } from '../frames';
import { isOthersCopy } from '../kept/whoseCopy';
import { isOnItsWay, shownRequest } from '../opened';
import { getCurrentStageSkeleton, skeletonAddress, skeletons } from './known';

const FRAME = 'XWSkeletonFrame';

/** What the dashboard needs to paint itself behind the skeleton, and how long that waits for its data. */
const PAINTING_MS = { iOS: 500, Android: 100, browser: 100 };
const LONGEST_WAIT_MS = 3000;

let handOver: number | undefined;
/** The dashboard can't be seen yet. */
let isWanted = false;
/** When a frame's page has fitted itself to the device. */
const loading = new WeakMap<HTMLIFrameElement, Promise<unknown>>();

/** Shows the skeleton of the dashboard that was opened last, or the one at this address, if the device has it. */
export async function genSkeletonFrame(given?: string): Promise<void> {
  const path = getCurrentStageSkeleton() ?? skeletons.urlSkeletonFile;
  const address = given ?? (path && skeletonAddress(path));
  if (address) await setSkeletonFrame(address);
}

/**
 * Resolves when the skeleton is in front; until it can be seen, what was there stays. The device must have it, and not
 * from somebody else.
 */
export async function setSkeletonFrame(address: string): Promise<void> {
  if (!device.files.exists(address) || isOthersCopy(address)) return;
  skeletons.isSkeletonSupported = true;
  clearTimeout(handOver);
  isWanted = true;
  const last = skeletonFrame();
  const skeleton = last && addressOf(last) === address ? last : newFrame(address);
  await loading.get(skeleton);
  if (!isWanted || skeleton !== skeletonFrame()) return; // by now another one is awaited, or none
  clearSteadyMobileMsg(); // the user sees the dashboard come
  skeleton.style.visibility = 'visible';
  removeOlder();
  innerFrame()?.style.setProperty('visibility', 'hidden');
  innerFrame()?.removeAttribute('aria-busy');
}

/** The dashboard that shows gives way soon. */
export function showBusy(): void {
  innerFrame()?.setAttribute('aria-busy', 'true');
}

/** Shows the main page. The skeleton goes when nothing is missing behind it. */
export function switchToXWFrameVisibility(): void {
  if (isOnItsWay() && !shownRequest()) return; // there is no dashboard to see yet
  // Links do nothing while their dashboard is awaited: by now it has come, or never will.
  if (!isOnItsWay()) mainPageWith('endChange')?.endChange();
  clearTimeout(handOver);
  isWanted = false;
  innerFrame()?.style.removeProperty('visibility');
  innerFrame()?.removeAttribute('aria-busy');
  removeOlder();
  const skeleton = skeletonFrame();
  if (skeleton?.style.visibility !== 'visible') return;
  const latest = Date.now() + LONGEST_WAIT_MS;
  const leave = () => {
    if (isWaitingForData() && Date.now() < latest) {
      handOver = setTimeout(leave, PAINTING_MS[device.platform]);
      return;
    }
    skeleton.style.visibility = 'hidden';
    refreshSkeletonFrame(skeleton);
  };
  handOver = setTimeout(leave, PAINTING_MS[device.platform]);
}

/** The next time it shows what has arrived since. */
export function refreshSkeletonFrame(skeleton = skeletonFrame()): void {
  if (skeleton) load(skeleton, `${addressOf(skeleton)}?d=${Date.now()}`);
}

/** The dashboard lists what it still waits for. */
function isWaitingForData(): boolean {
  return Boolean(stageFrame()?.contentDocument?.querySelector('#div_loading_comps [data-id]'));
}

/**
 * The main page shows the dashboard that begins with this skeleton, also where an analysis was. One that still loads
 * brings its first itself.
 */
export function setEmptySkeletonToXylarMain(address: string): void {
  const stage = stageFrame();
  if (!stage || !address) return;
  stage.src = address;
  mainPageWith('closeAppEAS')?.closeAppEAS();
}

export function removeSkeletonFrame(): void {
  clearTimeout(handOver);
  isWanted = false;
  removeOlder();
  skeletonFrame()?.remove();
}

/** An earlier skeleton stays in sight until the next one can be seen. */
function removeOlder(): void {
  for (const older of [...document.querySelectorAll(`#${FRAME}`)].slice(1)) older.remove();
}

function newFrame(address: string): HTMLIFrameElement {
  const frame = document.createElement('iframe');
  frame.id = frame.name = FRAME;
  frame.title = document.title;
  frame.style.visibility = 'hidden';
  load(frame, address);
  document.querySelector('#xylarf > .content')?.prepend(frame);
  return frame;
}

function load(frame: HTMLIFrameElement, address: string): void {
  loading.set(frame, new Promise((loaded) => frame.addEventListener('load', loaded, { once: true })));
  frame.src = address;
}

function addressOf(skeleton: HTMLIFrameElement): string {
  return skeleton.src.replace(/\?d=.*/, '');
}

/** The latest one. */
function skeletonFrame(): HTMLIFrameElement | null {
  return document.querySelector<HTMLIFrameElement>(`#${FRAME}`);
}
