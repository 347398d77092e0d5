/** Steps and calls that may fail without ending what they belong to: the failure is logged, and the rest goes on. */
import type { AnalysisPage, DesignerPage, MarkerMapPage, ReportPage, WorkspacePage } from '../../page';
import { logFailure } from './log';

/** Operations of a page, each with the values to call it with. Every object has `toString`, so it can't be one. */
type Calls<Page> = {
  [Name in keyof Page as Exclude<Name, 'toString'>]?: Parameters<Extract<Page[Name], (...values: never[]) => unknown>>;
};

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

type Operation = (...values: never[]) => unknown;

/** The same operations for whoever calls them by name: one that fails logs that and gives nothing. */
export function loggingFailures<Operations extends Readonly<Record<string, Operation>>>(operations: Operations) {
  const guarded = Object.entries(operations).map(([name, operation]) => [
    name,
    (...values: never[]) => {
      try {
        return operation(...values);
      } catch (error) {
        logFailure(name, error);
        return undefined;
      }
    },
  ]);
  return Object.fromEntries(guarded) as {
    [Name in keyof Operations]: (...values: Parameters<Operations[Name]>) => ReturnType<Operations[Name]> | undefined;
  };
}

/**
 * Calls an operation by name, `call(window, { Stage: [name] })`, when the page has it: another room's, another frame's
 * or the server's own.
 */
export function call(
  frame: object | null | undefined,
  calls: Calls<DesignerPage> | Calls<WorkspacePage> | Calls<AnalysisPage> | Calls<MarkerMapPage> | Calls<ReportPage>,
): void {
  for (const [name, values] of Object.entries(calls)) {
    attempt({
      [name]: () => {
        const operation: unknown = frame ? Reflect.get(frame, name) : undefined;
        if (typeof operation === 'function') operation.apply(frame, values);
      },
    });
  }
}
