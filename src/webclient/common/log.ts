import { page } from '../../page';

declare module '../../page' {
  interface PageState {
    /** Console logging, off unless the page or its parent sets it. */
    bJSLog: boolean;
    /** Debug switch: `myLogD` writes only while it is set. */
    debugDynamicChart: number;
  }
}
page.debugDynamicChart ??= 1;

/** Writes a line to the console while the page, or else its parent, has `bJSLog` set. Never fails. */
export function myLogD(message: string): void {
  try {
    const { bJSLog } = parent as unknown as { bJSLog?: boolean };
    if (page.debugDynamicChart && (page.bJSLog || bJSLog)) console.log(message);
  } catch {
    // the parent may be a page of another origin
  }
}

/** Logs a caught failure in the one form that all of the client uses. */
export function logFailure(functionName: string, error: unknown): void {
  const thrown = typeof error === 'string' ? error : '';
  const description = error instanceof Error ? (error.stack ?? error.message) : '';
  myLogD(`Error, function(${functionName}),  ${thrown}  Error description:${description}`);
}
