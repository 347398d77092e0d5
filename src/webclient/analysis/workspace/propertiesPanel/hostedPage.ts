/** The server's page in the panel: its sections, its controls by their ids, and the functions that it offers. */
import type { Win } from '../../../../surroundings/ui/windows';
import type { PageWithDialogs } from '../../../common/dialogs/dialogsOfPage';
import { readablePage } from '../../../common/windows/otherPages';

export interface PropertiesPage extends PageWithDialogs {
  openAccordion?(section: string): void;
  ckColorClick?(): void;
  ckShowTotalClick?(): void;
}

/** None while there is no page that can be read. */
export function pageIn(shown: Win | undefined): PropertiesPage | undefined {
  return readablePage(shown?.frame?.contentWindow) as unknown as PropertiesPage | undefined;
}

export function openSection(hosted: PropertiesPage, id: string): boolean {
  const section = hosted.document.getElementById(id);
  if (section) Object.assign(section, { open: true });
  return section !== null;
}

/** A value that the list doesn't have leaves nothing chosen. */
export function choose(hosted: PropertiesPage, id: string, value: string | number): void {
  const list = hosted.document.getElementById(id);
  if (list) Object.assign(list, { value: String(value) });
}

export function tickBox(hosted: PropertiesPage, id: string, isTicked: boolean): void {
  const box = hosted.document.getElementById(id);
  if (box) Object.assign(box, { checked: isTicked });
}
