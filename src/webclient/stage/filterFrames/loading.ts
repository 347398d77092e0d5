/** The frames of dimension filters: each is a small page with a caption, and a button that opens its list. */
import { isInPhoneApp } from '../lifeCycle/thisStage';
import { createDIVFDim } from './tapLayer';

/** Loads them, now that the dashboard has started. Until then their addresses stand in `SRCAS`. */
export function setIFramesSRC(): void {
  for (const frame of document.querySelectorAll<HTMLIFrameElement>('iframe[id^="DIM"]')) {
    const address = frame.getAttribute('SRCAS');
    if (address !== null && !frame.getAttribute('src')) frame.src = address;
    if (isInPhoneApp()) createDIVFDim(frame);
  }
}
