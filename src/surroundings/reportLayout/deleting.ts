/** Sections and groups go with all that they show, so people are asked first. */
import { page } from '../../page';
import { GetSection, setSections } from './parts';
import { askToDelete } from './questions';
import type { Section } from './sections/section';

export function DelSection(id: string): void {
  const section = GetSection(id);
  if (!section) return;
  askToDelete(section.divSection.section_name || (page.ML?.[578] ?? ''), () => {
    section.divSection.remove();
    const all = Array.from((page.arrSections ?? []) as readonly (Section | null)[]);
    // The slot becomes null instead of being taken out, so the sections behind it keep their
    // indexes in the list.
    setSections(all.map((each) => (each === section ? null : each)));
  });
}

/**
 * An unknown section or group break ends here without a question; the removal itself looks the
 * break up again by its id.
 */
export function mayDelCut(id: string, sectionId: string): void {
  const section = GetSection(sectionId);
  const groupBreak = section?.getCut(id);
  if (groupBreak) askToDelete(groupBreak.oCut.cubename, () => section?.removeCut(id));
}
