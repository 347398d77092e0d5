/** Steps and calls that may fail without ending what they belong to: the failure is logged, and the rest goes on. */
import type { MainPage, StagePage } from '../../page';
import { logFailure } from './log';

type Operation<Name> = Extract<
  Name extends keyof StagePage ? StagePage[Name] : Name extends keyof MainPage ? MainPage[Name] : never,
  (...values: never[]) => unknown
>;

/** Runs each of these, under the names that it stands under. */
export function attempt(steps: Readonly<Record<string, () => void>>): void {
  for (const [name, step] of Object.entries(steps)) {
    try {
      step();
    } catch (error) {
      logFailure(name, error);
    }
  }
}

/** Calls an operation of a page by name, when the page has it: another room's, another frame's or the server's own. */
export function call<Name extends (keyof StagePage | keyof MainPage) & string>(
  frame: object | null | undefined,
  name: Name,
  ...values: Parameters<Operation<Name>>
): void {
  attempt({
    [name]: () => {
      const operation: unknown = frame ? Reflect.get(frame, name) : undefined;
      if (typeof operation === 'function') operation.apply(frame, values);
    },
  });
}
