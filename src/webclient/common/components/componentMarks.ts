/** Which components of the page have drawn themselves, which wait for new data, and which could not get them. */
import { page } from '../../../page';
import { GetElementWithId } from '../elements';
import { logFailure } from '../log';
import '../texts/table';
import { boxOfBanner, componentOf } from './componentIds';

declare module '../../../page' {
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

/** By what is on its way, the elements whose values are from before. */
const waiting = new Map<string, ReadonlySet<HTMLElement>>();

/** What these ids stand for keeps its old values until the new ones are there, and is marked meanwhile. */
export function markWaiting(awaited: string, ids: readonly string[]): void {
  endWaiting(awaited);
  const elements = elementsOf(ids);
  waiting.set(awaited, elements);
  for (const element of elements) element.setAttribute('aria-busy', 'true');
}

export function endWaiting(awaited: string): void {
  const elements = waiting.get(awaited) ?? [];
  waiting.delete(awaited);
  const others = [...waiting.values()];
  for (const element of elements) if (!others.some((set) => set.has(element))) element.removeAttribute('aria-busy');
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
    if (element.dataset.failed !== undefined && !keeping.has(element)) takeMessageOff(element);
  }
}

/** Takes only these messages off again. */
export function clearMessages(messages: readonly string[], ids: readonly string[]): void {
  for (const element of elementsOf(ids)) if (messages.includes(element.dataset.failed ?? '')) takeMessageOff(element);
}

function takeMessageOff(element: HTMLElement): void {
  element.removeAttribute('title');
  delete element.dataset.failed;
}

/** What people are told of the values around this element: that they are from before, or not all there are. */
export function noticeAround(element: Element | null): string {
  return element?.closest<HTMLElement>('[data-failed]')?.dataset.failed ?? '';
}

/** Whether the values around this element make way for new ones. Who wants to take them along is told to wait. */
export function mustWait(element: Element | null): boolean {
  const isWaiting = Boolean(element?.closest('[aria-busy="true"]'));
  if (isWaiting) alert(page.ML[969]);
  return isWaiting;
}

function elementsOf(ids: readonly string[]): Set<HTMLElement> {
  return new Set(ids.flatMap(placesOf).flatMap((id) => GetElementWithId(id) ?? []));
}

/**
 * A table's cells ("TD1Col3") show in its block, its chart and the view that it feeds, which may hide it; parts of other
 * components ("PGB2_1") in the whole.
 */
function placesOf(id: string): string[] {
  const [table] = /^TD\d+/.exec(id) ?? [];
  if (table) return [`D${table}`, `D${table}_CHART`, viewOf(table)];
  const component = componentOf(id);
  if (component.startsWith('BAN')) return [boxOfBanner(component)];
  const isPart = component.startsWith('PG') || !GetElementWithId(id); // drawn parts of bars have such ids, too
  return [isPart ? component : id];
}

/** The tables by their ids, which a higher room makes. */
type FeedingTables = Partial<Record<string, { sMAP_ID?: string }>>;

function viewOf(tableId: string): string {
  const { oEASJovrelTable: tables } = window as { oEASJovrelTable?: FeedingTables };
  return tables?.[tableId]?.sMAP_ID?.replace('MapReg', 'MAP') ?? '';
}
