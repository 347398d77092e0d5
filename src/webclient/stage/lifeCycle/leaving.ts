import type { StagePage } from '../../../page';
import { call } from '../../common/attempt';

/** The page goes. Only the menu's exit ends the sign-in: a dashboard also goes when it loads itself again. */
export function parent_unload(): void {
  if (Number((window as unknown as StagePage).closeWindow) === 1) call(window, 'endSession');
}
