import { page } from '../../page';
import { takeSwitchesAsTexts } from '../../webclient/common/values/flags';

declare module '../../page' {
  interface PageState {
    /** Debug switch of the app's page: the trace is written while it is on. */
    debugging: boolean;
    /** The trace tells all calls, not only the last one. */
    fullStackTrace: boolean;
  }
}
page.debugging ??= false;
page.fullStackTrace ??= true;
takeSwitchesAsTexts('debugging', 'fullStackTrace');

/** Tells the console what happens, with the calls that led there. Addresses go in without their query. */
export function log_stack_trace(message = '', shortStackTrace = false): void {
  if (!page.debugging) return;
  const [, , ...calls] = (new Error().stack ?? '').split('\n');
  const shown = page.fullStackTrace && !shortStackTrace ? calls : calls.slice(0, 1);
  const title = `\n->${message && ` [${message}]`}`;
  console.log([title, ...shown.map(nameAndPlace), '<-'].join('\n'));
}

/** Such as "doSignIn (shell.js:12:3)". */
function nameAndPlace(call: string): string {
  return call
    .trim()
    .replace(/^at /, '')
    .replace(/[^\s(]*\//, '');
}

export function console_log(message: string): void {
  if (page.debugging) console.log(`\n\n${message}\n\n`);
}
