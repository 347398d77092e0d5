import { page } from '../../page';

declare module '../../page' {
  interface PageState {
    /** Debug switch of the app's page: the trace is written while it is on. */
    debugging: boolean;
  }
}
page.debugging ??= false;

/** Tells the console what happens, with the calls that led there. Addresses go in without their query. */
export function log_stack_trace(message: string): void {
  if (page.debugging) console.trace(message);
}

export function console_log(message: string): void {
  if (page.debugging) console.log(message);
}
