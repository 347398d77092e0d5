/**
 * The skeleton stands in front of the main page until the dashboard there can be seen. Both frames keep their size and
 * place all the time, so that neither has to be laid out, or shows empty, when they change places.
 */
import { device } from '../../device';
import { innerFrame, stageFrame } from '../frames';
import { getCurrentStageSkeleton, skeletonAddress, skeletons } from './known';

const FRAME = 'XWSkeletonFrame';

/** What the dashboard needs to paint itself behind the skeleton. */
const PAINTING_MS = { iOS: 500, Android: 100, browser: 100 };

let handOver: number | undefined;

/** Shows the skeleton of the dashboard that was opened last, if the device has it. */
export function genSkeletonFrame(): void {
  const path = getCurrentStageSkeleton() ?? skeletons.urlSkeletonFile;
  const address = path && skeletonAddress(path);
  if (address) showSkeleton(address);
}

/** Does nothing while the device has no such skeleton. */
export function showSkeleton(address: string): void {
  if (!device.files.exists(address)) return;
  skeletons.isSkeletonSupported = true;
  clearTimeout(handOver);
  const last = skeletonFrame();
  const skeleton = last && addressOf(last) === address ? last : newFrame(address);
  skeleton.style.visibility = 'visible';
  innerFrame()?.style.setProperty('visibility', 'hidden');
}

/** Shows the main page. The skeleton goes as soon as nothing is missing behind it. */
export function switchToXWFrameVisibility(): void {
  clearTimeout(handOver);
  innerFrame()?.style.removeProperty('visibility');
  const skeleton = skeletonFrame();
  if (skeleton?.style.visibility !== 'visible') return;
  handOver = setTimeout(() => {
    skeleton.style.visibility = 'hidden';
    skeleton.src = `${addressOf(skeleton)}?d=${Date.now()}`; // the next time it shows what has arrived since
  }, PAINTING_MS[device.platform]);
}

/** The main page shows the dashboard that begins with this skeleton. One that still loads brings its first itself. */
export function startFromSkeleton(address: string): void {
  const stage = stageFrame();
  if (stage) stage.src = address;
}

export function removeSkeletonFrame(): void {
  clearTimeout(handOver);
  skeletonFrame()?.remove();
}

function newFrame(address: string): HTMLIFrameElement {
  const frame = document.createElement('iframe');
  frame.id = frame.name = FRAME;
  frame.title = document.title;
  frame.src = address;
  skeletonFrame()?.remove();
  document.querySelector('#xylarf > .content')?.prepend(frame);
  return frame;
}

function addressOf(skeleton: HTMLIFrameElement): string {
  return skeleton.src.replace(/\?d=.*/, '');
}

function skeletonFrame(): HTMLIFrameElement | null {
  return document.querySelector<HTMLIFrameElement>(`#${FRAME}`);
}
