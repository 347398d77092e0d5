import { page } from '../../page';
import { takeSwitchesAsTexts } from './values/flags';

declare module '../../page' {
  interface PageState {
    /** Logging, off unless the page or its parent sets it. */
    bJSLog: boolean;
    /** Debug switch: `myLogD` writes only while it is set. */
    debugDynamicChart: number;
  }
}
page.bJSLog ??= false;
page.debugDynamicChart ??= 1;
takeSwitchesAsTexts('bJSLog');

/** Writes a line to the console while logging is on. Never fails. */
export function myLogD(message: string): void {
  if (page.debugDynamicChart && isLogging()) console.log(message);
}

/** Whether this page, or else its parent, has logging on. */
export function isLogging(): boolean {
  try {
    return Boolean(page.bJSLog || (parent as unknown as Partial<typeof page>).bJSLog);
  } catch {
    return false; // the parent may be a page of another origin
  }
}

/** Logs a caught failure in the one form that all of the client uses. */
export function logFailure(functionName: string, error: unknown): void {
  logCaught(`Error, function(${functionName}),  `, error);
}

/** The same with an opening of its own. */
export function logCaught(opening: string, error: unknown): void {
  myLogD(failureLine(opening, error));
}

/** For whoever writes into another page's log. */
export function failureLine(opening: string, error: unknown): string {
  const thrown = typeof error === 'string' ? error : '';
  const { stack, message } = Object(error) as Partial<Error>; // another frame's errors are not this page's `Error`
  return `${opening}${thrown}  Error description:${stack ?? message ?? ''}`;
}
