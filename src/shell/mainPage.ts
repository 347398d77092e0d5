import { type MainPage, pageWith } from '../page';
import { device } from './device';

/** Shows the web client's main page in a frame of its own, so that nothing of the one before stays. */
export function fireLocalURL(address: string): void {
  const last = innerFrame();
  const next = document.createElement('iframe');
  next.id = next.name = 'XWFrame';
  next.title = document.title;
  next.src = `${address}?`;
  next.addEventListener('load', () => device.progress.hide(), { once: true });
  last?.replaceWith(next);
}

/** A page asks for a dashboard, such as "JOVREL_STAGE_12.php": the main page shows it from the device. */
export function OC_summonXWstage(request: string): void {
  pageWith<MainPage>(innerFrame()?.contentWindow, 'Stage')?.Stage?.(request);
}

function innerFrame(): HTMLIFrameElement | null {
  return document.querySelector<HTMLIFrameElement>('#XWFrame');
}
