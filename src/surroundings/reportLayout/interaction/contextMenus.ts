/** A right click opens the menu of an element, of its band or of a section. */
import { pageWith, type ReportPage } from '../../../page';

export function openMenuOf(event: MouseEvent): void {
  const { target } = event;
  const page = pageWith<ReportPage>(window, 'GetComponentMenu');
  if (!(target instanceof Element) || !page) return;
  event.preventDefault();
  const band = target.closest('[sectionId]');
  const section = target.closest('section');
  if (target.closest('[sGoPar]')) page.GetComponentMenu(event);
  else if (band) page.GetSectionTitleMenu(event, band.getAttribute('sectionId') ?? '', band.id);
  else if (section) page.GetSectionTitleMenu(event, section.id);
}
