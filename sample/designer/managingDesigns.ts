/** Dashboards that people have designed are named, copied, moved and deleted. In a group, each has a name of its own. */
import { keepBackup } from './backups';
import {
  type Design,
  type Designed,
  draft,
  forget,
  keep,
  moveDraft,
  NEW_KEY,
  openDesign,
  opened,
  savedDesigns,
} from './design';
import { forgetGuestsOf } from './guests';

/** Their numbers begin behind those of the sample's other dashboards. */
const FIRST = 700;
const NAMELESS = 'New dashboard';

export function designNamed(name: string, group: number): Designed | undefined {
  return savedDesigns().find((each) => each.group === group && each.design.name === name);
}

export function beginDesign(group: number, design: Omit<Design, 'name'>): void {
  openDesign({ key: NEW_KEY, group, design: { ...design, name: NAMELESS } });
}

/** The new dashboard gets its number and its name, which another one of the group may have already. */
export function saveNew(name: string, group: number): void {
  const named = { key: nextKey(), group, design: { ...draft(), name: freeName(name, group) } };
  forget(NEW_KEY);
  keep(named);
  openDesign(named);
}

/** People may save a new dashboard and not say how it is called. */
export function saveDesign(): void {
  const { key, group } = opened();
  if (key === NEW_KEY) {
    saveNew(NAMELESS, group);
    return;
  }
  keepBackup();
  keep(opened());
}

/** Takes the place of one with the same name. */
export function copyDesign({ design }: Designed, name: string, group: number): Designed {
  const copy = { key: designNamed(name, group)?.key ?? nextKey(), group, design: { ...design, name } };
  keep(copy);
  return copy;
}

export function moveDesign({ key, design }: Designed, name: string, group: number): void {
  keep({ key, group, design: { ...design, name } });
  moveDraft(key, name, group);
}

/** When it is open, people go on with another one. */
export function deleteDesign(key: number): void {
  forget(key);
  forgetGuestsOf(key);
  const [next] = savedDesigns();
  if (opened().key === key && next) openDesign(next);
}

function nextKey(): number {
  return Math.max(FIRST, ...savedDesigns().map(({ key }) => key)) + 1;
}

function freeName(name: string, group: number): string {
  let free = name;
  for (let count = 2; designNamed(free, group); count++) free = `${name} ${count}`;
  return free;
}
