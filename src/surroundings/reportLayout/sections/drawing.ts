/** Sections as they are drawn, each with an id of its own. */
import type { StoredSection } from '../definition/report';
import { Section } from './section';

export function drawSections(stored: readonly StoredSection[]): Section[] {
  const ids = stored.map(({ settings: { id } }) => (typeof id === 'string' ? id : ''));
  const taken = new Set<string>();
  return stored.map((section, at) => {
    const own = ids[at] ?? '';
    const id = own.startsWith('Section') && !taken.has(own) ? own : freeSectionId([...ids, ...taken]);
    taken.add(id);
    return new Section(section, id);
  });
}

/** Menus know a section by how its id begins. */
export function freeSectionId(taken: readonly string[]): string {
  const numbers = taken.map((id) => Number(/^Section(\d+)$/.exec(id)?.[1] ?? 0));
  return `Section${Math.max(0, ...numbers) + 1}`;
}
