/** Sections as they are drawn, each with an id of its own. */
import { newId } from '../definition/newIds';
import type { StoredSection } from '../definition/report';
import { Section } from './section';

export function drawSections(stored: readonly StoredSection[]): Section[] {
  const taken = new Set<string>();
  return stored.map((section) => {
    const own = String(section.settings.id);
    // Menus know a section by how its id begins.
    const id = own.startsWith('Section') && !taken.has(own) ? own : newId('Section');
    taken.add(id);
    return new Section(section, id);
  });
}
