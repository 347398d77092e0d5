import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../../common/values/flags';

declare module '../../../page' {
  interface PageState {
    /** `myLog` writes to the console. */
    bDebugLog: boolean;
  }
}
page.bDebugLog ??= true;
takeSwitchesAsTexts('bDebugLog');

/** What the server's own scripts and those of tables tell whoever looks for a fault. */
export function myLog(message: unknown): void {
  if (page.bDebugLog) console.log(message);
}
