import { frameElement } from '../../mainPage/frames';
import { designerFrame } from '../designedStage';
import { noteOwnChange } from './renewal';

/** The page comes anew with the change, or the server only notes it. */
export const SHOWN = 1;
export const NOTED = 0;
type Flag = typeof SHOWN | typeof NOTED;

/** Whether a dashboard is open that takes the change. While its page comes anew, the change waits for it. */
export function changeStage(option: string, value: string, flag?: Flag): boolean {
  if (flag !== NOTED) noteOwnChange();
  const send = () => designerFrame()?.StgParams('Stage', option, value, flag);
  if (designerFrame()) {
    send();
    return true;
  }
  const frame = frameElement('mainFrame');
  const isOnItsWay = isUnfinished(frame?.contentDocument);
  if (isOnItsWay) frame?.addEventListener('load', send, { once: true });
  return isOnItsWay;
}

/** Between two pages a frame is empty. */
function isUnfinished(shown: Document | null | undefined): boolean {
  return shown?.readyState === 'loading' || shown?.body?.childElementCount === 0;
}
