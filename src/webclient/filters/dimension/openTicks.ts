/** What is ticked in an open list counts only with its OK. Closed in any other way, the list shows again what holds. */
import { isExcept, showExcept } from './exceptState';
import { allBoxOf, type FilterNumber, memberBoxesOf, tick } from './tickBoxes';

interface Ticks {
  boxes: readonly (readonly [box: HTMLInputElement, isTicked: boolean])[];
  isExcept: boolean;
}

/** By filter, what held when its list was opened. */
const held = new Map<string, Ticks>();

export function rememberTicks(filter: FilterNumber): void {
  const boxes = [allBoxOf(filter) ?? [], memberBoxesOf(filter)].flat();
  held.set(String(filter), {
    boxes: boxes.map((box) => [box, box.checked]),
    isExcept: isExcept(filter),
  });
}

export function confirmTicks(filter: FilterNumber): void {
  held.delete(String(filter));
}

export function takeBackTicks(filter: FilterNumber): void {
  const ticks = held.get(String(filter));
  if (!ticks) return;
  held.delete(String(filter));
  for (const [box, isTicked] of ticks.boxes) tick(box, isTicked);
  if (isExcept(filter) !== ticks.isExcept) showExcept(filter, ticks.isExcept);
}
