/** The table of actions: the only calls that an action text can make. */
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
  const missing: string[] = [];
  for (const { name, values } of calls) {
    const action = actions.get(name) ?? (DRILL_CALL.test(name) ? Reflect.get(window, name) : undefined);
    if (typeof action === 'function') action(...values.map((value) => value(occasion)));
    else missing.push(name);
  }
  if (missing.length > 0) throw new Error(`There is no action ${missing.join(', ')} on this page.`);
}
