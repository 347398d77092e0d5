/** The table of actions: the only calls that an action text can make. */
import { isPublished } from '../../../page';
import type { Call, Occasion } from './callText';

/** The arguments are those of the text, in its order: whoever writes the text knows what the action takes. */
type Action = (...values: never[]) => unknown;

/** The drill calls. They live in rooms above and in the server's pages, and are called on this page by name. */
const DRILL_CALL =
  /^(?:DDCell|DDRow|EASMenu|FilterStage|TCMenu|TDRow|TDRowEAS|TDRowGraph|UpdStage|UpdStageSync|cleanInput|setDimFilter|setFilterMap\d+)$/;

const actions = new Map<string, Action>();

/** Each room adds the other actions that its painted elements name. */
export function addActions(more: Readonly<Record<string, Action>>): void {
  for (const [name, action] of Object.entries(more)) {
    if (actions.has(name)) throw new Error(`Two actions are named ${name}.`);
    actions.set(name, action);
  }
}

/** What this page doesn't have keeps nothing behind it from running; the caller learns of it in the end. */
export function runCalls(calls: readonly Call[], occasion: Occasion): void {
  run(calls, occasion, ({ name }) => listedAction(name));
}

/**
 * Runs what the server's page itself has set as an action, never a text that is made of data: it may also call what the
 * page's own scripts define, with the values that stand in it.
 */
export function runPageCalls(calls: readonly Call[], occasion: Occasion): void {
  run(calls, occasion, ({ name, isLiteral }) => listedAction(name) ?? (isLiteral ? serverFunction(name) : undefined));
}

function listedAction(name: string): unknown {
  return actions.get(name) ?? (DRILL_CALL.test(name) ? Reflect.get(window, name) : undefined);
}

/** None of the browser's functions, under whatever name, nor of those that we publish. */
function serverFunction(name: string): unknown {
  const found: unknown = Reflect.get(window, name);
  if (typeof found !== 'function' || isPublished(found) || isOfBrowser(name)) return undefined;
  return /\[native code\]\s*\}$/.test(Function.prototype.toString.call(found)) ? undefined : found;
}

/** Asks a new window, as scripts may have wrapped this one's functions. */
function isOfBrowser(name: string): boolean {
  const frame = document.createElement('iframe');
  document.documentElement.append(frame);
  const isKnown = !frame.contentWindow || name in frame.contentWindow;
  frame.remove();
  return isKnown;
}

function run(calls: readonly Call[], occasion: Occasion, actionOf: (call: Call) => unknown): void {
  const missing: string[] = [];
  for (const call of calls) {
    const { name, values } = call;
    const action = actionOf(call);
    if (typeof action === 'function') action(...values.map((value) => value(occasion)));
    else missing.push(name);
  }
  if (missing.length > 0) throw new Error(`There is no action ${missing.join(', ')} on this page.`);
}
