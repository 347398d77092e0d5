/** Which components of the page have drawn themselves, and which could not get their data. */
import { page } from '../../page';
import { componentOf } from './componentIds';
import { GetElementWithId } from './elements';
import { logFailure } from './log';

declare module '../../page' {
  interface PageState {
    /** By the id of each component on the page, whether it has drawn itself. A marker map's frame sets its own entry. */
    aComponentList: Record<string, boolean>;
  }
}
page.aComponentList ??= {};

/** Ids that the page doesn't list are nobody's concern. */
export function markPainted(id: string): void {
  if (page.aComponentList[id] === false) page.aComponentList[id] = true;
}

/** Shows the message on what these ids stand for: components, value cells, columns of a table. */
export function markFailed(ids: readonly string[], message: string): void {
  logFailure('markFailed', `${message}: ${ids.join(', ')}`);
  for (const element of elementsOf(ids)) {
    element.dataset.failed = message;
    element.title = message;
  }
}

/** Takes the message off again, but for what the other ids stand for as well. */
export function clearFailure(ids: readonly string[], others: readonly string[] = []): void {
  const keeping = elementsOf(others);
  for (const element of elementsOf(ids)) {
    if (element.dataset.failed === undefined || keeping.has(element)) continue;
    element.removeAttribute('title');
    delete element.dataset.failed;
  }
}

function elementsOf(ids: readonly string[]): Set<HTMLElement> {
  return new Set(ids.flatMap((id) => elementOf(id) ?? []));
}

/** A table's cells ("TD1Col3") show in its block, and parts of other components ("PGB2_1") in the whole. */
function elementOf(id: string): HTMLElement | null {
  const [table] = /^TD\d+/.exec(id) ?? [];
  if (table) return GetElementWithId(`D${table}`);
  return GetElementWithId(id) ?? GetElementWithId(componentOf(id));
}
