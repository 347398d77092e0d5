/** The hidden frame in which the server's pages get dashboards and analyses ready for the device. */
import { device } from '../device';

export const preparation = {
  /** What follows once the prepared files are on the device. */
  XWsignalCallback: (): void => {},
};

export function loadBackFire(address: string): void {
  const frame = document.querySelector<HTMLIFrameElement>('#XWbackFire');
  if (frame) frame.src = device.web.local(address);
}
