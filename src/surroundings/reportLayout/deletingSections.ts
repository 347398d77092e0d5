/** Sections and groups go with all that they show, so people are asked first. */
import { page, pageWith, type ReportPage } from '../../page';
import { GetSection, setSections } from './parts';
import { askToDelete } from './questions';
import type { Section } from './sections/section';

export function DelSection(id: string): void {
  const section = GetSection(id);
  if (!section) return;
  askToDelete(section.divSection.section_name || (page.ML?.[578] ?? ''), () => {
    endSelection();
    section.divSection.remove();
    const all = Array.from((page.arrSections ?? []) as readonly (Section | null)[]);
    setSections(all.map((each) => (each === section ? null : each)));
  });
}

export function mayDelCut(id: string, sectionId: string): void {
  const section = GetSection(sectionId);
  const groupBreak = section?.getCut(id);
  if (groupBreak)
    askToDelete(groupBreak.oCut.cubename, () => {
      endSelection();
      section?.removeCut(id);
    });
}

/** Nothing stays selected that isn't there any more. */
export function endSelection(): void {
  page.bCtrlPressed = false; // with it frames stay
  page.oMovingObject?.releaseMovingObject();
  pageWith<ReportPage>(window, 'releaseaMovObjs')?.releaseaMovObjs(true);
}
