/** The name of the open analysis, shown in the app. */
import { GetElementWithId } from '../elements';

export function setTitleEAS(title: string): void {
  const label = GetElementWithId('lbl_eas_title');
  if (label) label.textContent = title;
}

export function getTitleEAS(): string {
  return GetElementWithId('lbl_eas_title')?.textContent ?? '';
}
