/**
 * Other servers say less of tables than this one: nothing besides their definitions, no totals, and of columns only what
 * their indicators don't say. A brief server does the same, and the client has to show the same figures.
 */
import { AsyncLocalStorage } from 'node:async_hooks';

const brevity = new AsyncLocalStorage<boolean>();

export function answeringBriefly<Answer>(isBrief: boolean, answer: () => Answer): Answer {
  return brevity.run(isBrief, answer);
}

/** Whether the server that answers just now is a brief one. */
export function isBrief(): boolean {
  return brevity.getStore() === true;
}
